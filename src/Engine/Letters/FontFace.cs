using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>One file of letters in one weight. It is read when its first letter is needed.</summary>
internal sealed class FontFace(int weight, Func<SKTypeface?> load)
{
    private readonly Lazy<Measures?> measures = new(() => load() is { } typeface ? new(typeface) : null);

    public int Weight => weight;
    public bool IsReadable => measures.Value != null;
    public SKTypeface Typeface => measures.Value!.Typeface;

    /// <summary>Height above and depth below the line that letters stand on, for letters of size 1.</summary>
    public float Ascent => measures.Value!.Ascent;
    public float Descent => measures.Value!.Descent;

    /// <summary>Null when this face cannot write the character; with <paramref name="always"/> its sign for an unknown one.</summary>
    public Letter? Find(int character, bool always = false) =>
        measures.Value?.Find(this, character) is { } letter && (letter.Glyph != 0 || always) ? letter : null;

    /// <summary>Letters are measured once at a large size without hinting, so that every size has the same proportions.</summary>
    private sealed class Measures
    {
        private const float Size = 1000;

        private readonly SKFont font;

        // Pages of 256 characters. Letters never change, so reading needs no lock.
        private readonly Letter?[]?[] pages = new Letter?[0x1100][];

        public Measures(SKTypeface typeface)
        {
            Typeface = typeface;
            font = new(typeface, Size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
            font.GetFontMetrics(out var metrics);
            Ascent = -metrics.Ascent / Size;
            Descent = metrics.Descent / Size;
        }

        public SKTypeface Typeface { get; }
        public float Ascent { get; }
        public float Descent { get; }

        public Letter Find(FontFace face, int character) => pages[character >> 8]?[character & 255] ?? Measure(face, character);

        private Letter Measure(FontFace face, int character)
        {
            lock (font)
            {
                var glyph = font.GetGlyph(character);
                Span<float> width = stackalloc float[1];
                font.GetGlyphWidths([glyph], width, default);
                return (pages[character >> 8] ??= new Letter?[256])[character & 255] = new(face, glyph, width[0] / Size);
            }
        }
    }
}

/// <summary>A character in the face that writes it; the width is for letters of size 1.</summary>
internal sealed record Letter(FontFace Face, ushort Glyph, float Width)
{
    /// <summary>How far it stands above the line, for letters of size 1.</summary>
    public float Rise { get; init; }

    /// <summary>Another sign of the same face that is written over its middle.</summary>
    public Letter? Next { get; init; }
}
