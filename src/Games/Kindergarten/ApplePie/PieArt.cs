using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>Apples, their dish, and what comes of them.</summary>
static class PieArt
{
    public const int AppleSize = 200;

    private const int DishSize = 740, Middle = DishSize / 2, Crimps = 52;
    private static readonly Color Dough = 0xF9DDA4, Baked = 0xF5AE45, Burnt = 0x6A5048, Enamel = 0x2FB8B0;

    public static Picture Apple => Look.Paint("pie apple", AppleSize, AppleSize, PaintApple);

    public static Picture Highlight => Look.Paint("counted apple", 216, 216, canvas =>
        canvas.Clay(Brush.Oval(108, 110, 104, 104), 0xFFE04A, 8));

    public static Picture Puff => Look.Paint("apple puff", 240, 240, canvas =>
    {
        foreach (var (x, y) in Round(120, 70, 7))
            canvas.Clay(Brush.Oval(x, y, 42, 42), Color.White, strength: 0.4f);
    });

    /// <summary>Lined with raw pastry.</summary>
    public static Picture Dish => Look.Paint("pie dish", DishSize, DishSize, canvas =>
    {
        PaintTin(canvas);
        using var pastry = Brush.Radial(Middle, Middle + 22, 310, 0xFFF6DC, 0xFFF3D4, 0xFFF0CC, 0xFFEBC0, 0xE2B56C);
        canvas.DrawCircle(Middle, Middle, 300, pastry);
        PaintCrust(canvas, Dough);
    });

    /// <summary>Rolled out, to count apples on.</summary>
    public static Picture Pastry => Look.Paint("rolled pastry", 890, 490, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 886, 486, 80), Dough, 14);
        using var flour = Brush.Fill(0xFFF3D4);
        canvas.DrawRoundRect(26, 24, 838, 436, 62, 62, flour);
    });

    public static Picture Pie(bool isGood) => Look.Paint(isGood ? "golden pie" : "burnt pie", DishSize, DishSize, canvas =>
    {
        var crust = isGood ? Baked : Burnt;
        PaintTin(canvas);
        using var filling = isGood
            ? Brush.Radial(Middle, Middle, 300, 0xF2604A, 0xB92B30)
            : Brush.Radial(Middle, Middle, 300, 0x45302E, 0x281C1E);
        canvas.DrawCircle(Middle, Middle, 300, filling);
        foreach (var angle in (float[])[35, -55])
        {
            canvas.Save();
            canvas.Translate(Middle, Middle);
            canvas.RotateDegrees(angle);
            foreach (var x in (float[])[-216, -108, 0, 108, 216])
            {
                var half = MathF.Sqrt(300 * 300 - x * x);
                canvas.Clay(Brush.Rounded(x - 29, -half, x + 29, half, 24), crust.Shade(angle > 0 ? -0.06f : 0.1f), 10);
            }
            canvas.Restore();
        }
        PaintCrust(canvas, crust);
        if (!isGood)
            return;
        canvas.Translate(Middle - AppleSize / 2, Middle - AppleSize / 2 - 10);
        PaintApple(canvas);
    });

    public static Picture Steam(bool isGood) => Look.Paint(isGood ? "pie steam" : "pie smoke", 380, 300, canvas =>
    {
        using var wisp = Brush.Stroke(isGood ? 0xD8FFFFFF : 0xC85E5A66, isGood ? 26 : 44);
        canvas.Draw("M70 270q-46-50 0-96t0-96M190 230q-46-50 0-96t0-96M310 270q-46-50 0-96t0-96", wisp);
    });

    private static void PaintApple(SKCanvas canvas)
    {
        const string body = "M100 46C132 20 194 34 194 102C194 156 154 198 124 195Q100 189 76 195C46 198 6 156 6 102C6 34 68 20 100 46Z";
        canvas.Limb("M100 52Q98 26 88 12", 11, 0x8A5630);
        canvas.Clay(Brush.Path(body), 0xF23F44);
        canvas.Clay(Brush.Path("M102 40Q112 0 160 6Q150 48 102 40Z"), 0x5CC450);
        canvas.Shine(50, 74, 22, 11, 0.75f, -50);
    }

    private static void PaintTin(SKCanvas canvas)
    {
        canvas.Glow(Middle, Middle + 50, 370, 320, 0x80203050);
        canvas.Clay(Brush.Oval(Middle, Middle + 44, 312, 318), Enamel.Shade(-0.2f), 16);
        canvas.Clay(Brush.Oval(Middle, Middle + 6, 334, 334), Enamel, 12);
    }

    private static void PaintCrust(SKCanvas canvas, Color color)
    {
        foreach (var (x, y) in Round(Middle, 304, Crimps).OrderBy(crimp => crimp.Y))
            canvas.Clay(Brush.Oval(x, y, 23, 22), color, strength: 0.7f);
    }

    private static IEnumerable<(float X, float Y)> Round(float middle, float radius, int count) =>
        Enumerable.Range(0, count).Select(i => MathF.SinCos(i * MathF.Tau / count))
            .Select(on => (middle + on.Cos * radius, middle + on.Sin * radius));
}
