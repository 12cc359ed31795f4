using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lays the ruler along the junk and sets the dials. A wrong answer is one step off.</summary>
sealed class RecyclerPlayer : GamePlayer<RecyclerGame>
{
    protected override void Answer(RecyclerGame game, IHand hand, bool rightly)
    {
        hand.Measure(game.rulerTool, game.spriteMeasureJunk[0]).Moment("measured");
        Set(game, hand, rightly || game.Asked.Length == game.Asked.Step * 2 ? game.Asked.Length : game.Asked.Length - game.Asked.Step, rightly);
        hand.Moment("answer set").Pull(game.machine.lever).Seconds(0.5f);
        // The tutorial of the oldest build takes nothing but the right length.
        if (game is { IsOpen: true, IsTutorial: true })
        {
            Set(game, hand, game.Asked.Length, true);
            hand.Pull(game.machine.lever);
        }
    }

    private static void Set(RecyclerGame game, IHand hand, int length, bool rightUnit)
    {
        hand.Turn(game.valueKnob, (length - game.Value) / game.Asked.Step);
        while (rightUnit && game.Unit != game.Asked.Unit)
            hand.Turn(game.unitKnob, 1);
    }
}
