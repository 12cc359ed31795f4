using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>
/// Level 1 divides by 2 or 3, and only the last column leaves a rest. Then one column leaves a rest before, and at level 3 two or more
/// do. At level 4 the divisor doesn't fit into the thousands. Level 5 has the large divisors, and a 0 within the quotient. The number that
/// stands between the arrows is never the next answer: there is always one to be found.
/// </summary>
[QuestionsFor(DrillerScene.Planet, "Finding Quotient", "Long division", Emblem = "gem")]
public sealed class DrillerQuestions : QuestionMaker<LongDivision>
{
    protected override LongDivision Make(int level, Random random) => random.Until(dice => Draw(level, dice), division => IsOf(level, division));

    /// <summary>There is always something left over.</summary>
    private static LongDivision Draw(int level, Random random)
    {
        var (least, most) = level switch { 1 => (2, 3), 2 => (2, 4), 3 => (3, 6), 4 => (4, 8), _ => (6, 9) };
        var divisor = random.Between(least, most);
        // Few of all quotients leave no rest before the last column, so their digits are drawn one by one.
        var quotient = level > 1 ? random.Between(1000 / divisor + 1, 9999 / divisor - 1)
            : Enumerable.Range(0, LongDivision.Columns).Aggregate(0, (number, _) => 10 * number + random.Between(1, 9 / divisor));
        return new(quotient * divisor + random.Between(1, divisor - 1), divisor);
    }

    private static bool IsOf(int level, LongDivision division)
    {
        var rests = Enumerable.Range(0, LongDivision.Columns - 1).Count(column => division.Rest(column) > 0);
        var noughts = Enumerable.Range(1, LongDivision.Columns - 1).Count(column => division.Digit(column) == 0);
        return (level < 4 ? division.Digit(0) > 0 : division.Digit(0) == 0) && noughts == (level == 5 ? 1 : 0)
            && !StandsThere(division)
            && level switch { 1 => rests == 0, 2 => rests == 1, 3 => rests >= 2, 4 => rests == 3, _ => rests >= 2 };
    }

    /// <summary>Between the arrows stands a 1 at first, and then the digit that was found last.</summary>
    private static bool StandsThere(LongDivision division) => Enumerable.Range(0, LongDivision.Columns)
        .Any(column => division.Digit(column) == (column == 0 ? 1 : division.Digit(column - 1)));
}
