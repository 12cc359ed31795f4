using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>A backdrop while it is painted: its canvas, its size and its own dice, so that the same seed gives the same land.</summary>
internal sealed partial class Land(SKCanvas canvas, float width, float height, int seed)
{
    private readonly Random dice = new(seed);

    public SKCanvas Canvas { get; } = canvas;
    public float Width { get; } = width;
    public float Height { get; } = height;

    /// <summary>A number between the two.</summary>
    public float Roll(float from, float to) => from + (to - from) * dice.NextSingle();

    public Color Pick(params ReadOnlySpan<Color> colors) => colors[dice.Next(colors.Length)];

    /// <summary>Fills everything from top to bottom.</summary>
    public void Sky(params Color[] colors) => Ground(0, colors);

    /// <summary>Fills from a height down to the lower edge.</summary>
    public void Ground(float top, params Color[] colors)
    {
        using var paint = Brush.Vertical(top, Height, colors);
        Canvas.DrawRect(0, top, Width, Height - top, paint);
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
