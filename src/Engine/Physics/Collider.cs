using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// An area that takes touches and meets others. Switching it off locks both. A trigger lets things through and reports
/// them; every overlap of two enabled colliders is reported to the behaviours of both objects.
/// </summary>
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; } = true;

    public Vector2 Center { get; set; }

    internal DrawPlace Place;

    internal override bool ListedWhenDisabled => true;

    /// <summary>Whether a point in the object's own units lies inside.</summary>
    internal abstract bool Contains(Vector2 local);
}

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = new(100, 100);

    /// <summary>Covers the widget exactly.</summary>
    public void Fit(Widget widget)
    {
        var area = widget.LocalArea;
        Size = new(area.Width, area.Height);
        Center = new((area.Left + area.Right) / 2, (area.Bottom + area.Top) / 2);
    }

    internal override bool Contains(Vector2 local) =>
        MathF.Abs(local.X - Center.X) <= Size.X / 2 && MathF.Abs(local.Y - Center.Y) <= Size.Y / 2;
}

public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 50;

    internal override bool Contains(Vector2 local) => Vector2.DistanceSquared(local, Center) <= Radius * Radius;
}
