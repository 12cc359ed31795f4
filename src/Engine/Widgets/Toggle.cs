namespace Tolvik.Engine;

/// <summary>On or off, changed by a click. In a group at most one is on.</summary>
public sealed class Toggle : Behaviour, IClicked, IHearsFirst, IControl
{
    private bool isOn;

    /// <summary>Called at once when the value changes, also by code.</summary>
    public Handlers Changed { get; } = new();

    /// <summary>Toggles with the same number exclude each other; 0 is no group.</summary>
    public int Group { get; set; }

    /// <summary>Whether a click on the one that is on switches the whole group off.</summary>
    public bool GroupMayBeOff { get; set; }

    /// <summary>Seen while it is on: a tick, a lamp.</summary>
    public SceneObject? Mark { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            isOn = value;
            Show();
            if (value && Group != 0)
                foreach (var other in Finder.All<Toggle>(hiddenToo: true).ToArray())
                    if (other != this && other.Group == Group)
                        other.IsOn = false;
            Changed.Call();
        }
    }

    Handlers IControl.Does => Changed;

    public void OnClick()
    {
        if (!Pointer.TapsAgain() && (!isOn || Group == 0 || GroupMayBeOff))
            IsOn = !isOn;
    }

    protected internal override void OnCreated() => Show();

    private void Show()
    {
        if (Mark.Exists())
            Mark.Active = isOn;
    }
}
