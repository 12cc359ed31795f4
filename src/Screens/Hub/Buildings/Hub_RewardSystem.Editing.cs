/*
 * Opens one building for editing, lets the child swap the items in its slots, and saves on the way
 * out. BeginEdit zooms in through OpenView, a tap on an item fills the panel through OpenPanel,
 * and ChangeItem alters only what is seen and noted. Nothing is sent until EndEdit runs CloseView.
 * Current is the floor being edited, and an active popUp_BuildingEdit means that the view is open.
 * GachaManager uses the static methods to close the panel, switch the hints and leave the view.
 */
using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// The edit view of one building, and its item panel.
public sealed partial class Hub_RewardSystem
{
    public const string CallerIn = "CallerIn", CallerOut = "CallerOut";
    public const float CallerTime = 1;

    public int maxIconWidth = IconSize, maxIconHeight = IconSize;

    /// <summary>The item last tapped or chosen. Without one, closing the view has nothing to save.</summary>
    public string? itemIdToReplace;

    /// <summary>The item whose panel is open.</summary>
    public SceneObject? lastObj;

    public SceneObject popUp_BuildingEdit, editHint;
    public PositionTween ui, backButton;

    /// <summary>Takes the hub's own bar and buttons away, so that nothing leads out of an unsaved room.</summary>
    public PositionTween overlay;

    public Animator gachaanim;
    /// <summary>
    /// button_NotUnlocked must differ from the other two: ChangeItem tells a locked button by the
    /// colour of its highlight.
    /// </summary>
    public Color button_NotUnlocked = 0x3C3868, button_Selected = Tint.Green.Lower, button_NotSelected = Tint.Yellow.Lower;
    public float camOffsetY = 225;
    public List<ItemButton> list_Buttons = [];

    /// <summary>
    /// Holds one id for each slot. A second choice in a slot replaces the first, while choices in
    /// other slots stay beside it.
    /// </summary>
    private readonly Dictionary<ItemType, string> chosen = [];

    public static SceneObject GetBuildingEditPopUp => _this!.popUp_BuildingEdit;

    /// <summary>Closes the item panel. The caller holds the lock, so no tap gets in before the caller's next step.</summary>
    public static IEnumerator<Wait> _ItemEdit_Close() => _this!.ClosePanel();

    public static void _EndEdit() => _this!.EndEdit();

    /// <summary>
    /// Shows or hides the signs that items can be tapped, and the hint to do so where there is something to swap. In a
    /// tutorial visit they stay hidden, since no item can be changed there.
    /// </summary>
    public static void ShowEditHints(bool areShown)
    {
        areShown &= !isGuidedTutorial;
        Current.itemSigns.ForEach(sign => sign.Active = areShown);
        _this!.editHint.Active = areShown && Current.list_ItemTypes.Exists(CanSwap);
    }

    public void BeginEdit(SceneObject room)
    {
        if (!isAnimating && !popUp_BuildingEdit.Active && Allows(HubStep.HouseDoor))
            StartRoutine(OpenView(room));
    }

    /// <summary>
    /// If the view is closed, the tap opens it and no panel yet. In the open view only items of the
    /// current building get a panel; a tap on another building, or on the item whose panel is open,
    /// does nothing.
    /// </summary>
    public void ItemEdit_Open(SceneObject obj)
    {
        bool Holds(Floor floor) => floor.Items.Any(item => item.obj == obj);
        if (isAnimating || obj == lastObj || list_Floors.Find(Holds) is not { } floor)
            return;
        if (!popUp_BuildingEdit.Active || isGuidedTutorial)
            BeginEdit(floor.room);
        else if (floor == Current)
            RunLocked(OpenPanel(floor.Items.First(item => item.obj == obj)));
    }

    public void ChangeItem(Sprite icon)
    {
        // Once the room is saved, a panel that still slides away takes no more choices.
        if (itemIdToReplace is null || Current.Items.FirstOrDefault(item => item.icon == icon.Picture) is not { } choice)
            return;
        // The choice was found among the items of Current, so it has a slot.
        var slot = Current.SlotOf(choice.id)!;
        itemIdToReplace = chosen[slot] = choice.id;
        PlaySound("pop");
        // Buttons and items pair up by position, as in OpenPanel. If a slot holds "2", "3" and a
        // locked "4", choosing "3" hides "2", shows and ticks "3", and leaves "4" alone.
        foreach (var (button, item) in list_Buttons.Zip(slot.list_Items).Where(pair => pair.First.highlight.Color != button_NotUnlocked))
        {
            item.obj.Active = item == choice;
            Mark(button, isLocked: false, isStanding: item == choice);
        }
    }

    public void Choose(ItemButton button)
    {
        if (button.padlock.Active)
        {
            button.padlock.Swell();
            PlaySound("locked");
        }
        else
            ChangeItem(button.icon);
    }

    public void ItemEdit_Close()
    {
        if (ui.Object.Active)
            RunLocked(ClosePanel());
    }

    /// <summary>
    /// Does nothing while the lock is held, so a caller with the lock must release it first, as
    /// TakeAway does.
    /// </summary>
    public void EndEdit()
    {
        if (popUp_BuildingEdit.Active && Allows(HubStep.Gift) && TryLock())
            StartRoutine(CloseView());
    }

    /// <summary>One of its items stands here, and the child has another.</summary>
    private static bool CanSwap(ItemType slot) =>
        slot.list_Items.Exists(item => item.obj.Active) && slot.list_Items.Count(item => RecordOf(item)?.IsOwned() == true) > 1;

    private void ForgetChoices()
    {
        itemIdToReplace = null;
        chosen.Clear();
    }

    /// <summary>
    /// Serves both directions: false clears the hub away for editing, true brings it back and hides
    /// the edit hints.
    /// </summary>
    private void ClearTheView(bool backward)
    {
        Current.editSign.Active = backward;
        ShowEditHints(!backward);
        overlay.Play(backward);
        npc_TweenAlpha.Play(backward);
        zivorero_TweenAlpha.Play(backward);
    }

    private IEnumerator<Wait> OpenView(SceneObject room)
    {
        yield return Wait.For(BeginAction(HubStep.HouseDoor));
        GameLog.Debug("Begin Edit");
        TurnOffHand();
        popUp_BuildingEdit.Show();
        // Comes before Current is read, since it selects the floor. The id noted next is the one
        // that draws and saves are booked for.
        buildingListInt = list_Floors.FindLastIndex(floor => floor.room == room);
        buildingIdToGachaFor = Current.id;
        yield return LookAt(room);
        ClearTheView(backward: false);
        yield return zivorero_TweenAlpha.Duration;
        overlay.Object.Hide();
        yield return camera.Object.MoveTo(camera.To.X, camOffsetY, newCamDur, Ease.InOut);

        if (CanGacha() || isGuidedTutorial)
        {
            gachaanim.Object.Show();
            gachaanim.Play(CallerIn, 0);
        }

        if (!isGuidedTutorial)
            backButton.Forward();
        // Waited for even if no caller slides in, so that the back button has time to arrive.
        yield return CallerTime;
        EndAction(HubStep.PrizeButton);
    }

    private IEnumerator<Wait> OpenPanel(Item tapped)
    {
        lastObj = tapped.obj;
        PlaySound("open");
        // Whatever is out slides away first, the back button or the panel, so the buttons are
        // refilled out of sight.
        if (backButton.Value == backButton.To)
            yield return backButton.Reverse();
        if (ui.Object.Active)
            yield return ui.Reverse();
        ui.Object.Show();

        // Set by the tap alone, because ChangeItem refuses choices while this is null.
        itemIdToReplace = tapped.id;
        foreach (var (button, item) in list_Buttons.Zip(Current.SlotOf(tapped.id)!.list_Items))
        {
            var record = RecordOf(item);
            var isLocked = record?.locked == "1";
            button.icon.ShowWithin(isLocked && item.icon is { } prize ? ShipArt.Silhouette(prize) : item.icon, maxIconWidth, maxIconHeight);
            // An item without a record gets its plain icon, but its button keeps the marks it had.
            if (record is not null)
                Mark(button, isLocked, isStanding: item.obj.Active);
        }

        yield return ui.Forward();
    }

    private IEnumerator<Wait> ClosePanel()
    {
        // Without an open panel this ends at once and leaves the back button as it is, so callers
        // needn't check first.
        if (!ui.Object.Active)
            yield break;
        yield return ui.Reverse();
        ui.Object.Hide();
        // Lets a tap on the same item open the panel again.
        lastObj = null;
        yield return backButton.Forward();
    }

    private void Mark(ItemButton button, bool isLocked, bool isStanding)
    {
        // Locked wins over standing: a locked item gets the dark colour and the padlock, and no
        // tick even if it stands here.
        button.highlight.Color = isLocked ? button_NotUnlocked : isStanding ? button_Selected : button_NotSelected;
        button.icon.Color = isLocked ? button_NotUnlocked : Color.White;
        (button.padlock.Active, button.tick.Active) = (isLocked, isStanding && !isLocked);
    }

    private IEnumerator<Wait> CloseView()
    {
        if (itemIdToReplace is not null)
        {
            GetPanelLoading.Show();
            Hub_GetAPI.PutToUpdateSelectedItems(buildingIdToGachaFor, GetUpdatedFloorSelectedItems(itemIdToReplace));
            yield return Hub_GetAPI.UntilReady();
            GetPanelLoading.Hide();
        }

        ForgetChoices();
        // If the machine was called, BringIn has already sent the caller out, and it must not
        // leave twice.
        if (gachaanim.Object.Active && !gachaanim.IsIn(CallerOut))
            gachaanim.Play(CallerOut, 0);
        // Not waited for here: the panel, the back button and the caller leave together during
        // CallerTime. A tutorial visit skips that wait.
        if (ui.Object.Active)
            ui.Reverse();
        if (!isGuidedTutorial)
        {
            backButton.Reverse();
            yield return CallerTime;
        }

        gachaanim.Object.Hide();
        ui.Object.Hide();
        yield return camera.Object.MoveTo(camera.From, newCamDur, Ease.InOut);
        camera.Duration = oldCamDur;
        // OpenView hid the overlay, so it is shown again before its tween plays back.
        overlay.Object.Show();
        ClearTheView(backward: true);
        yield return overlay.Duration;
        lastObj = null;
        // Hidden only at the end, since BeginEdit and EndEdit take this object as the sign of an
        // open view.
        popUp_BuildingEdit.Hide();
        ShowStepOrUnlock();
        GameLog.Debug("End Edit");
    }
}
