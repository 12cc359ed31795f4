using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>
/// Plus to 10; plus and minus to 20; the same with a number whose digits lie on two pieces; three numbers; something to work
/// out on both sides.
/// </summary>
[QuestionsFor("119", "Vizirozadur", "Addition and subtraction equations", Emblem = "pick")]
public sealed class SmallEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+", 1, random),
        2 => Sum(2, 2, 20, "+-", 1, random),
        3 => random.Until(Split, pieces => pieces.Length == 6),
        4 => Sum(3, 1, 20, "+-", 1, random),
        _ => Balance(2, 20, 1, random),
    };

    /// <summary>"8 + 4 = 1 2".</summary>
    private static string[] Split(Random random)
    {
        return [.. Sum(2, 2, 19, "+-", 1, random).SelectMany(Digits)];

        // A piece with a 0 in front would read oddly.
        static string[] Digits(string piece) => piece.Length == 2 && piece != "10" ? [piece[..1], piece[1..]] : [piece];
    }
}

/// <summary>Whole tens to 100; any numbers to 100; tens to 1000; three numbers to 50; tens to 500 on both sides.</summary>
[QuestionsFor("109", "Vizirozadur Omega", "Plus and minus within 1000", Emblem = "shell")]
public sealed class HundredEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+-", 10, random),
        2 => Sum(2, 11, 99, "+-", 1, random),
        3 => Sum(2, 11, 99, "+-", 10, random),
        4 => Sum(3, 2, 50, "+-", 1, random),
        _ => Balance(2, 50, 10, random),
    };
}

/// <summary>
/// Whole hundreds to 1000, and to 10 000; tens to 10 000; three numbers of hundreds to 3000; hundreds to 5000 on both sides.
/// </summary>
[QuestionsFor("133", "Riroze Dora", "Hundreds and thousands", Emblem = "bee")]
public sealed class ThousandEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 1, 10, "+-", 100, random),
        2 => Sum(2, 11, 99, "+-", 100, random),
        3 => Sum(2, 101, 999, "+-", 10, random),
        4 => Sum(3, 1, 30, "+-", 100, random),
        _ => Balance(2, 50, 100, random),
    };
}

/// <summary>Whole thousands to 100 000, and to a million; hundreds; three numbers of thousands; thousands on both sides.</summary>
[QuestionsFor("191", "Riroze Dora", "Equations with large numbers", Emblem = "honey")]
public sealed class LargeEquations : HexagonQuestions
{
    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Sum(2, 11, 99, "+-", 1000, random),
        2 => Sum(2, 101, 999, "+-", 1000, random),
        3 => Sum(2, 1001, 9999, "+-", 100, random),
        4 => Sum(3, 11, 300, "+-", 1000, random),
        _ => Balance(11, 500, 1000, random),
    };
}

/// <summary>
/// The tables of 2, 5 and 10; all of them; a product and a number more or less; two equal products; a sum in brackets, which
/// the first three pieces of the way make.
/// </summary>
[QuestionsFor("172", "Vizirozadur X", "Multiplication equations", Emblem = "times")]
[QuestionsFor("241", "Vizirozadur X", "Multiplication equations", Emblem = "gem")]
public sealed class ProductEquations() : HexagonQuestions(bracketsFrom: HexagonGame.BracketLevel)
{
    private const int Highest = 10, HighestResult = 100;

    protected override string[] MakeEquation(int level, Random random) => level switch
    {
        1 => Product(random.Pick([2, 5, 10]), random.Between(2, Highest), random),
        2 => Product(random.Between(3, 9), random.Between(3, Highest), random),
        3 => random.Until(MoreOrLess, pieces => int.Parse(pieces[^1]) is > 0 and <= HighestResult),
        4 => random.Until(TwoProducts, pieces => int.Parse(pieces[0]) * int.Parse(pieces[2]) == int.Parse(pieces[4]) * int.Parse(pieces[6])
            && pieces[0] != pieces[4] && pieces[0] != pieces[6]),
        _ => random.Until(Brackets, pieces => int.Parse(pieces[^1]) is > 0 and <= HighestResult),
    };

    private static string[] Product(int a, int b, Random random) =>
        random.Next(2) == 0 ? [$"{a}", "x", $"{b}", "=", $"{a * b}"] : [$"{a * b}", "=", $"{b}", "x", $"{a}"];

    private static string[] MoreOrLess(Random random)
    {
        var (a, b, more) = (random.Between(2, Highest), random.Between(2, Highest), random.Between(1, 20));
        var isMore = random.Next(2) == 0;
        return [$"{a}", "x", $"{b}", isMore ? "+" : "-", $"{more}", "=", $"{(isMore ? a * b + more : a * b - more)}"];
    }

    private static string[] TwoProducts(Random random)
    {
        string Factor() => $"{random.Between(2, Highest)}";
        return [Factor(), "x", Factor(), "=", Factor(), "x", Factor()];
    }

    private static string[] Brackets(Random random)
    {
        var (a, b, times) = (random.Between(1, 9), random.Between(1, 9), random.Between(2, Highest));
        return random.Next(2) == 0 ? [$"{a}", "+", $"{b}", "x", $"{times}", "=", $"{(a + b) * times}"]
            : [$"{a}", "-", $"{b}", "x", $"{times}", "=", $"{(a - b) * times}"];
    }
}
