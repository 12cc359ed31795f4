using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>From three pieces up to five, longer from level to level. Where a planet has fractions, its levels say which.</summary>
public abstract class PlotQuestions(string planet) : QuestionMaker<JunkPlot>
{
    protected override JunkPlot Make(int level, Random random)
    {
        var parts = JunkPlot.PartsAt(planet, level);
        var plot = new JunkPlot(FirstPoint(level, parts, random), []);
        var pieces = level switch { < 3 => 3, 3 => 4, _ => JunkPlot.MostPieces };
        return random.Until(
            dice => plot with { Lengths = [.. Enumerable.Range(0, pieces).Select(_ => plot.PointAt(dice.Next(JunkPlot.Points)))] },
            drawn => drawn.Marks.Max() is 2 or JunkPlot.MostMarks && drawn.Marks.Count(mark => mark > 0) > 1);
    }

    /// <summary>Whole inches go up to 9, halves to 5, quarters to 3 1/4 and eighths to 2: each part can be seen.</summary>
    private static Fraction FirstPoint(int level, int parts, Random random) => parts switch
    {
        1 => new(random.Between(Math.Max(1, level - 1), level), 1),
        2 => new(random.Between(level + 1, level + 2), 2),
        4 => new(random.Between(level + 2, level + 4), 4),
        _ => new(random.Between(level + 4, level + 7), 8),
    };

    protected override string Answer(JunkPlot question) => string.Join(",", question.Marks);

    /// <summary>The marks aren't picked from anything.</summary>
    protected override IReadOnlyList<string> Choices(JunkPlot question, int level, Random random) => [];
}

[QuestionsFor(YardSite.WholeInches, YardSite.WholeInchesTitle, "Line plots", Emblem = "tractor")]
public sealed class WholePlotQuestions() : PlotQuestions(YardSite.WholeInches);

[QuestionsFor(YardSite.Quarters, YardSite.QuartersTitle, "Line plots", Emblem = "satellite-dish")]
public sealed class QuarterPlotQuestions() : PlotQuestions(YardSite.Quarters);

[QuestionsFor(YardSite.Eighths, YardSite.EighthsTitle, "Line plots with fractions", Emblem = "compass")]
public sealed class EighthPlotQuestions() : PlotQuestions(YardSite.Eighths);
