using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>One building. It stands for the ship's floor with the same id.</summary>
public sealed class Floor
{
    public string id = "";
    public SceneObject room, building_Locked, building_Unlocked, editSign;

    /// <summary>Shown from the end of the building work until the next set-up.</summary>
    public SceneObject unlockedObj;

    public Label sitePrice;

    /// <summary>In the edit view each item wears one, to show that it can be tapped.</summary>
    public List<SceneObject> itemSigns = [];

    public List<ItemType> list_ItemTypes = [];

    public IEnumerable<Item> Items => list_ItemTypes.SelectMany(slot => slot.list_Items);

    public ItemType? SlotOf(string itemId) => list_ItemTypes.Find(slot => slot.Find(itemId) is not null);

    /// <summary>
    /// The items that stand here once a new one is placed; it takes the place of the one in its slot. If the list has two
    /// items of one slot, only the first stays. Unknown ids are kept.
    /// </summary>
    public string[] Placing(IEnumerable<string> standing, string newItemId)
    {
        var list = standing.ToList();
        for (var place = 0; place < list.Count; place++)
        {
            var (entry, slot) = (list[place], SlotOf(list[place]));
            var rivals = list.FindAll(other => other != entry && slot?.Find(other) is not null);
            if (rivals.Count == 0)
                continue;
            rivals.ForEach(rival => GameLog.Debug($"FOUND ITEMS IN SELECTED ARRAY THAT SHARES A TYPE: {entry}, {rival}"));
            GameLog.Debug($"DELETING {rivals.Count} STRINGS THAT SHARES A TYPE");
            list.RemoveAll(rivals.Contains);
        }

        if (list.FindIndex(entry => SlotOf(entry)?.Find(newItemId) is not null) is >= 0 and var taken)
        {
            GameLog.Debug($"Replacing item {list[taken]} with item {newItemId}");
            list[taken] = newItemId;
            GameLog.Debug("Replaced: " + newItemId);
            return [.. list];
        }

        GameLog.Debug($"Adding new item {newItemId} into list");
        return [.. list, newItemId];
    }
}

/// <summary>A slot: one of its items stands in the building at a time.</summary>
public sealed class ItemType
{
    public SceneObject giftbox;
    public List<Item> list_Items = [];

    public Hub_GiftBox Box => giftbox.Get<Hub_GiftBox>();

    public Item? Find(string itemId) => list_Items.Find(item => item.id == itemId);

    /// <summary>
    /// Shows the item of this slot that stands here, unless it still waits in the gift box. If
    /// the box's item doesn't stand here any more, the box goes.
    /// </summary>
    public void Show(string[] standing)
    {
        foreach (var item in list_Items)
            if (item.obj != Box.objToEnable)
                item.obj.Active = standing.Contains(item.id);
            else if (!standing.Contains(item.id))
                (Box.objToEnable, giftbox.Active) = (null, false);
    }
}

public sealed class Item
{
    public string id = "";
    public Picture icon;
    public SceneObject obj;
}

/// <summary>One button of the item panel. Its frame takes the touches.</summary>
public sealed class ItemButton
{
    public Sprite highlight, icon;
    public SceneObject padlock, tick;
}

public static class ItemPictures
{
    /// <summary>The answer of a padlock to who touches what isn't won yet.</summary>
    public static void Swell(this SceneObject padlock)
    {
        padlock.LocalScale = new(1.7f);
        padlock.ScaleTo(1, 0.5f, Ease.BounceIn);
    }

    /// <summary>A picture that is too large shrinks in its own shape. For any other the widget keeps its size.</summary>
    public static void ShowWithin(this Sprite widget, Picture? picture, int maxWidth, int maxHeight)
    {
        widget.Picture = picture;
        if (picture is null)
            return;
        var shape = picture.Width / picture.Height;
        if (picture.Width > maxWidth)
            (widget.Width, widget.Height) = (maxWidth, (int)(maxWidth / shape));
        else if (picture.Height > maxHeight)
            (widget.Width, widget.Height) = ((int)(shape * maxHeight), maxHeight);
    }
}
