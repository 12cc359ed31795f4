using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>An astronomer's tools: map, lasers, telescope and magnifying glass.</summary>
static class LaserArt
{
    public const int GlassSize = 400;

    private static readonly Color Brass = 0xF0B050, BrassShade = 0xB8742E, Night = 0x2A2A66;

    public static Cast.Creature Astronomer { get; } =
        (Animals.Owl with { Name = "astronomer owl", Suit = 0x5A54B8 }).Wearing(Hat.Wizard);

    /// <summary>Shines upwards.</summary>
    public static Picture Emitter(Tint tint) => Look.Paint($"laser emitter {tint}", 120, 120, canvas =>
    {
        canvas.Clay(Brush.Rounded(42, 0, 78, 50, 12), Brass, 6);
        canvas.Clay(Brush.Rounded(8, 32, 112, 116, 34), 0x59608F, 10);
        canvas.Clay(Brush.Oval(60, 76, 28, 28), tint.Lower, 8);
    });

    /// <summary>Two arrows on a free emitter: it can be moved to both sides.</summary>
    public static Picture Handle(Tint tint) => Look.Paint($"laser handle {tint}", 210, 70, canvas =>
    {
        canvas.Clay(Brush.Path("M0 35L38 4V66Z"), tint.Lower, 8);
        canvas.Clay(Brush.Path("M210 35L172 4V66Z"), tint.Lower, 8);
    });

    public static Picture Beam(Tint tint, float length) => Look.Paint($"laser beam {tint} {length}", 34, length, canvas =>
    {
        foreach (var (color, thick) in new (Color, float)[] { (tint.Upper.WithAlpha(0.35f), 30), (tint.Lower, 14), (0xFFFFFF, 5) })
        {
            using var light = Brush.Stroke(color, thick);
            canvas.Draw($"M17 17V{length - 17}", light);
        }
    });

    /// <summary>Where something is aimed at. What is inside stays in sight.</summary>
    public static Picture Aim(Tint tint, float size) => Look.Paint($"laser aim {tint} {size}", size, size, canvas =>
    {
        const float thick = 12, length = 34;
        var (middle, end) = (size / 2, size - thick);
        using var ring = Brush.Stroke(tint.Lower, thick);
        canvas.DrawCircle(middle, middle, middle - length / 2 - thick, ring);
        canvas.Draw($"M{middle} {thick}v{length}M{middle} {end}v-{length}M{thick} {middle}h{length}M{end} {middle}h-{length}", ring);
    });

    public static Picture Planet(Tint tint) => Look.Paint($"known planet {tint}", 64, 64, canvas =>
    {
        canvas.Clay(Brush.Oval(32, 32, 25, 25), tint.Lower, 8);
        canvas.Clay(Brush.Thick("M4 42Q32 54 60 22", 7), tint.Upper, 3);
    });

    /// <summary>The ground of a far world under the stars. Its handle is cut off by the edge of the stage.</summary>
    public static Picture Glass => Look.Paint("star glass", GlassSize, GlassSize, canvas =>
    {
        const float middle = GlassSize / 2f, lens = middle - 34;
        canvas.Clay(Brush.Oval(middle, middle, middle - 4, middle - 4), Brass, 14);
        using var shape = Brush.Oval(middle, middle, lens, lens);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        using var sky = Brush.Vertical(30, GlassSize, Night, 0x6A58B8);
        canvas.DrawRect(0, 0, GlassSize, GlassSize, sky);
        using var star = Brush.Fill(0xFFF6D0);
        foreach (var (x, y) in new[] { (110, 120), (300, 90), (210, 66), (340, 170), (80, 210), (250, 150) })
            canvas.DrawCircle(x, y, 5, star);
        canvas.Clay(Brush.Oval(middle, 420, 250, 130), 0x8ED8B0, 14, strength: 0.6f);
        canvas.Clay(Brush.Oval(130, 346, 34, 12), 0x6CBC94, 3);
        canvas.Clay(Brush.Oval(310, 356, 26, 9), 0x6CBC94, 3);
        canvas.Restore();
    });

    public static Picture GlassHandle(float length) => Look.Paint($"star glass handle {length}", 70, length, canvas =>
        canvas.Clay(Brush.Rounded(4, 0, 66, length, 30), BrassShade, 12), sharpest: 1);

    public static Picture Telescope => Look.Paint("star telescope", 460, 380, canvas =>
    {
        foreach (var leg in new[] { "M220 200L120 362", "M220 200L226 366", "M220 200L330 362" })
            canvas.Limb(leg, 20, BrassShade);
        canvas.RotateDegrees(-32, 220, 190);
        canvas.Clay(Brush.Rounded(30, 160, 120, 220, 16), Brass, 8);
        canvas.Clay(Brush.Rounded(100, 144, 300, 236, 22), 0x6A62C8, 12);
        canvas.Clay(Brush.Rounded(280, 126, 410, 254, 26), 0x5048A8, 14);
        canvas.Clay(Brush.Rounded(392, 118, 424, 262, 14), Brass, 8);
        canvas.Clay(Brush.Oval(220, 190, 24, 24), Brass, 8);
    });

    /// <summary>The astronomer's glass globe. A star turns in it.</summary>
    public static Picture Globe => Look.Paint("star globe", 170, 200, canvas =>
    {
        canvas.Clay(Brush.Path("M46 150H124L146 192H24Z"), Brass, 8);
        canvas.Clay(Brush.Oval(85, 80, 80, 78), Night, 12);
        canvas.Shine(50, 36, 34, 16);
    });

    public static Picture Cloud => Look.Paint("star cloud", 560, 860, canvas =>
    {
        foreach (var (x, y, radius) in new[]
        {
            (190, 140, 140), (380, 230, 170), (170, 340, 170), (390, 460, 170), (190, 560, 180), (380, 680, 170), (180, 730, 120),
        })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.8f), 0xF4E6F6, 20, strength: 0.4f);
    }, sharpest: 1);

    /// <summary>Covers the map between two questions.</summary>
    public static Picture Cover(float size) => Window("star cover", size, rim: 30, (canvas, dice, x, y) =>
        canvas.Clay(Brush.Polygon(x, y, dice.Next(8, 26), corners: 5, inner: 0.5f, round: 0.3f), 0xFFE08A, 3));

    /// <summary>What the map is drawn on. Its stars are too small and pale to be looked for.</summary>
    public static Picture Sky(float size) => Window("star sky", size, rim: 14, (canvas, dice, x, y) =>
    {
        using var star = Brush.Fill(0x70C8CCFF);
        canvas.DrawCircle(x, y, dice.Next(2, 5), star);
    });

    private static Picture Window(string name, float size, int rim, Action<SKCanvas, Random, int, int> paintStar) =>
        Look.Paint($"{name} {size}", size, size, canvas =>
        {
            canvas.Clay(Brush.Rounded(0, 0, size, size, 50), 0x4A4498, 14);
            canvas.Clay(Brush.Rounded(rim, rim - 2, size - rim, size - rim - 8, 36), Night, 6, strength: 0.4f);
            var dice = new Random(5);
            for (var i = 0; i < 26; i++)
                paintStar(canvas, dice, dice.Next(80, (int)size - 80), dice.Next(80, (int)size - 90));
        }, sharpest: 1);
}
