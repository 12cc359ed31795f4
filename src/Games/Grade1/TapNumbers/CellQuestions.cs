using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>Makes the questions of one planet. No answer is above 1000, since the chart can't show more.</summary>
/// <param name="mostAtFirst">The most touches that a number may take at level 1.</param>
/// <param name="most">The same for the other levels.</param>
public abstract class CellQuestions(int mostAtFirst = 8, int most = 12) : QuestionMaker<CellOrder>
{
    protected abstract CellOrder Draw(int level, Random random);

    protected sealed override CellOrder Make(int level, Random random) =>
        random.Until(dice => Draw(level, dice), order => order.Touches <= (level == 1 ? mostAtFirst : most));

    protected static CellOrder Order(string question, CellType kind, int count) =>
        new(question, Arithmetic.Evaluate(question).Whole, kind, count);

    protected static int ThreeDigits(Random random) => random.Until(dice => dice.Between(101, 999), number => number % 100 > 0);

    /// <summary>The value of each digit that isn't 0: of 305, that is 300 and 5.</summary>
    protected static IEnumerable<string> Places(int number) =>
        new[] { number / 100 * 100, number / 10 % 10 * 10, number % 10 }.Where(part => part > 0).Select(part => $"{part}");

    /// <summary>The same, written as products: 3 × 100 and 5.</summary>
    protected static IEnumerable<string> Products(int number) =>
        Places(number).Select(part => part.Length == 1 ? part : $"{part[0]}x1{part[1..]}");

    protected static string Added(IEnumerable<string> parts) => string.Join('+', parts);
}

/// <summary>Levels 1 to 5: count to 10; count to 20; add; take away; add three numbers.</summary>
[QuestionsFor("501", "Tap Ones", "Place value: ones", Emblem = "microbe")]
public sealed class TapOnesQuestions() : CellQuestions(mostAtFirst: 10, most: 20)
{
    protected override CellOrder Draw(int level, Random random)
    {
        var sum = random.Between(4, 10);
        var (first, left) = (random.Between(1, sum - 2), random.Between(1, 8));
        var (second, taken) = (random.Between(1, sum - first - 1), random.Between(1, 10 - left));
        return Order(level switch
        {
            1 => $"{random.Between(1, 10)}",
            2 => $"{random.Between(11, 20)}",
            3 => Added(random.Shuffled([$"{first}", $"{sum - first}"])),
            4 => $"{left + taken}-{taken}",
            _ => $"{first}+{second}+{sum - first - second}",
        }, CellType.One, level == 2 ? 20 : 10);
    }
}

/// <summary>Levels 1 to 5: numbers to 50; to 99; tens and ones in either order; some tens more; some tens less.</summary>
[QuestionsFor("105", "Tap Tens", "Place value: tens", Emblem = "test-tube")]
public sealed class TapTensQuestions : CellQuestions
{
    protected override CellOrder Draw(int level, Random random)
    {
        var number = random.Until(dice => dice.Between(31, 99), drawn => drawn % 10 > 0);
        var tens = 10 * random.Between(1, number / 10 - 1);
        return Order(level switch
        {
            1 => $"{random.Between(10, 50)}",
            2 => $"{number}",
            3 => Added(random.Shuffled(Places(number))),
            4 => $"{number - tens}+{tens}",
            _ => $"{number}-{tens}",
        }, CellType.Ten, 10);
    }
}

/// <summary>
/// Levels 1 to 5: numbers from 100 to 120; from 41 to 120; its places in any order; some tens less; tens that make a hundred.
/// </summary>
[QuestionsFor("123", "Tap Hundreds", "Place value: hundreds", Emblem = "alembic")]
public sealed class TapHundredsQuestions() : CellQuestions(mostAtFirst: 12)
{
    protected override CellOrder Draw(int level, Random random)
    {
        var (number, tens) = (random.Between(101, 119), 10 * random.Between(3, 8));
        return Order(level switch
        {
            1 => $"{random.Between(100, 120)}",
            2 => $"{random.Between(41, 120)}",
            3 => Added(random.Shuffled(Places(number))),
            4 => $"{number}-{10 * random.Between(1, 4)}",
            _ => $"{number - tens}+{tens}",
        }, CellType.Hundred, 3);
    }
}

/// <summary>
/// Levels 1 to 5: hundreds and tens; any three digits; their places in any order; tens or hundreds less; tens that make a
/// hundred.
/// </summary>
[QuestionsFor("131", "Tap Thousands", "Place value: thousands", Emblem = "microscope")]
public sealed class TapThousandsQuestions : CellQuestions
{
    protected override CellOrder Draw(int level, Random random)
    {
        var number = ThreeDigits(random);
        var less = random.Between(1, 3) * (number > 400 ? random.Pick([10, 100]) : 10);
        var carried = random.Until(ThreeDigits, drawn => drawn > 200 && drawn % 100 < 60);
        var tens = 10 * random.Between(carried / 10 % 10 + 1, 9);
        return Order(level switch
        {
            1 => $"{10 * random.Between(10, 60)}",
            2 => $"{number}",
            3 => Added(random.Shuffled(Places(number))),
            4 => $"{number}-{less}",
            _ => $"{carried - tens}+{tens}",
        }, CellType.Thousand, 1);
    }
}

/// <summary>
/// Levels 1 to 5: three digits; their places in any order; places as products; more than nine tens; more than nine tens and
/// ones.
/// </summary>
[QuestionsFor("117", "Tap Trouble", "Place value to thousands", Emblem = "petri-dish")]
public sealed class TapTroubleQuestions : CellQuestions
{
    protected override CellOrder Draw(int level, Random random)
    {
        var number = ThreeDigits(random);
        var (hundreds, tens) = (100 * random.Between(1, 7), random.Between(11, 19));
        return Order(level switch
        {
            1 => $"{number}",
            2 => Added(random.Shuffled(Places(number))),
            3 => Added(random.Shuffled(Products(number))),
            4 => $"{hundreds}+{tens}x10",
            _ => $"{hundreds}+{tens}x10+{random.Between(11, 19)}",
        }, CellType.Hundred, 10);
    }
}

/// <summary>
/// Levels 1 to 5: a large number is divided by 10; by 100; by 1000; a number of two digits is multiplied by a power of ten and
/// divided by a smaller one; one of three or four digits is multiplied and then divided by a larger one.
/// </summary>
[QuestionsFor("192", "Tap Trouble", "Place value of large numbers", Emblem = "dna")]
public sealed class LargeNumberQuestions() : CellQuestions(mostAtFirst: 12)
{
    protected override CellOrder Draw(int level, Random random)
    {
        // Some end in 0, so that leaving out all zeros isn't enough.
        var number = random.Pick([ThreeDigits(random), 10 * random.Between(11, 99), random.Between(11, 99)]);
        var (small, power) = (random.Between(11, 99), random.Pick([100, 1000]));
        return Order(level switch
        {
            1 => $"{number * 10} / 10",
            2 => $"{number * 100} / 100",
            3 => $"{number * 1000} / 1000",
            4 => $"{small}x{power * 10} / {power}",
            _ => $"{small * random.Pick([10, 100])}x{power} / {power * 10}",
        }, CellType.Hundred, 10);
    }
}
