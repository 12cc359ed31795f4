/*
 * Draws a laid-out text in up to three walks over its lines, which share one paint: the shadow,
 * then the rim, then the coloured letters. The order matters, because later walks cover earlier
 * ones. A walk cuts each line into runs that one font and one ink can draw; a fraction is a run of
 * its own, and its terms, being layouts themselves, go through the same walk again. With a
 * silhouette there is a single walk in one colour, without shadow, rim or strike-outs.
 */
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// A text ready to be drawn. The picture is larger than the text's box by <see cref="Overhang"/> on each side, so that
/// rim, shadow and the tail of a "j" are not cut: draw it so that the box inside lies where the text belongs.
/// </summary>
public sealed class TextPicture : Picture
{
    private readonly TextLayout layout;
    private readonly Color? silhouette;

    /// <param name="silhouette">Paints the bare letters in this one colour.</param>
    public TextPicture(TextLayout layout, Color? silhouette = null) : this(layout, silhouette, OverhangOf(layout.Style)) { }

    /// <summary>
    /// Takes the overhang ready-made, so that the size given to the base and the shift in Paint
    /// rest on the same value.
    /// </summary>
    private TextPicture(TextLayout layout, Color? silhouette, Edges overhang)
        : base(layout.Text, layout.Width + overhang.Left + overhang.Right, layout.Height + overhang.Top + overhang.Bottom)
    {
        (this.layout, this.silhouette) = (layout, silhouette);
        Overhang = overhang;
    }

    public Edges Overhang { get; }

    public override void Paint(SKCanvas canvas)
    {
        var style = layout.Style;
        canvas.Translate(Overhang.Left, Overhang.Top);
        // A stroke lies half inside and half outside a letter's edge, so it needs twice the
        // outline: an outline of 3 strokes 6 wide and shows 3.
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = style.Outline * 2 };
        if (silhouette is { } single)
        {
            paint.Color = single.ToSkia();
            PaintLetters(canvas, paint, Pass.Plain);
            return;
        }
        if (style.HasShadow)
        {
            // The filter keeps only the shadow of what the layer holds, so the letters just lend
            // their shape here. The offset counts y upwards and the canvas downwards, hence the
            // minus.
            using var shadow = SKImageFilter.CreateDropShadowOnly(
                style.ShadowOffset.X, -style.ShadowOffset.Y, style.ShadowBlur / 2, style.ShadowBlur / 2, style.ShadowColor.ToSkia());
            using var layer = new SKPaint { ImageFilter = shadow };
            canvas.SaveLayer(layer);
            paint.Style = style.Outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            PaintLetters(canvas, paint, Pass.Plain);
            canvas.Restore();
        }
        if (style.Outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.Color = style.OutlineColor.ToSkia();
            PaintLetters(canvas, paint, Pass.Plain);
        }
        // The rim's stroke also covers the inside of the letters, so the fill has to come after
        // it.
        paint.Style = SKPaintStyle.Fill;
        PaintLetters(canvas, paint, Pass.Colored);
    }

    /// <summary>
    /// Plain leaves colour and shader as the caller set them; Colored sets both anew for each run
    /// and adds the strike-outs.
    /// </summary>
    private enum Pass { Plain, Colored }

    private void PaintLetters(SKCanvas canvas, SKPaint paint, Pass pass) => PaintLetters(canvas, paint, pass, layout, null);

    /// <param name="around">The colour that a sign outside this text has switched on.</param>
    private static void PaintLetters(SKCanvas canvas, SKPaint paint, Pass pass, TextLayout layout, Color? around)
    {
        var style = layout.Style;
        var baseline = layout.Ascent;
        foreach (var line in layout.Lines)
        {
            var left = style.Align switch
            {
                TextAlign.Left => 0,
                TextAlign.Right => layout.Width - line.Width,
                _ => (layout.Width - line.Width) / 2,
            };
            // A run has at least one letter, so the loop moves on; an empty line has none and only
            // lowers the baseline.
            for (int first = line.First, end; first < line.End; first = end)
            {
                var ink = layout.InkOf(first);
                var placed = layout.Letters[first];
                for (end = first + 1; end < line.End && AreOneRun(placed, layout.Letters[end]) && layout.InkOf(end) == ink;)
                    end++;
                if (pass == Pass.Colored)
                    Dip(paint, style, ink.Color ?? around, baseline);
                if (placed.Fraction is { } fraction)
                    PaintFraction(canvas, paint, pass, fraction, ink.Color ?? around, new(left + placed.X, baseline));
                else
                    PaintRun(canvas, paint, style.Size, ink, layout.Letters.AsSpan(first, end - first), left, baseline);
            }
            if (pass == Pass.Colored)
                StrikeOut(canvas, layout, line, left, baseline);
            baseline += layout.LineStep;
        }
        // The last run may have left its gradient in the shared paint, and the caller goes on
        // using that paint.
        paint.Shader = null;
    }

    /// <summary>It climbs, so that nobody takes it for a part of "=" or of a fraction.</summary>
    private static void StrikeOut(SKCanvas canvas, TextLayout layout, TextLine line, float left, float baseline)
    {
        var size = layout.Style.Size;
        // Groups by stroke alone, so one line crosses changes of face or colour and whole
        // fractions. A strike-out that goes on in the next line of text is drawn there afresh.
        for (int first = line.First, end; first < line.End; first = end)
        {
            var stroke = layout.InkOf(first).Stroke;
            for (end = first + 1; end < line.End && layout.InkOf(end).Stroke == stroke;)
                end++;
            if (stroke is not { } color)
                continue;
            using var paint = new SKPaint
            {
                IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = size * 0.11f, StrokeCap = SKStrokeCap.Round, Color = color.ToSkia(),
            };
            var (from, to, beyond) = (layout.Letters[first].X, end < line.End ? layout.Letters[end].X : line.Width, size * 0.05f);
            canvas.DrawLine(left + from - beyond, baseline - size * 0.02f, left + to + beyond, baseline - size * 0.68f, paint);
        }
    }

    private static bool AreOneRun(PlacedLetter first, PlacedLetter next) =>
        first.Letter.Face == next.Letter.Face && first.Fraction is null && next.Fraction is null;

    private static void PaintFraction(SKCanvas canvas, SKPaint paint, Pass pass, StackedFraction fraction, Color? color, SKPoint place)
    {
        var bar = fraction.Bar;
        // The rectangle is a copy, so the fraction keeps its own bar. The bar comes before the
        // terms, because they change the paint's colour and shader.
        bar.Offset(place);
        canvas.DrawRoundRect(bar, bar.Height / 2, bar.Height / 2, paint);
        foreach (var (term, corner) in fraction.Terms)
        {
            canvas.Save();
            canvas.Translate(place + corner);
            PaintLetters(canvas, paint, pass, term, color);
            canvas.Restore();
        }
    }

    /// <summary>
    /// The gradient is only for letters without a switched-on colour. For size 100 and baseline 80
    /// it runs from 10 to 80. The paint holds its own reference to the shader, so ours may be
    /// disposed.
    /// </summary>
    private static void Dip(SKPaint paint, TextStyle style, Color? color, float baseline)
    {
        paint.Color = (color ?? style.Color).ToSkia();
        using var shading = color == null && style.LowerColor is { } lower
            ? SKShader.CreateLinearGradient(new(0, baseline - style.Size * 0.7f), new(0, baseline), [style.Color.ToSkia(), lower.ToSkia()], SKShaderTileMode.Clamp)
            : null;
        paint.Shader = shading;
    }

    private static void PaintRun(SKCanvas canvas, SKPaint paint, float size, Ink ink, ReadOnlySpan<PlacedLetter> letters, float left, float baseline)
    {
        // The first letter's face serves the whole run, as AreOneRun ensures. Hinting and metrics
        // are set as in FontFace's measuring, so that glyphs match the widths they were placed by.
        using var font = new SKFont(letters[0].Letter.Face.Typeface, ink.Raised ? size * TextLayout.RaisedSize : size)
        {
            Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true, Edging = SKFontEdging.Antialias,
            // Even the boldest italics look thin beside the round letters.
            Embolden = ink.Italic,
        };
        using var builder = new SKTextBlobBuilder();
        var (glyphs, places) = (new List<ushort>(letters.Length), new List<SKPoint>(letters.Length));
        foreach (var placed in letters)
            for (var sign = placed.Letter; sign is not null; sign = sign.Next)
            {
                glyphs.Add(sign.Glyph);
                // Centres each further sign over the first: widths of 0.6 and 0.4 at size 50 shift
                // it by 5. The first sign itself shifts by 0.
                places.Add(new(placed.X + (placed.Letter.Width - sign.Width) / 2 * font.Size, -sign.Rise * font.Size));
            }
        builder.AddPositionedRun([.. glyphs], font, [.. places]);
        using var blob = builder.Build();
        if (blob != null)
            canvas.DrawText(blob, left, ink.Raised ? baseline - size * TextLayout.Rise : baseline, paint);
        if (ink.Underlined)
        {
            var last = letters[^1];
            canvas.DrawRoundRect(left + letters[0].X, baseline + size * 0.12f, last.X + last.Letter.Width * size - letters[0].X, size * 0.07f, size * 0.035f, size * 0.035f, paint);
        }
    }

    private static Edges OverhangOf(TextStyle style)
    {
        var rim = style.Outline + style.Size * 0.08f;
        if (!style.HasShadow)
            return Edges.All(MathF.Ceiling(rim));
        // The blur's sigma is half of ShadowBlur, so 1.5 times the blur reaches three sigmas,
        // where hardly anything is left to see. With size 50, outline 1.5, blur 4 and x 4 the rim
        // is 5.5, and the sides need 8 on the left and 16 on the right.
        var (x, y, blur) = (style.ShadowOffset.X, style.ShadowOffset.Y, style.ShadowBlur * 1.5f);
        return new(
            MathF.Ceiling(rim + Math.Max(0, blur - x)), MathF.Ceiling(rim + Math.Max(0, blur - y)),
            MathF.Ceiling(rim + Math.Max(0, blur + x)), MathF.Ceiling(rim + Math.Max(0, blur + y)));
    }
}
