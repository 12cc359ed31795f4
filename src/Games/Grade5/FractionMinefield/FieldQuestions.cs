using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>
/// Levels 1 and 3 ask for the denominator, levels 2 and 4 for the numerator, level 5 for both. Levels 1 and 2 cut the field into halves to
/// quarters, the others into fifths or sixths at least one way; from level 4 on, both fractions take several parts.
/// </summary>
[QuestionsFor("260", "Minefield Garden", "Multiplying fractions", Emblem = "sunflower")]
public sealed class FieldQuestions : QuestionMaker<FieldProduct>
{
    /// <summary>At level 2 most fields would have two mines.</summary>
    private static readonly int[] MinesOfSecondLevel = [2, 3, 4, 6];

    protected override FieldProduct Make(int level, Random random)
    {
        var mines = random.Pick(MinesOfSecondLevel);
        return random.Until(dice => new FieldProduct(Part(dice), Part(dice)), field =>
            Fits(level, field.First, field.Second) && (level != 2 || field.Product.Numerator == mines));
    }

    private static bool Fits(int level, Fraction first, Fraction second)
    {
        var most = Math.Max(first.Denominator, second.Denominator);
        var takesSeveral = first.Numerator > 1 && second.Numerator > 1;
        return level switch
        {
            1 or 2 => most <= 4,
            3 => most > 4,
            4 => most > 4 && takesSeveral,
            // Both numbers begin at the bottom, and the time must do for who taps them up.
            _ => Fits(4, first, second) && first.Denominator * second.Denominator <= 25,
        };
    }

    private static Fraction Part(Random dice)
    {
        var parts = dice.Between(2, FieldProduct.MostParts);
        return new(dice.Between(1, parts - 1), parts);
    }
}
