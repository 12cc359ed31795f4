using Tolvik.Game.Framework;
using System.Globalization;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

public sealed record ListEntry(string Good, int Count)
{
    public bool IsFilledBy(IEnumerable<string> bought) => Missing(bought) <= 0;

    public int Missing(IEnumerable<string> bought) => Count - bought.Count(good => good == Good);
}

/// <summary>What is to be bought, and the money for it.</summary>
public sealed record ShoppingList(IReadOnlyList<ListEntry> Entries, int Budget) : IQuestion<ResponseQuestion_P124>
{
    public const int MostEntries = 4;

    /// <summary>All that the shop has, each with its picture of the same name.</summary>
    public static IReadOnlyList<string> Goods { get; } =
        ["apple", "banana", "bread", "carrot", "cheese", "honey", "juice", "milk"];

    public int Total => Entries.Sum(entry => entry.Count);

    /// <summary>Throws over a list that the shop can't fill for this money.</summary>
    public static ShoppingList Read(ResponseQuestion_P124 record, PriceRange prices)
    {
        (string?, string?)[] written =
        [
            (record.essential_item_1, record.item_number_1), (record.essential_item_2, record.item_number_2),
            (record.essential_item_3, record.item_number_3), (record.essential_item_4, record.item_number_4),
        ];
        ListEntry[] entries =
        [
            .. from line in written
            where !string.IsNullOrEmpty(line.Item1)
            select new ListEntry(line.Item1, int.Parse(line.Item2 ?? "", CultureInfo.InvariantCulture)),
        ];
        var list = new ShoppingList(entries, int.Parse(record.budget ?? "", CultureInfo.InvariantCulture));
        return entries.Length > 0 && entries.All(entry => entry.Count > 0 && Goods.Contains(entry.Good))
            && list.Total * prices.Lowest <= list.Budget
            ? list
            : throw new FormatException($"The shop can't fill list {record.id}");
    }

    /// <summary>Enough of each good. One too many makes up for no other.</summary>
    public bool IsFilledBy(IReadOnlyCollection<string> bought) => Entries.All(entry => entry.IsFilledBy(bought));

    public ResponseQuestion_P124 ToRecord()
    {
        string Good(int i) => i < Entries.Count ? Entries[i].Good : "";
        string Count(int i) => i < Entries.Count ? $"{Entries[i].Count}" : "0";
        return new()
        {
            essential_item_1 = Good(0), item_number_1 = Count(0), essential_item_2 = Good(1), item_number_2 = Count(1),
            essential_item_3 = Good(2), item_number_3 = Count(2), essential_item_4 = Good(3), item_number_4 = Count(3),
            budget = $"{Budget}",
        };
    }
}
