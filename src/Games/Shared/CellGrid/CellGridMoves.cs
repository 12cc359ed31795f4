using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class CellGridMoves
{
    public static IHand Tap(this IHand hand, CellGrid grid, Cell cell) => hand.Tap(grid.OnStage([cell]));

    /// <summary>One stroke, straight from each cell to the next. Two cells make the corners of a block.</summary>
    public static IHand Stroke(this IHand hand, CellGrid grid, params IEnumerable<Cell> cells) =>
        hand.Trace(cells.Select(cell => grid.OnStage([cell])));

    /// <summary>Drags a piece over the cells that it shall take.</summary>
    public static IHand Drag(this IHand hand, SceneObject piece, CellGrid grid, params IEnumerable<Cell> cells) =>
        hand.Drag(piece.MiddleOnStage, grid.OnStage([.. cells]));

    private static Vector2 OnStage(this CellGrid grid, Cell[] cells) => grid.Object.OnStage(grid.Layout.PlaceOf(cells));
}
