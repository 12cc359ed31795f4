using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>Gems cut into equal pieces, whose seams stay plain enough to be counted.</summary>
static class GemArt
{
    public const int Shards = 5;

    /// <summary>Of any gem, whatever its shape. The picture's size is 1.</summary>
    private const float Width = 0.82f;

    /// <summary>The letters of a number that tells about pieces that stay dark.</summary>
    public static readonly Color OfDark = 0xAEB5F0;

    private const uint Stone = 0x565C92, Seam = 0x23264F, Glass = 0x2C3169, Velvet = 0x9C3D7C, Gold = 0xFFC93D;

    public static Tint TintOf(FlatShape shape) => shape switch
    {
        FlatShape.Triangle => Tint.Green,
        FlatShape.Square => Tint.Red,
        FlatShape.Pentagon => Tint.Purple,
        _ => Tint.Yellow,
    };

    /// <summary>With all its pieces dark. Where these are to be counted, they have bright edges.</summary>
    /// <param name="parts">The equal parts that it is cut into, where they aren't one for each side.</param>
    public static Picture Dark(FlatShape shape, int size, bool isCounted = false, int? parts = null) =>
        Look.Paint($"dark {shape} gem {isCounted} {parts}", size, size,
            canvas => Facets(canvas, shape, size, shape.Corners(), _ => Brush.Fill(Stone), isCounted ? OfDark : Seam, parts));

    /// <summary>Lies over a gem whose part is still to be found: nobody sees yet which pieces are dark.</summary>
    public static Picture Unknown(FlatShape shape, int size, int? parts) => Look.Paint($"unknown {shape} gem {parts}", size, size, canvas =>
        Facets(canvas, shape, size, shape.Corners(), _ => Brush.Fill(Glass), Color.Lerp(Stone, OfDark, 0.5f), parts));

    /// <summary>Only the first pieces, clockwise, to lie over the dark gem. The last one may glow in part.</summary>
    public static Picture Glowing(FlatShape shape, float pieces, int size, int? parts = null) =>
        Look.Paint($"{pieces} of a {shape} gem {parts}", size, size, canvas =>
        {
            var tint = TintOf(shape);
            Facets(canvas, shape, size, pieces,
                i => Brush.Fill(Color.Lerp(tint.Upper, tint.Lower, i % 2 == 0 ? 0.15f : 0.4f)), Color.White, parts);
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
        Vector2[] outline = [.. shape.Outline().Select(corner => new Vector2(corner.X, corner.Y))];
        var scale = Width / (outline.Max(corner => corner.X) - outline.Min(corner => corner.X));
        var middle = new Vector2(0, -(outline.Max(corner => corner.Y) + outline.Min(corner => corner.Y)) / 2 * scale);
        return (Array.ConvertAll(outline, corner => middle + corner * scale), middle);
    }

    private static void Facets(
        SKCanvas canvas, FlatShape shape, int size, float pieces, Func<int, SKPaint> fill, Color seam, int? parts = null)
    {
        var placed = Placed(shape);
        var (corners, middle) = (Array.ConvertAll(placed.Corners, OnCanvas), OnCanvas(placed.Middle));
        var part = corners.Length / (float)(parts ?? corners.Length);
        using var line = Brush.Stroke(seam, size * (part < 1 ? 0.014f : 0.03f));
        for (var i = 0; i < MathF.Round(pieces / part, 3); i++)
        {
            const float touching = 0.001f;
            var (from, to) = (i * part, Math.Min((i + 1) * part, pieces));
            using var builder = new SKPathBuilder();
            var between = corners.Where((_, corner) => corner > from + touching && corner < to - touching);
            builder.AddPoly([middle, OnEdge(from), .. between, OnEdge(to)], close: true);
            using var facet = builder.Detach();
            using var paint = fill(i);
            canvas.DrawPath(facet, paint);
            canvas.DrawPath(facet, line);
        }
        // Small parts can be counted by the side.
        line.StrokeWidth = size * 0.026f;
        for (var corner = 0; part < 1 && pieces > 0 && corner <= pieces; corner++)
            canvas.DrawLine(middle, OnEdge(corner), line);

        SKPoint OnEdge(float pieces)
        {
            var (from, to) = (corners[(int)pieces % corners.Length], corners[((int)pieces + 1) % corners.Length]);
            var share = pieces - (int)pieces;
            return new(from.X + (to.X - from.X) * share, from.Y + (to.Y - from.Y) * share);
        }

        SKPoint OnCanvas(Vector2 place) => new((0.5f + place.X) * size, (0.5f - place.Y) * size);
    }
}
