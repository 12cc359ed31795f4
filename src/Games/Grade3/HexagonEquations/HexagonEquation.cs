using System.Text.RegularExpressions;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>What a child has drawn, as plain text such as "7-1=6", and whether it is true.</summary>
public static partial class HexagonEquation
{
    /// <summary>How many pieces the brackets hold.</summary>
    private const int Grouped = 3;

    /// <param name="isGrouped">The first three pieces stand in brackets, "(2+3)x4=20", unless "=" is one of them: "18=72-9x6".</param>
    public static string Join(IReadOnlyList<string> values, bool isGrouped) =>
        !isGrouped || values.Count == 0 || values.Take(Grouped).Contains("=") ? string.Concat(values)
            : $"({string.Concat(values.Take(Grouped))}){string.Concat(values.Skip(Grouped))}";

    /// <summary>The order of the pieces doesn't matter: 6=7-1 is as true as 7-1=6, and 7 beside 1 is 71.</summary>
    public static bool FormingUserEquation(string text) => Weigh(text) is true;

    /// <summary>Whether both sides are equal. Null for what doesn't read like an equation.</summary>
    public static bool? Weigh(string text) =>
        text.Split('=') is [var left, var right] && !Misplaced().IsMatch(text) && (HasTimes(text) || !Doubled().IsMatch(text))
        && Arithmetic.TryEvaluate(left, out var one) && Arithmetic.TryEvaluate(right, out var other) ? one == other : null;

    private static bool HasTimes(string text) => text.Contains('x', StringComparison.OrdinalIgnoreCase);

    /// <summary>No side and no bracket begins with a sign, times has none behind it, and a bracket is followed by one.</summary>
    [GeneratedRegex("(^|[=(])[-+]|[xX]-|\\)[0-9]")]
    private static partial Regex Misplaced();

    /// <summary>Only beside times may a minus belong to its number.</summary>
    [GeneratedRegex("[-+]{2}")]
    private static partial Regex Doubled();
}
