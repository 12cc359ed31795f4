using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// How far an object is moved, turned and stretched for the eye, on top of its own place. A piece can so jump for joy
/// while a tween or a finger carries it, and is never left beside its place. The default is at rest.
/// </summary>
internal readonly record struct Pose(float X, float Y, float Turn, float GrowX, float GrowY)
{
    public Vector3 Offset => new(X, Y, 0);

    public Vector3 Scale => new(1 + GrowX, 1 + GrowY, 1);
}
