using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>Five buildings around the same socket and hatch. All are painted about the socket's middle, y running down.</summary>
static class MachineArt
{
    public const int Width = 700, Height = 830, SocketTop = 480, HatchAbove = 315;

    private const uint Gold = 0xFFC93D, Red = 0xE8505B, Cream = 0xFFF4DF, Wood = 0xB9763F, Slate = 0x5566B8, Steel = 0xB4BCDE;

    public static Picture CuckooHouse => Paint("cuckoo house", canvas =>
    {
        const string walls = "M-285 310V-190L0-420L285-190V310Z";
        canvas.Clay(Brush.Path(walls), 0xEDB877, 30);
        Lined(canvas, walls, 0x30804010, Enumerable.Range(-3, 7).Select(plank => $"M{plank * 80}-420V310"));
        canvas.Limb("M-312-178L0-432L312-178", 70, Red);
        canvas.Clay(Brush.Rounded(-320, 290, 320, 346, 24), Wood, 12);
        foreach (var side in Sides)
            for (var leaf = 0; leaf < 3; leaf++)
                canvas.Clay(Brush.Oval(side * (120 + leaf * 70), -335 + leaf * 57, 30, 20), 0x6CC551, 6);
    });

    public static Picture Station => Paint("station tower", canvas =>
    {
        const string walls = "M-290 320V-230H290V320Z";
        canvas.Clay(Brush.Path(walls), 0xE58A63, 30);
        Lined(canvas, walls, 0x50FFF4DF,
            from row in Enumerable.Range(0, 10)
            from brick in Enumerable.Range(0, 7)
            select $"M{brick * 110 - 355 + row % 2 * 55} {row * 56 - 174}v-56h110");
        canvas.Limb("M0-410V-452", 14, Gold);
        canvas.Clay(Brush.Oval(0, -456, 20, 20), Gold, 6);
        canvas.Clay(Brush.Path("M-335-225Q-240-270-200-415H200Q240-270 335-225Z"), Slate, 26);
        canvas.Clay(Brush.Rounded(-335, -240, 335, -196, 20), Cream, 10);
        canvas.Clay(Brush.Rounded(-320, 290, 320, 346, 20), Steel, 12);
    });

    public static Picture Lighthouse => Paint("lighthouse", canvas =>
    {
        const string walls = "M-315 320L-255-230H255L315 320Z";
        canvas.Clay(Brush.Path(walls), Cream, 30);
        Lined(canvas, walls, Red, ["M-330-120L330-160", "M-330 60L330 20", "M-330 240L330 200"], 86);
        canvas.Clay(Brush.Rounded(-150, -400, 150, -230, 16), 0xFFE98A, 18);
        canvas.Clay(Brush.Path("M-185-388Q-120-470 0-474Q120-470 185-388Z"), Red, 18);
        canvas.Limb("M-270-240V-305H-150M270-240V-305H150M-210-240V-305M210-240V-305", 14, Slate);
        canvas.Clay(Brush.Rounded(-300, -252, 300, -212, 18), Slate, 10);
        for (var rock = -2; rock <= 2; rock++)
            canvas.Clay(Brush.Oval(rock * 130, 316, 84, 32), 0xA9A6BF, 12);
    });

    public static Picture Booth => Paint("fair booth", canvas =>
    {
        const string walls = "M-290 320V-230H290V320Z", roof = "M-335-235Q-110-300 0-440Q110-300 335-235Z";
        canvas.Clay(Brush.Path(walls), 0x9A6BE8, 30);
        Lined(canvas, walls, 0x40FFFFFF, Enumerable.Range(-2, 5).Select(stripe => $"M{stripe * 120}-230V320"), 56);
        canvas.Limb("M0-420V-470", 10, Gold);
        canvas.Clay(Brush.Path("M4-476L90-452L4-430Z"), Red, 6);
        for (var flap = 0; flap < 8; flap++)
            canvas.Clay(Brush.Oval(flap * 83 - 290, -236, 43, 38), flap % 2 == 0 ? 0xFF7FB0 : Cream, 8);
        canvas.Clay(Brush.Path(roof), 0xFF7FB0, 22);
        Lined(canvas, roof, Cream, ["M0-460L-215-225", "M0-460L215-225", "M0-460L-50-225M0-460L50-225"], 40);
        canvas.Clay(Brush.Rounded(-320, 290, 320, 346, 24), Gold, 12);
    });

    public static Picture TimeMachine => Paint("time machine", canvas =>
    {
        const string hull = "M-295 220V-130C-295-330-150-420 0-420C150-420 295-330 295-130V220Q295 310 200 310H-200Q-295 310-295 220Z";
        foreach (var side in Sides)
        {
            canvas.Limb($"M{side * 170}-340L{side * 250}-430", 16, Steel);
            canvas.Clay(Brush.Oval(side * 258, -438, 34, 34), Red, 10);
            canvas.Clay(Brush.Rounded(side * 230 - 80, 290, side * 230 + 80, 346, 26), Slate, 12);
        }
        canvas.Clay(Brush.Path(hull), 0x35C2B5, 40);
        Lined(canvas, hull, Gold, ["M-300-200Q0-260 300-200", "M-300 190Q0 240 300 190"], 24);
        canvas.Shine(-150, -320, 60, 22);
    });

    /// <summary>The hole for a clock, in a golden rim.</summary>
    public static Picture Socket(int width, int height) => Look.Paint("clock socket", width, height, canvas =>
    {
        const int rim = 22;
        var round = width == height ? width / 2f : 80;
        canvas.Clay(Brush.Rounded(2, 2, width - 2, height - 2, round), Gold, 10);
        using var hollow = Brush.Vertical(0, height, 0xE6D3B8, 0xFFF8EA, 0xFFFFFF);
        canvas.DrawRoundRect(new SKRect(rim, rim, width - rim, height - rim), round - rim, round - rim, hollow);
        using var dashes = Brush.Stroke(0xC9A877, 8);
        dashes.PathEffect = SKPathEffect.CreateDash([22, 22], 0);
        canvas.DrawRoundRect(new SKRect(2 * rim, 2 * rim, width - 2 * rim, height - 2 * rim), round - 2 * rim, round - 2 * rim, dashes);
    });

    /// <summary>Painted, so that a clock in the socket covers no writing.</summary>
    public static Picture Unknown => Look.Paint("socket's question", 140, 200, canvas =>
    {
        using var ink = Brush.Stroke(Tint.Orange.Lower, 30);
        canvas.Draw("M28 62C30 10 114 10 114 64C114 96 70 94 70 126M70 176v1", ink);
    });

    public static Picture Gear(int size, Tint tint) => Look.Paint($"{tint.Name} clockwork gear", size, size, canvas =>
    {
        canvas.Clay(Brush.Polygon(size / 2f, size / 2f, size * 0.53f, 10, inner: 0.66f, round: 0.4f), tint.Lower, 6);
        canvas.Clay(Brush.Oval(size / 2f, size / 2f, size * 0.24f, size * 0.24f), tint.Upper, 4);
        canvas.Clay(Brush.Oval(size / 2f, size / 2f, size * 0.1f, size * 0.1f), tint.Lip, 2);
    });

    public static Picture Wish => Look.Paint("clock wish", 260, 290, canvas =>
    {
        canvas.Clay(Brush.Oval(130, 104, 126, 100), 0xFFFFFF, 12);
        canvas.Clay(Brush.Oval(116, 232, 24, 20), 0xFFFFFF, 6);
        canvas.Clay(Brush.Oval(128, 274, 14, 12), 0xFFFFFF, 4);
    });

    public static Picture Crack => Look.Paint("cracked glass", 400, 400, canvas =>
    {
        using var line = Brush.Stroke(0xC0506A9C, 7);
        canvas.Translate(200, 200);
        for (var ray = 0; ray < 5; ray++, canvas.RotateDegrees(67))
            canvas.Draw("M0 0L18-50L-6-96L20-170M-6-96L-46-126", line);
    });

    private static int[] Sides => [-1, 1];

    private static Picture Paint(string name, Action<SKCanvas> building) => Look.Paint(name, Width, Height, canvas =>
    {
        canvas.Translate(Width / 2f, SocketTop);
        building(canvas);
        canvas.Clay(Brush.Rounded(-66, -HatchAbove - 62, 66, -HatchAbove + 62, 56), Gold, 8);
        canvas.Clay(Brush.Rounded(-52, -HatchAbove - 48, 52, -HatchAbove + 50, 44), Wood, 8);
        using var seam = Brush.Stroke(Tint.Brown.Lip, 5);
        canvas.Draw($"M0 {-HatchAbove - 46}v94M-16 {-HatchAbove}v8M16 {-HatchAbove}v8", seam);
    }, sharpest: 1);

    /// <summary>Planks, bricks or stripes that keep within a wall.</summary>
    private static void Lined(SKCanvas canvas, string wall, Color color, IEnumerable<string> lines, float thickness = 5)
    {
        using var _ = new SKAutoCanvasRestore(canvas);
        using var outline = Brush.Path(wall);
        using var pen = Brush.Stroke(color, thickness);
        canvas.ClipPath(outline, antialias: true);
        canvas.Draw(string.Concat(lines), pen);
    }
}
