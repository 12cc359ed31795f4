using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>A floor's items as tiles, a row for each slot. What is placed goes to the service when the shop closes.</summary>
public sealed partial class SpaceshipShop : SpaceshipPart
{
    public SceneObject moveToPoint, randomizeButtonObject;
    public float moveDuration = 0.2f;
    public Grid shopItemGrid;
    public SpaceshipShopItem shopItemRef;
    public Button purchaseButton;
    public Label priceLabel;

    private readonly List<SpaceshipShopItem> spaceshipShopItemList = [];
    private Spaceship spaceshipRef;
    private SpaceshipFloor currentSelectedFloor;
    private Vector3 originalPosition;
    private bool isShowingShop;

    /// <summary>Its tiles and buttons answer.</summary>
    public bool IsOpen => isShowingShop && !isPurchasingItem && spaceshipRef.GetCurrentTransitionMode() == Spaceship.TransitionModes.FLOOR_SELECTED;

    private SpaceshipResponseData_Spaceship_Floor Record => spaceshipRef.GetResponseSpaceshipFloor(currentSelectedFloor.GetFloorID());

    private string[] PlacedIDs => [.. spaceshipShopItemList.Where(tile => tile.GetIsSelected()).Select(tile => tile.GetItemID())];

    protected override void OnCreated() => originalPosition = Object.Position;

    protected override void OnDestroyed() => SaveCurrentItemSelection();

    public void ShowItemShop(Spaceship spaceshipRef, SpaceshipFloor currentSelectedFloor)
    {
        (this.spaceshipRef, this.currentSelectedFloor) = (spaceshipRef, currentSelectedFloor);
        var (system, floorID, columns) = (spaceshipRef.GetCoinRewardSystem(), currentSelectedFloor.GetFloorID(), GetShopItemGridMaxPerLine());
        foreach (var (i, item) in Record.items.Take(ShipItems.PerFloor).Index().Where(entry => !IsInsideSpaceshipShopItemList(entry.Item.item_id)))
        {
            var (tile, index) = (shopItemRef.Object.Copy(shopItemGrid.Object).Get<SpaceshipShopItem>(), spaceshipShopItemList.Count);
            var picture = ShipItems.Find(item.item_id)?.Picture(SpaceshipItemPreviewBoard.PictureSize);
            var isPlaced = system.IsPlaced(floorID, item);
            tile.SetUp(this, item.item_id, index, i / columns, index % columns, item.item_name, picture, item.IsOwned(), isPlaced);
            spaceshipShopItemList.Add(tile);
        }
        system.DeletePendingSelectedItemIDs(floorID);
        shopItemGrid.RepositionNow();
        UpdatePurchaseButton();
        isShowingShop = true;
        Object.MoveToWorld(moveToPoint.Position, moveDuration, Ease.Out);
    }

    public void HideItemShop()
    {
        isShowingShop = isDrawInDoubt = false;
        Object.MoveToWorld(originalPosition, moveDuration).Finished.AddOnce(DestroyAllShopItems);
    }

    private void DestroyAllShopItems()
    {
        shopItemGrid.Object.DestroyChildren();
        spaceshipShopItemList.Clear();
    }

    public void Close() => spaceshipRef.OnShopClosed(PlacedIDs, (success, _) =>
    {
        if (!success)
            SaveCurrentItemSelection();
        if (!FinishesDrawInDoubt())
            spaceshipRef.ClickToCloseFloor();
    });

    public void SaveCurrentItemSelection()
    {
        if (isShowingShop)
            spaceshipRef.GetCoinRewardSystem().SaveLastFloorItemSelection(currentSelectedFloor.GetFloorID(), PlacedIDs);
    }

    public void UpdatePurchaseButton()
    {
        var ownsAll = Record.items.All(item => item.IsOwned());
        (purchaseButton.Object.Active, randomizeButtonObject.Active, priceLabel.Text) = (!ownsAll, ownsAll, Thousands.Write(Record.DrawPrice()));
        purchaseButton.ShowPayable(spaceshipRef.GetResponseProfileCoins() >= Record.DrawPrice());
    }

    public void ChangeItemInSelectedFloor(int groupIndex, int itemIndex)
    {
        Sounds.PlayItemSwitchingSound();
        currentSelectedFloor.ChangeItem(groupIndex, itemIndex, needToShowParticle: true);
    }

    public void ClickToSelectRandomItems()
    {
        if (!IsOpen)
            return;
        Sounds.PlaySelectionRandomizingSound();
        spaceshipShopItemList.ForEach(tile => tile.HideSelection());
        foreach (var group in spaceshipShopItemList.GroupBy(tile => tile.GetGroupId()))
        {
            var tile = GameRandom.Pick<SpaceshipShopItem>([.. group]);
            tile.ShowSelection();
            currentSelectedFloor.ChangeItem(group.Key, tile.GetIndexInGroup(), needToShowParticle: true);
        }
    }

    public SpaceshipShopItem? GetSelectedShopItemInGroup(int groupId) =>
        spaceshipShopItemList.Find(tile => tile.GetGroupId() == groupId && tile.GetIsSelected());

    public bool IsFirstItemUnlockedInGroup(SpaceshipShopItem selectedItem) =>
        spaceshipShopItemList.Count(tile => tile.GetGroupId() == selectedItem.GetGroupId() && tile.GetIsUnlocked()) < 2;

    public static SpaceshipResponseData_Spaceship_Item? GetSpaceshipItemByID(SpaceshipResponseData_Spaceship_Item[] items, string itemID) =>
        items.FirstOrDefault(item => item.item_id == itemID);

    public bool IsInsideSpaceshipShopItemList(string itemID) => spaceshipShopItemList.Exists(tile => tile.GetItemID() == itemID);

    public int GetShopItemGridMaxPerLine() => shopItemGrid.PerLine;
}
