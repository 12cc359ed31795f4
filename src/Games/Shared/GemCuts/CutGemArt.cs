/*
 * Paints gems, their pieces, the shards of a broken one and the plate below. Whole gems and pieces
 * share Paint, which lays shaded facets around the rim, then the flat table over their inner ends,
 * then the edge. Outlines come with radius 1 and y up; FlatShapeArt.Path scales them and turns y
 * over.
 */
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Polished gems with a slanted rim, and what is left when one is cut or breaks.</summary>
public static class CutGemArt
{
    public const int Shards = 6, ShardSize = 190;

    /// <summary>What a gem lies on.</summary>
    public static readonly Color Velvet = 0x2F2E6B;

    /// <summary>
    /// Both are shares of the radius. At radius 100 the rim is 17 wide and the picture 208, which
    /// leaves 4 around the gem for the outer half of its edge.
    /// </summary>
    private const float Rim = 0.17f, Margin = 1.04f;

    /// <summary>Of the gems and of the points around them, by level.</summary>
    public static readonly Tint[] Tints = [Tint.Blue, Tint.Green, Tint.Purple, Tint.Yellow, Tint.Red];

    /// <summary>Its middle is the picture's, whatever the shape.</summary>
    public static Picture Picture(this CutGem gem, float radius, Tint tint) =>
        Look.Paint($"{tint.Name} {gem.Name}", 2 * Margin * radius, 2 * Margin * radius, canvas => Paint(canvas, gem, radius, tint));

    /// <summary>One piece of the gem, where it lies in the whole.</summary>
    public static Picture Piece(this CutGem gem, Vector2[] piece, float radius, Tint tint) =>
        Look.Paint($"{tint.Name} piece of {gem.Name}: {string.Join(' ', piece)}", 2 * Margin * radius, 2 * Margin * radius, canvas =>
        {
            using var outline = FlatShapeArt.Path(piece, Margin * radius, Margin * radius, radius);
            canvas.Save();
            // The whole gem is painted under this clip, so facets and shine match from piece to
            // piece. The edge waits for Restore, or it would lose its outer half.
            canvas.ClipPath(outline, antialias: true);
            Paint(canvas, gem, radius, tint);
            canvas.Restore();
            using var edge = Brush.Stroke(Color.White, radius * 0.024f);
            canvas.DrawPath(outline, edge);
        });

    /// <summary>Below a <see cref="GemBoard"/> that stands on white.</summary>
    public static Picture Plate => Look.Paint("gem plate", 1000, 1000, canvas => canvas.Clay(Brush.Oval(500, 500, 496, 496), Velvet, 26));

    public static Picture Shard(int number, Tint tint) => Look.Paint($"{tint.Name} shard {number}", ShardSize, ShardSize, canvas =>
    {
        const int corners = 5;
        // Seeded with the number, so a shard looks the same each time it is painted.
        var random = new Random(number);
        var outline = Enumerable.Range(0, corners).Select(i =>
        {
            // Each corner stays within the first 0.6 of its own fifth of the circle. Neighbours
            // are thus at least 28.8° apart and never change order.
            var (sin, cos) = MathF.SinCos((i + random.NextSingle() * 0.6f) * MathF.Tau / corners);
            return new Vector2(cos, sin) * (0.6f + 0.4f * random.NextSingle());
        }).ToArray();
        canvas.Clay(FlatShapeArt.Path(outline, ShardSize / 2f, ShardSize / 2f, ShardSize * 0.47f), tint.Lower, 12);
    });

    private static void Paint(SKCanvas canvas, CutGem gem, float radius, Tint tint)
    {
        var middle = Margin * radius;
        // Inset keeps one inner corner for each outer one, so the same index joins them into a
        // facet.
        var (outer, inner) = (gem.Outline, Inset(gem.Outline, Rim));
        using var body = FlatShapeArt.Path(outer, middle, middle, radius);
        canvas.Save();
        canvas.ClipPath(body, antialias: true);
        canvas.DrawColor(Color.Lerp(tint.Upper, tint.Lower, 0.5f).ToSkia());
        for (var i = 0; i < outer.Length; i++)
        {
            var next = (i + 1) % outer.Length;
            using var facet = FlatShapeArt.Path([outer[i], outer[next], inner[next], inner[i]], middle, middle, radius);
            var light = Light(outer[i], outer[next]);
            // Light 0.5 mixes 0.625 of the way from Lower to Upper; -1 goes 0.55 of the way to
            // Lip.
            using var shade = Brush.Fill(light > 0
                ? Color.Lerp(tint.Lower, tint.Upper, 0.25f + light * 0.75f)
                : Color.Lerp(tint.Lower, tint.Lip, -light * 0.55f)).Stroked(radius * 0.01f);
            // The stroke makes facets overlap slightly, so no seam shows between them.
            shade.Style = SKPaintStyle.StrokeAndFill;
            canvas.DrawPath(facet, shade);
        }
        canvas.Restore();
        // Twice the rim, because half of a stroke along the outline falls outside the body.
        using var border = Brush.Thick(body.ToSvgPathData(), 2 * Rim * radius);
        using var table = body.Op(border, SKPathOp.Difference);
        var (high, low) = (Color.Lerp(tint.Upper, Color.White, 0.25f), Color.Lerp(tint.Upper, tint.Lower, 0.75f));
        using (var face = Brush.Vertical(0, 2 * middle, high, low))
            canvas.DrawPath(table, face);
        using (var glint = Brush.Stroke(0x90FFFFFF, radius * 0.012f))
            canvas.DrawPath(table, glint);
        using var edge = Brush.Stroke(tint.Lip, radius * 0.022f);
        canvas.DrawPath(body, edge);
    }

    /// <summary>1 for a side that faces the light at the upper left, -1 for one that turns away.</summary>
    private static float Light(Vector2 from, Vector2 to)
    {
        var side = Vector2.Normalize(to - from);
        // The side's direction turned left points outwards, as outlines run clockwise. A top side
        // running right gives (0, 1) and a light of about 0.86.
        return Vector2.Dot(new(-side.Y, side.X), Vector2.Normalize(new(-0.5f, 0.85f)));
    }

    /// <summary>Each corner moved inwards, to where the sides meet when all have moved by this much.</summary>
    private static Vector2[] Inset(Vector2[] outline, float by)
    {
        // Limits how far a sharp corner moves, in multiples of the rim.
        const float longest = 1.8f;
        return [.. outline.Select((corner, i) =>
        {
            var before = Aside(outline[(i + outline.Length - 1) % outline.Length], corner);
            var after = Aside(corner, outline[(i + 1) % outline.Length]);
            var way = before + after;
            // At a right angle the factor is 1, and the corner moves 0.17 along both axes. At 60°
            // it would move 2 × 0.17, but the limit holds it to 1.8 × 0.17 ≈ 0.31.
            return corner + way * (by * Math.Min(2 / way.LengthSquared(), longest / way.Length()));
        })];

        static Vector2 Aside(Vector2 from, Vector2 to)
        {
            var way = Vector2.Normalize(to - from);
            return new(way.Y, -way.X);
        }
    }
}
