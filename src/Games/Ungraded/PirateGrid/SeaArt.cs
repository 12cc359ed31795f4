using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.PirateGrid;

static class SeaArt
{
    public const int ShipWidth = 270, ShipHeight = 270, PierHeight = 190;

    private static readonly Color Wood = 0xA8683A, Gold = 0xFFC93D, Cloth = 0xFFF3DA;

    public static Cast.Creature Captain => (Animals.Bear with { Name = "pirate captain", Suit = 0xC8434F }).Wearing(Hat.Pirate);

    /// <summary>The sea as it is behind everything.</summary>
    public static Place Sea => new("pirate sea", 1, land => land.Band(0, land.Height, land.Lit(0x35B0DA), land.Lit(0x2796C8)));

    /// <summary>A tile that is repeated all over the sea.</summary>
    public static Picture Waves(int size) => Look.Paint("pirate waves", size, size, canvas =>
    {
        using var light = Brush.Stroke(0x50FFFFFF, 5);
        foreach (var (x, y) in new[] { (0.12f, 0.2f), (0.6f, 0.12f), (0.36f, 0.48f), (0.74f, 0.62f), (0.1f, 0.8f), (0.5f, 0.88f) })
            canvas.Draw($"M{x * size} {y * size}q16 12 32 0q16 12 32 0", light);
    }, sharpest: 1);

    /// <summary>Heads right.</summary>
    public static Picture Ship => Look.Paint("pirate ship", ShipWidth, ShipHeight, canvas =>
    {
        canvas.Limb("M128 200V18", 13, Wood.Shade(-0.2f));
        canvas.Clay(Brush.Path("M134 8L200 26L134 46Z"), 0x3A3560, 5);
        canvas.Clay(Brush.Path("M140 54Q236 70 226 168L140 176Q168 116 140 54Z"), Cloth, 10);
        canvas.Clay(Brush.Path("M116 66Q40 96 46 168L116 174Q98 120 116 66Z"), Cloth.Shade(-0.06f), 9);
        canvas.Clay(Brush.Polygon(184, 122, 24, 5, 0.5f, 0.2f), 0xE54848, 4);
        canvas.Clay(Brush.Path("M8 168Q60 196 130 194Q210 194 262 160Q252 246 196 256H80Q22 246 8 168Z"), Wood, 16);
        using var plank = Brush.Stroke(Wood.Shade(-0.22f), 4);
        canvas.Draw("M26 212Q130 232 246 206", plank);
        canvas.Limb("M12 172Q60 198 130 197Q208 196 258 166", 9, Gold);
        foreach (var x in new[] { 82, 134, 186 })
            canvas.Clay(Brush.Oval(x, 222, 11, 11), 0x3A2A4C, 4);
    });

    public static Picture Bubble(int size) => Look.Paint("treasure bubble", size, size, canvas =>
    {
        var middle = size / 2f;
        using var air = Brush.Radial(middle, middle, middle - 4, 0x50FFFFFF, 0xB0C8F6FF);
        using var rim = Brush.Stroke(0xF0FFFFFF, 6);
        canvas.DrawCircle(middle, middle, middle - 5, air);
        canvas.DrawCircle(middle, middle, middle - 5, rim);
        canvas.Shine(size * 0.34f, size * 0.26f, size * 0.16f, size * 0.09f, 0.9f);
    });

    /// <summary>Much larger than the ship.</summary>
    public static Picture Giant => Look.Paint("giant of the sea", 980, 900, canvas =>
    {
        Color skin = 0x9B5BEA;
        canvas.BothSides(() =>
        {
            canvas.Limb("M330 880Q60 860 70 560Q74 440 170 470", 78, skin.Shade(-0.12f));
            canvas.Limb("M400 890Q190 880 220 700Q240 620 310 650", 70, skin.Shade(-0.04f));
            foreach (var (x, y, size) in new[] { (72f, 620f, 17f), (92f, 700f, 19f), (132f, 778f, 20f), (88f, 542f, 14f) })
                canvas.Clay(Brush.Oval(x, y, size, size), 0xE7C9FF, 4);
        }, 490);
        const string head = "M490 90C700 90 770 270 740 470C720 610 690 780 720 900H260C290 780 260 610 240 470C210 270 280 90 490 90Z";
        canvas.Clay(Brush.Path(head), skin, 50);
        foreach (var (x, y, size) in new[] { (360f, 210f, 34f), (620f, 190f, 26f), (660f, 260f, 38f), (430f, 160f, 20f) })
            canvas.Clay(Brush.Oval(x, y, size, size * 0.8f), skin.Shade(-0.16f), 5);
        canvas.Eyes(490, 420, 220, 76, Mood.Curious);
        canvas.Mouth(490, 600, 150, Mood.Surprised);
    });

    /// <summary>Where the captain stands.</summary>
    public static Picture Pier => Look.Paint("pirate pier", 1080, PierHeight, canvas =>
    {
        const int plank = 120;
        for (var x = 0; x < 1080; x += plank)
            canvas.Clay(Brush.Rounded(x + 2, 26, x + plank - 2, PierHeight + 20, 10), Wood.Shade(x / plank % 3 * 0.06f), 8, 0.6f);
        canvas.Clay(Brush.Rounded(-20, 8, 1100, 44, 12), Wood.Shade(-0.12f), 8);
    });
}
