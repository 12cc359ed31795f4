using System.Numerics;

namespace Tolvik.Engine;

public enum GridOrder
{
    /// <summary>As they stand in the scene.</summary>
    Scene,

    /// <summary>From left to right as they lie now; they then stand in the scene in that order too.</summary>
    ByX,

    /// <summary>From top to bottom as they lie now.</summary>
    ByY,
}

/// <summary>
/// Lays its active children out in rows, from the left and downwards: when it is first shown, and whenever it is asked to.
/// Children that are held by a finger or about to be destroyed take no place.
/// </summary>
public sealed class Grid : Layout
{
    [NotCopied]
    private bool isDue;

    public Vector2 CellSize { get; set; } = new(100, 100);

    /// <summary>Cells in a row before the next one begins, or in a column when <see cref="Downwards"/>; 0 for no end.</summary>
    public int PerLine { get; set; }

    /// <summary>Fills columns instead of rows.</summary>
    public bool Downwards { get; set; }

    /// <summary>Puts the middle of all cells on the object instead of the first cell.</summary>
    public bool Centered { get; set; }

    public GridOrder Order { get; set; }

    /// <summary>Lets the children glide to their cells.</summary>
    public bool Smooth { get; set; }

    /// <summary>The children that have a cell, in order.</summary>
    public List<SceneObject> Items
    {
        get
        {
            var items = Object.Children.Where(TakesCell).ToList();
            return Order switch
            {
                GridOrder.ByX => [.. items.OrderBy(static item => item.X)],
                GridOrder.ByY => [.. items.OrderByDescending(static item => item.Y)],
                _ => items,
            };
        }
    }

    /// <summary>Lays out at the end of this frame.</summary>
    public void Reposition() => isDue = true;

    public void RepositionNow()
    {
        isDue = false;
        var items = Items;
        var lines = PerLine > 0 ? (items.Count + PerLine - 1) / PerLine : 1;
        var (across, down) = (PerLine > 0 ? Math.Min(PerLine, items.Count) : items.Count, lines);
        if (Downwards)
            (across, down) = (down, across);
        var start = Centered ? new Vector2(-(across - 1) / 2f, (down - 1) / 2f) : Vector2.Zero;
        for (var i = 0; i < items.Count; i++)
        {
            var (line, place) = PerLine > 0 ? Math.DivRem(i, PerLine) : (0, i);
            var (column, row) = Downwards ? (line, place) : (place, line);
            var cell = (start + new Vector2(column, -row)) * CellSize;
            if (Order != GridOrder.Scene)
                items[i].SiblingIndex = i;
            var target = new Vector3(cell, items[i].LocalPosition.Z);
            if (Smooth)
                items[i].SpringTo(target, 15);
            else
                items[i].LocalPosition = target;
        }
    }

    protected internal override void OnEnabled() => isDue = true;

    protected internal override void Apply()
    {
        if (isDue)
            RepositionNow();
    }

    private static bool TakesCell(SceneObject child) =>
        child.Active && !child.Game.Condemned.Contains(child) && child.Find<DragItem>() is not { IsHeld: true, WasDragged: true };
}
