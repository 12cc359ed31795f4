using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Circles the snake's head and points at one fruit, whose look and number it shows.</summary>
public sealed class CountingSnake_ArrowIndicator : Behaviour
{
    private const float Orbit = 220, Sidestep = 12, Widest = 300, Speed = 1200, FromBody = 146, FromOthers = 146;

    public GameManager_CountingSnake_AL manager;
    public SceneObject pivot, badge;
    public Sprite pointer, icon;
    public Label label;

    private CountingSnake_Fruit? target;
    private float aside;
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
        var ahead = way / Math.Max(way.Length(), 1);
        var free = FreeSide(head + ahead * Orbit, new(-ahead.Y, ahead.X));
        aside = Kit.MoveTowards(aside, free ?? aside, Speed * GameClock.FrameTime);
        pointer.At(aside, -Orbit).Turned(float.RadiansToDegrees(-MathF.Atan2(aside, way.Length() - Orbit)));
        badge.Angle = -Object.Angle - pointer.Object.Angle;
    }

    /// <summary>The shortest step aside that clears the body, the fruit and the arrows before this one.</summary>
    private float? FreeSide(Vector2 from, Vector2 side)
    {
        var own = aside < 0 ? -1 : 1;
        for (var step = 0f; step <= Widest; step += Sidestep)
            foreach (var shift in (ReadOnlySpan<float>)[own * step, -own * step])
                if (!IsTaken(place = from + side * shift))
                    return shift;
        place = from + side * aside;
        return null;
    }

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
