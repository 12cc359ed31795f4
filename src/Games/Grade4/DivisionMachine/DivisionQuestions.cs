using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>
/// Level 1 divides by 2 to 4, and no product is carried. Level 2 carries, level 3 leaves a remainder and divides by up to 9. Level
/// 4 has a quotient of four digits. At level 5 one of its places is empty.
/// </summary>
[QuestionsFor(DivisionScene.Planet, "Division Machine", "Long division by place value", Emblem = "divide")]
public sealed class DivisionQuestions : QuestionMaker<Division>
{
    private const int Highest = 9999;

    protected override Division Make(int level, Random random) =>
        random.Until(draw => Draw(level, draw), division => IsOf(level, division));

    /// <summary>What the wheels have to show.</summary>
    protected override string Answer(Division question) => question.Sum(Division.Units.Select((_, place) => question.Product(place)));

    private static Division Draw(int level, Random random)
    {
        var divisor = level switch
        {
            1 => random.Between(2, 4),
            2 => random.Between(3, 6),
            3 => random.Between(4, 9),
            4 => random.Between(2, 7),
            _ => random.Between(3, 9),
        };
        var quotient = random.Between(level == 4 ? 1000 : 111, Math.Min(Highest / divisor, level < 4 ? 999 : Highest));
        var remainder = level < 3 ? 0 : random.Between(1, divisor - 1);
        return new(quotient * divisor + remainder, divisor, quotient, remainder);
    }

    private static bool IsOf(int level, Division division)
    {
        var digits = $"{division.Quotient}".Select(digit => digit - '0').ToArray();
        var carried = digits.Count(digit => digit * division.Divisor > 9);
        return division.Dividend <= Highest && !HasShortCut(division)
            && digits.Count(digit => digit == 0) == (level == 5 ? 1 : 0)
            && level switch { 1 => carried == 0, 2 or 3 => carried > 1, _ => true };
    }

    /// <summary>One wheel could take what belongs on the ones after it: for 1000/8 = 125, the first could be set to 1000.</summary>
    private static bool HasShortCut(Division division) => Division.Units.Index().Any(place =>
    {
        var later = Enumerable.Range(place.Index + 1, Division.Units.Length - place.Index - 1).Sum(division.Product);
        return later > 0 && later % division.Step(place.Index) == 0;
    });
}
