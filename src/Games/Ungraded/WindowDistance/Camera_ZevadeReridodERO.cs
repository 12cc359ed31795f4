using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Looks at a part of the street, which is larger than the stage: the street moves the other way.</summary>
public sealed class Camera_ZevadeReridodERO : Behaviour
{
    /// <summary>What neither the bar nor the stage's sides cover, from the middle of the stage.</summary>
    private static readonly Vector2 InSight = new(485, 600);

    /// <summary>Where people walk. It stays in its place when the view steps back.</summary>
    public float pavementY;

    /// <summary>Seconds for a move that doesn't say how long it takes: as long as the last one.</summary>
    public float timeToReachTarget;

    /// <summary>What it looks at, or will when it stops.</summary>
    [NotCopied] public Vector2 TargetPosition { get; private set; }

    /// <summary>How large the street looks, or will when the view stands still.</summary>
    [NotCopied] public float Scale { get; private set; } = 1;

    /// <summary>Where the street lies on the stage when the view stands still.</summary>
    private Vector2 Street => new(-TargetPosition.X, -TargetPosition.Y + pavementY * (1 - Scale));

    public Tween MoveCameraToTarget(Vector2 target, float? duration = null) =>
        Go(target, timeToReachTarget = duration ?? timeToReachTarget);

    /// <summary>Stands before the doors, so far back that these places are in sight too.</summary>
    public void LookAtDoorsAnd(IReadOnlyCollection<Vector2> places, float seconds)
    {
        var (aside, up) = (places.Max(place => Math.Abs(place.X)), places.Max(place => place.Y));
        Go(default, seconds, Math.Min(1, Math.Min(InSight.X / aside, (InSight.Y - pavementY) / (up - pavementY))));
    }

    private Tween Go(Vector2 target, float seconds, float scale = 1)
    {
        (TargetPosition, Scale) = (target, scale);
        Object.ScaleTo(scale, seconds);
        return Object.MoveTo(Street.X, Street.Y, seconds);
    }
}
