using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>What the explorer counts with.</summary>
static class GearArt
{
    public static Picture Book => Look.Paint("explorer's book", 650, 272, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 18, 646, 266, 26), 0xE8608C);
        canvas.Clay(Brush.Path("M560 230H596V271L578 259L560 271Z"), 0xFFD04A, 3);
        foreach (var side in (int[])[-1, 1])
        {
            var (spine, edge, bow) = (325, 325 + side * 300, 325 + side * 130);
            canvas.Clay(Brush.Path($"M{spine} 34Q{bow} 6 {edge} 24V248Q{bow} 234 {spine} 254Z"), 0xEAD8B0, 3);
            canvas.Clay(Brush.Path($"M{spine} 22Q{bow} -8 {edge - side * 6} 10V236Q{bow} 222 {spine} 246Z"), 0xFFFAEA, 6, 0.5f);
        }
        using var wire = Brush.Stroke(0xB08A5A, 7);
        for (var y = 56; y < 230; y += 40)
            canvas.Draw($"M309 {y}q16-14 32 0", wire);
    });

    public static Picture Log => Look.Paint("counting log", 1000, 124, canvas =>
    {
        canvas.Clay(Brush.Rounded(8, 6, 980, 118, 44), 0xB87C4C);
        using var grain = Brush.Stroke(0x40603818, 4);
        canvas.Draw("M36 44h26M30 70h28M120 18h160M420 108h200M640 16h170", grain);
        canvas.Clay(Brush.Oval(966, 62, 28, 55), 0xF2D09C, 4);
        canvas.DrawOval(966, 62, 16, 34, grain);
        canvas.DrawOval(966, 62, 6, 14, grain);
    });

    public static Picture Pebble => Look.Paint("number pebble", 82, 86, canvas =>
        canvas.Clay(Brush.Oval(41, 43, 39, 41), 0xFFF8E8, 5, 0.6f));

    /// <summary>A magnifying glass, with its glass in the picture's middle.</summary>
    public static Picture Lens => Look.Paint("explorer's lens", 190, 190, canvas =>
    {
        canvas.Limb("M130 136L162 172", 26, 0x7A4A9C);
        using var glass = Brush.Fill(0x38FFE04A);
        canvas.DrawCircle(95, 95, 46, glass);
        canvas.Limb("M45 95A50 50 0 0 1 145 95A50 50 0 0 1 45 95Z", 16, 0xFF5FA0);
    });

    /// <summary>Lies under a creature that is counted.</summary>
    public static Picture SunSpot => Look.Paint("counted spot", 220, 72, canvas =>
    {
        canvas.Clay(Brush.Oval(110, 36, 106, 33), 0xFF6FAC, 4);
        canvas.Clay(Brush.Oval(110, 33, 92, 24), 0xFFF6D0, 3, 0.4f);
    });

    public static Picture PhotoFrame => Look.Paint("photo frame", 1070, 860, canvas =>
    {
        using var edge = Brush.Stroke(0x40304050, 40);
        canvas.Draw("M22 25H1048V837H22Z", edge);
        using var paper = Brush.Stroke(Color.White, 34);
        canvas.Draw("M22 22H1048V834H22Z", paper);
        foreach (var (x, y, across, down) in new[] { (2, 2, 1, 1), (1068, 2, -1, 1), (2, 856, 1, -1), (1068, 856, -1, -1) })
            canvas.Clay(Brush.Path($"M{x} {y}h{across * 110}L{x} {y + down * 110}Z"), 0xFF6FAC, 5);
    });
}
