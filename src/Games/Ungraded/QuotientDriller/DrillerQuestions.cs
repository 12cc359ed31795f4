using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>
/// Level 1 divides by 2 or 3, and only the last column leaves a rest. Then one column leaves a rest before, and at level 3 two or more
/// do. At level 4 the divisor doesn't fit into the thousands. Level 5 has the large divisors, and a 0 within the quotient. Everywhere
/// the quotient has three different digits, so that nobody gets far by entering the last one again.
/// </summary>
[QuestionsFor(DrillerScene.Planet, "Finding Quotient", "Long division", Emblem = "gem")]
public sealed class DrillerQuestions : QuestionMaker<LongDivision>
{
    protected override LongDivision Make(int level, Random random) => random.Until(dice => Draw(level, dice), division => IsOf(level, division));

    private static LongDivision Draw(int level, Random random)
    {
        var (least, most) = level switch { 1 => (2, 3), 2 => (2, 4), 3 => (3, 6), 4 => (4, 8), _ => (6, 9) };
        return new(random.Between(1000, 9999), random.Between(least, most));
    }

    private static bool IsOf(int level, LongDivision division)
    {
        var rests = Enumerable.Range(0, LongDivision.Columns - 1).Count(column => division.Rest(column) > 0);
        var noughts = Enumerable.Range(1, LongDivision.Columns - 1).Count(column => division.Digit(column) == 0);
        return (level < 4 ? division.Digit(0) > 0 : division.Digit(0) == 0) && noughts == (level == 5 ? 1 : 0)
            && $"{division.Quotient}".Distinct().Count() > 2
            && level switch { 1 => rests == 0, 2 => rests == 1, 3 => rests >= 2, 4 => rests == 3, _ => rests >= 2 };
    }
}
