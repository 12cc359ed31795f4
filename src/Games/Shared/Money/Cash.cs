using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A kind of coin or note. What is worth more is larger, and each has a colour of its own.</summary>
/// <param name="Width">Of its picture.</param>
public sealed record Cash(int Cents, int Width, int Height)
{
    public static Cash OneCent { get; } = new(1, 104, 104);
    public static Cash FiveCents { get; } = new(5, 120, 120);
    public static Cash TenCents { get; } = new(10, 136, 136);
    public static Cash FiftyCents { get; } = new(50, 156, 156);
    public static Cash OneDollar { get; } = new(100, 240, 124);
    public static Cash FiveDollars { get; } = new(500, 276, 140);

    public static IReadOnlyList<Cash> Notes { get; } = [FiveDollars, OneDollar];

    public static IReadOnlyList<Cash> Coins { get; } = [FiftyCents, TenCents, FiveCents, OneCent];

    public bool IsNote => Cents >= 100;

    /// <summary>As it stands on it: "$5" or "10¢".</summary>
    public string Name => new Money(Cents).Short;

    public Picture Picture => CashArt.Of(this);

    /// <summary>The fewest pieces that make an amount, from the largest kind down. Empty where these kinds can't make it.</summary>
    public static IReadOnlyList<(Cash Kind, int Count)> Fewest(Money amount, IEnumerable<Cash> kinds)
    {
        // Each kind is a multiple of the next smaller one, so the largest that fit are always the fewest.
        var (rest, pieces) = (amount.Cents, new List<(Cash, int)>());
        foreach (var kind in kinds.OrderByDescending(kind => kind.Cents))
        {
            if (rest >= kind.Cents)
                pieces.Add((kind, rest / kind.Cents));
            rest %= kind.Cents;
        }
        return rest == 0 ? pieces : [];
    }
}
