using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>The parts, the bin, the belt and the two machines.</summary>
public static class FactoryArt
{
    public const int BeltWidth = 780, DialSize = 420, DialWindowY = 108;

    private const int PartSize = 140;

    private static readonly Color Steel = 0xC3CBEA, Dark = 0x343A6B;

    public static Tint TintOf(int kind) => kind switch { 0 => Tint.Blue, 1 => Tint.Red, _ => Tint.Yellow };

    /// <summary>A blue gear, a red magnet or a yellow nut: told apart by shape as well as by colour.</summary>
    public static Picture Part(int kind, float size = PartSize) => Look.Paint($"factory part {kind}", size, size, canvas =>
    {
        canvas.Scale(size / PartSize);
        PaintPart(canvas, kind);
    });

    public static Picture Heap => Look.Paint("heap of parts", 300, 300, canvas =>
    {
        canvas.Limb("M150 200C90 170 210 150 150 125C95 100 215 85 165 55", 14, Steel);
        canvas.Clay(Brush.Rounded(50, 190, 250, 290, 30), Tint.Grey.Lower);
        foreach (var (kind, x, y, angle) in new[] { (0, 70, 228, 10), (1, 226, 215, 50), (2, 172, 58, 20) })
            PaintPartAt(canvas, kind, x, y, scale: 0.78f, angle);
    });

    public static Picture Bin => Look.Paint("parts bin", 310, 200, canvas =>
    {
        canvas.Clay(Brush.Path("M22 30H288L262 150Q258 166 240 166H70Q52 166 48 150Z"), Tint.Orange.Lower);
        canvas.Clay(Brush.Rounded(4, 4, 306, 48, 22), Tint.Orange.Upper);
        using var arrows = Brush.Stroke(Color.White, 13);
        canvas.BothSides(() =>
        {
            canvas.Draw("M118 76L92 100L118 124M96 100H155", arrows);
            canvas.Clay(Brush.Oval(84, 168, 30, 30), Dark);
            canvas.Clay(Brush.Oval(84, 168, 12, 12), Steel);
        }, middle: 155);
    });

    /// <summary>It narrows towards the hopper, as the ways of the parts do.</summary>
    public static Picture Belt(Tint tint) => Look.Paint($"{tint.Name} factory belt", 880, 960, canvas =>
    {
        const float middle = 440, near = BeltWidth / 2f, length = FactoryFloor.BeltTop - FactoryFloor.BeltEnd;
        var far = near * FactoryFloor.Nearness(FactoryFloor.BeltTop);
        canvas.Shadow(middle, length + 150, 900);
        canvas.BothSides(() => canvas.Limb($"M90 {length}V{length + 140}", 44, Steel), middle);
        canvas.Clay(Brush.Rounded(middle - near, length - 30, middle + near, length + 50, 34), Dark);
        using var rubber = Brush.Vertical(0, length, 0x23264D, 0x4B5390, 0x6B74B4);
        canvas.Draw($"M{middle - far} 0H{middle + far}L{middle + near} {length}H{middle - near}Z", rubber);
        canvas.BothSides(() =>
        {
            canvas.Limb($"M{middle - far} 0L{middle - near} {length}", 40, tint.Upper);
            canvas.Clay(Brush.Oval(middle - near, length + 14, 44, 44), tint.Lower);
            canvas.Clay(Brush.Oval(middle - near, length + 14, 16, 16), Steel);
        }, middle);
    });

    /// <summary>Where the foreman stands, beside the belt.</summary>
    public static Picture Gantry => Look.Paint("gantry", 300, 400, canvas =>
    {
        canvas.Shadow(150, 370, 280);
        canvas.Limb("M60 70L240 200L60 330M240 70L60 200L240 330", 12, Steel);
        canvas.Limb("M56 50V360M244 50V360", 26, Steel);
        canvas.Clay(Brush.Rounded(6, 4, 294, 60, 24), Tint.Yellow.Lower);
    });

    public static Picture Hopper(Tint tint) => Look.Paint($"{tint.Name} hopper", 1080, 300, canvas =>
    {
        canvas.Limb("M-30 60H110Q150 60 150 100V130H220M1110 130H860", 56, Steel);
        canvas.Clay(Brush.Rounded(330, 200, 750, 296, 34), tint.Lip);
        canvas.Clay(Brush.Rounded(200, 6, 880, 240, 64), tint.Lower);
        canvas.Shine(290, 36, 90, 16, 0.5f, turned: -6);
        for (var x = 366; x < 740; x += 58)
            canvas.Clay(Brush.Rounded(x - 20, 252, x + 20, 282, 10), Tint.Yellow.Upper);
    });

    /// <summary>Bright green, or dark red with a cross for a part that was missed.</summary>
    public static Picture Lamp(bool isMissed) => Look.Paint($"miss lamp {isMissed}", 100, 100, canvas =>
    {
        canvas.Clay(Brush.Oval(50, 50, 48, 48), Steel);
        canvas.Clay(Brush.Oval(50, 50, 36, 36), isMissed ? Tint.Red.Lower : Tint.Green.Upper);
        if (isMissed)
            canvas.Limb("M37 37L63 63M63 37L37 63", 10, 0xFFFFFF);
        else
            canvas.Shine(38, 34, 22, 12);
    });

    /// <summary>With a bay for the bin at the left, and a spout and a table below for what it makes.</summary>
    public static Picture Machine(Tint tint) => Look.Paint($"{tint.Name} toy machine", 1080, 1100, canvas =>
    {
        canvas.Shadow(700, 1060, 760);
        canvas.Limb("M470 1000V1060M950 1000V1060M140 640V740M940 640V740", 48, Steel);
        canvas.Clay(Brush.Rounded(370, 960, 1040, 1024, 32), Dark);
        for (var x = 405; x < 1020; x += 75)
            canvas.Clay(Brush.Oval(x, 992, 20, 20), Steel);
        canvas.Clay(Brush.Path("M380 620H700L650 720H430Z"), Steel);
        canvas.Clay(Brush.Rounded(410, 700, 670, 742, 20), tint.Lip);
        canvas.Limb("M260 20V120M820 20V120", 50, Steel);
        canvas.Clay(Brush.Rounded(30, 80, 1050, 660, 110), tint.Lower);
        canvas.Shine(170, 118, 130, 20, 0.5f, turned: -6);
        canvas.Clay(Brush.Rounded(48, 190, 382, 540, 60), Steel);
        using var bay = Brush.Vertical(206, 524, Dark, 0x6B74B4);
        using var opening = Brush.Rounded(62, 204, 368, 526, 48);
        canvas.DrawPath(opening, bay);
        for (var x = 150; x < 960; x += 130)
            canvas.Clay(Brush.Oval(x, 616, 15, 15), tint.Upper);
        for (var kind = 0; kind < FactoryOrder.Letters.Length; kind++)
            canvas.Clay(Brush.Oval(145 + 70 * kind, 156, 22, 22), TintOf(kind).Lower);
    });

    /// <summary>The factory's roller door, which is down between two questions.</summary>
    public static Picture Shutter(Tint tint) => Look.Paint($"{tint.Name} shutter", 1080, 1920, canvas =>
    {
        const int slat = 160;
        using var paint = Brush.Vertical(0, slat, tint.Upper.Shade(0.3f), tint.Upper, Color.Lerp(tint.Upper, tint.Lower, 0.6f));
        canvas.Save();
        for (var y = 0; y < 1920; y += slat)
        {
            canvas.DrawRect(0, 0, 1080, slat + 2, paint);
            canvas.Translate(0, slat);
        }
        canvas.Restore();
        canvas.Clay(Brush.Oval(540, 900, 330, 330), Tint.Cream.Upper);
        PaintPartAt(canvas, kind: 0, x: 540, y: 760, scale: 1.8f, angle: 10);
        PaintPartAt(canvas, kind: 1, x: 410, y: 1000, scale: 1.5f, angle: -20);
        PaintPartAt(canvas, kind: 2, x: 670, y: 1000, scale: 1.6f, angle: 15);
    }, sharpest: 0.7f);

    /// <summary>Hides the dial but for a window at its top.</summary>
    public static Picture DialCover => Look.Paint("dial cover", DialSize, DialSize, canvas =>
    {
        const float middle = DialSize / 2f, windowY = middle - DialWindowY;
        using var disc = Brush.Oval(middle, middle, middle - 2, middle - 2);
        using var window = Brush.Rounded(middle - 98, windowY - 70, middle + 98, windowY + 74, 48);
        using var frame = Brush.Stroke(Tint.Orange.Lower, 12);
        using var metal = Brush.Vertical(0, DialSize, 0xE4E9FF, 0x9BA5D6);
        using var cover = disc.Op(window, SKPathOp.Difference);
        canvas.DrawPath(cover, metal);
        canvas.DrawPath(window, frame);
        canvas.Clay(Brush.Oval(middle, middle + 85, 76, 76), Dark);
        canvas.BothSides(() => canvas.Clay(Brush.Oval(62, middle + 30, 16, 16), Steel), middle);
    });

    private static void PaintPartAt(SKCanvas canvas, int kind, float x, float y, float scale, float angle)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.Scale(scale);
        canvas.Translate(-PartSize / 2, -PartSize / 2);
        PaintPart(canvas, kind);
        canvas.Restore();
    }

    private static void PaintPart(SKCanvas canvas, int kind)
    {
        var color = TintOf(kind).Lower;
        if (kind == 1)
        {
            canvas.Clay(Brush.Path("M10 22H52V74A18 18 0 0 0 88 74V22H130V74A60 60 0 0 1 10 74Z"), color);
            canvas.BothSides(() => canvas.Clay(Brush.Rounded(8, 6, 54, 40, 8), 0xE4E9FF), PartSize / 2);
            return;
        }
        using var outline = kind == 0 ? Gear() : Brush.Polygon(70, 70, 68, corners: 6);
        using var hole = Brush.Oval(70, 70, 22, 22);
        canvas.Clay(outline.Op(hole, SKPathOp.Difference), color);
    }

    private static SKPath Gear()
    {
        using var teeth = Brush.Path("M58 4H82V136H58ZM4 58H136V82H4Z");
        using var wheel = Brush.Oval(70, 70, 50, 50);
        using var half = wheel.Op(teeth, SKPathOp.Union);
        teeth.Transform(SKMatrix.CreateRotationDegrees(45, 70, 70));
        return half.Op(teeth, SKPathOp.Union);
    }
}
