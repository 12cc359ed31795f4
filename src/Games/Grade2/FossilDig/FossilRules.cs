using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>A rectangle of so many squares; an upright one is turned by a quarter.</summary>
public readonly record struct Fossil(int Area, bool IsUpright)
{
    public static IReadOnlyList<int> Areas { get; } = [2, 6, 8, 24];

    /// <summary>As it lies when it isn't upright.</summary>
    public (int Columns, int Rows) Size => Area switch { 2 => (2, 1), 6 => (3, 2), 8 => (4, 2), _ => (6, 4) };

    public (int Columns, int Rows) Block => IsUpright ? (Size.Rows, Size.Columns) : Size;

    /// <summary>Row by row, "4+4=8". A single row is added square by square.</summary>
    public string Rows
    {
        get
        {
            var (columns, rows) = Block.Rows == 1 ? (1, Block.Columns) : Block;
            return $"{string.Join('+', Enumerable.Repeat(columns, rows))}={Area}";
        }
    }
}

/// <summary>One question: what lies under the sand.</summary>
public sealed record Excavation(IReadOnlyList<Fossil> Fossils) : IQuestion<ResponseQuestion_P210>
{
    public const int MostFossils = 3, MostSquares = 30;

    private const int MostTries = 200;

    public static CellLayout Site(float pitch) => new(7, 7, pitch) { RowsRunDown = true };

    public int Total => Fossils.Sum(fossil => fossil.Area);

    /// <summary>"8+2=10", or only the area of a single fossil.</summary>
    public string Sum => Fossils.Count == 1 ? $"{Total}" : $"{string.Join('+', Fossils.Select(fossil => fossil.Area))}={Total}";

    /// <summary>
    /// Throws over fossils that can't be dug up or counted; the host then says a kind word and leads back. All that have an
    /// area are laid, whatever the level.
    /// </summary>
    public static Excavation Read(ResponseQuestion_P210 record)
    {
        var fossils = record.question_objects.Zip(record.question_params).Where(fossil => fossil.First is not (null or "" or "0"))
            .Select(fossil => new Fossil(int.Parse(fossil.First!), IsUpright(fossil.Second))).ToArray();
        var canBeCounted = fossils.Length > 0 && fossils.Sum(fossil => fossil.Area) <= MostSquares;
        return canBeCounted && fossils.All(fossil => Fossil.Areas.Contains(fossil.Area))
            ? new(fossils)
            : throw new FormatException($"Question {record.id} has no fossils that can be counted");
    }

    public ResponseQuestion_P210 ToRecord() => new()
    {
        question = string.Join('+', Fossils.Select(fossil => fossil.Area)), answer = $"{Total}",
        question_objects = [.. Fossils.Select(fossil => $"{fossil.Area}")],
        question_params = [.. Fossils.Select(fossil => fossil.IsUpright ? "v" : "h")],
    };

    /// <summary>The squares of each fossil, in reading order, each fossil at any free place. Throws if they never fit together.</summary>
    public IReadOnlyList<Cell[]> Bury(Random random)
    {
        for (var tries = 0; tries < MostTries; tries++)
            if (TryBury(random) is { } places)
                return places;
        throw new FormatException($"{Sum}: these fossils don't fit under the sand");
    }

    /// <summary>What the saucer lifts: as many squares as were answered, those with a fossil first. What stays is drawn by lot.</summary>
    public static Cell[] Lift(IEnumerable<Cell> buried, int answer, Random random)
    {
        Cell[] fossils = [.. buried];
        var left = random.Shuffled(fossils).Skip(answer);
        var others = random.Shuffled(Site(pitch: 1).Cells.Except(fossils));
        return [.. fossils.Except(left).Concat(others).Take(answer)];
    }

    private static bool IsUpright(string? lies) => lies switch
    {
        "h" or "H" => false,
        "v" or "V" => true,
        _ => throw new FormatException($"A fossil can't lie \"{lies}\""),
    };

    private List<Cell[]>? TryBury(Random random)
    {
        var site = Site(pitch: 1);
        var places = new List<Cell[]>();
        foreach (var (columns, rows) in Fossils.Select(fossil => fossil.Block))
        {
            var free = site.Cells.Select(corner => corner.Block(columns, rows).ToArray())
                .Where(block => block.All(cell => site.Has(cell) && !places.Any(place => place.Contains(cell)))).ToArray();
            if (free.Length == 0)
                return null;
            places.Add(random.Pick(free));
        }
        return places;
    }
}
