namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>
/// A diamond of stones, numbered from 0, the start, row by row to the end. Each leads to those of the next row that touch it, and
/// all between start and end carry an operation. A planet has one board for each level.
/// </summary>
public sealed class PathBoard
{
    public const int MostStones = 16;

    private readonly Operation[] operations;

    /// <summary>The first stone of each row, and behind the last row the number of stones.</summary>
    private readonly int[] rowStarts;

    /// <summary>
    /// After a mistake the leftmost way to the target is shown. Where that one is no good example, the way to show is named here.
    /// </summary>
    private readonly int[][] shown;

    public PathBoard(string stones, params int[][] shown)
    {
        this.shown = shown;
        operations = [.. stones.Split(' ').Select(Operation.Parse)];
        Rows = operations.Length switch { 2 => 3, 7 => 5, _ => 7 };
        rowStarts = new int[Rows + 1];
        for (var row = 0; row < Rows; row++)
            rowStarts[row + 1] = rowStarts[row] + Width(row);
        Ways = [.. WaysFrom(0)];
    }

    public int Rows { get; }

    public int End => operations.Length + 1;

    /// <summary>Every way from start to end, the leftmost first: the stones between the two.</summary>
    public IReadOnlyList<int[]> Ways { get; }

    public Operation this[int stone] => operations[stone - 1];

    public static PathBoard Of(string planet, int level) => (planet, level) switch
    {
        ("247" or "255", 1) => new("x10 ÷10"),
        ("247" or "255", 2 or 3) => new("x10 ÷10 x10 x1 ÷10 ÷10 x10"),
        ("247", _) => new("x10 ÷10 ÷10 x1 x10 x1 x10 ÷1 ÷1 ÷10 ÷1 x10 x10 ÷10", [1, 4, 7, 10, 13]),
        ("255", 4) => new("x10^1 ÷10^1 ÷10^1 x10^1 x10^1 x10^1 x10^1 ÷10^1 ÷10^1 ÷10^1 ÷10^2 x10^1 x10^1 ÷10^1",
            [2, 4, 8, 11, 13], [1, 4, 8, 11, 13]),
        ("255", _) => new("x10^1 ÷10^1 ÷10^1 x10^2 x10^1 x10^1 x10^1 ÷10^1 ÷10^2 ÷10^2 ÷10^3 x10^2 x10^1 ÷10^1",
            [2, 5, 9, 12, 14], [2, 4, 7, 11, 14], [2, 5, 8, 11, 13], [2, 4, 8, 12, 14], [1, 4, 8, 12, 14], [1, 4, 7, 11, 14]),
        ("258", 1) => new("+0.1 +0.01"),
        ("258", 2) => new("+0.01 +0.1 +0.4 +0.04 +0.07 +0.09 +0.9"),
        ("258", 3) => new("-0.01 -0.1 -0.4 -0.04 -0.07 -0.09 -0.9"),
        ("258", 4) => new("+0.1 +0.09 +0.3 +0.05 +0.08 +0.04 +0.5 +0.6 +0.7 +0.02 +0.07 +0.06 +0.01 +0.9"),
        ("258", _) => new("+0.1 -0.05 -0.3 +0.6 +0.09 -0.02 +0.3 -0.2 +0.7 +0.07 -0.7 -0.05 +0.01 -0.1"),
        _ => throw new ArgumentException($"Planet {planet} has no board", nameof(planet)),
    };

    /// <summary>Its row from below, its place in it from the left, and how many the row holds.</summary>
    public (int Row, int Column, int Width) PlaceOf(int stone)
    {
        var row = Array.FindLastIndex(rowStarts, start => start <= stone);
        return (row, stone - rowStarts[row], Width(row));
    }

    /// <summary>One or two stones of the next row, the left one first.</summary>
    public IEnumerable<int> LinksOf(int stone)
    {
        if (stone == End)
            return [];
        var (row, column, width) = PlaceOf(stone);
        var left = Width(row + 1) > width ? column : column - 1;
        return new[] { left, left + 1 }.Where(place => place >= 0 && place < Width(row + 1)).Select(place => rowStarts[row + 1] + place);
    }

    /// <summary>What becomes of a number on the way over these stones, after each of them.</summary>
    public IEnumerable<decimal> Walk(decimal number, IEnumerable<int> stones)
    {
        foreach (var stone in stones)
            yield return number = this[stone].From(number);
    }

    public decimal Reach(decimal start, IEnumerable<int> stones) => Walk(start, stones).LastOrDefault(start);

    /// <summary>The way to show to somebody who missed the target; null if none leads there.</summary>
    /// <param name="begun">The first stones, which are laid already.</param>
    public int[]? FindWay(decimal start, decimal target, params int[] begun) =>
        shown.Concat(Ways).FirstOrDefault(way => way.AsSpan().StartsWith(begun) && Reach(start, way) == target);

    private int Width(int row) => Math.Min(row, Rows - 1 - row) + 1;

    private IEnumerable<int[]> WaysFrom(int stone) => stone == End
        ? [[]]
        : from next in LinksOf(stone) from rest in WaysFrom(next) select next == End ? rest : (int[])[next, .. rest];
}
