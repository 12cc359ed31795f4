using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>A backdrop while it is painted: its canvas, its size and its own dice, so that the same seed gives the same land.</summary>
public sealed partial class Land(SKCanvas canvas, float width, float height, int seed, Daylight light)
{
    private readonly Random dice = new(seed);

    public SKCanvas Canvas { get; } = canvas;
    public float Width { get; } = width;
    public float Height { get; } = height;
    public Daylight Light { get; } = light;

    /// <summary>A number between the two.</summary>
    public float Roll(float from, float to) => from + (to - from) * dice.NextSingle();

    public Color Pick(params ReadOnlySpan<Color> colors) => colors[dice.Next(colors.Length)];

    /// <summary>Fills everything from top to bottom.</summary>
    public void Sky(params Color[] colors) => Ground(0, colors);

    /// <summary>Fills from a height down to the lower edge.</summary>
    public void Ground(float top, params Color[] colors)
    {
        // All columns are alike, so one is painted with care against bands and then drawn out: thirty times faster.
        var rows = Math.Max(1, (int)MathF.Ceiling((Height - top) * Canvas.TotalMatrix.ScaleY));
        using var column = SKSurface.Create(new SKImageInfo(1, rows));
        using var gradient = Brush.Vertical(0, rows, colors);
        gradient.IsDither = true;
        column.Canvas.DrawPaint(gradient);
        using var image = column.Snapshot();
        Canvas.DrawImage(image, new SKRect(0, top, Width, Height), SKSamplingOptions.Default);
    }

    public void Dot(float x, float y, float radius, Color color)
    {
        using var paint = Brush.Fill(color);
        Canvas.DrawCircle(x, y, radius, paint);
    }

    public void Shape(string drawing, Color color)
    {
        using var paint = Brush.Fill(color);
        using var path = Brush.Path(drawing);
        Canvas.DrawPath(path, paint);
    }
}
