using System.Numerics;

namespace Tolvik.Engine;

/// <summary>One speck of a particle system, in the units of its object.</summary>
public struct Particle
{
    public Vector2 Position;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity;

    /// <summary>Degrees, anticlockwise.</summary>
    public float Angle;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    /// <summary>Width before <see cref="ParticleSystem.SizeOverLife"/> changes it.</summary>
    public float Size;

    /// <summary>Seconds since it was made.</summary>
    public float Age;

    /// <summary>Seconds that it lives in all.</summary>
    public float Lifetime;

    public Color Color;

    /// <summary>Which of the system's pictures it shows.</summary>
    public int Picture;

    /// <summary>How much of its life is over, 0 to 1.</summary>
    public readonly float Part => Lifetime <= 0 ? 1 : Math.Min(1, Age / Lifetime);
}
