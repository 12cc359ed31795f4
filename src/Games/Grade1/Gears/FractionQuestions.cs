using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>
/// Levels 1 to 5: one denominator; one numerator; a denominator and its double; any two denominators; the same, close
/// together.
/// </summary>
[QuestionsFor("168", "Gears! Fraction 2", "Comparing fractions", Emblem = "gem")]
[QuestionsFor("152", "Fast Gears! Fraction 2", "Comparing fractions", Emblem = "stopwatch")]
public sealed class FractionQuestions : GearsQuestions
{
    private static readonly int[] Denominators = [2, 3, 4, 6, 8];

    protected override (Side, Side) Draw(int level, Random random)
    {
        var parts = level == 3 ? random.Between(2, 4) : random.Pick(Denominators);
        var otherParts = level switch
        {
            1 => parts,
            2 => random.Pick(Denominators),
            3 => parts * 2,
            _ => random.Until(dice => dice.Pick(Denominators), drawn => drawn != parts),
        };
        var one = UpToWhole(parts);
        return (Side.Of(one), Side.Of(level == 2 ? new(one.Numerator, otherParts) : UpToWhole(otherParts)));

        // Wholes are rare: every denominator has one, so they would be most of what is equal.
        Fraction UpToWhole(int denominator) => random.Next(12) == 0 ? new(denominator, denominator) : Proper(denominator, random);
    }

    protected override bool Fits(int level, Fraction less, Fraction more) => more <= 1 && (level < 5 || more - less <= new Fraction(1, 6));
}

/// <summary>
/// Levels 1 to 5: a sum of like fractions against a fraction, to eighths; to twelfths; a sum on both sides; against a
/// fraction in other parts; sums on both sides, each in parts of its own.
/// </summary>
[QuestionsFor("134", "Gears! Fraction+", "Comparing fractions and sums", Emblem = "old-key")]
public sealed class FractionSumQuestions : GearsQuestions
{
    protected override (Side, Side) Draw(int level, Random random)
    {
        Side Sum(int parts) => Side.Sum(Proper(parts, random), Proper(parts, random));
        Side One(int parts) => Side.Of(Proper(parts, random));
        var parts = level switch { 1 => random.Pick([4, 5, 6, 8]), 2 or 3 => random.Pick([8, 10, 12]), _ => random.Between(3, 6) };
        return level switch
        {
            1 or 2 => (Sum(parts), One(parts)),
            3 => (Sum(parts), Sum(parts)),
            4 => random.Next(2) == 0 ? (Sum(parts), One(parts * 2)) : (Sum(parts * 2), One(parts)),
            _ => (Sum(parts), Sum(parts * 2)),
        };
    }

    protected override bool Fits(int level, Fraction less, Fraction more) => more <= 1 && more - less <= new Fraction(1, 4);
}

/// <summary>
/// Levels 1 to 5: a difference of like fractions against a fraction; sums and differences on both sides; a denominator and
/// its multiple against a fraction; those on both sides; denominators of which neither holds the other.
/// </summary>
[QuestionsFor("140", "Gears! Fraction±", "Comparing fraction sums and differences", Emblem = "snowflake")]
public sealed class FractionDifferenceQuestions : GearsQuestions
{
    private static readonly (int, int)[] Related =
        [(2, 4), (2, 6), (3, 6), (2, 8), (4, 8), (3, 9), (2, 10), (5, 10), (3, 12), (4, 12), (6, 12)];
    private static readonly (int, int)[] Unrelated = [(2, 3), (3, 4), (4, 6), (2, 5)];

    protected override (Side, Side) Draw(int level, Random random)
    {
        var like = random.Pick([5, 6, 8, 10, 12]);
        var (one, other) = level switch { 1 or 2 => (like, like), 3 or 4 => random.Pick(Related), _ => random.Pick(Unrelated) };
        var common = Fraction.Lcm(one, other);
        Side Less(int parts, int otherParts) => Difference(Proper(parts, random), Proper(otherParts, random));
        Side Either(int parts, int otherParts) =>
            random.Next(2) == 0 ? Less(parts, otherParts) : Side.Sum(Proper(parts, random), Proper(otherParts, random));
        return level switch
        {
            1 => (Less(one, other), Side.Of(Proper(common, random))),
            3 => (Either(one, other), Side.Of(Proper(common, random))),
            2 or 4 => (Less(one, other), Either(other, one)),
            _ => (Either(one, other), Less(common, random.Pick([one, other]))),
        };
    }

    protected override bool Fits(int level, Fraction less, Fraction more) => less > 0 && more <= 1 && more - less <= new Fraction(1, 4);
}
