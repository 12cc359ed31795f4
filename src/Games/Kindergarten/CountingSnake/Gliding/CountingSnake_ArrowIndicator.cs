using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Circles the snake's head and points at one fruit, whose look and number it shows.</summary>
public sealed class CountingSnake_ArrowIndicator : Behaviour
{
    public const float Orbit = 200;

    /// <summary>It fades before it would lie on its fruit.</summary>
    private const float Gone = 310, Whole = 380;

    public GameManager_CountingSnake_AL manager;
    public SceneObject pivot, badge;
    public Sprite icon;
    public Label label;

    private CountingSnake_Fruit? target;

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
        var way = target.Object.LocalPosition - pivot.LocalPosition;
        (Object.LocalPosition, Object.Angle) = (pivot.LocalPosition, Kit.AngleOf(new Vector2(way.X, way.Y)) + 90);
        badge.Angle = -Object.Angle;
        Object.Alpha = Math.Clamp((way.Length() - Gone) / (Whole - Gone), 0, 1);
    }
}
