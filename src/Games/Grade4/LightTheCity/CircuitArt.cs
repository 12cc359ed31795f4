using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>The board with its bulbs and arrows.</summary>
static class CircuitArt
{
    public const int PinSize = 96;

    private static readonly Color Off = 0xB9C6E6, Lit = 0xFFFBDC;

    public static Picture Board(float size) => Look.Paint($"circuit board {size}", size, size, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, size, size, 64), 0x2B4A8E, 16);
        canvas.Clay(Brush.Rounded(24, 22, size - 24, size - 34, 46), 0x1F3570, 6, strength: 0.4f);
        foreach (var (x, y) in new[] { (46, 44), (size - 46, 44), (46, size - 56), (size - 46, size - 56) })
            canvas.Clay(Brush.Oval(x, y, 11, 11), 0x8FA4DC, 4);
    }, sharpest: 1);

    /// <summary>Covers the board between two questions.</summary>
    public static Picture Lid(float size) => Look.Paint($"circuit lid {size}", size, size, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, size, size, 64), 0x5A78C8, 16);
        canvas.Clay(Brush.Rounded(60, 56, size - 60, size - 70, 44), 0x6C8CDC, 8, strength: 0.5f);
        canvas.Translate(size / 2 - 150, size / 2 - 190);
        canvas.Clay(Brush.Path("M190 0L20 210H130L90 370L280 140H160Z"), Tint.Yellow.Lower, 14);
    }, sharpest: 1);

    public static Picture Bulb(bool isLit) => Look.Paint($"circuit bulb {isLit}", PinSize, PinSize, canvas =>
    {
        const float middle = PinSize / 2f;
        canvas.Clay(Brush.Oval(middle, middle, 46, 46), 0x47609F, 6);
        canvas.Clay(Brush.Oval(middle, middle - 2, 35, 35), isLit ? Lit : Off, 8);
    });

    /// <param name="x">Where it points: 1 is to the right, −1 to the left.</param>
    /// <param name="y">1 is down.</param>
    public static Picture Arrow(int x, int y, bool isLit) => Look.Paint($"circuit arrow {x} {y} {isLit}", PinSize, PinSize, canvas =>
    {
        var turn = SKMatrix.CreateRotation(MathF.Atan2(y, x), PinSize / 2f, PinSize / 2f);
        var arrow = Brush.Path("M10 36H44V12L90 48L44 84V60H10Z");
        arrow.Transform(turn);
        canvas.Clay(arrow, isLit ? Lit : Off, 8);
    });

    /// <summary>Light that goes on behind an arrow, to the right.</summary>
    public static Picture Ray => Look.Paint("circuit ray", 90, 60, canvas =>
    {
        using var light = Brush.Radial(0, 30, 90, 0xFFFFE98A, 0x01FFE98A);
        canvas.Draw("M0 18L90 0V60L0 42Z", light);
    });
}
