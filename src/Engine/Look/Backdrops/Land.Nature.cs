/*
 * Draws the natural parts of a land: ground, sun, clouds, plants, rock and things in the air.
 * Hills is the base for the ground: FarHills and Field stack calls of it, and the height function
 * it returns lets a caller set things on the crest, as Grass does. The methods draw straight onto
 * the shared Canvas in the coordinates of the whole land, so the caller's order decides what
 * covers what. Places and sizes vary through Roll, within the Width, Height and Floor of the land.
 * Paints and paths are disposed after use, as they hold native Skia memory.
 */
using System.Text;
using SkiaSharp;

namespace Tolvik.Engine;

public sealed partial class Land
{
    /// <summary>The colour of grass, sand or snow in this light.</summary>
    public Color Soil(Color color) => Lit(Color.Lerp(color, Light.Ground, 0.08f));

    /// <summary>Pale hills behind the <see cref="Floor"/>.</summary>
    public void FarHills(Color color)
    {
        // The farther range comes first, stands higher and fades more. Both fill the land down to
        // its lower edge, so the real ground has to be painted after them.
        Far(0.62f, () => Hills(Floor - 130, 46, Lit(color), Lit(color), 1.2f));
        Far(0.42f, () => Hills(Floor - 56, 30, Lit(color), Lit(color), 1));
    }

    /// <summary>Open ground from the <see cref="Floor"/> to the lower edge.</summary>
    public void Field(Color color)
    {
        var soil = Soil(color);
        // The second layer starts 250 above the lower edge and covers the first from there on, as
        // a nearer, slightly deeper fold of the ground.
        Hills(Floor, 10, soil.Shade(0.2f), soil, 0.7f);
        Hills(Height - 250, 26, soil, Color.Lerp(soil, Sketch.Deepen(soil), 0.3f), 0.6f);
    }

    /// <summary>Small marks all over the ground: pebbles, ripples, clods.</summary>
    public void Specks(int count, Color color)
    {
        using var paint = Brush.Fill(color);
        for (var i = 0; i < count; i++)
        {
            var (y, size) = (Roll(Floor + 60, Height), Roll(8, 22));
            // Only the breadth grows towards the viewer: a size of 10 gives a half-width of 14 at
            // the lower edge and 7 at half the height, while the half-height stays 4.
            Canvas.DrawOval(Roll(0, Width), y, size * y / Height * 1.4f, size * 0.4f, paint);
        }
    }

    /// <summary>Rolling ground from a height down to the lower edge; gives back how high it is at any x.</summary>
    public Func<float, float> Hills(float top, float swing, Color upper, Color lower, float waves = 1.6f)
    {
        // The phases are rolled once and captured by At, so the function handed back matches the
        // ground as drawn.
        var (first, second) = (Roll(0, MathF.Tau), Roll(0, MathF.Tau));
        // The weights 0.62 and 0.38 add up to 1, so the result stays within swing of top. Waves
        // are counted per 1080 units, not per Width: a wider land shows more of them, not longer
        // ones.
        float At(float x) => top + swing * (0.62f * MathF.Sin(first + x / 1080 * waves * MathF.Tau) + 0.38f * MathF.Sin(second + x / 1080 * waves * 2.3f * MathF.Tau));
        // The line starts before the left edge and runs past the right one, so the ends of the
        // crest's stroke fall outside the picture.
        var line = new StringBuilder($"M-10 {At(-10)}");
        for (var x = 20f; x <= Width + 30; x += 30)
            line.Append($"L{x} {At(x)}");
        // Only the crest needs a shape; below it a band is much faster.
        var foot = top + swing + 8;
        // The crest never sinks below top + swing, so foot is at least 8 under it. The shape goes
        // 2 further, beneath the band, to leave no seam.
        Shape($"{line}V{foot + 2}H-10Z", upper);
        Ground(foot, upper, lower);
        using var crest = Brush.Path(line.ToString());
        using var pen = Brush.Stroke(upper.Shade(0.35f).WithAlpha(0.6f), 8);
        Canvas.DrawPath(crest, pen);
        return At;
    }

    public void Sun(float x, float y, float radius, Color color)
    {
        Canvas.Glow(x, y, radius * 4.5f, radius * 4.5f, color.Shade(0.7f).WithAlpha(0.55f));
        using var disc = Brush.Radial(x, y, radius, Color.White, color.Shade(0.4f), color);
        Canvas.DrawCircle(x, y, radius, disc);
    }

    /// <summary>Broad rays from a point over the whole land.</summary>
    public void Rays(float x, float y, int count, Color color)
    {
        // Longer than the diagonal, so that a ray from a point in the picture ends outside it.
        var reach = Width + Height;
        using var paint = Brush.Radial(x, y, reach * 0.62f, color, color.WithAlpha(color.A * 0.6f), color.WithAlpha(0));
        for (var i = 0; i < count; i++)
        {
            // Each ray fills the middle half of its slice, clockwise from straight up. With 12
            // rays a slice is 30 degrees, and the first ray goes from 7.5 to 22.5.
            var (sinA, cosA) = MathF.SinCos((i + 0.25f) * MathF.Tau / count);
            var (sinB, cosB) = MathF.SinCos((i + 0.75f) * MathF.Tau / count);
            using var ray = Brush.Path($"M{x} {y}L{x + sinA * reach} {y - cosA * reach}L{x + sinB * reach} {y - cosB * reach}Z");
            Canvas.DrawPath(ray, paint);
        }
    }

    public void Clouds(int count, float top, float bottom, Color color)
    {
        for (var i = 0; i < count; i++)
            Cloud((i + Roll(0.1f, 0.9f)) * Width / count, Roll(top, bottom), Roll(80, 150), color);
    }

    public void Cloud(float x, float y, float size, Color color)
    {
        using var belly = new SKRoundRect(new(x - size, y - size * 0.24f, x + size, y + size * 0.2f), size * 0.22f);
        // Belly and puffs become one path, all wound the same way. Drawn one by one, a translucent
        // colour would show darker where they overlap.
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(belly);
        foreach (var (move, rise, radius) in new[] { (-0.5f, -0.2f, 0.3f), (-0.02f, -0.38f, 0.42f), (0.48f, -0.18f, 0.3f) })
            builder.AddCircle(x + move * size, y + rise * size, radius * size, SKPathDirection.Clockwise);
        using var shape = builder.Detach();
        // The gradient spans the whole cloud: the highest puff tops out at 0.38 + 0.42 = 0.8 of
        // size above y, and the belly ends 0.2 below it.
        using var body = Brush.Vertical(y - size * 0.8f, y + size * 0.2f, color, color.WithAlpha(color.A * 0.55f));
        Canvas.DrawPath(shape, body);
    }

    /// <summary>Tufts of grass along a ground.</summary>
    public void Grass(Func<float, float> ground, float drop, Color color, float size = 34)
    {
        using var pen = Brush.Stroke(color, 6);
        for (var x = Roll(0, 60); x < Width; x += Roll(50, 150))
        {
            var y = ground(x) + Roll(0, drop);
            // The minus signs are part of the text, so size must be positive; a negative one would
            // write two signs in a row and spoil the path.
            using var blades = Brush.Path($"M{x} {y}q-{size * 0.3f} -{size * 0.5f} -{size * 0.5f} -{size * 0.7f}M{x} {y}v-{size}M{x} {y}q{size * 0.3f} -{size * 0.5f} {size * 0.5f} -{size * 0.7f}");
            Canvas.DrawPath(blades, pen);
        }
    }

    /// <summary>Crystals that glow from within, growing from a point at this angle.</summary>
    public void Crystals(float x, float y, float size, Color color, float turned = 0)
    {
        Canvas.Glow(x, y - size * 0.4f, size, size, color.WithAlpha(0.4f));
        Canvas.Save();
        Canvas.RotateDegrees(turned, x, y);
        // The tallest crystal comes last and so stands in front. These angles add to the turn of
        // the whole group: at 78 they become 46, 108 and 74.
        foreach (var (angle, tall) in new[] { (-32f, 0.66f), (30f, 0.72f), (-4f, 1f) })
        {
            Canvas.Save();
            Canvas.RotateDegrees(angle, x, y);
            var (half, top) = (size * 0.13f, y - size * tall);
            Shape($"M{x - half} {y}V{top + half * 1.6f}L{x} {top}L{x + half} {top + half * 1.6f}V{y}Z", color);
            // A light left half and a dark strip on the right give the flat shape its facets. Both
            // follow its slanted top, so a change to the shoulders at 1.6 half must be made in all
            // three paths.
            Shape($"M{x - half} {y}V{top + half * 1.6f}L{x} {top}V{y}Z", Color.White.WithAlpha(0.35f));
            Shape($"M{x + half * 0.4f} {y}V{top + half}L{x + half} {top + half * 1.6f}V{y}Z", Sketch.Deepen(color).WithAlpha(0.5f));
            Canvas.Restore();
        }
        Canvas.Restore();
    }

    /// <summary>Rock along an edge, with points that reach into the picture.</summary>
    /// <param name="down">Hanging from the top, else standing on the bottom.</param>
    public void Rocks(float depth, float reach, Color color, bool down)
    {
        var line = new StringBuilder();
        for (var x = -60f; x < Width + 120;)
        {
            var (step, tip) = (Roll(70, 170), depth + Roll(0.2f, 1) * reach);
            // One point of rock, from depth out to tip and back to depth, so the next joins on.
            // The middle curve runs between two ends at tip - 8 with its control at tip + 8, which
            // makes it peak exactly at tip, but rounded.
            line.Append($"L{x} {depth}Q{x + step * 0.34f} {depth + (tip - depth) * 0.35f} {x + step * 0.44f} {tip - 8}Q{x + step * 0.5f} {tip + 8} {x + step * 0.56f} {tip - 8}Q{x + step * 0.66f} {depth + (tip - depth) * 0.35f} {x + step} {depth}");
            x += step;
        }
        Canvas.Save();
        if (!down)
            Canvas.Scale(1, -1, 0, Height / 2);
        using var path = Brush.Path($"M-80 -20{line}V-20Z");
        using var body = Brush.Vertical(0, depth + reach, color.Shade(-0.5f), color, color.Shade(0.16f));
        Canvas.DrawPath(path, body);
        Canvas.Restore();
    }

    public void Bubbles(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y, radius) = (Roll(0, Width), Roll(0, Height), Roll(5, 22));
            using var skin = Brush.Radial(x, y, radius, 0x10FFFFFF, 0x18FFFFFF, 0x70FFFFFF);
            Canvas.DrawCircle(x, y, radius, skin);
            // The glint sits up and to the left, about 0.53 of the radius from the centre; with
            // its own 0.2 it stays inside the bubble.
            Dot(x - radius * 0.35f, y - radius * 0.4f, radius * 0.2f, 0xB0FFFFFF);
        }
    }

    /// <summary>Snow, petals or dust in the air.</summary>
    public void Flakes(int count, Color color, float size = 7)
    {
        for (var i = 0; i < count; i++)
            Dot(Roll(0, Width), Roll(0, Height), Roll(0.25f, 1) * size, color.WithAlpha(color.A * Roll(0.3f, 1)));
    }
}
