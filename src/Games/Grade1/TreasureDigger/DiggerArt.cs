using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>The digger, the ground that it drives over, and what lies in it.</summary>
static class DiggerArt
{
    public const int SoilWidth = 840, FinestGem = 12;

    /// <summary>The soil's picture reaches so far above the ground.</summary>
    public const int SoilRim = 16;

    public static readonly Color Chalk = 0xFFF6E4, Earth = 0xB87848;

    private static readonly Color Yellow = 0xFFBE26, Orange = 0xFF8A2A, Steel = 0x8E9AC0, Rubber = 0x46426E;
    private static readonly Color[] GemColors = [0xFF5C8A, 0x38C4F4, 0xB070F8, 0xFFB830];

    public static Picture Body => Look.Paint("digger body", 460, 320, canvas =>
    {
        canvas.Limb("M42 110V30Q42 16 26 14", 20, Steel);
        canvas.Clay(Brush.Rounded(140, 200, 360, 250, 12), Steel);
        canvas.Clay(Brush.Path("M14 110Q14 72 54 72H330Q396 72 416 140L426 190Q428 218 396 218H44Q14 218 14 188Z"), Yellow);
        canvas.Shine(86, 92, 60, 10, turned: 0);
        using var slots = Brush.Stroke(0xC9781A, 11);
        canvas.Draw("M52 128H126M52 154H126M52 180H126", slots);
        canvas.Clay(Brush.Oval(400, 158, 20, 25), 0xFFFBD8);
        canvas.Clay(Brush.Rounded(50, 228, 440, 318, 45), Rubber);
        for (var wheel = 0; wheel < 5; wheel++)
            Bolt(canvas, 97 + wheel * 74, 273, wheel is 0 or 4 ? 32 : 25);
    });

    /// <summary>From the body's joint at (40, 230) up to the elbow.</summary>
    public static Picture Boom => Look.Paint("digger boom", 200, 270, canvas =>
    {
        canvas.Limb("M84 226L128 90", 16, Steel);
        canvas.Clay(Brush.Thick("M40 230Q56 90 160 40", 56), Orange);
        Bolt(canvas, 160, 40, 24);
    });

    /// <summary>From the elbow at (60, 40) down to the bucket.</summary>
    public static Picture Stick => Look.Paint("digger stick", 200, 380, canvas =>
    {
        canvas.Clay(Brush.Thick("M60 40L130 230", 44), Yellow);
        canvas.Limb("M36 336L12 326M58 352L30 352", 16, Chalk);
        canvas.Clay(Brush.Path("M104 226Q186 222 190 296Q188 368 110 366L40 356Q26 340 44 326Q92 300 104 226Z"), Steel);
        Bolt(canvas, 132, 240, 19);
    });

    /// <summary>A piece of ground. Several can stand side by side without a seam.</summary>
    public static Picture Soil => Look.Paint("digger soil", SoilWidth + 2, 840, canvas =>
    {
        (int Top, Color Color)[] layers = [(SoilRim, 0xF6CF8E), (52, Earth), (340, 0xA5663C), (560, 0x925634), (720, 0x80482E)];
        foreach (var (top, color) in layers)
        {
            var swing = top == SoilRim ? 0 : 20;
            using var paint = Brush.Fill(color);
            canvas.Draw($"M-419 {top}q105 {swing} 210 0t210 0t210 0t210 0t210 0t210 0t210 0V850H-419Z", paint);
        }
        var dice = new Random(196);
        for (var pebble = 0; pebble < 44; pebble++)
        {
            using var paint = Brush.Fill(pebble % 2 == 0 ? 0x30FFE8C0u : 0x28401808u);
            var size = dice.Next(7, 20);
            canvas.DrawOval(dice.Next(30, SoilWidth - 30), dice.Next(80, 820), size * 1.3f, size, paint);
        }
        canvas.Clay(Brush.Oval(330, 32, 22, 13), 0xE2B070);
        canvas.Clay(Brush.Oval(700, 34, 14, 9), 0xE2B070);
        canvas.Limb("M20 770L100 744M12 760L26 784M94 732L108 756", 17, 0xD8B48C);
    }, sharpest: 1);

    public static Picture Sign => Look.Paint("digger sign", 170, 140, canvas =>
    {
        canvas.Clay(Brush.Rounded(3, 3, 167, 137, 32), 0xE8A860);
        using var face = Brush.Fill(0xFFFBF0);
        canvas.DrawRoundRect(13, 12, 144, 110, 24, 24, face);
    });

    public static Picture Pointer => Look.Paint("digger pointer", 90, 80, canvas =>
        canvas.Clay(Brush.Path("M16 6H74Q88 8 81 22L53 70Q45 80 37 70L9 22Q2 8 16 6Z"), 0x38B4F4));

    public static Picture Hop => Look.Paint("digger hop", SignRow.signOffsetX, 88, canvas =>
    {
        const string arc = "M9 80Q105-58 201 80";
        using SKPaint rim = Brush.Stroke(0xB85A10, 17), ink = Brush.Stroke(0xFFC83A, 11);
        canvas.Draw(arc, rim);
        canvas.Draw(arc, ink);
    });

    public static Picture Flag => Look.Paint("digger flag", 130, 200, canvas =>
    {
        canvas.Clay(Brush.Path("M20 16Q70 20 124 52Q70 84 20 92Z"), 0xFF4F5E);
        canvas.Limb("M18 192V16", 13, Chalk);
        canvas.Clay(Brush.Oval(18, 14, 12, 12), Yellow);
    });

    public static Picture Pit => Look.Paint("digger pit", 280, 290, canvas =>
    {
        using var dark = Brush.Vertical(0, 290, 0x74401F, 0x3C1E14);
        canvas.Draw("M0 8H280Q256 30 258 90Q272 150 250 210Q230 284 140 286Q50 284 30 210Q8 150 22 90Q24 30 0 8Z", dark);
    });

    public static Picture Heap => Look.Paint("digger heap", 300, 140, canvas =>
    {
        canvas.Clay(Brush.Path("M4 136Q30 70 84 54Q110 4 160 8Q210 12 228 62Q280 80 296 136Z"), Earth);
        canvas.Clay(Brush.Oval(110, 92, 18, 13), 0xE2B070);
        canvas.Clay(Brush.Oval(190, 70, 13, 10), 0xE2B070);
    });

    public static Picture Boot => Look.Paint("digger boot", 200, 190, canvas =>
    {
        canvas.Clay(Brush.Path("M22 20H112V80Q188 84 192 138V164H16Z"), 0xFFCB3D);
        canvas.Clay(Brush.Rounded(12, 6, 122, 36, 14), 0xFFF2C0);
        canvas.Clay(Brush.Rounded(12, 156, 196, 184, 13), Rubber);
        canvas.Clay(Brush.Rounded(42, 84, 88, 130, 23), Orange);
    });

    public static Picture Wish => Look.Paint("digger wish", 360, 300, canvas =>
    {
        canvas.Clay(Brush.Oval(220, 124, 134, 118), 0xFFFFFF, strength: 0.4f);
        canvas.Clay(Brush.Oval(66, 186, 24, 22), 0xFFFFFF, strength: 0.4f);
        canvas.Clay(Brush.Oval(18, 204, 14, 13), 0xFFFFFF, strength: 0.4f);
    });

    /// <summary>Points to the right; a leap has two heads.</summary>
    public static Picture Arrow(bool leaps) => Look.Paint($"digger arrow {leaps}", 100, 100, canvas =>
    {
        using var ink = Brush.Stroke(Color.White, 18);
        canvas.Draw(leaps ? "M16 18L46 50L16 82M56 18L86 50L56 82" : "M12 50H82M52 18L84 50L52 82", ink);
    });

    /// <summary>Fifteen of them, three to a cut: each cut has a facet more than the one before.</summary>
    public static Picture Gem(int index) => Look.Paint($"digger gem {index}", 340, 340, canvas =>
    {
        const int top = 48, girdle = 132, tip = 322;
        var (facets, color) = (2 + index / 3, GemColors[index % GemColors.Length]);
        for (var facet = 0; facet < facets; facet++)
        {
            var light = 0.25f - 0.4f * facet / facets + (facet % 2 == 0 ? 0.08f : -0.08f);
            using SKPaint crown = Brush.Fill(color.Shade(light + 0.3f)), point = Brush.Fill(color.Shade(light - 0.08f));
            var edge = $"M{X(facet, 324)} {girdle}H{X(facet + 1, 324)}";
            canvas.Draw($"{edge}L{X(facet + 1, 190)} {top}H{X(facet, 190)}Z", crown);
            canvas.Draw($"{edge}L170 {tip}Z", point);
        }
        using var rim = Brush.Stroke(color.Shade(-0.4f), 9);
        canvas.Draw($"M75 {top}H265L332 {girdle}L170 {tip}L8 {girdle}Z", rim);
        canvas.Shine(96, 92, 34, 12, turned: -50);

        int X(int facet, int width) => 170 - width / 2 + width * facet / facets;
    });

    private static void Bolt(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Clay(Brush.Oval(x, y, radius, radius), 0xC4CCE8);
        canvas.Clay(Brush.Oval(x, y, radius * 0.4f, radius * 0.4f), Orange);
    }
}
