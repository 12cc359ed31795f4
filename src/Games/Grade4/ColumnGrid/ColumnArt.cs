using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ColumnGrid;

static class ColumnArt
{
    public const int ShipWidth = 168, ShipHeight = 216, Tile = 136, BoosterHeight = 800;

    /// <summary>Where a rocket's digit stands, from its middle.</summary>
    public const float DigitY = -16;

    public static Cast.Creature Captain => (Animals.Owl with { Name = "rocket captain", Suit = 0x3566B8 }).Wearing(Hat.Captain);

    /// <summary>Rides ahead of the rockets.</summary>
    public static Cast.Creature Pilot => (Animals.Mouse with { Name = "rocket pilot", Suit = 0xFF932A }).Wearing(Hat.Builder);

    /// <summary>A tile with a nose and two fins.</summary>
    public static Picture Ship => Look.Paint("digit rocket", ShipWidth, ShipHeight, canvas =>
    {
        const float middle = ShipWidth / 2f, left = (ShipWidth - Tile) / 2f, top = 54;
        var nose = $"M{middle - 46} {top + 14}Q{middle - 40} 20 {middle} 4Q{middle + 40} 20 {middle + 46} {top + 14}Z";
        canvas.Clay(Brush.Path(nose), 0xF0455E, 8);
        var fin = $"M{left + 12} 100Q4 128 4 190Q4 204 18 198L{left + 12} 178Z";
        canvas.BothSides(() => canvas.Clay(Brush.Path(fin), 0x2B8FE0, 8), middle);
        canvas.Clay(Brush.Rounded(middle - 34, 180, middle + 34, 212, 10), 0x7A82B0, 6);
        canvas.Translate(left, top);
        Look.Tile(Tint.Yellow).Up(Tile, Tile + 6).Paint(canvas);
    });

    /// <summary>Two of these carry the sum. The flame comes out below.</summary>
    public static Picture Booster => Look.Paint("sum's booster", 112, BoosterHeight, canvas =>
    {
        canvas.Clay(Brush.Path($"M30 {BoosterHeight - 50}H82L98 {BoosterHeight - 4}H14Z"), 0x7A82B0, 6);
        canvas.Clay(Brush.Path("M8 150Q8 40 56 4Q104 40 104 150Z"), 0xF0455E, 10);
        canvas.Clay(Brush.Rounded(8, 140, 104, BoosterHeight - 40, 18), 0xF4F6FF, 12);
        foreach (var y in new[] { 170, BoosterHeight - 110 })
            canvas.Clay(Brush.Rounded(8, y, 104, y + 34, 4), 0x2B8FE0, 5);
        canvas.Clay(Brush.Oval(56, BoosterHeight / 2, 28, 28), 0x9FE4FF, 8);
    });

    /// <summary>A place that waits for a digit, in the light of its lane.</summary>
    public static Picture Blank => Look.Paint("lit blank", 128, 128, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 126, 126, 30), 0x34E32C, 8);
        canvas.Clay(Brush.Rounded(13, 13, 115, 115, 20), 0xEFFFEA, 2);
    });

    /// <summary>Lights the way up to a column.</summary>
    public static Picture Lane(float width, float height) => Look.Paint("lit lane", width, height, canvas =>
    {
        using var light = Brush.Vertical(0, height, 0xD05CF04A, 0x015CF04A);
        canvas.DrawRect(0, 0, width, height, light);
    });
}
