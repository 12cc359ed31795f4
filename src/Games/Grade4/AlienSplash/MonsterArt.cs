using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>The monster of the water hole, and the cowboy who is up to it.</summary>
static class MonsterArt
{
    public const int BodyWidth = 680, BodyHeight = 640, EyeSize = 150, TargetSize = 220;

    private static readonly Color Skin = 0x9A62E0, Spots = 0xB98AF2, Water = 0x58C4E8;

    /// <summary>Front and brim of its own hat, a neckerchief and a star.</summary>
    public static Cast.Creature Ranger { get; } = Animals.Bear with
    {
        Name = "cowboy bear",
        Suit = 0x4F7FC4,
        Boots = 0x8A4F2C,
        Front = canvas =>
        {
            canvas.Clay(Brush.Path("M92 88C84 6 124 4 150 20C176 4 216 6 208 88Q150 108 92 88Z"), 0xB8743C, 9);
            canvas.Clay(Brush.Path("M92 70Q150 90 208 70L209 90Q150 110 91 90Z"), 0xE5484F, 3);
            canvas.Clay(Brush.Path("M22 66C40 92 92 84 150 84C208 84 260 92 278 66C288 112 206 120 150 120C94 120 12 112 22 66Z"), 0xC98546, 7);
        },
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M96 234Q150 262 204 234L196 258L150 300L104 258Z"), 0xE5484F, 6);
            canvas.Clay(Brush.Polygon(184, 304, 17, 5, 0.55f, 0.2f), 0xFFC93D, 4);
        },
    };

    public static Picture Body(bool isCrying) => Look.Paint($"sign monster {isCrying}", BodyWidth, BodyHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M60 640C20 420 40 30 340 26C640 30 660 420 620 640Z"), Skin, 18);
        foreach (var (x, y, radius) in new[] { (110, 360, 30), (160, 440, 20), (560, 330, 34), (530, 420, 18), (96, 480, 16), (590, 500, 24) })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.86f), Spots, 4);
        canvas.Mouth(340, 282, width: 130, isCrying ? Mood.Sad : Mood.Happy);
        if (!isCrying)
            return;
        foreach (var x in new[] { 150, 530 })
            foreach (var y in new[] { 226, 290, 350 })
                canvas.Clay(Brush.Path($"M{x} {y - 34}Q{x + 26} {y + 2} {x} {y + 18}Q{x - 26} {y + 2} {x} {y - 34}Z"), Water, 5);
    });

    public static Picture Eye => Look.Paint("sign monster eye", EyeSize, EyeSize, canvas =>
    {
        canvas.Clay(Brush.Oval(75, 75, 70, 70), Color.White, 9);
        canvas.Clay(Brush.Oval(75, 84, 34, 38), 0x2B2452, 3);
        canvas.Shine(62, 66, 24, 18, 1);
    });

    public static Picture Lid => Look.Paint("sign monster lid", EyeSize, EyeSize, canvas =>
    {
        canvas.Clay(Brush.Oval(75, 75, 73, 73), Spots, 7);
        using var lashes = Brush.Stroke(0x6B3FA8, 8);
        canvas.Draw("M22 92Q75 130 128 92", lashes);
    });

    public static Picture Arm(int height) => Look.Paint($"sign monster arm {height}", 130, height, canvas =>
    {
        var (low, high) = (height * 0.6f, height * 0.3f);
        canvas.Clay(Brush.Path($"M8 {height}C20 {low} 34 {high} 40 40Q65 -10 90 40C96 {high} 110 {low} 122 {height}Z"), Skin, 12);
        for (var y = 90; y < height - 40; y += 74)
            canvas.Clay(Brush.Oval(65, y, 16 + 9f * y / height, 15), Spots, 4);
    });

    public static Picture Target(Relation sign, bool isMarked) => Look.Paint($"sign target {sign} {isMarked}", TargetSize, TargetSize, canvas =>
    {
        var rim = isMarked ? Tint.Red : Tint.Orange;
        canvas.Clay(Brush.Oval(110, 110, 106, 106), rim.Lower, 12);
        canvas.Clay(Brush.Oval(110, 108, 84, 84), 0xFFF8E8, 6);
        canvas.Translate(20, 20);
        canvas.Scale(0.75f);
        canvas.DrawSign(sign, isMarked ? Tint.Red.Lower : Tint.Indigo.Lower);
    });

    /// <summary>In a field of 240 × 240.</summary>
    public static void DrawSign(this SKCanvas canvas, Relation sign, Color color) => canvas.Limb(
        sign switch { Relation.More => "M80 62L166 120L80 178", Relation.Equal => "M66 90H174M66 150H174", _ => "M160 62L74 120L160 178" },
        34, color);

    /// <param name="part">From one cut to the next.</param>
    public static Picture Bar(int length, int height, float part, Tint tint) =>
        Look.Paint($"value bar {length} {height} {part} {tint}", length, height, canvas =>
        {
            canvas.Clay(Brush.Rounded(2, 2, length - 2, height - 2, 12), tint.Lower, 5);
            using var cut = Brush.Stroke(0xB0FFFFFF, 4);
            for (var x = part; x < length - 4; x += part)
                canvas.DrawLine(x, 8, x, height - 8, cut);
        });

    public static Picture WaterHole => Look.Paint("water hole", 1200, 300, canvas =>
    {
        canvas.Clay(Brush.Oval(600, 150, 590, 146), 0xC98F62, 8);
        using var water = Brush.Vertical(10, 290, 0x3FA9D8, 0x7FDDF2);
        canvas.DrawOval(600, 146, 560, 122, water);
    }, sharpest: 1);

    /// <summary>Where something stands in the water.</summary>
    public static Picture Foam(int width) => Look.Paint($"foam {width}", width, 70, canvas =>
    {
        using var water = Brush.Fill(0x6FD2EE);
        canvas.DrawOval(width / 2f, 35, width / 2f - 6, 28, water);
        using var ring = Brush.Stroke(0xD0FFFFFF, 8);
        canvas.DrawOval(width / 2f, 35, width / 2f - 10, 24, ring);
    });

    public static Picture Pistol => Look.Paint("water pistol", 150, 190, canvas =>
    {
        canvas.Clay(Brush.Rounded(62, 4, 92, 60, 10), Tint.Yellow.Lower, 5);
        canvas.Clay(Brush.Rounded(44, 44, 110, 150, 24), Tint.Orange.Lower, 8);
        canvas.Clay(Brush.Oval(77, 92, 22, 34), Water, 5);
        canvas.Clay(Brush.Rounded(20, 130, 86, 184, 18), Tint.Yellow.Lower, 6);
    });

    public static Picture Shot => Look.Paint("water shot", 84, 112, canvas =>
    {
        canvas.Clay(Brush.Path("M42 4C62 44 80 58 78 76A36 34 0 0 1 6 76C4 58 22 44 42 4Z"), 0x3FA9E8, 8);
        canvas.Shine(28, 70, 18, 26, 0.8f);
    });

    public static Picture Splash => Look.Paint("water splash", 260, 260, canvas =>
    {
        canvas.Clay(Brush.Polygon(130, 130, 96, 9, 0.55f, 0.5f), Water, 8);
        canvas.Clay(Brush.Polygon(130, 130, 52, 7, 0.6f, 0.5f), 0xC9F2FF, 4);
        foreach (var (x, y, radius) in new[] { (30, 60, 14), (226, 40, 17), (240, 180, 12), (44, 214, 16), (130, 14, 10) })
            canvas.Clay(Brush.Oval(x, y, radius, radius), Water, 4);
    });
}
