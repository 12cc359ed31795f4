using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Which words are offered, and where they lie, in the console's units.</summary>
public static class WordRow
{
    public const int Y = -228;

    /// <summary>Only the first three places are mixed: a fourth and a fifth word stay where they were dealt.</summary>
    private const int MixedPlaces = 3;

    /// <summary>
    /// From left to right: two words at levels 1 and 2, then one more at each level. Only the last level offers a word that could be
    /// said too: what is longer or taller is also bigger, and juice stands higher where there is more of it. So the question asks for
    /// the best word.
    /// </summary>
    public static Measure[] Deal(Measure right, int level, Random random)
    {
        Measure[] row = level >= 5
            ? [.. Measures.All]
            : [right, .. random.Shuffled(Measures.All.Where(other => other != right && other != AlsoSaid(right)))
                .Take(Math.Max(1, level - 1))];
        random.Shuffle(row.AsSpan(0, Math.Min(MixedPlaces, row.Length)));
        return row;
    }

    private static Measure? AlsoSaid(Measure right) => right switch
    {
        Measure.Length or Measure.Height => Measure.Size,
        Measure.Volume or Measure.Size => Measure.Height,
        _ => null,
    };

    public static int[] Places(int words) => words switch
    {
        2 => [-155, 150],
        3 => [-304, 0, 304],
        4 => [-472, -170, 134, 438],
        _ => [-606, -304, 0, 304, 614],
    };
}
