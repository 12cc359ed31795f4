using SkiaSharp;

namespace Tolvik.Engine;

// White, so that the colour of whatever shows them is their colour.
public static partial class Look
{
    /// <summary>A small one may be stretched over the whole screen: it needs no more pixels for that.</summary>
    public static Picture Rectangle(float width, float height) => Paint("rectangle", width, height, canvas =>
    {
        using var white = Brush.Fill(Color.White);
        canvas.DrawRect(0, 0, width, height, white);
    }, sharpest: 4);

    public static Picture Rounded(float width, float height, float radius) =>
        White($"rounded {radius}", width, height, () => Brush.Rounded(0, 0, width, height, radius), Edges.All(radius + 1));

    public static Picture Circle(float size) => White("circle", size, size, () => Brush.Oval(size / 2, size / 2, size / 2, size / 2));

    /// <summary>A triangle standing on its side, an isosceles one when height and width differ.</summary>
    public static Picture Triangle(float width, float height) => White("triangle", width, height, () => Brush.Path($"M{width / 2} 0L{width} {height}H0Z"));

    /// <summary>A shape with this many equal sides.</summary>
    public static Picture Polygon(int sides, float size) => White($"polygon {sides}", size, size, () => Brush.Polygon(size / 2, size / 2, size / 2, sides, round: 0));

    public static Picture Ring(float size, float thickness = 12) => Paint($"ring {thickness}", size, size, canvas =>
    {
        using var pen = Brush.Stroke(Color.White, thickness);
        canvas.DrawCircle(size / 2, size / 2, (size - thickness) / 2, pen);
    });

    /// <summary>A line with round ends, lying flat; it may be stretched to any length.</summary>
    public static Picture Line(float length, float thickness = 10) =>
        White("line", length, thickness, () => Brush.Rounded(0, 0, length, thickness, thickness / 2), new(thickness / 2, 0, thickness / 2, 0));

    public static Picture DashedLine(float length, float thickness = 10) => Paint("dashed line", length, thickness, canvas =>
    {
        using var pen = Brush.Stroke(Color.White, thickness);
        var step = (length - thickness) / MathF.Max(1, MathF.Round(length / (thickness * 4)) - 0.5f);
        using var dashes = SKPathEffect.CreateDash([step / 2, step / 2], 0);
        pen.PathEffect = dashes;
        canvas.DrawLine(thickness / 2, thickness / 2, length - thickness / 2, thickness / 2, pen);
    });

    /// <summary>A disc cut into equal parts, the first ones coloured, clockwise from the top.</summary>
    public static Picture FractionDisc(int colored, int parts, float size, Tint? tint = null)
    {
        tint ??= Tint.Orange;
        return Paint($"{tint.Name} disc {colored}/{parts}", size, size, canvas =>
        {
            var (middle, radius) = (size / 2, size / 2 - 6);
            using var empty = Brush.Vertical(0, size, Tint.White.Upper, Tint.White.Lower);
            canvas.DrawCircle(middle, middle, radius, empty);
            using var full = Brush.Vertical(0, size, tint.Upper, tint.Lower);
            if (colored >= parts)
                canvas.DrawCircle(middle, middle, radius, full);
            else
                canvas.DrawArc(new(middle - radius, middle - radius, middle + radius, middle + radius), -90, 360f * colored / parts, true, full);
            using var edge = Brush.Stroke(tint.Ink, 7);
            canvas.DrawCircle(middle, middle, radius, edge);
            // The lines between narrow parts are thin, or they would hide the colours.
            using var cut = Brush.Stroke(tint.Ink, Math.Clamp(size / parts * 0.3f, 2, 7));
            for (var i = 0; i < parts && parts > 1; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
                canvas.DrawLine(middle, middle, middle + sin * radius, middle - cos * radius, cut);
            }
        });
    }

    /// <summary>A bar cut into equal parts, the first ones coloured, from the left.</summary>
    public static Picture FractionBar(int colored, int parts, float width, float height, Tint? tint = null)
    {
        tint ??= Tint.Orange;
        return Paint($"{tint.Name} bar {colored}/{parts}", width, height, canvas =>
        {
            var box = new SKRect(4, 4, width - 4, height - 4);
            canvas.Save();
            using (var shape = Brush.Rounded(box.Left, box.Top, box.Right, box.Bottom, 16))
                canvas.ClipPath(shape, antialias: true);
            using var empty = Brush.Vertical(0, height, Tint.White.Upper, Tint.White.Lower);
            canvas.DrawRect(box, empty);
            using var full = Brush.Vertical(0, height, tint.Upper, tint.Lower);
            canvas.DrawRect(box.Left, box.Top, box.Width * colored / parts, box.Height, full);
            canvas.Restore();
            using var pen = Brush.Stroke(tint.Ink, 7);
            canvas.DrawRoundRect(box, 16, 16, pen);
            for (var i = 1; i < parts; i++)
                canvas.DrawLine(box.Left + box.Width * i / parts, box.Top, box.Left + box.Width * i / parts, box.Bottom, pen);
        });
    }

    private static Picture White(string name, float width, float height, Func<SKPath> shape, Edges border = default) => Paint(name, width, height, canvas =>
    {
        using var path = shape();
        using var fill = Brush.Fill(Color.White);
        canvas.DrawPath(path, fill);
    }, border);
}
