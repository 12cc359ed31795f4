using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>The ways to name a time: "6:30 a.m.", "6:30 p.m.", "6 O'Clock", "Half Past Six", "Six Thirty" or "Six in the Morning".</summary>
public enum Naming { Am, Pm, Short, Words, Plain }

/// <summary>A time, and how the question names it. Minutes that have no words are named in figures.</summary>
public sealed record NamedTime(ClockTime Time, Naming Naming) : IQuestion<ResponseQuestion_P145>
{
    /// <summary>The first hour of a morning. The sun shines on all these planets, so no time is at night.</summary>
    public const int Dawn = 6;

    public string Text => (Naming, Time.Minute) switch
    {
        (Naming.Short, 0) => $"{Time.Hour} O'Clock",
        (Naming.Words, 0) => $"{Word(Time)} O'Clock",
        (Naming.Words, 15) => $"Quarter Past {Word(Time)}",
        (Naming.Words, 30) => $"Half Past {Word(Time)}",
        (Naming.Words, 45) => $"Quarter to {Word(Time.Plus(15))}",
        (Naming.Plain, 0) => Time.Hour == 12 ? "Twelve Noon" : $"{Word(Time)} in the Morning",
        (Naming.Plain, 30) => $"{Word(Time)} Thirty",
        (Naming.Pm, _) => $"{Time} p.m.",
        _ => $"{Time} a.m.",
    };

    /// <summary>For the quarters of an hour.</summary>
    public static bool HasWords(int minute) => minute % 15 == 0;

    public static bool IsMorning(ClockTime time) => time.Hour is >= Dawn and < 12;

    /// <summary>Lines for the narrator, in the words that stand written.</summary>
    public static string[] Spoken(ResponseQuestion_P145 record)
    {
        var time = record.ToTime();
        var hour = $"{time.DialHour}";
        return record.question?.Split(' ') switch
        {
            ["Half", "Past", _] => ["half past", hour],
            ["Quarter", "Past", _] => ["quarter past", hour],
            ["Quarter", "to", _] => ["quarter to", $"{time.Plus(15).DialHour}"],
            [.., "Morning"] => [hour, "in the morning"],
            [.., "Noon"] => [hour, "noon"],
            _ => time.Spoken,
        };
    }

    /// <summary>"03:30 pm", whatever the words of the question are.</summary>
    public static string InFigures(ResponseQuestion_P145 record)
    {
        var time = record.ToTime();
        var isMorning = record.question?.Split(' ')[^1] switch
        {
            "am" or "a.m." or "Morning" => true,
            "pm" or "p.m." or "Noon" => false,
            _ => IsMorning(time),
        };
        return time.Digits + (isMorning ? " am" : " pm");
    }

    public ResponseQuestion_P145 ToRecord() =>
        new() { question = Text, answer = $"{Time}", option_hour = $"{Time.Hour}", option_minute = $"{Time.Minute}" };

    private static string Word(ClockTime time) => WholeNumber.Words[time.DialHour];
}
