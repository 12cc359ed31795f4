using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// Stands on a cell of a grid, or on a point of a plane. It is dragged and snaps to the nearest that is free, or is sent there by
/// code and by steps. Two markers share no cell, unless they may.
/// </summary>
public sealed class GridMarker : CarriedPiece, IControl
{
    public CellGrid grid;
    public AudioClip? tickSound;

    /// <summary>(1, 0) for one that only slides along the x axis.</summary>
    public Vector2 moves = Vector2.One;

    /// <summary>It takes no cell, and minds none that is taken.</summary>
    public bool mayShare;

    /// <summary>Where only some cells can be reached by hand.</summary>
    public Func<Cell, bool>? mayStand;

    [Copied] private Cell cell;
    private Vector2 carriedTo, beyond;

    /// <summary>Also while it is carried: the cell that it would take. Setting it lets it glide there, whatever stands there.</summary>
    public Cell Cell
    {
        get => cell;
        set => Send(value, atOnce: false);
    }

    /// <summary>It has another cell, by the child's hand or by code.</summary>
    public Handlers Changed { get; } = new();

    Handlers IControl.Does => Changed;

    protected override Vector2 Freedom => moves;

    public void Send(Cell goal, bool atOnce)
    {
        LetGo(byChild: false);
        if (!mayShare && grid.PieceAt(goal) is { } other && other != Object)
            grid.Take(other);
        Pass(goal);
        Rest(atOnce);
    }

    /// <summary>For swipes and arrow buttons. False where it can't go.</summary>
    public bool Step(int columns, int rows)
    {
        var goal = new Cell(cell.Column + columns, cell.Row + rows);
        if (!grid.Layout.Has(goal) || !IsFree(goal))
            return false;
        Cell = goal;
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Rest(atOnce: true);
    }

    protected override void OnLifted()
    {
        (carriedTo, beyond) = (Object.LocalPosition.AsVector2(), Vector2.Zero);
        grid.Take(Object);
        Object.SwellTo(new(Feel.Swollen));
    }

    protected override void OnCarried()
    {
        // A finger may leave the grid; the marker waits at its edge.
        var (wanted, edge) = (Object.LocalPosition.AsVector2() + beyond, grid.Layout.Size / 2);
        carriedTo = moves * Vector2.Clamp(wanted, -edge, edge) + (Vector2.One - moves) * wanted;
        (Object.LocalPosition, beyond) = (new(carriedTo, Object.LocalPosition.Z), wanted - carriedTo);
        var before = cell;
        Pass(grid.Layout.Cells.Where(IsFree).DefaultIfEmpty(cell).MinBy(free => Vector2.Distance(PlaceOf(free), carriedTo)));
        if (cell != before)
            Feel.Hear(tickSound);
    }

    protected override void OnLetGo(bool byChild)
    {
        if (!WasDragged)
            Object.LocalPosition = new(carriedTo, Object.LocalPosition.Z);
        if (byChild)
            Feel.Hear(snapSound);
        Object.SwellTo(Vector3.One);
        Rest(atOnce: false);
    }

    private bool IsFree(Cell free) =>
        (moves.X > 0 || free.Column == cell.Column) && (moves.Y > 0 || free.Row == cell.Row)
        && (mayShare || (grid.PieceAt(free) ?? Object) == Object) && mayStand?.Invoke(free) != false;

    private void Pass(Cell next)
    {
        if (next == cell)
            return;
        cell = next;
        Changed.Call();
    }

    private void Rest(bool atOnce)
    {
        var from = Object.LocalPosition;
        if (!mayShare)
            grid.TryPut(Object, cell);
        Object.LocalPosition = from;
        Object.GlideTo(new(PlaceOf(cell), from.Z), atOnce);
    }

    /// <summary>Across its way it keeps its own place.</summary>
    private Vector2 PlaceOf(Cell goal) => moves * grid.Layout.PlaceOf(goal) + (Vector2.One - moves) * Object.LocalPosition.AsVector2();
}

public static class GridMarkerMoves
{
    /// <summary>Drags a marker to a cell and waits until it lies still.</summary>
    public static IHand Drag(this IHand hand, GridMarker marker, Cell cell)
    {
        var layout = marker.grid.Layout;
        var way = (layout.PlaceOf(cell) - layout.PlaceOf(marker.Cell)) * marker.moves;
        return hand.Drag(marker.Object.MiddleOnStage, marker.grid.Object.OnStage(marker.Object.LocalPosition.AsVector2() + way)).Seconds(Feel.GlideTime);
    }
}
