using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A start, a duration, and the time that they lead to.</summary>
/// <param name="DayHalf">"am", "pm", or empty where the clocks count to 24.</param>
public sealed record ElapsedTime(ClockTime Start, ClockTime Duration, string DayHalf, ClockTime End)
{
    public static ElapsedTime Tutorial { get; } = new(new(12, 0), new(0, 30), "pm", new(12, 30));

    public bool HasDayHalf => DayHalf.Length > 0;

    public static ElapsedTime Read(ResponseQuestion_P235 record)
    {
        ClockTime Time(string? text) => ClockTime.Find(text) ?? throw new FormatException($"Question {record.id} has no time in '{text}'");
        return new(Time(record.question), Time(record.question_object_1), record.question_object_2 ?? "", Time(record.answer));
    }

    public static bool IsDigital(int level, Random random) => level < 5 ? level <= 2 : random.Next(2) == 0;

    /// <summary>The right clock counts an afternoon's hours on from 12.</summary>
    /// <param name="lowestMinute">Of the wrong clocks.</param>
    public ClockDeal Deal(Random random, int lowestMinute = 0) => ClockDeal.Of(
        DayHalf == "pm" && End.Hour <= 11 ? End with { Hour = End.Hour + 12 } : End, ClockDeal.Most, random,
        draw => new(draw.Between(1, 24), draw.Between(lowestMinute, 59)));

    /// <summary>"1 hour and 5 minutes".</summary>
    public string DurationInWords(Func<string, string> translate)
    {
        var minutes = $"{Duration.Minute} {translate(Duration.Minute == 1 ? "minute" : "minutes")}";
        return Duration.Hour == 0 ? minutes : $"{Duration.Hour} {translate(Duration.Hour == 1 ? "hour and" : "hours and")} {minutes}";
    }

    public ResponseQuestion_P235 ToRecord() =>
        new() { question = $"{Start}", question_object_1 = $"{Duration}", question_object_2 = DayHalf, answer = $"{End}" };
}
