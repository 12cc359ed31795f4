using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>
/// Adding without carrying, then with it; taking away with borrowing; three numbers, which carry up to 2; and at last a number
/// of three digits times one digit, which carries up to 8. No result has more than four digits.
/// </summary>
[QuestionsFor(ColumnScene.Planet, "Rocket Columns", "Column arithmetic", Emblem = "rocket")]
public sealed class ColumnQuestions : QuestionMaker<ColumnSum>
{
    private const int Most = 9999;

    protected override ColumnSum Make(int level, Random random) =>
        ColumnSum.Of(random.Until(dice => Draw(level, dice), sum => Fits(sum, level)).Text);

    private static Draft Draw(int level, Random random) => level switch
    {
        1 or 2 => Draft.Add(random.Between(1000, 8999), random.Between(1000, 8999)),
        3 => Draft.TakeAway(random.Between(2000, Most), random.Between(1000, Most)),
        4 => Draft.Add(random.Between(1000, 5999), random.Between(1000, 5999), random.Between(100, 2999)),
        _ => Draft.Multiply(random.Between(123, 999), random.Between(3, 9)),
    };

    private static bool Fits(Draft sum, int level) => sum.Result is >= 1000 and <= Most && level switch
    {
        1 => sum.Carried == 0,
        2 => sum.Carried is 1 or 2,
        3 => sum.Carried >= 2,
        4 => sum.Carried >= 4,
        _ => sum.Carried >= 6,
    };

    /// <param name="Carried">All that is carried or borrowed from column to column.</param>
    private readonly record struct Draft(string Text, int Result, int Carried)
    {
        public static Draft Add(params int[] numbers) => new(string.Join('+', numbers), numbers.Sum(), Carry(numbers));

        /// <summary>A subtraction borrows as often as the addition that undoes it carries.</summary>
        public static Draft TakeAway(int from, int number) => new($"{from}-{number}", from - number, Carry(from - number, number));

        public static Draft Multiply(int number, int times) =>
            new($"{number}x{times}", number * times, Carry([.. Enumerable.Repeat(number, times)]));

        private static int Carry(params int[] numbers)
        {
            var (all, carry) = (0, 0);
            for (var place = 1; place < Most; place *= 10)
                all += carry = (numbers.Sum(number => number / place % 10) + carry) / 10;
            return all;
        }
    }
}
