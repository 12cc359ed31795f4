using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>A violet snake with a daisy behind one ear, seen from above, and what it eats.</summary>
static class SnakeArt
{
    public const int Girth = 136;

    public static readonly string[] Fruits = ["strawberry", "orange", "watermelon", "pineapple", "apple"];

    /// <summary>The layers of colour that make the body look round, from the lowest up. Lift is the shift towards the light.</summary>
    public static readonly (int Width, int Lift, Color Color)[] Coats =
        [(Girth, -7, 0x5A35AE), (Girth - 12, 0, 0x9566F0), (Girth - 44, 8, 0xAC84F8)];

    /// <summary>A piece of the body. Its edge is soft, as the many that lie over each other make it hard again.</summary>
    public static Picture Disc(int width) => Look.Paint($"snake disc {width}", width, width, canvas =>
    {
        const float softness = 1.6f;
        using var brush = Brush.Fill(Color.White).Blurred(softness);
        canvas.DrawCircle(width / 2f, width / 2f, width / 2f - 2 * softness, brush);
    });

    public static Picture Head(Mood mood) => Look.Paint($"snake head {mood}", 220, 250, canvas =>
    {
        const string skull = "M110 6C160 6 182 44 188 92C222 130 218 236 110 238C2 236-2 130 32 92C38 44 60 6 110 6Z";
        using var rim = Brush.Stroke(Coats[0].Color, 10);
        canvas.Draw(skull, rim);
        canvas.Clay(Brush.Path(skull), 0xA276F6);
        canvas.Glow(110, 200, 84, 44, 0xD0E9D8FF);
        canvas.Eyes(110, 146, 88, 32, mood);
        canvas.Cheeks(110, 188, 140, 20);
        using var ink = Brush.Stroke(Coats[0].Color, 7);
        canvas.Draw("M99 186l2 4M121 186l-2 4", ink);
        // On its way the smile follows the snout: a small one would be a frown whenever the snake goes up.
        if (mood is Mood.Happy or Mood.Blinking)
            canvas.Draw("M52 204Q110 244 168 204", ink);
        else
            canvas.Mouth(110, 208, 56, mood);
        GardenArt.Flower(canvas, 186, 92, 31, 0xFFFFFF);
    });

    public static Picture Tongue => Look.Paint("snake tongue", 50, 70, canvas => canvas.Limb("M25 6V40L12 60M25 40L38 60", 11, 0xFF5C8A));

    /// <summary>What a number stands on.</summary>
    public static Picture Spot(int size) => Look.Paint("snake spot", size, size, canvas =>
    {
        var half = size / 2f;
        canvas.Clay(Brush.Oval(half, half, half - 1, half - 1), 0xFFC83D, strength: 0.6f);
        canvas.Clay(Brush.Oval(half, half, half * 0.87f, half * 0.87f), 0xFFFDF4, strength: 0.2f);
    });

    public static Picture Egg => Look.Paint("snake egg", 112, 128, canvas =>
    {
        const string shell = "M56 4C88 4 108 50 108 78C108 108 84 124 56 124C28 124 4 108 4 78C4 50 24 4 56 4Z";
        using var rim = Brush.Stroke(0xB86A2A, 8);
        canvas.Draw(shell, rim);
        canvas.Clay(Brush.Path(shell), 0xFFF3D6, strength: 0.6f);
        canvas.Shine(40, 26, 22, 12);
    });

    /// <summary>A round sign whose tip points down.</summary>
    public static Picture Pointer => Look.Paint("fruit pointer", 140, 208, canvas =>
    {
        canvas.Clay(Brush.Path("M70 204L22 152A68 68 0 1 1 118 152Z"), 0xFF9433, strength: 0.6f);
        canvas.Clay(Brush.Oval(70, 104, 61, 61), 0xFFFDF4, strength: 0.2f);
    });
}
