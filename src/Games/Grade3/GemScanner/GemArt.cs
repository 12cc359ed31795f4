using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>Gems cut into equal pieces, whose seams stay plain enough to be counted.</summary>
static class GemArt
{
    public const int Shards = 5;

    /// <summary>Of a gem. The picture's size is 1. A square fills all of its width, so it is smaller: four in a row stay apart.</summary>
    private const float Width = 0.82f, SquareWidth = 0.72f, HexagonWidth = 0.76f;

    /// <summary>Dark pieces that are to be counted, and the number that tells about them.</summary>
    public static readonly Color Counted = 0x343A7C;

    /// <summary>On a lamp: the outline of an unknown gem, and the number that tells about all pieces.</summary>
    public static readonly Color Outline = 0x5F68B8;

    /// <summary>Of the signs between gems. A white minus would look like one more fraction bar.</summary>
    public static Color Sign(bool isOnLamp) => isOnLamp ? Tint.Blue.Lip : Tint.Blue.Upper;

    private const uint Stone = 0x565C92, Seam = 0x23264F, SeamOfCounted = 0xAEB5F0, Glass = 0x2C3169, Velvet = 0x9C3D7C, Gold = 0xFFC93D;

    public static Tint TintOf(FlatShape shape) => shape switch
    {
        FlatShape.Triangle => Tint.Green,
        FlatShape.Square => Tint.Red,
        FlatShape.Pentagon => Tint.Purple,
        _ => Tint.Yellow,
    };

    /// <summary>With all its pieces dark. Where these are to be counted, they are darker still, and lie on a lamp.</summary>
    /// <param name="parts">The equal parts that it is cut into, where they aren't one for each side.</param>
    public static Picture Dark(FlatShape shape, int size, bool isCounted = false, int? parts = null) =>
        Look.Paint($"dark {shape} gem {isCounted} {parts}", size, size, canvas => PaintDark(canvas, shape, size, isCounted, parts));

    /// <summary>A gem whose part is still to be found: an outline and no pieces, so nobody takes it for a full or an empty one.</summary>
    public static Picture Unknown(FlatShape shape, int size, bool isOnLamp) =>
        Look.Paint($"unknown {shape} gem {isOnLamp}", size, size, canvas =>
        {
            using var outline = FlatShapeArt.Path(Placed(shape).Corners, size / 2f, size / 2f, size);
            using var glass = Brush.Fill(isOnLamp ? 0x60FFFFFFu : 0x20FFFFFFu);
            using var pen = Brush.Stroke(isOnLamp ? Outline : 0xDDE2FF, size * 0.026f);
            using var dashes = SKPathEffect.CreateDash([size * 0.06f, size * 0.055f], 0);
            pen.PathEffect = dashes;
            canvas.DrawPath(outline, glass);
            canvas.DrawPath(outline, pen);
        });

    /// <summary>Only the first pieces, clockwise, to lie over the dark gem. The last one may glow in part.</summary>
    public static Picture Glowing(FlatShape shape, float pieces, int size, int? parts = null) => Look.Paint(
        $"{pieces} of a {shape} gem {parts}", size, size, canvas => PaintGlowing(canvas, shape, size, 0, pieces, parts));

    /// <summary>Parts that have left their gem, from one place on its edge to another.</summary>
    public static Picture Loose(FlatShape shape, float from, float to, int size, int parts, bool isDark) =>
        Look.Paint($"{from} to {to} of a {shape} gem {parts} {isDark}", size, size, canvas =>
        {
            if (isDark)
                PaintDark(canvas, shape, size, isCounted: true, parts, from, to);
            else
                PaintGlowing(canvas, shape, size, from, to, parts);
        });

    /// <summary>Where parts have left a gem. They can still be counted there.</summary>
    public static Picture Gap(FlatShape shape, float from, float to, int size, int parts, bool isOnLamp) =>
        Look.Paint($"{from} to {to} gone from a {shape} gem {parts} {isOnLamp}", size, size, canvas =>
            Facets(canvas, shape, size, from, to, _ => Brush.Fill(isOnLamp ? 0xC3CBEEu : Glass), isOnLamp ? Color.White : TintOf(shape).Lower, parts));

    /// <summary>With all its parts. More than one whole is a full gem, and as many others as it takes.</summary>
    /// <param name="wholes">At least so many gems have room.</param>
    public static Picture Whole(Gem gem, int size, bool countsDark, int wholes = 1) =>
        Look.Paint($"{gem.Part} of {gem.Whole} in {gem.Shape} gems {countsDark} {wholes}", size, size, canvas =>
        {
            var (shape, corners, parts) = (gem.Shape, gem.Pieces, gem.Whole);
            var pieces = gem.Part * corners / (float)parts;
            var gems = gem.Wholes;
            var columns = (int)MathF.Ceiling(MathF.Sqrt(Math.Max(gems, wholes)));
            var rows = (gems + columns - 1) / columns;
            const float pitch = Width + 0.06f;
            var smaller = Width / (Width + (columns - 1) * pitch);
            canvas.Scale(smaller, smaller, size / 2f, size / 2f);
            canvas.Translate((1 - Math.Min(gems, columns)) * pitch * size / 2, (1 - rows) * pitch * size / 2);
            for (var i = 0; i < gems; i++)
            {
                var counted = Math.Min(pieces - i * corners, corners);
                using var _ = new SKAutoCanvasRestore(canvas);
                canvas.Translate(i % columns * pitch * size, i / columns * pitch * size);
                PaintDark(canvas, shape, size, countsDark, parts);
                PaintGlowing(canvas, shape, size, 0, countsDark ? corners - counted : counted, parts);
            }
        });

    /// <summary>One of the splinters that a gem may leave.</summary>
    public static Picture Shard(FlatShape shape, int number) => Look.Paint($"shard {number} of a {shape} gem", 110, 110, canvas =>
    {
        string[] outlines =
        [
            "M14 92L52 10L96 70Z", "M10 30L88 14L70 98Z", "M24 12L98 44L60 100L12 74Z", "M50 8L100 88L20 96Z", "M12 50L60 10L98 52L48 100Z",
        ];
        canvas.Clay(Brush.Path(outlines[number]), TintOf(shape).Lower, 8);
    });

    /// <summary>Stands in the scanner's place between two questions.</summary>
    public static Picture Case => Look.Paint("jewel case", 760, 560, canvas =>
    {
        canvas.Shadow(380, 528, 760);
        canvas.Clay(Brush.Rounded(40, 250, 720, 528, 46), Velvet, 20);
        canvas.Clay(Brush.Rounded(20, 50, 740, 290, 90), 0xC05A9C, 24);
        canvas.Clay(Brush.Rounded(20, 262, 740, 302, 18), Gold, 8);
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(96, 50, 142, 528, 10), Gold, 8), middle: 380);
        canvas.Clay(Brush.Rounded(310, 226, 450, 372, 34), Gold, 12);
        canvas.Clay(Brush.Polygon(380, 298, 48, 6), 0x6FE3F5, 12);
    }, sharpest: 1);

    /// <summary>On the wall behind the scanner, for jewels of the shop.</summary>
    public static Picture Cabinet => Look.Paint("jewel cabinet", 720, 470, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 6, 714, 464, 44), 0xE9C79A, 14, 0.5f);
        foreach (var top in new[] { 36, 242 })
        {
            canvas.Clay(Brush.Rounded(38, top, 682, top + 190, 26), 0xFFF4DE, 6, 0.4f);
            canvas.Clay(Brush.Rounded(38, top + 164, 682, top + 190, 10), 0xDDB585, 6, 0.5f);
        }
    }, sharpest: 1);

    /// <summary>What the wheels stand on. Its keeper stands behind it.</summary>
    public static Picture Counter(Tint tint) => Look.Paint($"{tint.Name} gem counter", 1120, 400, canvas =>
    {
        canvas.Clay(Brush.Rounded(20, 30, 1100, 440, 20), Color.Lerp(tint.Upper, tint.Lower, 0.55f), 20, 0.6f);
        for (var x = 60; x < 1060; x += 254)
            canvas.Clay(Brush.Rounded(x, 96, x + 230, 380, 28), Color.Lerp(tint.Upper, tint.Lower, 0.3f), 10, 0.5f);
        canvas.Clay(Brush.Rounded(0, 0, 1120, 62, 24), 0xFFF1DC, 12);
    }, sharpest: 1);

    /// <summary>The middle of one piece, seen from the picture's middle. The picture's size is 1.</summary>
    public static Vector2 MiddleOf(FlatShape shape, int piece)
    {
        var (corners, middle) = Placed(shape);
        return (corners[piece] + corners[(piece + 1) % corners.Length] + middle) / 3;
    }

    /// <summary>The corners, and the point where all pieces meet.</summary>
    private static (Vector2[] Corners, Vector2 Middle) Placed(FlatShape shape)
    {
        // A hexagon stands on a corner. So its parts are larger, they begin at the top, and a quarter of it looks like one.
        var turn = Matrix3x2.CreateRotation(shape == FlatShape.Hexagon ? float.DegreesToRadians(-150) : 0);
        var outline = Array.ConvertAll(shape.Outline(), corner => Vector2.Transform(corner, turn));
        var width = shape switch { FlatShape.Square => SquareWidth, FlatShape.Hexagon => HexagonWidth, _ => Width };
        var scale = width / (outline.Max(corner => corner.X) - outline.Min(corner => corner.X));
        var middle = new Vector2(0, -(outline.Max(corner => corner.Y) + outline.Min(corner => corner.Y)) / 2 * scale);
        return (Array.ConvertAll(outline, corner => middle + corner * scale), middle);
    }

    private static void PaintDark(
        SKCanvas canvas, FlatShape shape, int size, bool isCounted, int? parts, float from = 0, float? to = null) =>
        Facets(canvas, shape, size, from, to ?? shape.Corners(),
            _ => Brush.Fill(isCounted ? Counted : Stone), isCounted ? SeamOfCounted : Seam, parts);

    private static void PaintGlowing(SKCanvas canvas, FlatShape shape, int size, float from, float to, int? parts)
    {
        var tint = TintOf(shape);
        Facets(canvas, shape, size, from, to,
            i => Brush.Fill(Color.Lerp(tint.Upper, tint.Lower, i % 2 == 0 ? 0.15f : 0.4f)), Color.White, parts);
    }

    /// <param name="from">Counted in sides, clockwise.</param>
    private static void Facets(
        SKCanvas canvas, FlatShape shape, int size, float from, float to, Func<int, SKPaint> fill, Color seam, int? parts)
    {
        var placed = Placed(shape);
        var (corners, middle) = (Array.ConvertAll(placed.Corners, corner => OnCanvas(corner, size)), OnCanvas(placed.Middle, size));
        var part = corners.Length / (float)(parts ?? corners.Length);
        using var line = Brush.Stroke(seam, size * (part < 1 ? 0.014f : 0.03f));
        for (var i = (int)MathF.Round(from / part); i < MathF.Round(to / part, 3); i++)
        {
            const float touching = 0.001f;
            var (start, end) = (i * part, Math.Min((i + 1) * part, to));
            using var builder = new SKPathBuilder();
            var between = corners.Where((_, corner) => corner > start + touching && corner < end - touching);
            builder.AddPoly([middle, OnEdge(start), .. between, OnEdge(end)], close: true);
            using var facet = builder.Detach();
            using var paint = fill(i);
            canvas.DrawPath(facet, paint);
            canvas.DrawPath(facet, line);
        }
        // Small parts can be counted by the side.
        line.StrokeWidth = size * 0.026f;
        for (var corner = (int)MathF.Ceiling(from); part < 1 && to > from && corner <= to; corner++)
            canvas.DrawLine(middle, OnEdge(corner), line);

        SKPoint OnEdge(float pieces)
        {
            var (before, after) = (corners[(int)pieces % corners.Length], corners[((int)pieces + 1) % corners.Length]);
            var share = pieces - (int)pieces;
            return new(before.X + (after.X - before.X) * share, before.Y + (after.Y - before.Y) * share);
        }
    }

    private static SKPoint OnCanvas(Vector2 place, int size) => new((0.5f + place.X) * size, (0.5f - place.Y) * size);
}
