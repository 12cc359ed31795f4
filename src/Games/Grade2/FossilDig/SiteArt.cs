using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The dig site, its people and what flies over it.</summary>
static class SiteArt
{
    public const int Rocks = 3;

    public static Cast.Creature Digger => new Cast.Creature("digger alien", 0xFFA24A)
    {
        Suit = 0x3E7FC8,
        Boots = 0x7A4A30,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(122, 262, 178, 312, 12), 0x5FA0E8, 4);
            canvas.BothSides(() => canvas.Limb("M122 266L112 236", 10, 0x5FA0E8));
        },
        Ears = canvas => canvas.BothSides(() => canvas.Clay(Brush.Path("M62 128Q18 108 10 64Q40 74 52 92Z"), 0xFF8A3A)),
    }.Wearing(Hat.Builder);

    public static Picture Frame(float side) => Look.Paint("site frame", side + 56, side + 66, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, side + 56, side + 64, 40), 0xB9783F, strength: 0.6f);
        canvas.Clay(Brush.Rounded(18, 18, side + 38, side + 38, 24), 0x7C4E30, strength: 0.4f);
    }, sharpest: 1);

    /// <summary>Lies lower than the sand, and shows the square.</summary>
    public static Picture Rock(int kind, float pitch) => Look.Paint($"rock {kind}", pitch, pitch, canvas =>
    {
        canvas.Scale(pitch / 100);
        canvas.Clay(Brush.Rounded(2, 2, 98, 98, 14), 0xCE9C70, 4, strength: 0.4f);
        foreach (var (x, y, size) in kind switch
        {
            0 => new[] { (28, 30, 9), (70, 62, 12), (40, 78, 6) },
            1 => [(66, 26, 11), (26, 64, 8), (76, 80, 6)],
            _ => [(48, 46, 13), (80, 28, 6), (22, 80, 7)],
        })
            canvas.Clay(Brush.Oval(x, y, size, size * 0.8f), 0xB58358, 3, strength: 0.6f);
    });

    /// <summary>Stands beside the number of squares.</summary>
    public static Picture SquareSign => Look.Paint("square sign", 72, 72, canvas =>
        canvas.Clay(Brush.Rounded(16, 14, 60, 58, 8), 0xCE9C70, 4));

    /// <summary>It reaches a little over its neighbours, so that nothing shines through between them.</summary>
    public static Picture Sand(float pitch) => Look.Paint("sand", pitch + 2, pitch + 2, canvas =>
    {
        canvas.Scale((pitch + 2) / 100);
        using var ground = Brush.Vertical(0, 100, 0xFFE3A2, 0xF7D188);
        canvas.DrawRect(0, 0, 100, 100, ground);
        using var edge = Brush.Stroke(0x70C08A48, 3);
        canvas.DrawRect(1, 1, 98, 98, edge);
        using var ripple = Brush.Stroke(0x48C8904A, 5);
        canvas.Draw("M16 34q17-12 34 0t34 0M16 68q17-12 34 0t34 0", ripple);
    });

    /// <summary>Covers the site between two questions, with the diggers' own sign on it.</summary>
    public static Picture Tarpaulin(float side) => Look.Paint("tarpaulin", side, side, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, side, side, 30), 0x3F9DA8, 12, strength: 0.5f);
        using var fold = Brush.Stroke(0x40FFFFFF, 8);
        for (var line = 1; line < 4; line++)
            canvas.DrawLine(30, line * side / 4, side - 30, line * side / 4, fold);
        using var seam = Brush.Stroke(0xB0FFFFFF, 6);
        canvas.DrawRoundRect(26, 26, side - 52, side - 52, 18, 18, seam);
        canvas.Clay(Brush.Oval(side / 2, side / 2, side * 0.36f, side * 0.36f), 0xFFA24A, 10);
        canvas.Translate(side / 2, side / 2);
        canvas.Scale(side / 700);
        canvas.Translate(-200, -100);
        FossilArt.Sauropod(canvas);
    }, sharpest: 1);

    /// <summary>From the saucer's hatch down over the whole site.</summary>
    public static Picture Beam(float width, float height) => Look.Paint("site beam", width, height, canvas =>
    {
        using var light = Brush.Vertical(0, height, 0xF0FFE45A, 0x90FFF0A0, 0x60FFF6C8);
        canvas.Draw($"M{width / 2 - 70} 0H{width / 2 + 70}L{width} {height}H0Z", light);
    }, sharpest: 1);

    public static Picture Pebble(int kind) => Look.Paint($"pebble {kind}", 90, 80, canvas =>
        canvas.Clay(Brush.Polygon(45, 40, 38, 5 + kind, round: 0.4f), kind == 0 ? 0xB58358u : 0xCE9C70u));

    public static Picture Tent(bool isOpen) => Look.Paint($"tent {isOpen}", 380, 330, canvas =>
    {
        canvas.Shadow(190, 318, 420);
        canvas.Limb("M190 30V6", 10, 0x9C6236);
        canvas.Clay(Brush.Path("M6 316L176 30Q190 14 204 30L374 316Z"), 0xE8555A);
        canvas.Clay(Brush.Path("M60 316L184 60Q190 50 196 60L320 316Z"), 0xF77E78, 6);
        canvas.Clay(Brush.Path(isOpen ? "M118 316Q170 220 190 100Q210 220 262 316Z" : "M184 316L190 100L196 316Z"), 0x6E2A3C, 4);
    });
}
