using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>
/// A number that changes over a lesson's time. A change begins with the value that the number
/// then has, and ends earlier changes.
/// </summary>
sealed class Curve(float first)
{
    private readonly List<Change> changes = [];

    public void To(float value, float start, float seconds, Func<float, float>? ease = null)
    {
        var place = changes.FindLastIndex(change => change.Start <= start) + 1;
        changes.Insert(place, new(start, seconds, 0, value, ease ?? Ease.InOut));
        for (var i = place; i < changes.Count; i++)
            changes[i] = changes[i] with { From = i == 0 ? first : changes[i - 1].At(changes[i].Start) };
    }

    public float At(float time)
    {
        for (var i = changes.Count - 1; i >= 0; i--)
            if (changes[i].Start <= time)
                return changes[i].At(time);
        return first;
    }

    /// <summary>Where the number is headed at this time.</summary>
    public float GoalAt(float time) => changes.FindLast(change => change.Start <= time)?.To ?? first;

    private sealed record Change(float Start, float Seconds, float From, float To, Func<float, float> Ease)
    {
        public float At(float time) => time >= Start + Seconds ? To : From + (To - From) * Ease((time - Start) / Seconds);
    }
}
