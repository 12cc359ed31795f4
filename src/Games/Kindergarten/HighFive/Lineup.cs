namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>How one character looks in a question.</summary>
/// <param name="Amount">What is compared.</param>
/// <param name="Guise">What may mislead: the size of a bag, the width of a tank, an animal's head start.</param>
public readonly record struct Portion(float Amount, float Guise = 1);

/// <summary>The two characters of a question. A record says only who has more; how much more is drawn here, by the level.</summary>
/// <param name="Greater">The side that has more.</param>
public sealed record Lineup(int Greater, Portion More, Portion Less)
{
    public const int Kinds = 3, ShortestLong = 600, LongestLong = 899;

    private const float NarrowTank = 0.55f;

    private static readonly float[] Shares = [0.6f, 0.7f, 0.78f, 0.85f, 0.9f];
    private static readonly float[] HeadStarts = [0, 0.3f, 0.6f, 1, 1.1f];
    private static readonly float[] SmallerBags = [1, 0.8f, 1, 0.8f, 0.62f];
    private static readonly float[] JuiceShares = [0.35f, 0.55f, 0.72f, 0.8f, 0.87f];

    /// <summary>Rabbits, bears or deer, where sizes are compared.</summary>
    public int Kind { get; init; }

    /// <summary>What is in the bags can be seen before the answer.</summary>
    public bool AreBagsOpen { get; init; }

    public Portion this[int side] => side == Greater ? More : Less;

    /// <summary>In parts of the tallest that there can be. The two come closer with each level.</summary>
    public static Lineup Heights(int greater, int level, Random random)
    {
        var more = float.Lerp(0.92f, 1, random.NextSingle());
        return new(greater, new(more), new(more * Shares[level - 1]));
    }

    public static Lineup Sizes(int greater, int level, Random random) => Heights(greater, level, random) with { Kind = random.Next(Kinds) };

    /// <summary>
    /// One body is half the other. With each level it starts further ahead, until its nose is in front. From level 3 on the long one is
    /// ahead as often, so that neither tails nor noses tell.
    /// </summary>
    public static Lineup Lengths(int greater, int level, Random random, int longest)
    {
        var width = random.Next(ShortestLong, longest + 1);
        var half = width / 2;
        return level > 2 && random.Next(2) == 0
            ? new(greater, new(width, Guise: LongestLong - width), new(half, Guise: 0))
            : new(greater, new(width, Guise: 0), new(half, Guise: (width - half) * HeadStarts[level - 1]));
    }

    /// <summary>Open bags of one size, then of two; closed ones of one size, then of two. The big one is as often light as heavy.</summary>
    public static Lineup Weights(int greater, int level, Random random)
    {
        var smaller = SmallerBags[level - 1];
        var (heavy, light) = random.Next(2) == 0 ? (1f, smaller) : (smaller, 1f);
        return new(greater, new(1, heavy), new(0, light)) { AreBagsOpen = level <= 2 };
    }

    /// <summary>
    /// In parts of a full wide tank. The two come closer with each level. From level 4 one tank may be narrow: its juice stands
    /// far higher and is more, or, twice as often, it stands as high, at level 5 a little higher, and is less.
    /// </summary>
    public static Lineup Juices(int greater, int level, Random random)
    {
        var full = float.Lerp(0.85f, 1, random.NextSingle());
        return (level < 4 ? 0 : random.Next(4)) switch
        {
            0 => new(greater, new(full), new(full * JuiceShares[level - 1])),
            1 => new(greater, new(full * NarrowTank, NarrowTank), new(full * NarrowTank * 0.55f)),
            _ => new(greater, new(full * (level == 4 ? 1 : 0.9f)), new(full * NarrowTank, NarrowTank)),
        };
    }
}
