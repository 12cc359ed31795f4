using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>Its mistake is one too many.</summary>
sealed class MachinePlayer : GamePlayer<MachineGame>
{
    protected override void Answer(MachineGame game, IHand hand, bool rightly)
    {
        while (!game.IsAllSplit)
        {
            hand.Tap(game.workshop.tap).Until(() => game.IsOpen, "the next robot");
            if (game.SplitRobots == 1)
                hand.Moment("split");
        }
        hand.Turn(game.workshop.wheels, game.Asked.Answer + (rightly ? 0 : 1)).Moment("dialled");
        hand.Pull(game.workshop.lever);
    }
}
