using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>
/// Shows times of the day in the language chosen; records write them in English. Chinese says the half of the day first, and has words
/// of its own for the hour from twelve.
/// </summary>
static class TimeOfDay
{
    private const string Twelve = "12:";

    /// <summary>"6:30 am". A time without a half of the day stays as it is.</summary>
    public static string Shown(string time) =>
        time.Split(' ') is [var figures, var half] ? Localiser.Translate("{0} {1}##time of day", figures, Half(half, figures)) : time;

    /// <summary>"am" or "pm" alone, for a clock that shows this time.</summary>
    public static string Half(string half, string figures) =>
        Localiser.Translate(figures.StartsWith(Twelve, StringComparison.Ordinal) ? half + "##twelve" : half);

    /// <summary>What a question asks for: "6:30 a.m.", or "Half past six" where the record has "Half Past Six".</summary>
    public static string Named(ResponseQuestion_P145 question)
    {
        var name = question.question ?? "";
        return name.EndsWith("m.", StringComparison.Ordinal)
            ? Shown(name)
            : string.Concat(Localiser.Translate(name).Select(static (letter, i) => i == 0 ? letter : char.ToLowerInvariant(letter)));
    }
}
