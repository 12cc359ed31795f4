using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// The product of two fractions as an area: one whole, cut into columns by the first and into rows by the second. Where the shaded
/// columns and rows cross lies the product, one cell for each of its parts.
/// </summary>
public static class FractionArea
{
    /// <param name="across">Of at most one; shades columns from the left.</param>
    /// <param name="down">Shades rows from the top.</param>
    /// <param name="ground">What isn't shaded; else it is white.</param>
    public static Picture Picture(
        Fraction across, Fraction down, float width, float height, Tint? columns = null, Tint? rows = null, Color? ground = null)
    {
        (columns, rows) = (columns ?? Tint.Blue, rows ?? Tint.Pink);
        return Look.Paint($"{columns.Name} {rows.Name} area {across}|{down} {ground}", width, height, canvas =>
        {
            var (right, bottom) = (width * across.Numerator / across.Denominator, height * down.Numerator / down.Denominator);
            canvas.Save();
            using (var whole = Brush.Rounded(4, 4, width - 4, height - 4, 16))
                canvas.ClipPath(whole, antialias: true);
            Fill(0, 0, width, height, ground ?? Color.White);
            Fill(0, 0, right, height, columns.Upper.WithAlpha(0.55f));
            Fill(0, 0, width, bottom, rows.Upper.WithAlpha(0.55f));
            Fill(0, 0, right, bottom, Color.Lerp(columns.Lower, rows.Lower, 0.5f));
            canvas.Restore();
            using var line = Brush.Stroke(Tint.White.Ink, across.Denominator > 6 || down.Denominator > 6 ? 4 : 7);
            for (var column = 1; column < across.Denominator; column++)
                canvas.DrawLine(width * column / across.Denominator, 4, width * column / across.Denominator, height - 4, line);
            for (var row = 1; row < down.Denominator; row++)
                canvas.DrawLine(4, height * row / down.Denominator, width - 4, height * row / down.Denominator, line);
            using var rim = Brush.Stroke(Tint.White.Ink, 8);
            canvas.DrawRoundRect(new SKRect(4, 4, width - 4, height - 4), 16, 16, rim);

            void Fill(float left, float top, float to, float end, Color color)
            {
                using var paint = Brush.Fill(color);
                canvas.DrawRect(new SKRect(left, top, to, end), paint);
            }
        });
    }

    /// <summary>The middles of the product's cells, row by row, from the middle of the picture: for what lies on them.</summary>
    public static IEnumerable<Vector2> Places(Fraction across, Fraction down, float width, float height) =>
        from row in Enumerable.Range(0, down.Numerator)
        from column in Enumerable.Range(0, across.Numerator)
        select new Vector2(((column + 0.5f) / across.Denominator - 0.5f) * width, (0.5f - (row + 0.5f) / down.Denominator) * height);
}
