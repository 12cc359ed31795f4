using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>x is red and y is blue, wherever they stand.</summary>
static class RuleTexts
{
    public static readonly string X = Red("[i]x[/i]"), Y = Blue("[i]y[/i]");

    public static string Red(string text) => $"[E0304A]{text}[-]";

    public static string Blue(string text) => $"[2468DC]{text}[-]";

    /// <summary>Such as 12 − 3 = 9, for one row of the table.</summary>
    public static string WorkedOut(FunctionRule rule, int x)
    {
        const string space = "\u00A0";
        var value = Sums.Write($"{x}");
        var left = rule.Left == "x" ? Red(value) : rule.Left;
        // Two signs never meet.
        var right = rule.Right == "x" ? Red(x < 0 ? $"({value})" : value) : rule.Right;
        return string.Join(space, left, Sums.Write($"{rule.Sign}"), right, "=", Blue(Sums.Write($"{rule.At(x)}")));
    }
}
