using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>Strokes that all painted art is made of. Light comes from above, a little from the left.</summary>
public static class Brush
{
    public static SKPaint Fill(Color color) => new() { IsAntialias = true, Color = color.ToSkia() };

    public static SKPaint Stroke(Color color, float width) => new()
    {
        IsAntialias = true, Color = color.ToSkia(), Style = SKPaintStyle.Stroke, StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>From top to bottom between two heights; the colours are spread evenly.</summary>
    public static SKPaint Vertical(float top, float bottom, params Color[] colors) =>
        Shaded(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), Skia(colors), SKShaderTileMode.Clamp));

    /// <summary>From a centre outwards; the colours are spread evenly.</summary>
    public static SKPaint Radial(float x, float y, float radius, params Color[] colors) =>
        Shaded(SKShader.CreateRadialGradient(new(x, y), Math.Max(radius, 0.01f), Skia(colors), SKShaderTileMode.Clamp));

    /// <summary>
    /// A brush with this shading. It also frees the handle to the shading, which would otherwise stay in memory for a while.
    /// </summary>
    public static SKPaint Shaded(SKShader shading)
    {
        using (shading)
            return new() { IsAntialias = true, Shader = shading };
    }

    /// <summary>Softens the edges of what a brush paints.</summary>
    public static SKPaint Blurred(this SKPaint paint, float softness)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        paint.MaskFilter = blur;
        return paint;
    }

    /// <summary>Makes a brush that fills into a pen with the same colours.</summary>
    public static SKPaint Stroked(this SKPaint paint, float width)
    {
        (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width);
        return paint;
    }

    /// <summary>Draws a shape given in the notation of <see cref="Path"/>.</summary>
    public static void Draw(this SKCanvas canvas, string drawing, SKPaint paint)
    {
        using var path = Path(drawing);
        canvas.DrawPath(path, paint);
    }

    /// <summary>A shape in the short notation of vector drawings: M move, L line, Q and C curves, A arc, Z close; small letters count from the last point.</summary>
    public static SKPath Path(string drawing) => SKPath.ParseSvgPathData(drawing);

    /// <summary>The shape that a round pen leaves along a line.</summary>
    public static SKPath Thick(string line, float thickness)
    {
        using var path = Path(line);
        using var pen = Stroke(Color.White, thickness);
        return pen.GetFillPath(path, resScale: 4);
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(new(x - radiusX, y - radiusY, x + radiusX, y + radiusY), SKPathDirection.Clockwise);
        return builder.Detach();
    }

    /// <summary>A shape with equal corners, the first one up. With an inner radius below 1 it is a star.</summary>
    /// <param name="round">0 for sharp corners, up to 0.5 for the roundest.</param>
    public static SKPath Polygon(float x, float y, float radius, int corners, float inner = 1, float round = 0.2f)
    {
        var count = inner < 1 ? corners * 2 : corners;
        SKPoint Corner(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            var reach = i % 2 == 0 || inner >= 1 ? radius : radius * inner;
            return new(x + sin * reach, y - cos * reach);
        }
        static SKPoint Between(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);
        using var builder = new SKPathBuilder();
        builder.MoveTo(Between(Corner(0), Corner(1), round));
        for (var i = 1; i <= count; i++)
        {
            builder.LineTo(Between(Corner(i), Corner(i - 1), round));
            builder.QuadTo(Corner(i), Between(Corner(i), Corner(i + 1), round));
        }
        builder.Close();
        return builder.Detach();
    }

    public static SKPath Rounded(float left, float top, float right, float bottom, float radius)
    {
        using var outline = new SKRoundRect(new(left, top, right, bottom), radius);
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(outline);
        return builder.Detach();
    }

    /// <summary>Fills an ellipse that fades to nothing at its edge.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, Color color)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(radiusX / Soft, radiusY / Soft);
        using var paint = Radial(0, 0, Soft, color, color.WithAlpha(color.A * 0.38f), color.WithAlpha(0));
        if (radiusX < Soft * 2)
            canvas.DrawCircle(0, 0, Soft, paint);
        else
        {
            // So soft that it can be painted small and enlarged: four times faster.
            using var small = SKSurface.Create(new SKImageInfo(Soft * 2, Soft * 2));
            small.Canvas.Translate(Soft, Soft);
            small.Canvas.DrawPaint(paint);
            using var image = small.Snapshot();
            canvas.DrawImage(image, -Soft, -Soft, new SKSamplingOptions(SKFilterMode.Linear));
        }
        canvas.Restore();
    }

    private const int Soft = 32;

    private static SKColor[] Skia(Color[] colors) => Array.ConvertAll(colors, color => color.ToSkia());
}
