using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>What stands in the customer's bubble. What is asked for is orange.</summary>
static class WishArt
{
    private static readonly Color Asked = Tint.Orange.Lower, Other = 0xB9B4DE;

    public static Picture Corner => Look.Paint("wish for corners", 120, 140, canvas =>
    {
        PaintScrap(canvas);
        canvas.Clay(Brush.Oval(62, 40, 26, 26), TreatArt.CherryRed);
    });

    public static Picture Side => Look.Paint("wish for sides", 120, 140, canvas =>
    {
        PaintScrap(canvas);
        canvas.Limb("M12 100L62 40", 18, Asked);
    });

    /// <summary>Something under a cover: only the voice tells what.</summary>
    public static Picture Secret => Look.Paint("wish under a cover", 250, 190, canvas =>
    {
        canvas.Clay(Brush.Oval(125, 24, 18, 18), 0xFFC94A);
        canvas.Clay(Brush.Path("M26 164C20-8 230-8 224 164Z"), 0xDCD8F8);
        canvas.Clay(Brush.Rounded(6, 156, 244, 182, 13), 0xFFC94A);
        using var ink = Brush.Stroke(Asked, 17);
        canvas.Draw("M104 80C106 52 152 54 148 82C146 98 126 96 126 112M126 138v1", ink);
    });

    public static Picture Sizes(bool biggest) => Look.Paint($"wish for the {(biggest ? "biggest" : "smallest")}", 250, 190, canvas =>
    {
        Cupcake(canvas, 80, 1.05f, biggest ? Asked : Other);
        Cupcake(canvas, 204, 0.5f, biggest ? Other : Asked);
    });

    /// <summary>A piece of some shape, which fades before it tells which.</summary>
    private static void PaintScrap(SKCanvas canvas)
    {
        using var fading = Brush.Vertical(60, 130, Other, Other.WithAlpha(0));
        using var edge = Brush.Stroke(Tint.Indigo.Lower, 9);
        canvas.Draw("M12 130V100L62 40L112 100V130Z", fading);
        canvas.Draw("M12 100L62 40L112 100", edge);
    }

    private static void Cupcake(SKCanvas canvas, float x, float size, Color color)
    {
        canvas.Save();
        canvas.Translate(x, 184);
        canvas.Scale(size);
        canvas.Clay(Brush.Path("M-58-72H58L42 0H-42Z"), color.Shade(0.35f));
        canvas.Clay(Brush.Path("M-56-60C-82-66-72-104-48-106C-52-156 52-156 48-106C72-104 82-66 56-60Z"), color);
        canvas.Clay(Brush.Oval(0, -152, 16, 16), color.Shade(-0.2f));
        canvas.Restore();
    }
}
