using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

// The guarded hall and its furniture.
static partial class SpyDropArt
{
    private const float HallFloor = 1580, NicheLeft = 276, NicheRight = 804;

    private static readonly Color Stone = 0x7662CE;

    private static Color[] Lamplight => [0xFFB25A, 0xFFDC8E, 0xFFE6A4, 0xFFCB72, 0xF5A050];

    /// <summary>Its middle has neither joints nor beams: a child would count them in place of cases.</summary>
    public static Picture Hall => Look.Paint("guarded hall", 1080, 1920, canvas =>
    {
        Walls(canvas);
        MoonWindow(canvas);
        foreach (var (from, to) in new[] { (40f, NicheLeft - 24), (1040f, NicheRight + 24) })
        {
            Laser(canvas, from, 1270, to, 1310);
            Laser(canvas, from, 1310, to, 1270);
        }
        LitNiche(canvas);
        using (var ground = Brush.Vertical(HallFloor, 1920, 0x5A3C96, 0x8A5CB8, 0x9A68C4))
            canvas.DrawRect(0, HallFloor, 1080, 1920 - HallFloor, ground);
        using var spill = Brush.Vertical(HallFloor, 1920, 0xE0FFC070, 0x01FFC070);
        canvas.Draw($"M{NicheLeft} {HallFloor}H{NicheRight}L1080 1920H0Z", spill);
    }, sharpest: 1);

    /// <summary>Long cloth on a rod, dim like the wall: nothing to take or to tap.</summary>
    public static Picture Banner => Look.Paint("banner", 150, 240, canvas =>
    {
        using var cloth = Brush.Vertical(10, 240, 0x8A3C8E, 0x6A2E84);
        canvas.Draw("M18 12H132V236L75 196L18 236Z", cloth);
        using var hem = Brush.Stroke(0x70FFC070, 3);
        canvas.Draw("M28 20V216L75 183L122 216V20", hem);
        canvas.Limb("M8 12H142", 10, 0xA8784E);
    });

    /// <summary>Where the case waits.</summary>
    public static Picture Shelf => Look.Paint("shelf", 190, 70, canvas =>
    {
        canvas.Limb("M44 16V58L70 16M146 16V58L120 16", 9, 0xA8683A);
        canvas.Clay(Brush.Rounded(2, 0, 188, 22, 10), Land.Wood, 5);
    });

    public static Picture Halo => Look.Paint("halo", 300, 260, canvas =>
    {
        canvas.Glow(150, 130, 150, 130, 0xFFFFF3B8);
        canvas.Glow(150, 130, 120, 96, 0xFFFFFFFF);
    });

    public static Picture Projector => Look.Paint("projector", 190, 50, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 14, 186, 48, 17), 0x9AA4D8);
        canvas.Clay(Brush.Oval(95, 17, 76, 14), 0x9FF0FF, 4);
    });

    public static Picture Beam => Look.Paint("projector's beam", 140, 256, canvas =>
    {
        using var light = Brush.Vertical(0, 256, 0xB0FFFFFF, 0x60E0F8FF, 0xD09FF0FF).Blurred(6);
        canvas.Draw("M34-20H106L128 276H12Z", light);
    });

    public static Picture AlarmLamp(bool lit) => Look.Paint($"alarm lamp {lit}", 120, 120, canvas =>
    {
        if (lit)
            canvas.Glow(60, 56, 60, 56, 0xD0FF3B4E);
        canvas.Clay(Brush.Path("M30 90V56C30 20 90 20 90 56V90Z"), lit ? 0xFF4A5Eu : 0x7E3A52u);
        canvas.Shine(48, 48, 24, 11, lit ? 0.9f : 0.35f, -50);
        canvas.Clay(Brush.Rounded(18, 84, 102, 110, 10), 0x5D6288);
    });

    /// <summary>The alarm reddens the edges and leaves the middle to be seen.</summary>
    public static Picture RedLight => Look.Paint("red light", 1080, 1920, canvas =>
    {
        using var light = Brush.Radial(540, 960, 1100, 0x10FF2E4A, 0x40FF2E4A, 0xA0FF2E4A);
        canvas.DrawRect(0, 0, 1080, 1920, light);
    }, sharpest: 0.25f);

    private static void Walls(SKCanvas canvas)
    {
        const float dado = 1360;
        using (var wall = Brush.Vertical(0, HallFloor, 0x241C66, 0x352A88, 0x46349C, 0x583CA8))
            canvas.DrawRect(0, 0, 1080, HallFloor, wall);
        using (var paper = Brush.Fill(Color.White.WithAlpha(0.035f)))
            for (var x = 30; x < 1080; x += 80)
                canvas.DrawRect(x, 0, 40, dado, paper);
        canvas.Clay(Brush.Rounded(-40, dado, 1120, HallFloor + 20, 0), 0x402E90, 10);
        canvas.Clay(Brush.Rounded(-40, dado - 12, 1120, dado + 12, 6), Stone);
    }

    private static void MoonWindow(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M60 500V340A96 96 0 0 1 252 340V500Z"), Stone, 8);
        using var night = Brush.Vertical(260, 490, 0x141450, 0x2C4AA8);
        canvas.Draw("M76 484V340A80 80 0 0 1 236 340V484Z", night);
        canvas.Clay(Brush.Path("M166 304A52 52 0 1 0 206 380A44 44 0 0 1 166 304Z"), 0xFFF0B0, 4);
        foreach (var (x, y) in new[] { (204, 326), (106, 438), (192, 448) })
            canvas.Clay(Brush.Polygon(x, y, 10, 4, 0.4f), 0xFFF0B0, 1);
    }

    private static void LitNiche(SKCanvas canvas)
    {
        const float frame = 24;
        canvas.Glow(540, 900, 520, 1000, 0x90FF9A50);
        canvas.Clay(Brush.Rounded(NicheLeft - frame, -100, NicheRight + frame, HallFloor + 100, 0), 0xD98238, 10);
        using var light = Brush.Vertical(0, HallFloor, Lamplight);
        canvas.DrawRect(NicheLeft, 0, NicheRight - NicheLeft, HallFloor, light);
        canvas.Glow(540, 800, 220, 760, 0x90FFFBE0);
    }

    private static void Laser(SKCanvas canvas, float x, float y, float endX, float endY)
    {
        Color red = 0xFF4A6A;
        foreach (var (width, strength) in new[] { (16f, 0.12f), (4f, 0.6f) })
        {
            using var pen = Brush.Stroke(red.WithAlpha(strength), width);
            canvas.DrawLine(x, y, endX, endY, pen);
        }
        canvas.Clay(Brush.Oval(x, y, 10, 10), red);
        canvas.Clay(Brush.Oval(endX, endY, 10, 10), red);
    }
}
