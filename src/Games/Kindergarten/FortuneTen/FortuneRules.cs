using System.Numerics;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>One question: number cards on a table of four columns and three rows. Any two that make 10 are a pair.</summary>
public sealed class Deal
{
    public const int Ten = 10, Columns = 4, MostPairs = 6, Slots = 2 * MostPairs;

    private static readonly IReadOnlyList<int> ColumnX = [-340, -114, 114, 340], RowY = [-140, -420, -700];

    private readonly List<(int First, int Second)> found = [];

    /// <summary>A pair more than its level. Each is drawn by itself, so a number may lie there several times.</summary>
    public Deal(int level, Random random)
    {
        Level = level;
        Pairs = [.. Enumerable.Range(0, level + 1).Select(_ => random.Between(1, Ten - 1)).Select(first => (first, Ten - first))];
        Cards = [.. SlotsOf(level).Zip(random.Shuffled(Pairs.SelectMany(pair => new[] { pair.First, pair.Second })))];
    }

    public int Level { get; }

    /// <summary>As they were drawn.</summary>
    public IReadOnlyList<(int First, int Second)> Pairs { get; }

    /// <summary>Slots count from 1, in reading order.</summary>
    public IReadOnlyList<(int Slot, int Number)> Cards { get; }

    public int PairsFound => found.Count;

    public bool IsSolved => found.Count == Pairs.Count;

    /// <summary>The pairs that were found, in the order turned: "3 + 7 , 9 + 1".</summary>
    public string FoundText => Write(found);

    public static string Write(IEnumerable<(int First, int Second)> pairs) =>
        string.Join(" , ", pairs.Select(pair => $"{pair.First} + {pair.Second}"));

    public static Vector3 PlaceOf(int slot) => new(ColumnX[(slot - 1) % Columns], RowY[(slot - 1) / Columns], 0);

    /// <summary>Counts the two as found if they are a pair. A wrong try costs nothing.</summary>
    public bool Try(int first, int second)
    {
        var isPair = first + second == Ten;
        if (isPair)
            found.Add((first, second));
        return isPair;
    }

    private static int[] SlotsOf(int level) => level switch
    {
        1 => [2, 3, 6, 7],
        2 => [2, 3, 6, 7, 10, 11],
        3 => [2, 3, 5, 6, 7, 8, 10, 11],
        4 => [2, 3, 5, 6, 7, 8, 9, 10, 11, 12],
        _ => [.. Enumerable.Range(1, Slots)],
    };
}
