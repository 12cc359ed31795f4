using System.Text.RegularExpressions;

namespace Tolvik.Games.Shared;

/// <summary>An expression in its simplest form, <c>Times</c> a letter and a number: 3n+12.</summary>
public readonly partial record struct Simplest(int Times, int Plus, string Letter)
{
    /// <returns>Null for what has no such form, as with two letters or with a square.</returns>
    public static Simplest? Of(string expression)
    {
        var letters = Letters().Matches(expression).Select(match => match.Value).Distinct().ToArray();
        if (letters.Length > 1 || At(0) is not { } none || At(1) is not { } one || At(2) is not { } two || two - one != one - none)
            return null;
        return new(one - none, none, letters.FirstOrDefault() ?? "");

        int? At(int value) =>
            Arithmetic.TryEvaluate(Letters().Replace(expression, $"({value})"), out var sum) && sum.IsWhole ? sum.Whole : null;
    }

    public override string ToString()
    {
        var letters = Times switch { 0 => "", 1 => Letter, -1 => $"-{Letter}", _ => $"{Times}{Letter}" };
        return letters == "" ? $"{Plus}" : Plus == 0 ? letters : $"{letters}{Plus:+0;-0}";
    }

    // An x before a number or a bracket means times.
    [GeneratedRegex("[a-wyz]|x(?![0-9(])")]
    private static partial Regex Letters();
}
