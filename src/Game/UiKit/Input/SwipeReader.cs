using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Tells the swipes of the first finger from what else it does: a swipe is long and quick.</summary>
public abstract class SwipeReader : Behaviour
{
    /// <summary>Game seconds of the last press and release.</summary>
    [NotCopied] public float pressTime, releaseTime;

    /// <summary>Their places in pixels of the <see cref="Screen"/>.</summary>
    [NotCopied] public Vector2 pressPos, releasePos;

    [NotCopied] public float swipeDistance, swipeTime;

    /// <summary>A swipe is longer than this, in pixels, and takes less than that, in seconds.</summary>
    public float minimumSwipeDistance, maximumSwipeTime;

    public Action? OnSwipeUp, OnSwipeDown, OnSwipeLeft, OnSwipeRight;

    /// <summary>Every press and every release, swipe or not.</summary>
    public Action? OnSwipePress, OnSwipeRelease;

    protected enum Way { Up, Down, Left, Right }

    protected void DetectSwipe()
    {
        if (Pointer.Touches is not [var touch, ..])
            return;
        if (touch.Phase == TouchPhase.Began)
            SwipeOnPress(Screen.FromStage(touch.Position));
        else if (touch.Phase == TouchPhase.Ended)
            SwipeOnRelease(Screen.FromStage(touch.Position));
    }

    protected virtual void OnSwipe(Way way) => (way switch { Way.Up => OnSwipeUp, Way.Down => OnSwipeDown, Way.Left => OnSwipeLeft, _ => OnSwipeRight })?.Invoke();

    /// <summary>The way of a movement that is clearly more upright than flat, or the other way round.</summary>
    protected static Way? Along(Vector2 movement)
    {
        var (across, up) = (MathF.Abs(movement.X), MathF.Abs(movement.Y));
        return across > up ? movement.X > 0 ? Way.Right : Way.Left
            : across < up ? movement.Y > 0 ? Way.Up : Way.Down
            : null;
    }

    private void SwipeOnPress(Vector2 touchpos)
    {
        (pressTime, pressPos) = (GameClock.Time, touchpos);
        OnSwipePress?.Invoke();
    }

    private void SwipeOnRelease(Vector2 touchpos)
    {
        OnSwipeRelease?.Invoke();
        (releaseTime, releasePos) = (GameClock.Time, touchpos);
        swipeDistance = Vector2.Distance(releasePos, pressPos);
        swipeTime = releaseTime - pressTime;
        if (swipeTime < maximumSwipeTime && swipeDistance > minimumSwipeDistance && Along(releasePos - pressPos) is { } way)
            OnSwipe(way);
    }
}
