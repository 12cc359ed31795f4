using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>The gate of Symmetria. Each half mirrors the other.</summary>
static class SymmetryArt
{
    public const int DoorWidth = 386, DoorHeight = 1120, GateWidth = 1240, GateHeight = 1360;

    /// <summary>From a door's upper edge to the middle of the gem, half of whose setting is on each door.</summary>
    public const int GemDepth = 850;

    private const float Setting = 252;
    private const uint Sand = 0xF3CFA0, Stone = 0xDDA877, Gold = 0xFFC93D;

    private static readonly Color Turquoise = 0x3FB8B0;

    public static Cast.Creature Guardian => Animals.Lion.Wearing(Hat.Crown);

    public static Picture Door(bool isRight) => Look.Paint($"{(isRight ? "right" : "left")} door", DoorWidth, DoorHeight, canvas =>
    {
        if (isRight)
            canvas.Scale(-1, 1, DoorWidth / 2f, 0);
        canvas.ClipRect(new(0, 0, DoorWidth, DoorHeight));
        canvas.Clay(Brush.Rounded(-30, -30, DoorWidth, DoorHeight + 30, 6), Sand, 14, 0.6f);
        canvas.Clay(Brush.Polygon(DoorWidth, 190, 290, 16, 0.72f), 0xF6B95C, 10, 0.6f);
        canvas.Clay(Brush.Oval(DoorWidth, 190, 150, 150), 0xFFD98A, 16, 0.6f);
        canvas.Clay(Brush.Rounded(44, 60, 84, 520, 20), Turquoise.Shade(0.3f), 8, 0.5f);
        using (var joint = Brush.Stroke(0xB98452, 8))
            canvas.DrawLine(DoorWidth, 0, DoorWidth, DoorHeight, joint);
        canvas.Clay(Brush.Oval(DoorWidth, GemDepth, Setting + 24, Setting + 24), Gold, 14);
        canvas.Clay(Brush.Oval(DoorWidth, GemDepth, Setting, Setting), CutGemArt.Velvet, 18);
    }, sharpest: 1.4f);

    /// <summary>Pillars, lintel and steps, open in the middle.</summary>
    public static Picture Gate => Look.Paint("gate", GateWidth, GateHeight, canvas =>
    {
        const float middle = GateWidth / 2f, opening = 372;
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Rounded(middle - 640, 60, middle - opening, 1260, 10), Stone, 18, 0.7f);
            for (var y = 200; y < 1130; y += 155)
                canvas.Clay(Brush.Rounded(middle - 560, y, middle - opening - 24, y + 140, 18), Sand, 10, 0.6f);
            canvas.Clay(Brush.Rounded(middle - 640, 1130, middle - opening + 14, 1262, 16), Sand, 14, 0.7f);
        }, middle);
        canvas.Clay(Brush.Rounded(-30, 20, GateWidth + 30, 136, 16), Sand, 16, 0.7f);
        for (var x = 0; x <= 6; x++)
            canvas.Clay(Brush.Polygon(middle + (x - 3) * 150, 78, 34, 4), x % 2 == 0 ? Turquoise : (Color)Gold, 8, 0.6f);
        canvas.Clay(Brush.Rounded(-30, 1248, GateWidth + 30, 1304, 12), Stone, 12, 0.7f);
        canvas.Clay(Brush.Rounded(-30, 1296, GateWidth + 30, 1360, 12), Sand, 12, 0.7f);
    }, sharpest: 1);

    public static Picture Treasury => Look.Paint("treasury", DoorWidth * 2, DoorHeight, canvas =>
    {
        using (var dark = Brush.Vertical(0, DoorHeight, 0x4A2F6E, 0x7A4A86, 0xC9803F))
            canvas.DrawRect(0, 0, DoorWidth * 2, DoorHeight, dark);
        canvas.Glow(DoorWidth, 760, 360, 420, 0xB0FFE9A0);
        var random = new Random(4);
        for (var i = 0; i < 90; i++)
            canvas.Clay(Brush.Oval(random.Next(DoorWidth * 2), 1000 + random.Next(110), 34, 26), i % 3 == 0 ? 0xFFDC6Eu : Gold, 6);
    }, sharpest: 1);
}
