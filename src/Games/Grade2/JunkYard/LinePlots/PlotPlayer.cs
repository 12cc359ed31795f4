using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Measures the first piece and sets all marks. A wrong answer has one mark too few or too many.</summary>
sealed class PlotPlayer : GamePlayer<PlotGame>
{
    protected override void Answer(PlotGame game, IHand hand, bool rightly)
    {
        hand.Measure(game.objectRuler, game.spriteMeasureJunk[0]).Moment("measured");
        foreach (var (point, marks) in game.Asked.Marks.Index())
            hand.Turn(game.listAnswerKnob[point], marks + (rightly || point > 0 ? 0 : marks < JunkPlot.MostMarks ? 1 : -1));
        hand.Moment("answer set").Pull(game.machine.lever);
    }
}
