namespace Tolvik.Engine;

/// <summary>One colour of the game as it falls on a solid piece: light from above, a darker lip below, and ink to write on it.</summary>
public sealed record Tint(string Name, Color Upper, Color Lower, Color Lip, Color Ink)
{
    public static readonly Tint Blue = new("blue", 0x7DDFFF, 0x2BA0E6, 0x1A628C, 0x15608F);
    public static readonly Tint Green = new("green", 0x8DEF7E, 0x36B249, 0x1F6E2C, 0x1C7A2C);
    public static readonly Tint Pink = new("pink", 0xFF9CC4, 0xE54888, 0x8D2F55, 0xA82259);
    public static readonly Tint Purple = new("purple", 0xC79CFF, 0x7F4BDD, 0x4C2B82, 0x5527AE);
    public static readonly Tint Orange = new("orange", 0xFFCF6B, 0xFF932A, 0x9C5A17, 0xB0560A);
    public static readonly Tint Red = new("red", 0xFF9C8A, 0xE23C44, 0x8A1F2C, 0x9C1424);
    public static readonly Tint Teal = new("teal", 0x86F2DC, 0x16AFA4, 0x0D6A68, 0x0A706C);
    public static readonly Tint Yellow = new("yellow", 0xFFEE93, 0xFFBF23, 0xA87010, 0xA8650A);
    public static readonly Tint Indigo = new("indigo", 0x8590FB, 0x4552E0, 0x27308A, 0x2A2F9C);
    public static readonly Tint Navy = new("navy", 0x5068D2, 0x33469C, 0x1C2763, 0x1E2A6E);
    public static readonly Tint Brown = new("brown", 0xD9A273, 0x9C6236, 0x5E371A, 0x5E371A);
    public static readonly Tint Grey = new("grey", 0xD3D6E4, 0x9EA3B8, 0x676B80, 0x6B6F86);
    public static readonly Tint White = new("white", 0xFFFFFF, 0xE9E5FF, 0x8F8BA6, 0x3A2A8C);
    public static readonly Tint Cream = new("cream", 0xFFFFFF, 0xFFEDE4, 0x9E9189, 0x6B2F6B);
    public static readonly Tint Night = new("night", 0x2E3470, 0x1D2049, 0x12132F, 0x12132F);

    /// <summary>The eight colours of tiles and tokens, in the order they are dealt out.</summary>
    public static IReadOnlyList<Tint> Tiles { get; } = [Blue, Green, Pink, Purple, Orange, Red, Teal, Yellow];

    /// <summary>Makes a tint of any other colour. No two tints may share a name.</summary>
    public static Tint Of(string name, Color color) =>
        new(name, color.Shade(0.32f), color.Shade(-0.08f), color.Shade(-0.48f), color.Shade(-0.42f));

    /// <summary>Half way to grey: a piece that can't be pressed now.</summary>
    internal Tint Faded() => new(Name + " faded", Fade(Upper), Fade(Lower), Fade(Lip), Fade(Ink));

    private static Color Fade(Color color)
    {
        var grey = color.R * 0.3f + color.G * 0.55f + color.B * 0.15f;
        return Color.Lerp(Color.Lerp(color, new(grey, grey, grey * 1.06f, color.A), 0.78f), new(0.66f, 0.67f, 0.75f, color.A), 0.35f);
    }
}
