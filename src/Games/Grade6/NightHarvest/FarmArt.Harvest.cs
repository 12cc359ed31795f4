using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NightHarvest;

// The saucer, the basket, and those who wait for it.
static partial class FarmArt
{
    public const int UfoWidth = 460, BeamWidth = 900, BeamHeight = 860, BasketWidth = 580, BasketHeight = 270;
    public const int RackWidth = 744, RackHeight = 444;

    public static Cast.Creature Farmer { get; } = (Animals.Lion with
    {
        Name = "night farmer",
        Suit = 0x2F6FC0,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(112, 268, 188, 330, 14), 0x245AA0, 4);
            canvas.Clay(Brush.Oval(122, 276, 7, 7), 0xFFD04A, 2);
            canvas.Clay(Brush.Oval(178, 276, 7, 7), 0xFFD04A, 2);
        },
    }).Wearing(Hat.Straw);

    public static Cast.Creature Hen { get; } = Animals.Penguin with
    {
        Name = "farm hen",
        Skin = 0xFFF4E2,
        Ears = canvas =>
        {
            foreach (var (x, y) in new[] { (118, 74), (150, 58), (182, 74) })
                canvas.Clay(Brush.Oval(x, y, 23, 28), 0xF0505E, 6);
        },
        Mask = null,
    };

    /// <summary>The shapes lie on its two shelves.</summary>
    public static Picture Rack => Look.Paint("farm rack", RackWidth, RackHeight, canvas =>
    {
        Color wood = 0xA9693A;
        canvas.Clay(Brush.Rounded(10, 6, RackWidth - 10, RackHeight - 16, 20), wood.Shade(-0.45f), 8, 0.5f);
        foreach (var y in new[] { RackHeight / 2 - 12, RackHeight - 26 })
            canvas.Clay(Brush.Rounded(4, y, RackWidth - 4, y + 24, 10), wood, 6, 0.8f);
        foreach (var x in new[] { 0, RackWidth - 20 })
            canvas.Clay(Brush.Rounded(x, 0, x + 20, RackHeight, 9), wood.Shade(0.1f), 6, 0.8f);
    }, sharpest: 1);

    public static Picture Ufo => Look.Paint("farm saucer", UfoWidth, 250, canvas =>
    {
        canvas.Clay(Brush.Path("M120 130C120 -20 340 -20 340 130Z"), 0xA5E3F7, 14);
        canvas.Clay(Brush.Oval(230, 96, 58, 56), 0xB98CF5);
        canvas.Eyes(230, 84, 46, 17, Mood.Happy);
        canvas.Mouth(230, 116, 34, Mood.Happy);
        canvas.Clay(Brush.Oval(230, 206, 120, 36), 0xFFE9A0, 8);
        canvas.Clay(Brush.Oval(230, 160, 228, 62), 0xF2774E);
        canvas.Clay(Brush.Oval(230, 138, 160, 28), 0xFFB07A, 6);
        foreach (var (x, y) in new[] { (44, 164), (134, 194), (230, 204), (326, 194), (416, 164) })
            canvas.Clay(Brush.Oval(x, y, 17, 14), 0xFFE45A, 5);
    });

    /// <summary>The saucer's light, which hangs from its upper edge.</summary>
    public static Picture Beam => Look.Paint("farm beam", BeamWidth, BeamHeight, canvas =>
    {
        using var light = Brush.Vertical(0, BeamHeight, 0xD0FFF2A0, 0x70FFF2A0, 0x40FFF6C8);
        canvas.Draw($"M{BeamWidth / 2 - 90} 0H{BeamWidth / 2 + 90}L{BeamWidth} {BeamHeight}H0Z", light);
    }, sharpest: 1);

    public static Picture Basket => Look.Paint("farm basket", BasketWidth, BasketHeight, canvas =>
    {
        Color straw = 0xD99A4E;
        canvas.Clay(Brush.Path($"M24 30H{BasketWidth - 24}L{BasketWidth - 84} {BasketHeight - 4}H84Z"), straw, 18);
        using (var clip = Brush.Path($"M34 40H{BasketWidth - 34}L{BasketWidth - 92} {BasketHeight - 14}H92Z"))
        {
            canvas.Save();
            canvas.ClipPath(clip, antialias: true);
            using var weave = Brush.Stroke(straw.Shade(-0.22f), 7);
            for (var row = 0; row < 6; row++)
                for (var x = row % 2 * 30 - 20; x < BasketWidth; x += 60)
                    canvas.Draw($"M{x} {60 + row * 38}q15 -14 30 0", weave);
            canvas.Restore();
        }
        canvas.Clay(Brush.Rounded(0, 0, BasketWidth, 54, 26), straw.Shade(0.12f), 9);
    });
}
