using System.Text;

namespace Tolvik.Engine;

/// <summary>Letters from <see cref="First"/> up to, not including, <see cref="End"/>; the width counts no space at a break.</summary>
internal readonly record struct TextLine(int First, int End, float Width);

/// <summary>A text set in lines, with its exact size. Measuring needs no window and works on every thread.</summary>
public sealed class TextLayout
{
    /// <summary>Size of raised letters, and how far they rise, for letters of size 1.</summary>
    internal const float RaisedSize = 0.6f, Rise = 0.36f;

    private readonly List<(int First, Ink Ink)>? inks;

    private TextLayout(string text, TextStyle style, float maxWidth, int maxLines, bool byClause = false)
    {
        Text = text;
        Style = style;
        var font = style.Font ?? Font.Default;
        var breaker = new LineBreaker(maxWidth, style.LetterSpacing, maxLines, text.Length, byClause);
        var markup = new TextMarkup(style);
        var headroom = 0f;
        for (var i = 0; i < text.Length && !breaker.IsFull;)
        {
            if (text[i] == '[' && style.Markup && StackedFraction.Read(text.AsSpan(i), style) is { } fraction)
            {
                breaker.Add('/', font.Find(' ', style.Weight), fraction.Width, i, fraction);
                headroom = StackedFraction.Headroom * style.Size;
                i += fraction.Length;
                continue;
            }
            if (text[i] == '[' && style.Markup && markup.Read(text.AsSpan(i)) is > 0 and var length)
            {
                (inks ??= []).Add((breaker.Count, markup.Ink));
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var consumed);
            if (rune.Value == '\n')
                breaker.EndLine();
            else if (!IsUnseen(rune.Value))
            {
                var character = rune.Value == '\t' ? ' ' : rune.Value;
                var letter = markup.Ink.Italic ? font.FindItalic(character, style.Weight) : font.Find(character, style.Weight);
                breaker.Add(rune.Value, letter, letter.Width * style.Size * (markup.Ink.Raised ? RaisedSize : 1), i);
            }
            i += consumed;
        }
        breaker.EndLine();

        Letters = breaker.Letters;
        Lines = breaker.Lines;
        IsWhole = !breaker.IsFull;
        BrokeWord = breaker.BrokeWord;
        foreach (var line in Lines)
            Width = Math.Max(Width, line.Width);
        var main = font.Main(style.Weight);
        Ascent = main.Ascent * style.Size + headroom;
        LineHeight = (main.Ascent + main.Descent) * style.Size + headroom * 2;
        LineStep = LineHeight * style.LineSpacing;
        Height = LineHeight + LineStep * (Lines.Length - 1);
    }

    public string Text { get; }
    public TextStyle Style { get; }

    /// <summary>Width of the widest line and height of all lines, in interface units.</summary>
    public float Width { get; }
    public float Height { get; }

    public int LineCount => Lines.Length;

    /// <summary>False when the text had more lines than allowed and its end is missing.</summary>
    public bool IsWhole { get; }

    internal PlacedLetter[] Letters { get; }
    internal TextLine[] Lines { get; }
    internal bool BrokeWord { get; }
    internal float Ascent { get; }
    internal float LineHeight { get; }
    internal float LineStep { get; }

    /// <summary>
    /// Sets a text. Lines break at spaces, in Chinese at any character, and inside a word only when it is wider than
    /// a line; a line break in the text is always kept.
    /// </summary>
    public static TextLayout Of(string text, TextStyle style, float maxWidth = float.PositiveInfinity, int maxLines = int.MaxValue) =>
        new(text, style, maxWidth, maxLines);

    /// <summary>Sets a text in the largest letters, up to the style's own size, that fit the box without breaking a word.</summary>
    public static TextLayout Fit(string text, TextStyle style, float width, float height, int maxLines = int.MaxValue)
    {
        var best = Of(text, style, width, maxLines);
        if (Fits(best))
            return best;
        int smallest = 1, tooLarge = (int)MathF.Ceiling(style.Size);
        while (smallest + 1 < tooLarge)
        {
            var middle = (smallest + tooLarge) / 2;
            if (Fits(Of(text, style with { Size = middle }, width, maxLines)))
                smallest = middle;
            else
                tooLarge = middle;
        }
        return Of(text, style with { Size = smallest }, width, maxLines);

        bool Fits(TextLayout layout) => layout is { BrokeWord: false, IsWhole: true } && layout.Height <= height + 0.01f && layout.Width <= width + 0.01f;
    }

    /// <summary>
    /// Chinese has no spaces, so a full line ends anywhere and often leaves a single sign for the last one. Centred text stands in as many lines here, which
    /// end with a clause where they can and else are about equally long.
    /// </summary>
    internal TextLayout Evened()
    {
        if (LineCount < 2 || !IsWhole || Style.Align != TextAlign.Center || !Text.Any(static sign => LineBreaker.IsIdeograph(sign)))
            return this;
        var best = this;
        foreach (var byClause in (bool[])[false, true])
        {
            var room = Width;
            for (var last = float.PositiveInfinity; new TextLayout(Text, Style, room, int.MaxValue, byClause) is var next
                && next.LineCount == LineCount && !next.BrokeWord && next.Width < last; room = last - 1)
            {
                if (next.ClauseEnds > best.ClauseEnds || next.ClauseEnds == best.ClauseEnds && next.Width < best.Width)
                    best = next;
                last = next.Width;
            }
        }
        return best;
    }

    private int ClauseEnds => Lines.Count(line => line.End > line.First && LineBreaker.EndsClause(Text[Letters[line.End - 1].Start]));

    /// <summary>What the text's signs have switched on for a letter.</summary>
    internal Ink InkOf(int letter)
    {
        var result = default(Ink);
        if (inks != null)
            foreach (var (first, ink) in inks)
                if (first <= letter)
                    result = ink;
        return result;
    }

    /// <summary>Signs that only steer other signs, and line ends of other systems.</summary>
    private static bool IsUnseen(int character) =>
        character is (< ' ' and not '\t') or >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F or 0xFEFF;
}
