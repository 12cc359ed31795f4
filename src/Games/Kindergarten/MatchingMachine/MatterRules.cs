namespace Tolvik.Games.Kindergarten.MatchingMachine;

public enum Measure { Length, Weight, Volume, Height, Size }

public static class Measures
{
    public static IReadOnlyList<Measure> All { get; } = Enum.GetValues<Measure>();

    /// <summary>As it stands on its button and in the records.</summary>
    public static string Word(this Measure measure) => $"{measure}".ToLowerInvariant();
}

/// <summary>Two of one thing, A and B, which differ in one measure.</summary>
public sealed record Experiment(Measure Measure, int A, int B, int Thing = 0)
{
    public const int ThingsPerMeasure = 3, LastLevelWithClue = 2;
    public const string HowToMatch = "How to make B same as A?", DifferentBy = "A and B are different by…";

    private static readonly string[] Clues = ["big", "heavy", "light", "little", "long", "much", "short", "small", "tall"];

    public bool IsBSmaller => A > B;

    /// <summary>The line that names what A is like, and so hints at the word.</summary>
    public string Clue => "Make " + Phrase(Measure switch
    {
        Measure.Length => IsBSmaller ? "long" : "short",
        Measure.Weight => IsBSmaller ? "heavy" : "light",
        Measure.Volume => IsBSmaller ? "much" : "little",
        Measure.Height => IsBSmaller ? "tall" : "short",
        _ => IsBSmaller ? "big" : "small",
    });

    /// <exception cref="FormatException">No button has its word, or its values aren't two.</exception>
    public static Experiment Read(ResponseQuestion_P290 record)
    {
        var measure = Measures.All.Select(Measures.Word).ToList().IndexOf(record.answer ?? "");
        var pair = record.question_param_2?.Split(',', '+');
        if (measure < 0 || pair is not [[>= '0' and <= '9' and var a, ..], [>= '0' and <= '9' and var b, ..], ..])
            throw new FormatException($"No experiment: \"{record.answer}\" with \"{record.question_param_2}\"");
        var thing = record.question_param_3 is [>= '0' and <= '9' and var digit] ? (digit - '0') % ThingsPerMeasure : 0;
        return new(Measures.All[measure], a - '0', b - '0', thing);
    }

    /// <summary>What is said for the professor's line; nothing for a clue that nobody has spoken.</summary>
    public static string Spoken(string? line, int level) => level > LastLevelWithClue
        ? DifferentBy
        : Clues.Select(Phrase).FirstOrDefault((line ?? "").Contains) is { } phrase ? "Make " + phrase : "";

    public ResponseQuestion_P290 ToRecord(string? line = null) => new()
    {
        question = "", answer = Measure.Word(), question_param_1 = line, question_param_2 = $"{A},{B}", question_param_3 = $"{Thing}",
    };

    private static string Phrase(string clue) => $"B as {clue} as A";
}
