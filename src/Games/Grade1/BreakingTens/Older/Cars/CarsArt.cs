using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>The race track and its cars.</summary>
static class CarsArt
{
    public const int BayWidth = 204, BayHeight = 236, UpperBays = 160;

    /// <summary>From the top: the stand, the car park, a strip of grass for the numbers, and the road.</summary>
    public static Picture Track => Look.Paint("race track", 1080, 1920, canvas =>
    {
        using (var sky = Brush.Vertical(0, 620, 0x2F7FE0, 0x6FBEF5, 0xBFE8FA))
            canvas.DrawRect(0, 0, 1080, 620, sky);
        using (var grass = Brush.Vertical(620, 1420, 0x9BDB7A, 0x7BC868))
            canvas.DrawRect(0, 620, 1080, 1300, grass);
        canvas.Clay(Brush.Rounded(-40, 420, 1120, 640, 20), 0x6FA8E8, 24);
        for (var i = 0; i < 12; i++)
            canvas.Clay(Brush.Path($"M{i * 90} 372h90v34q-45 56-90 0Z"), i % 2 == 0 ? 0xF0455Eu : 0xFFF6E8u, 8);
        CarPark(canvas);
        using (var road = Brush.Vertical(1430, 1920, 0xF2C48A, 0xDE9F68))
            canvas.DrawRect(0, 1430, 1080, 490, road);
        for (var i = 0; i < 12; i++)
            canvas.Clay(Brush.Rounded(i * 90, 1416, i * 90 + 90, 1444, 4), i % 2 == 0 ? 0xF0455Eu : 0xFFF6E8u, 5);
        using var dash = Brush.Stroke(0x80FFFFFF, 10);
        for (var x = 30; x < 1080; x += 180)
            canvas.DrawLine(x, 1672, x + 110, 1672, dash);
    }, sharpest: 1);

    /// <summary>It stands in front of the crowd.</summary>
    public static Picture Barrier => Look.Paint("chequered barrier", 1080, 60, canvas =>
    {
        using SKPaint light = Brush.Fill(0xF6F5FF), dark = Brush.Fill(0x2B2A4E);
        for (var i = 0; i < 72; i++)
            canvas.DrawRect(i / 2 * 30, i % 2 * 30, 30, 30, (i / 2 + i) % 2 == 0 ? light : dark);
    });

    /// <summary>It drives to the right, and has a round plate for its number.</summary>
    public static Picture Car(Tint tint) => Look.Paint($"{tint.Name} racing car", 196, 140, canvas =>
    {
        canvas.Shadow(98, 130, 190);
        canvas.Clay(Brush.Path("M42 56C48 18 64 6 94 6C126 6 140 22 152 56Z"), tint.Lower);
        canvas.Clay(Brush.Path("M58 46C62 26 72 19 90 18V46Z"), 0xBDEBFF, 4);
        canvas.Clay(Brush.Path("M100 18C118 19 127 29 135 46H100Z"), 0xBDEBFF, 4);
        canvas.Clay(Brush.Path("M8 108C0 66 14 48 40 48H150C184 50 196 68 191 108C188 116 12 116 8 108Z"), tint.Lower);
        canvas.Clay(Brush.Oval(180, 74, 9, 9), 0xFFE680);
        foreach (var x in (float[])[38, 158])
        {
            canvas.Clay(Brush.Oval(x, 112, 23, 23), 0x24223C);
            canvas.Clay(Brush.Oval(x, 112, 11, 11), 0xE2E4F2);
        }
        canvas.Clay(Brush.Oval(98, 80, 38, 33), 0xFFFFFF, 5);
    });

    private static void CarPark(SKCanvas canvas)
    {
        const int top = 960 - UpperBays - BayHeight / 2, left = 540 - BayWidth * 5 / 2;
        canvas.Clay(Brush.Rounded(10, top - 22, 1070, top + 2 * BayHeight + 26, 44), 0xF6F5FF, 12);
        for (var bay = 0; bay < BreakingTensRules.Pieces; bay++)
        {
            var (x, y) = (left + bay % 5 * BayWidth + 4, top + bay / 5 * BayHeight + 4);
            var sand = (bay % 5 + bay / 5) % 2 == 0 ? 0xFFD98Au : 0xFFE9B8u;
            canvas.Clay(Brush.Rounded(x, y, x + BayWidth - 8, y + BayHeight - 8, 26), sand, 8);
        }
    }
}
