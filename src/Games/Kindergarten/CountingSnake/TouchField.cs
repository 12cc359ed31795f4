using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The lawn under the child's finger. Places are the lawn's own.</summary>
public sealed class TouchField : HandControl
{
    /// <summary>A swipe counts when the finger is lifted, and a slower one after these seconds.</summary>
    private const float maxSwipeTime = 0.5f;
    private const float minSwipeDist = 50;

    public Action<Vector2>? swiped, tapped;

    /// <summary>Null once the swipe has counted.</summary>
    private Vector2? initialTouchPosition;
    private double touchStartTime;

    /// <summary>Where the finger is, or was last.</summary>
    [NotCopied] public Vector2 Finger { get; private set; }

    protected override void OnGrab(Vector2 at) => (initialTouchPosition, Finger, touchStartTime) = (at, at, GameClock.Time);

    protected override void OnMove(Vector2 from, Vector2 to) => Finger = to;

    protected override void OnLift(Vector2 at, bool isTap)
    {
        if (isTap)
            tapped?.Invoke(Object.OnStage(at));
        else
            Swipe();
    }

    protected override void Advance(float seconds)
    {
        if (!IsHeld || initialTouchPosition is null || GameClock.Time - touchStartTime < maxSwipeTime)
            return;
        Swipe();
        // A finger that rests may creep, which is no swipe.
        if (initialTouchPosition is not null)
            OnGrab(Finger);
    }

    private void Swipe()
    {
        if (Finger - initialTouchPosition is not { } way || way.Length() <= minSwipeDist)
            return;
        initialTouchPosition = null;
        swiped?.Invoke(way);
    }
}
