using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>One line of the shopping list: a good, how many of it are bought, and a tick or a cross.</summary>
public sealed class BuyItem : Behaviour
{
    public Sprite image;
    public Label label;
    public SceneObject tick, cross;

    private ListEntry? entry;

    public void Show(ListEntry entry)
    {
        this.entry = entry;
        image.Picture = Resources.Picture(entry.Good);
        Count([]);
    }

    public void Count(IReadOnlyCollection<string> bought)
    {
        if (entry is null)
            return;
        label.Text = $"{entry.Count - entry.Missing(bought)}/{entry.Count}";
        tick.Active = entry.IsFilledBy(bought);
        cross.Hide();
    }

    public void CrossIfMissing() => cross.Active = !tick.Active;
}

public sealed class BuyList : Behaviour
{
    /// <summary>From one line to the next, and from one row of them to the one below.</summary>
    public Vector2 pitch;
    public int inRow = ShoppingList.MostEntries;

    public BuyItem[] items = [];

    private IEnumerable<BuyItem> Shown => items.Where(item => item.Object.Active);

    public void Show(ShoppingList list)
    {
        foreach (var item in items)
            item.Object.Hide();
        var rows = list.Entries.Zip(items).Chunk(inRow).ToArray();
        foreach (var (y, row) in rows.Index())
            foreach (var (x, (entry, item)) in row.Index())
            {
                item.Object.LocalPosition = new((x - (row.Length - 1) / 2f) * pitch.X, ((rows.Length - 1) / 2f - y) * pitch.Y, 0);
                item.Object.Show();
                item.Show(entry);
            }
    }

    public void Count(IReadOnlyCollection<string> bought)
    {
        foreach (var item in Shown)
            item.Count(bought);
    }

    public void CrossMissing()
    {
        foreach (var item in Shown)
            item.CrossIfMissing();
    }
}
