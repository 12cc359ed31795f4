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
    public static SKPaint Vertical(float top, float bottom, params Color[] colors) => new()
    {
        IsAntialias = true, IsDither = true,
        Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), Skia(colors), SKShaderTileMode.Clamp),
    };

    /// <summary>From a centre outwards; the colours are spread evenly.</summary>
    public static SKPaint Radial(float x, float y, float radius, params Color[] colors) => new()
    {
        IsAntialias = true, IsDither = true,
        Shader = SKShader.CreateRadialGradient(new(x, y), Math.Max(radius, 0.01f), Skia(colors), SKShaderTileMode.Clamp),
    };

    /// <summary>A shape in the short notation of vector drawings: M move, L line, Q and C curves, A arc, Z close; small letters count from the last point.</summary>
    public static SKPath Path(string drawing) => SKPath.ParseSvgPathData(drawing);

    public static SKPath Rounded(float left, float top, float right, float bottom, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(new(left, top, right, bottom), radius));
        return builder.Detach();
    }

    /// <summary>Fills an ellipse that fades to nothing at its edge.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, Color color)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, radiusY / radiusX);
        using var paint = Radial(0, 0, radiusX, color, color.WithAlpha(color.A * 0.38f), color.WithAlpha(0));
        canvas.DrawCircle(0, 0, radiusX, paint);
        canvas.Restore();
    }

    private static SKColor[] Skia(Color[] colors) => Array.ConvertAll(colors, color => color.ToSkia());
}
