using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>
/// What tells the suspects' faces apart. It lies below eyes and mouth, around (0, 0); the eyes are at (±40, -16) and 30 wide, the
/// mouth at (0, 42).
/// </summary>
static class SuspectTrims
{
    private const string
        BowTie = "M0 84L-36 68V100ZM0 84L36 68V100Z",
        Moustache = "M0 20C-12 8-46 8-66 28C-44 38-16 36 0 28C16 36 44 38 66 28C46 8 12 8 0 20Z",
        Mask = "M-120-54Q0-70 120-54V20Q60 30 0 8Q-60 30-120 20Z";

    private static readonly Color Dark = 0x2A2356, Red = 0xF0505E, Gold = 0xFFC93D;

    public static void Paint(SKCanvas canvas, string codeName)
    {
        switch (codeName)
        {
            case "The Gangster":
                canvas.Clay(Brush.Path(BowTie), Red, 4);
                break;
            case "The Bully" or "The Thug":
                canvas.Clay(Brush.Rounded(-30, 4, 30, 24, 9), 0xFFE3C0, 4);
                Lines(canvas, "M-7 11v1M7 11v1M-7 18v1M7 18v1", 4, 0xC08A60);
                break;
            case "The Model" or "The Lady" or "The Maid":
                canvas.Cheeks(0, 24, 128, 20);
                break;
            case "The Gentleman" or "The General":
                canvas.Clay(Brush.Path(Moustache), codeName == "The General" ? 0xF4F1FF : Dark, 4);
                break;
            case "The Spy" or "The Ninja":
                canvas.Clay(Brush.Path(Mask), Dark.Shade(0.12f), 5);
                break;
            case "The Secretary":
                canvas.BothSides(() => Ring(canvas, 40), 0);
                Lines(canvas, "M-6-16H6", 7, Dark);
                break;
            case "The Boss":
                Ring(canvas, 40);
                Lines(canvas, "M74 0Q84 40 78 70", 4, Dark);
                break;
            case "The Popstar":
                canvas.BothSides(() => canvas.Clay(Brush.Polygon(-40, -18, 58, 5, 0.62f, 0.2f), Gold, 4), 0);
                break;
            case "The Champion":
                canvas.Clay(Brush.Path("M-200-78H200V-54H-200Z"), Red, 4);
                break;
            case "The Punk":
                canvas.Clay(Brush.Path("M58 6L84 2L74 24L92 22L58 60L66 34L50 36Z"), Gold, 3);
                break;
            case "The Clown":
                canvas.Cheeks(0, 30, 136, 26, Red);
                canvas.Clay(Brush.Oval(0, 12, 18, 18), Red, 5);
                break;
            case "The Fisher":
                Lines(canvas, "M-66 26v1M-52 36v1M-46 22v1M66 26v1M52 36v1M46 22v1", 8, Dark);
                break;
        }
    }

    private static void Ring(SKCanvas canvas, float x)
    {
        using var glass = Brush.Fill(0x60FFFFFF);
        using var rim = Brush.Stroke(Dark, 8);
        canvas.DrawCircle(x, -16, 38, glass);
        canvas.DrawCircle(x, -16, 38, rim);
    }

    private static void Lines(SKCanvas canvas, string lines, float width, Color color)
    {
        using var pen = Brush.Stroke(color, width);
        canvas.Draw(lines, pen);
    }
}
