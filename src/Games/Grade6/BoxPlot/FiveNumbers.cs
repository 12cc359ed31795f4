using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>The pips of a box plot, from the left.</summary>
public enum Pip { Min, FirstQuartile, Median, ThirdQuartile, Max }

/// <summary>What each level asks for. The other pips stand in their right places from the start.</summary>
public enum Asking { MINMAX = 1, MEDIAN, FIRSTQUARTILE, BOTHQUARTILE, ALL }

/// <summary>A set of whole numbers, and where its five pips belong. Cell 7 of the line is the value 7.</summary>
public sealed record FiveNumbers(IReadOnlyList<int> Numbers, IReadOnlyList<int> Cells, Asking Asking)
{
    public const int LastCell = 20, MostNumbers = 10;

    public int[] Sorted => [.. Numbers.Order()];

    public Pip[] Asked => Asking switch
    {
        Asking.MINMAX => [Pip.Min, Pip.Max],
        Asking.MEDIAN => [Pip.Median],
        Asking.FIRSTQUARTILE => [Pip.FirstQuartile],
        Asking.BOTHQUARTILE => [Pip.FirstQuartile, Pip.ThirdQuartile],
        _ => Enum.GetValues<Pip>(),
    };

    public static FiveNumbers Of(IReadOnlyList<int> numbers, Asking asking) => new(numbers, Summary([.. numbers.Order()]), asking);

    /// <summary>Throws over what the line can't answer; the host then says a kind word and leads back.</summary>
    public static FiveNumbers Read(ResponseQuestion_P335 record, int level)
    {
        int[] numbers = [.. (record.question ?? "").Split(',').Select(int.Parse)];
        if (numbers.Length is < 2 or > MostNumbers)
            throw new FormatException($"Question {record.id} has {numbers.Length} numbers");
        var summary = Summary([.. numbers.Order()]);
        int[] cells = [.. record.answers.Select((cell, i) => string.IsNullOrEmpty(cell) ? summary[i] : int.Parse(cell))];
        return cells.SequenceEqual(cells.Order()) && cells[0] >= 0 && cells[^1] <= LastCell
            ? new(numbers, cells, (Asking)level)
            : throw new FormatException($"Question {record.id} has no answer on its line");
    }

    /// <summary>The places in <see cref="Sorted"/> that make a pip's value. A number in the middle belongs to neither half.</summary>
    public int[] PlacesOf(Pip pip)
    {
        var (count, half) = (Numbers.Count, Numbers.Count / 2);
        return pip switch
        {
            Pip.Min => [0],
            Pip.FirstQuartile => Middle(0, half),
            Pip.Median => Middle(0, count),
            Pip.ThirdQuartile => Middle(count - half, half),
            _ => [count - 1],
        };
    }

    /// <summary>
    /// Where the pips start: those asked for stand between their neighbours, not all of them right if there is room, and none in
    /// another's way, whichever the child moves first.
    /// </summary>
    public int[] Deal(Random random) => random.Until(Draw, cells => !cells.SequenceEqual(Cells)
        && Enumerable.Range(1, 4).All(i => cells[i - 1] <= Cells[i] && Cells[i - 1] <= cells[i]));

    private int[] Draw(Random dice)
    {
        var (min, low, median, high, max) = (Cells[0], Cells[1], Cells[2], Cells[3], Cells[4]);
        if (Asking is Asking.MINMAX or Asking.ALL)
            min = Range(0, low);
        if (Asking is Asking.FIRSTQUARTILE or Asking.BOTHQUARTILE)
            low = Range(min, median);
        if (Asking == Asking.ALL)
            low = Range(low, median);
        if (Asking is Asking.MEDIAN or Asking.ALL)
            median = Range(low, high);
        if (Asking is Asking.BOTHQUARTILE or Asking.ALL)
            high = Range(Math.Min(median + 1, max), max);
        if (Asking is Asking.MINMAX or Asking.ALL)
            max = Range(high, LastCell + 1);
        return [min, low, median, high, max];

        int Range(int from, int to) => to <= from ? from : dice.Next(from, to);
    }

    /// <summary>The values of the five pips. Halves are rounded down, since the line has whole cells only.</summary>
    private static int[] Summary(int[] sorted)
    {
        var half = sorted.Length / 2;
        return [sorted[0], Median(sorted[..half]), Median(sorted), Median(sorted[^half..]), sorted[^1]];

        static int Median(int[] part) => (int)Middle(0, part.Length).Average(place => part[place]);
    }

    private static int[] Middle(int from, int count) => count % 2 == 1 ? [from + count / 2] : [from + count / 2 - 1, from + count / 2];
}
