using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>Takes the further neighbour by mistake.</summary>
sealed class SparkPlayer : GamePlayer<SparkGame>
{
    protected override void Answer(SparkGame game, IHand hand, bool rightly)
    {
        var asked = game.Asked;
        if (game is SparkRailGame adaptive)
        {
            hand.Choose(adaptive.rail.handle, asked.IsUp == rightly);
            return;
        }
        var dial = (SparkDialGame)game;
        hand.Turn(dial.wheels, rightly ? asked.Answer : asked.IsUp ? asked.Lower : asked.Upper).Moment("dialled");
        if (dial.lever is { } lever)
            hand.Pull(lever);
        else
            hand.Tap(dial.Submitbutton!.Object);
    }
}
