using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

static class ShopArt
{
    public const int BoothWidth = 540;

    public static readonly Color Chosen = 0xFFC93D;

    private const int Floor = 700, Ledge = 812;

    private static readonly Color Brass = 0xF5B74E, Cream = 0xFFF6E8, Rose = 0xF0568F;

    /// <summary>A rosy boutique under its awning, over a tall cupboard for the shelves.</summary>
    public static Picture Room => Look.Paint("boutique", 1080, 1920, static canvas =>
    {
        Fill(canvas, 0, Floor, 0xF7A3C3, 0xFFD5E2);
        for (var x = 30; x < 1080; x += 90)
            canvas.Line($"M{x} 0V{Floor}", 30, 0x30FFFFFF);
        Fill(canvas, Floor, Ledge, 0xD9925B, 0xF0B57A);
        Booth(canvas);
        canvas.BothSides(() => canvas.Clay(Rounded(-20, 330, 236, 352, 10), Brass, 5), 540);
        Stock(canvas);
        for (var stripe = 0; stripe < 9; stripe++)
            canvas.Clay(Path($"M{stripe * 120} -30h120V104a60 46 0 0 1-120 0Z"), stripe % 2 == 0 ? Rose : Cream, 8);
        Fill(canvas, Ledge, 1920, 0x2FA6AE, 0x1D5E8C);
        canvas.Clay(Rounded(-30, Ledge - 20, 1110, Ledge + 14, 14), Brass, 6);
    });

    /// <summary>Drawn across the whole booth.</summary>
    public static Picture Curtain => Look.Paint("booth curtain", BoothWidth, 600, static canvas =>
    {
        const int fold = BoothWidth / 6;
        for (var x = 0; x < BoothWidth; x += fold)
            canvas.Clay(Path($"M{x - 2} 0h{fold + 4}V570q-{fold / 2 + 2} 50-{fold + 4} 0Z"), x / fold % 2 == 0 ? 0x8E5BE0u : 0xA273F0u, 14);
        foreach (var (x, y) in new[] { (135, 130), (405, 190), (270, 300), (100, 420), (430, 460) })
            canvas.Clay(Polygon(x, y, 38, 5, 0.55f), 0xFFD860, 4);
    });

    public static Picture Rod => Look.Paint("booth rod", BoothWidth + 110, 60, static canvas =>
    {
        canvas.Limb($"M30 30H{BoothWidth + 80}", 24, Brass);
        canvas.BothSides(() => canvas.Clay(Oval(30, 30, 26, 26), Brass, 5), BoothWidth / 2 + 55);
    });

    public static Picture Counter => Look.Paint("shop counter", 240, 170, static canvas =>
    {
        canvas.Clay(Rounded(18, 20, 222, 166, 18), Rose, 10);
        canvas.Clay(Rounded(2, 4, 238, 40, 16), Cream, 6);
        canvas.Clay(Polygon(120, 102, 42, 5, 0.55f), 0xFFD860, 4);
    });

    /// <summary>An open-air stage under a beam of light, for choosing the first outfit. The whole row stands on its boards.</summary>
    public static Picture Catwalk => Look.Paint("catwalk", 1080, 1660, static canvas =>
    {
        const int boards = 1475;
        canvas.Clay(Rounded(-40, boards + 30, 1120, boards + 150, 20), Rose, 8);
        canvas.Clay(Rounded(-40, boards - 70, 1120, boards + 62, 20), 0xF0B57A, 8);
        for (var x = 60; x < 1080; x += 120)
            canvas.Clay(Oval(x, boards + 104, 17, 17), 0xFFF2B0, 3);
        using (var beam = Vertical(100, boards, 0x20FFF2B0, 0x80FFF2B0))
            canvas.Draw($"M480 100H600L790 {boards}H290Z", beam);
        canvas.Clay(Oval(540, boards, 260, 50), 0xFFE9A0, 8);
        canvas.BothSides(() => Drape(canvas), 540);
        for (var x = 0; x < 1080; x += 216)
        {
            canvas.Clay(Path($"M{x - 4} -30h224V100a112 84 0 0 1-224 0Z"), Rose, 12);
            canvas.Clay(Polygon(x + 108, 96, 44, 5, 0.55f), 0xFFD860, 4);
        }
    }, sharpest: 0.8f);

    /// <summary>The left half of the stage's curtain, tied back above the heads of the row.</summary>
    private static void Drape(SKCanvas canvas)
    {
        foreach (var (fold, color) in new uint[] { 0x8E5BE0, 0xA273F0, 0x8E5BE0 }.Index())
        {
            var (top, knot, hem) = (270 - fold * 90, 76 - fold * 24, 130 - fold * 44);
            canvas.Clay(Path($"M-40 0H{top}Q{top - 20} 460 {knot} 680Q{hem} 1000 {hem} 1420H-40Z"), color, 12);
        }

        canvas.Limb("M-10 690L78 672", 34, Brass);
    }

    private static void Fill(SKCanvas canvas, float top, float bottom, params Color[] colors)
    {
        using var paint = Vertical(top, bottom, colors);
        canvas.DrawRect(0, top, 1080, bottom - top, paint);
    }

    private static void Booth(SKCanvas canvas)
    {
        const int left = 540 - BoothWidth / 2, right = 540 + BoothWidth / 2;
        using (var light = Radial(540, 430, 400, 0xFFFDF0, 0xFFEDB8, 0xFFCF8E))
            canvas.DrawRect(left, 180, BoothWidth, Floor - 180, light);
        canvas.Clay(Oval(540, 752, 210, 36), Rose, 8);
        canvas.Clay(Oval(540, 749, 160, 24), 0xFFB3CF, 4);
        foreach (var x in (int[])[left, right])
            canvas.Limb($"M{x} 180V772", 26, Cream);
    }

    /// <summary>Hat boxes on the left shelf, bolts of cloth on the right one.</summary>
    private static void Stock(SKCanvas canvas)
    {
        foreach (var (x, top, width, color) in new (int, int, int, uint)[] { (24, 240, 104, 0x58BFF7), (140, 268, 80, 0xFFD860) })
        {
            canvas.Clay(Rounded(x, top, x + width, 332, 10), color, 6);
            canvas.Clay(Rounded(x - 6, top - 8, x + width + 6, top + 18, 9), Cream, 4);
        }

        foreach (var (i, color) in new uint[] { 0xA678F2, 0x5FE0BC, 0xFFA63D }.Index())
            canvas.Clay(Rounded(880 + i % 2 * 16, 298 - i * 33, 1036 + i % 2 * 16, 332 - i * 33, 16), color, 5);
    }
}
