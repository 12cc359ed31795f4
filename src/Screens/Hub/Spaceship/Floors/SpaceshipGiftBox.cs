/*
 * Runs the gift box of a slot: ShowBox plays it in, a click opens it, and at the end the box hides
 * and the floor shows the item. The two completion methods are called from the animation clips, so
 * the clips drive the order. A click counts only after the box has finished appearing, and only
 * once.
 */
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>Brings the first item of a slot.</summary>
public sealed class SpaceshipGiftBox : SpaceshipPart, IClicked
{
    public SceneObject particlePoint;
    public Animator animator;

    /// <summary>Called once.</summary>
    [NotCopied] public Action? OnShowingBoxCompleteCallback;

    private SpaceshipFloor spaceshipFloorRef;
    private int groupId;
    private bool isAbleToOpen, isOpened;

    public bool IsWaiting => Object.Active && !isOpened;

    public void SetUp(SpaceshipFloor spaceshipFloorRef, int groupId) => (this.spaceshipFloorRef, this.groupId) = (spaceshipFloorRef, groupId);

    public void SetIsOpened(bool isOpened) => this.isOpened = isOpened;

    public bool GetIsOpened() => isOpened;

    public void ShowBox()
    {
        Object.Show();
        animator.Play(ShipArt.BoxAppears, 0.5f);
    }

    /// <summary>
    /// The field is emptied before the callback runs, so a callback that sets a new one doesn't
    /// lose it.
    /// </summary>
    public void OnShowingBoxComplete()
    {
        (var callback, OnShowingBoxCompleteCallback, isAbleToOpen) = (OnShowingBoxCompleteCallback, null, true);
        callback?.Invoke();
    }

    public void OnClick() => OpenBox();

    public void OpenBox()
    {
        if (!isAbleToOpen)
            return;
        isAbleToOpen = false;
        Sounds.PlayGiftBoxOpeningSound();
        spaceshipFloorRef.GetSpaceship().ShowGiftBoxOpeningEffect(particlePoint.Position, 1);
        animator.Play(ShipArt.BoxOpens, 0);
    }

    public void OnOpeningBoxComplete()
    {
        isOpened = true;
        Object.Hide();
        spaceshipFloorRef.ShowCurrentItem(groupId, needToShowParticle: false);
    }
}
