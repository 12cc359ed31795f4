using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// An area that takes touches and meets others. Switching it off locks both. Every overlap of two enabled colliders is
/// reported to <see cref="IContacted"/> on both objects, whatever moves them. A trigger lets things through, a solid one
/// stops rigid bodies.
/// </summary>
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; } = true;

    /// <summary>It takes touches and meets nothing: no contact, body, ray or search finds it. For veils.</summary>
    public bool TouchOnly
    {
        get;
        set
        {
            field = value;
            if (HasObject)
                Object.Game.Tree.Changed();
        }
    }

    public Vector2 Center { get; set; }

    /// <summary>
    /// It spends coins, ends a choice, closes a window or puts away what is to be read. So a slow second tap isn't meant for it,
    /// nor for what lies there when it has gone.
    /// </summary>
    public bool IsFinal { get; set; }

    internal DrawPlace Place;

    /// <summary>Tells pairs apart.</summary>
    [NotCopied]
    internal int Number { get; private set; }

    internal override bool ListedWhenDisabled => true;

    /// <summary>The upright rectangle around it, in world units.</summary>
    public Area Bounds => Outline.Bounds;

    /// <summary>Its shape as it stands in the world, turned and scaled.</summary>
    internal abstract Outline Outline { get; }

    /// <summary>Whether a point in the object's own units lies inside.</summary>
    internal abstract bool Contains(Vector2 local);

    protected internal override void OnCreated() => Number = Object.Game.Physics.NextNumber();

    private protected Vector2 ToWorld(float x, float y)
    {
        var place = Object.ToWorld(new(x, y, 0));
        return new(place.X, place.Y);
    }
}

public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = new(100, 100);

    /// <summary>A touch this far beside the box still counts, unless it is nearer to another box with a reach. For thin pieces.</summary>
    public float Reach { get; set; }

    internal override Outline Outline
    {
        get
        {
            var (middle, across, up) = (ToWorld(Center.X, Center.Y), ToWorld(Center.X + Size.X / 2, Center.Y), ToWorld(Center.X, Center.Y + Size.Y / 2));
            return Outline.Box(middle, across - middle, up - middle);
        }
    }

    /// <summary>Covers the widget exactly.</summary>
    public void Fit(Widget widget)
    {
        var area = widget.LocalArea;
        Size = new(area.Width, area.Height);
        Center = new((area.Left + area.Right) / 2, (area.Bottom + area.Top) / 2);
    }

    internal override bool Contains(Vector2 local) =>
        MathF.Abs(local.X - Center.X) <= Size.X / 2 && MathF.Abs(local.Y - Center.Y) <= Size.Y / 2;

    /// <summary>How far a point lies outside; null beyond the reach, and without one.</summary>
    internal float? MissWithinReach(Vector2 local) =>
        Reach > 0 && Vector2.Max(Vector2.Abs(local - Center) - Size / 2, Vector2.Zero).Length() is var miss && miss <= Reach ? miss : null;
}

/// <summary>Stays round when its object is stretched: the larger of width and height counts.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 50;

    internal override Outline Outline
    {
        get
        {
            var middle = ToWorld(Center.X, Center.Y);
            var across = Vector2.Distance(middle, ToWorld(Center.X + Radius, Center.Y));
            return Outline.Round(middle, middle, Math.Max(across, Vector2.Distance(middle, ToWorld(Center.X, Center.Y + Radius))));
        }
    }

    internal override bool Contains(Vector2 local) => Vector2.DistanceSquared(local, Center) <= Radius * Radius;
}

/// <summary>A box whose shorter sides are half circles.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector2 Size { get; set; } = new(50, 100);

    internal override Outline Outline
    {
        get
        {
            var (middle, across, up) = (ToWorld(Center.X, Center.Y), ToWorld(Center.X + Size.X / 2, Center.Y), ToWorld(Center.X, Center.Y + Size.Y / 2));
            var (along, side) = (across - middle, up - middle);
            if (along.LengthSquared() < side.LengthSquared())
                (along, side) = (side, along);
            var radius = side.Length();
            var reach = along == Vector2.Zero ? along : along * (1 - radius / along.Length());
            return Outline.Round(middle - reach, middle + reach, radius);
        }
    }

    internal override bool Contains(Vector2 local)
    {
        var radius = Math.Min(Size.X, Size.Y) / 2;
        var reach = Size / 2 - new Vector2(radius);
        return Vector2.DistanceSquared(local, Vector2.Clamp(local, Center - reach, Center + reach)) <= radius * radius;
    }
}
