using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The stars and their jar.</summary>
static class StarArt
{
    public const int StarSize = 200;

    private const int JarWidth = 380, JarHeight = 430;

    /// <summary>Below the gold, so that a sleeping star is pale and not dim.</summary>
    public static Picture Pearl => Look.Paint("pearl star", StarSize, StarSize, canvas =>
        canvas.Clay(Shape(100, 106, 112), Color.White, 10, strength: 0.35f));

    public static Picture Gold => Look.Paint("gold star", StarSize, StarSize, canvas =>
    {
        canvas.Clay(Shape(100, 106, 112), 0xFFCB2E, 12);
        canvas.Shine(90, 44, 20, 9, 0.8f, -55);
    });

    public static Picture Jar => Look.Paint("star jar", JarWidth, JarHeight, canvas => PaintJar(canvas, isFull: false));

    /// <summary>What the Zivorero hopes for: a full jar.</summary>
    public static Picture Wish => Look.Paint("wish for stars", 170, 150, canvas =>
    {
        using var white = Brush.Fill(Color.White);
        foreach (var (x, y, radius) in new[] { (48, 56, 42), (88, 44, 44), (126, 60, 42), (120, 100, 42), (84, 106, 44), (46, 98, 42) })
            canvas.DrawCircle(x, y, radius, white);
        canvas.Translate(36, 18);
        canvas.Scale(0.265f);
        PaintJar(canvas, isFull: true);
    });

    public static Picture Face(Mood mood) => Look.Paint($"star face {mood}", StarSize, StarSize, canvas =>
    {
        canvas.Cheeks(100, 124, 82, 13);
        canvas.Eyes(100, 100, 48, 16, mood);
        canvas.Mouth(100, 128, mood == Mood.Blinking ? 16 : 30, mood);
    });

    private static SKPath Shape(float x, float y, float radius) => Brush.Polygon(x, y, radius, corners: 5, inner: 0.58f, round: 0.3f);

    private static void PaintJar(SKCanvas canvas, bool isFull)
    {
        const string glass = "M88 50H292V78C350 92 368 130 368 190V330Q368 414 290 414H90Q12 414 12 330V190C12 130 30 92 88 78Z";
        canvas.Shadow(190, 410, 380);
        using var inside = Brush.Vertical(50, 414, 0x38409C, 0x4A68C4, 0x6CA4E4);
        canvas.Draw(glass, inside);
        canvas.Glow(190, 390, 170, 70, 0x90FFE9B0);
        // A heap, so that nobody takes it for the number that is wanted.
        for (var i = 0; i < (isFull ? 14 : 0); i++)
            canvas.Clay(Shape(78 + i * 89 % 230, 150 + i * 16, 62), i % 2 == 0 ? 0xFFD23Eu : 0xFFE98Au);
        using var rim = Brush.Stroke(0xC4E8FF, 12);
        canvas.Draw(glass, rim);
        using var gleam = Brush.Stroke(0x80FFFFFF, 18);
        canvas.Draw("M86 118Q48 138 48 200V262M48 298V304", gleam);
        canvas.Clay(Brush.Rounded(84, 54, 296, 86, 14), 0xFF6F9E);
        canvas.Clay(Brush.Rounded(66, 6, 314, 60, 27), 0xFFB648);
        using var opening = Brush.Fill(0x6A3C58);
        canvas.DrawOval(190, 23, 96, 10, opening);
        canvas.Clay(Brush.Path("M280 76L232 52Q218 82 236 112ZM280 76L326 48Q344 78 328 108Z"), 0xFF6F9E);
        canvas.Clay(Brush.Oval(280, 78, 15, 15), 0xFF9DBE);
    }
}
