using System.Collections.Concurrent;
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>One file of letters in one weight. It is read when its first letter is needed.</summary>
internal sealed class FontFace(int weight, Func<SKTypeface?> load)
{
    private readonly Lazy<Measures?> measures = new(() => load() is { } typeface ? new(typeface) : null);
    private readonly ConcurrentDictionary<int, Letter> letters = new();

    public int Weight => weight;
    public bool IsReadable => measures.Value != null;
    public SKTypeface Typeface => measures.Value!.Typeface;

    /// <summary>Height above and depth below the line that letters stand on, for letters of size 1.</summary>
    public float Ascent => measures.Value!.Ascent;
    public float Descent => measures.Value!.Descent;

    /// <summary>Glyph 0 means that this face cannot write the character.</summary>
    public Letter Find(int character) =>
        letters.TryGetValue(character, out var letter) ? letter : letters.GetOrAdd(character, Measure);

    private Letter Measure(int character)
    {
        if (measures.Value is not { } found)
            return default;
        lock (found)
        {
            var glyph = found.Font.GetGlyph(character);
            return new(this, glyph, found.Font.GetGlyphWidths([glyph])[0] / Measures.Size);
        }
    }

    /// <summary>Letters are measured once at a large size without hinting, so that every size has the same proportions.</summary>
    private sealed class Measures
    {
        public const float Size = 1000;

        public Measures(SKTypeface typeface)
        {
            Typeface = typeface;
            Font = new(typeface, Size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
            Font.GetFontMetrics(out var metrics);
            Ascent = -metrics.Ascent / Size;
            Descent = metrics.Descent / Size;
        }

        public SKTypeface Typeface { get; }
        public SKFont Font { get; }
        public float Ascent { get; }
        public float Descent { get; }
    }
}

/// <summary>A character in the face that writes it; the width is for letters of size 1.</summary>
internal readonly record struct Letter(FontFace Face, ushort Glyph, float Width);
