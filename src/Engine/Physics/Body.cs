using System.Numerics;

namespace Tolvik.Engine;

public enum BodyKind
{
    /// <summary>Falls, bounces and is pushed.</summary>
    Dynamic,

    /// <summary>Goes where its velocity or code takes it and pushes others.</summary>
    Kinematic,

    /// <summary>Stays.</summary>
    Static,
}

/// <summary>
/// Moves its object as a solid thing would, with the solid colliders of the object and of what is below it. Solid colliders
/// without a body are walls. Lengths are world units, angles degrees. Code, tweens and fingers may move the object all the
/// same: the body follows, and hangs still while it is held.
/// </summary>
public sealed class Body : Component
{
    public BodyKind Kind { get; set; }

    /// <summary>World units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second, anticlockwise.</summary>
    public float Spin { get; set; }

    /// <summary>How strongly <see cref="Physics.Gravity"/> pulls it: 0 lets it float.</summary>
    public float GravityScale { get; set; } = 1;

    public float Mass { get; set; } = 1;

    /// <summary>What part of its speed it loses in a second, roughly.</summary>
    public float Damping { get; set; }

    public float SpinDamping { get; set; } = 0.05f;

    public bool FreezeRotation { get; set; }

    /// <summary>0 lands dead, 1 bounces for ever.</summary>
    public float Bounce { get; set; }

    public float Friction { get; set; } = 0.4f;

    [NotCopied]
    internal Vector2 Force { get; set; }

    /// <summary>Pushes through the next physics step. Call it in every one to keep pushing.</summary>
    public void Push(Vector2 force) => Force += force;

    /// <summary>One blow: changes the velocity at once, less for a heavy body.</summary>
    public void Kick(Vector2 impulse) => Velocity += impulse / Math.Max(0.0001f, Mass);
}

/// <summary>Pulls the object's body towards another object.</summary>
public sealed class Spring : Component
{
    public SceneObject? To { get; set; }

    /// <summary>The distance, in world units, at which it rests.</summary>
    public float Length { get; set; }

    /// <summary>Swings a second: higher is stiffer. Up to 10.</summary>
    public float Frequency { get; set; } = 1;

    /// <summary>0 swings for ever, 1 comes to rest without swinging over.</summary>
    public float Damping { get; set; }

    internal Vector2 PullOn(Body body)
    {
        if (!To.Exists() || !ActiveAndEnabled)
            return Vector2.Zero;
        var way = To.Position - Object.Position;
        var (along, distance) = (new Vector2(way.X, way.Y), MathF.Sqrt(way.X * way.X + way.Y * way.Y));
        if (distance < 1e-6f)
            return -Slowing(body);
        return along * ((distance - Length) / distance * Stiffness(body)) - Slowing(body);
    }

    private float Pace => MathF.Tau * Math.Clamp(Frequency, 0, 10);

    private float Stiffness(Body body) => body.Mass * Pace * Pace;

    private Vector2 Slowing(Body body) => body.Velocity * (2 * body.Mass * Damping * Pace);
}
