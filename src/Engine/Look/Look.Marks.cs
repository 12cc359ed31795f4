/*
 * Paints the marks that reward, judge or point: stars, hearts, badges, progress dots, signs, an
 * arrow and a hand. Each public method ends in Paint, directly or through Badge or Pill, which
 * hands back a live picture with the same painter, name and size before making a new one. So
 * whatever else a drawing captures, such as a tint, an icon or a colour, has to show in its name,
 * or the first variant would be returned for the others. Measures are fractions of the size, so a
 * mark keeps its proportions.
 */
using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Look
{
    /// <summary>A golden star that was earned.</summary>
    public static Picture Star(float size) => Paint("star", size, size, canvas =>
    {
        // A five-pointed star reaches only about 0.81 of its radius below its middle, so the
        // middle sits at 0.53: before rounding, the points span about 0.01 to 0.95 of the height.
        canvas.Clay(Brush.Polygon(size / 2, size * 0.53f, size * 0.52f, 5, 0.58f, 0.3f), 0xFFC72E, size * 0.085f);
        canvas.Shine(size * 0.42f, size * 0.3f, size * 0.1f, size * 0.05f);
    });

    /// <summary>The place of a star still to be earned.</summary>
    public static Picture StarEmpty(float size) => Paint("empty star", size, size, canvas =>
    {
        // Same numbers as in Star, so an earned star covers its empty place exactly; change both
        // together.
        using var shape = Brush.Polygon(size / 2, size * 0.53f, size * 0.52f, 5, 0.58f, 0.3f);
        using var fill = Brush.Vertical(0, size, 0x66181A40, 0x40343878);
        canvas.DrawPath(shape, fill);
        using var rim = Brush.Stroke(Color.White.WithAlpha(0.4f), size * 0.03f);
        canvas.DrawPath(shape, rim);
    });

    public static Picture Heart(float size) => Paint("heart", size, size, canvas =>
    {
        canvas.Clay(HeartShape(size), 0xFF4B6E, size * 0.1f);
        canvas.Shine(size * 0.29f, size * 0.28f, size * 0.16f, size * 0.08f);
    });

    public static Picture HeartEmpty(float size) => Paint("empty heart", size, size, canvas =>
    {
        using var shape = HeartShape(size);
        using var fill = Brush.Vertical(0, size, 0x66181A40, 0x40343878);
        canvas.DrawPath(shape, fill);
        using var rim = Brush.Stroke(Color.White.WithAlpha(0.4f), size * 0.035f);
        canvas.DrawPath(shape, rim);
    });

    /// <summary>Green disc with a tick: right.</summary>
    public static Picture Right(float size) => Badge(Icon.Check, Tint.Green, size);

    /// <summary>Red disc with a cross: wrong.</summary>
    public static Picture Wrong(float size) => Badge(Icon.Close, Tint.Red, size);

    /// <summary>A step that is done, in a row of progress dots.</summary>
    public static Picture Dot(float size) => Badge(null, Tint.Yellow, size);

    /// <summary>A step still to come.</summary>
    public static Picture DotEmpty(float size) => Pill(size, size);

    /// <summary>A sign alone, for labels and tabs.</summary>
    public static Picture Sign(Icon icon, float size, Color? color = null)
    {
        // Resolved before naming, so no colour and explicit white share one picture, while other
        // colours get their own.
        var ink = color ?? Color.White;
        return Paint($"sign {icon} {ink.ToPremultiplied():X}", size, size, canvas => Icons.Paint(canvas, icon, new(0, 0, size, size), 0.92f, ink));
    }

    /// <summary>Thick arrow to the right; turn it for other ways.</summary>
    public static Picture Arrow(float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Yellow;
        return Paint($"{tint.Name} arrow", width, height, canvas =>
        {
            // Height caps the head, so a wide arrow only grows a longer shaft: at 200 by 100 the
            // head is min(110, 62) = 62 and starts at x = 138.
            var (head, body, edge) = (Math.Min(width * 0.55f, height * 0.62f), height * 0.2f, height * 0.09f);
            using var shape = Brush.Path($"M{edge} {height / 2 - body}H{width - head}V{edge}L{width - edge} {height / 2}L{width - head} {height - edge}V{height / 2 + body}H{edge}Z");
            using var rim = Brush.Stroke(tint.Ink, edge * 1.8f);
            canvas.DrawPath(shape, rim);
            // Covers the rim's inner half and a little more: at height 100 the rim reaches 8.1
            // beyond the outline and this fill 2.25, leaving 5.85 of ink.
            using var fill = Brush.Vertical(0, height, tint.Upper, tint.Lower);
            (fill.Style, fill.StrokeWidth, fill.StrokeJoin) = (SKPaintStyle.StrokeAndFill, edge * 0.5f, SKStrokeJoin.Round);
            canvas.DrawPath(shape, fill);
        });
    }

    /// <summary>Hand with a stretched finger that shows where to press; the fingertip is at the upper left.</summary>
    public static Picture Hand(float size) => Paint("hand", size, size, canvas =>
    {
        canvas.Scale(size / 100);
        foreach (var finger in new[] { "M76 58L78 50", "M63 55L64 43", "M50 54L49 41" })
            canvas.Limb(finger, 15, 0xFFC93D);
        canvas.Limb("M16 52L34 68", 15, 0xFFC93D);
        // Painted last, to cover the inner ends of the fingers and thumb.
        canvas.Clay(Brush.Path("M27 9C35 7 38 12 39 18L43 48C52 42 83 44 85 56C88 76 82 95 60 95C42 95 34 84 28 70L22 19C21 13 22 10 27 9Z"), 0xFFC93D, 7);
    });

    private static Picture Badge(Icon? icon, Tint tint, float size) => Paint($"{tint.Name} badge {icon}", size, size, canvas =>
    {
        new Slab(size / 2, size * 0.06f, size * 0.05f, 0.4f, Circle: true).Paint(canvas, size, size, tint);
        if (icon is { } sign)
            Icons.Paint(canvas, sign, new(size * 0.03f, 0, size * 0.97f, size * 0.94f), 0.6f, Color.White, tint.Ink);
    });

    /// <summary>
    /// Mirrored about x = 50 on a grid of 100, so a point moved on one side needs its partner at
    /// 100 - x moved too.
    /// </summary>
    private static SKPath HeartShape(float size)
    {
        var s = size / 100;
        return Brush.Path($"M{50 * s} {92 * s}C{12 * s} {66 * s} {5 * s} {50 * s} {5 * s} {34 * s}C{5 * s} {4 * s} {42 * s} {2 * s} {50 * s} {24 * s}C{58 * s} {2 * s} {95 * s} {4 * s} {95 * s} {34 * s}C{95 * s} {50 * s} {88 * s} {66 * s} {50 * s} {92 * s}Z");
    }
}
