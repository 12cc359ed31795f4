using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>Fills one port after the other with what lies loose. A wrong answer takes every pair that doesn't fit first.</summary>
sealed class RocketPlayer : GamePlayer<RocketGame>
{
    protected override void Answer(RocketGame game, IHand hand, bool rightly)
    {
        while (game.IsOpen)
        {
            var (thruster, port, _) = (
                from loose in game.thrusters_Parent.AllInChildren<RocketEnginNear_Thruster>()
                from free in game.Ports
                where free.Thruster is null
                select (loose, free, Fits: game.Rules.Fits(game.Asked, free.Sum, loose.Sum))).MinBy(pair => pair.Fits != rightly);
            hand.Drag(thruster.Object, port.socket.Object);
            if (thruster.Port != port)
                throw new InvalidOperationException($"{thruster.Name} didn't reach {port.Name}");
            hand.Seconds(0.3f).Until(() => !game.IsOpen || !game.bool_Submitting, "the next thruster");
            if (rightly && game.IsOpen && game.Ports.Count(each => each.Thruster is null) == 1)
                hand.Moment("one to go");
        }
    }
}
