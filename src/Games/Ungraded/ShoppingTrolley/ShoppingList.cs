using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

public sealed record ListEntry(string Good, int Count)
{
    public bool IsFilledBy(IEnumerable<string> bought) => Missing(bought) <= 0;

    public int Missing(IEnumerable<string> bought) => Count - bought.Count(good => good == Good);
}

/// <summary>What is to be bought, and the money for it.</summary>
public sealed record ShoppingList(IReadOnlyList<ListEntry> Entries, int Budget) : IQuestion<ResponseQuestionP124>
{
    public const int MostEntries = 4;

    /// <summary>Cheap things, each with its picture of the same name.</summary>
    public static IReadOnlyList<string> Food { get; } = ["apple", "banana", "bread", "carrot", "cheese", "honey", "juice", "milk"];

    /// <summary>Things that may well cost $18.</summary>
    public static IReadOnlyList<string> Toys { get; } = ["basketball", "book", "cap", "drum", "kite", "robot", "teddy-bear", "yo-yo"];

    /// <summary>All that the shop has for this list.</summary>
    public IReadOnlyList<string> Goods => Toys.Contains(Entries[0].Good) ? Toys : Food;

    public int Total => Entries.Sum(entry => entry.Count);

    /// <summary>Throws over a list that the shop can't fill for this money.</summary>
    public static ShoppingList Read(ResponseQuestionP124 record, PriceRange prices)
    {
        ListEntry[] entries =
        [
            .. from line in record.items_and_numbers.Chunk(2)
            where !string.IsNullOrEmpty(line[0])
            select new ListEntry(line[0]!, int.Parse(line[1] ?? "", CultureInfo.InvariantCulture)),
        ];
        var list = new ShoppingList(entries, int.Parse(record.budget ?? "", CultureInfo.InvariantCulture));
        return entries.Length > 0 && entries.All(entry => entry.Count > 0 && list.Goods.Contains(entry.Good))
            && list.Total * prices.Lowest <= list.Budget
            ? list
            : throw new FormatException($"The shop can't fill list {record.id}");
    }

    /// <summary>Enough of each good. One too many makes up for no other.</summary>
    public bool IsFilledBy(IReadOnlyCollection<string> bought) => Entries.All(entry => entry.IsFilledBy(bought));

    public ResponseQuestionP124 ToRecord()
    {
        var lines = Entries.Concat(Enumerable.Repeat(new ListEntry("", 0), MostEntries - Entries.Count));
        return new() { items_and_numbers = [.. lines.SelectMany(line => new[] { line.Good, $"{line.Count}" })], budget = $"{Budget}" };
    }
}
