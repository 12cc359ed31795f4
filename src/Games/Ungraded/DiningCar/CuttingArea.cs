using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>Where a stroke downwards cuts, also the slow one of a careful child. It is judged as a whole, when the finger is lifted.</summary>
public sealed class CuttingArea : HandControl
{
    public const float MinimumSwipeDistance = 60, MaximumSwipeTime = 3;

    private Vector2 pressPos;
    private float swipeTime;

    /// <summary>With the place where the stroke began.</summary>
    public Handlers<Vector2> SwipedDown { get; } = new();

    protected override void OnGrab(Vector2 at) => (pressPos, swipeTime) = (at, 0);

    protected override void OnLift(Vector2 at, bool isTap)
    {
        var way = at - pressPos;
        if (swipeTime < MaximumSwipeTime && way.Length() > MinimumSwipeDistance && -way.Y > MathF.Abs(way.X))
            SwipedDown.Call(pressPos);
        else
            RandomTScaleScript.ShowHandNow();
    }

    protected override void Advance(float seconds) => swipeTime += seconds;
}
