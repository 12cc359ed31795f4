using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>A tile of the shop: a silhouette until its item is won. A placed one can only be replaced.</summary>
public sealed class SpaceshipShopItem : SpaceshipPart, IClicked
{
    public Sprite iconSprite;
    public float iconScale = 1;
    public SceneObject selectionHighlight, padlock;

    private SpaceshipShop spaceshipShopRef;
    private string itemID = "", itemName = "";
    private Picture? itemSprite;
    private int itemIndex, groupId, indexInGroup;
    private bool isUnlocked;

    public void SetUp(
        SpaceshipShop spaceshipShopRef, string itemID, int itemIndex, int groupId, int indexInGroup, string itemName, Picture? itemSprite,
        bool isUnlocked, bool isSelected)
    {
        (this.spaceshipShopRef, this.itemID, this.itemName, this.itemSprite) = (spaceshipShopRef, itemID, itemName, itemSprite);
        (this.itemIndex, this.groupId, this.indexInGroup) = (itemIndex, groupId, indexInGroup);
        (Object.Name, Object.Active, selectionHighlight.Active) = ("tile " + itemID, true, isSelected);
        iconSprite.Picture = itemSprite is null ? null : ShipArt.Silhouette(itemSprite);
        (iconSprite.Color, iconSprite.Object.LocalScale) = (Color.Black.WithAlpha(0.5f), new(iconScale, iconScale, 1));
        iconSprite.UseNaturalSize();
        if (isUnlocked)
            Unlock();
    }

    public void OnClick() => ClickToSelect();

    public void ClickToSelect()
    {
        if (!spaceshipShopRef.IsOpen || GetIsSelected())
            return;
        if (!isUnlocked)
        {
            padlock.Swell();
            Sounds.PlayItemLockedSound();
            return;
        }
        spaceshipShopRef.GetSelectedShopItemInGroup(groupId)?.HideSelection();
        ShowSelection();
        spaceshipShopRef.ChangeItemInSelectedFloor(groupId, indexInGroup);
    }

    public void ShowSelection() => selectionHighlight.Show();

    public void HideSelection() => selectionHighlight.Hide();

    public void Unlock() => (isUnlocked, iconSprite.Picture, iconSprite.Color, padlock.Active) = (true, itemSprite, Color.White, false);

    public bool GetIsUnlocked() => isUnlocked;

    public bool GetIsSelected() => selectionHighlight.Active;

    public string GetItemID() => itemID;

    public int GetItemIndex() => itemIndex;

    public int GetGroupId() => groupId;

    public int GetIndexInGroup() => indexInGroup;

    public string GetItemName() => itemName;

    public Picture? GetItemSprite() => itemSprite;
}
