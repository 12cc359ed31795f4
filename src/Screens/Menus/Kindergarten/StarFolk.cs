using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Who lives on the kindergarten edition's planets and flew the five ships.</summary>
public static class StarFolk
{
    private static readonly Color[] Skins = [0xFF9A4A, 0x63D64F, 0xB98CF5, 0xFFD04A, 0x4FC8E8];

    public static IReadOnlyList<Cast.Creature> All { get; } =
        [.. Skins.Select((skin, i) => new Cast.Creature($"star folk {i}", skin) { Suit = skin.Shade(-0.35f), Boots = skin.Shade(-0.55f) })];

    /// <summary>They look like their planet.</summary>
    public static Cast.Creature Of(string planet) => All[planet switch { "PlusMinus" => 0, "NumberRecognition" => 4, _ => 2 }];
}
