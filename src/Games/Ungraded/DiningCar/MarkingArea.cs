using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>Tells where a finger is while it taps or drags over the food.</summary>
public sealed class MarkingArea : HandControl
{
    public Handlers<Vector2> Touched { get; } = new();

    protected override void OnGrab(Vector2 at) => Touched.Call(at);

    protected override void OnMove(Vector2 from, Vector2 to) => Touched.Call(to);
}
