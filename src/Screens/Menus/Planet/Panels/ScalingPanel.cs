using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>A hidden panel whose sheet grows when it is opened. Its veil is there at once.</summary>
public sealed class ScalingPanel : Behaviour
{
    public SceneObject sheet;

    /// <summary>How much of its whole size the sheet grows in a second.</summary>
    public float rate = 8;

    /// <summary>Without this it is gone as soon as it is closed.</summary>
    public bool shrinks;

    public bool IsOpen { get; private set; }

    public void Open()
    {
        if (!Object.Active)
            sheet.LocalScale = default;
        IsOpen = Object.Active = true;
    }

    public void Close() => (IsOpen, Object.Active) = (false, Object.Active && shrinks);

    protected override void Update()
    {
        var scale = Kit.MoveTowards(sheet.LocalScale.X, IsOpen ? 1 : 0, rate * GameClock.FrameTime);
        sheet.LocalScale = new(scale);
        Object.Active = IsOpen || scale > 0;
    }
}
