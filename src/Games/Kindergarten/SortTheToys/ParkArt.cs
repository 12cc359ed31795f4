using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>Only toys and the signs that stand for them are red or blue, so that nothing else looks as if it had to be sorted.</summary>
static class ParkArt
{
    /// <summary>From the middle of a wagon's room down to that of its sign.</summary>
    public const int SignDrop = 292;

    private const uint Red = 0xF2384A, Blue = 0x2F86F2, Gold = 0xFFC93D, Plum = 0x8E5BE0, Teal = 0x1FB8A6;
    private const uint Pink = 0xFF8FBF, Cream = 0xFFF6E0, Ink = 0x3A2A8C;

    private const string Splash = "M-8-44C8-58 22-40 20-28C38-40 56-22 40-6C60 4 50 30 30 24C34 48 8 54 0 36"
        + "C-14 54-40 42-30 22C-56 24-58-4-38-8C-52-28-30-44-20-30C-18-36-14-40-8-44Z";

    public static Cast.Creature Carny => Animals.Bear.Wearing(Hat.Party) with { Name = "carny bear", Suit = Plum };

    public static Picture Toy(ToyKind kind, Mood mood) => Look.Paint($"{mood} {kind}", 180, 180, canvas =>
    {
        canvas.Clay(kind.IsCircle ? Brush.Oval(90, 90, 86, 86) : Brush.Rounded(9, 9, 171, 171, 12), kind.IsRed ? Red : Blue);
        canvas.Shine(50, 40, 20, 9);
        canvas.Eyes(90, 82, gap: 56, radius: 19, mood);
        canvas.Mouth(90, 120, width: 48, mood);
    });

    /// <summary>A colour without a shape, or a shape without a colour.</summary>
    public static Picture Emblem(Category category) => Look.Paint($"{category} emblem", 110, 110, canvas =>
        PaintEmblem(canvas, category, 55, 55, 1));

    /// <summary>A large, pale emblem with eyes that look out for toys of its kind.</summary>
    public static Picture Mural(Category category) => Look.Paint($"{category} mural", 400, 400, canvas =>
    {
        using var pale = Brush.Fill(0x58FFFFFF);
        canvas.SaveLayer(pale);
        canvas.Save();
        PaintEmblem(canvas, category, 200, 200, category is Category.Red or Category.Blue ? 3.2f : 3.6f);
        canvas.Restore();
        canvas.Eyes(200, 184, gap: 96, radius: 34, Mood.Happy);
        canvas.Mouth(200, 250, width: 80, Mood.Happy);
        canvas.Restore();
    });

    /// <summary>More and least are a long and a short row; the one that is meant is lit.</summary>
    public static Picture Wished(Wish wish) => Look.Paint($"wish for {wish}", 320, 240, canvas =>
    {
        if (ChoiceQuestion.Named(wish) is { } named)
        {
            PaintEmblem(canvas, named, 160, 120, 2.1f);
            return;
        }
        // One above the other: side by side they would point to a wagon.
        foreach (var (count, y, isMeant) in new[] { (5, 70, wish == Wish.More), (2, 170, wish == Wish.Least) })
        {
            if (isMeant)
                canvas.Clay(Brush.Rounded(2, y - 48, 22 + count * 59, y + 46, 36), 0xFFE27A, 8);
            for (var i = 0; i < count; i++)
                canvas.Clay(Brush.Polygon(41 + i * 59, y + 7, 36, corners: 3), isMeant ? Plum : 0xD8D5EA);
        }
    });

    public static Picture Bubble => Look.Paint("park wish", 620, 360, canvas =>
    {
        canvas.Clay(Brush.Oval(24, 180, 20, 18), 0xFFFFFF, 4);
        canvas.Clay(Brush.Oval(92, 196, 34, 30), 0xFFFFFF, 6);
        canvas.Clay(Brush.Rounded(140, 14, 610, 346, 150), 0xFFFFFF, 14);
    });

    /// <summary>The middle of the picture is that of the room for toys.</summary>
    public static Picture Wagon(bool isLeft) => Look.Paint(isLeft ? "left wagon" : "right wagon", 510, 780, canvas =>
    {
        var (coat, lining) = isLeft ? (Plum, 0xF3EAFFu) : (Teal, 0xE2FAF1u);
        canvas.Translate(255, 390);
        canvas.Shadow(0, 368, 500);
        canvas.Clay(Brush.Path("M-244 250V-200Q-244-232-212-232H-150Q0-290 150-232H212Q244-232 244-200V250Z"), coat, 14);
        canvas.Clay(Brush.Rounded(-224, -212, 224, 240, 26), lining, 10, 0.4f);
        using (var stripe = Brush.Fill(0xB0FFFFFF))
            for (var x = -198; x < 200; x += 88)
                canvas.DrawRect(x, -204, 44, 430, stripe);
        foreach (var (x, y) in new[] { (0, -238), (-60, -234), (60, -234), (-118, -226), (118, -226) })
            canvas.Clay(Brush.Oval(x, y, 11, 11), 0xFFF08A);
        canvas.Clay(Brush.Rounded(-250, 219, 250, 330, 26), coat, 14);
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(-198, 328, 52, 52), 0x5B3AA8);
            canvas.Clay(Brush.Oval(-198, 328, 38, 38), Gold);
            canvas.Clay(Brush.Polygon(-198, 328, 30, 6, 0.45f), Pink);
        }, middle: 0);
        canvas.Clay(Brush.Rounded(-168, SignDrop - 62, 168, SignDrop + 62, 36), 0xFFFFFF, 8, 0.6f);
    }, sharpest: 2);

    /// <summary>Its lower edge lies on the wagon.</summary>
    public static Picture Roof(bool hasBalloons) => Look.Paint($"wagon roof {hasBalloons}", 520, 480, canvas =>
    {
        const string canopy = "M10 440Q150 400 260 340Q370 400 510 440Q480 494 427 452Q385 496 343 452Q301 496 260 452"
            + "Q218 496 177 452Q135 496 93 452Q40 494 10 440Z";
        using var cord = Brush.Stroke(0xFFFFFF, 5);
        foreach (var (x, y, color) in hasBalloons ? new[] { (130, 160, Pink), (390, 150, Plum), (260, 90, Gold) } : [])
        {
            canvas.Draw($"M{x} {y + 70}Q{x} 290 260 350", cord);
            canvas.Clay(Brush.Oval(x, y, 68, 82), color);
            canvas.Shine(x - 24, y - 38, 18, 10);
        }
        canvas.Clay(Brush.Path(canopy), Pink, 12);
        using var outline = Brush.Path(canopy);
        canvas.ClipPath(outline, antialias: true);
        using var white = Brush.Fill(0xE0FFFFFF);
        canvas.Draw("M260 340L60 480H160ZM260 340L360 480H460Z", white);
    });

    /// <summary>The window's middle is 170 from the left.</summary>
    public static Picture Pipe => Look.Paint("toy pipe", 1100, 320, canvas =>
    {
        using (var glass = Brush.Vertical(85, 235, 0xF0FFFFFF, 0xB0E8F6FF, 0xE0FFFFFF))
            canvas.DrawRect(200, 85, 900, 150, glass);
        canvas.Limb("M200 85H1100M200 235H1100", 20, Gold);
        canvas.Clay(Brush.Path("M84 240H256L268 302Q270 316 254 316H86Q70 316 72 302Z"), Gold, 10);
        canvas.Clay(Brush.Oval(170, 160, 142, 142), Plum, 16);
        canvas.Clay(Brush.Oval(170, 160, 116, 116), Cream, 8, 0.5f);
        for (var i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
            canvas.Clay(Brush.Oval(170 + 129 * cos, 160 + 129 * sin, 9, 9), 0xFFF08A);
        }
    });

    /// <summary>The folds of a circus curtain, to be stretched over the stage.</summary>
    public static Picture Curtain => Look.Paint("circus curtain", 1200, 16, canvas =>
    {
        const int fold = 48;
        canvas.RotateDegrees(-90);
        for (var y = 0; y < 1200; y += fold)
        {
            using var cloth = Brush.Vertical(y, y + fold, 0x6A3CC0, 0xA87CF0, 0x8E5BE0, 0x6A3CC0);
            canvas.DrawRect(-20, y - 1, 24, fold + 2, cloth);
        }
    });

    public static Picture Plank => Look.Paint("seesaw plank", 290, 50, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 10, 286, 40, 15), 0xFF9A3D);
        canvas.Clay(Brush.Oval(145, 27, 21, 21), Gold);
    });

    public static Picture Post => Look.Paint("seesaw post", 130, 130, canvas => canvas.Clay(Brush.Path("M50 4H80L126 126H4Z"), Plum, 10));

    /// <summary>The bear's tall drum. Its foot is hidden by the left wagon.</summary>
    public static Picture Drum => Look.Paint("circus drum", 280, 400, canvas =>
    {
        canvas.Shadow(140, 380, 300);
        canvas.Clay(Brush.Rounded(16, 30, 264, 386, 24), Pink, 20);
        using (var zigzag = Brush.Stroke(0xFFFFFF, 10))
            canvas.Draw("M28 64L66 150L103 64L140 150L177 64L214 150L252 64", zigzag);
        canvas.Clay(Brush.Rounded(4, 8, 276, 62, 26), Gold);
    });

    private static void PaintEmblem(SKCanvas canvas, Category category, float x, float y, float scale)
    {
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using var ink = Brush.Stroke(Ink, 10);
        if (category == Category.Circles)
            canvas.DrawCircle(0, 0, 41, ink);
        else if (category == Category.Squares)
            canvas.DrawRect(-37, -37, 74, 74, ink);
        else
            canvas.Clay(Brush.Path(Splash), category == Category.Red ? Red : Blue, 6);
    }
}
