using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>The five words, each in its own colour and with a sign for who can't read it.</summary>
static class WordArt
{
    private const int ArrowWidth = 52;

    /// <summary>Arrows that measure a thing. They stretch in the middle.</summary>
    public static Picture Across => Look.Paint("arrow across", 140, ArrowWidth,
        canvas => Measuring(canvas, "M8 26H132M28 8L8 26L28 44M112 8L132 26L112 44"), new(44, 0, 44, 0));

    /// <inheritdoc cref="Across"/>
    public static Picture Upright => Look.Paint("arrow upright", ArrowWidth, 140,
        canvas => Measuring(canvas, "M26 8V132M8 28L26 8L44 28M8 112L26 132L44 112"), new(0, 44, 0, 44));

    public static Tint TintOf(Measure measure) => measure switch
    {
        Measure.Length => Tint.Blue,
        Measure.Weight => Tint.Purple,
        Measure.Volume => Tint.Teal,
        Measure.Height => Tint.Pink,
        _ => Tint.Orange,
    };

    public static Picture Sign(Measure measure) => Look.Paint($"sign of {measure}", 230, 190, canvas =>
    {
        using var plate = Brush.Fill(0xF5FFFFFF);
        canvas.DrawRoundRect(0, 0, 230, 190, 44, 44, plate);
        var (color, ink) = (TintOf(measure).Lower, Tint.Navy.Lower);
        using var pen = Brush.Stroke(ink, 11);
        switch (measure)
        {
            case Measure.Length:
                canvas.Clay(Brush.Rounded(24, 104, 206, 152, 18), color);
                canvas.Draw("M28 62H202M50 42L28 62L50 82M180 42L202 62L180 82", pen);
                break;
            case Measure.Height:
                canvas.Clay(Brush.Rounded(122, 18, 172, 172, 18), color);
                canvas.Draw("M76 22V168M56 44L76 22L96 44M56 146L76 168L96 146", pen);
                break;
            case Measure.Size:
                canvas.Clay(Brush.Oval(115, 95, 44, 44), color);
                canvas.BothSides(() => canvas.Draw("M72 56L44 28M44 56V28H72M72 134L44 162M44 134V162H72", pen), middle: 115);
                break;
            case Measure.Volume:
                canvas.Clay(Brush.Path("M58 80q28-16 57 0t57 0L164 166H66Z"), color, 8);
                canvas.Draw("M52 26L64 154Q66 168 80 168H150Q164 168 166 154L178 26M150 56H174M146 112H168", pen);
                break;
            default:
                canvas.Draw("M115 34V164M84 166H146M52 62L178 32M52 62L26 124M52 62L78 124M178 32L154 86M178 32L202 86", pen);
                canvas.Clay(Brush.Path("M14 120H90Q86 158 52 158Q18 158 14 120Z"), color);
                canvas.Clay(Brush.Path("M142 82H214Q210 118 178 118Q146 118 142 82Z"), color);
                break;
        }
    });

    private static void Measuring(SKCanvas canvas, string arrow)
    {
        using var pen = Brush.Stroke(Tint.Navy.Lower, 12);
        canvas.Draw(arrow, pen);
    }
}
