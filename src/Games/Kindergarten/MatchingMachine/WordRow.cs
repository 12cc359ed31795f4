using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Which words are offered, and where they lie, in the console's units.</summary>
public static class WordRow
{
    public const int Y = -228;

    /// <summary>Only the first three places are mixed: a fourth and a fifth word stay where they were dealt.</summary>
    private const int MixedPlaces = 3;

    /// <summary>From left to right: two words at levels 1 and 2, then one more at each level.</summary>
    public static Measure[] Deal(Measure right, int level, Random random)
    {
        Measure[] row = level >= 5
            ? [.. Measures.All]
            : [right, .. random.Shuffled(Measures.All.Where(other => other != right)).Take(Math.Max(1, level - 1))];
        random.Shuffle(row.AsSpan(0, Math.Min(MixedPlaces, row.Length)));
        return row;
    }

    public static int[] Places(int words) => words switch
    {
        2 => [-155, 150],
        3 => [-304, 0, 304],
        4 => [-472, -170, 134, 438],
        _ => [-606, -304, 0, 304, 614],
    };
}
