using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>The jeweller, her table and what lies on it.</summary>
static class FlashArt
{
    public const int CardWidth = 480, CardHeight = 420, TableHeight = 1110, MostDots = 20;

    private const int ClothWidth = 1040, ClothHeight = 920;

    private static readonly Color Gold = 0xFFC93C, Wood = 0xE9B07A, Velvet = 0xCBBBF7;

    public static Cast.Creature Jeweller { get; } = Animals.Mouse with
    {
        Name = "mouse jeweller",
        Suit = 0x3DA5A0,
        Chest = canvas =>
        {
            canvas.Limb("M112 240Q150 316 188 240", 7, Gold);
            canvas.Clay(Brush.Polygon(150, 292, 22, 6), 0xFF6FA6, 5);
        },
        Front = canvas =>
        {
            // A magnifying glass before one eye.
            using var rim = Brush.Stroke(0x6B4A2E, 9);
            using var glass = Brush.Fill(0x40BFF2FF);
            canvas.DrawCircle(196, 138, 40, glass);
            canvas.DrawCircle(196, 138, 40, rim);
        },
    };

    public static Picture Table => Look.Paint("gem table", 1140, TableHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(-30, 4, 1170, TableHeight + 60, 20), Wood, 14);
        canvas.Clay(Brush.Rounded(30, 44, 1110, TableHeight + 60, 40), Velvet, 8);
        using var seam = Brush.Stroke(Gold, 7);
        canvas.DrawRoundRect(48, 62, 1044, TableHeight + 60, 28, 28, seam);
    });

    public static Picture Card(Tint tint) => Look.Paint($"gem card {tint.Lower}", CardWidth, CardHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, CardWidth - 2, CardHeight - 2, 50), tint.Lower, 12);
        canvas.Clay(Brush.Rounded(16, 14, CardWidth - 16, CardHeight - 24, 38), 0xFFFDF7, 4);
    });

    public static Picture Gem(Tint tint) => Look.Paint($"cut gem {tint.Lower}", 136, 122, canvas =>
    {
        const string outline = "M36 6H100Q106 6 110 11L130 40Q134 46 129 52L75 114Q68 121 61 114L7 52Q2 46 6 40L26 11Q30 6 36 6Z";
        canvas.Clay(Brush.Path(outline), tint.Lower, 8);
        using (var table = Brush.Fill(0x70FFFFFF))
            canvas.Draw("M40 14H96L104 40H32Z", table);
        using var edges = Brush.Stroke(0x90FFFFFF, 4);
        canvas.Draw("M12 44H124M32 44L68 108L104 44", edges);
    });

    /// <summary>In frames of ten, so that a child sees how much is missing to ten, or how far a number goes beyond it.</summary>
    public static Picture Dots(int count, Tint tint)
    {
        const int inRow = 5, inFrame = 2 * inRow, pitch = 48, gap = 14, radius = 20;
        var frames = count > inFrame ? 2 : 1;
        return Look.Paint($"{count} dots {tint.Lower}", inRow * pitch, frames * (2 * pitch + gap) - gap, canvas =>
        {
            using var dot = Brush.Fill(tint.Lower);
            using var free = Brush.Fill(tint.Lower.WithAlpha(0.16f));
            for (var i = 0; i < frames * inFrame; i++)
                canvas.DrawCircle((i % inRow + 0.5f) * pitch, (i / inRow + 0.5f) * pitch + i / inFrame * gap, radius, i < count ? dot : free);
        });
    }

    /// <summary>The places for the gems are <see cref="Socket"/>.</summary>
    public static Picture CrownBody => Look.Paint("flash crown", 520, 300, canvas =>
    {
        const string left = "M40 250L16 92Q14 74 30 84L124 148L190 44Q198 34 206 44L260 120";
        const string right = "L314 44Q322 34 330 44L396 148L490 84Q506 74 504 92L480 250Z";
        canvas.Clay(Brush.Path(left + right), Gold, 16);
        foreach (var (x, y) in new[] { (22, 78), (198, 32), (322, 32), (498, 78) })
            canvas.Clay(Brush.Oval(x, y, 20, 20), 0xFFE38A, 5);
        canvas.Clay(Brush.Rounded(30, 160, 490, 284, 40), 0xF2AE22, 10);
        for (var i = 0; i < NumberRun.Length; i++)
            using (var hollow = Brush.Fill(0xB0704A12))
                canvas.DrawOval(260 + Socket(i), 220, 48, 44, hollow);
    });

    public static Picture Cushion => Look.Paint("crown cushion", 560, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M20 30Q280 4 540 30Q556 66 540 98Q280 112 20 98Q4 66 20 30Z"), 0xF0709E, 14);
        foreach (var x in (int[])[20, 540])
            canvas.Clay(Brush.Oval(x, 66, 16, 16), Gold, 4);
    });

    public static Picture Cloth => Look.Paint("gem cloth", ClothWidth, ClothHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, ClothWidth - 4, ClothHeight - 4, 60), 0x7F62D9, 16);
        using var thread = Brush.Stroke(Gold, 9);
        canvas.DrawRoundRect(34, 34, ClothWidth - 68, ClothHeight - 68, 40, 40, thread);
        for (var y = 150; y < ClothHeight - 60; y += 155)
            for (var x = y % 2 == 0 ? 140 : 235; x < ClothWidth - 80; x += 190)
                canvas.Clay(Brush.Polygon(x, y, 26, 4, inner: 0.45f), 0xA78FF0, 3);
    });

    /// <summary>How far a gem's place is from the crown's middle.</summary>
    public static float Socket(int place) => (place - (NumberRun.Length - 1) / 2f) * 108;
}
