namespace Tolvik.Engine;

public enum ButtonState { Normal, Hover, Pressed, Disabled }

/// <summary>
/// Something to press. It tints its picture or changes it with each state. A disabled one takes no press, and neither does
/// what lies behind it.
/// </summary>
public sealed partial class Button : Behaviour, IPressed, IClicked, IHovered, IDraggedOver, IHearsFirst, IControl
{
    [NotCopied]
    private bool isHeld;

    [NotCopied]
    private bool isInside;

    [NotCopied]
    private bool isHovered;

    /// <summary>Called in order, once for each click.</summary>
    public Handlers Clicked { get; } = new();

    /// <summary>Called when it goes down: for buttons that are held.</summary>
    public Handlers Pressed { get; } = new();

    /// <summary>Called once after each press: when the finger goes up, wherever that is, or when the button is disabled or hidden.</summary>
    public Handlers Released { get; } = new();

    Handlers IControl.Does => Pressed.Count > 0 ? Pressed : Clicked;

    /// <summary>For a button that counts on while it is held: this press has done something, wherever the finger goes from here.</summary>
    [NotCopied]
    public bool HasActed { get; set; }

    /// <summary>Heard when the button goes down.</summary>
    public AudioClip? PressSound { get; set; }

    public ButtonState State { get; private set; }

    public void OnPress(bool isPressed)
    {
        var wasHeld = isHeld;
        isHeld = isInside = isPressed;
        HasActed &= !isPressed;
        Show(atOnce: false);
        if (isPressed && PressSound is not null)
            Object.Need<AudioSource>().PlayOneShot(PressSound);
        if (isPressed != wasHeld)
            (isPressed ? Pressed : Released).Call();
    }

    public void OnClick() => Clicked.Call();

    public void OnHover(bool isOver)
    {
        isHovered = isOver;
        Show(atOnce: false);
    }

    public void OnDragOver(SceneObject held) => Wander(held, inside: true);

    public void OnDragOut(SceneObject held) => Wander(held, inside: false);

    private void Wander(SceneObject held, bool inside)
    {
        if (held != Object)
            return;
        isInside = inside;
        Show(atOnce: false);
    }

    protected internal override void OnCreated() => Show(atOnce: true);

    protected internal override void OnDisabled()
    {
        var wasHeld = isHeld;
        isHeld = isHovered = false;
        Show(atOnce: true);
        if (wasHeld)
            Released.Call();
    }

    internal override void EnabledChanged()
    {
        if (IsCreated)
            Show(atOnce: true);
    }

    private void Show(bool atOnce)
    {
        var next = !Enabled ? ButtonState.Disabled : isHeld && isInside ? ButtonState.Pressed : isHovered ? ButtonState.Hover : ButtonState.Normal;
        if (next != State)
            Enter(next);
        if (atOnce)
            EndFade();
    }
}
