using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>Ten cells in five rows of two, and the counter of those that are lit.</summary>
public sealed class TenFrame : Behaviour
{
    public const string Still = "Still", Swaying = "Sway", Counted = "Counted";

    public static readonly CellLayout Layout = new(CellOrder.Columns, CellOrder.Rows, Pitch: 144) { RowsRunDown = true };

    /// <summary>Row by row.</summary>
    public DaziVedezed_Cell[] cells = [];

    public Label counter;
    public Animator counterMotion;

    public int Count => cells.Count(cell => cell.IsLit);

    public void Clear()
    {
        foreach (var cell in cells)
            cell.Clear();
        counterMotion.Play(Still);
        counter.ShowSum(0);
    }

    public void ShowCount()
    {
        counter.ShowSum(Count);
        counter.Object.Pop();
    }
}
