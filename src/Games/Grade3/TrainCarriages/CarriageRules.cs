using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>People who want to travel, the same number in each carriage. Half of the carriages go with either train.</summary>
public readonly record struct Sharing(int People, int Carriages)
{
    public const int MostPeople = Crowd.MostColumns * Crowd.MostRows, MostCarriages = 10;

    public int Each => People / Carriages;

    /// <summary>The first train takes the odd one.</summary>
    public int InFirstTrain => (Carriages + 1) / 2;

    public int InSecondTrain => Carriages / 2;

    /// <summary>The division, such as "15 / 3".</summary>
    public string Sum => $"{People} / {Carriages}";

    /// <summary>What stands behind the quotient, where somebody is left over.</summary>
    public string Rest => People % Carriages is > 0 and var rest ? Sums.Remainder($"{rest}") : "";

    /// <param name="level">Up to 4 the people stand in rows that must come out even.</param>
    public static Sharing Read(ResponseQuestion_P208 record, int level)
    {
        var sharing = new Sharing(WholeNumber.Read(record.question_param_1) ?? 0, WholeNumber.Read(record.question_param_2) ?? 0);
        return sharing.Carriages is >= 1 and <= MostCarriages && sharing.People >= sharing.Carriages && sharing.People <= MostPeople
            && (level > 4 || sharing.People % sharing.Carriages == 0)
            ? sharing
            : throw new FormatException($"{record.question_param_1} people can't share {record.question_param_2} carriages");
    }

    public ResponseQuestion_P208 ToRecord(int id = 0, int level = 1) => new()
    {
        id = $"{id}", difficulty = $"{level}", question_param_1 = $"{People}", question_param_2 = $"{Carriages}",
    };

    public bool IsRight(IEnumerable<int> aboard)
    {
        var each = Each;
        return aboard.All(count => count == each);
    }
}

/// <summary>How the people stand: the taken spots of a grid, column by column.</summary>
public sealed record Crowd(int Columns, int Rows, IReadOnlyList<(int Column, int Row)> Spots)
{
    public const int MostColumns = 11, MostRows = 6;

    /// <summary>
    /// Each carriage has its own column at level 1 and its own row at level 2. The next two push every second of them on by one
    /// spot. From level 5 on all stand anywhere.
    /// </summary>
    public static Crowd Gather(Sharing sharing, int level, Random random)
    {
        var (carriages, each) = (sharing.Carriages, sharing.Each);
        var (columns, rows) = level switch
        {
            1 => (carriages, each),
            2 => (each, carriages),
            3 => (carriages, each + 1),
            4 => (each + 1, carriages),
            _ => (MostColumns, MostRows),
        };
        bool IsTaken((int Column, int Row) spot) => level switch
        {
            3 => spot.Row != (spot.Column % 2 == 0 ? 0 : rows - 1),
            4 => spot.Column != (spot.Row % 2 == 0 ? columns - 1 : 0),
            _ => true,
        };
        var spots = Enumerable.Range(0, columns * rows).Select(i => (Column: i / rows, Row: i % rows)).Where(IsTaken);
        if (level is < 1 or > 4)
            spots = random.Shuffled(spots).Take(sharing.People).Order();
        return new(columns, rows, [.. spots]);
    }
}
