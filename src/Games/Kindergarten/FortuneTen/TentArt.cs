using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The fortune-teller's tent from within, with the fair beyond its door, and the table.</summary>
static class TentArt
{
    private const string TableTop = "M0 110Q540 -70 1080 110V1080H0Z";

    private static readonly Color Gold = 0xFFD878, Rose = 0xFF9CC0, Lilac = 0xBC94F0, Cloth = 0x52C4C4;

    public static Place Tent => new("fortune tent", 1, land =>
    {
        var canvas = land.Canvas;
        land.Sky(0x9CD8FF, 0xBFE8FF, 0xFFF4E0, 0xFFF4E0);
        canvas.Save();
        canvas.Translate((land.Width - 1080) / 2, 0);
        BigWheel(canvas, 560, 640);
        land.Shape("M-200 840Q200 740 560 810T1300 780V1000H-200Z", 0xA8E090);
        land.Shape("M-200 930H1300V1920H-200Z", 0xE8B888);
        Curtain(land);
        canvas.Save();
        canvas.Scale(-1, 1, 540, 0);
        Curtain(land);
        canvas.Restore();
        Roof(land);
        canvas.Restore();
    });

    public static Picture Table => Look.Paint("fortune table", 1080, 1080, canvas =>
    {
        using var velvet = Brush.Radial(540, 420, 820, Cloth.Shade(0.4f), Cloth.Shade(0.1f), Cloth.Shade(-0.2f));
        canvas.Draw(TableTop, velvet);
        canvas.Limb("M-20 120Q540 -66 1100 120", 16, Gold);
        Embroidery(canvas, 540, 590);
        canvas.Clay(Brush.Path("M-20 960Q540 1090 1100 960V1100H-20Z"), Lilac.Shade(-0.15f), 8);
        canvas.Limb("M-20 960Q540 1090 1100 960", 14, Gold);
        for (var x = 30; x < 1080; x += 60)
        {
            var part = (x + 20) / 1120f;
            var y = 960 + 260 * part * (1 - part);
            canvas.Clay(Brush.Path($"M{x} {y:0}l12 34q-12 12 -24 0Z"), Gold, 3);
        }
    });

    /// <summary>Darkens the table, and leaves the frog in the light.</summary>
    public static Picture TableShade => Look.Paint("fortune table shade", 1080, 1080, canvas =>
    {
        using var dark = Brush.Fill(0x1A1048);
        canvas.Draw(TableTop, dark);
    });

    /// <summary>A sun in a ring of stars.</summary>
    private static void Embroidery(SKCanvas canvas, float x, float y)
    {
        Color silk = 0x70FFF4C8;
        using var thread = Brush.Stroke(silk, 6);
        using var patch = Brush.Fill(silk);
        foreach (var radius in new[] { 110, 330, 400 })
            canvas.DrawCircle(x, y, radius, thread);
        for (var ray = 0; ray < 16; ray++)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(ray * 22.5f);
            canvas.Draw(ray % 2 == 0 ? "M-22 -130L0 -300L22 -130Z" : "M0 -135Q26 -170 0 -200T0 -260", ray % 2 == 0 ? patch : thread);
            canvas.Draw(ray % 2 == 0 ? "M0 -388Q4 -369 22 -365Q4 -361 0 -342Q-4 -361 -22 -365Q-4 -369 0 -388Z"
                : "M-8 -365l8 -8l8 8l-8 8Z", patch);
            canvas.Restore();
        }
    }

    private static void Roof(Land land)
    {
        const int stripe = 135, hem = 330;
        for (var i = -2; i < 10; i++)
        {
            var (left, color) = (i * stripe, i % 2 == 0 ? Rose : Land.Cream);
            land.Canvas.Clay(Brush.Path($"M540 -420L{left} {hem - 70}V{hem}a67 62 0 0 0 {stripe} 0V{hem - 70}Z"), color, 8);
        }
    }

    private static void Curtain(Land land)
    {
        for (var fold = 3; fold >= 0; fold--)
        {
            var (top, waist, foot) = (130 + fold * 110, 30 + fold * 24, 50 + fold * 36);
            var drape = $"M-200 300H{top}Q{top - 30} 600 {waist} 760Q{foot} 880 {foot} 1040H-200Z";
            land.Canvas.Clay(Brush.Path(drape), Lilac.Shade(fold % 2 * 0.22f), 14);
        }
        land.Canvas.Limb("M-20 740Q50 790 112 756", 20, Gold);
        land.Canvas.Limb("M70 380V470", 5, Gold);
        land.Canvas.Glow(70, 520, 110, 110, 0xA0FFF0B0);
        land.Canvas.Clay(Brush.Oval(70, 520, 40, 48), 0xFFE49C);
        land.Canvas.Clay(Brush.Rounded(48, 464, 92, 482, 8), Rose);
        land.Canvas.Clay(Brush.Rounded(48, 558, 92, 576, 8), Rose);
    }

    private static void BigWheel(SKCanvas canvas, float x, float y)
    {
        const float radius = 150;
        using var steel = Brush.Stroke(0xD0FFFFFF, 7);
        canvas.DrawCircle(x, y, radius, steel);
        canvas.Draw($"M{x - 80} {y + 220}L{x} {y}L{x + 80} {y + 220}", steel);
        Color[] cabins = [0xFFB8C8, 0xFFE098, 0xA8E4D8];
        for (var i = 0; i < 9; i++)
        {
            var (across, down) = (x + radius * MathF.Sin(i * MathF.Tau / 9), y - radius * MathF.Cos(i * MathF.Tau / 9));
            canvas.DrawLine(x, y, across, down, steel);
            canvas.Clay(Brush.Rounded(across - 22, down - 6, across + 22, down + 30, 12), cabins[i % cabins.Length], 3);
        }
    }
}
