using System.Numerics;

namespace Tolvik.Games.Ungraded.CakeDecorating;

/// <summary>
/// What lies on the cake. A piece goes on the cells of the picture, where nothing else lies yet; the picture is right when the pieces
/// cover its shadow and nothing beside it.
/// </summary>
public sealed class CakeTop
{
    /// <summary>How far from its place a piece may be let go, in half cells.</summary>
    private const float Reach = 1.3f;

    private const int CellPoints = 2 * DecoShape.Fineness;

    private readonly HashSet<(int X, int Y)> shadow, covered = [];
    private readonly HashSet<(int Column, int Row)> cells;

    public CakeTop(IEnumerable<Laid> picture)
    {
        shadow = picture.SelectMany(static piece => piece.Points).ToHashSet();
        cells = shadow.Select(CellOf).ToHashSet();
    }

    public bool IsRight => covered.SetEquals(shadow);

    /// <summary>Wherever on the cake a kind may lie, in reading order.</summary>
    public static IEnumerable<Laid> PlacesOf(ShapeType kind)
    {
        const int side = 2 * CakePuzzle.CakeSize;
        var shape = DecoShape.Of(kind);
        for (var y = 0; y + shape.Height <= side; y += shape.Steps.Down)
            for (var x = 0; x + shape.Width <= side; x += shape.Steps.Across)
                yield return new(kind, x, y);
    }

    public bool HasRoomFor(Laid piece) => piece.Points.All(point => cells.Contains(CellOf(point)) && !covered.Contains(point));

    /// <summary>The nearest place with room for a piece whose upper left corner is held there; null out of reach.</summary>
    public Laid? PlaceFor(ShapeType kind, Vector2 corner)
    {
        var near = PlacesOf(kind)
            .Select(place => (Place: place, Distance: Vector2.Distance(new(place.X, place.Y), corner)))
            .Where(found => found.Distance <= Reach && HasRoomFor(found.Place))
            .ToArray();
        return near.Length > 0 ? near.MinBy(static found => found.Distance).Place : null;
    }

    public void Lay(Laid piece) => covered.UnionWith(piece.Points);

    /// <summary>It lies beside the shadow, in whole or in part.</summary>
    public bool IsAstray(Laid piece) => !piece.Points.All(shadow.Contains);

    private static (int Column, int Row) CellOf((int X, int Y) point) => (point.X / CellPoints, point.Y / CellPoints);
}
