using System.Numerics;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>A cell of the board, from (1, 1) at the lower left; or the step from one to its neighbour.</summary>
public readonly record struct Cell(int X, int Y)
{
    public const int Columns = 9, Rows = 10, Size = 120;

    public static Cell Up => new(0, 1);
    public static Cell Down => new(0, -1);
    public static Cell Left => new(-1, 0);
    public static Cell Right => new(1, 0);

    public static IReadOnlyList<Cell> Steps { get; } = [Up, Down, Left, Right];

    public bool IsOnBoard => X is >= 1 and <= Columns && Y is >= 1 and <= Rows;

    public int GridID => X + Columns * (Y - 1) - 1;

    /// <summary>From the board's middle.</summary>
    public Vector2 Place => new Vector2(X - (Columns + 1) / 2f, Y - (Rows + 1) / 2f) * Size;

    public Vector2 Way => new(X, Y);

    public static Cell operator +(Cell cell, Cell step) => new(cell.X + step.X, cell.Y + step.Y);

    public static Cell operator -(Cell to, Cell from) => new(to.X - from.X, to.Y - from.Y);

    public static Cell operator -(Cell step) => new(-step.X, -step.Y);

    /// <summary>A swipe as wide as it is high goes up or down.</summary>
    public static Cell StepOf(Vector2 swipe) => Math.Abs(swipe.X) > Math.Abs(swipe.Y) ? swipe.X > 0 ? Right : Left : swipe.Y > 0 ? Up : Down;

    /// <summary>The same cell, or one that shares an edge with it.</summary>
    public bool Touches(Cell other) => Math.Abs(X - other.X) + Math.Abs(Y - other.Y) <= 1;
}
