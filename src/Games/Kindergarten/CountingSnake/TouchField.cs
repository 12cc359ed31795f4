using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The lawn under the child's finger. Places are the lawn's own.</summary>
public sealed class TouchField : HandControl
{
    private const float maxSwipeTime = 0.5f, minSwipeDist = 50;

    public Action<Vector2>? swiped, tapped;

    private Vector2 initialTouchPosition;
    private double touchStartTime;

    /// <summary>Where the finger is, or was last.</summary>
    [NotCopied] public Vector2 Finger { get; private set; }

    protected override void OnGrab(Vector2 at) => (initialTouchPosition, Finger, touchStartTime) = (at, at, GameClock.Time);

    protected override void OnMove(Vector2 from, Vector2 to) => Finger = to;

    protected override void OnLift(Vector2 at, bool isTap)
    {
        var way = at - initialTouchPosition;
        if (isTap)
            tapped?.Invoke(Object.OnStage(at));
        else if (GameClock.Time - touchStartTime < maxSwipeTime && way.Length() > minSwipeDist)
            swiped?.Invoke(way);
    }
}
