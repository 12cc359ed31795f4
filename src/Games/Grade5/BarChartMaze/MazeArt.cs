using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>A garden of hedges, seen from above.</summary>
static class MazeArt
{
    public const int RoadWidth = 250, RoadAcross = 650, RoadAlong = 570;

    private static readonly Color Leaves = 0x358C5C, Sand = 0xF2D9A6;

    private static readonly Color[] Petals = [0xFFB8CC, 0xFFE9A0];

    public static Cast.Creature Runner => Animals.Bear.Wearing(Hat.Explorer);

    /// <summary>Who the honey in the chart belongs to. Each has the colour of the bar above.</summary>
    public static IReadOnlyList<(string Name, Cast.Creature Who)> Friends { get; } =
        [("Cat", Animals.Cat), ("Frog", Animals.Frog), ("Pig", Animals.Pig), ("Mouse", Animals.Mouse), ("Fox", Animals.Fox)];

    /// <summary>A pot of honey, white until its bar is tinted. As many as a bar counts stand on each other.</summary>
    public static Picture Pot(int width, int height) => Look.Paint("honey pot in a bar", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 10, width - 2, height, 14), Color.White, 9);
        canvas.Clay(Brush.Rounded(14, 1, width - 14, 15, 7), 0xFFF0C8, 4);
    });

    /// <summary>Clipped leaves with a few flowers.</summary>
    public static Picture Hedge(int width, int height) => Look.Paint($"maze hedge {width} {height}", width, height, canvas =>
    {
        const int apart = 58;
        var dice = new Random(7);
        canvas.Clay(Brush.Rounded(0, 0, width, height, 60), Leaves, 16, strength: 0.5f);
        for (var y = 34; y < height - 20; y += apart)
            for (var x = 34 + y / apart % 2 * apart / 2; x < width - 20; x += apart)
            {
                canvas.Save();
                canvas.Translate(x + dice.Next(-9, 9), y + dice.Next(-9, 9));
                canvas.RotateDegrees(dice.Next(360));
                using (var leaf = Brush.Fill(Leaves.Shade(dice.Next(1, 5) * 0.05f)))
                    canvas.Draw("M-26 0Q0-24 26 0Q0 24-26 0Z", leaf);
                if (dice.Next(36) == 0)
                    canvas.Clay(Brush.Polygon(0, 0, 20, corners: 5, inner: 0.6f, round: 0.5f), Petals[dice.Next(2)], 4);
                canvas.Restore();
            }
    });

    /// <summary>The narrow ways of the maze, in the upper right corner of a crossroads.</summary>
    public static Picture Ways => Look.Paint("maze ways", 260, 270, canvas =>
    {
        using var shade = Brush.Stroke(Leaves.Shade(-0.25f), 44);
        using var sand = Brush.Stroke(0xB9C88F, 28);
        foreach (var corner in (int[])[30, 112, 194])
        {
            var way = $"M{corner} 26V{270 - corner}H290";
            canvas.Draw(way, shade);
            canvas.Draw(way, sand);
        }
    });

    /// <summary>A lamp from above, in its light.</summary>
    public static Picture Lamp => Look.Paint("maze lamp", 220, 220, canvas =>
    {
        using (var light = Brush.Radial(110, 110, 110, 0xB0FFE08A, 0x40FFD060, 0x01FFD060))
            canvas.DrawCircle(110, 110, 110, light);
        canvas.Clay(Brush.Oval(110, 110, 34, 34), 0x5A4634, 6);
        canvas.Clay(Brush.Oval(110, 110, 24, 24), 0xFFE27A, 4);
    });

    /// <summary>A road of sand. Two of them cross without a joint.</summary>
    public static Picture Road(int width, int height) => Look.Paint($"maze road {width} {height}", width, height, canvas =>
    {
        using var sand = Brush.Fill(Sand);
        using var pebble = Brush.Fill(Sand.Shade(-0.1f));
        canvas.DrawRoundRect(SKRect.Create(0, 0, width, height), 44, 44, sand);
        for (var i = 0; i < 26; i++)
            canvas.DrawOval(30 + i * 137 % (width - 60), 30 + i * 211 % (height - 60), 7, 5, pebble);
    });

    public static Picture Bush => Look.Paint("maze bush", 230, 210, canvas =>
    {
        canvas.Shadow(115, 190, 200);
        foreach (var (x, y, radius) in new[] { (62, 120, 58), (168, 120, 58), (115, 76, 66), (115, 140, 62) })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.94f), 0x58BE7C, 12, strength: 0.7f);
        foreach (var (x, y) in new[] { (70, 92), (132, 54), (170, 122), (108, 140) })
            canvas.Clay(Brush.Oval(x, y, 13, 13), 0xFF6F8E, 4);
    });
}
