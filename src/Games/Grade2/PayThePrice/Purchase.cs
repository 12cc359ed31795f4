using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>A price, and the kinds of money that the child may pay it with.</summary>
public sealed record Purchase(Money Price, IReadOnlyList<Cash> Offered) : IQuestion<ResponseQuestion_P125>
{
    /// <summary>So many pieces of a kind fit into the wallet.</summary>
    public const int MostOfAKind = 30;

    public static readonly Cash[] AllCash = [.. Cash.Notes, .. Cash.Coins];

    private const string Yes = "1", No = "0";

    public static IReadOnlyList<Purchase> BuiltIn { get; } =
    [
        Of("$0.90", Cash.Coins), Of("$1.72", Cash.Coins), Of("$3.00", Cash.Notes), Of("$23.37", AllCash), Of("$63.92", AllCash),
    ];

    /// <summary>The fewest pieces that pay it.</summary>
    public IReadOnlyList<(Cash Kind, int Count)> Solution => Cash.Fewest(Price, Offered);

    private bool IsPayable => Solution is { Count: > 0 } pieces && pieces.All(part => part.Count <= MostOfAKind);

    /// <summary>Where the offered kinds can't pay the price, all are offered.</summary>
    public static Purchase Read(ResponseQuestion_P125 record)
    {
        var named = new Purchase(
            Money.Parse(record.question), [.. AllCash.Where(kind => (kind.IsNote ? record.option_bill : record.option_coin) == Yes)]);
        var purchase = named.IsPayable ? named : named with { Offered = AllCash };
        return purchase.IsPayable ? purchase : throw new FormatException($"The wallet can't hold {purchase.Price}");
    }

    public ResponseQuestion_P125 ToRecord() => new()
    {
        question = $"{Price}", answer = Price.Digits,
        option_bill = Offered.Any(kind => kind.IsNote) ? Yes : No, option_coin = Offered.Any(kind => !kind.IsNote) ? Yes : No,
    };

    private static Purchase Of(string price, IReadOnlyList<Cash> offered) => new(Money.Parse(price), offered);
}
