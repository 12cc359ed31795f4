namespace Tolvik.Games.Ungraded.NumberTrick;

/// <summary>
/// Each box shows the number of its row plus that of its column. Four boxes in different rows and columns hold every one of the
/// eight numbers once, so they always add up to the year.
/// </summary>
public sealed record NumberGrid(IReadOnlyList<int> Rows, IReadOnlyList<int> Columns)
{
    public const int Year = 2018, Size = 4;

    public static NumberGrid Draw(Random random)
    {
        int[] rows = [random.Next(250, 300), random.Next(200, 250), random.Next(200, 250), random.Next(250, 300)];
        int[] columns = [random.Next(200, 250), random.Next(200, 250), random.Next(200, 250)];
        return new(rows, [.. columns, Year - rows.Sum() - columns.Sum()]);
    }

    /// <param name="box">Counted row by row.</param>
    public int this[int box] => Rows[box / Size] + Columns[box % Size];

    /// <summary>The other boxes of its row and its column.</summary>
    public static IEnumerable<int> MatesOf(int box) => Enumerable.Range(0, Size * Size)
        .Where(other => other != box && (other / Size == box / Size || other % Size == box % Size));
}
