using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

public abstract class RescueQuestions : QuestionMaker<Rescue>
{
}

/// <summary>
/// Level 1 counts in ones to 20, level 2 in twos, fives and tens to 100, level 3 in fives and tens to 200, level 4 in
/// twenties, fifties and hundreds to 1000. Level 5 has twenty large steps and only three numbers.
/// No asked number stands on its line, so none is found by matching digits.
/// </summary>
[QuestionsFor(RescueSite.WholeNumbers, "Redadu Vore", "Number line", Emblem = "ufo")]
public sealed class WholeLineQuestions : RescueQuestions
{
    private static readonly (int Step, int Units, int NumberEvery)[][] Lines =
    [
        [(1, 10, 5), (1, 15, 5), (1, 20, 5)],
        [(2, 10, 5), (5, 10, 5), (10, 10, 5)],
        [(5, 20, 10), (10, 15, 5), (10, 20, 10)],
        [(20, 10, 5), (50, 10, 5), (100, 10, 5)],
        [(20, 20, 10), (25, 20, 10), (50, 20, 10)],
    ];

    protected override Rescue Make(int level, Random random)
    {
        var (step, units, numberEvery) = random.Pick(Lines[level - 1]);
        var mark = random.Until(dice => dice.Between(1, units), drawn => drawn % numberEvery != 0);
        return new($"{mark * step}", mark, new(step, numberEvery), units);
    }
}

/// <summary>
/// Level 1 stays within one whole, level 2 goes to two, level 3 lies beyond the first of up to four. At level 4 the line has
/// finer parts than the fraction (1/2 among eighths), so counting out the numerator fails; at level 5 it is two wholes long
/// and may have coarser ones too (6/8 among quarters).
/// </summary>
[QuestionsFor(RescueSite.Fractions, "Fraction Line", "Fractions on a number line", Emblem = "sheep")]
[QuestionsFor(RescueSite.FastFractions, "Fast Fraction Line", "Fractions on a number line", Emblem = "seal")]
public sealed class FractionLineQuestions : RescueQuestions
{
    private static readonly int[] Parts = [2, 3, 4, 6, 8];

    /// <summary>What each level can ask, all of it equally often.</summary>
    private static readonly Rescue[][] Levels =
    [
        [.. Parts.SelectMany(parts => On(parts, wholes: 1, asked: parts))],
        [.. Parts[..^1].SelectMany(parts => On(parts, wholes: 2, asked: parts))],
        [.. Parts.SelectMany(parts => On(parts, wholes: Math.Min(4, 18 / parts), asked: parts)).Where(rescue => rescue.Value > 1)],
        [
            .. Unlike.Where(pair => pair.Line > pair.Asked)
                .SelectMany(pair => On(pair.Line, wholes: 1, pair.Asked).Concat(On(pair.Line, wholes: 2, pair.Asked))).Where(IsBetweenWholes),
        ],
        [.. Unlike.SelectMany(pair => On(pair.Line, wholes: 2, pair.Asked)).Where(IsBetweenWholes)],
    ];

    /// <summary>Two denominators of which one is a multiple of the other.</summary>
    private static IEnumerable<(int Line, int Asked)> Unlike =>
        from line in Parts from asked in Parts where line != asked && (line % asked == 0 || asked % line == 0) select (line, asked);

    protected override Rescue Make(int level, Random random) => random.Pick(Levels[level - 1]);

    private static bool IsBetweenWholes(Rescue rescue) => !rescue.Value.IsWhole;

    /// <summary>Every mark of a line that can be named with the denominator <paramref name="asked"/>.</summary>
    private static IEnumerable<Rescue> On(int parts, int wholes, int asked) =>
        from mark in Enumerable.Range(1, parts * wholes)
        where mark * asked % parts == 0
        select new Rescue($"{new Fraction(mark, parts).Over(asked)}", mark, Ruler.InParts(parts), parts * wholes);
}
