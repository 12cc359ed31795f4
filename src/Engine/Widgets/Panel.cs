using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// A layer of widgets. Panels are ordered by depth, whatever the depths of their widgets; a higher one lies in front and
/// takes input first. It fades and may cut everything below it.
/// </summary>
public sealed class Panel : Component
{
    private int depth;
    private float alpha = 1;

    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value)
                return;
            depth = value;
            if (HasObject)
                Object.Game.Tree.OrderChanged();
        }
    }

    public float Alpha
    {
        get => alpha;
        set => alpha = Math.Clamp(value, 0, 1);
    }

    /// <summary>Size of the window through which the content is seen; zero cuts nothing.</summary>
    public Vector2 ClipSize { get; set; }

    /// <summary>Centre of that window. A scroll view moves the panel one way and this the other.</summary>
    public Vector2 ClipOffset { get; set; }

    public bool Clips => ClipSize is { X: > 0, Y: > 0 };

    /// <summary>The visible window in the panel's own units.</summary>
    public Area ClipArea => new(
        ClipOffset.X - ClipSize.X / 2, ClipOffset.Y - ClipSize.Y / 2,
        ClipOffset.X + ClipSize.X / 2, ClipOffset.Y + ClipSize.Y / 2);
}
