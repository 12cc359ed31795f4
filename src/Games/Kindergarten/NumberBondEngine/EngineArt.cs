using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>What is inside the hatch, and what goes into it.</summary>
static class EngineArt
{
    public const int CellWidth = 200, CellHeight = 240, BaySize = 690;

    /// <summary>A number keeps its colour wherever it goes. None is green, and yellow is the total's.</summary>
    private static readonly Color[] Colors = [0xF2574F, 0x2BA0E6, 0xFF932A, 0x8F5BE8, 0x16AFA4, 0xF062A6, 0x39389C, 0xB0703C, 0xC23FC9];

    private static readonly Color Steel = 0xC9D2EC, Gold = 0xFFC933, Copper = 0xF0A060;

    public static Picture Cell(int number) => Look.Paint($"power cell {number}", CellWidth, CellHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(66, 1, 134, 34, 10), Steel);
        canvas.Clay(Brush.Rounded(2, 16, 198, 238, 36), ColorOf(number));
        Face(canvas, Brush.Rounded(17, 34, 183, 222, 24));
        Dots(number, 100, 188, (x, y) => canvas.Clay(Brush.Oval(x, y, 13, 13), ColorOf(number), strength: 0.5f));
    });

    /// <summary>Its dots are holes, which the cells' dots have to fill.</summary>
    public static Picture Total(int number) => Look.Paint($"engine total {number}", 250, CellHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 4, 248, 238, 70), Gold);
        Face(canvas, Brush.Rounded(20, 22, 230, 222, 54));
        using var ring = Brush.Stroke(Tint.Yellow.Ink, 5);
        Dots(number, 125, 186, (x, y) => canvas.DrawCircle(x, y, 11, ring));
    });

    public static Picture Dot(int number) => Look.Paint($"power dot {number}", PowerMeter.DotSize, PowerMeter.DotSize, canvas =>
    {
        canvas.Clay(Brush.Oval(40, 40, 38, 38), ColorOf(number));
        canvas.Shine(28, 24, 24, 13);
    });

    /// <summary>Strings the dots of one part together, so that two parts are told apart whatever their colours.</summary>
    public static Picture Band(int number, float width) => Look.Paint($"power band {number}", width, 20, canvas =>
        canvas.Clay(Brush.Rounded(1, 1, width - 1, 19, 9), ColorOf(number), strength: 0.5f));

    public static Picture Tube(float width) => Look.Paint("power tube", width, 120, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 1, width - 1, 119, 59), Gold);
        Face(canvas, Brush.Rounded(13, 13, width - 13, 107, 47));
    });

    /// <summary>Two pipes lead from the slots up to the total.</summary>
    public static Picture Bay => Look.Paint("engine bay", BaySize, BaySize, canvas =>
    {
        using var depth = Brush.Vertical(0, BaySize, 0x2B3478, 0x4C5CB0);
        canvas.DrawCircle(345, 345, 344, depth);
        canvas.BothSides(() =>
        {
            canvas.Limb("M160 330V236Q160 180 216 180H250", 40, Copper);
            canvas.Clay(Brush.Rounded(130, 272, 190, 298, 9), Steel);
            canvas.Clay(Brush.Rounded(202, 150, 230, 210, 9), Steel);
            canvas.Limb("M190 550Q196 618 290 622", 18, 0x8F9BE0);
            using var cog = Brush.Fill(0x30FFFFFF);
            canvas.DrawPath(Brush.Polygon(70, 262, 44, 9, 0.74f, 0.2f), cog);
        }, 345);
        canvas.Clay(Brush.Rounded(280, 592, 410, 652, 22), 0x8F9BE0);
        canvas.Clay(Brush.Path("M352 598L326 627H343L338 647L365 617H348Z"), Gold, 2);
    });

    public static Picture Holder => Look.Paint("cell holder", 228, 264, canvas =>
    {
        canvas.Clay(Brush.Rounded(1, 1, 227, 263, 46), 0xCBADFF);
        Face(canvas, Brush.Rounded(16, 16, 212, 248, 34));
    });

    public static Picture Tray => Look.Paint("cell tray", 750, 290, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 748, 288, 50), 0x7C8BD8);
        using var hollow = Brush.Fill(0x502B3478);
        for (var x = 135; x < 750; x += 240)
            canvas.DrawPath(Brush.Rounded(x - 98, 44, x + 98, 262, 36), hollow);
    });

    private static Color ColorOf(int number) => Colors[(Math.Max(number, 1) - 1) % Colors.Length];

    private static void Face(SKCanvas canvas, SKPath shape)
    {
        using var white = Brush.Fill(0xFFFDF6);
        canvas.DrawPath(shape, white);
    }

    /// <summary>In rows of five, about this middle.</summary>
    private static void Dots(int number, float x, float y, Action<float, float> dot)
    {
        const int row = 5, pitch = 30;
        var (left, top) = (x - (Math.Min(number, row) - 1) * pitch / 2f, number > row ? y - pitch / 2f : y);
        for (var i = 0; i < number && number <= Bond.Highest; i++)
            dot(left + i % row * pitch, top + i / row * pitch);
    }
}
