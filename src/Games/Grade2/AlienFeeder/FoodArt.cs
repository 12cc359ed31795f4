using Tolvik.Engine;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>What is eaten, and what it lies in.</summary>
static class FoodArt
{
    public const int Width = 640, BoxHeight = 520, BoardHeight = 410;

    /// <summary>Inside the box, where pale popcorn is easily counted.</summary>
    public static readonly Color Inside = 0x3E5FC4;

    /// <summary>Around two pieces that are partners.</summary>
    public static readonly Color Pair = 0x86A8FF;

    public static Picture Box => Look.Paint("popcorn box", Width, BoxHeight, canvas =>
    {
        const int stripes = 11, edge = 24;
        const string outline = "M22 6H618Q640 6 637 30L620 496Q616 516 594 516H46Q24 516 20 496L3 30Q0 6 22 6Z";
        canvas.Clay(Brush.Path(outline), 0xFFF8EE);
        using (var inside = Brush.Path(outline))
        using (var red = Brush.Fill(0xE0EB4B52))
        {
            canvas.Save();
            canvas.ClipPath(inside, antialias: true);
            for (var i = 0; i < stripes; i += 2)
                canvas.DrawRect(i * Width / (float)stripes, 0, Width / (float)stripes, BoxHeight, red);
            canvas.Restore();
        }
        canvas.Clay(Brush.Rounded(edge, edge + 4, Width - edge, BoxHeight - edge - 8, 48), Inside, 8, strength: 0.5f);
    });

    public static Picture Popcorn => Look.Paint("piece of popcorn", 60, 60, canvas =>
    {
        canvas.Scale(60 / 56f);
        foreach (var (x, y, radius) in new[] { (18f, 19f, 15f), (38f, 18f, 15f), (39f, 37f, 15f), (19f, 38f, 15f) })
            canvas.Clay(Brush.Oval(x, y, radius, radius), 0xFFF6D6, 4, strength: 0.7f);
        canvas.Clay(Brush.Oval(29, 28, 8, 7), 0xF9B938, 3);
    });

    /// <summary>A wooden board for skewers.</summary>
    public static Picture Board => Look.Paint("food board", Width, BoardHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, Width - 4, BoardHeight - 4, 60), 0xF7D7A6, strength: 0.6f);
        using var grain = Brush.Stroke(0x40B07A3E, 5);
        foreach (var (x, y, length) in new[] { (50, 50, 260), (370, 34, 190), (90, 370, 300), (430, 356, 140) })
            canvas.Draw($"M{x} {y}q{length / 4}-10 {length / 2} 0t{length / 2} 0", grain);
    });

    public static Picture Ball => Look.Paint("skewered ball", 58, 58, canvas => canvas.Clay(Brush.Oval(29, 29, 27, 27), 0xF0553A));

    public static Picture Stick => Look.Paint("skewer", 14, 356, canvas => canvas.Clay(Brush.Rounded(2, 2, 12, 354, 5), 0xB98A4E, 3));
}
