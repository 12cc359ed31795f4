namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>What lies on the blueprint where a figure is made of squares.</summary>
public enum Tile
{
    /// <summary>A square of the first area, and one of the second.</summary>
    First, Second,

    /// <summary>A whole area in one piece, and one of the squares around it by which its sides are counted.</summary>
    Highlight, Reference,
}

/// <param name="Column">From the left, of the lower left corner.</param>
/// <param name="Row">From below.</param>
/// <param name="Size">In squares.</param>
public readonly record struct LaidTile(Tile Tile, int Column, int Row, Block Size);

/// <summary>A figure of squares: its area is asked for, or a side.</summary>
public abstract record FloorPlan : Plan
{
    public abstract IEnumerable<LaidTile> Tiles { get; }

    /// <summary>The plain sentence above the figure; empty where there is none.</summary>
    public virtual string Equation => "";

    /// <summary>The same plan with all its squares, as it is shown after a mistake.</summary>
    public virtual FloorPlan Countable => this;

    protected static IEnumerable<LaidTile> Laid(Tile tile, Block block, int firstColumn = 0) =>
        from row in Enumerable.Range(0, block.Length)
        from column in Enumerable.Range(firstColumn, block.Width)
        select new LaidTile(tile, column, row, new(1, 1));
}
