using SkiaSharp;

namespace Tolvik.Engine;

// What scenery is made of. These strokes take a thing's own colour and show it in the place's light, paler than any piece.
public sealed partial class Land
{
    private const float NearHaze = 0.15f;

    private float haze = NearHaze;

    /// <summary>A colour as the hour and the distance show it.</summary>
    public Color Lit(Color color) =>
        Color.Lerp(color * Light.Sunlight, (haze > NearHaze ? Light.Air : Light.Horizon).Shade(0.45f), haze).WithAlpha(color.A);

    /// <summary>Glass: it mirrors the sky by day and glows when the lamps are lit.</summary>
    public Color Pane => Light.LampsAreLit ? 0xFFE9A0u : 0xCDEEFBu;

    /// <summary>Paints what lies in the distance: flat, and faded into the air by so much of 1.</summary>
    public void Far(float faded, Action paint)
    {
        haze = faded;
        paint();
        haze = NearHaze;
    }

    /// <summary>A round body of any shape, in the notation of <see cref="Brush.Path"/>.</summary>
    public void Solid(string drawing, Color color) => Solid(Brush.Path(drawing), color);

    public void Box(float left, float top, float right, float bottom, Color color, float radius = 10) =>
        Solid(Brush.Rounded(left, top, right, bottom, radius), color);

    public void Ball(float x, float y, float radiusX, float radiusY, Color color) => Solid(Brush.Oval(x, y, radiusX, radiusY), color);

    public void Ball(float x, float y, float radius, Color color) => Ball(x, y, radius, radius, color);

    /// <summary>A post, a pipe, a stem: a round line.</summary>
    public void Rod(string line, float thickness, Color color)
    {
        var lit = Lit(color);
        if (haze > NearHaze)
            Draw(line, Brush.Stroke(lit, thickness));
        else
        {
            Draw(line, Brush.Stroke(Color.Lerp(lit, Sketch.Deepen(lit), 0.4f), thickness));
            Draw(line, Brush.Stroke(lit, thickness * 0.74f));
            Draw(line, Brush.Stroke(lit.Shade(0.25f), thickness * 0.3f));
        }
    }

    /// <summary>A shape without body: paint on a wall, a stripe.</summary>
    public void Flat(string drawing, Color color) => Shape(drawing, Lit(color));

    public void Line(string line, float thickness, Color color) => Draw(line, Brush.Stroke(Lit(color), thickness));

    /// <summary>A body with a pattern that ends at its edge.</summary>
    public void Patterned(string drawing, Color color, Action pattern)
    {
        Solid(drawing, color);
        using var shape = Brush.Path(drawing);
        using var restore = new SKAutoCanvasRestore(Canvas);
        Canvas.ClipPath(shape, antialias: true);
        pattern();
    }

    /// <summary>Paints a prop away from the origin, smaller or turned.</summary>
    public void Put(float x, float y, float size, Action prop, float turned = 0)
    {
        using var restore = new SKAutoCanvasRestore(Canvas);
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turned);
        Canvas.Scale(size);
        prop();
    }

    private void Solid(SKPath shape, Color color)
    {
        var (box, lit) = (shape.Bounds, Lit(color));
        if (haze <= NearHaze)
        {
            Canvas.Clay(shape, lit, Math.Min(13, Math.Min(box.Width, box.Height) * 0.13f), strength: 0.7f);
            return;
        }
        using (shape)
        using (var paint = Brush.Vertical(box.Top, box.Bottom, lit.Shade(0.1f), lit))
            Canvas.DrawPath(shape, paint);
    }

    private void Draw(string drawing, SKPaint paint)
    {
        using (paint)
            Canvas.Draw(drawing, paint);
    }
}
