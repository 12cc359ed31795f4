using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>One of the shapes that a record names by number: every flat shape upright, then all tilted, then all on a tip.</summary>
public readonly record struct Specimen(FlatShape Shape, int Pose)
{
    public const int Poses = 3;

    private static readonly int Shapes = Enum.GetValues<FlatShape>().Length;

    /// <summary>The number by which a record names it. The circle is 1.</summary>
    public int Number => Pose * Shapes + (int)Shape + 1;

    /// <summary>Degrees.</summary>
    public float Turn => Pose switch { 0 => 0, 1 => 20, _ => -45 };

    /// <exception cref="FormatException">There is no such shape.</exception>
    public static Specimen Read(string? number) =>
        int.TryParse(number, CultureInfo.InvariantCulture, out var n) && n >= 1 && n <= Shapes * Poses
            ? new((FlatShape)((n - 1) % Shapes), (n - 1) / Shapes)
            : throw new FormatException($"There is no shape \"{number}\"");
}

public static class CollectorRules
{
    public const string Analog = "A", Digital = "D";

    /// <summary>The minute hand spins once more for each quarter of an hour before it rests on the true minute.</summary>
    public static float MinuteSpin(ClockTime time) => time.MinuteAngle - 360 * (time.Minute / 15);

    public static string Digits(ClockTime time) => $"{time.Hour:00} : {time.Minute:00}";

    /// <exception cref="FormatException">The record names no time.</exception>
    public static ClockTime TimeOf(ResponseQuestion_CorrectCollector_New record) =>
        ClockTime.Find(record.question_object_1, record.question_object_2) ?? throw new FormatException("The question names no time");

    public static ResponseQuestion_CorrectCollector_New Statement(string text, bool isTrue) =>
        new() { question = text, answer = Verdict.Of(isTrue) };

    public static ResponseQuestion_CorrectCollector_New About(Specimen specimen, string text, bool isTrue) =>
        new() { question = text, answer = Verdict.Of(isTrue), question_object_1 = $"{specimen.Number}" };

    public static ResponseQuestion_CorrectCollector_New About(ClockTime time, string kind, string text, bool isTrue) => new()
    {
        question = text,
        answer = Verdict.Of(isTrue),
        question_type = kind,
        question_object_1 = $"{time.Hour}",
        question_object_2 = $"{time.Minute}",
    };

    public static ResponseQuestion_CorrectCollector_New Tutorial(string planet, string clockKind) => planet switch
    {
        "111" => About(new(FlatShape.Circle, 0), "This is a Circle", isTrue: true),
        "166" or "167" => Statement("1x0=0", isTrue: true),
        "189" => Statement("a+a=2a", isTrue: true),
        _ => About(new(1, 0), clockKind, "It is one in the morning", isTrue: true),
    };
}
