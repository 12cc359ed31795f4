using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What is held goes on: after half a second, and then ten times a second.</summary>
sealed class HoldRepeat
{
    private const float SecondsToFirst = 0.5f, SecondsToNext = 0.1f;

    private float left = SecondsToFirst;

    /// <summary>Of this hold.</summary>
    public int Count { get; private set; }

    public void BeginAnew() => (left, Count) = (SecondsToFirst, 0);

    /// <summary>Asked once a frame while something is held.</summary>
    public bool IsDue()
    {
        if ((left -= GameClock.FrameTime) > 0)
            return false;
        (left, Count) = (left + SecondsToNext, Count + 1);
        return true;
    }
}
