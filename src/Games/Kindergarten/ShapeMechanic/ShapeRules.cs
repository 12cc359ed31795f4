using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>Which pieces make which shape. Each way counts in all four turns and anywhere on the grid.</summary>
public static class ShapeRules
{
    /// <summary>In the order in which an order's words are searched for them.</summary>
    public static readonly IReadOnlyList<FlatShape> Shapes =
        [FlatShape.Circle, FlatShape.Square, FlatShape.Triangle, FlatShape.Hexagon, FlatShape.Rectangle];

    /// <summary>The ways that questions are made of, each lying as its outline does.</summary>
    [SameForAllGames]
    public static readonly ILookup<FlatShape, Arrangement> Cuts = Table(
        (FlatShape.Circle, "HC42 TOP 0 0; HC42 DOWN 0 2"),
        (FlatShape.Circle, "1QC41 TOP 0 0; 2QC41 TOP 0 1; 2QC41 DOWN 0 2; 1QC41 DOWN 0 3"),
        (FlatShape.Circle, "3QC22 TOP 0 0; 3QC22 RIGHT 2 0; 3QC22 DOWN 2 2; 3QC22 LEFT 0 2"),
        (FlatShape.Square, "R42 TOP 0 0; R42 TOP 0 2"),
        (FlatShape.Square, "HR14 TOP 0 0; HR14 TOP 0 1; HR14 TOP 0 2; HR14 TOP 0 3"),
        (FlatShape.Square, "S22 TOP 0 0; S22 TOP 2 0; S22 TOP 0 2; S22 TOP 2 2"),
        (FlatShape.Rectangle, "HR14 TOP 0 0; HR14 TOP 0 1"),
        (FlatShape.Rectangle, "S22 TOP 0 0; S22 TOP 2 0"),
        (FlatShape.Rectangle, "QR12 TOP 0 0; QR12 TOP 2 0; QR12 TOP 0 1; QR12 TOP 2 1"),
        (FlatShape.Rectangle, "QR12 RIGHT 0 0; QR12 RIGHT 1 0; QR12 RIGHT 2 0; QR12 RIGHT 3 0"),
        (FlatShape.Rectangle, "QR12 TOP 0 0; QR12 TOP 0 1; QR12 RIGHT 2 0; QR12 RIGHT 3 0"),
        (FlatShape.Rectangle, "QR12 RIGHT 0 0; QR12 TOP 1 0; QR12 TOP 1 1; QR12 RIGHT 3 0"),
        (FlatShape.Triangle, "1T42 TOP 0 0; 2T42 TOP 0 2"),
        (FlatShape.Triangle, "1QT21 TOP 2 0; 2QT41 TOP 0 1; 3QT41 TOP 0 2; 4QT21 TOP 2 3"),
        (FlatShape.Triangle, "5QT21 TOP 0 1; 6QT22 TOP 2 0; 7QT22 TOP 2 2; 8QT21 TOP 0 2"),
        (FlatShape.Hexagon, "1HH42 TOP 0 0; 1HH42 DOWN 0 2"),
        (FlatShape.Hexagon, "2HH42 TOP 0 0; 2HH42 DOWN 0 2"),
        (FlatShape.Hexagon, "3QH41 LEFT 0 0; 3QH41 RIGHT 3 0; 4QH41 LEFT 1 0; 4QH41 RIGHT 2 0"),
        (FlatShape.Hexagon, "1QH41 LEFT 0 0; 1QH41 RIGHT 3 0; 2QH41 LEFT 1 0; 2QH41 RIGHT 2 0"));

    /// <summary>End to end, the same pieces make the same shapes 8 cells long. Nobody asks for these, but they are right.</summary>
    [SameForAllGames]
    private static readonly ILookup<FlatShape, Arrangement> LongWays = Table(
        (FlatShape.Rectangle, "HR14 TOP 0 0; HR14 TOP 4 0"),
        (FlatShape.Rectangle, "QR12 TOP 0 0; QR12 TOP 2 0; QR12 TOP 4 0; QR12 TOP 6 0"),
        (FlatShape.Triangle, "1T42 TOP 0 0; 2T42 DOWN 4 0"),
        (FlatShape.Triangle, "4QT21 TOP 2 1; 3QT41 TOP 0 0; 2QT41 DOWN 4 0; 1QT21 DOWN 4 1"),
        (FlatShape.Triangle, "8QT21 TOP 0 0; 7QT22 TOP 2 0; 6QT22 DOWN 4 0; 5QT21 DOWN 6 0"));

    /// <summary>No way has a gap, a spare piece or two pieces on one cell, so nothing else has to be tested.</summary>
    public static bool CheckIsCorrectShapeCombination(FlatShape shape, int count, Arrangement built) =>
        built.Pieces.Count == count
        && Cuts[shape].Concat(LongWays[shape]).Any(way => Enumerable.Range(0, 4).Any(quarters => way.Turned(quarters).LooksLike(built)));

    /// <summary>The quarter turns in which a cut still fills its outline. A triangle's outline turns with its pieces.</summary>
    public static int[] TurnsOf(FlatShape shape) => shape is FlatShape.Rectangle or FlatShape.Hexagon ? [0, 2] : [0, 1, 2, 3];

    private static ILookup<FlatShape, Arrangement> Table(params (FlatShape Shape, string Pieces)[] rows) =>
        rows.ToLookup(row => row.Shape, row => Arrangement.Read(row.Pieces));
}
