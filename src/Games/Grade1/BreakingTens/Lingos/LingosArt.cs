using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

static class LingosArt
{
    public const int Size = 170;
    private const float Middle = Size / 2f, Icing = 62;

    /// <summary>A round biscuit with icing for its number.</summary>
    public static Picture Lingo => Look.Paint("lingo", Size, Size, canvas =>
    {
        canvas.Clay(Rim(), 0xF5B04E, 11);
        canvas.Clay(Brush.Oval(Middle, Middle - 2, Icing, Icing), 0xF0589A, 10);
        canvas.Shine(60, 44, 34, 14);
    });

    /// <summary>The pale shape of a lingo that was taken away, struck through.</summary>
    public static Picture Eaten => Look.Paint("eaten lingo", Size, Size, canvas =>
    {
        using var rim = Rim();
        using SKPaint pale = Brush.Fill(0x58FFFFFF), stroke = Brush.Stroke(0xFFFFFF, 12);
        canvas.DrawPath(rim, pale);
        canvas.DrawLine(Middle - Icing, Middle + Icing, Middle + Icing, Middle - Icing, stroke);
    });

    private static SKPath Rim() => Brush.Polygon(Middle, Middle, Middle + 1, 12, 0.88f, 0.5f);
}
