using SkiaSharp;

namespace Tolvik.Engine;

public sealed partial class Land
{
    /// <summary>Wall of square tiles, each a little different.</summary>
    public void Tiles(float top, float bottom, float size, Color color, Color joint)
    {
        using var paint = Brush.Vertical(top, bottom, joint, joint);
        Canvas.DrawRect(0, top, Width, bottom - top, paint);
        for (var y = top; y < bottom; y += size)
            for (var x = 0f; x < Width; x += size)
            {
                using var tile = Brush.Fill(color.Shade(Roll(-0.035f, 0.05f)));
                Canvas.DrawRoundRect(x + 3, y + 3, size - 6, Math.Min(size, bottom - y) - 6, 9, 9, tile);
            }
        Lamplight(top, bottom);
    }

    /// <summary>Floor of boards that run towards the eye.</summary>
    public void Boards(float top, Color color)
    {
        Ground(top, color.Shade(-0.18f), color, color.Shade(0.1f));
        using var joint = Brush.Stroke(Sketch.Deepen(color).WithAlpha(0.45f), 4);
        for (var i = -12; i <= 12; i++)
            Canvas.DrawLine(Width / 2 + i * Width * 0.075f, top, Width / 2 + i * Width * 0.17f, Height, joint);
        using var shade = Brush.Vertical(top, top + 60, Color.Black.WithAlpha(0.28f), Color.Black.WithAlpha(0));
        Canvas.DrawRect(0, top, Width, 60, shade);
    }

    /// <summary>Brighter in the middle of a wall and darker towards its corners, as if lit by a lamp.</summary>
    public void Lamplight(float top, float bottom, float strength = 0.3f)
    {
        Canvas.Glow(Width / 2, (top + bottom) / 2, Width * 0.75f, (bottom - top) * 0.6f, Color.White.WithAlpha(strength * 0.5f));
        using var dark = Brush.Vertical(top, top + 380, new Color(0.08f, 0.05f, 0.25f, strength), new Color(0.08f, 0.05f, 0.25f, 0));
        Canvas.DrawRect(0, top, Width, 380, dark);
    }

    /// <summary>Hanging lamp with its cone of light.</summary>
    public void Lamp(float x, float length, Color color)
    {
        using (var cone = Brush.Vertical(length, length + 620, 0x60FFF3C0, Color.White.WithAlpha(0)))
        using (var beam = Brush.Path($"M{x - 44} {length}H{x + 44}L{x + 240} {length + 620}H{x - 240}Z"))
            Canvas.DrawPath(beam, cone);
        using (var cord = Brush.Stroke(0x2B2A4E, 6))
            Canvas.DrawLine(x, 0, x, length - 60, cord);
        Canvas.Glow(x, length, 90, 60, 0xC0FFF0B0);
        Canvas.Clay(Brush.Oval(x, length, 24, 18), 0xFFF3B0);
        Canvas.Clay(Brush.Path($"M{x - 16} {length - 70}H{x + 16}C{x + 22} {length - 40} {x + 64} {length - 40} {x + 70} {length}H{x - 70}C{x - 64} {length - 40} {x - 22} {length - 40} {x - 16} {length - 70}Z"), color);
    }

    /// <summary>Thin beam of light between two small lamps.</summary>
    public void Beam(float x, float y, float endX, float endY, Color color)
    {
        foreach (var (thick, strength) in new[] { (18f, 0.08f), (9f, 0.14f), (3f, 0.38f) })
        {
            using var pen = Brush.Stroke(color.WithAlpha(strength), thick);
            Canvas.DrawLine(x, y, endX, endY, pen);
        }
        Canvas.Clay(Brush.Oval(x, y, 15, 15), color);
        Canvas.Clay(Brush.Oval(endX, endY, 15, 15), color);
    }

    /// <summary>Board on the wall with things of this kind on it.</summary>
    public void Shelf(float left, float right, float y, Color wood, Action<float, float> thing, float gap = 92)
    {
        for (var x = left + gap * 0.6f; x < right - gap * 0.4f; x += gap)
            thing(x + Roll(-8, 8), y);
        Canvas.Clay(Brush.Rounded(left, y, right, y + 22, 8), wood);
        using var shade = Brush.Vertical(y + 22, y + 60, Color.Black.WithAlpha(0.22f), Color.Black.WithAlpha(0));
        Canvas.DrawRect(left + 10, y + 22, right - left - 20, 38, shade);
    }

    public void Jar(float x, float y, Color content, float size = 78)
    {
        Canvas.Clay(Brush.Rounded(x - size * 0.36f, y - size * 0.82f, x + size * 0.36f, y, size * 0.14f), content);
        Canvas.Clay(Brush.Rounded(x - size * 0.3f, y - size, x + size * 0.3f, y - size * 0.8f, size * 0.06f), 0xF1E3D0);
        Canvas.Shine(x - size * 0.2f, y - size * 0.45f, size * 0.1f, size * 0.4f, 0.55f, 0);
    }

    public void Flask(float x, float y, Color content, float size = 96)
    {
        var shape = $"M{x - size * 0.12f} {y - size}H{x + size * 0.12f}V{y - size * 0.6f}L{x + size * 0.4f} {y - size * 0.1f}Q{x + size * 0.42f} {y} {x + size * 0.3f} {y}H{x - size * 0.3f}Q{x - size * 0.42f} {y} {x - size * 0.4f} {y - size * 0.1f}L{x - size * 0.12f} {y - size * 0.6f}Z";
        Canvas.Clay(Brush.Path(shape), 0x70DDF2FF);
        Canvas.Save();
        using (var glass = Brush.Path(shape))
            Canvas.ClipPath(glass, antialias: true);
        Canvas.Clay(Brush.Rounded(x - size, y - size * 0.42f, x + size, y, 2), content, size * 0.05f);
        Canvas.Restore();
        Canvas.Shine(x - size * 0.13f, y - size * 0.35f, size * 0.07f, size * 0.3f, 0.8f, 26);
    }

    /// <summary>Ring of balls and sticks drawn on a wall.</summary>
    public void Molecule(float x, float y, float size, Color color)
    {
        using var pen = Brush.Stroke(color, size * 0.12f);
        using var ring = Brush.Polygon(x, y, size, 6, round: 0);
        Canvas.DrawPath(ring, pen);
        for (var i = 0; i < 6; i += 2)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            Canvas.DrawLine(x + sin * size, y - cos * size, x + sin * size * 1.5f, y - cos * size * 1.5f, pen);
            Dot(x + sin * size * 1.7f, y - cos * size * 1.7f, size * 0.24f, color);
        }
    }

    public void Book(float x, float y, Color cover)
    {
        var (half, tall) = (Roll(11, 17), Roll(78, 104));
        for (var i = -1; i <= 1; i++)
            Canvas.Clay(Brush.Rounded(x + i * half * 2 - half, y - tall + i * 7, x + i * half * 2 + half - 1, y, 5), i == 0 ? cover : Pick(0xE8505B, 0xF9B233, 0x3FA7D6, 0x59B86C, 0x9B6BD8), 4);
    }

    /// <summary>Window with a piece of sky.</summary>
    public void Window(float x, float y, float width, float height, Color frame, params Color[] sky)
    {
        Canvas.Clay(Brush.Rounded(x - 16, y - 16, x + width + 16, y + height + 16, 18), frame);
        using (var glass = Brush.Vertical(y, y + height, sky))
            Canvas.DrawRoundRect(x, y, width, height, 8, 8, glass);
        Canvas.Save();
        Canvas.ClipRect(new(x, y, x + width, y + height));
        Cloud(x + width * 0.6f, y + height * 0.45f, width * 0.3f, 0xD0FFFFFF);
        Shape($"M{x} {y + height * 0.6f}L{x + width * 0.6f} {y}H{x + width * 0.85f}L{x} {y + height * 0.86f}Z", 0x30FFFFFF);
        Canvas.Restore();
        Canvas.Clay(Brush.Rounded(x + width / 2 - 6, y, x + width / 2 + 6, y + height, 2), frame, 3);
        Canvas.Clay(Brush.Rounded(x, y + height / 2 - 6, x + width, y + height / 2 + 6, 2), frame, 3);
    }

    /// <summary>Gear wheel on a wall.</summary>
    public void Gear(float x, float y, float radius, Color color)
    {
        using var builder = new SKPathBuilder();
        var teeth = (int)(radius / 9) + 4;
        for (var i = 0; i < teeth; i++)
            foreach (var (part, reach) in new[] { (0f, 0.84f), (0.12f, 1f), (0.42f, 1f), (0.54f, 0.84f) })
            {
                var (sin, cos) = MathF.SinCos((i + part) * MathF.Tau / teeth);
                var point = new SKPoint(x + sin * radius * reach, y - cos * radius * reach);
                if (i == 0 && part == 0)
                    builder.MoveTo(point);
                else
                    builder.LineTo(point);
            }
        builder.Close();
        Canvas.Clay(builder.Detach(), color, radius * 0.14f);
        Canvas.Clay(Brush.Oval(x, y, radius * 0.5f, radius * 0.5f), color.Shade(-0.22f));
        Canvas.Clay(Brush.Oval(x, y, radius * 0.18f, radius * 0.18f), color.Shade(0.35f));
    }

    /// <summary>Row of houses with lit windows.</summary>
    public void Town(float ground, float low, float high, Color wall, Color light, float lit)
    {
        for (var x = Roll(-60, 0); x < Width;)
        {
            var (width, top) = (MathF.Round(Roll(3, 6)) * 34 + 18, ground - Roll(low, high));
            using (var body = Brush.Vertical(top, ground, wall.Shade(0.12f), wall))
                Canvas.DrawRoundRect(x, top, width, Height - top, 8, 8, body);
            if (Roll(0, 1) < 0.35f)
                Canvas.Limb($"M{x + width / 2} {top}V{top - 54}", 7, wall.Shade(0.1f));
            using var window = Brush.Fill(light);
            for (var y = top + 26; y < ground - 20; y += 44)
                for (var column = x + 15; column < x + width - 22; column += 34)
                {
                    window.Color = (Roll(0, 1) < lit ? light.Shade(Roll(-0.15f, 0.3f)) : wall.Shade(-0.25f)).ToSkia();
                    Canvas.DrawRoundRect(column, y, 20, 26, 4, 4, window);
                }
            x += width + Roll(4, 16);
        }
    }

    /// <summary>Sweet on a stick, with a swirl.</summary>
    public void Lollipop(float x, float y, float size, Color color)
    {
        Canvas.Limb($"M{x} {y}V{y - size}", size * 0.08f, 0xFFFFFF);
        var (middle, radius) = (y - size * 1.2f, size * 0.36f);
        Canvas.Clay(Brush.Oval(x, middle, radius, radius), color);
        Canvas.Save();
        using (var disc = Circle(x, middle, radius))
            Canvas.ClipPath(disc, antialias: true);
        using var swirl = Brush.Stroke(0xC0FFFFFF, radius * 0.16f);
        for (var i = 0; i < 5; i++)
        {
            Canvas.RotateDegrees(72, x, middle);
            using var arm = Brush.Path($"M{x} {middle}q{radius * 0.65f} -{radius * 0.1f} {radius * 0.62f} -{radius * 0.95f}");
            Canvas.DrawPath(arm, swirl);
        }
        Canvas.Restore();
        Canvas.Shine(x - radius * 0.4f, middle - radius * 0.5f, radius * 0.5f, radius * 0.24f, 0.6f);
    }
}
