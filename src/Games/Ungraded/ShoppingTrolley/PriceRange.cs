namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>What a good may cost, in whole dollars: the price list only says between which prices.</summary>
public readonly record struct PriceRange(int Lowest, int Highest)
{
    /// <summary>The lowest price is never higher than this, whatever the price list says.</summary>
    private const int HighestLowest = 100;

    /// <summary>Where there is no price list.</summary>
    public static readonly PriceRange Usual = new(1, 10);

    public static PriceRange Of(IReadOnlyCollection<int> prices) =>
        prices.Count == 0 ? Usual : new(Math.Min(HighestLowest, prices.Min()), prices.Max());

    public int Draw(Random dice) => dice.Next(Lowest, Highest + 1);
}
