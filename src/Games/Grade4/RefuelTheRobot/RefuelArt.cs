using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The inside of the robot. One factor is red, the other yellow, wherever they stand.</summary>
static class RefuelArt
{
    private const int Width = 1080, Height = 1920;

    public static Tint TintOfA => Tint.Red;

    public static Tint TintOfB => Tint.Yellow;

    /// <summary>"14 × 13" in both colours.</summary>
    public static string Factors(AreaModel model) => $"[E0414F]{model.A.Whole}[-] × [C98A00]{model.B.Whole}[-]";

    /// <summary>A wall of plates, with pipes at its sides.</summary>
    public static Picture Compartment => Look.Paint("robot's compartment", Width, Height, canvas =>
    {
        using (var wall = Brush.Vertical(0, Height, 0x8FA6DC, 0x6C80C2))
            canvas.DrawRect(0, 0, Width, Height, wall);
        using (var joint = Brush.Stroke(0x405064A8, 8))
            for (var y = 420; y < Height; y += 380)
                canvas.DrawLine(0, y, Width, y, joint);
        foreach (var x in new[] { 22, Width - 22 })
        {
            canvas.Limb($"M{x} -20V{Height + 20}", 30, 0xB9C8F0);
            for (var y = 300; y < Height; y += 380)
                canvas.Clay(Brush.Rounded(x - 26, y, x + 26, y + 44, 12), 0xFFC24A, 6);
        }
    }, sharpest: 1);

    public static Picture Shutter => Look.Paint("robot's shutter", Width, Height, canvas =>
    {
        using (var face = Brush.Vertical(0, Height, 0xC6D2F5, 0x93A6DE))
            canvas.DrawRect(0, 0, Width, Height, face);
        using (var slat = Brush.Stroke(0x70506AB0, 14))
            for (var y = 90; y < Height; y += 120)
                canvas.DrawLine(0, y, Width, y, slat);
        canvas.Clay(Brush.Rounded(190, 400, 890, 1060, 120), 0x5A6CB8, 22);
        using var glass = Brush.Vertical(440, 1020, 0x2B3474, 0x3D4A96);
        canvas.DrawRoundRect(SKRect.Create(230, 440, 620, 580), 90, 90, glass);
        // A fuel gauge that stands at nothing.
        using (var scale = Brush.Stroke(0x8FE3FF, 22))
            canvas.Draw("M340 850A200 200 0 0 1 740 850", scale);
        canvas.Limb("M540 850L380 750", 24, 0xFF6B6B);
        canvas.Clay(Brush.Oval(540, 850, 34, 34), 0xFFC24A, 8);
    }, sharpest: 1);

    public static Picture Fuel => Look.Paint("robot's fuel", 120, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(40, 4, 80, 30, 8), Tint.Orange.Lower, 5);
        canvas.Clay(Brush.Rounded(8, 22, 112, 126, 26), Tint.Green.Lower, 10);
        canvas.Clay(Brush.Path("M60 40C76 66 84 76 82 90A22 22 0 0 1 38 90C36 76 44 66 60 40Z"), 0xFFF6C0, 4);
    });

    public static Picture NoFuel => Look.Paint("robot's empty fuel", 120, 130, canvas =>
    {
        using var edge = Brush.Stroke(0x90FFFFFF, 7);
        edge.PathEffect = SKPathEffect.CreateDash([16, 12], 0);
        canvas.DrawRoundRect(SKRect.Create(10, 24, 100, 100), 24, 24, edge);
    });
}
