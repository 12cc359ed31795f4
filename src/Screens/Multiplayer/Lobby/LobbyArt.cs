using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Multiplayer;

static class LobbyArt
{
    /// <summary>Where the Zivorero's feet stand on the pad, counted from the stage's middle.</summary>
    public const int PadY = -270;

    private const int Wide = 1080, High = 1920, Horizon = 1130, Pad = High / 2 - PadY;

    private static readonly Color Steel = 0xC6CFF0, Red = 0xF0565E, Lamplight = 0xFFF2B0;

    /// <summary>Between two towers, in searchlights. Before dawn, or in the warm evening of the station's moon.</summary>
    public static Picture LaunchPad(bool isOnMoon) => Look.Paint(isOnMoon ? "moon's launch pad" : "launch pad", Wide, High, canvas =>
    {
        Color[] sky = isOnMoon ? [0x2A1458, 0x6A2C92, 0xD8568E, 0xFFB27A] : [0x10124A, 0x26379C, 0x3F74D4, 0x9FD8F2];
        using (var air = Vertical(0, Horizon + 60, sky))
            canvas.DrawRect(0, 0, Wide, Horizon + 60, air);
        var dice = new Random(11);
        for (var star = 0; star < 110; star++)
        {
            var (x, y, size) = (dice.Next(Wide), dice.Next(760), 1 + dice.NextSingle() * dice.NextSingle() * 4);
            canvas.Flat(Oval(x, y, size, size), new Color(1, 1, 1, 0.9f * (1 - y / 900f)));
        }

        canvas.Clay(Oval(860, 330, 76, 76), isOnMoon ? 0x7BD0F0u : 0xFFB25Eu, 12);
        canvas.Line("M764 352C700 420 850 420 930 340S1010 240 940 270", 11, isOnMoon ? 0xD0F6FFu : 0xFFE79Au);
        canvas.Clay(Oval(200, 470, 30, 30), isOnMoon ? 0xFFD27Au : 0xB79CFFu, 6);
        canvas.BothSides(() =>
        {
            using var beam = Vertical(120, Horizon, 0x01FFFFFF, 0x48FFF6D0);
            canvas.Draw($"M250 {Horizon}L560 120H800L300 {Horizon}Z", beam);
        }, Wide / 2f);

        using (var hills = Vertical(Horizon - 160, Horizon + 80, isOnMoon ? [0xB06AC0, 0x8A4AA8] : [0x5C86D8, 0x4566C0]))
            canvas.Draw($"M0 {Horizon - 60}Q170 {Horizon - 190} 330 {Horizon - 50}T640 {Horizon - 80}T900 {Horizon - 70}T1080 {Horizon - 110}V{Horizon + 90}H0Z", hills);
        using (var ground = Vertical(Horizon, High, isOnMoon ? [0xFFD9B8, 0xD99AC0, 0x6A4396] : [0xCFE2FF, 0x8C9BE8, 0x3B3F98]))
            canvas.Draw($"M0 {Horizon + 20}Q540 {Horizon - 30} 1080 {Horizon + 20}V{High}H0Z", ground);
        foreach (var (x, y, size) in new[] { (90, 1330, 70), (985, 1395, 90), (170, 1560, 54), (900, 1640, 64), (60, 1790, 90), (1010, 1830, 70) })
        {
            canvas.Flat(Oval(x, y, size, size * 0.3f), 0x28241470);
            canvas.Flat(Oval(x, y + size * 0.07f, size * 0.84f, size * 0.22f), 0x38FFFFFF);
        }

        canvas.BothSides(() => Tower(canvas), Wide / 2f);
        PaintPad(canvas);
    }, sharpest: 1);

    /// <summary>Half of it is red and half is blue, as the teams are.</summary>
    public static Picture TeamFlag(float size) => Look.Paint("team flag", size, size, canvas =>
    {
        canvas.Scale(size / 100);
        canvas.Limb("M22 94V12", 8, 0xFFE2A0);
        canvas.Clay(Path("M26 14Q46 4 62 14T94 14V38Q78 48 62 38T26 38Z"), 0xFF5A5F, 5);
        canvas.Clay(Path("M26 38Q46 28 62 38T94 38V62Q78 72 62 62T26 62Z"), 0x3E9BFF, 5);
        canvas.Clay(Oval(22, 10, 7, 7), 0xFFD23F, 3);
    });

    /// <summary>What a portrait stands in front of.</summary>
    public static Picture Medallion(Tint tint, float size) => Look.Paint($"{tint.Name} medallion", size, size, canvas =>
    {
        var half = size / 2;
        canvas.Clay(Oval(half, half, half - 2, half - 2), tint.Lower, 14);
        using var inside = Radial(half, half * 0.8f, half, tint.Upper.Shade(0.5f), tint.Upper, tint.Lower);
        canvas.DrawCircle(half, half, half * 0.86f, inside);
    });

    private static void Tower(SKCanvas canvas)
    {
        const int left = 26, right = 150, top = 520, foot = Pad + 20;
        for (var y = top; y < foot - 60; y += 124)
            canvas.Line($"M{left} {y}L{right} {y + 124}M{right} {y}L{left} {y + 124}", 10, 0x8A94D0);
        foreach (var x in (int[])[left, right])
            canvas.Limb($"M{x} {top - 10}V{foot}", 24, Red);
        for (var y = top; y < foot; y += 248)
            canvas.Limb($"M{left - 16} {y}H{right + 16}", 20, Steel);
        foreach (var y in (int[])[700, 980])
        {
            canvas.Limb($"M{right} {y}H{right + 92}", 26, Steel);
            canvas.Clay(Rounded(right + 78, y - 30, right + 112, y + 30, 10), 0xFFC93D, 6);
        }

        canvas.Limb($"M{(left + right) / 2} {top}V{top - 110}", 12, Steel);
        Lamp(canvas, (left + right) / 2f, top - 120, 17);
        foreach (var y in (int[])[top, top + 248, top + 496])
            Lamp(canvas, right + 22, y, 9);
    }

    private static void Flat(this SKCanvas canvas, SKPath shape, Color color)
    {
        using (shape)
        using (var paint = Fill(color))
            canvas.DrawPath(shape, paint);
    }

    private static void Lamp(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Glow(x, y, radius * 4, radius * 4, 0xC0FFE890);
        canvas.Flat(Oval(x, y, radius, radius), Lamplight);
    }

    /// <summary>A drum with warning stripes; on its top a ring of light.</summary>
    private static void PaintPad(SKCanvas canvas)
    {
        const int middle = Wide / 2, across = 400, along = 92, drum = 64;
        canvas.Glow(middle, Pad + drum + 20, across * 1.15f, along * 1.3f, 0x90201050);
        canvas.Save();
        using (var side = Path($"M{middle - across} {Pad}A{across} {along} 0 0 0 {middle + across} {Pad}V{Pad + drum}A{across} {along} 0 0 1 {middle - across} {Pad + drum}Z"))
        {
            canvas.ClipPath(side, antialias: true);
            using (var yellow = Vertical(Pad, Pad + along + drum, 0xFFD84A, 0xF0A02A))
                canvas.DrawPath(side, yellow);
            for (var x = middle - across - 120; x < middle + across; x += 108)
                canvas.Flat(Path($"M{x} {Pad + along + drum}l90-{along + drum}h54l-90 {along + drum}Z"), 0x3A3478);
        }

        canvas.Restore();
        canvas.Clay(Oval(middle, Pad, across, along), Steel, 12);
        canvas.Flat(Oval(middle, Pad, across * 0.86f, along * 0.84f), 0x5B64B8);
        canvas.Flat(Oval(middle, Pad, across * 0.82f, along * 0.79f), 0x8FF0E0);
        canvas.Flat(Oval(middle, Pad, across * 0.76f, along * 0.72f), 0x5B64B8);
        canvas.Glow(middle, Pad, across * 0.6f, along * 0.5f, 0x90C8FFF4);
    }
}
