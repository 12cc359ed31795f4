using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// [frac]3[over]4[/frac] in a text: two smaller texts with a bar between them, which lies where a minus does. Places count
/// from the point of the line where it begins, y down.
/// </summary>
internal sealed class StackedFraction
{
    /// <summary>The extra height that a line with a fraction needs above and below, for letters of size 1.</summary>
    public const float Headroom = 0.3f;

    private const string Opening = "[frac]", Middle = "[over]", Closing = "[/frac]";

    // For letters of size 1. The terms' lines lie so that digits keep the same distance from the bar.
    private const float TermSize = 0.8f, BarRise = 0.32f, BarThickness = 0.09f, BarReach = 0.07f, Margin = 0.07f;
    private const float UpperRise = BarRise + 0.17f, LowerRise = BarRise - 0.73f;

    private StackedFraction(string upper, string lower, TextStyle style, int length)
    {
        var (size, small) = (style.Size, style with { Size = style.Size * TermSize });
        var (above, below) = (TextLayout.Of(upper, small), TextLayout.Of(lower, small));
        Length = length;
        Width = Math.Max(above.Width, below.Width) + (BarReach + Margin) * 2 * size;
        Bar = SKRect.Create(Margin * size, -(BarRise + BarThickness / 2) * size, Width - Margin * 2 * size, BarThickness * size);
        Terms = [Centred(above, UpperRise), Centred(below, LowerRise)];

        (TextLayout, SKPoint) Centred(TextLayout term, float rise) => (term, new((Width - term.Width) / 2, -rise * size - term.Ascent));
    }

    /// <summary>How many characters of the text it takes.</summary>
    public int Length { get; }

    public float Width { get; }

    public SKRect Bar { get; }

    /// <summary>Numerator and denominator, each with its upper left corner.</summary>
    public IReadOnlyList<(TextLayout Text, SKPoint Corner)> Terms { get; }

    /// <summary>The fraction that begins here; null when there is none.</summary>
    public static StackedFraction? Read(ReadOnlySpan<char> text, TextStyle style)
    {
        if (!text.StartsWith(Opening) || text.IndexOf(Closing) is not (> 0 and var end) || text[..end].IndexOf(Middle) is not (> 0 and var middle))
            return null;
        return new(text[Opening.Length..middle].ToString(), text[(middle + Middle.Length)..end].ToString(), style, end + Closing.Length);
    }
}
