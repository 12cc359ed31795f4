namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>
/// The blocks that have landed. Row 0 is the top one. When a block comes to rest in the first two rows, the column was too full.
/// </summary>
public sealed class BlockGrid
{
    public const int Rows = Bins.MostBlocks + TopRows, TopRows = 2;

    private readonly int[,] board = new int[Rows, Bins.Count];

    public int this[int row, int column]
    {
        get => board[row, column];
        set => board[row, column] = value;
    }

    public void Clear() => Array.Clear(board);

    public bool IsFree(int row, int column) => row is >= 0 and < Rows && column is >= 0 and < Bins.Count && board[row, column] == 0;

    /// <summary>Where a block comes to rest that is dropped into a column.</summary>
    public int LandingRow(int column)
    {
        var row = 0;
        while (IsFree(row + 1, column))
            row++;
        return row;
    }

    /// <summary>A column's numbers, from the bottom up.</summary>
    public IEnumerable<int> Column(int column) =>
        Enumerable.Range(1, Rows).Select(fromBottom => board[Rows - fromBottom, column]).Where(value => value > 0);

    /// <summary>The whole histogram, as in "(1-3 : 2,3) (4-6 :) (7-9 : 8) (10-12 : 11,10) ".</summary>
    public override string ToString() => string.Concat(Enumerable.Range(0, Bins.Count).Select(column =>
    {
        var values = string.Join(',', Column(column));
        return $"({Bins.First(column)}-{Bins.Last(column)} :{(values == "" ? "" : " ")}{values}) ";
    }));
}
