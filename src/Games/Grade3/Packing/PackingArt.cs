using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>The factory's line: what stands on the belt, what fills it and what covers it.</summary>
static class PackingArt
{
    public const int JarWidth = 440, JarHeight = 786, JuiceWidth = 412, Rim = 14;
    public const int ScaleWidth = 620, ScaleHeight = 300, DialY = 46, DialRadius = 180;
    public const int BoxWidth = 920, BoxHeight = 400, BoxWall = 26, OrangeSize = 190;
    public const int DeskHeight = 262, TubeHeight = 170, ButtonX = 238;

    public static readonly Color Juice = 0xFFA51E;

    private static readonly Color Steel = 0xC9D3EA, Slate = 0x59608F, Card = 0xE3AE72, Cream = 0xFFF4DC, Leaf = 0x58B947, Mesh = 0xE5484D;

    public static Cast.Creature Packer { get; } = Animals.Bear.Wearing(Hat.Cap) with { Name = "bear packer", Suit = 0x2FA7A0 };

    public static Cast.Creature Grower { get; } = Animals.Monkey.Wearing(Hat.Straw) with { Name = "monkey grower", Suit = 0x5E8F3A };

    /// <summary>Behind the juice.</summary>
    public static Picture JarBack => Look.Paint("packing jar back", JarWidth, JarHeight, canvas =>
    {
        using var glass = Brush.Fill(0x78E2F4FF);
        canvas.DrawRoundRect(SKRect.Create(7, 7, JarWidth - 14, JarHeight - 14), 34, 34, glass);
    });

    /// <summary>The glass with its scale: a mark for every twentieth, a longer one for every tenth.</summary>
    public static Picture Jar => Look.Paint("packing jar", JarWidth, JarHeight, canvas =>
    {
        const int marks = 20, bottom = JarHeight - Rim;
        using var edge = Brush.Stroke(0xF0FFFFFF, Rim);
        using var outline = Brush.Stroke(0xFF6C8FB8, 5);
        canvas.Draw(Outline(inset: 7), edge);
        canvas.Draw(Outline(inset: 15), outline);
        using var ink = Brush.Stroke(0x4A4670, 7);
        for (var mark = 1; mark <= marks; mark++)
        {
            var y = bottom - mark * JuiceGame.FullHeight / marks;
            canvas.DrawLine(JarWidth - 20 - (mark % 10 == 0 ? 130 : mark % 2 == 0 ? 90 : 46), y, JarWidth - 20, y, ink);
        }
        canvas.Shine(54, 250, 12, 150, 0.6f, 0);

        // Open at the top.
        static string Outline(int inset)
        {
            const int corner = 40;
            var (right, floor) = (JarWidth - inset, JarHeight - inset);
            var (wall, ground) = (JarHeight - corner, JarWidth - corner);
            return $"M{inset} 10V{wall}Q{inset} {floor} {corner} {floor}H{ground}Q{right} {floor} {right} {wall}V10";
        }
    });

    public static Picture Tap(Tint tint) => Look.Paint($"packing tap {tint.Name}", 170, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(50, 0, 120, 118, 12), Steel, 8);
        canvas.Clay(Brush.Rounded(36, 92, 134, 128, 14), tint.Lower, 6);
        canvas.Clay(Brush.Rounded(6, 28, 164, 74, 22), tint.Upper, 8);
    });

    /// <summary>Oranges fall out of it.</summary>
    public static Picture Chute(Tint tint) => Look.Paint($"packing chute {tint.Name}", 236, 130, canvas =>
    {
        canvas.Clay(Brush.Path("M30 0H206V84H30Z"), Steel, 10);
        canvas.Clay(Brush.Rounded(6, 70, 230, 126, 22), tint.Upper, 8);
    });

    /// <summary>Comes up under the container to empty it.</summary>
    public static Picture Drain => Look.Paint("packing drain", 210, TubeHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(50, 20, 160, TubeHeight + 30, 10), Steel, 10);
        canvas.Clay(Brush.Rounded(72, 44, 138, TubeHeight + 30, 8), 0xE9F2FF, 4);
        canvas.Clay(Brush.Rounded(6, 4, 204, 44, 18), 0xFFC93C, 8);
    });

    /// <summary>The controls stand on it.</summary>
    public static Picture Desk => Look.Paint("packing desk", 1140, DeskHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 1136, DeskHeight - 4, 26), 0x3E8F96, 14);
        canvas.Clay(Brush.Rounded(40, 20, 1100, DeskHeight - 24, 30), 0x9ADAD2, 6);
        // The wells from which the buttons rise.
        foreach (var x in (int[])[570 - ButtonX, 570 + ButtonX])
            canvas.Clay(Brush.Rounded(x - 216, 42, x + 216, DeskHeight - 48, 60), 0x6FBFBC, 4);
    });

    public static Picture Scale => Look.Paint("packing scale", ScaleWidth, ScaleHeight, canvas =>
    {
        const int middle = ScaleWidth / 2, marks = 20, dialY = ScaleHeight - DialY, face = DialRadius + 14;
        canvas.Clay(Brush.Rounded(middle - 40, 0, middle + 40, 80, 8), Steel, 6);
        canvas.Clay(Brush.Rounded(4, 34, ScaleWidth - 4, ScaleHeight - 4, 56), 0xF5705E, 14);
        canvas.Clay(Brush.Path($"M{middle - face} {dialY + 14}A{face} {face} 0 0 1 {middle + face} {dialY + 14}Z"), Cream, 4);
        using var ink = Brush.Stroke(0x4A4670, 6);
        for (var mark = 0; mark <= marks; mark++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI * mark / marks);
            var inner = DialRadius - (mark % 10 == 0 ? 48 : mark % 2 == 0 ? 34 : 18);
            canvas.DrawLine(middle - inner * cosine, dialY - inner * sine, middle - DialRadius * cosine, dialY - DialRadius * sine, ink);
        }
    });

    /// <summary>Points to the left from its right end, the dial's middle.</summary>
    public static Picture Needle => Look.Paint("packing needle", 320, 50, canvas =>
    {
        canvas.Clay(Brush.Path("M4 25L160 14V36Z"), 0xE5484D, 4);
        canvas.Clay(Brush.Oval(160, 25, 22, 22), 0x4A4670, 6);
    });

    /// <summary>The box's back, and what stands before the oranges.</summary>
    public static Picture BoxBack => Look.Paint("orange box back", BoxWidth, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(8, 8, BoxWidth - 8, BoxHeight, 14), Card.Shade(-0.22f), 8);
        using var seam = Brush.Stroke(0x30FFFFFF, 6);
        canvas.Draw($"M30 {BoxHeight / 3}H{BoxWidth - 30}M30 {2 * BoxHeight / 3}H{BoxWidth - 30}", seam);
    });

    public static Picture BoxFront => Look.Paint("orange box front", BoxWidth, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, BoxWall, BoxHeight - 4, 10), Card, 8);
        canvas.Clay(Brush.Rounded(BoxWidth - BoxWall, 2, BoxWidth - 2, BoxHeight - 4, 10), Card, 8);
        canvas.Clay(Brush.Rounded(2, BoxHeight - BoxWall - 8, BoxWidth - 2, BoxHeight - 2, 10), Card, 8);
    });

    public static Picture Orange => Look.Paint("weighed orange", OrangeSize, OrangeSize, canvas =>
    {
        canvas.Clay(Brush.Oval(OrangeSize / 2, OrangeSize / 2, OrangeSize / 2 - 2, OrangeSize / 2 - 2), 0xFFA027, 14);
        canvas.Clay(Brush.Path("M95 26Q112 0 146 12Q134 40 95 26Z"), Leaf, 4);
    });

    /// <summary>What weighs so many grams: no orange weighs a pound, so that is a net full of them.</summary>
    /// <param name="hasTag">A net has one where its mass is written on it.</param>
    public static Picture Fruits(int grams, bool hasTag = true) => grams < 450 ? Orange : Net(hasTag);

    private static Picture Net(bool hasTag) => Look.Paint($"net of oranges {hasTag}", OrangeSize, OrangeSize, canvas =>
    {
        const float middle = OrangeSize / 2, radius = OrangeSize / 2 - 3, fruit = 30;
        canvas.Clay(Brush.Path($"M{middle - 9} 26L{middle - 26} 2H{middle + 26}L{middle + 9} 26Z"), Mesh, 4);
        canvas.Clay(Brush.Oval(middle, middle + 6, radius, radius - 6), 0xC96A12, 8);
        using var sack = Brush.Oval(middle, middle + 6, radius, radius - 6);
        canvas.Save();
        canvas.ClipPath(sack, antialias: true);
        foreach (var (x, y) in new (float, float)[] { (50, 52), (95, 40), (140, 52), (28, 98), (162, 98), (72, 90), (118, 90), (50, 148), (95, 158), (140, 148) })
            canvas.Clay(Brush.Oval(x, y, fruit, fruit), 0xFFA027, 7);
        using var thread = Brush.Stroke(Mesh, 3);
        for (var x = -OrangeSize; x < OrangeSize; x += 24)
            canvas.Draw($"M{x} 0L{x + OrangeSize} {OrangeSize}M{x + OrangeSize} 0L{x} {OrangeSize}", thread);
        canvas.Restore();
        if (hasTag)
            canvas.Clay(Brush.Rounded(4, 44, OrangeSize - 4, 162, 16), Cream, 5);
    });

    /// <summary>Large enough to cover the container. Through its window the juice and the scale are seen.</summary>
    public static Picture Package(int width, int height, bool hasWindow = false) =>
        Look.Paint($"package {width} {hasWindow}", width, height, canvas =>
        {
            using var window = Brush.Rounded(width - 230, 104, width - 60, height - 24, 30);
            canvas.Save();
            if (hasWindow)
                canvas.ClipPath(window, SKClipOperation.Difference, antialias: true);
            canvas.Clay(Brush.Path($"M40 90L80 6H{width - 80}L{width - 40} 90Z"), Cream.Shade(-0.1f), 10);
            canvas.Clay(Brush.Rounded(4, 80, width - 4, height - 4, 26), Cream, 16);
            canvas.Clay(Brush.Rounded(4, height - 190, width - 4, height - 60, 2), 0xFFC65C, 4);
            Fruit(canvas, hasWindow ? 168 : width / 2f, height * 0.38f, hasWindow ? 130 : width * 0.29f);
            canvas.Restore();
            using var rim = Brush.Stroke(Cream.Shade(-0.25f), 10);
            if (hasWindow)
                canvas.DrawPath(window, rim);
        });

    /// <summary>A roller door before the line.</summary>
    public static Picture Shutter(int width, int height) => Look.Paint("packing shutter", width, height, canvas =>
    {
        const int slat = 74;
        canvas.Clay(Brush.Rounded(4, 4, width - 4, height - 4, 30), Slate, 10);
        for (var y = 24; y + slat < height; y += slat)
            canvas.Clay(Brush.Rounded(24, y, width - 24, y + slat - 6, 12), 0xF7B267, 8);
        Fruit(canvas, width / 2f, height / 2f, 170);
    });

    private static void Fruit(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Clay(Brush.Oval(x, y, radius, radius), 0xFF932A, 14);
        canvas.Clay(Brush.Oval(x, y, radius * 0.84f, radius * 0.84f), 0xFFE3A3, 4);
        using var flesh = Brush.Fill(0xFFB03B);
        const int pieces = 8;
        for (var piece = 0; piece < pieces; piece++)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(360f * piece / pieces);
            var (tip, far, half) = (radius * 0.1f, radius * 0.72f, radius * 0.24f);
            canvas.Draw(FormattableString.Invariant($"M0 {tip}L{half} {far * 0.9f}Q0 {far * 1.12f} {-half} {far * 0.9f}Z"), flesh);
            canvas.Restore();
        }
    }
}
