/*
 * Describes a gem by shape, turn and mirroring, and works out its outline from them once, when it
 * is constructed. Corners gives the raw shape in a scale of its own; MakeOutline then mirrors,
 * shrinks and turns it. Symmetry and cuts are left to Cutting, with GemPoints supplying the two
 * ends of a line from its name. Painting and cutting both start from this one outline.
 */
using System.Numerics;

namespace Tolvik.Games.Shared;

public enum GemShape
{
    /// <summary>
    /// A new shape needs its own case in Corners, or it falls through to the octagon there.
    /// </summary>
    Square, Rectangle, Triangle, Diamond, RoundedRectangle, Cross, Hexagon, Rhombus, Pie, DiagonalStripe, House, LShape, Heart, Sun, Moon,
    Teardrop, Circle, Pentagon, Heptagon, Octagon,
}

/// <summary>A gem that is to be cut, as it lies among its <see cref="GemPoints"/>.</summary>
/// <param name="Turn">In degrees, against the clock.</param>
/// <param name="IsMirrored">Left and right are swapped.</param>
public sealed record CutGem(GemShape Shape, float Turn = 0, bool IsMirrored = false)
{
    private const int PointsOfACurve = 48;

    /// <summary>Clockwise and y up. The lines across meet in (0, 0), and the farthest corner is 1 from there.</summary>
    public Vector2[] Outline { get; } = MakeOutline(Shape, Turn, IsMirrored);

    public string Name => $"{Shape} {Turn}{(IsMirrored ? " mirrored" : "")}";

    public bool IsSymmetric(string line)
    {
        var (from, to) = GemPoints.Places(line);
        return Cutting.IsSymmetric(Outline, from, to);
    }

    /// <summary>
    /// Each line cuts all the pieces that the lines before it left. Cutting drops crumbs, so the
    /// areas may add up to slightly less than the gem.
    /// </summary>
    public List<Vector2[]> Cut(params IEnumerable<string> lines) => Cutting.Cut(Outline, lines.Select(GemPoints.Places));

    /// <summary>
    /// Written out because a record would also compare Outline, and arrays are equal only by
    /// reference. Against null the right side is all nulls, so the answer is false.
    /// </summary>
    public bool Equals(CutGem? other) => (Shape, Turn, IsMirrored) == (other?.Shape, other?.Turn, other?.IsMirrored);

    public override int GetHashCode() => HashCode.Combine(Shape, Turn, IsMirrored);

    private static Vector2[] MakeOutline(GemShape shape, float turn, bool isMirrored)
    {
        var corners = Corners(shape).ToArray();
        // The farthest corner sets the scale: a rectangle's (5, 3) is √34 ≈ 5.83 away and ends at
        // about (0.86, 0.51).
        var reach = corners.Max(static corner => corner.Length());
        var turned = Matrix3x2.CreateRotation(turn * MathF.PI / 180);
        // Mirroring alone would make the corners run against the clock, so their order is reversed
        // too; CutGemArt tells inside from outside by it. It comes before the turn, which
        // therefore isn't mirrored.
        if (isMirrored)
            corners = [.. corners.Select(static corner => corner with { X = -corner.X }).Reverse()];
        return Array.ConvertAll(corners, corner => Vector2.Transform(corner / reach, turned));
    }

    /// <summary>
    /// Any scale will do, but the corners must run clockwise around a fitting (0, 0). Where arcs
    /// join, Skip and SkipLast drop the shared corner, as a side without length has no direction.
    /// </summary>
    private static IEnumerable<Vector2> Corners(GemShape shape) => shape switch
    {
        GemShape.Square => FlatShape.Square.Outline(),
        GemShape.Rectangle => [new(-5, -3), new(-5, 3), new(5, 3), new(5, -3)],
        GemShape.Triangle => FlatShape.Triangle.Outline(),
        GemShape.Diamond => [new(0, 5), new(3, 0), new(0, -5), new(-3, 0)],
        GemShape.RoundedRectangle =>
        [
            .. Arc(3, 1, 2, 90, 0, 9), .. Arc(3, -1, 2, 0, -90, 9), .. Arc(-3, -1, 2, -90, -180, 9), .. Arc(-3, 1, 2, 180, 90, 9),
        ],
        GemShape.Cross =>
        [
            new(-1, 3), new(1, 3), new(1, 1), new(3, 1), new(3, -1), new(1, -1), new(1, -3), new(-1, -3), new(-1, -1), new(-3, -1),
            new(-3, 1), new(-1, 1),
        ],
        GemShape.Hexagon => FlatShape.Hexagon.Outline(),
        GemShape.Rhombus => [new(-5, 5), new(3, 3), new(5, -5), new(-3, -3)],
        GemShape.Pie => [default, .. Arc(0, 0, 1, 360, 90, 37)],
        GemShape.DiagonalStripe => [new(-7, 0), new(0, 7), new(13, 7), new(-7, -13)],
        GemShape.House => [new(-7, -8), new(-7, 1), new(0, 8), new(7, 1), new(7, -8)],
        GemShape.LShape => [new(-7, -7), new(-7, 11), new(1, 11), new(1, 1), new(11, 1), new(11, -7)],
        GemShape.Heart =>
        [
            .. Arc(0.48f, 0.38f, 0.5f, 163.7f, -40.5f, 25), new(0, -0.95f), .. Arc(-0.48f, 0.38f, 0.5f, 220.5f, 16.3f, 25).SkipLast(1),
        ],
        GemShape.Sun => Enumerable.Range(0, 16).Select(static i => (i % 2 == 0 ? 1 : 0.68f) * At(90 - i * 22.5f)),
        GemShape.Moon => [.. Arc(0.35f, 0, 1, 300, 60, 31), .. Arc(0.95f, 0, 0.872f, 96.6f, 263.4f, 25).Skip(1).SkipLast(1)],
        GemShape.Teardrop => [new(1.05f, 1.05f), .. Arc(-0.2f, -0.2f, 1, 349.4f, 100.6f, 37)],
        GemShape.Circle => Arc(0, 0, 1, 360, 0, PointsOfACurve + 1).Skip(1),
        GemShape.Pentagon => FlatShape.Pentagon.Outline(),
        GemShape.Heptagon => Enumerable.Range(0, 7).Select(static i => At(90 - i * 360f / 7)),
        _ => FlatShape.Octagon.Outline(),
    };

    /// <summary>
    /// Both ends are included, so it takes at least 2 points. Falling degrees run clockwise; the
    /// moon's inner arc rises, since it bounds a bay.
    /// </summary>
    private static IEnumerable<Vector2> Arc(float x, float y, float radius, float from, float to, int points) =>
        Enumerable.Range(0, points).Select(i => new Vector2(x, y) + radius * At(from + (to - from) * i / (points - 1)));

    private static Vector2 At(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new(cos, sin);
    }
}
