using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Looks at a part of the street, which is larger than the stage: the street moves the other way.</summary>
public sealed class Camera_ZevadeReridodERO : Behaviour
{
    /// <summary>Seconds for a move that doesn't say how long it takes: as long as the last one.</summary>
    public float timeToReachTarget;

    /// <summary>What it looks at, or will when it stops.</summary>
    [NotCopied] public Vector2 TargetPosition { get; private set; }

    public void ResetCamera() => Go(default, 0);

    public Tween MoveCameraToTarget(Vector2 target, float? duration = null) =>
        Go(target, timeToReachTarget = duration ?? timeToReachTarget);

    private Tween Go(Vector2 target, float seconds)
    {
        TargetPosition = target;
        return Object.MoveTo(-target.X, -target.Y, seconds);
    }
}
