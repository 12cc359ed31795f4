using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// A convex shape in the world's plane: a parallelogram, or everything within a radius of a line, which may be a point.
/// </summary>
internal readonly struct Outline
{
    /// <summary>Pieces that lie side by side touch, but they don't overlap. A hundredth of an interface unit.</summary>
    private const float Least = 1e-5f;

    private readonly Vector2 a, b, c, d;
    private readonly float radius;

    private Outline(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float radius)
    {
        (this.a, this.b, this.c, this.d, this.radius) = (a, b, c, d, radius);
        var (low, high) = (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        Bounds = new(low.X - radius, low.Y - radius, high.X + radius, high.Y + radius);
    }

    public Area Bounds { get; }

    /// <summary>Corners in order around a box; both ends of a round shape's line, twice.</summary>
    public (Vector2 A, Vector2 B, Vector2 C, Vector2 D) Corners => (a, b, c, d);

    public float Radius => radius;

    public bool IsRound => radius > 0;

    /// <summary>Shrunk to a line or a point, as pieces are before they pop in.</summary>
    public bool IsEmpty => radius <= Least && MathF.Abs(Cross(b - a, d - a)) <= Least * Least;

    public static Outline Box(Vector2 middle, Vector2 across, Vector2 up) =>
        new(middle - across - up, middle + across - up, middle + across + up, middle - across + up, 0);

    public static Outline Round(Vector2 from, Vector2 to, float radius) => new(from, to, to, from, radius);

    public static bool Overlap(in Outline one, in Outline other) => one.IsRound || other.IsRound
        ? one.DistanceTo(other) < one.radius + other.radius - Least
        : !one.IsApartFrom(other) && !other.IsApartFrom(one);

    /// <summary>The same shape for somebody who stands there, turned by so many radians, and measures in another unit.</summary>
    public Outline SeenFrom(Vector2 place, float turn, float scale)
    {
        var view = Matrix3x2.CreateTranslation(-place) * Matrix3x2.CreateRotation(-turn) * Matrix3x2.CreateScale(scale);
        return new(Vector2.Transform(a, view), Vector2.Transform(b, view), Vector2.Transform(c, view), Vector2.Transform(d, view), radius * scale);
    }

    /// <summary>Whether both are the same shape in the same place, apart from rounding errors.</summary>
    public bool IsLike(in Outline other) => MathF.Abs(radius - other.radius) < 0.001f
        && Vector2.Distance(a, other.a) + Vector2.Distance(b, other.b) + Vector2.Distance(d, other.d) < 0.003f;

    /// <summary>Where a ray first meets the shape, as a part of its length; null when it doesn't.</summary>
    public float? HitBy(Vector2 from, Vector2 to)
    {
        if (Overlap(this, Round(from, from, 2 * Least)))
            return 0;
        if (!IsRound)
            return First(First(Crossing(from, to, a, b), Crossing(from, to, b, c)), First(Crossing(from, to, c, d), Crossing(from, to, d, a)));
        var side = a == b ? Vector2.Zero : Vector2.Normalize(new(a.Y - b.Y, b.X - a.X)) * radius;
        return First(
            First(Entry(from, to, a, radius), Entry(from, to, b, radius)),
            First(Crossing(from, to, a + side, b + side), Crossing(from, to, a - side, b - side)));
    }

    /// <summary>Whether some side of this box has all of the other box beyond it.</summary>
    private bool IsApartFrom(in Outline box) => Splits(b - a, this, box) || Splits(d - a, this, box);

    private static bool Splits(Vector2 side, in Outline one, in Outline other)
    {
        var axis = new Vector2(-side.Y, side.X);
        var (low, high) = one.Along(axis);
        var (otherLow, otherHigh) = other.Along(axis);
        return Math.Min(high, otherHigh) - Math.Max(low, otherLow) <= Least * axis.Length();
    }

    private (float Low, float High) Along(Vector2 axis)
    {
        var (p, q, r, s) = (Vector2.Dot(a, axis), Vector2.Dot(b, axis), Vector2.Dot(c, axis), Vector2.Dot(d, axis));
        return (Math.Min(Math.Min(p, q), Math.Min(r, s)), Math.Max(Math.Max(p, q), Math.Max(r, s)));
    }

    /// <summary>Between the box or line of each, without their radii. One of them is round.</summary>
    private float DistanceTo(in Outline other)
    {
        if (Surrounds(other.a) || other.Surrounds(a))
            return 0;
        if (!other.IsRound)
            return other.DistanceTo(this);
        var (from, to) = (other.a, other.b);
        return IsRound ? Distance(a, b, from, to) : Math.Min(
            Math.Min(Distance(a, b, from, to), Distance(b, c, from, to)),
            Math.Min(Distance(c, d, from, to), Distance(d, a, from, to)));
    }

    private bool Surrounds(Vector2 point)
    {
        if (IsRound)
            return false;
        var turn = MathF.Sign(Cross(b - a, d - a));
        return Cross(b - a, point - a) * turn > 0 && Cross(c - b, point - b) * turn > 0
            && Cross(d - c, point - c) * turn > 0 && Cross(a - d, point - d) * turn > 0;
    }

    private static float Distance(Vector2 a, Vector2 b, Vector2 c, Vector2 d) => Crossing(a, b, c, d) is not null ? 0
        : Math.Min(Math.Min(Distance(a, c, d), Distance(b, c, d)), Math.Min(Distance(c, a, b), Distance(d, a, b)));

    private static float Distance(Vector2 point, Vector2 from, Vector2 to)
    {
        var line = to - from;
        var along = line == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - from, line) / line.LengthSquared(), 0, 1);
        return Vector2.Distance(point, from + line * along);
    }

    /// <summary>How far along the first line the second one crosses it.</summary>
    private static float? Crossing(Vector2 from, Vector2 to, Vector2 c, Vector2 d)
    {
        var (ray, line) = (to - from, d - c);
        var across = Cross(ray, line);
        if (across == 0)
            return null;
        var (t, u) = (Cross(c - from, line) / across, Cross(c - from, ray) / across);
        return t is >= 0 and <= 1 && u is >= 0 and <= 1 ? t : null;
    }

    /// <summary>Where a ray from outside enters a circle.</summary>
    private static float? Entry(Vector2 from, Vector2 to, Vector2 middle, float radius)
    {
        var (ray, back) = (to - from, from - middle);
        var (length, half) = (ray.LengthSquared(), Vector2.Dot(back, ray));
        var root = half * half - length * (back.LengthSquared() - radius * radius);
        if (length == 0 || root < 0)
            return null;
        var t = (-half - MathF.Sqrt(root)) / length;
        return t is >= 0 and <= 1 ? t : null;
    }

    private static float? First(float? one, float? other) => one < other || other is null ? one : other;

    private static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;
}
