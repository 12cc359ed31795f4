using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>The four bins of the histogram: 1–3, 4–6, 7–9 and 10–12.</summary>
public static class Bins
{
    public const int Count = 4, MostBlocks = 8;

    private const int Width = 3;

    public static int First(int column) => column * Width + 1;

    public static int Last(int column) => (column + 1) * Width;

    public static int Of(int value) => (value - 1) / Width;

    public static int DrawValue(int column, Random random) => random.Between(First(column), Last(column));
}

/// <summary>What a ship has to carry: how many blocks stand in each column at first, and the numbers that fall, in their order.</summary>
public sealed record Cargo(IReadOnlyList<int> ColumnInitials, IReadOnlyList<int> BlockValues)
{
    /// <summary>
    /// Draws the numbers. Each column that still has room is equally likely. When all are full, no more numbers fall.
    /// </summary>
    /// <exception cref="FormatException">The columns can't stand like that, or nothing would fall.</exception>
    public static Cargo Draw(ResponseQuestion_P334 record, Random random)
    {
        int[] initials = [.. record.questionVars.Select(Read)];
        int[] room = [.. initials.Select(count => Bins.MostBlocks - count)];
        var values = new List<int>();
        while (values.Count < record.blocks && room.Any(left => left > 0))
        {
            var column = random.Pick([.. Enumerable.Range(0, Bins.Count).Where(column => room[column] > 0)]);
            room[column]--;
            values.Add(Bins.DrawValue(column, random));
        }
        return values.Count > 0
            ? new(initials, values)
            : throw new FormatException($"In question {record.id} no block can fall");

        int Read(string? text) =>
            string.IsNullOrEmpty(text) ? 0
            : WholeNumber.Read(text) is <= Bins.MostBlocks and var count ? count
            : throw new FormatException($"Question {record.id} can't begin with {text} blocks in a column");
    }
}
