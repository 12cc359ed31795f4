using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>Three numbers to 10, and three to 20; four to 10, to 15, and to 20 without small ones.</summary>
[QuestionsFor("119", "Vizirozadur", "Addition and subtraction equations", Emblem = "pick")]
public sealed class SmallEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+-", 1, random),
        2 => random.Until(draw => Sum(2, 2, 20, "+-", 1, draw), pieces => pieces.Any(piece => WholeNumber.Read(piece) > 10)),
        3 => FourNumbers(1, 10, 1, random),
        4 => FourNumbers(1, 15, 1, random),
        _ => FourNumbers(4, 20, 1, random),
    };
}

/// <summary>Three tens to 100; four tens to 100; any four numbers to 50, and to 100; four tens to 1000.</summary>
[QuestionsFor("109", "Vizirozadur Omega", "Plus and minus within 1,000", Emblem = "shell")]
public sealed class HundredEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+-", 10, random),
        2 => FourNumbers(1, 10, 10, random),
        3 => FourNumbers(2, 50, 1, random),
        4 => FourNumbers(11, 99, 1, random),
        _ => FourNumbers(11, 99, 10, random),
    };
}

/// <summary>Three hundreds to 1000; four hundreds to 1000, to 3000 and to 10 000; four tens to 5000.</summary>
[QuestionsFor("133", "Riroze Dora", "Hundreds and thousands", Emblem = "bee")]
public sealed class ThousandEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+-", 100, random),
        2 => FourNumbers(1, 10, 100, random),
        3 => FourNumbers(2, 30, 100, random),
        4 => FourNumbers(11, 99, 100, random),
        _ => FourNumbers(101, 500, 10, random),
    };
}

/// <summary>Three thousands to 100 000; four ten thousands to 100 000; four thousands to 50 000, to 300 000 and to a million.</summary>
[QuestionsFor("191", "Riroze Dora", "Equations with large numbers", Emblem = "honey")]
public sealed class LargeEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 11, 99, "+-", 1000, random),
        2 => FourNumbers(1, 10, 10_000, random),
        3 => FourNumbers(2, 50, 1000, random),
        4 => FourNumbers(11, 300, 1000, random),
        _ => FourNumbers(101, 999, 1000, random),
    };
}

/// <summary>
/// The easy tables; the same and a number more or less; all tables; two equal products; brackets, which the first three pieces of
/// the way make: there they are needed in every other equation.
/// </summary>
/// <param name="step">From level 3 on, one factor and what is added are multiplied by it.</param>
public abstract class ProductEquations(int[] easyTables, int step) : HexagonQuestions(bracketsFrom: HexagonGame.BracketLevel)
{
    private const int Highest = 10, HighestResult = 100;

    private readonly string[][] equalProducts = [.. EqualProducts(step)];

    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Product(random.Pick(easyTables), random.Between(2, Highest), random),
        2 => MoreOrLess(random.Pick(easyTables), random.Between(2, Highest), 1, random),
        3 => MoreOrLess(random.Between(3, 9), random.Between(3, Highest), step, random),
        4 => random.Pick(equalProducts),
        _ when random.Next(2) == 0 => random.Until(Brackets,
            pieces => int.Parse(pieces[^1]) is var result && result > 0 && result <= HighestResult * step),
        _ => random.Until(draw => MoreOrLess(draw.Between(3, 9), draw.Between(3, Highest), step, draw), pieces => pieces[3] == "="),
    };

    private static string[] Product(int a, int b, Random random) =>
        random.Next(2) == 0 ? [$"{a}", "x", $"{b}", "=", $"{a * b}"] : [$"{a * b}", "=", $"{b}", "x", $"{a}"];

    /// <summary>
    /// "a x b + c = d" or "a x b = d - c", and the other way round: only who works it out knows whether the largest number
    /// stands alone.
    /// </summary>
    private static string[] MoreOrLess(int a, int b, int step, Random random)
    {
        var (product, more) = (a * b, random.Between(1, 20));
        var isMore = more >= product || product + more <= HighestResult && random.Next(2) == 0;
        var (result, sign, back) = isMore ? (product + more, "+", "-") : (product - more, "-", "+");
        (result, more) = (result * step, more * step);
        string[] times = [$"{a * step}", "x", $"{b}"];
        return random.Next(4) switch
        {
            0 => [.. times, sign, $"{more}", "=", $"{result}"],
            1 => [$"{result}", "=", .. times, sign, $"{more}"],
            2 => [.. times, "=", $"{result}", back, $"{more}"],
            _ => [$"{result}", back, $"{more}", "=", .. times],
        };
    }

    private static IEnumerable<string[]> EqualProducts(int step)
    {
        var factors = Enumerable.Range(2, Highest - 1).ToArray();
        return from a in factors from b in factors from c in factors from d in factors
            where a * b == c * d && a != c && a * step != d
            select new[] { $"{a * step}", "x", $"{b}", "=", $"{c * step}", "x", $"{d}" };
    }

    private string[] Brackets(Random random)
    {
        var (a, b, times) = (random.Between(1, 9) * step, random.Between(1, 9) * step, random.Between(2, Highest));
        return random.Next(2) == 0 ? [$"{a}", "+", $"{b}", "x", $"{times}", "=", $"{(a + b) * times}"]
            : [$"{a}", "-", $"{b}", "x", $"{times}", "=", $"{(a - b) * times}"];
    }
}

/// <summary>It begins with the tables of 2, 5 and 10, and stays within 100.</summary>
[QuestionsFor("172", "Vizirozadur X", "Multiplication equations", Emblem = "times")]
public sealed class TableEquations() : ProductEquations([2, 5, 10], step: 1);

/// <summary>It begins with the tables of 3, 4 and 6, and goes on with whole tens.</summary>
[QuestionsFor("241", "Vizirozadur X", "Multiplication equations", Emblem = "gem")]
public sealed class TensEquations() : ProductEquations([3, 4, 6], step: 10);
