using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>
/// A whole number times a fraction against a whole number; against a fraction; two products of fractions; two of whole numbers
/// and fractions; the same with large numbers. One side is one numerator more or less than the other, or just as much, and of two
/// products the one with the larger first factor has the smaller second one: only who works them out knows the sign.
/// </summary>
[QuestionsFor("256", "Tentacle Showdown", "Comparing fraction products", Emblem = "octopus")]
public sealed class ProductQuestions : QuestionMaker<Duel>
{
    /// <summary>With many divisors, so that there are close products.</summary>
    private static readonly int[] largeNumbers = [12, 14, 15, 16, 18, 20, 21, 24, 25, 27, 28, 30];

    protected override Duel Make(int level, Random random)
    {
        var answer = random.Pick(Relations.All);
        var drawn = random.Until(dice => Draw(level, answer, dice), sides => sides is not null);
        return drawn is not var (one, other) ? Make(level, random)
            : level > 1 && random.Next(2) == 0 ? Duel.Of(other, one)
            : Duel.Of(one, other);
    }

    protected override IEnumerable<ResponseQuestion> Write(Duel duel) => [duel.WriteProducts()];

    protected override IReadOnlyList<string> Choices(Duel duel, int level, Random random) =>
        [.. Relations.All.Select(relation => relation.Sign())];

    /// <summary>Null where the second side can't be as close as it should.</summary>
    private static (Side, Side)? Draw(int level, Relation answer, Random random)
    {
        var (one, other, part, denominator) = level switch
        {
            1 => (random.Between(3, 20), 1, Part(2, 6), 1),
            2 => (random.Between(3, 7), 1, Part(3, 6), random.Between(2, 6)),
            3 => (Part(2, 6), Part(2, 6), Part(2, 6), random.Between(2, 8)),
            4 => (random.Between(5, 15), random.Between(5, 15), Part(3, 9), random.Between(3, 9)),
            _ => ((Fraction)random.Pick(largeNumbers), (Fraction)random.Pick(largeNumbers), Part(5, 12), random.Between(5, 12)),
        };
        var exact = one * part / other * denominator;
        var numerator = exact.Whole + (answer switch { Relation.More => -1, Relation.Equal => 0, _ => 1 });
        if (!exact.IsWhole || numerator < 1 || denominator == part.Denominator)
            return null;
        var partner = new Fraction(numerator, denominator);
        if (level < 3)
            return level == 2 && partner.IsWhole ? null : (new($"{one}x{part}"), new($"{partner}"));
        var isCrossed = one > other ? part < partner : one < other && part > partner;
        return isCrossed && partner < 1 && !(one * part).IsWhole ? (new($"{one}x{part}"), new($"{other}x{partner}")) : null;

        Fraction Part(int fewest, int most)
        {
            var parts = random.Between(fewest, most);
            return new(random.Between(1, parts - 1), parts);
        }
    }
}
