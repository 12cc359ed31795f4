using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The bakery: its chefs, its table and its two machines.</summary>
static class KitchenArt
{
    private const int TableWidth = 1420, TableHeight = 1040, TableTop = 610, Check = 71;
    private static readonly Color Wood = 0xD99456, Steel = 0xC9D2E6;

    public static Place Bakery => Backdrops.Kitchen(3).With("bunting", land => land.Bunting(215, 70));

    /// <summary>A family of pigs, one for each level.</summary>
    public static Cast.Creature[] Chefs { get; } =
        [.. new Color[] { 0xFFFFFF, 0xFFD04A, 0x5CC8F5, 0xFF8A4A, 0xA57CF2 }.Select(Chef)];

    public static Picture Table => Look.Paint("baking table", TableWidth, TableHeight, canvas =>
    {
        foreach (var x in (float[])[90, 1010])
        {
            canvas.Shadow(x + 10, TableHeight - 24, 200);
            canvas.Clay(Brush.Rounded(x - 36, TableTop, x + 56, TableHeight - 20, 26), Wood);
        }
        PaintCloth(canvas);
        PaintMat(canvas, 750, 290);
        PaintRollingPin(canvas);
    });

    public static Picture Barrel => Look.Paint("apple barrel", 320, 310, canvas =>
    {
        canvas.Shadow(160, 280, 300);
        canvas.Clay(Brush.Path("M44 50Q0 160 44 266Q160 312 276 266Q320 160 276 50Z"), Wood);
        using var seam = Brush.Stroke(0x40603010, 4);
        canvas.Draw("M92 70Q70 170 92 278M160 76V286M228 70Q250 170 228 278", seam);
        canvas.Limb("M32 98Q160 140 288 98", 17, Steel);
        canvas.Limb("M34 234Q160 280 286 234", 17, Steel);
        canvas.Clay(Brush.Oval(160, 52, 120, 38), Wood.Shade(0.25f), 8);
        using var dark = Brush.Vertical(26, 80, 0x40220F, 0x7A4622);
        canvas.DrawOval(160, 52, 98, 25, dark);
        canvas.Eyes(160, 164, gap: 84, radius: 24, Mood.Happy);
        canvas.Mouth(160, 202, width: 54, Mood.Happy);
        canvas.Cheeks(160, 198, gap: 160, radius: 18);
    });

    /// <summary>Its tail points left, to the chef.</summary>
    public static Picture Bubble => Look.Paint("chef's wish", 400, 240, canvas => canvas.Clay(
        Brush.Path("M100 8H330Q392 8 392 70V166Q392 228 330 228H100Q48 228 42 178L4 160L40 126V70Q40 8 100 8Z"),
        Color.White, 10, strength: 0.5f));

    public static Picture Arrow => Look.Paint("recipe arrow", 150, 120, canvas =>
    {
        const string outline = "M14 42H78V14L136 60L78 106V78H14Z";
        using var rim = Brush.Stroke(Color.White, 20);
        canvas.Draw(outline, rim);
        canvas.Clay(Brush.Path(outline), Tint.Orange.Lower, 6);
    });

    /// <summary>It glows while it cheers.</summary>
    public static Picture Oven(Mood mood) => Look.Paint($"{mood} oven", 700, 860, canvas =>
    {
        Color enamel = 0xFF8AB0;
        canvas.Clay(Brush.Rounded(470, 20, 570, 130, 10), Steel);
        canvas.Clay(Brush.Rounded(450, 4, 590, 44, 18), Steel);
        foreach (var x in (float[])[70, 510])
            canvas.Clay(Brush.Rounded(x, 760, x + 120, 850, 30), 0x6C7090);
        canvas.Clay(Brush.Rounded(6, 84, 694, 812, 96), enamel, 26);
        canvas.Shine(90, 140, 44, 16);
        canvas.Eyes(350, 200, gap: 170, radius: 48, mood);
        canvas.Mouth(350, 268, width: 110, mood);
        canvas.Cheeks(350, 262, gap: 320, radius: 34, 0xF0507E);
        foreach (var x in (float[])[92, 608])
        {
            canvas.Clay(Brush.Oval(x, 250, 40, 40), 0xFFE070);
            canvas.Limb($"M{x} 250l14-22", 10, 0x8A5630);
        }
        canvas.Clay(Brush.Rounded(60, 350, 640, 760, 60), 0xFFF6EC, 14);
        canvas.Limb("M170 398H530", 28, Steel);
        using var fire = mood == Mood.Cheering ? Brush.Vertical(446, 720, 0xF2502E, 0xFFE45A) : Brush.Vertical(446, 720, 0x4A3050, 0xA85A48);
        canvas.DrawRoundRect(104, 446, 492, 272, 44, 44, fire);
        canvas.Clay(Brush.Path("M190 626Q350 470 510 626Z"), Tint.Orange.Upper);
        canvas.Clay(Brush.Path("M164 618H536L500 694H200Z"), 0x2FB8B0);
        canvas.Shine(170, 496, 44, 12, 0.5f);
    });

    private static Cast.Creature Chef(Color jacket, int index) => Animals.Pig.Wearing(Hat.Chef) with
    {
        Name = $"baker {index}",
        Suit = jacket,
        Chest = canvas => canvas.Clay(Brush.Path("M104 246H196L150 304Z"), Tint.Red.Lower),
    };

    private static void PaintCloth(SKCanvas canvas)
    {
        const int hem = TableTop + 120;
        var scallops = string.Concat(Enumerable.Repeat($"q-{Check} 70-{2 * Check} 0", TableWidth / (2 * Check)));
        using var cloth = Brush.Path($"M0 0H{TableWidth}V{hem}{scallops}Z");
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        canvas.DrawColor(new SKColor(0xFFFFFBF2));
        using var stripe = Brush.Fill(0x4058A8F0);
        for (var at = 0; at < TableWidth; at += 2 * Check)
        {
            canvas.DrawRect(at, 0, Check, TableHeight, stripe);
            canvas.DrawRect(0, at, TableWidth, Check, stripe);
        }
        using var fold = Brush.Vertical(TableTop, hem + 40, 0x5A30508C, 0x2230508C);
        canvas.DrawRect(0, TableTop + 18, TableWidth, TableHeight, fold);
        using var farEdge = Brush.Vertical(0, 40, 0x5030508C, 0x0130508C);
        canvas.DrawRect(0, 0, TableWidth, 40, farEdge);
        canvas.Restore();
    }

    private static void PaintRollingPin(SKCanvas canvas)
    {
        canvas.Glow(1160, 400, 110, 200, 0xF0FFFFFF);
        canvas.Limb("M1190 200L1140 560", 26, Wood.Shade(0.1f));
        canvas.Limb("M1178 286L1152 474", 66, Wood.Shade(0.45f));
    }

    /// <summary>A woven mat for the hot dish.</summary>
    private static void PaintMat(SKCanvas canvas, float x, float y)
    {
        const int radius = 260, coil = 32;
        canvas.Clay(Brush.Oval(x, y, radius, radius), 0xF3D9A0, 8, strength: 0.6f);
        using var seam = Brush.Stroke(0x60C89450, 6);
        for (var ring = coil; ring < radius - coil / 2; ring += coil)
            canvas.DrawCircle(x, y, ring, seam);
    }
}
