using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>
/// 1: halves to eighths with a 1 above, times 2 to 6. 2: up to three eighths. 3: up to tenths, times 3 to 7. 4: up to twelfths,
/// times 5 to 9. 5: large parts of eighths to twelfths, times 7 to 12.
/// </summary>
[QuestionsFor(RuneScene.Planet, "Rune Door", "Fraction times whole number", Emblem = "lock-and-key")]
public sealed class RuneQuestions : QuestionMaker<RuneQuestion>
{
    /// <summary>The right rune is as often the smallest as the middle one or the largest.</summary>
    protected override RuneQuestion Make(int level, Random random)
    {
        var smallerOnes = random.Next(3);
        return random.Until(dice => Draw(level, dice), question => IsPlain(question) && CountSmaller(question) == smallerOnes);
    }

    /// <summary>Other wrong runes are no new question.</summary>
    protected override string Identity(RuneQuestion question) => question.Text;

    protected override string Answer(RuneQuestion question) => question.Runes[0];

    protected override IReadOnlyList<string> Choices(RuneQuestion question, int level, Random random) => random.Shuffled(question.Runes);

    /// <summary>
    /// Each rune has the right product or a wrong one above, and the right number or a wrong one below. Two of the three wrong
    /// runes are drawn, so what most of them share tells nothing.
    /// </summary>
    private static RuneQuestion Draw(int level, Random random)
    {
        var (top, bottom, whole) = level switch
        {
            1 => (1, random.Between(2, 8), random.Between(2, 6)),
            2 => (random.Between(2, 3), random.Between(4, 8), random.Between(2, 6)),
            3 => (random.Between(2, 7), random.Between(5, 10), random.Between(3, 7)),
            4 => (random.Between(2, 9), random.Between(6, 12), random.Between(5, 9)),
            _ => (random.Between(5, 11), random.Between(8, 12), random.Between(7, 12)),
        };
        // Numbers have changed places or are one off, or the lower one was multiplied too.
        var right = $"{top}x{whole}";
        var otherTop = Mistake(right, random, $"{top}x{bottom}", $"{whole}x{bottom}", $"{top + 1}x{whole}", $"{top}x{whole - 1}");
        var otherBottom = Mistake($"{bottom}", random, $"{whole}", $"{bottom - 1}", $"{bottom * whole}", $"{bottom + whole}");
        string[] wrong = [$"{otherTop}/{bottom}", $"{right}/{otherBottom}", $"{otherTop}/{otherBottom}"];
        return new(new(top, bottom), whole, [$"{right}/{bottom}", .. random.Shuffled(wrong)[..2]]);
    }

    private static int CountSmaller(RuneQuestion question) => question.Runes.Count(rune => Arithmetic.Evaluate(rune) < question.Product);

    /// <summary>As often larger than the right one as smaller, so that small or large numbers tell nothing.</summary>
    private static string Mistake(string right, Random random, params string[] mistakes)
    {
        var (value, isLarger) = (Arithmetic.Evaluate(right), random.Next(2) == 0);
        return random.Pick([.. mistakes.Where(mistake => Arithmetic.Evaluate(mistake) is var other && (isLarger ? other > value : other < value))]);
    }

    /// <summary>The fraction is less than one in lowest terms, and all runes differ in value.</summary>
    private static bool IsPlain(RuneQuestion question)
    {
        var (top, bottom) = (question.Fraction.Numerator, question.Fraction.Denominator);
        return top < bottom && Fraction.Gcd(top, bottom) == 1 && bottom != question.Whole
            && question.Runes.All(rune => int.Parse(rune.Split('/')[1]) is > 1 and < 100)
            && question.Runes.Select(rune => Arithmetic.Evaluate(rune)).Distinct().Count() == question.Runes.Count;
    }
}
