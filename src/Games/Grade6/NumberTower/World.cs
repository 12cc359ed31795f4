using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>
/// What a building looks like above 0, at 0 and below. Of each pair the first thing stands on the floor and the second is in the air; the
/// further from 0, the later in its list a pair comes.
/// </summary>
sealed record World(
    string Name, Color[] Sky, Color[] Deep, Tint Platform,
    (string, string)[] Above, (string, string) Zero, (string, string)[] Below, string SoundAbove, string SoundBelow)
{
    /// <summary>In the order of <see cref="Building"/>.</summary>
    public static IReadOnlyList<World> All { get; } =
    [
        new("treasury", [0x5B3FA8, 0xE88AA8, 0xFFD08A], [0x7A4B6E, 0x4A2F5E, 0x241A40], Tint.Orange,
            [("purse", "coin"), ("money-bag", "gem"), ("trophy", "crown")], ("scales", "dove"),
            [("mouse", "receipt"), ("candle", "spider-web"), ("bone", "bat")], "coin", "creak"),
        new("sea", [0x24407E, 0x4F8FD0, 0xFFC79A], [0x2FA3C8, 0x1F6FB0, 0x15306E], Tint.Yellow,
            [("parrot", "dove"), ("telescope", "balloon"), ("satellite-dish", "aeroplane")], ("duck", "bird"),
            [("coral", "tropical-fish"), ("shell", "octopus"), ("anchor", "squid")], "bird", "bubbles"),
        new("mountain", [0xE8604C, 0xFF9A5C, 0xFFE0A0], [0xBFE6F5, 0x7FB4E0, 0x4A6FB8], Tint.Purple,
            [("sunflower", "sun-behind-cloud"), ("cactus", "sun"), ("volcano", "sun-face")], ("fir-tree", "rain-cloud"),
            [("snowman", "snow-cloud"), ("penguin", "snowflake"), ("polar-bear", "moon")], "bees", "storm"),
    ];

    /// <param name="fromZero">Levels above 0, or below it where this is less than 0.</param>
    public (string Stands, string Flies) ThingsAt(float fromZero)
    {
        if (fromZero == 0)
            return Zero;
        var things = fromZero > 0 ? Above : Below;
        return things[Math.Min((int)MathF.Ceiling(MathF.Abs(fromZero)), things.Length) - 1];
    }

    public Picture SkyPicture => Shade($"{Name} above", Sky);

    public Picture DeepPicture => Shade($"{Name} below", Deep);

    /// <summary>To be stretched.</summary>
    private static Picture Shade(string name, Color[] colors) => Look.Paint(name, 16, 512, canvas =>
    {
        using var paint = Brush.Vertical(0, 512, colors);
        canvas.DrawRect(0, 0, 16, 512, paint);
    }, sharpest: 1);
}
