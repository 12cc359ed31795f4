using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CrystalHunt;

static class AsteroidArt
{
    public const int GunLength = 210, ReactorWidth = 230, ReactorHeight = 330;

    private static readonly Color Steel = 0xE9ECFA, Blue = 0x4460C8, Brass = 0xFF9A3D;

    public static Cast.Creature Captain { get; } = Animals.Fox with
    {
        Name = "asteroid captain",
        Suit = 0x3A58C0,
        Boots = 0x26346F,
        Gloves = 0xE9ECFA,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M96 250L150 290L204 250L204 272L150 314L96 272Z"), 0xE9ECFA, 5);
            canvas.Clay(Brush.Polygon(150, 330, 16, 5, 0.5f, 0.2f), 0xFFC72E, 4);
        },
    };

    /// <summary>The deck of a ship before a large warm planet.</summary>
    public static Place Deck => new("asteroid deck", 6, land =>
    {
        land.Sky(0x141347, 0x241E68, 0x41307F, 0x75448E, 0xB0607E);
        land.Haze(land.Width * 0.2f, land.Height * 0.25f, 420, 4, 0x2A6C7BD8, 0x22A88BE0);
        land.Stars((int)(land.Width / 6), bottom: 0.7f);
        var (canvas, middle) = (land.Canvas, land.Width / 2);
        canvas.Glow(middle, 1560, 860, 800, 0x70FFB45E);
        canvas.Clay(Brush.Oval(middle, 1700, 640, 600), 0xF2A052, 30);
        using (var bands = Brush.Stroke(0x50FFE2A8, 34))
            canvas.Draw("M60 1330Q540 1240 1020 1330M-40 1450Q540 1350 1120 1450", bands);
        canvas.Clay(Brush.Path("M-40 1560Q540 1470 1120 1560V1960H-40Z"), 0x5A6CC0, 24);
        canvas.Clay(Brush.Path("M-40 1640Q540 1560 1120 1640V1960H-40Z"), 0x3C4A9A, 14);
        using var seams = Brush.Stroke(0x50202C6C, 8);
        canvas.Draw("M200 1600L120 1920M540 1590V1920M880 1600L960 1920", seams);
    });

    /// <summary>A lump with craters.</summary>
    public static Picture Rock(int number) => Look.Paint($"asteroid {number % 4}", 230, 230, canvas =>
    {
        Color[] stones = [0xA98FD0, 0xC99A84, 0x8FA5D6, 0xB8A27E];
        string[] outlines =
        [
            "M70 18Q120 -4 166 20Q222 50 222 112Q226 176 172 212Q112 236 58 204Q2 170 8 108Q14 44 70 18Z",
            "M88 10Q160 2 196 46Q236 96 216 150Q196 222 126 222Q50 226 20 168Q-6 108 26 60Q46 20 88 10Z",
        ];
        var stone = stones[number % 4];
        canvas.Clay(Brush.Path(outlines[number % 2]), stone, 14);
        (float, float, float)[] craters = [(66, 62, 22), (168, 70, 15), (60, 160, 16), (158, 172, 24), (112, 34, 9)];
        foreach (var (x, y, radius) in craters)
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.86f), stone.Shade(-0.2f), 4);
    });

    public static Picture Plate(int width, int height) => Look.Paint($"moon plate {width} {height}", width, height, canvas =>
        canvas.Clay(Brush.Rounded(3, 3, width - 3, height - 3, 30), Steel, 8));

    /// <summary>White, to be tinted.</summary>
    public static Picture Bracket(int side) => Look.Paint($"target bracket {side}", 34, 240, canvas =>
    {
        using var line = Brush.Stroke(Color.White, 9);
        canvas.Draw(side < 0 ? "M28 6H6V62M6 178V234H28" : "M6 6H28V62M28 178V234H6", line);
    });

    public static Picture Gun => Look.Paint("asteroid laser", 130, GunLength + 70, canvas =>
    {
        canvas.Clay(Brush.Rounded(46, 10, 84, 130, 14), Steel, 8);
        foreach (var y in new[] { 40, 70, 100 })
            canvas.Clay(Brush.Rounded(34, y, 96, y + 16, 8), Brass, 4);
        canvas.Clay(Brush.Path("M36 122H94L116 176V250Q65 292 14 250V176Z"), Blue, 12);
        canvas.Clay(Brush.Oval(65, GunLength, 26, 26), 0x8EF0FF, 6);
    });

    public static Picture Mount => Look.Paint("asteroid laser mount", 300, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M50 146Q50 10 150 10Q250 10 250 146Z"), Steel, 12);
        canvas.Clay(Brush.Rounded(6, 104, 294, 148, 22), Blue, 8);
    });

    public static Picture Bolt => Look.Paint("asteroid bolt", 44, 90, canvas =>
    {
        canvas.Glow(22, 45, 22, 45, 0xC0FF8A3D);
        canvas.Clay(Brush.Rounded(12, 8, 32, 82, 10), 0xFFE07A, 5);
    });

    public static Picture Crystal => Look.Paint("asteroid crystal", 130, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M65 4L104 46L88 144H42L26 46Z"), 0x4FE0E8, 8);
        canvas.Clay(Brush.Path("M65 4L84 50L65 144L46 50Z"), 0xB4FBFF, 4);
    });

    /// <summary>A glass with room for a crystal, which has run dark.</summary>
    public static Picture Reactor => Look.Paint("asteroid reactor", ReactorWidth, ReactorHeight, canvas =>
    {
        using (var glass = Brush.Vertical(40, 290, 0xC01C2458, 0xC0303C86))
            canvas.DrawRoundRect(34, 40, 162, 250, 40, 40, glass);
        using (var room = Brush.Stroke(0xA08EF0FF, 6))
        {
            room.PathEffect = SKPathEffect.CreateDash([16, 12], 0);
            canvas.Draw("M115 96L152 136L138 232H92L78 136Z", room);
        }
        canvas.Shine(62, 120, 14, 60, 0.5f, 0);
        canvas.Clay(Brush.Rounded(12, 6, 218, 62, 24), Steel, 8);
        canvas.Clay(Brush.Rounded(4, 264, 226, 326, 26), Blue, 10);
        foreach (var x in new[] { 60, 115, 170 })
            canvas.Clay(Brush.Oval(x, 294, 11, 11), Brass, 4);
    });
}
