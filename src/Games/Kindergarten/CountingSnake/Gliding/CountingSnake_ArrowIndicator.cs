using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Circles the snake's head and points at one fruit, whose look and number it shows.</summary>
public sealed class CountingSnake_ArrowIndicator : Behaviour
{
    private const float NearestOrbit = 200, Speed = 1200, FromBody = 122, FromOthers = 112;

    /// <summary>So far before its fruit it has faded, and so far it is still whole.</summary>
    private const float Gone = 150, Whole = 200;

    public GameManager_CountingSnake_AL manager;
    public SceneObject pivot, pointer, badge;
    public Sprite icon;
    public Label label;

    private CountingSnake_Fruit? target;
    private float orbit = NearestOrbit;
    private Vector2 place;

    public void SetUp(CountingSnake_Fruit fruit)
    {
        (target, icon.Picture, label.Text) = (fruit, fruit.picture.Picture, fruit.label.Text);
        Object.Show();
    }

    protected override void LateUpdate()
    {
        Object.LocalScale = new(manager.IsOpen ? 1 : 0);
        if (target is not { Object.Active: true })
        {
            Object.Hide();
            return;
        }
        var (head, way) = (pivot.LocalPosition.AsVector2(), (target.Object.LocalPosition - pivot.LocalPosition).AsVector2());
        (Object.LocalPosition, Object.Angle) = (pivot.LocalPosition, Kit.AngleOf(way) + 90);
        var free = NearestOrbit;
        while (free < way.Length() && IsTaken(place = head + Vector2.Normalize(way) * free))
            free += 10;
        orbit = Kit.MoveTowards(orbit, free, Speed * GameClock.FrameTime);
        pointer.LocalPosition = new(0, -orbit, 0);
        badge.Angle = -Object.Angle;
        Object.Alpha = Math.Clamp((way.Length() - orbit - Gone) / (Whole - Gone), 0, 1);
    }

    /// <summary>It moves outwards until it is clear of the body, the other fruit and the arrows before it.</summary>
    private bool IsTaken(Vector2 at)
    {
        foreach (var joint in manager.figure.joints)
            if (IsNear(joint))
                return true;
        foreach (var fruit in manager.list_Fruits)
            if (IsNear(fruit.Object))
                return true;
        foreach (var other in manager.list_Arrows.AsSpan(0, Array.IndexOf(manager.list_Arrows, this)))
            if (other.Object.Active && Vector2.Distance(other.place, at) < FromOthers)
                return true;
        return false;

        bool IsNear(SceneObject thing) => thing.Active && Vector2.Distance(thing.LocalPosition.AsVector2(), at) < FromBody;
    }
}
