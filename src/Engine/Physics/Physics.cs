using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Place, float Distance);

/// <summary>Asks which enabled colliders lie somewhere. Places and lengths are in world units.</summary>
public static class Physics
{
    /// <summary>What pulls rigid bodies, in world units per second and second. It holds until the scene ends.</summary>
    public static Vector2 Gravity
    {
        get => RunningGame.Current.Physics.Gravity;
        set => RunningGame.Current.Physics.Gravity = value;
    }

    /// <summary>
    /// Until the scene ends, the colliders of this layer meet others and are found. Otherwise only those of the default layer
    /// are, which keeps bars, menus and boxes out of a game's world.
    /// </summary>
    public static void Include(string layer)
    {
        RunningGame.Current.Physics.Layers.Add(layer);
        RunningGame.Current.Tree.Changed();
    }

    /// <summary>Those that cover a place, the last ones of the scene first.</summary>
    public static List<Collider> At(Vector3 place) => Within(place, 0.0001f);

    /// <summary>Those that reach into a circle, the last ones of the scene first.</summary>
    public static List<Collider> Within(Vector3 centre, float radius)
    {
        var circle = Outline.Round(new(centre.X, centre.Y), new(centre.X, centre.Y), radius);
        var found = new List<Collider>();
        foreach (var collider in All)
            if (Outline.Overlap(collider.Outline, circle))
                found.Insert(0, collider);
        return found;
    }

    /// <summary>The first that a ray meets on its way.</summary>
    public static RayHit? Ray(Vector3 from, Vector3 direction, float length)
    {
        var (start, way) = (new Vector2(from.X, from.Y), new Vector2(direction.X, direction.Y));
        if (way == Vector2.Zero)
            return null;
        way = Vector2.Normalize(way) * length;
        RayHit? first = null;
        foreach (var collider in All)
            if (collider.Outline.HitBy(start, start + way) is { } part && (first is null || part * length < first.Value.Distance))
                first = new(collider, new(start + way * part, from.Z), part * length);
        return first;
    }

    private static IEnumerable<Collider> All
    {
        get
        {
            var tree = RunningGame.Current.Tree;
            tree.Refresh();
            return tree.Tangibles.Where(static collider => collider.ActiveAndEnabled && !collider.Outline.IsEmpty);
        }
    }
}
