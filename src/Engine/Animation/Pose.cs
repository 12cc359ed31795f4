using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// How far an object is moved, turned and stretched for the eye, on top of its own place. So a piece can jump for joy
/// while a tween or a finger carries it, and it always ends in its own place. The default is at rest.
/// </summary>
/// <param name="Sink">How far it moves up or down to keep its feet on the ground while it crouches or stretches.</param>
internal readonly record struct Pose(float X, float Y, float Turn, float GrowX, float GrowY, float Sink)
{
    public Vector3 Offset => new(X, Y + Sink, 0);

    public Vector3 Scale => new(1 + GrowX, 1 + GrowY, 1);
}
