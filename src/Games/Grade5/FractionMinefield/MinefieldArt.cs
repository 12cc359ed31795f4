using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.FractionMinefield;

static class MinefieldArt
{
    public static Cast.Creature Gardener => Animals.Rabbit.Wearing(Hat.Straw);

    /// <summary>The colours of the two signs, and of what each shades on the field.</summary>
    public static readonly Tint Columns = Tint.Orange, Rows = Tint.Teal;

    public static Picture Area(Fraction across, Fraction down, int side) =>
        FractionArea.Picture(across, down, side, side, Columns, Rows, ground: 0xF6FAEA);

    /// <summary>A bed of earth with a wooden rim, before anybody has measured it.</summary>
    public static Picture Bed => Look.Paint("field bed", Minefield.Side + 40, Minefield.Side + 40, canvas =>
    {
        const int side = Minefield.Side + 40;
        canvas.Clay(Brush.Rounded(0, 0, side, side, 34), 0xC98A54, 12);
        canvas.Clay(Brush.Rounded(20, 20, side - 20, side - 20, 20), 0x9AD06C, 4);
        using var blade = Brush.Stroke(0x7DB850, 7);
        for (var i = 0; i < 40; i++)
            canvas.Draw($"M{50 + i * 197 % (side - 110)} {70 + i * 83 % (side - 120)}l8-22l8 22l9-16", blade);
    });

    /// <summary>Stands in the grass, in the colour of what it tells.</summary>
    public static Picture Sign(Tint tint) => Look.Paint($"field sign {tint.Name}", 450, 370, canvas =>
    {
        foreach (var x in new[] { 110, 340 })
            canvas.Limb($"M{x} 250V350", 34, 0xA5673A);
        canvas.Clay(Brush.Rounded(0, 0, 450, 310, 44), 0xC98A54, 12);
        canvas.Clay(Brush.Rounded(22, 20, 428, 286, 30), Color.Lerp(tint.Upper, Color.White, 0.72f), 4);
    });

    public static Picture Mine(bool isLit) => Look.Paint($"mine {isLit}", 150, 150, canvas =>
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            canvas.Clay(Brush.Oval(75 + 56 * cos, 78 + 56 * sin, 12, 12), 0x8A90B8, 4);
        }
        canvas.Clay(Brush.Oval(75, 78, 52, 52), 0x5A6090, 9);
        canvas.Clay(Brush.Oval(75, 70, 20, 20), isLit ? 0xFF5A5Au : 0xA04A66u, 4);
        if (isLit)
            canvas.Glow(75, 70, 60, 60, 0xA0FF7070);
    });

    /// <summary>Mud flies, and nothing worse.</summary>
    public static Picture Splash => Look.Paint("mud splash", 560, 560, canvas =>
    {
        canvas.Clay(Brush.Polygon(280, 280, 220, 11, 0.62f, 0.3f), 0xA5754F, 14);
        canvas.Clay(Brush.Polygon(280, 286, 140, 9, 0.66f, 0.3f), 0x7F5540, 8);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9 + 0.2f);
            var size = 14 + i * 5 % 4 * 5;
            canvas.Clay(Brush.Oval(280 + cos * 246, 280 + sin * 246, size, size), 0xA5754F, 5);
        }
    });

    public static Picture Crater => Look.Paint("field crater", 360, 240, canvas =>
    {
        canvas.Clay(Brush.Oval(180, 124, 174, 108), 0xA8704A, 10);
        canvas.Clay(Brush.Oval(180, 136, 128, 72), 0x5E3B34, 4);
    });

    /// <summary>Flies past in the sky.</summary>
    public static Picture Bird(bool isUp) => Look.Paint($"passing bird {isUp}", 130, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M22 62Q60 38 104 60L124 52L116 74Q70 92 34 76Z"), 0x6C8FD8, 5);
        canvas.Clay(Brush.Path("M6 66L26 60V72Z"), 0xFFB83A, 2);
        canvas.Clay(Brush.Path(isUp ? "M52 60Q60 8 96 4Q92 40 84 62Z" : "M52 62Q64 106 98 106Q92 78 84 62Z"), 0x8FB0F0, 4);
        canvas.Clay(Brush.Oval(36, 60, 5, 5), 0x2A2A50, 1);
    });
}
