using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>A layer of stars without an end: those that leave the screen on one side come back on the other.</summary>
public sealed class StarLayer : Widget
{
    /// <summary>Around the stage, so that none is seen to come or go.</summary>
    private const float Margin = 60;

    public Picture picture;
    public int count = 50;
    public float size = 16;

    /// <summary>Ripples between the stars and the eye.</summary>
    public ImpactWave wave;

    protected override void Draw(in Pen pen)
    {
        var (moved, room) = (new Vector2(Object.X, Object.Y), Screen.Size + new Vector2(Margin * 2));
        var (isRippling, time) = (wave.IsMoving, GameClock.Time);
        pen.Use(picture, size / picture.Width);
        for (var i = 0; i < count; i++)
        {
            // Steps of the golden ratio scatter evenly, and the same each time.
            var place = new Vector2(Around(moved.X + i * 0.618034f * room.X, room.X), Around(moved.Y + i * i * 0.414214f * room.Y, room.Y));
            if (isRippling)
                place = wave.Refracted(place);
            var twinkle = 0.72f + 0.28f * MathF.Sin(time * (1 + i % 5 * 0.4f) + i);
            var half = size * (0.5f + i % 4 * 0.25f) / 2;
            pen.Slanted(place - moved, new(half, 0), new(0, half), pen.Tint(Color with { A = Color.A * twinkle }));
        }

        static float Around(float value, float room) => value - MathF.Floor(value / room) * room - room / 2;
    }
}
