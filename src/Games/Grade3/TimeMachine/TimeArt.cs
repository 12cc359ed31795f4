using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The machine, its cabin, and the rabbit who travels in it.</summary>
static class TimeArt
{
    /// <summary>The cabin's opening, and how far its middle and its floor lie below the machine's middle.</summary>
    public const int CabinWidth = 420, CabinHeight = 500, CabinY = -90, Floor = -326;

    private const int Size = 860;
    private const uint Brass = 0xF2B84A, Body = 0x2BB3A8, Deep = 0x2B2F6E;

    /// <summary>Counter-clockwise, so that it is cut out of the body.</summary>
    private const string Opening = "M220 770H640V480A210 210 0 0 0 220 480Z";

    public static Cast.Creature Professor => Animals.Rabbit with
    {
        Name = "professor rabbit",
        Suit = 0xD9455F,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M122 234L150 290L178 234Z"), 0xF4F5FF, 4);
            using var chain = Brush.Stroke(Brass, 6);
            canvas.Draw("M150 292Q176 318 196 296", chain);
            canvas.Clay(Brush.Oval(198, 304, 18, 18), Brass, 4);
            canvas.Clay(Brush.Oval(198, 304, 11, 11), 0xFFFFFF, 2);
        },
    };

    public static Picture Machine => Look.Paint("time machine", Size, Size, canvas =>
    {
        canvas.BothSides(() =>
        {
            canvas.Limb("M128 330V170", 22, Brass);
            foreach (var y in new[] { 290, 250, 210 })
                canvas.Clay(Brush.Rounded(92, y - 11, 164, y + 11, 11), Brass, 5);
            canvas.Clay(Brush.Oval(128, 140, 42, 42), 0xFF8AA8);
        }, Size / 2);
        canvas.Clay(Brush.Path("M100 360C100 130 250 36 430 36S760 130 760 360V800H100Z" + Opening), Body, 22);
        canvas.BothSides(() => Clock(canvas, 160, 560), Size / 2);
        using (var rim = Brush.Stroke(Brass, 20))
            canvas.Draw("M220 770V480A210 210 0 0 1 640 480V770", rim);
        Bulbs(canvas, 0xFFF0B8, 13);
        canvas.Clay(Brush.Rounded(50, 766, 810, 846, 30), Brass, 12);
    });

    /// <summary>The bulbs round the opening as they shine.</summary>
    public static Picture Lights => Look.Paint("time machine lights", Size, Size, canvas =>
    {
        foreach (var (x, y) in BulbPlaces)
            canvas.Glow(x, y, 44, 44, 0xFFF27A);
        Bulbs(canvas, 0xFFFFFF, 16);
    });

    public static Picture Inside => Look.Paint("time cabin", CabinWidth + 20, CabinHeight + 20, canvas =>
    {
        using var deep = Brush.Radial(215, 290, 330, 0x7A6AE0, 0x4A45A8, Deep);
        canvas.DrawRect(0, 0, CabinWidth + 20, CabinHeight + 20, deep);
        using var swirl = Brush.Stroke(Color.White.WithAlpha(0.13f), 14);
        canvas.Draw("M220 290C220 250 280 260 280 310C280 380 150 380 150 290C150 170 350 170 350 310", swirl);
        canvas.Draw("M350 310C350 470 80 470 80 290C80 60 420 40 430 300", swirl);
    });

    public static Picture Light => Arch("time light", canvas =>
    {
        using var light = Brush.Vertical(0, CabinHeight, 0x60FFFFFF, 0xA09FF6FF, 0xE0FFF6A8);
        canvas.DrawPaint(light);
    });

    /// <summary>Another time, seen through the opening.</summary>
    public static Picture Elsewhere => Arch("another time", canvas =>
    {
        using var sky = Brush.Vertical(0, CabinHeight, 0x8FDCFF, 0xE4F8FF);
        canvas.DrawPaint(sky);
        canvas.Clay(Brush.Oval(330, 110, 38, 38), 0xFFE070);
        canvas.Clay(Brush.Oval(90, 470, 260, 130), 0x8ED36A, strength: 0.5f);
        canvas.Clay(Brush.Oval(330, 500, 280, 120), 0x76C458, strength: 0.5f);
    });

    public static Picture White => Arch("white cabin", canvas => canvas.DrawColor(SKColors.White));

    private static IEnumerable<(float X, float Y)> BulbPlaces =>
        from i in Enumerable.Range(0, 9)
        let angle = MathF.PI * i / 8
        select (430 - 248 * MathF.Cos(angle), 480 - 248 * MathF.Sin(angle));

    private static void Bulbs(SKCanvas canvas, Color color, float radius)
    {
        foreach (var (x, y) in BulbPlaces)
            canvas.Clay(Brush.Oval(x, y, radius, radius), color, 4);
    }

    private static void Clock(SKCanvas canvas, float x, float y)
    {
        canvas.Clay(Brush.Oval(x, y, 48, 48), Brass, 8);
        canvas.Clay(Brush.Oval(x, y, 36, 36), 0xFFFFFF, 4);
        using var hand = Brush.Stroke(Deep, 7);
        canvas.Draw($"M{x} {y - 24}V{y}L{x + 16} {y + 8}", hand);
    }

    /// <summary>A picture that fills the cabin's opening.</summary>
    private static Picture Arch(string name, Action<SKCanvas> paint) => Look.Paint(name, CabinWidth, CabinHeight, canvas =>
    {
        using var opening = Brush.Path($"M0 {CabinHeight}V210A210 210 0 0 1 420 210V{CabinHeight}Z");
        canvas.ClipPath(opening, antialias: true);
        paint(canvas);
    });
}
