using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>What the characters stand on, and what is weighed and poured.</summary>
static class PropArt
{
    public const int BeamHeight = 500, BeamReach = 290, PanHeight = 62, StallHeight = 420;

    private static readonly Color Wood = 0xE0A468, Brass = 0xFFC23D, Steel = 0x6E7FC8;

    public static Picture Podium(Color color) => Look.Paint($"podium {color.ToSkia()}", 1000, 190, canvas =>
    {
        canvas.Clay(Brush.Path("M20 66V116C20 204 980 204 980 116V66Z"), color.Shade(-0.15f), 10);
        canvas.Clay(Brush.Oval(500, 68, 480, 62), color.Shade(0.45f), 8);
        for (var i = -3; i <= 3; i++)
            canvas.Clay(Brush.Oval(500 + i * 130, 155 - i * i * 2.8f, 11, 11), 0xFFF6E4);
    });

    /// <summary>Three steps lead from the child's hand up to the podium, each wider than the one above.</summary>
    public static Picture Steps => Look.Paint("podium steps", 960, 380, canvas =>
    {
        for (var i = 2; i >= 0; i--)
        {
            var (inset, top) = (140 - i * 65, 10 + i * 90);
            canvas.Clay(Brush.Rounded(inset, top, 960 - inset, top + 150, 40), 0xFFF3E0, 12);
            canvas.Clay(Brush.Rounded(330 - i * 20, top + 8, 630 + i * 20, top + 142, 14), 0xF0607A, 8);
        }
    });

    public static Picture Carpet => Look.Paint("show carpet", 880, 60, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 4, 878, 56, 24), 0xF0607A, 6);
        using var hem = Brush.Stroke(0xFFD98A, 4);
        canvas.DrawRoundRect(14, 13, 852, 34, 16, 16, hem);
    });

    /// <summary>A walkway on two posts; its deck is 30 below the upper edge.</summary>
    public static Picture Walkway => Look.Paint("walkway", 1000, 460, canvas =>
    {
        canvas.BothSides(() => canvas.Limb("M50 60V440M50 170L160 70", 26, Wood.Shade(0.15f)), 500);
        canvas.Clay(Brush.Rounded(6, 14, 994, 84, 26), Wood);
    });

    public static Picture HeightChart => Look.Paint("height chart", 130, 900, canvas =>
    {
        canvas.Clay(Brush.Rounded(22, 50, 108, 896, 18), 0xFFF6E4, 6);
        Color[] bands = [0xFFB3BD, 0xFFDC8A, 0xA8DCF8, 0xD4B8FA];
        for (var i = 0; i < 8; i++)
            canvas.Clay(Brush.Rounded(32, 106 + i * 98, 98, 196 + i * 98, 10), bands[i % bands.Length], 3);
        canvas.Clay(Brush.Polygon(65, 56, 56, 5, 0.55f, 0.3f), Brass);
    });

    public static Picture BalanceStand => Look.Paint("balance stand", 260, BeamHeight + 40, canvas =>
    {
        canvas.Clay(Brush.Path("M106 20H154L172 490H88Z"), Steel);
        canvas.Clay(Brush.Path("M10 534Q20 462 130 460Q240 462 250 534Z"), Steel);
    });

    public static Picture Beam => Look.Paint("balance beam", 2 * BeamReach + 60, 110, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 36, 2 * BeamReach + 54, 74, 19), Brass);
        canvas.Clay(Brush.Oval(BeamReach + 30, 55, 50, 50), Brass);
        canvas.Clay(Brush.Oval(BeamReach + 30, 55, 22, 22), 0xF0607A);
    });

    /// <summary>Its middle is its joint on the beam.</summary>
    public static Picture Pan => Look.Paint("balance pan", 320, 2 * PanHeight + 16, canvas =>
    {
        canvas.Limb("M160 30V70", 26, Steel);
        canvas.Clay(Brush.Path("M6 2H314Q296 44 160 44Q24 44 6 2Z"), 0xC8D2F0);
    });

    public static Picture Bag(Color cloth) => Look.Paint($"bag {cloth.ToSkia()}", 260, 230, canvas =>
    {
        canvas.Clay(Brush.Path("M80 50L50 8Q130 22 210 8L180 50Z"), cloth.Shade(0.2f));
        canvas.Clay(Brush.Path("M80 46C10 96-4 226 70 226H190C264 226 250 96 180 46Z"), cloth);
        canvas.Limb("M76 48Q130 62 184 48", 15, 0xFFE3A8);
        canvas.Clay(Brush.Polygon(130, 146, 44, 5, 0.55f, 0.3f), 0xFFF0B0);
    });

    public static Picture Stones => Look.Paint("stones in a bag", 220, 140, canvas =>
    {
        foreach (var (x, y, size) in new[] { (108, 60, 52), (62, 98, 46), (160, 96, 48) })
            canvas.Clay(Brush.Polygon(x, y, size, 6, 1, 0.3f), 0x8A90A8);
    });

    public static Picture Feathers => Look.Paint("feathers in a bag", 220, 140, canvas =>
    {
        foreach (var (angle, color) in new (float, Color)[] { (-36, 0xFFB3D0), (36, 0xFFE08A), (0, 0xFFFFFF) })
        {
            canvas.Save();
            canvas.Translate(110, 150);
            canvas.RotateDegrees(angle);
            Feather(canvas, color);
            canvas.Restore();
        }
    });

    public static Picture Stall => Look.Paint("juice stall", 960, StallHeight + 10, canvas =>
    {
        canvas.Clay(Brush.Rounded(30, 30, 930, StallHeight + 6, 20), 0xFFD9E2, 12);
        using var stripe = Brush.Fill(0x90FFFFFF);
        for (var x = 70; x < 900; x += 126)
            canvas.DrawRect(x, 44, 63, StallHeight - 44, stripe);
        canvas.Clay(Brush.Rounded(4, 2, 956, 48, 22), Wood);
    });

    /// <summary>The glass in front of the juice, open at the top. Its middle may be stretched.</summary>
    public static Picture Tank => Look.Paint("juice tank", 160, JuicePair.Deep + 50, canvas =>
    {
        const int floor = JuicePair.Deep + 41;
        Color rim = 0x58B4F0;
        using var glass = Brush.Vertical(8, floor, 0x70A8E0FF, 0x18A8E0FF, 0x10A8E0FF);
        canvas.DrawRect(8, 12, 144, floor - 12, glass);
        using var gleam = Brush.Stroke(0xA0FFFFFF, 13);
        canvas.Draw($"M38 50V{floor - 110}M38 {floor - 80}v30", gleam);
        canvas.Limb($"M10 14V{floor - 12}q0 12 12 12H138q12 0 12-12V14", 17, rim);
        canvas.Clay(Brush.Rounded(0, 4, 160, 24, 10), rim.Shade(0.35f), 4);
    });

    public static Picture Juice => Look.Paint("juice", JuicePair.Wide, JuicePair.Deep, canvas =>
    {
        using var juice = Brush.Vertical(0, JuicePair.Deep, 0xFFB030, 0xFF8A1E, 0xF56E14);
        canvas.DrawRect(0, 0, JuicePair.Wide, JuicePair.Deep, juice);
        using var foam = Brush.Fill(0xFFDE8A);
        canvas.DrawRect(0, 0, JuicePair.Wide, 16, foam);
        for (var i = 0; i < 7; i++)
            canvas.Shine(36 + i * 41, 70 + i * 97 % 220, 12 + i % 3 * 6, 12 + i % 3 * 6, 0.5f);
    });

    public static Picture Straw => Look.Paint("straw", 90, 520, canvas =>
    {
        canvas.Limb("M14 508V74Q14 44 36 32L74 12", 17, 0xFFFFFF);
        using var stripe = Brush.Stroke(0xF0607A, 11);
        for (var y = 84; y < 500; y += 38)
            canvas.Draw($"M10 {y}l8 6", stripe);
    });

    /// <summary>Sets a raised hand off from what is behind it.</summary>
    public static Picture Halo => Look.Paint("hand halo", 160, 160, canvas =>
    {
        using var disc = Brush.Fill(0xD8FFFFFF);
        using var rim = Brush.Stroke(0xFFB020, 7);
        canvas.DrawCircle(80, 80, 75, disc);
        canvas.DrawCircle(80, 80, 75, rim);
    });

    public static Picture Dock => Look.Paint("hand dock", 340, 280, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 6, 334, 274, 110), 0x7A5BE0, 12);
        canvas.Clay(Brush.Rounded(30, 28, 310, 252, 92), 0x5840B8, 8);
    });

    public static Picture Projector => Look.Paint("projector", 200, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M30 20H170L194 84H6Z"), Steel);
        canvas.Clay(Brush.Oval(100, 22, 70, 18), 0x9FF0FF);
    });

    /// <summary>A round screen on a cone of light.</summary>
    public static Picture Hologram => Look.Paint("hologram", 290, 330, canvas =>
    {
        using var light = Brush.Vertical(160, 330, 0x309FF0FF, 0xD09FF0FF);
        canvas.Draw("M14 190L90 330H200L276 190Z", light);
        canvas.Clay(Brush.Oval(145, 145, 142, 142), 0x8FE0F8, 8);
        canvas.Clay(Brush.Oval(145, 145, 130, 130), 0xF6FDFF, 4);
    });

    public static Picture Burst => Look.Paint("clap burst", 300, 300, canvas =>
    {
        using var ray = Brush.Stroke(0xFFB020, 16);
        for (var i = 0; i < 10; i++)
        {
            canvas.Draw(i % 2 == 0 ? "M150 14V60" : "M150 36V62", ray);
            canvas.RotateDegrees(36, 150, 150);
        }
    });

    /// <summary>Stands on the origin, 146 high.</summary>
    private static void Feather(SKCanvas canvas, Color color)
    {
        canvas.Clay(Brush.Path("M0-24C-40-50-32-120 0-146C32-120 40-50 0-24Z"), color);
        using var quill = Brush.Stroke(Sketch.Deepen(color).Shade(-0.2f), 4);
        canvas.Draw("M0 0V-120M0-50l-18-18M0-50l18-18M0-80l-16-18M0-80l16-18", quill);
    }
}
