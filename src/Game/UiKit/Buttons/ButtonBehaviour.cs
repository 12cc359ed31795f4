using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Moves a button's writing and icon with its face while it is held, and tells when it goes down and comes up. Dragging a
/// finger out of the button lets it up, dragging back in presses it again.
/// </summary>
public class ButtonBehaviour : Behaviour, IPressed, IDraggedOver
{
    /// <summary>When unset, the first label on or below the button.</summary>
    public Label? buttonLabel;

    /// <summary>Places as seen from their parents, not distances.</summary>
    public Vector3 buttonLabelLocalPositionUponPressed, buttonIconLocalPositionUponPressed;

    /// <summary>Where set, the place of this object counts instead of the numbers.</summary>
    public SceneObject? buttonLabelObjectPositionUponPressed, buttonIconObjectPositionUponPressed;

    public SceneObject? buttonIcon;

    /// <summary>Keeps the button's colour the same in all states.</summary>
    public bool useButtonOriginalColor;

    [NotCopied] public SceneObject? buttonLabelTransform, buttonIconTransform;
    [NotCopied] public Vector3 buttonLabelOriginalLocalPosition, buttonIconOriginalLocalPosition;
    [NotCopied] public bool isPressed, isPressingInsideButton;

    [NotCopied] public Action? OnBeingPressedCallback;

    /// <summary>Told whether the finger was over the button until now.</summary>
    [NotCopied] public Action<bool>? OnBeingReleasedCallback;

    public void SetButtonLabelLocalPositionUponPressed(Vector3 position) => buttonLabelLocalPositionUponPressed = position;

    public void SetButtonIconLocalPositionUponPressed(Vector3 position) => buttonIconLocalPositionUponPressed = position;

    protected override void OnCreated()
    {
        buttonLabel ??= Object.FindInChildren<Label>();
        buttonLabelTransform = buttonLabel?.Object;
        buttonIconTransform = buttonIcon;
        buttonLabelOriginalLocalPosition = buttonLabelTransform?.LocalPosition ?? default;
        buttonIconOriginalLocalPosition = buttonIconTransform?.LocalPosition ?? default;
        if (useButtonOriginalColor && Object.Find<Button>() is { } button)
        {
            button.NormalColor = button.HoverColor = button.PressedColor = Color.White;
            button.ColorChangeTime = 0;
        }
        OnAwake();
    }

    protected virtual void OnAwake() { }

    void IPressed.OnPress(bool pressed)
    {
        if (pressed)
            OnPressed();
        else
            OnReleased();
    }

    void IDraggedOver.OnDragOver(SceneObject held) => OnDraggedOver();

    void IDraggedOver.OnDragOut(SceneObject held) => OnDraggedOut();

    private void OnPressed()
    {
        PressThis();
        isPressed = isPressingInsideButton = true;
    }

    private void OnReleased()
    {
        ReleaseThis();
        isPressed = isPressingInsideButton = false;
    }

    private void OnDraggedOver()
    {
        if (!isPressed || isPressingInsideButton)
            return;
        PressThis();
        isPressingInsideButton = true;
    }

    private void OnDraggedOut()
    {
        // Something else that is dragged across the button doesn't press it.
        if (!isPressed)
            return;
        ReleaseThis();
        isPressingInsideButton = false;
    }

    protected virtual void PressThis()
    {
        // Its anchor would pull the writing back.
        Anchor(AnchorUpdate.WhenEnabled);
        Move(buttonLabelTransform, buttonLabelObjectPositionUponPressed?.LocalPosition ?? buttonLabelLocalPositionUponPressed);
        Move(buttonIconTransform, buttonIconObjectPositionUponPressed?.LocalPosition ?? buttonIconLocalPositionUponPressed);
        OnBeingPressedCallback?.Invoke();
    }

    protected virtual void ReleaseThis()
    {
        Anchor(AnchorUpdate.EveryFrame);
        Move(buttonLabelTransform, buttonLabelOriginalLocalPosition);
        Move(buttonIconTransform, buttonIconOriginalLocalPosition);
        OnBeingReleasedCallback?.Invoke(isPressingInsideButton);
    }

    /// <summary>Shows the state without a finger on the button.</summary>
    public virtual void SetToPressedState() => PressThis();

    /// <inheritdoc cref="SetToPressedState"/>
    public virtual void SetToReleasedState() => ReleaseThis();

    private void Anchor(AnchorUpdate mode)
    {
        if (buttonLabelTransform?.Find<Anchor>() is { } anchor)
            anchor.Mode = mode;
    }

    private static void Move(SceneObject? part, Vector3 place)
    {
        if (part.Exists())
            part.LocalPosition = place;
    }
}

public sealed class ButtonBehaviour2D : ButtonBehaviour;

public sealed class ButtonBehaviour3D : ButtonBehaviour;
