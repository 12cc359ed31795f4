using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>Two planks that lie end to end. One of them is missing.</summary>
public readonly record struct Pair(int Top, int Bottom, bool GapIsOnTop)
{
    public int Given => GapIsOnTop ? Bottom : Top;

    public int Missing => GapIsOnTop ? Top : Bottom;

    /// <summary>"2+?=6", top plank first.</summary>
    public string Sum => (GapIsOnTop ? $"?+{Bottom}" : $"{Top}+?") + $"={Top + Bottom}";

    public Pair FilledWith(int number) => GapIsOnTop ? this with { Top = number } : this with { Bottom = number };
}

/// <summary>A broken bridge: the whole plank, and from left to right the pairs that have to be as long.</summary>
public sealed record Crossing(int Total, IReadOnlyList<Pair> Pairs)
{
    public const int MostPairs = 3, TrayPlaces = 6, LongestPiece = 9;

    public bool Holds => Pairs.All(pair => pair.Top + pair.Bottom == Total);

    public static int PairsAt(int level) => (level + 1) / 2;

    /// <summary>Takes as many pairs as the level shows, and draws which plank of each is missing.</summary>
    public static Crossing Read(string? text, int level, Random random)
    {
        var numbers = (text ?? "").Split([',', '+'], StringSplitOptions.RemoveEmptyEntries).Take(1 + 2 * PairsAt(level))
            .Select(number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        if (numbers.Length < 3 || numbers.Length % 2 == 0 || numbers.Skip(1).Any(part => part is < 1 or > LongestPiece))
            throw new FormatException($"No bridge can be laid out of \"{text}\"");
        var crossing = new Crossing(numbers[0], [.. numbers.Skip(1).Chunk(2).Select((parts, column) =>
            new Pair(parts[0], parts[1], GapIsOnTop: level == 5 ? column > 0 : random.Next(2) == 0))]);
        return crossing.Holds ? crossing : throw new FormatException($"A pair of \"{text}\" doesn't make its total");
    }

    /// <summary>The missing numbers among others, of which none comes twice.</summary>
    public int[] DealTray(Random random)
    {
        var missing = Pairs.Select(pair => pair.Missing).ToArray();
        var others = random.Shuffled(Enumerable.Range(1, LongestPiece).Except(missing));
        return random.Shuffled(missing.Concat(others).Take(TrayPlaces));
    }

    /// <param name="numbers">One for each gap, 0 for one that is still open.</param>
    public Crossing FilledWith(IEnumerable<int> numbers) =>
        this with { Pairs = [.. Pairs.Zip(numbers, (pair, number) => pair.FilledWith(number))] };

    public string WritePairs(string plus, string between) => string.Join(between, Pairs.Select(pair => $"{pair.Top}{plus}{pair.Bottom}"));
}
