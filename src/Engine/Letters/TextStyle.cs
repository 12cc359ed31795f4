using System.Numerics;

namespace Tolvik.Engine;

public enum TextAlign { Left, Center, Right }

/// <summary>How a text is written. Lengths are interface units.</summary>
public sealed record TextStyle
{
    /// <summary>Null writes with <see cref="Engine.Font.Default"/>.</summary>
    public Font? Font { get; init; }

    /// <summary>400 regular, 500 medium, 600 semi-bold, 700 bold; the nearest one that exists is taken.</summary>
    public int Weight { get; init; } = 600;

    public float Size { get; init; } = 48;
    public Color Color { get; init; } = Color.White;

    /// <summary>When set, each line runs from <see cref="Color"/> at its top to this one at its foot.</summary>
    public Color? LowerColor { get; init; }

    /// <summary>Width of the rim around each letter; 0 for none.</summary>
    public float Outline { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>How far the shadow lies from the letters, x to the right, y up; none while both this and the blur are 0.</summary>
    public Vector2 ShadowOffset { get; init; }
    public float ShadowBlur { get; init; }
    public Color ShadowColor { get; init; } = Color.Black.WithAlpha(0.35f);

    /// <summary>Distance between lines as a multiple of the font's own.</summary>
    public float LineSpacing { get; init; } = 1;
    public float LetterSpacing { get; init; }
    public TextAlign Align { get; init; } = TextAlign.Center;

    /// <summary>
    /// Reads signs inside the text: [orange]?[-] and the other tiles' colours as <see cref="In"/> has them, [2BA0E6]blue[-],
    /// [u]underlined[/u], [s=FF0000]struck out[/s] in red, cm[sup]2[/sup], [i]x[/i] in italics, [frac]3[over]4[/frac] stacked.
    /// Switch it off for what a person typed.
    /// </summary>
    public bool Markup { get; init; } = true;

    /// <summary>
    /// The same letters in another colour that stands out where they stand: bright if they are light, as on a dark board, and dark
    /// if they are dark, as on a white card.
    /// </summary>
    public TextStyle In(Tint tint) => this with { Color = Color.Luminance > 0.3f ? tint.Lower : tint.Ink };

    internal bool HasShadow => (ShadowOffset != default || ShadowBlur > 0) && ShadowColor.A > 0;
}
