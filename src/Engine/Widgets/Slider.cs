using System.Numerics;

namespace Tolvik.Engine;

public enum SliderDirection { Right, Left, Up, Down }

/// <summary>
/// A value from 0 to 1 that is set by pressing or dragging along the object's widget. The slider keeps the value; thumb and
/// filling follow it.
/// </summary>
public class Slider : Behaviour, IPressed, IDragged, IFollowsPointer, IHearsFirst, IControl
{
    private float value;

    /// <summary>Called at once when the value changes, also by code.</summary>
    public Handlers Changed { get; } = new();

    /// <summary>The finger was lifted.</summary>
    public Handlers DragEnded { get; } = new();

    public SliderDirection Direction { get; set; }

    /// <summary>How many values there are, evenly spread; 0 for any.</summary>
    public int Steps { get; set; }

    /// <summary>Moved along the slider.</summary>
    public SceneObject? Thumb { get; set; }

    /// <summary>Filled as far as the value.</summary>
    public Sprite? Filling { get; set; }

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (Steps > 1)
                value = MathF.Round(value * (Steps - 1)) / (Steps - 1);
            if (this.value == value)
                return;
            this.value = value;
            Show();
            Changed.Call();
        }
    }

    Handlers IControl.Does => Changed;

    private protected bool Upright => Direction is SliderDirection.Up or SliderDirection.Down;

    private bool Backward => Direction is SliderDirection.Left or SliderDirection.Down;

    /// <summary>Part of the length that the thumb can't reach with its middle.</summary>
    private protected virtual float ThumbShare => 0;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            Aim(Pointer.Position);
        else
            DragEnded.Call();
    }

    void IFollowsPointer.OnFollow(Vector2 from, Vector2 to) => Aim(to);

    private void Aim(Vector2 point)
    {
        if (Object.Widget is not { } track || Object.Game.Tree.ToLocal(Object, point) is not { } place)
            return;
        var area = track.LocalArea;
        var part = Upright ? (place.Y - area.Bottom) / Math.Max(1, area.Height) : (place.X - area.Left) / Math.Max(1, area.Width);
        part = (part - ThumbShare / 2) / Math.Max(0.001f, 1 - ThumbShare);
        Value = Backward ? 1 - part : part;
    }

    protected internal override void OnEnabled() => Show();

    private protected virtual void Show()
    {
        if (Filling is { } filling)
            filling.FillAmount = value;
        if (Object.Widget is not { } track || !Thumb.Exists())
            return;
        var area = track.LocalArea;
        var part = (Backward ? 1 - value : value) * (1 - ThumbShare) + ThumbShare / 2;
        Thumb.LocalPosition = Upright
            ? Thumb.LocalPosition with { Y = area.Bottom + area.Height * part }
            : Thumb.LocalPosition with { X = area.Left + area.Width * part };
    }
}

/// <summary>Shows which part of a list is seen, and moves it. 0 is the beginning: the left or the top. It is out of sight while all is seen.</summary>
public sealed class ScrollBar : Slider
{
    private float seen = 1;

    private protected override float ThumbShare => seen;

    /// <summary>Takes over where the list is, and how much of it is seen.</summary>
    internal void Follow(float place, float part)
    {
        part = Math.Clamp(part, 0.1f, 1);
        Object.Alpha = part < 1 ? 1 : 0;
        if (seen != part)
        {
            seen = part;
            Show();
        }
        Value = place;
    }

    private protected override void Show()
    {
        if (Thumb?.Widget is { } thumb && Object.Widget is { } track)
            if (Upright)
                thumb.Height = (int)(track.Height * seen);
            else
                thumb.Width = (int)(track.Width * seen);
        base.Show();
    }
}
