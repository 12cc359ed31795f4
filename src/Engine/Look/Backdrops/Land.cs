using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// A place while it is painted: its canvas, y down, its light and its own dice, so that the same seed gives the same land. It
/// is painted from back to front: <see cref="OpenSky"/> and <see cref="Field"/> or <see cref="Wall"/> and a floor, then what
/// stands <see cref="At"/> the sides.
/// </summary>
public sealed partial class Land(SKCanvas canvas, float width, float height, int seed, Daylight light)
{
    private readonly Random dice = new(seed);

    public SKCanvas Canvas { get; } = canvas;
    public float Width { get; } = width;
    public float Height { get; } = height;
    public Daylight Light { get; } = light;

    /// <summary>Where the ground begins: a little above the feet of a hero, so that the tray lies on it.</summary>
    public float Floor => Height * 0.58f;

    /// <summary>A random number between the two.</summary>
    public float Roll(float from, float to) => from + (to - from) * dice.NextSingle();

    public Color Pick(params ReadOnlySpan<Color> colors) => colors[dice.Next(colors.Length)];

    /// <summary>One of the bright colours of toys, sweets and flags, by chance.</summary>
    public Color Gay() => Pick(0xFF7F8E, 0xFFC23D, 0x5FBCF0, 0x5FD0B8, 0xB98CF5, 0xFF9F5A);

    /// <summary>The x that lies so far in from a side.</summary>
    public float X(Side side, float inset) => IsLeft(side) ? inset : Width - inset;

    /// <summary>
    /// Until disposed, (0, 0) is a point on the ground at one side: x runs towards the middle, and what stands there has a
    /// negative y. So one drawing fits both sides.
    /// </summary>
    /// <param name="drop">How far below the <see cref="Floor"/>; negative for what hangs on a wall.</param>
    public IDisposable At(Side side, float inset, float drop = 0, float size = 1)
    {
        var restore = new SKAutoCanvasRestore(Canvas);
        Canvas.Translate(X(side, inset), Floor + drop);
        Canvas.Scale(IsLeft(side) ? size : -size, size);
        return restore;
    }

    /// <summary>Paints a prop <see cref="At"/> a side, on its shadow.</summary>
    public void Stand(Side side, float inset, float drop, float size, Action prop)
    {
        using (At(side, inset, drop, size))
        {
            Canvas.Glow(0, 0, 150, 24, Sketch.Deepen(Light.Ground).Shade(-0.3f).WithAlpha(0.3f));
            prop();
        }
    }

    private bool IsLeft(Side side) => side == Side.One == (seed % 2 != 0);

    /// <summary>Fills everything from top to bottom.</summary>
    public void Sky(params Color[] colors) => Ground(0, colors);

    /// <summary>Fills from a height down to the lower edge.</summary>
    public void Ground(float top, params Color[] colors) => Band(top, Height, colors);

    /// <summary>Fills from side to side between two heights.</summary>
    public void Band(float top, float bottom, params Color[] colors)
    {
        // All columns are alike, so one is painted with care against bands and then drawn out: thirty times faster.
        var rows = Math.Max(1, (int)MathF.Ceiling((bottom - top) * Canvas.TotalMatrix.ScaleY));
        using var column = SKSurface.Create(new SKImageInfo(1, rows));
        using var gradient = Brush.Vertical(0, rows, colors);
        gradient.IsDither = true;
        column.Canvas.DrawPaint(gradient);
        using var image = column.Snapshot();
        Canvas.DrawImage(image, new SKRect(0, top, Width, bottom), SKSamplingOptions.Default);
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

/// <summary>The two sides of a place. With an odd seed the first is on the left, with an even one on the right.</summary>
public enum Side { One, Other }
