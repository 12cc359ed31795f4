using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Screens.Hub;

// The four rooms, and where their items stand. Floors count from 1.
public static partial class ShipArt
{
    public const int RoomWidth = 760, RoomHeight = 310;

    private const float Skirting = 232;

    /// <summary>The middle and the size of a slot's items, from the room's middle with y up. A lower slot stands in front.</summary>
    public static (float X, float Y, int Size) Spot(int floor, int slot) => (floor, slot) switch
    {
        (1, 0) => (-70, -38, 210), (1, 1) => (-285, -28, 200), (1, 2) => (250, -4, 230), (1, _) => (75, 52, 136),
        (2, 0) => (-20, -38, 210), (2, 1) => (135, -68, 150), (2, 2) => (-250, 28, 140), (2, _) => (272, -2, 220),
        (3, 0) => (50, -48, 190), (3, 1) => (-105, 2, 240), (3, 2) => (255, -18, 220), (3, _) => (-292, 8, 200),
        (_, 0) => (75, -46, 196), (_, 1) => (-115, -30, 206), (_, 2) => (255, 0, 240), _ => (-280, -4, 210),
    };

    public static Color Accent(int floor) => floor switch { 1 => Orange, 2 => Teal, 3 => Blue, _ => Pink };

    /// <summary>Without its items: a cabin, a laboratory, a hangar, a diner.</summary>
    public static Picture Room(int floor) => Look.Paint($"ship room {floor}", RoomWidth, RoomHeight, c =>
    {
        var accent = Accent(floor);
        c.Pane(0, 0, RoomWidth, Skirting, accent.Shade(0.55f), accent.Shade(0.78f), 0);
        for (var x = 0; x < RoomWidth; x += 95)
            c.Line($"M{x} 0V{Skirting}", 3, accent.WithAlpha(0.2f));
        c.Pane(0, 176, RoomWidth, Skirting, accent.Shade(0.4f), accent.Shade(0.25f), 0);
        c.Line($"M0 176H{RoomWidth}", 6, Snow);
        Action<SKCanvas> furnish = floor switch { 1 => Cabin, 2 => Laboratory, 3 => Hangar, _ => Diner };
        furnish(c);
        c.Pane(0, 0, RoomWidth, 40, 0x502A2A5A, Ink.WithAlpha(0), 0);
        foreach (var x in (float[])[130, 380, 630])
        {
            c.Glow(x, 20, 120, 80, 0xC0FFF8D0);
            c.Block(x - 36, -10, x + 36, 20, 0xFFF4B8, 12);
        }
        c.Line($"M0 0H{RoomWidth}V{RoomHeight}H0Z", 14, Iron);
    });

    private static void Cabin(SKCanvas c)
    {
        Ground(c, Wood.Shade(0.2f));
        Window(c, 140, 48, 250, 158, 55);
        c.Ball(330, 276, 170, Teal.Shade(0.25f), 24);
        c.Line("M200 276a130 14 0 1 0 260 0a130 14 0 1 0 -260 0", 4, Snow);
    }

    private static void Laboratory(SKCanvas c)
    {
        Ground(c, 0xC0B0F0);
        c.Limb("M0 44H250Q270 44 270 24V0", 12, Steel);
        Window(c, 400, 44, 540, 144, 26);
        c.Block(50, 204, 210, 268, Snow, 8);
        c.Block(36, 190, 224, 208, Violet, 8);
        c.Line("M130 216V260M112 230v12M148 230v12", 4, Steel);
    }

    private static void Hangar(SKCanvas c)
    {
        Ground(c, 0x8E9AD0);
        Window(c, 170, 38, 500, 168, 30);
        c.Ball(275, 272, 130, Gold, 24);
        c.Ball(275, 270, 108, Iron, 16);
    }

    private static void Diner(SKCanvas c)
    {
        Ground(c, 0xFFF4E8);
        for (var i = 0; i < 48; i += 2)
        {
            var (x, y) = ((i % 16 + i / 16 % 2) * 48, Skirting + i / 16 * 26);
            c.Pane(x, y, x + 48, y + 26, 0x90F4566A, 0x90F4566A, 0);
        }
        Window(c, 316, 46, 424, 154, 54);
        foreach (var (i, color) in new[] { Gold, Teal, Red, Blue, Gold, Violet }.Index())
            c.Solid($"M{30 + i * 44} 24h38l-19 32Z", color);
    }

    private static void Ground(SKCanvas c, Color color)
    {
        c.Pane(0, Skirting, RoomWidth, RoomHeight, color.Shade(-0.1f), color.Shade(0.12f), 0);
        for (var x = -380; x <= 380; x += 76)
            c.Line($"M{380 + x} {Skirting}L{380 + x * 1.25f} {RoomHeight}", 2, 0x202A2A5A);
        c.Pane(0, Skirting, RoomWidth, Skirting + 16, 0x402A2A5A, Ink.WithAlpha(0), 0);
    }

    private static void Window(SKCanvas c, float left, float top, float right, float bottom, float round)
    {
        c.Block(left - 10, top - 10, right + 10, bottom + 10, Snow, round + 10);
        c.Pane(left, top, right, bottom, 0x1E2A6E, 0x4552E0, round);
        foreach (var (x, y, size) in new[] { (0.25f, 0.35f, 7f), (0.5f, 0.2f, 4f), (0.4f, 0.75f, 5f), (0.82f, 0.36f, 4f) })
            c.Star(float.Lerp(left, right, x), float.Lerp(top, bottom, y), size, Snow);
        c.Ball(float.Lerp(left, right, 0.7f), float.Lerp(top, bottom, 0.64f), 16, Orange);
    }
}
