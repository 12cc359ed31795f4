using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>All numbers above or below a boundary, and the text that says so.</summary>
public sealed record Inequality(string Text, bool IsGreater, int Boundary)
{
    /// <summary>How far the number line reaches from zero.</summary>
    public const int Farthest = 20;

    private const int SignPlace = 2;

    /// <summary>As the child gives it, such as ">5".</summary>
    public string Answer => Write(IsGreater, Boundary);

    /// <summary>Whether x can be this number.</summary>
    public bool Holds(int x) => IsGreater ? x > Boundary : x < Boundary;

    /// <summary>From the question to where x stands alone: 4x &lt; 10 - 2, 4x &lt; 8, x &lt; 2.</summary>
    public IReadOnlyList<string> Steps
    {
        get
        {
            var (left, right) = (Text[..SignPlace], Text[(SignPlace + 1)..]);
            var worth = Arithmetic.TryEvaluate(right, out var value) ? $"{value}" : right.Trim();
            return [.. new[] { Text, $"{left}{Text[SignPlace]}{worth}", $"x{Answer}" }.DistinctBy(step => step.Replace(" ", ""))];
        }
    }

    public static string Write(bool isGreater, int boundary) => string.Create(CultureInfo.InvariantCulture, $"{(isGreater ? '>' : '<')}{boundary}");

    /// <exception cref="FormatException">One of them can't be answered on the number line.</exception>
    public static IReadOnlyList<Inequality> Read(ResponseQuestion_P331 record)
    {
        var first = Read(record.question1, record.answer1, record.id);
        return string.IsNullOrEmpty(record.question2) ? [first] : [first, Read(record.question2, record.answer2, record.id)];
    }

    public static ResponseQuestion_P331 ToRecord(IReadOnlyList<Inequality> asked) => new()
    {
        question1 = asked[0].Text, answer1 = $"{asked[0].Boundary}",
        question2 = asked.ElementAtOrDefault(1)?.Text ?? "", answer2 = $"{asked.ElementAtOrDefault(1)?.Boundary}",
    };

    private static Inequality Read(string? text, string? boundary, string? id) =>
        text?.ElementAtOrDefault(SignPlace) is '<' or '>'
        && int.TryParse(boundary, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
        && number is >= -Farthest and <= Farthest
            ? new(text, text[SignPlace] == '>', number)
            : throw new FormatException($"Question {id} has no sign at its third place or no boundary on the line: {text}, {boundary}");
}
