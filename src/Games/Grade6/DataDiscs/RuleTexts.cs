using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>x is red and y is blue, wherever they stand.</summary>
public static class RuleTexts
{
    public static readonly string X = Red("[i]x[/i]"), Y = Blue("[i]y[/i]");

    public static string Red(string text) => $"[E0304A]{text}[-]";

    public static string Blue(string text) => $"[2468DC]{text}[-]";

    private const string Space = "\u00A0";

    /// <summary>Such as 12 − 3 = 9, for one row of the table.</summary>
    public static string WorkedOut(FunctionRule rule, int x) => $"{Side(rule, x)}{Space}={Space}{Value(rule.At(x))}";

    /// <summary>Such as 12 − 4 = 8 ≠ 9, where the table has another y. A division with a remainder is left as it is: 12 ÷ 5 ≠ 9.</summary>
    public static string Refuted(FunctionRule rule, int x, int? y) =>
        $"{(rule.At(x) is null ? Side(rule, x) : WorkedOut(rule, x))}{Space}≠{Space}{Value(y)}";

    private static string Value(int? y) => Blue(Sums.Write($"{y}"));

    private static string Side(FunctionRule rule, int x)
    {
        var value = Sums.Write($"{x}");
        var left = rule.Left == "x" ? Red(value) : rule.Left;
        // Two signs never meet.
        var right = rule.Right == "x" ? Red(x < 0 ? $"({value})" : value) : rule.Right;
        return string.Join(Space, left, Sums.Write($"{rule.Sign}"), right);
    }
}
