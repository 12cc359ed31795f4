using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>
/// Steps of +1 to +10 from a small number, with one plank missing; from up to 100, with two; ×2 to ×5 from a small number, with one
/// missing, then with larger numbers and two; at last any step, mostly an addition that crosses a hundred.
/// </summary>
[QuestionsFor("249", "Broken Bridge", "Number patterns", Emblem = "construction")]
public sealed class BridgeQuestions : QuestionMaker<Pattern>
{
    /// <summary>A factor of 5 comes less often: it is always the largest piece, and so easy to guess.</summary>
    private static readonly int[] Factors = [2, 2, 2, 3, 3, 3, 4, 4, 4, 5, 5];

    protected override Pattern Make(int level, Random random) => level switch
    {
        1 => Adding(random, 1, 10),
        2 => Adding(random, 11, 100),
        3 => Multiplying(random, 1, 650, highestFirst: 10),
        4 => Multiplying(random, 200, 1000, highestFirst: 30),
        // As often as among the wrong pieces, or the odd sign out would tell.
        _ when random.Next(5) == 0 => Multiplying(random, 200, 1000, highestFirst: 30),
        _ => Crossing(random, 100 * random.Between(2, 9)),
    };

    protected override IReadOnlyList<string> Choices(Pattern pattern, int level, Random random) => pattern.Deal(level, random);

    private static Pattern Adding(Random random, int lowest, int highest) =>
        new(random.Between(lowest, highest), new(IsAddition: true, random.Between(1, 10)));

    private static Pattern Crossing(Random random, int hundred)
    {
        var step = random.Between(1, 10);
        return new(hundred - random.Between(1, step * (Pattern.Length - 1)), new(IsAddition: true, step));
    }

    /// <summary>The last plank lies between the two numbers.</summary>
    private static Pattern Multiplying(Random random, int lowest, int highest, int highestFirst)
    {
        var factor = random.Pick(Factors);
        var growth = factor * factor * factor * factor;
        var first = random.Between((lowest + growth - 1) / growth, Math.Min(highestFirst, highest / growth));
        return new(first, new(IsAddition: false, factor));
    }
}
