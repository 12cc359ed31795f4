using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>
/// 1: thirds to eighths with a 2 or 3 above, times 2 to 6. 2: up to ninths, times 2 to 7. 3: up to tenths, times 3 to 8. 4: up to
/// twelfths, times 5 to 9. 5: large parts of eighths to twelfths, times 7 to 12.
/// </summary>
[QuestionsFor(RuneScene.Planet, "Rune Door", "Fraction times whole number", Emblem = "lock-and-key")]
public sealed class RuneQuestions : QuestionMaker<RuneQuestion>
{
    /// <summary>The right rune is as often the smallest as the middle one or the largest.</summary>
    protected override RuneQuestion Make(int level, Random random)
    {
        var smallerOnes = random.Next(3);
        return random.Until(dice => Draw(level, dice, smallerOnes), question => IsPlain(question) && CountSmaller(question) == smallerOnes);
    }

    /// <summary>Other wrong runes are no new question.</summary>
    protected override string Identity(RuneQuestion question) => question.Text;

    protected override string Answer(RuneQuestion question) => question.Runes[0];

    protected override IReadOnlyList<string> Choices(RuneQuestion question, int level, Random random) => random.Shuffled(question.Runes);

    /// <summary>
    /// The wrong runes are made of the question's own numbers, so that finding these again tells nothing. Only where the right rune
    /// shall be the largest does one of them leave out a number: the others would be larger. The numbers change places, so that each
    /// of the three runes has the most in common with the others as often as any.
    /// </summary>
    private static RuneQuestion Draw(int level, Random random, int smallerOnes)
    {
        var (top, bottom, whole) = level switch
        {
            1 => (random.Between(2, 3), random.Between(3, 8), random.Between(2, 6)),
            2 => (random.Between(2, 5), random.Between(4, 9), random.Between(2, 7)),
            3 => (random.Between(2, 7), random.Between(5, 10), random.Between(3, 8)),
            4 => (random.Between(3, 9), random.Between(6, 12), random.Between(5, 9)),
            _ => (random.Between(5, 11), random.Between(8, 12), random.Between(7, 12)),
        };
        var (swapped, turned) = ($"{top}x{bottom}/{whole}", $"{bottom}x{top}/{whole}");
        var (first, second) = random.Pick(smallerOnes == 2
            ? [(swapped, $"{top}x{top}/{bottom}"), (turned, $"{top}x{top}/{bottom}"), (swapped, $"{top}x{top}/{whole}")]
            : new[] { (swapped, $"{bottom}x{whole}/{top}"), (swapped, $"{whole}x{bottom}/{top}"), (turned, $"{bottom}x{whole}/{top}") });
        return new(new(top, bottom), whole, [$"{top}x{whole}/{bottom}", first, second]);
    }

    private static int CountSmaller(RuneQuestion question) => question.Runes.Count(rune => Arithmetic.Evaluate(rune) < question.Product);

    /// <summary>The fraction is less than one in lowest terms, and all runes differ in value.</summary>
    private static bool IsPlain(RuneQuestion question)
    {
        var (top, bottom) = (question.Fraction.Numerator, question.Fraction.Denominator);
        return top < bottom && Fraction.Gcd(top, bottom) == 1
            && question.Runes.Select(rune => Arithmetic.Evaluate(rune)).Distinct().Count() == question.Runes.Count;
    }
}
