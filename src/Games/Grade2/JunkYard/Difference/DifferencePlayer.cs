using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lays both tools along the item, to its end, and sets both lengths. A wrong answer is one too many in the second unit.</summary>
sealed class DifferencePlayer : GamePlayer<DifferenceGame>
{
    protected override void Answer(DifferenceGame game, IHand hand, bool rightly)
    {
        Measure(game.objectMeasuringTool[0]).Moment("measured");
        Measure(game.objectMeasuringTool[1]).Moment("measured twice")
            .Turn(game.listAnswerKnob[0], game.Asked.First)
            .Turn(game.listAnswerKnob[1], game.Asked.Second + (rightly ? 0 : 1))
            .Moment("answer set").Pull(game.machine.lever);

        IHand Measure(MeasuringTool tool)
        {
            var piece = game.spriteMeasureJunk[0];
            hand.Measure(tool, piece);
            while (tool.row!.onward.ActiveInHierarchy)
            {
                var grip = tool.Object.MiddleOnStage;
                hand.Drag(grip, grip + piece.Direction * 2 * tool.ToZero, 0.3f).Seconds(0.3f);
            }
            return hand;
        }
    }
}
