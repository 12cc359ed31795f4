using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Screens.Hub;

/// <summary>The ship from outside, and its machines.</summary>
public static partial class ShipArt
{
    /// <summary>The states of a gift box.</summary>
    public const string BoxAppears = "Appearing_Scale_Anim", BoxOpens = "GiftBox_OpenBox";

    public const int HullWidth = 850, HullHeight = ShipItems.Floors * RoomHeight + 70;

    [SameForAllGames]
    public static readonly IReadOnlyList<Color> CapsuleColors = [Pink, Gold, Teal, Violet, Orange, Blue, Green];

    /// <summary>The wall around all floors; behind them lies a shaft.</summary>
    public static Picture Hull => Look.Paint("hull", HullWidth, HullHeight, c =>
    {
        c.Clay(Brush.Rounded(0, 0, HullWidth, HullHeight, 50), Snow, 16);
        c.Pane(40, 30, HullWidth - 40, HullHeight - 30, 0x33469C, 0x1E2A6E, 24);
        for (var y = 80; y < HullHeight - 40; y += RoomHeight / 4)
        {
            c.Line($"M70 {y}H{HullWidth - 70}", 4, 0x18FFFFFF);
            c.BothSides(() => c.Ball(21, y, 7, Steel), HullWidth / 2f);
        }
    }, sharpest: 0.8f);

    /// <summary>With the cockpit's window around (425, 290).</summary>
    public static Picture Nose => Look.Paint("nose", HullWidth, 500, c =>
    {
        c.Clay(Brush.Path("M6 490C30 250 250 60 425 6C600 60 820 250 844 490Z"), Red, 30);
        c.Shine(250, 200, 150, 36, 0.5f, -46);
        c.Block(0, 456, HullWidth, 500, Gold, 22);
        c.Ball(425, 290, 156, Snow);
        c.Pane(295, 160, 555, 420, 0x7DDFFF, 0xE0F8FF, 130);
        c.BothSides(() => c.Star(190, 380, 44, Gold), 425);
    }, sharpest: 0.8f);

    /// <summary>Lies over the pilot, who sits behind its desk.</summary>
    public static Picture Cockpit => Look.Paint("cockpit", 312, 312, c =>
    {
        c.Solid("M44 232H268A136 136 0 0 1 44 232Z", Iron);
        c.Lamps(156, 256, 44, 11);
        c.Glass(24, 24, 288, 288, 132);
    });

    /// <summary>Fins and engines; the hull ends at y 430.</summary>
    public static Picture Tail => Look.Paint("tail", 1240, 620, c =>
    {
        c.BothSides(() =>
        {
            c.Clay(Brush.Path("M230 10C60 120 0 330 20 590Q40 620 66 590C100 500 160 440 240 420Z"), Red, 22);
            c.Solid("M330 470H450L480 560H300Z", Iron);
        }, 620);
        c.Solid("M540 470H700L740 590H500Z", Iron);
        c.Block(240, 400, 1000, 490, Gold, 36);
    }, sharpest: 0.8f);

    public static Picture Wheel(float size) => Look.Paint("gate wheel", size, size, c =>
    {
        c.Scale(size / 200);
        c.Limb("M100 16V184M27 58L173 142M27 142L173 58", 17, Steel);
        c.Limb("M100 34A66 66 0 1 0 100.1 34", 23, Red);
        c.Ball(100, 100, 28, Gold);
        c.Ball(100, 22, 20, Gold);
    });

    /// <summary>The left half of a floor's gate.</summary>
    public static Picture Door(int floor) => Look.Paint($"door {floor}", RoomWidth / 2, RoomHeight, c =>
    {
        c.Block(0, 0, RoomWidth / 2, RoomHeight, 0x8E9AD0, 10);
        c.Block(88, 34, 244, RoomHeight - 70, Accent(floor), 26);
        for (var y = 54; y < RoomHeight - 70; y += 42)
            c.Line($"M24 {y}H60", 12, Iron);
        c.Ball(RoomWidth / 2f, RoomHeight / 2f, 126, Iron);
        c.Pane(10, RoomHeight - 48, 270, RoomHeight - 22, Gold, Gold, 6);
        for (var x = 26; x < 250; x += 44)
            c.Line($"M{x} {RoomHeight - 27}l16-16", 10, Ink);
    });

    public static Picture GiftBox(float size) => Look.Paint("gift box", size, size, c =>
    {
        c.Scale(size / 200);
        c.Shadow(100, 190, 190);
        c.Block(28, 84, 172, 192, Violet);
        c.Block(84, 84, 116, 192, Gold, 4);
    });

    /// <summary>On the same field as its box.</summary>
    public static Picture GiftLid(float size) => Look.Paint("gift lid", size, size, c =>
    {
        c.Scale(size / 200);
        c.BothSides(() => c.Limb("M100 60C60 0 24 44 100 60", 15, Gold), 100);
        c.Block(16, 58, 184, 98, Pink);
        c.Block(82, 54, 118, 100, Gold, 6);
    });

    /// <summary>A prize that isn't won yet. Its light parts let more through, so that it can be told in a single dark colour.</summary>
    public static Picture Silhouette(Picture prize) => Look.Paint(prize.Name + " in the dark", prize.Width, prize.Height, c =>
    {
        using var shade = new SkiaSharp.SKPaint
        {
            ColorFilter = SkiaSharp.SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, -0.2f, -0.4f, -0.1f, 1, 0]),
        };
        c.SaveLayer(shade);
        prize.Paint(c);
        c.Restore();
    });

    public static Picture Capsule(float size) => Look.Paint("capsule", size, size, c => Capsule(c, size / 2, size / 2, size / 2, Pink, -20));

    /// <summary>The upper half of a capsule, on the field of a whole one.</summary>
    public static Picture CapsuleHalf(float size, Color color) => Look.Paint($"capsule half {color}", size, size, c =>
    {
        c.Scale(size / 128);
        c.Solid("M1 65A63 63 0 0 1 127 65Z", color);
        c.Shine(42, 30, 32, 15);
    });

    /// <summary>Its handle belongs at (380, 900), its price at (380, 660).</summary>
    public static Picture Machine => Look.Paint("capsule machine", 760, 1260, c =>
    {
        MachineBack.Paint(c);
        foreach (var (row, count) in new[] { 3, 4, 4, 3 }.Index())
            for (var i = 0; i < count; i++)
            {
                var (x, y) = (373 + (i - (count - 1) / 2f) * 130 + row % 2 * 14, 222 + row * 106 + i % 2 * 14);
                Capsule(c, x, y, 64, CapsuleColors[(row * 3 + i) % CapsuleColors.Count], i * 67 + row * 41);
            }
        MachineFront.Paint(c);
    });

    /// <summary>What lies behind the capsules, on the upper part of the machine's field.</summary>
    public static Picture MachineBack =>
        Look.Paint("capsule machine's back", 760, 640, c => c.Pane(70, 50, 690, 640, 0xE0F8FF, 0x8FD0FF, 290), sharpest: 0.8f);

    public static Picture MachineFront => Look.Paint("capsule machine's front", 760, 1260, c =>
    {
        c.Glass(70, 50, 690, 640, 290);
        c.Solid("M230 90Q240 6 380 6Q520 6 530 90Z", Red);
        c.Clay(Brush.Path("M130 590H630L700 1200H60Z"), Red, 26);
        c.Block(90, 560, 670, 612, Gold, 26);
        c.Block(30, 1180, 730, 1254, Gold, 34);
        c.Ball(380, 920, 200, Snow);
        c.Block(290, 1126, 470, 1200, Ink, 30);
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture Lamp => Look.Paint("machine lamp", 64, 64, c => c.Ball(32, 32, 30, Snow));

    public static Picture Handle(float size) => Look.Paint("capsule handle", size, size, c =>
    {
        c.Scale(size / 200);
        c.Ball(100, 100, 96, Gold);
        c.Block(80, 14, 120, 186, Blue, 20);
        c.Ball(100, 36, 24, Red);
    });

    private static void Capsule(SkiaSharp.SKCanvas c, float x, float y, float radius, Color color, float turned)
    {
        c.Save();
        c.RotateDegrees(turned, x, y);
        c.Ball(x, y, radius, Snow);
        c.Solid($"M{x - radius} {y}A{radius} {radius} 0 0 1 {x + radius} {y}Z", color);
        c.Restore();
        c.Shine(x - radius * 0.35f, y - radius * 0.5f, radius * 0.5f, radius * 0.24f);
    }
}
