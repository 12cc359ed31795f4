using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Lays both tools along the item and sets both lengths. A wrong answer is one too many in the second unit.</summary>
sealed class DifferencePlayer : GamePlayer<DifferenceGame>
{
    protected override void Answer(DifferenceGame game, IHand hand, bool rightly)
    {
        hand.Measure(game.objectMeasuringTool[0], game.spriteMeasureJunk[0]).Moment("measured")
            .Measure(game.objectMeasuringTool[1], game.spriteMeasureJunk[0]).Moment("measured twice")
            .Turn(game.listAnswerKnob[0], game.Asked.First)
            .Turn(game.listAnswerKnob[1], game.Asked.Second + (rightly ? 0 : 1))
            .Moment("answer set").Pull(game.machine.lever);
    }
}
