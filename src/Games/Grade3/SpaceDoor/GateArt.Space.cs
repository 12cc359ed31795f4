using Tolvik.Engine;

namespace Tolvik.Games.Grade3.SpaceDoor;

// A gate on a moon.
static partial class GateArt
{
    private static readonly Color Brass = 0xFFAE4A, Teal = 0x2FB5A8;

    public static Cast.Creature SpaceDog { get; } = Animals.Dog with
    {
        Name = "space dog",
        Suit = 0xF1F3FF,
        Boots = 0xFF8A3D,
        Gloves = 0xFF8A3D,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(114, 266, 186, 318, 12), 0x6E86FF);
            foreach (var (x, color) in new (float, Color)[] { (132, 0xFF5B6E), (150, 0xFFC72E), (168, 0x4FD36A) })
                canvas.Clay(Brush.Oval(x, 292, 7, 7), color);
        },
        Front = canvas =>
        {
            using (var glass = Brush.Radial(110, 90, 200, 0x28FFFFFF, 0x14BFE8FF, 0x507FB8FF))
                canvas.DrawOval(150, 140, 138, 122, glass);
            using (var rim = Brush.Stroke(0xF1F3FF, 10))
                canvas.DrawOval(150, 140, 138, 122, rim);
            canvas.Shine(78, 70, 62, 22, 0.8f, -38);
        },
    };

    /// <summary>A moon below the stars.</summary>
    public static Place Moon => new("gate moon", 4, land =>
    {
        land.Sky(0x1A154F, 0x2A1F70, 0x48318F, 0x7A46A8, 0xB060B0);
        land.Haze(land.Width * 0.2f, land.Height * 0.2f, 420, 4, 0x2A6C7BD8, 0x22A88BE0);
        land.Stars((int)(land.Width / 6));
        land.Hills(land.Floor - 70, 40, 0x8C74D0, 0x8C74D0, 1.3f);
        land.Hills(land.Floor, 12, 0xC9B8F2, 0x9A84DA, 0.7f);
        foreach (var (x, y, size) in new[] { (0.13f, 0.68f, 60f), (0.9f, 0.71f, 74), (0.1f, 0.9f, 110), (0.93f, 0.93f, 120) })
        {
            using var rim = Brush.Fill(0xDCD0FA);
            using var hollow = Brush.Fill(0x7F69C4);
            land.Canvas.DrawOval(land.Width * x, land.Height * y, size, size * 0.36f, rim);
            land.Canvas.DrawOval(land.Width * x, land.Height * y + size * 0.06f, size * 0.84f, size * 0.27f, hollow);
        }
    });

    public static Picture SpaceFrame => Look.Paint("space gate", GateWidth, GateHeight, canvas =>
    {
        canvas.Clay(Arch(170), Brass, 18);
        foreach (var x in (float[])[42, GateWidth - 42])
            for (var y = 250; y < 820; y += 130)
                canvas.Clay(Brush.Oval(x, y, 17, 17), 0x8EF0FF, 5);
        canvas.Clay(Brush.Rounded(170, 26, 630, 144, 50), Brass.Shade(-0.25f), 6);
        foreach (var x in (float[])[260, 330, 400, 470, 540])
            canvas.Clay(Brush.Polygon(x, 86, 26, 5, 0.6f, 0.2f), 0xFFE38A, 5);
    });

    /// <param name="side">-1 for the left one.</param>
    public static Picture SpaceWing(int side) => Look.Paint($"space wing {side}", OpeningWidth / 2f, OpeningHeight, canvas =>
    {
        if (side > 0)
            canvas.Scale(-1, 1, OpeningWidth / 4f, 0);
        canvas.Clay(Brush.Rounded(0, 0, OpeningWidth / 2f, OpeningHeight, 6), Teal, 12);
        canvas.Clay(Brush.Path("M36 340H284V640H36Z"), Teal.Shade(0.22f), 10);
        using var seam = Brush.Stroke(Teal.Shade(-0.35f), 8);
        canvas.Draw($"M{OpeningWidth / 2 - 4} 0V{OpeningHeight}", seam);
        foreach (var y in (float[])[380, 600])
            canvas.Clay(Brush.Oval(76, y, 13, 13), 0xEEF0FC, 4);
    });

    /// <summary>Bears the sentence. It rises over the door when that opens.</summary>
    public static Picture SpaceDisplay => Look.Paint("space display", 610, 230, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 606, 226, 60), 0xF1F3FF, 14);
        canvas.Clay(Brush.Rounded(24, 22, 586, 202, 44), Night, 5);
    });

    public static Picture Crystal => Look.Paint("star crystal", 500, 500, canvas =>
    {
        canvas.Scale(500 / 380f);
        canvas.Glow(190, 190, 190, 190, 0xB0FFFFFF);
        canvas.Clay(Brush.Polygon(190, 196, 160, 5, 0.58f, 0.3f), Gold, 26);
        canvas.Eyes(190, 180, 84, 24, Mood.Happy);
        canvas.Mouth(190, 226, 50, Mood.Happy);
    });
}
