using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// How the game writes. Light letters with a rim stand on a backdrop, dark ones without stand on a white card; writing on a
/// button comes from its look.
/// </summary>
public static class Letters
{
    /// <summary>The name of a screen, on its backdrop.</summary>
    public static readonly TextStyle Title = Rimmed(84, Color.White, 0x1B1650);

    /// <summary>Words and sums on a backdrop.</summary>
    public static readonly TextStyle Light = Rimmed(52, Color.White, 0x1B1650);

    /// <summary>What is celebrated.</summary>
    public static readonly TextStyle Golden = Rimmed(120, 0xFFE07A, 0x7A3410) with { LowerColor = 0xFFC93D };

    /// <summary>A number that a game is about, on a backdrop or a dark display.</summary>
    public static readonly TextStyle Number = Rimmed(120, Color.White, 0x1B1650);

    /// <summary>The headline of a card or a message.</summary>
    public static readonly TextStyle Heading = new() { Size = 72, Weight = 700, Color = 0x3A2A8C };

    /// <summary>Words to be read on a card.</summary>
    public static readonly TextStyle Body = new() { Size = 50, Weight = 500, Color = 0x4B4A86 };

    /// <summary>What can be left unread: hints, versions, dates.</summary>
    public static readonly TextStyle Small = Body with { Size = 36, Color = 0x6E78B8 };

    /// <summary>A result on a card: points, coins, stars.</summary>
    public static readonly TextStyle Value = new() { Size = 60, Weight = 700, Color = 0xC23A7E };

    /// <summary>A score or a number of coins on dark glass.</summary>
    public static readonly TextStyle Counter = new() { Size = 50, Weight = 700, Color = 0xFFE07A };

    private static TextStyle Rimmed(float size, Color color, Color rim) => new()
    {
        Size = size, Weight = 700, Color = color, Outline = MathF.Round(size * 0.08f), OutlineColor = rim,
        ShadowOffset = new Vector2(0, -MathF.Round(size * 0.05f)), ShadowColor = rim,
    };
}
