using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

// The buttons, and the way of a solid from its button into a slot.
public abstract partial class BuildWithBlocksGame
{
    protected const float ButtonTime = 0.1f;

    public SceneObject coneButtonObject, cubeButtonObject, cuboidButtonObject, cylinderButtonObject, submitButtonObject, resetButtonObject;
    public P22_DraggedTriggerScript_315 draggedShapeScript;
    public AudioClip? draggingShapeAudio, putShapeAudio, missedAudio, resetAudio;

    [NotCopied] public ShapeType draggedShapeType = ShapeType.NONE;

    private bool areButtonsOn;

    /// <summary>The child has touched a solid since the last one was put in, and may want another one there.</summary>
    private bool isInDoubt;

    public bool isDraggingShape => draggedShapeType != ShapeType.NONE;

    public bool IsBuilt => EmptySlot is null;

    private SceneObject[] ShapeButtons => [coneButtonObject, cubeButtonObject, cuboidButtonObject, cylinderButtonObject];

    private P22_SlotColliderScript_315? EmptySlot =>
        Layout.layout.BuildingOrder.Select(slot => Layout.colliderScriptList[slot]).FirstOrDefault(slot => !slot.isOccupied);

    public SceneObject ButtonOf(ShapeType solid) => ShapeButtons.Single(button => SolidOf(button) == solid);

    /// <summary>
    /// Any solid into the lowest empty slot, and GO when there is none. In doubt, all that can be touched. In the tutorial the right
    /// solid, and the way back from a wrong one.
    /// </summary>
    public Gesture NextGesture() => EmptySlot is { } slot
        ? Gesture.Drag(IsTutorial ? [ButtonOf(slot.answerShapeType)] : ShapeButtons, [slot.displayObject.mainParent])
        : IsTutorial && !Layout.CheckIsCorrect() ? Gesture.Tap(resetButtonObject)
        : isInDoubt && !IsTutorial ? Gesture.Choose([.. ShapeButtons, resetButtonObject, submitButtonObject])
        : Gesture.Tap(submitButtonObject);

    /// <summary>What stands in a slot can't be taken out by hand, and a tap puts nothing in.</summary>
    public void OnTouchInVain()
    {
        isInDoubt = true;
        RandomTScaleScript.ShowHandNow();
    }

    /// <summary>One solid at a time: a second finger on another button takes none.</summary>
    public virtual void OnPressShapeButton(SceneObject in_buttonObject)
    {
        if (!IsOpen || isDraggingShape)
            return;
        draggedShapeType = SolidOf(in_buttonObject);
        draggedShapeScript.SetUpDraggedObject(draggedShapeType);
        draggedShapeScript.Object.Show();
        OnDragShapeButton(in_buttonObject);
        PlaySound(draggingShapeAudio);
    }

    public void OnDragShapeButton(SceneObject in_buttonObject)
    {
        if (SolidOf(in_buttonObject) == draggedShapeType)
            draggedShapeScript.MoveTo(Pointer.World);
    }

    public void OnReleaseOption(SceneObject in_buttonObject)
    {
        if (SolidOf(in_buttonObject) != draggedShapeType)
            return;
        OnDragShapeButton(in_buttonObject);
        var misses = draggedShapeScript.collidedObject is null;
        PlaySound(misses ? missedAudio : putShapeAudio);
        isInDoubt = false;
        if (misses)
            OnTouchInVain();
        draggedShapeScript.FillShapeIntoSlot(draggedShapeType);
        StopDragging();
    }

    public void OnClickSubmitButton() => TrySubmit();

    public void OnClickResetButton()
    {
        if (!IsOpen)
            return;
        PlaySound(resetAudio);
        ResetQuestion();
    }

    protected void ResetQuestion() => Layout.ResetQuestion();

    protected void OnOffButtons(bool in_isOn) => ShowButtons(areButtonsOn = in_isOn);

    /// <summary>Shows or hides all buttons. A solid that is being dragged is taken back.</summary>
    private void ShowButtons(bool shown)
    {
        StopDragging();
        // They also go when the game is paused.
        foreach (var button in ShapeButtons.Append(submitButtonObject).Append(resetButtonObject))
            button.ScaleTo(shown ? 1 : 0, ButtonTime).FollowsGameTime = false;
    }

    private static ShapeType SolidOf(SceneObject button) => button.Get<P22_SlotColliderScript_315>().answerShapeType;

    private void StopDragging()
    {
        draggedShapeType = ShapeType.NONE;
        draggedShapeScript.OffAllShapes();
        draggedShapeScript.Object.Hide();
    }
}
