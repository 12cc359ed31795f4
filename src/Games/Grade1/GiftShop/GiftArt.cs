using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The gifts. Each toy fills its outline, so the thing itself has the shape; where the outline is broken, so is the toy.</summary>
static class GiftArt
{
    /// <summary>The side of every gift's picture, and of a wish's.</summary>
    public const int Room = 250, IconSize = 190;

    /// <summary>From a gift's measures to the stage.</summary>
    private const float Zoom = 1.8f;

    private const float CornerRadius = 38, Rim = 17;

    /// <summary>What is missing of a broken gift: a piece, or a crack right through it.</summary>
    private static readonly string[] Breaks =
    [
        "M-20 22L-2-16L-8-40L16-80L30-140H150V-30L90-20L60 6L30-2Z",
        "M8-140L26-70L4-30L24 14L0 60L14 140H62L44 60L68 14L48-30L70-70L56-140Z",
    ];

    private static readonly Color Red = 0xFF5D6C, Yellow = 0xFFD23F, Blue = 0x3FB4F2, Pink = 0xFF9CC6, Cocoa = 0x8A5238, Leaf = 0x62C462;

    /// <summary>White, to be tinted. Its dark edge keeps a pale tint in sight.</summary>
    public static Picture Outline(Gift gift) => Paint("outline", gift, (canvas, shape) =>
    {
        using var edge = Brush.Stroke(0x55556A, Rim);
        using var core = Brush.Stroke(0xFFFFFF, Rim - 6);
        edge.StrokeJoin = core.StrokeJoin = SKStrokeJoin.Miter;
        canvas.DrawPath(shape, edge);
        canvas.DrawPath(shape, core);
    });

    public static Picture Toy(Gift gift) => Paint("toy", gift, (canvas, shape) =>
    {
        if (gift.Kind == ShapeType.SWIRL)
        {
            Coil(canvas, shape, isSnake: gift.Variant == 0);
            return;
        }
        canvas.ClipPath(shape, antialias: true);
        Action<SKCanvas>[] toys = [Ball, Sun, Chocolate, Bus, Painting, Cushion, Melon, PartyHat];
        toys[(int)GiftRules.KindOf(gift.Shape) * 2 + gift.Variant](canvas);
    });

    /// <summary>The bare shape, in a colour that no outline has.</summary>
    public static Picture Icon(FlatShape shape) => Look.Paint($"wished {shape}", IconSize, IconSize, canvas =>
    {
        canvas.Translate(IconSize / 2f, IconSize / 2f);
        canvas.Scale(0.76f);
        using var path = Shape(new(GiftRules.KindOf(shape), shape));
        using var face = Brush.Vertical(-110, 110, Tint.Orange.Upper, Tint.Orange.Lower);
        using var edge = Brush.Stroke(Tint.Orange.Lip, 12);
        edge.StrokeJoin = SKStrokeJoin.Miter;
        canvas.DrawPath(path, face);
        canvas.DrawPath(path, edge);
    });

    private static Picture Paint(string layer, Gift gift, Action<SKCanvas, SKPath> paint) =>
        Look.Paint($"gift {layer} {gift.Kind} {gift.Shape} {gift.Variant}", Room, Room, canvas =>
        {
            canvas.Translate(Room / 2f, Room / 2f);
            if (gift.Kind == ShapeType.BROKEN_LINE)
                using (var missing = Brush.Path(Breaks[gift.Variant]))
                    canvas.ClipPath(missing, SKClipOperation.Difference, antialias: true);
            using var shape = Shape(gift);
            paint(canvas, shape);
        });

    private static SKPath Shape(Gift gift)
    {
        var (x, y) = (gift.Width * Zoom / 2, gift.Height * Zoom / 2);
        return (gift.Kind, gift.Shape) switch
        {
            (ShapeType.SWIRL, _) => Spiral(),
            (ShapeType.ROUNDED_EDGES, _) => Brush.Rounded(-x, -y, x, y, CornerRadius),
            (_, FlatShape.Circle) => Brush.Oval(0, 0, x, y),
            (_, FlatShape.Triangle) => FlatShapeArt.Path([new(0, y - 4), new(x, -y), new(-x, -y)], 0, 0, 1),
            _ => FlatShapeArt.Path([new(-x, y), new(x, y), new(x, -y), new(-x, -y)], 0, 0, 1),
        };
    }

    /// <summary>Two turns, from the middle out to the top.</summary>
    private static SKPath Spiral()
    {
        const int points = 120;
        using var builder = new SKPathBuilder();
        var line = Enumerable.Range(0, points + 1).Select(i => (float)i / points).Select(part =>
            Vector2.Transform(new(0, -4 - 104 * part), Matrix3x2.CreateRotation(part * 2 * MathF.Tau)));
        builder.AddPoly(line.Select(point => new SKPoint(point.X + 12, point.Y + 14)).ToArray(), close: false);
        return builder.Detach();
    }

    private static void Coil(SKCanvas canvas, SKPath spiral, bool isSnake)
    {
        using var body = Brush.Stroke(isSnake ? Yellow : Pink, 36);
        using var stripes = Brush.Stroke(Red, 36);
        using var dashes = SKPathEffect.CreateDash([14, 24], 0);
        (stripes.PathEffect, stripes.StrokeCap) = (dashes, SKStrokeCap.Butt);
        canvas.DrawPath(spiral, body);
        canvas.DrawPath(spiral, stripes);
        if (!isSnake)
            return;
        canvas.Clay(Brush.Oval(48, -90, 38, 29), Yellow);
        canvas.Eyes(50, -96, 26, 10, Mood.Happy);
        canvas.Mouth(50, -78, 20, Mood.Happy);
    }

    private static void Ground(SKCanvas canvas, Color color) => canvas.Clay(Brush.Rounded(-112, -112, 112, 112, 0), color, 14);

    private static void Ball(SKCanvas canvas)
    {
        foreach (var color in new Color[] { Red, 0xFFFFFF, Blue, Yellow, 0xFFFFFF, Pink })
        {
            canvas.Clay(Brush.Path("M0 0Q60-40 130 0Q122 78 65 113Q65 32 0 0Z"), color, 8);
            canvas.RotateDegrees(60);
        }
        canvas.Clay(Brush.Oval(0, 0, 18, 18), 0xFFFFFF);
        canvas.Shine(-48, -58, 30, 14);
    }

    private static void Sun(SKCanvas canvas)
    {
        Ground(canvas, 0xFF9A3C);
        canvas.Clay(Brush.Polygon(0, 0, 104, 12, 0.74f), Yellow, 10);
        canvas.Eyes(0, -10, 52, 17, Mood.Happy);
        canvas.Cheeks(0, 18, 92, 13);
        canvas.Mouth(0, 26, 42, Mood.Happy);
    }

    private static void Chocolate(SKCanvas canvas)
    {
        Ground(canvas, Cocoa.Shade(-0.3f));
        foreach (var (x, y) in new[] { (-100, -55), (-48, -55), (-100, 3), (-48, 3) })
            canvas.Clay(Brush.Rounded(x, y, x + 47, y + 52, 8), Cocoa, 7);
        canvas.Clay(Brush.Path("M0-70L-12-36L2-8L-12 22L0 70H112V-70Z"), 0xFFE9A8, 6);
        canvas.Clay(Brush.Rounded(14, -70, 116, 70, 0), Red, 10);
        canvas.Clay(Brush.Polygon(58, 2, 34, 5, 0.5f), Yellow, 5);
    }

    private static void Bus(SKCanvas canvas)
    {
        Ground(canvas, Yellow);
        canvas.Clay(Brush.Rounded(-112, 8, 112, 22, 0), Red, 3);
        foreach (var x in new[] { -88, -26, 36 })
            canvas.Clay(Brush.Rounded(x, -44, x + 52, -2, 12), 0x9FE4FF, 5);
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(-54, 36, 23, 23), 0x4A4670);
            canvas.Clay(Brush.Oval(-54, 36, 9, 9), 0xFFFFFF);
        }, middle: 0);
    }

    private static void Painting(SKCanvas canvas)
    {
        Ground(canvas, 0xA8E2FF);
        canvas.Clay(Brush.Oval(-56, -56, 28, 28), Yellow);
        canvas.Clay(Brush.Oval(-50, 104, 110, 70), Leaf.Shade(0.25f), 10);
        canvas.Clay(Brush.Oval(70, 116, 110, 66), Leaf, 10);
        canvas.Limb("M36 62V0", 14, Cocoa);
        canvas.Clay(Brush.Polygon(36, -18, 50, 9, 0.84f), Pink);
    }

    private static void Cushion(SKCanvas canvas)
    {
        Ground(canvas, Pink);
        using var dots = Brush.Stroke(0xFFFFFF, 17);
        canvas.Draw("M-76-76h1M0-80h1M76-76h1M-76 76h1M76 76h1M-82 14h1M82 14h1", dots);
        canvas.Clay(Brush.Path("M0 70C-104 6-58-88 0-36C58-88 104 6 0 70Z"), Red);
        canvas.Shine(-30, -28, 16, 8);
    }

    private static void Melon(SKCanvas canvas)
    {
        Ground(canvas, Leaf);
        canvas.Clay(Brush.Oval(0, -60, 170, 144), 0xF2FFD8, 4);
        canvas.Clay(Brush.Oval(0, -68, 166, 140), Red, 10);
        using var pips = Brush.Stroke(0x4A2A3A, 10);
        canvas.Draw("M0-34v9M-20 4l-2 9M20 4l2 9M-42 36l-3 9M0 38v9M42 36l3 9", pips);
    }

    private static void PartyHat(SKCanvas canvas)
    {
        Ground(canvas, 0xB88CF5);
        canvas.Limb("M-60-24Q0-20 60-56M-110 96Q0 110 110 70", 22, Yellow);
        canvas.Clay(Brush.Polygon(0, 34, 40, 5, 0.5f), 0xFFFFFF, 4);
    }
}
