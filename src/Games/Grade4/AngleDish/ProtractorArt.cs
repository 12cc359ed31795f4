using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The protractor and the dish in its middle, which looks to the left when it isn't turned.</summary>
static class ProtractorArt
{
    public const int Radius = 440, Base = 84;

    /// <summary>Of the numbers that count from A, and of those that count from B.</summary>
    public const int OuterScale = 352, InnerScale = 268;

    private const int Rim = 14;

    public static Tint A => Tint.Blue;

    public static Tint B => Tint.Pink;

    /// <summary>The letter in the colour of its scale.</summary>
    public static string Colored(char end) => $"[{(end == 'A' ? "1F74D8" : "D8347F")}]{end}[-]";

    /// <summary>A mark for each ten, a longer one for each thirty. The middle of its picture is the middle of the half circle.</summary>
    public static Picture Protractor => Look.Paint("protractor", 2 * Radius + 20, 2 * Radius + 20, canvas =>
    {
        canvas.Translate(Radius + 10, Radius + 10);
        canvas.Clay(HalfDisc(Radius, Base), 0x3E6FC4, 10, strength: 0.6f);
        canvas.Clay(HalfDisc(Radius - Rim, Base - Rim), 0xFFFDF6, strength: 0.2f);
        Ring(OuterScale, 0xD9EBFF);
        Ring(InnerScale, 0xFFE0EC);
        using var line = Brush.Stroke(0x59508F, 6);
        canvas.DrawLine(Rim - Radius, 0, Radius - Rim, 0, line);
        for (var angle = 0; angle <= 180; angle += 10)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            var inner = Radius - (angle % 30 == 0 ? 52 : 38);
            line.StrokeWidth = angle % 30 == 0 ? 9 : 6;
            canvas.DrawLine(-cos * inner, -sin * inner, -cos * (Radius - Rim), -sin * (Radius - Rim), line);
        }

        static SKPath HalfDisc(int radius, int below)
        {
            var (side, floor) = (below - 20, radius - 20);
            return Brush.Path(
                $"M{-radius} 0A{radius} {radius} 0 0 1 {radius} 0V{side}Q{radius} {below} {floor} {below}H{-floor}Q{-radius} {below} {-radius} {side}Z");
        }

        void Ring(float radius, Color color)
        {
            using var ring = Brush.Stroke(color, 74);
            canvas.Draw($"M{-radius} 0A{radius} {radius} 0 0 1 {radius} 0", ring);
        }
    });

    /// <summary>From the middle to the rim.</summary>
    public static Picture Beam => Look.Paint("dish beam", 2 * Radius, 60, canvas =>
    {
        using var light = Brush.Fill(0xB0FF8A1E);
        canvas.Draw($"M{Radius} 22L40 26V34L{Radius} 38Z", light);
        canvas.Clay(Brush.Path("M4 30L50 6V54Z"), Tint.Orange.Lower, 4);
    });

    public static Picture Dish => Look.Paint("dish", 420, 420, canvas =>
    {
        canvas.Limb("M190 210H96", 12, 0x8E99BD);
        canvas.Limb("M160 120L92 210L160 300", 8, 0xB8C1DA);
        canvas.Clay(Brush.Path("M150 76Q330 110 330 210Q330 310 150 344Q190 210 150 76Z"), 0xF7F9FF, 14);
        canvas.Clay(Brush.Oval(152, 210, 30, 134), 0xC9D6F2, 6);
        canvas.Clay(Brush.Oval(90, 210, 22, 22), Tint.Red.Upper, 5);
    });

    /// <summary>What the dish turns on.</summary>
    public static Picture Mount => Look.Paint("dish mount", 200, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M72 20H128L160 140H40Z"), 0x7A86B4, 10);
        canvas.Clay(Brush.Oval(100, 36, 34, 34), 0x4F5A8A, 8);
    });

    /// <summary>They drift before the dish while it is put back.</summary>
    public static Picture Clouds => Look.Paint("dish clouds", 1200, 840, canvas =>
    {
        foreach (var (x, y, radius) in new[]
        {
            (230, 300, 190), (470, 220, 200), (740, 210, 200), (970, 310, 190), (180, 520, 180), (1020, 530, 180),
            (330, 640, 170), (600, 660, 180), (860, 640, 170), (600, 430, 330),
        })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.86f), 0xFFF1E6, strength: 0.3f);
    }, sharpest: 1);
}
