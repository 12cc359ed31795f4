using System.Numerics;

namespace Tolvik.Engine;

public enum AnchorUpdate
{
    /// <summary>Once each time the object is shown; code may then move it.</summary>
    WhenEnabled,

    /// <summary>Code can't move it for good: it comes back in each frame.</summary>
    EveryFrame,
}

/// <summary>Where one side of a widget lies: at a part of the target's width or height, and so many units beyond.</summary>
[CopiedWithOwner]
public sealed class AnchorSide
{
    /// <summary>Without one this side is free.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>0 is the target's left or bottom, 1 its right or top.</summary>
    public float Part { get; set; }

    public float Offset { get; set; }

    public void Set(SceneObject? target, float part, float offset) => (Target, Part, Offset) = (target, part, offset);
}

/// <summary>
/// Ties the sides of the object's widget, or of its clipped panel, to other objects. Two opposite sides give it its size, one
/// alone only its place.
/// </summary>
public sealed class Anchor : Layout
{
    [NotCopied]
    private bool isDue;

    public AnchorSide Left { get; } = new();

    public AnchorSide Right { get; } = new();

    public AnchorSide Bottom { get; } = new();

    public AnchorSide Top { get; } = new();

    public AnchorUpdate Mode { get; set; } = AnchorUpdate.EveryFrame;

    public bool IsAnchored => Left.Target.Exists() || Right.Target.Exists() || Bottom.Target.Exists() || Top.Target.Exists();

    /// <summary>Ties all four sides to another target, with the parts and offsets that they have.</summary>
    public void SetTargets(SceneObject? target) => Left.Target = Right.Target = Bottom.Target = Top.Target = target;

    /// <summary>Covers the target, smaller by so many units on each side.</summary>
    public void Fill(SceneObject target, float inset = 0)
    {
        Left.Set(target, 0, inset);
        Right.Set(target, 1, -inset);
        Bottom.Set(target, 0, inset);
        Top.Set(target, 1, -inset);
    }

    public void ApplyNow()
    {
        isDue = false;
        var (left, right) = (Place(Left, across: true), Place(Right, across: true));
        var (bottom, top) = (Place(Bottom, across: false), Place(Top, across: false));
        var place = Object.LocalPosition;
        var scale = Object.LocalScale;
        if (Object.Widget is { } widget)
        {
            if (left is not null && right is not null)
                widget.Width = (int)MathF.Round((right.Value - left.Value) / Math.Max(0.001f, MathF.Abs(scale.X)));
            if (bottom is not null && top is not null)
                widget.Height = (int)MathF.Round((top.Value - bottom.Value) / Math.Max(0.001f, MathF.Abs(scale.Y)));
            var area = widget.LocalArea;
            place.X = left - area.Left * scale.X ?? right - area.Right * scale.X ?? place.X;
            place.Y = bottom - area.Bottom * scale.Y ?? top - area.Top * scale.Y ?? place.Y;
        }
        else if (Object.Panel is { Clips: true } panel)
        {
            // A scrolled panel stays where it is; its window is what is tied.
            var window = panel.ClipArea;
            var (x, y) = (left - place.X ?? window.Left, bottom - place.Y ?? window.Bottom);
            var (width, height) = ((right - place.X ?? x + window.Width) - x, (top - place.Y ?? y + window.Height) - y);
            panel.ClipSize = new(Math.Max(1, width), Math.Max(1, height));
            panel.ClipOffset = new(x + width / 2, y + height / 2);
        }
        else
            (place.X, place.Y) = (left ?? right ?? place.X, bottom ?? top ?? place.Y);
        Object.LocalPosition = place;
    }

    protected internal override void OnEnabled() => isDue = true;

    protected internal override void Apply()
    {
        if (isDue || Mode == AnchorUpdate.EveryFrame)
            ApplyNow();
    }

    /// <summary>Where a side belongs, in the units of the object's parent.</summary>
    private float? Place(AnchorSide side, bool across)
    {
        if (!side.Target.Exists())
            return null;
        var area = AreaOf(side.Target);
        var point = side.Target.ToWorld(new(area.Left + area.Width * (across ? side.Part : 0.5f), area.Bottom + area.Height * (across ? 0.5f : side.Part), 0));
        if (Object.Parent is { } parent)
            point = parent.ToLocal(point);
        return (across ? point.X : point.Y) + side.Offset;
    }

    private static Area AreaOf(SceneObject target)
    {
        if (target.Panel is { Clips: true } panel)
            return panel.ClipArea;
        if (target.Widget is { } widget)
            return widget.LocalArea;
        var half = target.Has<InterfaceRoot>() ? target.Game.StageSize / 2 : Vector2.Zero;
        return new(-half.X, -half.Y, half.X, half.Y);
    }
}
