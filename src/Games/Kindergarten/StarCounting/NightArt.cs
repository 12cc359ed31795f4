using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>A winter evening under a huge moon. Its sky has no stars: every star is one to count.</summary>
static class NightArt
{
    private static readonly Color Night = 0x1E2468, Violet = 0x4A3C9C, Lamplight = 0xFFD978;

    public static Place Moonrise => new("moonrise", 1, land =>
    {
        var (middle, moonY) = (land.Width / 2 + StarCountingScene.JarX, land.Height * 0.83f);
        land.Sky(0x151A52, 0x1A1F5E, Night, 0x2C2F84, 0x3A3690, Violet, 0x8C54A8, 0xFFA08C, 0xFFC890, 0xFFC890);
        land.Haze(land.Width * 0.2f, land.Height * 0.3f, 420, 3, 0x2840B8D8, 0x285A62E0);
        land.Haze(land.Width * 0.85f, land.Height * 0.42f, 420, 3, 0x288A5AE0, 0x2466A8E8);
        foreach (var (x, y, size) in new[] { (0.04f, 0.27f, 1.1f), (0.97f, 0.36f, 1.3f), (0.1f, 0.53f, 1.4f) })
            Wisp(land.Canvas, land.Width * x, land.Height * y, size, 0x30B8B0FF);
        Moon(land.Canvas, middle, moonY);
        Wisp(land.Canvas, land.Width * 0.88f, land.Height * 0.72f, 1.1f, 0xB0FFC8D8);
        land.Hills(land.Height * 0.79f, 26, 0xC8A8E8, 0x9488DC);
        foreach (var (x, y, size) in new[] { (0.03f, 0.815f, 0.9f), (0.27f, 0.81f, 0.5f), (0.72f, 0.81f, 0.5f), (0.99f, 0.815f, 0.8f) })
            Fir(land.Canvas, land.Width * x, land.Height * y, size);
        land.Hills(land.Height * 0.83f, 10, 0xFFF0F0, 0xA8A4EC);
        land.Canvas.Glow(middle, land.Height * 0.86f, 520, 110, 0x90FFD890);
        Cottage(land.Canvas, 125, land.Height - 50);
        Fir(land.Canvas, land.Width - 170, land.Height - 60, 0.6f);
        Fir(land.Canvas, land.Width - 70, land.Height - 24, 0.85f);
    });

    /// <summary>It bears the counter.</summary>
    public static Picture Sign => Look.Paint("counter sign", 260, 360, canvas =>
    {
        canvas.Shadow(130, 346, 170);
        canvas.Clay(Brush.Rounded(108, 200, 152, 348, 12), 0xB87848);
        canvas.Clay(Brush.Rounded(4, 12, 256, 236, 48), 0xE09A58);
        canvas.Clay(Brush.Rounded(22, 30, 238, 218, 34), 0xFFF8E8, 3);
        canvas.Clay(Brush.Path("M6 50Q0 4 60 4H200Q260 4 254 50Q236 56 224 36Q200 50 180 30H90Q66 52 44 36Q28 60 6 50Z"), 0xFAFAFF, 4);
    });

    /// <summary>Soft enough to be shown at thrice its size.</summary>
    public static Picture Cloud => Look.Paint("night cloud", 500, 500, canvas =>
    {
        (int, int, Color)[] rows = [(100, 3, 0x7468C8), (190, 4, 0x8C7CD8), (290, 4, 0xAC94E4), (370, 3, 0xD0B0EC)];
        foreach (var (y, puffs, color) in rows)
            for (var i = 0; i < puffs; i++)
            {
                var top = y + i % 2 * 22;
                using var puff = Brush.Vertical(top - 70, top + 80, color.Shade(0.3f), color, color.Shade(-0.08f));
                canvas.DrawCircle(250 + (i - (puffs - 1) / 2f) * 104, top + 6, 82, puff);
            }
        canvas.Cheeks(250, 352, 110, 18);
        canvas.Eyes(250, 326, 74, 20, Mood.Blinking, Violet);
        canvas.Mouth(250, 358, 36, Mood.Happy, Violet);
    });

    /// <summary>Curtains of light, painted small as the cloud is.</summary>
    public static Picture Aurora => Look.Paint("aurora", 600, 400, canvas =>
    {
        foreach (var (hem, phase, color) in new (int, float, Color)[] { (150, 0, 0x5AF0C8), (235, 2.2f, 0x70C8FF), (320, 4, 0xFF9AD8) })
            for (var x = 0; x <= 600; x += 9)
            {
                var (y, height) = (hem + 38 * MathF.Sin(x / 70f + phase), 56 + 14 * MathF.Sin(x / 13f + phase));
                canvas.Glow(x, y - height / 2, 22, height, color.WithAlpha(0.4f));
            }
    });

    /// <summary>A piece of the sky, for stars on a card.</summary>
    public static Picture Patch(int width, int height) => Look.Paint("patch of night", width, height, canvas =>
    {
        using var sky = Brush.Vertical(0, height, Night, Violet);
        canvas.DrawRoundRect(0, 0, width, height, 50, 50, sky);
    });

    private static void Moon(SKCanvas canvas, float x, float y)
    {
        const float radius = 330;
        canvas.Glow(x, y, 760, 520, 0xC0FFC070);
        using var disc = Brush.Radial(x - 40, y - 90, radius * 1.3f, 0xFFFBE0, 0xFFEDB0, 0xFFC870);
        canvas.DrawCircle(x, y, radius, disc);
        using var crater = Brush.Fill(0x38F0A850);
        foreach (var (across, down, size) in new[] { (-240, -120, 36), (-150, -240, 24), (200, -190, 32), (272, -100, 20), (70, -285, 18) })
            canvas.DrawCircle(x + across, y + down, size, crater);
        canvas.Cheeks(x, y - 120, 250, 40);
        canvas.Eyes(x, y - 180, 170, 44, Mood.Blinking, 0xB87848);
        canvas.Mouth(x, y - 120, 80, Mood.Happy, 0xB87848);
    }

    private static void Wisp(SKCanvas canvas, float x, float y, float size, Color color) => At(canvas, x, y, size, () =>
    {
        using var paint = Brush.Vertical(-70, 30, color, color.WithAlpha(color.A * 0.3f));
        canvas.Draw("M-130 30a34 34 0 0 1 6-66a52 52 0 0 1 92-22a44 44 0 0 1 80 14a38 38 0 0 1 62 22a26 26 0 0 1 10 52Z", paint);
    });

    private static void Fir(SKCanvas canvas, float x, float y, float size) => At(canvas, x, y, size, () =>
    {
        canvas.Clay(Brush.Rounded(-12, -40, 12, 0, 4), 0x70507C);
        foreach (var (foot, half) in new[] { (-26, 84), (-84, 66), (-138, 48) })
        {
            canvas.Clay(Brush.Path($"M0 {foot - 104}L{half} {foot - 8}Q0 {foot + 16} {-half} {foot - 8}Z"), 0x4C8CA8, strength: 0.6f);
            canvas.Limb($"M{10 - half} {foot - 10}Q0 {foot + 8} {half - 10} {foot - 10}", 12, 0xF0ECFF);
        }
    });

    private static void Cottage(SKCanvas canvas, float x, float y) => At(canvas, x, y, 0.9f, () =>
    {
        canvas.Glow(0, 0, 170, 44, 0xC0FFD890);
        canvas.Clay(Brush.Rounded(36, -190, 66, -120, 6), 0xB8607C);
        canvas.Clay(Brush.Path("M-84 0V-100L0-170L84-100V0Z"), 0xD8848C, strength: 0.6f);
        canvas.Limb("M-98-94L0-174L98-94", 28, 0xFAF6FF);
        canvas.Clay(Brush.Path("M12 0V-52a24 24 0 0 1 48 0V0Z"), 0x80507C);
        canvas.Glow(-36, -56, 56, 56, Lamplight);
        canvas.Clay(Brush.Rounded(-58, -78, -14, -34, 10), Lamplight, 2);
        canvas.Clay(Brush.Oval(0, -116, 14, 14), Lamplight, 2);
    });

    private static void At(SKCanvas canvas, float x, float y, float size, Action paint)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        paint();
        canvas.Restore();
    }
}
