using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.AreaFarm;

/// <summary>Which cells a shape takes when it is let go with its middle at a place. None: it doesn't fit there.</summary>
public static class FarmLanding
{
    /// <summary>Half the side of the square in the middle of each cell that feels a shape.</summary>
    private const float Feeler = 25;

    /// <summary>So far to the left of the field, and above it, the oldest build still takes a shape.</summary>
    private const float Margin = 100;

    /// <summary>The shape touches its own block of free cells and no other, so it has to be held neatly over them.</summary>
    public static Cell[] Touched(CellLayout layout, FarmShape shape, Vector2 middle, Func<Cell, bool> isFree)
    {
        var reach = new Vector2(shape.Width, shape.Height) * layout.Pitch / 2 + new Vector2(Feeler);
        var touched = layout.Cells.Where(cell =>
        {
            var apart = Vector2.Abs(layout.PlaceOf(cell) - middle);
            return apart.X < reach.X && apart.Y < reach.Y && isFree(cell);
        }).ToArray();
        return touched.Length == shape.Cells && touched.SequenceEqual(touched[0].Block(shape.Width, shape.Height)) ? touched : [];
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
