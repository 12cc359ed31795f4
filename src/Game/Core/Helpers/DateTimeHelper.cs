using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Dates as reports and screens write them.</summary>
public static class DateTimeHelper
{
    public enum DateTimeKinds { LOCAL, UTC }

    public enum CultureNames { ENGLISH_UNITED_STATES, ENGLISH_UNITED_KINGDOM, FRANCE, GERMAN, RUSSIA }

    public static string GetCurrentStandardDateTimeInString() => GetCurrentDateTimeInString("dd MMMM yyyy, HH:mm:ss");

    public static string GetCurrentDateTimeInString(string format) => GameClock.UtcNow.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>The game runs without the system's culture data, so the forms stand here.</summary>
    public static string GetCurrentDateTimeInString(DateTimeKinds kind, CultureNames culture) =>
        (kind == DateTimeKinds.UTC ? GameClock.UtcNow : GameClock.Now).ToString(culture switch
        {
            CultureNames.ENGLISH_UNITED_KINGDOM or CultureNames.FRANCE => "dd/MM/yyyy HH:mm:ss",
            CultureNames.GERMAN or CultureNames.RUSSIA => "dd.MM.yyyy HH:mm:ss",
            _ => "M/d/yyyy h:mm:ss tt",
        }, CultureInfo.InvariantCulture);

    public static long GetTimeInMilliseconds(float seconds)
    {
        var whole = MathF.Truncate(seconds);
        return (long)whole * 1000 + (long)MathF.Round((seconds - whole) * 1000);
    }
}
