using System.Globalization;

namespace Tolvik.Games.Shared;

/// <summary>A time as a clock shows it. The hour is kept as it was given, 0 to 24.</summary>
public readonly record struct ClockTime(int Hour, int Minute)
{
    /// <summary>1 to 12.</summary>
    public int DialHour => (Hour + 11) % 12 + 1;

    /// <summary>Degrees from twelve, negative clockwise. The hour hand stands between the numbers, as on a real clock.</summary>
    public float HourAngle => -(30 * (Hour % 12) + 0.5f * Minute);

    /// <inheritdoc cref="HourAngle"/>
    public float MinuteAngle => -6 * Minute;

    /// <summary>"03:05".</summary>
    public string Digits => $"{Hour:00}:{Minute:00}";

    /// <summary>The same time with an hour from 1 to 12: two times look alike on a dial when these are equal.</summary>
    public ClockTime OnDial => this with { Hour = DialHour };

    /// <summary>Lines for the narrator, as the time is read out: "3", "o'clock" or "3", "oh", "5".</summary>
    public string[] Spoken => Minute switch
    {
        0 => [$"{Hour}", "o'clock"],
        < 10 => [$"{Hour}", "oh", $"{Minute}"],
        _ => [$"{Hour}", $"{Minute}"],
    };

    /// <summary>Null for anything but hours and minutes, such as "3:05" or "00:30".</summary>
    public static ClockTime? Find(string? text) => text?.Split(':') is [var hour, var minute] ? Find(hour, minute) : null;

    /// <inheritdoc cref="Find(string?)"/>
    public static ClockTime? Find(string? hour, string? minute) =>
        int.TryParse(hour, CultureInfo.InvariantCulture, out var h) && h is >= 0 and <= 24
        && int.TryParse(minute, CultureInfo.InvariantCulture, out var m) && m is >= 0 and < 60 ? new(h, m) : null;

    /// <summary>So many minutes later, or earlier, with an hour from 0 to 23.</summary>
    public ClockTime Plus(int minutes)
    {
        const int day = 24 * 60;
        var total = ((Hour * 60 + Minute + minutes) % day + day) % day;
        return new(total / 60, total % 60);
    }

    /// <summary>"3:05".</summary>
    public override string ToString() => $"{Hour}:{Minute:00}";
}
