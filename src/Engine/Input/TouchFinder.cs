using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Finds what a finger touches: whatever is drawn in front, as far as it can be seen.</summary>
internal static class TouchFinder
{
    /// <summary>The front collider at a place of the stage. One without a picture takes touches too, so it can block others.</summary>
    public static Collider? TouchedAt(this Tree tree, Vector2 point)
    {
        tree.Refresh();
        Collider? front = null;
        var frontOrder = default(DrawOrder);
        float? frontMiss = null;
        foreach (var collider in tree.Colliders)
        {
            var thing = collider.Object;
            if (!collider.Enabled || collider.Destroyed || tree.ToLocal(thing, point) is not { } local)
                continue;
            // Distance only decides between two colliders that both have a reach.
            var miss = (collider as BoxCollider)?.MissWithinReach(local);
            if (miss is null && !collider.Contains(local))
                continue;
            var camera = tree.CameraFor(thing.Layer);
            var order = DrawOrder.Of(collider.Place, camera, DepthOf(thing) ?? 0);
            var isNearer = miss < frontMiss;
            if (front is not null && !isNearer && (miss > frontMiss || order.CompareTo(frontOrder) < 0))
                continue;
            if (thing.ShownAlpha >= 0.001f && FramePainter.WindowOf(thing.Game, camera, collider.Place.Panel).Contains(point.X, point.Y))
                (front, frontOrder, frontMiss) = (collider, order, miss);
        }
        return front;
    }

    /// <summary>From the stage to an object's own units; null when it is seen from its edge or has no size.</summary>
    public static Vector2? ToLocal(this Tree tree, SceneObject thing, Vector2 point) =>
        Matrix3x2.Invert(FramePainter.Place(thing.World, tree.ViewOf(thing.Layer)), out var back) ? Vector2.Transform(point, back) : null;

    /// <summary>From the stage to the units in which an object's own place is given.</summary>
    public static Vector2 ToParent(this Tree tree, SceneObject thing, Vector2 point)
    {
        if (thing.Parent is { } parent)
            return tree.ToLocal(parent, point) ?? Vector2.Zero;
        var place = tree.ViewOf(thing.Layer).FromStage(point, 0);
        return new(place.X, place.Y);
    }

    /// <summary>A touch area without a picture of its own lies as deep as the first picture below it.</summary>
    private static int? DepthOf(SceneObject thing)
    {
        if (thing.Widget is { } widget)
            return widget.Depth;
        for (var i = 0; i < thing.ChildCount; i++)
            if (thing.Children[i].Active && DepthOf(thing.Children[i]) is { } depth)
                return depth;
        return null;
    }
}
