using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Contract.Strokes.ShipStrokes;

namespace Tolvik.Screens.Hub;

public static partial class ShipArt
{
    /// <summary>Where the middle of a gate lies in the gangway's wall, from the stage's middle with y up.</summary>
    public const float GateY = 220;

    /// <summary>The wall around a gate that is seen from near. It fills the stage.</summary>
    public static Picture Gangway => Look.Paint("gangway", 1080, 1920, c =>
    {
        const float lintel = 960 - GateY - 270, sill = 960 - GateY + 270, deck = 1690;
        c.Pane(0, 0, 1080, deck, 0xFFD9B0, 0xFFF0DC, 0);
        for (var x = 0; x < 1080; x += 180)
            c.Line($"M{x} 0V{deck}", 4, Orange.WithAlpha(0.2f));
        c.Limb("M-20 330H70Q110 330 110 370V480M1100 270H1010Q970 270 970 310V480", 30, Steel);
        Window(c, 220, 196, 860, 384, 94);
        c.Ball(400, 296, 56, Violet);
        c.Line("M338 296Q290 330 400 318T462 282", 9, Gold);
        c.Pane(0, lintel, 1080, sill, Iron, Ink, 0);
        c.Pane(0, sill, 1080, sill + 110, 0x502A2A5A, Ink.WithAlpha(0), 0);
        Beam(c, lintel - 22);
        Beam(c, sill + 22);

        c.Pane(0, 1500, 1080, deck, Orange.Shade(0.45f), Orange.Shade(0.25f), 0);
        c.Line("M0 1500H1080", 10, Snow);
        c.Pane(0, deck, 1080, 1920, 0x7882C0, 0xA4AEDC, 0);
        for (var x = -540; x <= 540; x += 135)
            c.Line($"M{540 + x} {deck}L{540 + x * 1.4f} 1920", 4, 0x282A2A5A);
        c.Pane(0, deck, 1080, deck + 30, 0x502A2A5A, Ink.WithAlpha(0), 0);
        Boiler(c, 830, 1790);
    }, sharpest: 0.8f);

    private static void Beam(SKCanvas c, float y)
    {
        c.Block(-30, y - 26, 1110, y + 26, Gold, 8);
        for (var x = 60; x < 1080; x += 120)
            c.Ball(x, y, 9, Snow);
    }

    private static void Boiler(SKCanvas c, float x, float ground)
    {
        c.Shadow(x, ground, 340);
        c.Limb($"M{x + 100} {ground - 190}H1100M{x} {ground - 280}V{ground - 310}Q{x} {ground - 340} {x + 30} {ground - 340}H1100", 30, Steel);
        c.Block(x - 130, ground - 290, x + 130, ground, Teal.Shade(0.3f), 60);
        c.Ball(x, ground - 175, 64, Snow);
        c.Line($"M{x} {ground - 175}l28-30", 9, Red);
        c.Ball(x, ground - 175, 11, Iron);
        c.Lamps(x, ground - 62, 58, 15);
    }
}
