using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// Ready strokes for characters and things, in the soft look of modelling clay. With them a game paints its own figure in
/// a few lines:
/// <code>
/// Look.Paint("blob", 200, 200, canvas =>
/// {
///     canvas.Clay(Brush.Oval(100, 110, 80, 70), 0x7BD94B);
///     canvas.Eyes(100, 90, 50, 20, Mood.Happy);
///     canvas.Mouth(100, 130, 60, Mood.Happy);
/// });
/// </code>
/// </summary>
public static class Sketch
{
    private static readonly Color Dark = 0x2A1F4A;

    /// <summary>A solid body: light from the upper left, shade at the lower right. The shape is used up.</summary>
    /// <param name="depth">How round it looks; by itself it follows from the shape's size.</param>
    /// <param name="strength">Below 1 for what shall stay in the background.</param>
    public static void Clay(this SKCanvas canvas, SKPath shape, Color color, float depth = 0, float strength = 1)
    {
        using (shape)
        {
            var box = shape.Bounds;
            if (depth <= 0)
                depth = Math.Min(box.Width, box.Height) * 0.13f;
            using (var body = Brush.Vertical(box.Top, box.Bottom, color.Shade(0.16f), color, color.Shade(-0.1f)))
                canvas.DrawPath(shape, body);
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            // The light stays on the left, also for what is painted in a mirror.
            var left = canvas.TotalMatrix.ScaleX < 0 ? -1 : 1;
            Edge(-0.62f * left, -0.8f, Deepen(color).WithAlpha(0.66f * strength * color.A));
            Edge(0.5f * left, 0.72f, color.Shade(0.72f).WithAlpha(0.72f * strength * color.A));
            canvas.Restore();

            void Edge(float x, float y, Color ink)
            {
                using var pen = Brush.Stroke(ink, depth * 1.1f).Blurred(depth * 0.42f);
                canvas.Translate(x * depth, y * depth);
                canvas.DrawPath(shape, pen);
                canvas.Translate(-x * depth, -y * depth);
            }
        }
    }

    /// <summary>Paints the left one of a pair, then its mirror image: ears, horns, wings.</summary>
    public static void BothSides(this SKCanvas canvas, Action paint, float middle = 150)
    {
        paint();
        canvas.Save();
        canvas.Scale(-1, 1, middle, 0);
        paint();
        canvas.Restore();
    }

    /// <summary>The dark side of a colour: richer, and a little towards violet, as shade outdoors is.</summary>
    public static Color Deepen(Color color) => Color.Lerp(color * color, new(0.2f, 0.06f, 0.36f), 0.24f).WithAlpha(color.A);

    /// <summary>A small bright spot, as on something wet or polished.</summary>
    public static void Shine(this SKCanvas canvas, float x, float y, float width, float height, float strength = 0.75f, float turned = -30)
    {
        canvas.Save();
        canvas.RotateDegrees(turned, x, y);
        using var paint = Brush.Vertical(y - height / 2, y + height / 2, Color.White.WithAlpha(strength), Color.White.WithAlpha(strength * 0.4f));
        canvas.DrawOval(x, y, width / 2, height / 2, paint);
        canvas.Restore();
    }

    /// <summary>Soft shadow on the ground below a figure.</summary>
    public static void Shadow(this SKCanvas canvas, float x, float y, float width, float strength = 0.35f) =>
        canvas.Glow(x, y, width / 2, width * 0.09f, new Color(0.07f, 0.04f, 0.2f, strength * 1.6f));

    /// <summary>A pair of eyes around a middle.</summary>
    /// <param name="gap">From the middle of one eye to that of the other; 0 paints a single one.</param>
    /// <param name="ink">For lids and brows on a dark face.</param>
    public static void Eyes(this SKCanvas canvas, float x, float y, float gap, float radius, Mood mood, Color? ink = null)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            Eye(canvas, x + side * gap / 2, y, radius, side, mood, ink ?? Dark);
            if (gap == 0)
                break;
        }
    }

    private static void Eye(SKCanvas canvas, float x, float y, float radius, int side, Mood mood, Color ink)
    {
        if (mood == Mood.Cheering)
        {
            using var pen = Brush.Stroke(ink, radius * 0.36f);
            canvas.Draw($"M{x - radius * 0.75f} {y + radius * 0.3f}Q{x} {y - radius * 1.05f} {x + radius * 0.75f} {y + radius * 0.3f}", pen);
            return;
        }
        if (mood == Mood.Blinking)
        {
            using var lid = Brush.Stroke(ink, radius * 0.28f);
            canvas.Draw($"M{x - radius * 0.8f} {y + radius * 0.1f}Q{x} {y + radius * 0.75f} {x + radius * 0.8f} {y + radius * 0.1f}", lid);
            return;
        }
        var tall = mood == Mood.Surprised ? 1.2f : 1.05f;
        using (var white = Brush.Radial(x, y - radius * 0.3f, radius * 1.3f, 0xFFFFFF, 0xFFFFFF, 0xC9C6E6))
            canvas.DrawOval(x, y, radius, radius * tall, white);
        var (lookX, lookY) = mood switch
        {
            Mood.Thinking => (0.3f, -0.42f),
            Mood.Curious => (0.24f, -0.22f),
            Mood.Sad => (-side * 0.1f, 0.25f),
            _ => (-side * 0.12f, 0.02f),
        };
        var pupil = radius * (mood == Mood.Surprised ? 0.46f : 0.62f);
        var (px, py) = (x + lookX * radius, y + lookY * radius);
        using (var iris = Brush.Radial(px, py + pupil * 0.4f, pupil * 1.2f, 0x5A4696, Dark, Dark))
            canvas.DrawCircle(px, py, pupil, iris);
        using var light = Brush.Fill(Color.White);
        canvas.DrawCircle(px - pupil * 0.32f, py - pupil * 0.38f, pupil * 0.32f, light);
        canvas.DrawCircle(px + pupil * 0.36f, py + pupil * 0.34f, pupil * 0.14f, light);
        if (mood is Mood.Sad or Mood.Thinking)
        {
            var (inner, outer) = mood == Mood.Sad ? (-1.62f, -1.2f) : side > 0 ? (-1.5f, -1.7f) : (-1.25f, -1.25f);
            using var brow = Brush.Stroke(ink, radius * 0.26f);
            canvas.DrawLine(x - side * radius * 0.65f, y + inner * radius, x + side * radius * 0.65f, y + outer * radius, brow);
        }
        if (mood == Mood.Curious)
        {
            var height = y - radius * (side > 0 ? 1.55f : 1.3f);
            using var brow = Brush.Stroke(ink, radius * 0.22f);
            canvas.Draw($"M{x - radius * 0.55f} {height}Q{x} {height - radius * 0.45f} {x + radius * 0.55f} {height}", brow);
        }
    }

    public static void Mouth(this SKCanvas canvas, float x, float y, float width, Mood mood, Color? ink = null)
    {
        var half = width / 2;
        using var pen = Brush.Stroke(ink ?? Dark, Math.Max(3, width * 0.11f));
        switch (mood)
        {
            case Mood.Happy or Mood.Blinking:
                canvas.Draw($"M{x - half} {y - half * 0.25f}Q{x} {y + half * 0.95f} {x + half} {y - half * 0.25f}", pen);
                break;
            case Mood.Sad:
                canvas.Draw($"M{x - half * 0.75f} {y + half * 0.35f}Q{x} {y - half * 0.65f} {x + half * 0.75f} {y + half * 0.35f}", pen);
                break;
            case Mood.Thinking:
                canvas.Draw($"M{x - half * 0.5f} {y + half * 0.12f}Q{x} {y - half * 0.2f} {x + half * 0.6f} {y - half * 0.08f}", pen);
                break;
            case Mood.Curious:
                canvas.Draw($"M{x - half * 0.65f} {y}Q{x + half * 0.15f} {y + half * 0.65f} {x + half * 0.8f} {y - half * 0.3f}", pen);
                break;
            case Mood.Surprised:
                using (var open = Brush.Fill(ink ?? 0x7A1F4A))
                    canvas.DrawOval(x, y, half * 0.42f, half * 0.55f, open);
                break;
            case Mood.Cheering:
                using (var shape = Brush.Path($"M{x - half} {y - half * 0.35f}Q{x} {y - half * 0.12f} {x + half} {y - half * 0.35f}C{x + half * 0.95f} {y + half * 1.15f} {x - half * 0.95f} {y + half * 1.15f} {x - half} {y - half * 0.35f}Z"))
                using (var inside = Brush.Fill(ink ?? 0x7A1F4A))
                using (var tongue = Brush.Fill(0xFF7F96))
                {
                    canvas.DrawPath(shape, inside);
                    canvas.Save();
                    canvas.ClipPath(shape, antialias: true);
                    canvas.DrawOval(x, y + half * 0.72f, half * 0.55f, half * 0.42f, tongue);
                    canvas.Restore();
                }
                break;
        }
    }

    public static void Cheeks(this SKCanvas canvas, float x, float y, float gap, float radius, Color? color = null)
    {
        canvas.Glow(x - gap / 2, y, radius, radius * 0.7f, color ?? 0xB0FF6F91);
        canvas.Glow(x + gap / 2, y, radius, radius * 0.7f, color ?? 0xB0FF6F91);
    }

    /// <summary>A limb, a hose or a rope: a thick line with a round body.</summary>
    public static void Limb(this SKCanvas canvas, string line, float thickness, Color color)
    {
        using var path = Brush.Path(line);
        foreach (var (shade, width, move) in new[] { (Deepen(color), 1f, 0f), (color, 0.8f, -0.07f), (color.Shade(0.35f), 0.28f, -0.2f) })
        {
            using var pen = Brush.Stroke(shade, thickness * width);
            canvas.Save();
            canvas.Translate(move * thickness, move * thickness);
            canvas.DrawPath(path, pen);
            canvas.Restore();
        }
    }
}

/// <summary>What a face shows.</summary>
public enum Mood { Happy, Blinking, Sad, Thinking, Cheering, Surprised, Curious }
