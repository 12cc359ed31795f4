using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A slice is painted once, pointing up, and turned to each place: so all are exactly alike.</summary>
static class SliceArt
{
    private const float Gap = 5;

    public static Picture Face(Tint tint, float radius) => Look.Paint($"{tint.Name} disc face", radius * 2, radius * 2, canvas =>
    {
        using var paint = Brush.Radial(radius, radius, radius, tint.Upper, Color.Lerp(tint.Upper, tint.Lower, 0.45f), tint.Lower);
        canvas.DrawCircle(radius, radius, radius, paint);
    });

    public static Picture Top(Picture face, float radius, int count, bool isRinged) =>
        Look.Paint($"{face.Name}, slice of {count}{(isRinged ? ", ringed" : "")}", radius * 2, radius * 2, canvas =>
        {
            using var wedge = Wedge(radius, count);
            canvas.ClipPath(wedge, antialias: true);
            canvas.Save();
            canvas.Scale(radius * 2 / face.Width, radius * 2 / face.Height);
            face.Paint(canvas);
            canvas.Restore();
            using var rim = Brush.Stroke(Color.White.WithAlpha(isRinged ? 1 : 0.5f), isRinged ? 18 : 8);
            canvas.DrawPath(wedge, rim);
        });

    /// <summary>White, to be tinted.</summary>
    public static Picture Side(float radius, int count) => Look.Paint($"side of a slice of {count}", radius * 2, radius * 2, canvas =>
    {
        using var wedge = Wedge(radius, count);
        using var paint = Brush.Fill(Color.White);
        canvas.DrawPath(wedge, paint);
    });

    /// <summary>With a cut of even width on both sides.</summary>
    private static SKPath Wedge(float radius, int count)
    {
        if (count == 1)
            return Brush.Oval(radius, radius, radius, radius);
        var half = MathF.PI / count;
        var (sin, cos) = MathF.SinCos(half - MathF.Asin(Gap / radius));
        var (tip, reach, edge) = (radius - Gap / MathF.Sin(half), sin * radius, radius - cos * radius);
        return Brush.Path($"M{radius} {tip}L{radius - reach} {edge}A{radius} {radius} 0 0 1 {radius + reach} {edge}Z");
    }
}
