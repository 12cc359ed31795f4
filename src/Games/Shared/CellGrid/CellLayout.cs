using System.Globalization;
using System.Numerics;

namespace Tolvik.Games.Shared;

public readonly record struct Cell(int Column, int Row)
{
    /// <summary>Reads "3,-2", also with blanks or in brackets. Throws over anything else; the host then leads back with a kind word.</summary>
    public static Cell Read(string? text) =>
        (text ?? "").Trim().TrimStart('(').TrimEnd(')').Split(',') is [var x, var y, ..] && Number(x) is { } column && Number(y) is { } row
            ? new(column, row)
            : throw new FormatException($"\"{text}\" is no point of a plane");

    /// <summary>As <see cref="Read"/> takes it: "3,-2".</summary>
    public string Write() => string.Create(CultureInfo.InvariantCulture, $"{Column},{Row}");

    /// <summary>So many columns and rows of cells, this one the first, row by row.</summary>
    public IEnumerable<Cell> Block(int columns, int rows)
    {
        var first = this;
        return from row in Enumerable.Range(first.Row, rows) from column in Enumerable.Range(first.Column, columns) select new Cell(column, row);
    }

    /// <summary>The rectangle that has this cell and the other in opposite corners.</summary>
    public IEnumerable<Cell> BlockTo(Cell other) => new Cell(Math.Min(Column, other.Column), Math.Min(Row, other.Row))
        .Block(Math.Abs(Column - other.Column) + 1, Math.Abs(Row - other.Row) + 1);

    public override string ToString() => $"({Column}, {Row})";

    private static int? Number(string text) =>
        decimal.TryParse(text, CultureInfo.InvariantCulture, out var number) && decimal.IsInteger(number) && Math.Abs(number) < int.MaxValue
            ? (int)number
            : null;
}

/// <summary>
/// Which cell lies where. Places count from the grid's middle. Columns count to the right and rows upwards, as coordinates do.
/// </summary>
/// <param name="Pitch">From the middle of one cell to that of the next.</param>
public sealed record CellLayout(int Columns, int Rows, float Pitch)
{
    /// <summary>The cell with the lowest numbers: (−5, −5) for a plane of four quadrants.</summary>
    public Cell First { get; init; }

    /// <summary>The pitch from column to column, where cells are no squares.</summary>
    public float PitchAcross { get; init; } = Pitch;

    /// <summary>Rows count from the top, as in reading.</summary>
    public bool RowsRunDown { get; init; }

    /// <summary>The part of a plane that holds some points, with one more on each side, as large as the room allows.</summary>
    public static CellLayout Around(IReadOnlyCollection<Cell> points, Vector2 room, float largestPitch)
    {
        var first = new Cell(points.Min(point => point.Column) - 1, points.Min(point => point.Row) - 1);
        var (columns, rows) = (points.Max(point => point.Column) + 2 - first.Column, points.Max(point => point.Row) + 2 - first.Row);
        return new(columns, rows, Math.Min(largestPitch, Math.Min(room.X / columns, room.Y / rows))) { First = first };
    }

    public Vector2 Size => new Vector2(Columns, Rows) * new Vector2(PitchAcross, Pitch);

    public IEnumerable<Cell> Cells => First.Block(Columns, Rows);

    private Vector2 Steps => new(PitchAcross, RowsRunDown ? -Pitch : Pitch);

    private Vector2 Middle => new(First.Column + (Columns - 1) / 2f, First.Row + (Rows - 1) / 2f);

    public bool Has(Cell cell) => (uint)(cell.Column - First.Column) < Columns && (uint)(cell.Row - First.Row) < Rows;

    /// <summary>A cell's middle.</summary>
    public Vector2 PlaceOf(Cell cell) => (new Vector2(cell.Column, cell.Row) - Middle) * Steps;

    /// <summary>The middle of the rectangle around some cells.</summary>
    public Vector2 PlaceOf(IReadOnlyCollection<Cell> cells) =>
        (cells.Select(PlaceOf).Aggregate(Vector2.Min) + cells.Select(PlaceOf).Aggregate(Vector2.Max)) / 2;

    /// <summary>Null beside the grid.</summary>
    public Cell? CellAt(Vector2 place) => Round(place / Steps + Middle) is var cell && Has(cell) ? cell : null;

    public Cell Nearest(Vector2 place) => NearestBlock(place, 1, 1);

    /// <summary>The first cell of the block whose middle is nearest to a place. It lies inside the grid if it can.</summary>
    public Cell NearestBlock(Vector2 middle, int columns, int rows)
    {
        var corner = Round(middle / Steps + Middle - new Vector2(columns - 1, rows - 1) / 2);
        return new(
            Math.Max(First.Column, Math.Min(corner.Column, First.Column + Columns - columns)),
            Math.Max(First.Row, Math.Min(corner.Row, First.Row + Rows - rows)));
    }

    /// <summary>The cells that a straight stroke passes through, in its order. One whose corner it only grazes isn't meant.</summary>
    public IEnumerable<Cell> Under(Vector2 from, Vector2 to) => Strokes.Along(from, to, Pitch / 10)
        .Prepend(from)
        .Where(place => CellAt(place) is { } cell && Vector2.Distance(place, PlaceOf(cell)) < Pitch * 0.55f)
        .Select(Nearest)
        .Distinct();

    private static Cell Round(Vector2 numbers) => new((int)MathF.Floor(numbers.X + 0.5f), (int)MathF.Floor(numbers.Y + 0.5f));
}
