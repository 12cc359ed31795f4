/*
 * Paints skies and space: the sky of the hour, stars, hazes, planets and the rim of a world.
 * OpenSky lays a full base coat and picks night or day from the sun's height; the other methods
 * add to a backdrop already painted, and DarkEdges covers the whole canvas, so it belongs after
 * what it should darken. Planet calls Ring before and after its disc, so that the ring passes
 * around it. Places and sizes come from the shared dice, so the order of calls is part of what a
 * seed yields.
 */
using SkiaSharp;

namespace Tolvik.Engine;

public sealed partial class Land
{
    /// <summary>The sky of this hour down to the <see cref="Floor"/>, with clouds and the sun, or moon and stars.</summary>
    public void OpenSky()
    {
        // It ends 80 below the Floor so that a ground painted next overlaps it without a gap.
        Band(0, Floor + 80, Light.Sky, Light.Sky, Light.Air, Light.Horizon, Light.Horizon);
        // By day the sun follows its height: at 0 it is 330 from the side, 170 above the Floor,
        // with radius 84; at 1 these are 140, 660 and 60.
        if (Light.SunHeight < 0)
        {
            Stars(40, bottom: 0.3f, strength: 0.8f);
            // On the right side At mirrors the drawing, so the crescent turns with the side.
            using (At(Side.Other, 150, -660))
            {
                Canvas.Glow(0, 0, 170, 170, 0x70FFF3C8);
                Shape("M10-52A53 53 0 1 0 50 18A44 44 0 0 1 10-52Z", 0xFFF3C8);
            }
        }
        else
            Sun(X(Side.Other, 330 - Light.SunHeight * 190), Floor - 170 - Light.SunHeight * 490, 84 - Light.SunHeight * 24, 0xFFE9A0);
        var white = Light.Horizon.Shade(0.7f).WithAlpha(Light.LampsAreLit ? 0.4f : 0.85f);
        Clouds(3, 90, 330, white);
        Cloud(X(Side.One, Roll(260, 380)), Roll(470, 560), Roll(80, 110), white.WithAlpha(white.A * 0.8f));
        Cloud(X(Side.Other, Roll(20, 90)), Roll(520, 580), Roll(90, 120), white);
    }

    /// <summary>Stars of all sizes; the more a place is to be read from, the fewer it should have.</summary>
    public void Stars(int count, float bottom = 1, float strength = 1)
    {
        using var paint = Brush.Fill(Color.White);
        for (var i = 0; i < count; i++)
        {
            // Cubing makes most stars small: a roll of 0.5 gives 0.125 and a radius of 1.55. A
            // glow needs a roll above about 0.82, so roughly one star in five or six has it.
            var (x, y, size) = (Roll(0, Width), Roll(0, Height * bottom), MathF.Pow(Roll(0, 1), 3));
            var light = Roll(0.25f, 0.9f) * strength;
            if (size > 0.55f)
                Canvas.Glow(x, y, 5 + size * 12, 5 + size * 12, Color.Hex(0xBFD0FF).WithAlpha(light * 0.35f));
            paint.Color = Color.White.WithAlpha(light).ToSkia();
            Canvas.DrawCircle(x, y, 1.1f + size * 3.6f, paint);
        }
    }

    /// <summary>Quiet darker edges, for a place in the dark: they would turn a bright one grey.</summary>
    public void DarkEdges()
    {
        // So soft that it can be painted small and enlarged.
        var edges = Look.Vignette(108, 192);
        using var small = SKSurface.Create(new SKImageInfo((int)edges.Width, (int)edges.Height));
        edges.Paint(small.Canvas);
        using var image = small.Snapshot();
        // Linear sampling smooths the enlargement; the default would show the small picture's
        // pixels as blocks.
        Canvas.DrawImage(image, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>A star with four long points.</summary>
    public void Twinkle(float x, float y, float radius, Color color)
    {
        Canvas.Glow(x, y, radius * 0.9f, radius * 0.9f, color.WithAlpha(0.4f));
        // Control points this near the centre pull the sides inwards: at radius 100 the middle of
        // a side is 29.5 from each axis, where a straight one would be at 50.
        var thin = radius * 0.09f;
        Shape($"M{x} {y - radius}Q{x + thin} {y - thin} {x + radius} {y}Q{x + thin} {y + thin} {x} {y + radius}Q{x - thin} {y + thin} {x - radius} {y}Q{x - thin} {y - thin} {x} {y - radius}Z", color);
    }

    /// <summary>Soft clouds of light strewn around a place.</summary>
    public void Haze(float x, float y, float spread, int count, params ReadOnlySpan<Color> colors)
    {
        for (var i = 0; i < count; i++)
        {
            var radius = spread * Roll(0.45f, 1);
            // Pick needs at least one colour and throws on an empty list. Centres stray up to 0.7
            // of the spread sideways but 0.5 up or down, which keeps the haze flat.
            Canvas.Glow(x + Roll(-spread, spread) * 0.7f, y + Roll(-spread, spread) * 0.5f, radius, radius * Roll(0.5f, 0.9f), Pick(colors));
        }
    }

    /// <summary>A far planet, lit from the upper left; bands and craters follow from the seed.</summary>
    public void Planet(float x, float y, float radius, Color color, bool ring = false)
    {
        if (ring)
            Ring(x, y, radius, color, behind: true);
        Canvas.Glow(x, y, radius * 1.5f, radius * 1.5f, color.Shade(0.3f).WithAlpha(0.28f));
        // The clip trims the bands to the disc. It starts after the glow, which must spill out,
        // and ends before the front of the ring, which would otherwise be cut away.
        Canvas.Save();
        using (var disc = Circle(x, y, radius))
            Canvas.ClipPath(disc, antialias: true);
        using (var body = Brush.Radial(x - radius * 0.45f, y - radius * 0.5f, radius * 1.9f, color.Shade(0.4f), color, color.Shade(-0.45f), color.Shade(-0.7f)))
            Canvas.DrawCircle(x, y, radius, body);
        for (var i = 0; i < 5; i++)
        {
            var (level, size) = (y + radius * Roll(-0.8f, 0.8f), radius * Roll(0.05f, 0.14f));
            using var band = Brush.Fill(Pick(Color.White, color.Shade(-0.6f)).WithAlpha(0.1f));
            Canvas.Save();
            // The same tilt as in Ring, so bands and ring lie parallel.
            Canvas.RotateDegrees(-18, x, y);
            Canvas.DrawRoundRect(x - radius * Roll(0.4f, 1.2f), level, radius * 2, size, size / 2, size / 2, band);
            Canvas.Restore();
        }
        Canvas.Restore();
        if (ring)
            Ring(x, y, radius, color, behind: false);
    }

    /// <summary>The edge of the planet we stand on, with its glowing air.</summary>
    public void Horizon(float top, Color ground, Color air)
    {
        // This radius makes the ground fall by about 80 from the middle to the sides at any width:
        // at 1080 it is 1822.5 and the fall about 82.
        var (middle, radius) = (Width / 2, Width * Width / 640);
        using (var glow = Brush.Vertical(top - 190, top + 40, air.WithAlpha(0), air.WithAlpha(0.5f)))
            Canvas.DrawRect(0, top - 190, Width, Height, glow);
        using var body = Brush.Vertical(top, Height, ground.Shade(0.12f), ground.Shade(-0.35f));
        Canvas.DrawCircle(middle, top + radius, radius, body);
        using var rim = Brush.Stroke(air.WithAlpha(0.8f), 7);
        Canvas.DrawCircle(middle, top + radius, radius, rim);
        for (var i = 0; i < 7; i++)
        {
            using var crater = Brush.Fill(ground.Shade(-0.3f).WithAlpha(0.4f));
            var size = Roll(20, 64);
            // Starting 90 below the crest keeps the centres of craters on the ground even at the
            // sides, where it lies lowest.
            Canvas.DrawOval(Roll(0, Width), Roll(top + 90, Height), size, size * 0.3f, crater);
        }
    }

    /// <summary>
    /// Paints one half of the ring, so both calls need the same place, radius and colour. The clip
    /// is set after the turn, so the cut follows the ring's long axis; the half above it counts as
    /// behind. The outer stroke ends at 1.83 radii, well inside the clip's 3.
    /// </summary>
    private void Ring(float x, float y, float radius, Color color, bool behind)
    {
        Canvas.Save();
        Canvas.RotateDegrees(-18, x, y);
        Canvas.ClipRect(behind ? new(x - radius * 3, y - radius * 3, x + radius * 3, y) : new(x - radius * 3, y, x + radius * 3, y + radius * 3));
        foreach (var (size, thick, light) in new[] { (1.75f, 0.16f, 0.35f), (1.5f, 0.09f, 0.1f) })
        {
            using var paint = Brush.Stroke(color.Shade(light).WithAlpha(0.85f), radius * thick);
            Canvas.DrawOval(x, y, radius * size, radius * size * 0.3f, paint);
        }
        Canvas.Restore();
    }

    /// <summary>
    /// The caller owns the path and must dispose of it; Detach takes it out of the builder, which
    /// ends here.
    /// </summary>
    private static SKPath Circle(float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        return builder.Detach();
    }
}
