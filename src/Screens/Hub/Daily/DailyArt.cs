using SkiaSharp;
using Tolvik.Engine;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

/// <summary>The chest, the sky behind it and the stand of the missions' screen. All pictures of a chest share one square field.</summary>
static class DailyArt
{
    public const int SkyWidth = 840;

    private static readonly Color Wood = 0xE0703C, Gold = 0xFFC93C, Hollow = 0x6A2A28;

    public static Picture ChestBody(int size) => OnField("chest", size, static canvas =>
    {
        canvas.Clay(Path("M20 104H180L173 176Q172 186 160 186H40Q28 186 27 176Z"), Wood, 8);
        using (var joint = Stroke(0x506A2A28, 2.5f))
            canvas.Draw("M24 136H176M26 161H174", joint);
        canvas.BothSides(() => canvas.Clay(Rounded(38, 104, 58, 189, 6), Gold, 4), 100);
        canvas.Clay(Rounded(14, 100, 186, 118, 8), Gold, 4);
        canvas.Clay(Oval(100, 124, 24, 24), Gold, 5);
        canvas.Clay(Polygon(100, 125, 17, 5, 0.55f), 0x35C4C0, 3);
    });

    public static Picture Lid(int size) => OnField("chest's lid", size, static canvas =>
    {
        canvas.Clay(Path("M18 102V84Q18 38 66 38H134Q182 38 182 84V102Z"), Wood, 10);
        using (var joint = Stroke(0x506A2A28, 2.5f))
            canvas.Draw("M24 66H176", joint);
        canvas.BothSides(() => canvas.Clay(Path("M38 100V70Q40 46 52 38Q62 33 72 36Q58 48 58 72V100Z"), Gold, 4), 100);
        canvas.Clay(Rounded(14, 88, 186, 104, 8), Gold, 4);
        canvas.Shine(96, 51, 34, 8, 0.5f, 0);
    });

    /// <summary>Thrown back, with the coins before it.</summary>
    public static Picture OpenLid(int size) => OnField("chest's open lid", size, static canvas =>
    {
        canvas.Clay(Path("M26 104L16 40Q14 8 56 8H144Q186 8 184 40L174 104Z"), Gold, 6);
        canvas.Clay(Path("M38 104L29 42Q28 21 58 21H142Q172 21 171 42L162 104Z"), Hollow, 8, 0.5f);
        canvas.Glow(100, 88, 84, 66, 0xF0FFE9A0);
        foreach (var (x, y) in new[] { (100, 72), (76, 82), (124, 81), (52, 97), (148, 97), (78, 101), (102, 93), (126, 101) })
        {
            canvas.Clay(Oval(x, y, 16, 15), 0xF5A623, 3);
            canvas.Clay(Oval(x, y - 1, 11, 10), 0xFFDE5C, 2);
        }
    });

    public static Picture Sky(int height) => Look.Paint("daily sky", SkyWidth, height, canvas =>
    {
        using var window = Rounded(0, 0, SkyWidth, height, 56);
        canvas.ClipPath(window, antialias: true);
        using (var night = Vertical(0, height, 0x1B1E66, 0x3438A0, 0x7A4FC0))
            canvas.DrawPaint(night);
        canvas.Glow(SkyWidth * 0.8f, height * 0.3f, 340, 260, 0x502FB8D8);
        canvas.Glow(SkyWidth * 0.2f, height, 460, 280, 0x70FF8FB0);
        using var light = Fill(0xC0FFFFFF);
        var dice = new Random(11);
        for (var star = 0; star < height / 9; star++)
            canvas.DrawCircle(dice.Next(SkyWidth), dice.Next(height), 1.2f + dice.NextSingle() * dice.NextSingle() * 4, light);
    }, sharpest: 1);

    public static Picture Stand() => Look.Paint("screen's stand", 240, 130, static canvas =>
    {
        canvas.Shadow(120, 114, 230);
        canvas.Clay(Rounded(92, 0, 148, 100, 10), 0xB4C0E0, 8);
        canvas.Clay(Path("M24 116Q24 76 120 76Q216 76 216 116Q120 128 24 116Z"), 0x6F78B8, 8);
    });

    private static Picture OnField(string name, int size, Action<SKCanvas> paint) => Look.Paint(name, size, size, canvas =>
    {
        canvas.Scale(size / 200f);
        paint(canvas);
    });
}
