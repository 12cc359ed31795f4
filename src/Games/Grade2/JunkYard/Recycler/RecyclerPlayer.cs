using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Pulls the tape and lays the ruler along the junk and sets the dials. A wrong answer is one step off.</summary>
sealed class RecyclerPlayer : GamePlayer<RecyclerGame>
{
    protected override void Answer(RecyclerGame game, IHand hand, bool rightly)
    {
        if (game.tapeTool.icon.Active)
            PullTape(game, hand.Measure(game.tapeTool, game.spriteMeasureJunk[0]));
        hand.Measure(game.rulerTool, game.spriteMeasureJunk[0]).Moment("measured");
        Set(game, hand, game.Asked.Length - (rightly ? 0 : game.Asked.Step), rightly);
        hand.Moment("answer set").Pull(game.machine.lever).Seconds(0.5f);
        // The tutorial of the oldest build takes nothing but the right length.
        if (game is { IsOpen: true, IsTutorial: true })
        {
            Set(game, hand, game.Asked.Length, true);
            hand.Pull(game.machine.lever);
        }
    }

    private static void PullTape(RecyclerGame game, IHand hand)
    {
        var (piece, end) = (game.spriteMeasureJunk[0], game.measuringTape.Object.MiddleOnStage);
        hand.Press(end).MoveTo(end + piece.Direction * (piece.Length - game.Asked.PerUnit), 0.4f)
            .Until(() => game.measuringTape.spritePerUnitQuantity == game.Asked.Length, "the tape to be as long as the junk")
            .Release().Moment("taped");
    }

    private static void Set(RecyclerGame game, IHand hand, int length, bool rightUnit)
    {
        hand.Turn(game.valueKnob, (length - game.Value) / game.Asked.Step);
        while (rightUnit && game.Unit != game.Asked.Unit)
            hand.Turn(game.unitKnob, 1);
    }
}
