using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>The clocks that a child chooses from, in the order in which they stand.</summary>
/// <param name="Right">The place of the one that is asked for.</param>
public sealed record ClockDeal(IReadOnlyList<ClockTime> Times, int Right)
{
    public const int Most = 4;

    /// <summary>No two would look alike on a dial: 15:00 is never the wrong answer to "three o'clock".</summary>
    /// <param name="mistakes">Taken first, in any order; the other wrong clocks are drawn.</param>
    public static ClockDeal Of(ClockTime right, int count, Random random, Func<Random, ClockTime> drawWrong, params ClockTime[] mistakes)
    {
        random.Shuffle(mistakes);
        List<ClockTime> times = [.. mistakes.Take(count - 1)];
        while (times.Count < count - 1)
            times.Add(random.Until(drawWrong, time => times.Append(right).All(other => other.OnDial != time.OnDial)));
        var place = random.Next(count);
        times.Insert(place, right);
        return new(times, place);
    }

    /// <summary>
    /// The wrong minute, the hour before or after, and both. With the right clock each hour and each minute then stands twice:
    /// one hand alone decides nothing, and no clock is the odd one out.
    /// </summary>
    /// <param name="lastHour">12 or 24; after it comes 1.</param>
    public static ClockTime[] Mistakes(ClockTime right, int wrongMinute, int lastHour, Random random)
    {
        var wrongHour = (right.Hour - 1 + random.Pick([-1, 1]) + lastHour) % lastHour + 1;
        return [new(right.Hour, wrongMinute), new(wrongHour, right.Minute), new(wrongHour, wrongMinute)];
    }
}
