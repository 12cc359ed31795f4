/*
 * Takes one floor of the ship from locked gate to furnished room. SetUp ties it to the ship and
 * restores opened boxes and placed items from the answer, so it must run before the methods that
 * use spaceshipRef. On a locked floor ArmGate joins the wheel to the progress bar, a full bar asks
 * the ship to unlock the floor, and OpenGate receives the result. The first gift box then appears,
 * and its callback leaves the close view. A group number addresses both giftBoxes and
 * animatorGroups, so the two arrays must keep the same order.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

/// <summary>A floor of the ship: shut by its gate, or a room whose slots each show a gift box or an item.</summary>
public sealed class SpaceshipFloor : SpaceshipPart
{
    /// <summary>An item as it stands in the room.</summary>
    public sealed record AnimatorData(SceneObject containerObject, Animator[] animators, SceneObject[] effectPoints, float effectScale = 1)
    {
        public SceneObject GetContainerObject() => containerObject;
    }

    /// <summary>A slot with the items that can stand in it.</summary>
    public sealed class AnimatorGroup(AnimatorData[] objectAnimatorData)
    {
        private AnimatorData? currentAnimatorData;
        /// <summary>
        /// Matches no item, so a slot that was never given one shows nothing.
        /// </summary>
        private int currentItemIndex = -1;

        /// <summary>
        /// An index outside the array, -1 included, gives null rather than an exception.
        /// </summary>
        public AnimatorData? GetAnimationData(int itemIndex) => objectAnimatorData.ElementAtOrDefault(itemIndex);

        public void ChangeItem(Spaceship spaceshipRef, int itemIndex, bool needToShowItem, bool needToShowParticle)
        {
            // The old item goes first, and the new index is kept even when nothing is shown. That
            // lets ShowCurrentItem bring the item later, once the gift box has been opened.
            currentAnimatorData?.containerObject.Hide();
            (currentAnimatorData, currentItemIndex) = (null, itemIndex);
            if (needToShowItem)
                ShowCurrentItem(spaceshipRef, needToShowParticle);
        }

        public void ShowCurrentItem(Spaceship spaceshipRef, bool needToShowParticle)
        {
            if ((currentAnimatorData = GetAnimationData(currentItemIndex)) is not { } item)
                return;
            item.containerObject.Show();
            Array.ForEach(item.animators, animator => animator.Play(SpaceshipCharacter.Appear));
            if (needToShowParticle)
                Array.ForEach(item.effectPoints, point => spaceshipRef.ShowItemSwitchingEffect(point.Position, item.effectScale));
        }
    }

    private const float EditButtonDelay = 0.3f;

    public SpaceshipFloorGate floorGate;
    public SpaceshipGiftBox[] giftBoxes = [];
    public SceneObject floorObjectContainer, editButtonObject;
    public AnimatorGroup[] animatorGroups = [];

    private string floorID = "";
    private Spaceship spaceshipRef;
    private Vector3 originalLocalPosition, originalLocalScale, originalPos;
    private bool isUnlocked, isAvailableToUnlockFloor = true;

    /// <summary>A floor that is open, or that the service doesn't know, has no gate to touch.</summary>
    private bool IsShut => !isUnlocked && floorID != "";

    protected override void OnCreated() => (originalLocalPosition, originalLocalScale) = (Object.LocalPosition, Object.LocalScale);

    /// <summary>
    /// Opens the floor at once, without the gate animation or the first gift box that OpenGate
    /// brings.
    /// </summary>
    public void Unlock()
    {
        isUnlocked = true;
        floorObjectContainer.Show();
        floorGate.Hide();
    }

    public void SetUp(Spaceship spaceshipRef, string floorID, SpaceshipResponseData_Spaceship_Item[] floorItems)
    {
        (this.spaceshipRef, this.floorID) = (spaceshipRef, floorID);
        floorGate.SetUp(spaceshipRef);
        foreach (var (group, box) in giftBoxes.Index())
            box.SetUp(this, group);
        var columns = spaceshipRef.GetShopColumnCount();
        // Items come row by row, one row for each gift box, and those beyond the last row are left
        // out. With 4 boxes and 3 columns 12 items are taken, and item 7 gets group 7 / 3 = 2 and
        // index 7 % 3 = 1. With zero columns nothing is taken, so the division isn't reached.
        foreach (var (i, item) in floorItems.Take(giftBoxes.Length * columns).Index())
        {
            item.SetUp(i, i / columns, i % columns);
            // Must come before ChangeItem, which asks the box whether it is still waiting. In the
            // other order a visible box would keep an owned item out of sight.
            if (item.IsOwned())
                giftBoxes[item.GetGroupId()].SetIsOpened(true);
            if (spaceshipRef.GetCoinRewardSystem().IsPlaced(floorID, item))
                ChangeItem(item.GetGroupId(), item.GetIndexInGroup(), needToShowParticle: false);
        }
    }

    public void EnableGateCollider()
    {
        if (IsShut)
            floorGate.EnableGateCollider();
    }

    public void EnableDoorVaultCollider()
    {
        if (IsShut)
            floorGate.EnableDoorVaultCollider();
    }

    public void DisableGateCollider() => floorGate.DisableGateCollider();

    public void DisableDoorVaultCollider() => floorGate.DisableDoorVaultCollider();

    public void Focus()
    {
        Sounds.PlayZoomingInSound();
        spaceshipRef.FocusSelectedFloor(this);
    }

    public void ArmGate(SpaceshipGateProgressBar bar)
    {
        // It was paid for, and the answer got lost.
        if (spaceshipRef.GetResponseSpaceshipFloor(floorID).IsOpen())
        {
            // Goes straight to the opening, as after a successful request, so the wheel needn't be
            // turned again.
            OpenGate(true, spaceshipRef.GetCoinRewardSystem().GetCurrentSpaceshipResponse());
            return;
        }
        var price = spaceshipRef.GetCoinRewardSystem().GetSelectedSpaceshipData().FloorPrice();
        floorGate.Arm(price, spaceshipRef.GetResponseProfileCoins(), bar.SetCurrentProgressValue);
        // The maximum and the callback must be set before Show, since Show resets the bar to zero
        // and that already tests for completion. Against a maximum of 0 the test 0 >= 0 succeeds,
        // and the callback runs inside Show.
        bar.SetCurrentMaximumValue(price);
        bar.OnProgressCompleteCallback = OnOpeningGateProgressComplete;
        bar.Show();
    }

    public void OnOpeningGateProgressComplete()
    {
        // Lets one request run at a time. OpenGate clears the way again, whether the request
        // succeeded or failed.
        if (!isAvailableToUnlockFloor)
            return;
        isAvailableToUnlockFloor = false;
        floorGate.DisableRotator();
        Sounds.StopGateWheelTurningSound();
        Sounds.PlayRotatingCompleteSound();
        spaceshipRef.OnFloorUnlocked(this, OpenGate);
    }

    public void OpenGate(bool success, CoinRewardSystem.SpaceshipResponse result)
    {
        isAvailableToUnlockFloor = true;
        // After a failure the floor stays locked, the bar goes back and the wheel can be turned
        // for another try.
        if (!success)
        {
            spaceshipRef.ResetGateProgressBar();
            floorGate.EnableRotator();
            return;
        }
        isUnlocked = true;
        spaceshipRef.SetCurrentTransitionMode(Spaceship.TransitionModes.TRANSITION_ANIMATION);
        floorObjectContainer.Show();
        // Set before the gate starts to open, because the box that appears afterwards takes this
        // callback when it has finished appearing.
        giftBoxes[0].OnShowingBoxCompleteCallback = OnShowingFirstGiftBoxComplete;
        floorGate.Open(() => ShowGiftBox(0, 0));
        spaceshipRef.CloseGateProgressBar();
    }

    private void OnShowingFirstGiftBoxComplete()
    {
        spaceshipRef.LeaveFocus();
        // IsNear is read when the delay ends, not when it starts, so the button stays hidden if
        // the ship is no longer near by then.
        After(EditButtonDelay, () => editButtonObject.Active = spaceshipRef.IsNear);
    }

    public void ShowGiftBox(int giftGroupIndex, int giftItemIndex)
    {
        // The box must be visible before ChangeItem runs. A hidden box doesn't count as waiting,
        // and the item would appear beside it at once.
        giftBoxes[giftGroupIndex].ShowBox();
        ChangeItem(giftGroupIndex, giftItemIndex, needToShowParticle: false);
    }

    /// <summary>The item stays out of sight while a box waits in its slot.</summary>
    public void ChangeItem(int groupIndex, int itemIndex, bool needToShowParticle)
    {
        GameLog.Debug($"Floor {floorID}: item {itemIndex} in group {groupIndex}");
        animatorGroups[groupIndex].ChangeItem(spaceshipRef, itemIndex, !giftBoxes[groupIndex].IsWaiting, needToShowParticle);
    }

    public void ShowCurrentItem(int groupIndex, bool needToShowParticle) => animatorGroups[groupIndex].ShowCurrentItem(spaceshipRef, needToShowParticle);

    public void ClickToSelectFloor()
    {
        // When UpdatePendingItemSelection returns true, opening the item list is left to the
        // callback passed to it; when it returns false, the list opens right here.
        if (isUnlocked && spaceshipRef.GetCurrentTransitionMode() == Spaceship.TransitionModes.ZOOM_IN
            && !spaceshipRef.GetCoinRewardSystem().UpdatePendingItemSelection(ShowFloorItems))
            ShowFloorItems(true);
    }

    public void ShowFloorItems(bool success)
    {
        Sounds.PlayZoomingInSound();
        if (!success)
            return;
        HideEditButtonObject();
        // The world position at the moment of selection, read before the ship hears of it.
        // MoveBackToOriginal uses the local values from creation instead.
        originalPos = Object.Position;
        spaceshipRef.OnSpaceshipFloorSelected(this);
    }

    public void MoveBackToOriginal(float moveDuration)
    {
        Object.MoveTo(originalLocalPosition, moveDuration);
        Object.ScaleTo(originalLocalScale, moveDuration);
    }

    /// <summary>Only an open floor has one.</summary>
    public void ShowEditButtonObject() => editButtonObject.Active = isUnlocked;

    public void HideEditButtonObject() => editButtonObject.Hide();

    public SpaceshipFloorGate GetGate() => floorGate;

    public Vector3 GetOriginalPosition() => originalPos;

    public string GetFloorID() => floorID;

    public bool GetIsUnlocked() => isUnlocked;

    public Spaceship GetSpaceship() => spaceshipRef;
}
