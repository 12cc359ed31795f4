using System.Globalization;

namespace Tolvik.Engine;

/// <summary>What the signs in square brackets have switched on at one place of a text.</summary>
/// <param name="Stroke">The colour in which the letters are struck out.</param>
internal readonly record struct Ink(Color? Color, bool Underlined, bool Raised, bool Italic, Color? Stroke);

/// <summary>Follows the signs of a text from left to right. Brackets that mean nothing are ordinary letters.</summary>
internal struct TextMarkup(TextStyle style)
{
    private Stack<Color>? colors;

    public Ink Ink { get; private set; }

    /// <summary>Reads the sign that begins here and returns its length; 0 when there is none.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf(']');
        if (end < 2 || text[0] != '[')
            return 0;
        var sign = text[1..end];
        if (sign is "-")
        {
            colors?.TryPop(out _);
            Ink = Ink with { Color = colors?.Count > 0 ? colors.Peek() : null };
        }
        else if (sign is "u" or "/u")
            Ink = Ink with { Underlined = sign.Length == 1 };
        else if (sign is "i" or "/i")
            Ink = Ink with { Italic = sign.Length == 1 };
        else if (sign is "sup" or "/sup")
            Ink = Ink with { Raised = sign[0] != '/' };
        else if (sign is "/s")
            Ink = Ink with { Stroke = null };
        else if (sign.StartsWith("s=") && uint.TryParse(sign[2..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var stroke))
            Ink = Ink with { Stroke = Color.Hex(stroke) };
        else if (sign.Length == 6 && uint.TryParse(sign, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            Push(Color.Hex(value));
        else if (TileOf(sign) is { } tint)
            Push(style.In(tint).Color);
        else
            return 0;
        return end + 1;
    }

    private static Tint? TileOf(ReadOnlySpan<char> name)
    {
        foreach (var tint in Tint.Tiles)
            if (name.SequenceEqual(tint.Name))
                return tint;
        return null;
    }

    private void Push(Color color)
    {
        (colors ??= new()).Push(color);
        Ink = Ink with { Color = color };
    }
}
