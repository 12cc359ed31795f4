using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>Which cells a shape takes when it is let go with its middle at a place. None: it doesn't fit there.</summary>
public static class FarmLanding
{
    /// <summary>Of a cell's width. It is less than 1, so what is held right over a taken cell isn't pushed aside.</summary>
    private const float Reach = 0.8f;

    /// <summary>So far to the left of the field, and above it, the oldest build still takes a shape.</summary>
    private const float Margin = 100;

    /// <summary>The nearest free block of its size within reach, so that a hand needn't be exact.</summary>
    public static Cell[] Drawn(CellLayout layout, FarmShape shape, Vector2 middle, Func<Cell, bool> isFree)
    {
        var nearest = layout.NearestBlock(middle, shape.Width, shape.Height);
        var blocks =
            from corner in new Cell(nearest.Column - 1, nearest.Row - 1).Block(3, 3)
            let block = corner.Block(shape.Width, shape.Height).ToArray()
            let apart = Vector2.Distance(layout.PlaceOf(block), middle)
            where apart < layout.Pitch * Reach && block.All(cell => layout.Has(cell) && isFree(cell))
            orderby apart
            select block;
        return blocks.FirstOrDefault([]);
    }

    /// <summary>The block whose upper left corner is nearest. Distances count without a sign, so a shape may begin beside the field.</summary>
    public static Cell[] Nearest(CellLayout layout, FarmShape shape, Vector2 middle, Func<Cell, bool> isFree)
    {
        var size = new Vector2(shape.Width, shape.Height) * layout.Pitch;
        var corner = middle + new Vector2(-size.X, size.Y) / 2 - new Vector2(-layout.Size.X, layout.Size.Y) / 2;
        if (corner.X <= -Margin || corner.X >= layout.Size.X || corner.Y >= Margin || corner.Y <= -layout.Size.Y)
            return [];
        var block = new Cell(Count(corner.X), Count(corner.Y)).Block(shape.Width, shape.Height).ToArray();
        return block.All(cell => layout.Has(cell) && isFree(cell)) ? block : [];

        int Count(float distance) => Math.Min((int)(MathF.Round(MathF.Abs(distance)) / layout.Pitch + 0.5f), layout.Columns - 1);
    }
}
