using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

static class WardrobeArt
{
    public const int Height = 2400;

    /// <summary>A dressing tent with a lit mirror, on top of a tall cupboard. Its floor is 1,300 below its tip.</summary>
    public static Picture Tent => Look.Paint("dressing tent", 1080, Height, canvas =>
    {
        using (var wall = Brush.Radial(540, 900, 640, 0xFFF1CF, 0xFFD3A0, 0xF2A58A))
            canvas.DrawRect(0, 480, 1080, 760, wall);
        Mirror(canvas);
        using (var floor = Brush.Vertical(1140, 1290, 0xD9925B, 0xF0B57A))
            canvas.DrawRect(0, 1140, 1080, 150, floor);
        canvas.Clay(Brush.Oval(540, 1214, 270, 54), 0x2CC2B4, 10);
        canvas.Line("M320 1212A220 38 0 1 0 760 1212A220 38 0 1 0 320 1212", 5, 0xA8F5E6);
        canvas.BothSides(() => Curtain(canvas), 540);
        Roof(canvas);
        using (var cupboard = Brush.Vertical(1280, Height, 0x7A55CC, 0x3D2C8E))
            canvas.DrawRect(0, 1280, 1080, Height - 1280, cupboard);
        canvas.Clay(Brush.Rounded(-30, 1268, 1110, 1304, 14), 0xFFC93D, 6);
    });

    /// <summary>The tent's roof seen from above.</summary>
    public static Picture Parasol => Look.Paint("tent from above", 1200, 1200, canvas =>
    {
        const int stripes = 20;
        for (var stripe = 0; stripe < stripes; stripe++)
        {
            canvas.Clay(Brush.Path("M600 600L511 46Q600 -30 689 46Z"), StripeColor(stripe), 6);
            canvas.RotateDegrees(360f / stripes, 600, 600);
        }
    });

    private static Color StripeColor(int stripe) => stripe % 2 == 0 ? 0x2CC2B4u : 0xFFF6E6u;

    private static void Mirror(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(270, 630, 810, 1400, 270), 0xFFC24D, 10);
        using (var glass = Brush.Vertical(670, 1140, 0xEAFBFF, 0xA9DFF7))
            canvas.DrawRoundRect(312, 672, 456, 700, 228, 228, glass);
        canvas.Line("M370 860L470 750M366 930L540 738", 16, 0x90FFFFFF);
        for (var bulb = -5; bulb <= 5; bulb++)
        {
            var (sin, cos) = MathF.SinCos(Math.Clamp(bulb, -4, 4) * MathF.PI / 8);
            var (x, y) = (540 + 249 * sin, 900 - 249 * cos + (Math.Abs(bulb) == 5 ? 120 : 0));
            canvas.Glow(x, y, 46, 46, 0xFFF6C0);
            canvas.Clay(Brush.Oval(x, y, 14, 14), 0xFFFFFF, 2);
        }
    }

    private static void Curtain(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M-30 480H250Q230 780 84 930Q150 1080 140 1236Q60 1256 -30 1236Z"), 0xF0568C, 18);
        canvas.Line("M170 560Q150 780 56 916M80 560Q76 760 26 910M50 970Q86 1100 76 1220", 8, 0x40801040);
        canvas.Limb("M-10 950Q44 956 88 928", 22, 0xFFC93D);
    }

    private static void Roof(SKCanvas canvas)
    {
        canvas.Limb("M540 200V70", 12, 0xFFE9C2);
        canvas.Clay(Brush.Polygon(540, 66, 60, 5, 0.55f), 0xFFD23F);
        for (var (stripe, left) = (0, -90); stripe < 9; stripe++, left += 140)
        {
            var bend = 540 + (left - 540) * 0.55f;
            var drawing = $"M540 170Q{bend:0} 400 {left} 500V540A70 56 0 0 0 {left + 140} 540V500Q{bend + 77:0} 400 540 170Z";
            canvas.Clay(Brush.Path(drawing), StripeColor(stripe), 8);
        }
    }
}
