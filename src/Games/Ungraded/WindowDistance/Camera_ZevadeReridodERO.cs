using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Looks at a part of the street, which is larger than the stage: the street moves the other way.</summary>
public sealed class Camera_ZevadeReridodERO : Behaviour
{
    /// <summary>The middle of what neither the bar nor the hero covers.</summary>
    private const int SightY = 90;

    private static readonly Vector2 InSight = new(840, 960);

    /// <summary>Seconds for a move that doesn't say how long it takes: as long as the last one.</summary>
    public float timeToReachTarget;

    /// <summary>What it looks at, or will when it stops.</summary>
    [NotCopied] public Vector2 TargetPosition { get; private set; }

    public void ResetCamera() => Go(default, 0);

    public Tween MoveCameraToTarget(Vector2 target, float? duration = null) =>
        Go(target, timeToReachTarget = duration ?? timeToReachTarget);

    /// <summary>Steps back until two places of the street are in sight. Returns how much smaller the street looks from there.</summary>
    public float LookAtBoth(Vector2 one, Vector2 other, float seconds)
    {
        var apart = Vector2.Abs(one - other);
        var scale = Math.Min(1, Math.Min(InSight.X / apart.X, InSight.Y / apart.Y));
        Go((one + other) / 2 * scale - new Vector2(0, SightY), seconds, scale);
        return scale;
    }

    private Tween Go(Vector2 target, float seconds, float scale = 1)
    {
        TargetPosition = target;
        Object.ScaleTo(scale, seconds);
        return Object.MoveTo(-target.X, -target.Y, seconds);
    }
}
