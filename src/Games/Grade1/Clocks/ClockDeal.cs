using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>The clocks that a child chooses from, in the order in which they stand.</summary>
/// <param name="Right">The place of the one that is asked for.</param>
public sealed record ClockDeal(IReadOnlyList<ClockTime> Times, int Right)
{
    public const int Most = 4;

    /// <summary>No two would look alike on a dial: 15:00 is never the wrong answer to "three o'clock".</summary>
    public static ClockDeal Of(ClockTime right, int count, Random random, Func<Random, ClockTime> drawWrong)
    {
        List<ClockTime> times = [];
        while (times.Count < count - 1)
            times.Add(random.Until(drawWrong, time => times.Append(right).All(other => other.OnDial != time.OnDial)));
        var place = random.Next(count);
        times.Insert(place, right);
        return new(times, place);
    }
}
