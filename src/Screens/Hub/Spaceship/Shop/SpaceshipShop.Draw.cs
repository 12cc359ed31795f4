using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

// A draw: the item is chosen and booked first, then the highlight hops to it.
public sealed partial class SpaceshipShop
{
    public SceneObject randomizingHighlight;
    public float highlightInitialInterval = 0.05f, highlightIntervalChangingRate = 1.2f, highlightTargetInterval = 0.3f;

    private List<SpaceshipShopItem> currentLockedItemList = [];
    private SpaceshipShopItem currentPurchasedShopItem;
    private bool isPurchasingItem;

    /// <summary>The last draw failed, but may have been booked. The next asks for the same item, so it is paid only once.</summary>
    private bool isDrawInDoubt;

    public bool GetIsPurchasingItem() => isPurchasingItem;

    public void ShowGachapon()
    {
        if (!IsOpen)
            return;
        Sounds.PlayButtonClickSound();
        spaceshipRef.SetCurrentTransitionMode(Spaceship.TransitionModes.PURCHASING_ITEM);
        spaceshipRef.GetGachapon().Show(spaceshipRef.GetResponseProfileCoins(), Record.DrawPrice(), PurchaseRandomItem);
    }

    public void PurchaseRandomItem()
    {
        spaceshipRef.SetCurrentTransitionMode(Spaceship.TransitionModes.FLOOR_SELECTED);
        currentLockedItemList = spaceshipShopItemList.FindAll(tile => !tile.GetIsUnlocked());
        if (currentLockedItemList.Count == 0)
            return;
        SetPurchasing(true);
        if (!isDrawInDoubt)
            currentPurchasedShopItem = GameRandom.Pick(currentLockedItemList);
        spaceshipRef.OnShopItemUnlocked(currentPurchasedShopItem, OnShopItemUnlockedComplete);
    }

    private void OnShopItemUnlockedComplete(bool success, CoinRewardSystem.SpaceshipResponse result)
    {
        isDrawInDoubt = !success;
        if (success)
            StartRoutine(RunRandomizingHighlight());
        else
            SetPurchasing(false);
    }

    /// <summary>A later answer can tell that the draw in doubt was booked: then it is played out after all.</summary>
    private bool FinishesDrawInDoubt()
    {
        if (!isDrawInDoubt || !IsBooked(currentPurchasedShopItem))
            return false;
        isDrawInDoubt = false;
        SetPurchasing(true);
        StartRoutine(RunRandomizingHighlight());
        return true;
    }

    private bool IsBooked(SpaceshipShopItem tile) => GetSpaceshipItemByID(Record.items, tile.GetItemID())?.IsOwned() == true;

    private void SetPurchasing(bool isRunning) =>
        (isPurchasingItem, purchaseButton.Enabled, spaceshipRef.backButton.Enabled) = (isRunning, !isRunning, !isRunning);

    private IEnumerator<Wait> RunRandomizingHighlight()
    {
        var interval = highlightInitialInterval;
        SpaceshipShopItem? lit = null;
        Wait HopTo(SpaceshipShopItem tile)
        {
            (lit, randomizingHighlight.Position) = (tile, tile.Object.Position);
            Sounds.PlayItemRandomizingSound();
            return interval;
        }

        randomizingHighlight.Show();
        do
        {
            yield return HopTo(GameRandom.Pick(currentLockedItemList.FindAll(tile => tile != lit)));
            interval *= highlightIntervalChangingRate;
        }
        while (currentLockedItemList.Count > 1 && interval < highlightTargetInterval);
        if (lit != currentPurchasedShopItem)
            yield return HopTo(currentPurchasedShopItem);
        randomizingHighlight.Hide();

        foreach (var tile in currentLockedItemList.Where(IsBooked))
            tile.Unlock();
        UpdatePurchaseButton();
        var won = currentPurchasedShopItem;
        spaceshipRef.GetItemPreviewBoard().Show(won.GetItemName(), won.GetItemSprite(), OnItemPreviewBoardHidingComplete);
        Sounds.PlayItemGainingSound();
        SetPurchasing(false);
    }

    private void OnItemPreviewBoardHidingComplete()
    {
        var won = currentPurchasedShopItem;
        if (!IsFirstItemUnlockedInGroup(won))
            return;
        won.ShowSelection();
        currentSelectedFloor.ShowGiftBox(won.GetGroupId(), won.GetIndexInGroup());
    }
}
