using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

static class TowerArt
{
    public const int Width = 540, Storey = 290, Slab = 34, Height = 3 * Storey + Slab;

    private static readonly Color Wood = 0xC98A52, Brass = 0xFFC93D, Steel = 0x8E9BC8;

    /// <summary>Three vaults above each other, each in the colour of its sign.</summary>
    public static Picture Tower(Color stone) => Look.Paint($"treasure tower {stone}", Width, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(14, 0, Width - 6, Height - 6, 20), stone, 14);
        Bricks(canvas, Color.Lerp(stone, 0x3A2A6A, 0.16f));
        foreach (var relation in Relations.All)
        {
            canvas.Save();
            canvas.Translate(0, (int)relation * Storey);
            Vault(canvas, GearArt.TintOf(relation), stone);
            canvas.Restore();
        }
    });

    /// <summary>Two rails with their braces.</summary>
    public static Picture Shaft => Look.Paint("lift shaft", 230, Height, canvas =>
    {
        using var brace = Brush.Stroke(Steel.WithAlpha(0.55f), 9);
        for (var y = 10; y < Height - 150; y += 147)
            canvas.Draw($"M24 {y}L206 {y + 147}M206 {y}L24 {y + 147}", brace);
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(8, 0, 36, Height - 2, 10), Steel, 6), middle: 115);
    });

    public static Picture Platform => Look.Paint("lift platform", 250, 84, canvas =>
    {
        canvas.Clay(Brush.Path("M30 24H220L170 78H80Z"), 0x5B63B0, 6);
        canvas.Clay(Brush.Rounded(2, 2, 248, 36, 14), Brass, 7);
        foreach (var x in (int[])[30, 92, 158, 220])
            canvas.Clay(Brush.Oval(x, 18, 6, 6), 0xC98A1E);
        canvas.Clay(Brush.Oval(125, 55, 13, 13), Brass);
    });

    /// <summary>Where the robot waits: planks on posts.</summary>
    public static Picture Jetty => Look.Paint("robot's jetty", 480, 190, canvas =>
    {
        canvas.Limb("M270 170L430 40M270 40L430 170M90 170L250 40", 16, 0xA8683A);
        foreach (var x in (int[])[80, 260, 440])
            canvas.Clay(Brush.Rounded(x - 17, 20, x + 17, 186, 9), 0xB5743F, 6);
        for (var x = 0; x < 480; x += 80)
            canvas.Clay(Brush.Rounded(x + 1, 2, x + 79, 38, 9), Wood, 6);
    });

    /// <summary>The signal, hanging from the machine.</summary>
    public static Picture Lamp(Color glass) => Look.Paint($"signal lamp {glass}", 100, 150, canvas =>
    {
        canvas.Limb("M50 6V44", 12, Steel);
        canvas.Clay(Brush.Oval(50, 100, 42, 44), glass);
        canvas.Clay(Brush.Path("M8 78Q10 40 50 40Q90 40 92 78Z"), 0x5B63B0, 5);
        canvas.Shine(34, 98, 18, 9);
    });

    /// <summary>Blocks in rows, from the ground up, or hanging down if the height is below 0.</summary>
    public static Picture? Pile(int blocks, int perRow, int width, float height, Tint tint) => blocks == 0 ? null
        : Look.Paint($"{tint.Name} pile {blocks} {perRow} {height}", width, Math.Abs(height), canvas =>
    {
        var (across, down) = ((float)width / perRow, Math.Abs(height) / ((blocks + perRow - 1) / perRow));
        var edge = Math.Min(across, down) / 8;
        for (var i = 0; i < blocks; i++)
        {
            var (x, y) = (i % perRow * across, i / perRow * down);
            y = height < 0 ? y : height - y - down;
            canvas.Clay(Brush.Rounded(x + 1, y + 1, x + across - 1, y + down - 1, 2 * edge), tint.Lower, edge);
        }
    });

    private static void Bricks(SKCanvas canvas, Color joint)
    {
        using var line = Brush.Stroke(joint, 4);
        for (var row = 0; row < 15; row++)
        {
            var y = row * 58 + 58;
            canvas.DrawLine(22, y, Width - 14, y, line);
            for (var x = 60 + row % 2 * 50; x < Width - 30; x += 100)
                canvas.DrawLine(x, y - 54, x, y, line);
        }
    }

    private static void Vault(SKCanvas canvas, Tint tint, Color stone)
    {
        const string arch = "M62 290V150C62 70 130 44 275 44S488 70 488 150V290Z";
        using var inside = Brush.Vertical(40, Storey, Color.Lerp(tint.Lip, tint.Lower, 0.5f), Color.Lerp(tint.Upper, Color.White, 0.35f));
        canvas.Draw(arch, inside);
        canvas.Glow(380, 220, 110, 90, 0xA0FFF6C8);
        // A lantern on its chain, and coins that have rolled into the corner.
        canvas.Glow(190, 130, 90, 90, 0x90FFF6C8);
        canvas.Limb("M190 50V104", 5, Steel);
        canvas.Clay(Brush.Rounded(173, 108, 207, 152, 12), 0xFFE9A0);
        canvas.Clay(Brush.Path("M168 114Q190 88 212 114Z"), Brass);
        foreach (var (x, y) in new[] { (112, 282), (112, 270), (114, 258), (158, 282), (160, 270), (236, 283) })
            canvas.Clay(Brush.Rounded(x - 20, y - 7, x + 20, y + 7, 7), Brass, 3);
        canvas.Limb(arch[..^1], 24, Color.Lerp(stone, Color.White, 0.45f));
        canvas.Clay(Brush.Rounded(2, Storey, Width - 2, Storey + Slab - 2, 10), Color.Lerp(stone, 0x5A4080, 0.3f), 8);
    }
}
