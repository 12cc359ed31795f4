using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>
/// At level 1 each product stays in its place. At level 2 some are carried, at level 3 something is left over. At level 4 the divisor
/// is larger, and at level 5 all products below the thousands are carried, or two beside an empty place. One place of the quotient may
/// be empty; there 0 is right. A wheel is swiped as often as the divisor says, so that stays small.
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
            1 => random.Between(2, 3),
            2 => random.Between(2, 4),
            3 => random.Between(3, 4),
            4 => random.Between(3, 5),
            _ => random.Between(4, 6),
        };
        var quotient = random.Between(100, Highest / divisor);
        var remainder = level < 3 ? 0 : random.Between(1, divisor - 1);
        return new(quotient * divisor + remainder, divisor, quotient, remainder);
    }

    private static bool IsOf(int level, Division division)
    {
        var digits = $"{division.Quotient:D4}".Select(digit => digit - '0').ToArray();
        var empty = digits.Count(digit => digit == 0);
        var carried = digits.Count(digit => digit * division.Divisor > 9);
        return division.Dividend <= Highest && !HasShortCut(division)
            && empty <= 1 && level switch { 1 => carried == 0, 5 => carried > 2 - empty, _ => carried > 1 };
    }

    /// <summary>One wheel could take what belongs on the ones after it: for 1000/8 = 125, the first could be set to 1000.</summary>
    private static bool HasShortCut(Division division) => Division.Units.Index().Any(place =>
    {
        var later = Enumerable.Range(place.Index + 1, Division.Units.Length - place.Index - 1).Sum(division.Product);
        return later > 0 && later % division.Step(place.Index) == 0;
    });
}
