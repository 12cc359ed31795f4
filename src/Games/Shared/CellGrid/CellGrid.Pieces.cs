using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

// Which piece takes which cells. A piece may have any shape, and frees its cells when it is destroyed.
public sealed partial class CellGrid
{
    private readonly Dictionary<Cell, SceneObject> pieces = [];

    public SceneObject? PieceAt(Cell cell) => pieces.GetValueOrDefault(cell) is var piece && piece.Exists() ? piece : null;

    public IEnumerable<Cell> CellsOf(SceneObject piece) => Layout.Cells.Where(cell => PieceAt(cell) == piece);

    /// <summary>There are cells, all are on the grid, and no other piece takes one of them.</summary>
    public bool Fits(SceneObject piece, IReadOnlyCollection<Cell> cells) =>
        cells.Count > 0 && cells.All(cell => Layout.Has(cell) && (PieceAt(cell) ?? piece) == piece);

    /// <summary>The nearest block of a piece's size, taken or not. There is none while the piece's middle is beside the grid.</summary>
    public Cell[] BlockUnder(SceneObject piece, int columns, int rows)
    {
        var middle = Object.ToLocal(piece.Position).AsVector2();
        return Layout.CellAt(middle) is null ? [] : [.. Layout.NearestBlock(middle, columns, rows).Block(columns, rows)];
    }

    /// <summary>Lays a piece's middle on the middle of these cells, and frees those it had. Where it doesn't fit, nothing changes.</summary>
    public bool TryPut(SceneObject piece, params IReadOnlyCollection<Cell> cells)
    {
        if (!Fits(piece, cells))
            return false;
        Take(piece);
        foreach (var cell in cells)
            pieces[cell] = piece;
        piece.Position = Object.ToWorld(new(Layout.PlaceOf(cells), 0));
        return true;
    }

    public void Take(SceneObject piece)
    {
        foreach (var cell in CellsOf(piece))
            pieces.Remove(cell);
    }
}
