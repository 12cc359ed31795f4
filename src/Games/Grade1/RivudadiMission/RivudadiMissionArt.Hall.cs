using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RivudadiMission;

// The guarded hall and its furniture.
static partial class RivudadiMissionArt
{
    /// <summary>Its middle has neither joints nor beams: a child would count them in place of cases.</summary>
    public static Picture Hall => Look.Paint("guarded hall", 1080, 1920, canvas =>
    {
        const float floor = 1580, dado = 1330;
        using (var wall = Brush.Vertical(0, floor, 0x181347, 0x281E6E, 0x372886, 0x48329A))
            canvas.DrawRect(0, 0, 1080, floor, wall);
        using (var paper = Brush.Fill(Color.White.WithAlpha(0.035f)))
            for (var x = 30; x < 1080; x += 80)
                canvas.DrawRect(x, 0, 40, dado, paper);
        canvas.Clay(Brush.Rounded(-40, dado, 1120, floor + 20, 0), 0x30237C, 10);
        canvas.Clay(Brush.Rounded(-40, dado - 12, 1120, dado + 12, 6), 0x6552BE);

        // A tall niche in the moonlight, before which the dark agent can be seen.
        canvas.Clay(Brush.Rounded(338, -100, 742, floor + 100, 0), 0x6552BE, 8);
        using (var niche = Brush.Vertical(0, floor, 0x5A78DC, 0x4C62CE, 0x3C48B0, 0x303690, 0x2A2C7C))
            canvas.DrawRect(360, 0, 360, floor, niche);
        canvas.Glow(540, 330, 230, 330, 0x90BFE0FF);
        foreach (var x in (float[])[-44, 1028])
        {
            canvas.Clay(Brush.Rounded(x, -40, x + 96, floor, 10), 0x5644B0, 16);
            canvas.Clay(Brush.Rounded(x - 14, floor - 70, x + 110, floor + 10, 12), 0x6552BE);
        }
        foreach (var (from, to) in new[] { (56f, 338f), (1024f, 742f) })
        {
            Laser(canvas, from, 830, to, 900);
            Laser(canvas, from, 900, to, 830);
        }

        using (var ground = Brush.Vertical(floor, 1920, 0x3B2C86, 0x7250B8, 0x8A5CC4))
            canvas.DrawRect(0, floor, 1080, 1920 - floor, ground);
        using (var joint = Brush.Stroke(0x50201858, 4))
            for (var i = -6; i <= 6; i++)
                canvas.DrawLine(540 + (i + 0.5f) * 130, floor, 540 + (i + 0.5f) * 330, 1920, joint);
        canvas.Glow(540, floor + 66, 300, 56, 0x707FE8FF);
    }, sharpest: 1);

    public static Picture Frame => Look.Paint("painting", 160, 180, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 158, 178, 18), 0x8A6AB8, 6);
        using var ground = Brush.Radial(80, 80, 110, 0x40338E, 0x1E1858);
        canvas.DrawRoundRect(18, 18, 124, 144, 8, 8, ground);
    });

    /// <summary>Where the case waits.</summary>
    public static Picture Niche => Look.Paint("case's niche", 196, 196, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 194, 194, 48), 0xD5DAF6, 8);
        using var ground = Brush.Vertical(16, 180, 0x1D2049, 0x333A80);
        canvas.DrawRoundRect(16, 16, 164, 164, 36, 36, ground);
    });

    public static Picture Halo => Look.Paint("case's halo", 300, 300, canvas =>
    {
        canvas.Glow(150, 150, 150, 150, 0xE0FFE98A);
        using var ring = Brush.Stroke(0xFFF6C8, 6);
        canvas.DrawCircle(150, 150, 68, ring);
    });

    public static Picture Projector => Look.Paint("projector", 190, 50, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 14, 186, 48, 17), 0x9AA4D8);
        canvas.Clay(Brush.Oval(95, 17, 76, 14), 0x9FF0FF, 4);
    });

    public static Picture Beam => Look.Paint("projector's beam", 140, 256, canvas =>
    {
        using var light = Brush.Vertical(0, 256, 0x607FE8FF, 0x207FE8FF, 0x809FF0FF);
        light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6);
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
