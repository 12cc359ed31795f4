using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A start, a duration, and the time that they lead to.</summary>
/// <param name="DayHalf">"am", "pm", or empty where the clocks count to 24.</param>
public sealed record ElapsedTime(ClockTime Start, ClockTime Duration, string DayHalf, ClockTime End) : IQuestion<ResponseQuestion_P235>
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
    public ClockDeal Deal(Random random, int lowestMinute = 0)
    {
        var right = DayHalf == "pm" && End.Hour <= 11 ? End with { Hour = End.Hour + 12 } : End;
        var wrongMinute = random.Until(Miscount, minute => minute >= lowestMinute && minute != End.Minute);
        return ClockDeal.Of(right, ClockDeal.Most, random, draw => new(draw.Between(1, 24), draw.Between(lowestMinute, 59)),
            [.. ClockDeal.Mistakes(right, wrongMinute, 24, random).Where(time => time.Minute >= lowestMinute)]);
    }

    /// <summary>The way to the end, a line for each step: first to the full hour, where one is passed.</summary>
    public string Working(Func<string, string> translate)
    {
        var toHour = 60 - Start.Minute;
        var rest = 60 * Duration.Hour + Duration.Minute - toHour;
        if (rest <= 0)
            return Step(Start, Duration, End);
        var fullHour = Start.Hour > 12 || End.Hour > 12 ? Start.Plus(toHour) : Start.Plus(toHour).OnDial;
        return Step(Start, new(toHour / 60, toHour % 60), fullHour) + "\n" + Step(fullHour, new(rest / 60, rest % 60), End);

        string Step(ClockTime from, ClockTime added, ClockTime to) => $"{from} + {InWords(added)} = {to}";

        string InWords(ClockTime added) => added.Minute == 0
            ? $"{added.Hour} {translate(added.Hour == 1 ? "hour" : "hours")}"
            : (this with { Duration = added }).DurationInWords(translate);
    }

    /// <summary>"1 hour and 5 minutes".</summary>
    public string DurationInWords(Func<string, string> translate)
    {
        var minutes = $"{Duration.Minute} {translate(Duration.Minute == 1 ? "minute" : "minutes")}";
        return Duration.Hour == 0 ? minutes : $"{Duration.Hour} {translate(Duration.Hour == 1 ? "hour and" : "hours and")} {minutes}";
    }

    public ResponseQuestion_P235 ToRecord() =>
        new() { question = $"{Start}", question_object_1 = $"{Duration}", question_object_2 = DayHalf, answer = $"{End}" };

    /// <summary>The start's minutes are forgotten, or the count is five or ten off: far enough to be seen on a dial.</summary>
    private int Miscount(Random random) => End.Plus(random.Pick([Start.Minute is >= 5 and <= 55 ? -Start.Minute : 0, -10, -5, 5, 10])).Minute;
}
