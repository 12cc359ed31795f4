using System.Numerics;

namespace Tolvik.Games.Grade1.CakeShares;

public enum CakeShape { Rectangle, Circle }

/// <summary>How a cake is cut. It reaches from −1 to 1 both ways, y up; each piece is convex and goes round clockwise.</summary>
public sealed class CakeLayout
{
    private CakeLayout(string name, IEnumerable<Vector2[]> pieces) => (Name, Pieces) = (name, [.. pieces]);

    public string Name { get; }

    public IReadOnlyList<Vector2[]> Pieces { get; }

    /// <param name="style">0 or 1: which cut, where there are two.</param>
    public static CakeLayout Of(CakeShape shape, int pieces, int style) => (shape, pieces, style) switch
    {
        (CakeShape.Rectangle, 2, 0) => new("rect2Horizontal", Quads(1, 2)),
        (CakeShape.Rectangle, 2, _) => new("rect2Vertical", Quads(2, 1)),
        (CakeShape.Rectangle, 4, 0) => new("rect4Quad", Quads(2, 2)),
        (CakeShape.Rectangle, 4, _) => new("rect4Triangle", Triangles(4, -45)),
        (CakeShape.Rectangle, 8, 0) => new("rect8Quad", Quads(4, 2)),
        (CakeShape.Rectangle, 8, _) => new("rect8Triangle", Triangles(8, 0)),
        (CakeShape.Rectangle, 12, _) => new("rect12Quad", Quads(4, 3)),
        (_, 2, 0) => new("circle2Horizontal", Sectors(2, -90)),
        (_, 2, _) => new("circle2Vertical", Sectors(2, 0)),
        (_, 4, 1) => new("circle4Slended", Sectors(4, -45)),
        _ => new($"circle{pieces}Sector", Sectors(pieces, 0)),
    };

    /// <summary>The number of the piece at a place; null beside the cake.</summary>
    public int? PieceAt(Vector2 place)
    {
        foreach (var (i, piece) in Pieces.Index())
            if (Edges(piece).All(edge => Vector2.Cross(edge.To - edge.From, place - edge.From) <= 0))
                return i;
        return null;
    }

    /// <summary>Where a piece would balance.</summary>
    public Vector2 Middle(int piece) =>
        Edges(Pieces[piece]).Aggregate(Vector2.Zero, (sum, edge) => sum + (edge.From + edge.To) * Vector2.Cross(edge.To, edge.From))
        / (6 * Area(piece));

    public float Area(int piece) => Edges(Pieces[piece]).Sum(edge => Vector2.Cross(edge.To, edge.From)) / 2;

    private static IEnumerable<(Vector2 From, Vector2 To)> Edges(Vector2[] piece) =>
        piece.Select((corner, i) => (corner, piece[(i + 1) % piece.Length]));

    /// <summary>Column by column, so that the first few make a half or a quarter that looks like one.</summary>
    private static IEnumerable<Vector2[]> Quads(int columns, int rows) =>
        from column in Enumerable.Range(0, columns)
        from row in Enumerable.Range(0, rows)
        let left = 2f * column / columns - 1
        let right = 2f * (column + 1) / columns - 1
        let top = 1 - 2f * row / rows
        let bottom = 1 - 2f * (row + 1) / rows
        select new Vector2[] { new(left, top), new(right, top), new(right, bottom), new(left, bottom) };

    private static IEnumerable<Vector2[]> Triangles(int count, float firstCut) =>
        Sectors(count, firstCut).Select(sector => new[] { Vector2.Zero, ToSquare(sector[1]), ToSquare(sector[^1]) });

    private static Vector2 ToSquare(Vector2 onCircle) => onCircle / MathF.Max(MathF.Abs(onCircle.X), MathF.Abs(onCircle.Y));

    /// <param name="firstCut">Degrees clockwise from the top.</param>
    private static IEnumerable<Vector2[]> Sectors(int count, float firstCut)
    {
        const int degreesPerStep = 3;
        var degrees = 360 / count;
        for (var i = 0; i < count; i++)
        {
            var rim = Enumerable.Range(0, degrees / degreesPerStep + 1)
                .Select(step => MathF.SinCos(float.DegreesToRadians(firstCut + i * degrees + step * degreesPerStep)));
            yield return [Vector2.Zero, .. rim.Select(at => new Vector2(at.Sin, at.Cos))];
        }
    }
}
