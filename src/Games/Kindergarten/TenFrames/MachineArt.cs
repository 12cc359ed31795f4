using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>The hatching machine, and where its parts stand on the stage.</summary>
static class MachineArt
{
    public const int FrameX = 336, DisplayY = 490, GaugeY = 330, EggY = -50, NestY = -196;

    /// <summary>Heights of rack and counter, from the middle of a frame's cells.</summary>
    public const int RackY = -75, CounterY = -450;

    private const string Glass = "M-150 200V-170Q-150-280-60-280H60Q150-280 150-170V200Z";

    private static readonly Color Body = 0x3E8DF0, Trim = 0xFF7FAE, Brass = 0xFFC94A, Enamel = 0xF4F2FF;

    /// <summary>A bare laboratory: the machine would hide its shelves.</summary>
    public static Place Room => new("hatchery", 3, land =>
    {
        land.Wall();
        land.Joints(120, 120);
        land.Wainscot(150, 0xE0F4FA);
        land.Chequers(0xFFE3B0, 0x60FFFFFF);
        land.Corners(() => land.Put(0, 0, 1.5f, land.Flask), () => land.Put(0, 0, 1.3f, land.Flask));
    });

    /// <summary>All that stands behind the display, the frames and the egg.</summary>
    public static Picture Cabinet => AroundTheMiddle("hatching machine", 1080, 1220, canvas =>
    {
        canvas.Shadow(0, 340, 520);
        canvas.BothSides(() => PaintWing(canvas), middle: 0);
        Flask(canvas, -438, 0xFF8AC0);
        Flask(canvas, 438, 0xFFC94A);
        canvas.Clay(Brush.Rounded(-60, -420, 60, -360, 10), Brass);
        canvas.Clay(Brush.Rounded(-346, -DisplayY - 106, 346, -DisplayY + 100, 76), Body, 14);
        using (var screen = Brush.Fill(Tint.Night.Upper))
            canvas.DrawRoundRect(-312, -DisplayY - 80, 624, 160, 54, 54, screen);
        PaintGlass(canvas);
    });

    /// <summary>On the front of the glass.</summary>
    public static Picture Gleam => AroundTheMiddle("incubator gleam", 300, 520, canvas =>
    {
        using var gleam = Brush.Stroke(0xA0FFFFFF, 16);
        canvas.Draw("M-80-240Q-120-226-120-160V-60M-120-24V-16", gleam);
    });

    /// <summary>Ten dark places, and a window for their count.</summary>
    public static Picture Rack => AroundTheMiddle("cell rack", 340, 930, canvas =>
    {
        canvas.Translate(0, RackY);
        canvas.Clay(Brush.Rounded(-128, 340, 128, 534, 56), Body, 12);
        using (var window = Brush.Fill(Color.White))
            canvas.DrawRoundRect(-104, -CounterY - 60, 208, 120, 40, 40, window);
        canvas.Clay(Brush.Rounded(-166, -384, 166, 386, 46), Enamel, 10);
        using var dark = Brush.Vertical(-360, 360, 0x2C2F78, 0x45409E);
        using var hollow = Brush.Fill(0x50120F45);
        using var ring = Brush.Stroke(0x8C94F0, 5);
        foreach (var place in TenFrame.Layout.Cells.Select(cell => TenFrame.Layout.PlaceOf(cell)))
        {
            canvas.DrawRoundRect(place.X - 69, place.Y - 69, 138, 138, 26, 26, dark);
            canvas.DrawCircle(place.X, place.Y, 48, hollow);
            canvas.DrawCircle(place.X, place.Y, 48, ring);
        }
    });

    /// <summary>A plain face for a number.</summary>
    public static Picture Display(int width) => Look.Paint("machine display", width, 170, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, width - 2, 168, 58), Brass, 6);
        using var face = Brush.Vertical(12, 158, 0xFFFFFF, 0xFFF6E0);
        canvas.DrawRoundRect(12, 11, width - 24, 146, 48, 48, face);
    });

    /// <summary>Paints from the picture's middle, with y down.</summary>
    private static Picture AroundTheMiddle(string name, int width, int height, Action<SKCanvas> paint) =>
        Look.Paint(name, width, height, canvas =>
        {
            canvas.Translate(width / 2f, height / 2f);
            paint(canvas);
        });

    /// <summary>What carries the left frame and joins it to the glass.</summary>
    private static void PaintWing(SKCanvas canvas)
    {
        canvas.Shadow(-FrameX, 584, 400);
        canvas.Clay(Brush.Rounded(-FrameX - 160, 520, -FrameX + 160, 590, 32), Trim);
        canvas.Limb("M-220-330H-80M-220 262H-80", 40, Brass);
        canvas.Limb($"M{-FrameX + 70} -420V-360", 44, Brass);
    }

    private static void PaintGlass(SKCanvas canvas)
    {
        using var water = Brush.Vertical(-280, 200, 0xB8F6F4, 0x4FCFE0, 0x2B9FD8);
        canvas.Draw(Glass, water);
        canvas.Glow(0, 70, 150, 190, 0xA0FFFFFF);
        using var bubble = Brush.Stroke(0x90FFFFFF, 4);
        foreach (var (x, y, radius) in new[] { (96, -170, 16), (62, -214, 9), (112, -104, 8), (-52, -176, 11), (122, -40, 11) })
            canvas.DrawCircle(x, y, radius, bubble);
        using var rim = Brush.Stroke(0xF0FBFF, 10);
        canvas.Draw(Glass, rim);
        canvas.Clay(Brush.Path("M-134-256Q-134-396 0-396Q134-396 134-256Z"), Body, 12);
        canvas.Clay(Brush.Rounded(-146, -274, 146, -244, 15), Trim);
        canvas.Clay(Brush.Oval(0, -GaugeY, 36, 36), Brass);
        canvas.Shine(-12, -GaugeY - 16, 22, 10);
        canvas.Clay(Brush.Path("M-136 210H136L160 320Q160 344 134 344H-134Q-160 344-160 320Z"), Body, 14);
        canvas.Clay(Brush.Rounded(-162, 184, 162, 232, 24), Trim);
        foreach (var (x, color) in new (float, Color)[] { (-70, 0x7DDFFF), (0, Brass), (70, 0xFF9CC4) })
            canvas.Clay(Brush.Rounded(x - 24, 254, x + 24, 274, 10), color);
    }

    private static void Flask(SKCanvas canvas, float x, Color juice)
    {
        canvas.Clay(Brush.Path($"M{x - 18} -548h36v58l44 84q10 26-18 26h-88q-28 0-18-26l44-84Z"), 0xF0FAFF, 6);
        canvas.Clay(Brush.Path($"M{x - 27} -462h54l28 56q6 18-12 18h-86q-18 0-12-18Z"), juice, 6);
        canvas.Clay(Brush.Rounded(x - 26, -560, x + 26, -540, 10), Enamel);
        canvas.Shine(x - 22, -432, 26, 9, turned: -62);
    }
}
