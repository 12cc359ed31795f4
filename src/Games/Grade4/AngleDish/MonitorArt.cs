using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The listener's desk with its five screens.</summary>
static class MonitorArt
{
    public const int Width = 186, Height = 164;

    public static Cast.Creature Listener { get; } = (Animals.Mouse with { Name = "listening mouse", Suit = 0x4C7FD8 }).Wearing(Hat.Cap);

    public static Picture Desk(float width, float height) => Look.Paint("dish desk", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, width - 4, height - 4, 34), 0x5A6398, 12);
        canvas.Clay(Brush.Rounded(20, 214, width - 20, height - 20, 22), 0x7580B8, 6);
        for (var (i, x) = (0, 62f); x < width - 40; (i, x) = (i + 1, x + 62))
            canvas.Clay(Brush.Oval(x, 247, 15, 15), new[] { Tint.Yellow, Tint.Teal, Tint.Pink }[i % 3].Upper, 4);
    }, sharpest: 1);

    public static Picture Screen => Look.Paint("dish screen", Width, Height, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, Width - 2, Height - 2, 22), 0x1E2450, 6));

    /// <summary>Behind a friend who can be seen again.</summary>
    public static Picture Reception => Look.Paint("dish reception", Width - 16, Height - 18, canvas =>
        canvas.Clay(Brush.Rounded(0, 0, Width - 16, Height - 18, 16), 0xA8E9FF, 4, strength: 0.3f));

    public static Picture Noise(int seed) => Look.Paint($"dish noise {seed}", Width - 16, Height - 18, canvas =>
    {
        using var shape = Brush.Rounded(0, 0, Width - 16, Height - 18, 16);
        canvas.Clay(Brush.Rounded(0, 0, Width - 16, Height - 18, 16), 0x6A7090, 4, strength: 0.3f);
        canvas.ClipPath(shape, antialias: true);
        var dice = new Random(seed);
        for (var y = 6; y < Height; y += 12)
            for (var x = dice.Next(-10, 10); x < Width; x += dice.Next(16, 34))
            {
                using var speck = Brush.Fill(dice.Next(2) == 0 ? 0xC8CEE6 : (Color)0x454B6C);
                canvas.DrawRect(x, y, dice.Next(8, 22), 7, speck);
            }
    });
}
