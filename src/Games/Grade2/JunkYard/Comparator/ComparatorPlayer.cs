using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Measures both pieces, notes the first length and sets the difference. A wrong answer is the longer piece.</summary>
sealed class ComparatorPlayer : GamePlayer<ComparatorGame>
{
    protected override void Answer(ComparatorGame game, IHand hand, bool rightly)
    {
        hand.Measure(game.rulerTool, game.spriteMeasureJunk[0]).Moment("measured")
            .Turn(game.listAnswerKnob[0], game.Asked.First)
            .Turn(game.listAnswerKnob[2], rightly ? game.Asked.Difference : game.Asked.Longest)
            .Moment("answer set").Pull(game.machine.lever);
    }
}
