using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>Machines, vehicles and the road.</summary>
static class TenthsArt
{
    public const int MachineWidth = 690, MachineHeight = 860, GaugeWidth = 130, GaugeHeight = 520, VehicleWidth = 520, VehicleHeight = 330;

    private const uint Deep = 0x2B2F6E, Brass = 0xFFC34D, Glass = 0xC9F1FF;

    public static Cast.Creature Inventor => Animals.Cat.Wearing(Hat.Builder);

    public static Cast.Creature Driver => Animals.Dog.Wearing(Hat.Cap);

    public static Picture Machine => Look.Paint("charge machine", MachineWidth, MachineHeight, canvas =>
    {
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(70, MachineHeight - 70, 210, MachineHeight - 4, 22), 0x8D93B8), MachineWidth / 2f);
        canvas.Clay(Brush.Rounded(6, 30, MachineWidth - 6, MachineHeight - 40, 80), 0x3F8DE0, 20);
        canvas.Clay(Brush.Rounded(50, 4, MachineWidth - 50, 64, 30), Brass, 8);
        canvas.BothSides(() =>
        {
            foreach (var y in new[] { 110, MachineHeight - 90 })
                canvas.Clay(Brush.Oval(44, y, 13, 13), Brass, 4);
        }, MachineWidth / 2f);
    });

    /// <summary>A vehicle seen from the front.</summary>
    public static Picture Front(Tint tint) => Look.Paint($"{tint.Name} front", MachineWidth, MachineHeight, canvas =>
    {
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(46, MachineHeight - 190, 190, MachineHeight - 4, 40), Deep), MachineWidth / 2f);
        canvas.Clay(Brush.Rounded(6, 20, MachineWidth - 6, MachineHeight - 60, 110), tint.Lower, 20);
        for (var y = 66; y < 160; y += 34)
            canvas.Clay(Brush.Rounded(230, y, MachineWidth - 230, y + 18, 9), Deep, 4);
        canvas.Clay(Brush.Rounded(20, MachineHeight - 92, MachineWidth - 20, MachineHeight - 36, 28), 0xDDE3FF, 8);
    });

    public static Picture Headlight => Look.Paint("headlight", 150, 150, canvas =>
    {
        canvas.Clay(Brush.Oval(75, 75, 72, 72), 0xDDE3FF, 8);
        canvas.Clay(Brush.Oval(75, 75, 52, 52), 0xFFF3B0, 8);
    });

    /// <summary>Ten strong lines and the ones between, over the charge.</summary>
    public static Picture Gauge => Look.Paint("charge gauge", GaugeWidth, GaugeHeight, canvas =>
    {
        using var strong = Brush.Stroke(Color.White, 7);
        using var fine = Brush.Stroke(Color.White.WithAlpha(0.55f), 3);
        for (var half = 1; half < 20; half++)
        {
            var (isTenth, y) = (half % 2 == 0, GaugeHeight * half / 20f);
            canvas.DrawLine(GaugeWidth * (isTenth ? 0.45f : 0.7f), y, GaugeWidth, y, isTenth ? strong : fine);
        }
    });

    public static Picture Bench => Look.Paint("lamp bench", 1010, 640, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 60, 1004, 634, 80), 0x3F8DE0, 20);
        canvas.Clay(Brush.Rounded(360, 20, 650, 90, 30), Brass, 8);
    });

    /// <summary>Both are open above: whoever drives looks out over the body.</summary>
    public static Picture Car => Vehicle("car", canvas =>
    {
        canvas.Limb("M352 170L312 66", 16, 0xDDE3FF);
        canvas.Clay(Brush.Rounded(14, 150, 508, 284, 54), 0xFF6F61, 18);
        canvas.Clay(Brush.Rounded(40, 196, 480, 212, 8), 0xFFF3D6, 4);
    });

    public static Picture Bus => Vehicle("bus", canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 66, 510, 284, 46), 0xFFB52E, 18);
        canvas.Clay(Brush.Rounded(30, 206, 490, 222, 8), 0xFFF3D6, 4);
        for (var x = 46; x < 400; x += 112)
            canvas.Clay(Brush.Rounded(x, 100, x + 92, 186, 18), Glass, 6);
    });

    public static Picture Road => Look.Paint("road", 1100, 230, canvas =>
    {
        canvas.DrawColor(0xFFF4F5FF);
        using var ground = Brush.Fill(0x6A6F9C);
        canvas.DrawRect(0, 12, 1100, 206, ground);
    });

    /// <summary>The line in the middle, which passes by.</summary>
    public static Picture Dashes => Look.Paint("road dashes", 360, 18, canvas =>
    {
        using var line = Brush.Fill(0xF4F5FF);
        canvas.DrawRoundRect(new SKRect(90, 0, 270, 18), 9, 9, line);
    });

    public static Picture Crane => Look.Paint("crane", 560, 1300, canvas =>
    {
        canvas.Limb("M280 0V1010", 20, 0x8D93B8);
        canvas.Limb("M280 1010L70 1120V1230M280 1010L490 1120V1230", 26, Brass);
        canvas.Clay(Brush.Rounded(220, 960, 340, 1050, 26), 0xFF932A, 10);
    });

    /// <summary>What passes by behind the road.</summary>
    public static Picture Hedge => Look.Paint("road hedge", 900, 240, canvas =>
    {
        foreach (var (x, size) in new[] { (120f, 80f), (250, 56), (560, 92), (700, 60) })
        {
            canvas.Limb($"M{x} 236V{200 - size}", 20, 0xB07A4C);
            canvas.Clay(Brush.Oval(x, 200 - size, size, size), 0x9DBB6A, strength: 0.5f);
        }
    });

    /// <summary>Seen from the side, driving to the right.</summary>
    private static Picture Vehicle(string name, Action<SKCanvas> paintBody) =>
        Look.Paint($"test {name}", VehicleWidth, VehicleHeight, canvas =>
        {
            paintBody(canvas);
            canvas.Clay(Brush.Oval(490, 240, 16, 22), 0xFFF8C0, 4);
            foreach (var x in new[] { 124, 396 })
            {
                canvas.Clay(Brush.Oval(x, 272, 56, 56), Deep, 10);
                canvas.Clay(Brush.Oval(x, 272, 24, 24), 0xDDE3FF, 5);
            }
        });
}
