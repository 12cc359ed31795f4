using System.Text.RegularExpressions;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Two expressions, and whether they are worth the same whatever their letter stands for.</summary>
public sealed record Equation(string Left, string Right, bool IsEqual)
{
    private const string Sign = " = ", Equal = "TRUE", NotEqual = "FALSE";

    public string Text => Left + Sign + Right;

    /// <summary>Of more than two sides the first two count.</summary>
    /// <exception cref="FormatException">It has no two sides.</exception>
    public static Equation Read(ResponseQuestion_P327 record) => record.question?.Split(Sign) is [var left, var right, ..]
        ? new(left, right, record.answer == Equal)
        : throw new FormatException($"Question {record.id} has no two sides");

    public ResponseQuestion_P327 ToRecord() => new() { question = Text, answer = IsEqual ? Equal : NotEqual };
}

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
