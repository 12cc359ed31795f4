using System.Numerics;

namespace Tolvik.Games.Shared;

/// <summary>The flat shapes that children learn by name. A quadrilateral here is one of no special kind.</summary>
public enum FlatShape { Circle, Oval, Triangle, Square, Rectangle, Rhombus, Trapezoid, Parallelogram, Quadrilateral, Pentagon, Hexagon, Octagon }

/// <summary>Names and corners. Plain C#, so rules and question makers may use it.</summary>
public static class FlatShapes
{
    private const int PointsOfACurve = 72;

    /// <summary>"Triangle" or, for any count but 1, "Triangles". Both are terms that translate.</summary>
    public static string Name(this FlatShape shape, int count = 1) => count == 1 ? $"{shape}" : shape == FlatShape.Rhombus ? "Rhombuses" : $"{shape}s";

    /// <summary>By its name, for one or several, in any case; null for another word.</summary>
    public static FlatShape? Find(string? word) => Enum.GetValues<FlatShape>().Cast<FlatShape?>().FirstOrDefault(shape =>
        new[] { shape!.Value.Name(), shape.Value.Name(2) }.Contains(word, StringComparer.OrdinalIgnoreCase));

    /// <summary>As many as it has sides and angles; 0 for the round ones.</summary>
    public static int Corners(this FlatShape shape) => shape switch
    {
        FlatShape.Circle or FlatShape.Oval => 0,
        FlatShape.Triangle => 3,
        FlatShape.Pentagon => 5,
        FlatShape.Hexagon => 6,
        FlatShape.Octagon => 8,
        _ => 4,
    };

    /// <summary>
    /// Its corners, clockwise and y up, or many points of its curve. It stands on a side, and the farthest point is 1 from
    /// (0, 0), so it can be turned inside a circle.
    /// </summary>
    public static Vector2[] Outline(this FlatShape shape) => Fitted(shape switch
    {
        FlatShape.Circle => Regular(PointsOfACurve),
        FlatShape.Oval => Regular(PointsOfACurve).Select(point => point * new Vector2(1, 0.62f)),
        FlatShape.Triangle => Regular(3),
        FlatShape.Square => Regular(4),
        FlatShape.Rectangle => [new(-2, -1), new(-2, 1), new(2, 1), new(2, -1)],
        FlatShape.Rhombus => [new(-4, -2), new(-1, 2), new(4, 2), new(1, -2)],
        FlatShape.Trapezoid => [new(-4, -2), new(-2, 2.6f), new(2, 2.6f), new(4, -2)],
        FlatShape.Parallelogram => [new(-5, -2), new(-2.5f, 2), new(5, 2), new(2.5f, -2)],
        FlatShape.Quadrilateral => [new(-4, -3), new(-3, 2), new(2.2f, 4.4f), new(4, -3)],
        FlatShape.Pentagon => Regular(5),
        FlatShape.Hexagon => Regular(6),
        _ => Regular(8),
    });

    /// <summary>Moves and scales points so that the farthest lies 1 from their middle: for outlines of a game's own.</summary>
    public static Vector2[] Fitted(IEnumerable<Vector2> points)
    {
        var all = points.ToArray();
        var middle = all.Aggregate(Vector2.Add) / all.Length;
        var reach = all.Max(point => Vector2.Distance(point, middle));
        return Array.ConvertAll(all, point => (point - middle) / reach);
    }

    private static IEnumerable<Vector2> Regular(int corners) =>
        Enumerable.Range(0, corners).Select(i => MathF.SinCos((i + 0.5f) * MathF.Tau / corners)).Select(turn => new Vector2(-turn.Sin, -turn.Cos));
}
