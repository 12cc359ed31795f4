using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>A thing for each unit, in the size of which children think with it. All stand on the lower edge of their picture.</summary>
static class UnitArt
{
    public const int Width = 264, Height = 288;

    /// <summary>Everything is drawn on a field of 220 × 240.</summary>
    private const float Scale = 1.2f;

    public static Picture Of(string unit) => Look.Paint($"unit {unit}", Width, Height, canvas =>
    {
        canvas.Scale(Scale);
        canvas.Shadow(110, 232, 170);
        Action paint = unit switch
        {
            "m" => () => Ruler(canvas, 0xFF9C4A, 50, 214, 10),
            "cm" => () => Ruler(canvas, 0xFFD84A, 46, 110, 5),
            "yd" => () => Ruler(canvas, 0xC98A54, 62, 204, 3),
            "in" => () => Ruler(canvas, 0x5FB8F5, 56, 110, 4),
            "km" => () => Signpost(canvas),
            "ft" => () => Foot(canvas),
            "g" => () => Feather(canvas),
            "kg" => () => Weight(canvas),
            "mℓ" => () => Dropper(canvas),
            "ℓ" => () => Pail(canvas),
            "pt" => () => Bottle(canvas, 70, 130, 0xFF9CC4),
            "q" => () => Bottle(canvas, 96, 172, 0x8CE070),
            _ => () => Bottle(canvas, 140, 216, 0x7FC8F0),
        };
        paint();
    });

    public static Picture Dust => Look.Paint("dust heap", Width, Height, canvas =>
    {
        canvas.Scale(Scale);
        canvas.Shadow(110, 232, 200);
        canvas.Clay(Brush.Path("M12 234C30 180 70 190 84 160C104 130 140 150 146 176C176 176 200 200 208 234Z"), 0x9A93A8);
        foreach (var (x, y) in new[] { (60, 214), (104, 190), (150, 212) })
            canvas.Clay(Brush.Oval(x, y, 12, 9), 0x7C748A, 3);
    });

    private static void Ruler(SKCanvas canvas, Color color, int width, int height, int parts)
    {
        var (left, top) = (110 - width / 2f, 234 - height);
        canvas.Clay(Brush.Rounded(left, top, left + width, 234, 10), color);
        using var tick = Brush.Stroke(0x4A3A5E, 6);
        for (var i = 1; i < parts; i++)
            canvas.Draw($"M{left + 6} {top + height * i / (float)parts}H{left + width * 0.55f}", tick);
    }

    private static void Signpost(SKCanvas canvas)
    {
        canvas.Limb("M110 226V40", 18, 0xB9C6E8);
        canvas.Clay(Brush.Path("M22 44H168L204 86L168 128H22Z"), 0x35A85A, 12);
        using var road = Brush.Stroke(Color.White, 10);
        canvas.Draw("M50 86H82M102 86H134", road);
    }

    /// <summary>A foot in a sock and a shoe, for the unit "foot".</summary>
    private static void Foot(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(40, 50, 120, 180, 16), 0xF4F8FF, 8);
        canvas.Clay(Brush.Rounded(34, 40, 126, 84, 18), 0x5FB8F5, 8);
        canvas.Clay(Brush.Path("M30 138Q80 122 128 138L146 166Q208 172 212 222H26Z"), 0xF0606A, 10);
        canvas.Clay(Brush.Rounded(18, 208, 216, 234, 13), 0xFFF4DC, 6);
        canvas.Limb("M112 158L138 146M126 176L152 164", 9, Color.White);
    }

    private static void Feather(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M60 214C40 120 100 40 184 30C196 110 150 190 60 214Z"), 0xB98CF5);
        using var quill = Brush.Stroke(Color.White, 8);
        canvas.Draw("M44 232Q90 130 166 52M92 160L84 120M92 160L134 160M120 116L116 82M120 116L156 114", quill);
    }

    private static void Weight(SKCanvas canvas)
    {
        using (var ring = Brush.Stroke(0x8A94C0, 18))
            canvas.DrawCircle(110, 74, 30, ring);
        canvas.Clay(Brush.Path("M66 100H154Q164 100 168 112L196 214Q200 234 180 234H40Q20 234 24 214L52 112Q56 100 66 100Z"), 0x5A6698);
    }

    private static void Dropper(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M92 130H128V180L114 204H106L92 180Z"), 0xDDF2FF, 6);
        canvas.Clay(Brush.Path("M96 150H124V178L113 198H107L96 178Z"), 0x4FB4F5, 3);
        canvas.Clay(Brush.Rounded(82, 112, 138, 134, 10), 0x8A94C0);
        canvas.Clay(Brush.Oval(110, 84, 24, 36), 0xF0606A);
        canvas.Clay(Brush.Path("M110 206Q126 224 118 232Q110 238 102 232Q94 224 110 206Z"), 0x4FB4F5, 3);
    }

    private static void Pail(SKCanvas canvas)
    {
        using (var handle = Brush.Stroke(0x8A94C0, 10))
            canvas.Draw("M36 104Q110 0 184 104", handle);
        canvas.Clay(Brush.Path("M28 104H192L172 224Q170 234 158 234H62Q50 234 48 224Z"), 0x3FB8C8);
        canvas.Clay(Brush.Oval(110, 104, 84, 20), 0xB8ECFF, 6);
    }

    private static void Bottle(SKCanvas canvas, float width, float height, Color juice)
    {
        var (left, right, top) = (110 - width / 2, 110 + width / 2, 234 - height);
        var shoulder = top + height * 0.36f;
        canvas.Clay(Brush.Rounded(110 - width * 0.22f, top, 110 + width * 0.22f, shoulder, 8), 0xEAF6FF);
        canvas.Clay(Brush.Rounded(left, shoulder - 10, right, 234, width * 0.22f), juice);
        canvas.Clay(Brush.Rounded(110 - width * 0.27f, top - 4, 110 + width * 0.27f, top + height * 0.11f, 6), 0xF0606A);
        canvas.Shine(left + width * 0.24f, shoulder + 24, width * 0.12f, height * 0.1f, 0.5f, 0);
    }
}
