using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Brings one of its children to the middle of the list around it: the nearest one after each drag.</summary>
public sealed class CenterOnChild : Behaviour
{
    /// <summary>Frames that a swipe looks ahead.</summary>
    private const int Foresight = 8;

    public float Strength { get; set; } = 8;

    /// <summary>The child that is, or will be, in the middle.</summary>
    public SceneObject? Centered { get; private set; }

    /// <summary>Called when another child is chosen, before it has arrived.</summary>
    public Handlers Changed { get; } = new();

    public void CenterOn(SceneObject child)
    {
        if (Object.FindInParents<ScrollView>() is not { } view)
            return;
        var way = WayToMiddle(view, child) * new Vector2(view.Horizontal ? 1 : 0, view.Vertical ? 1 : 0);
        view.Object.SpringTo(view.Object.LocalPosition + new Vector3(way, 0), Strength);
        if (Centered == child)
            return;
        Centered = child;
        Changed.Call();
    }

    public void CenterNearest()
    {
        if (Object.FindInParents<ScrollView>() is not { } view)
            return;
        var ahead = view.Speed * Foresight;
        var nearest = Object.Children.Where(static child => child.Active).MinBy(child => (WayToMiddle(view, child) - ahead).LengthSquared());
        if (nearest is not null)
            CenterOn(nearest);
    }

    /// <summary>How far the content must move, in the units of the view's parent.</summary>
    private static Vector2 WayToMiddle(ScrollView view, SceneObject child)
    {
        var place = view.Object.ToLocal(child.Position);
        var middle = view.Object.Panel?.ClipOffset ?? Vector2.Zero;
        return (middle - new Vector2(place.X, place.Y)) * new Vector2(view.Object.LocalScale.X, view.Object.LocalScale.Y);
    }
}
