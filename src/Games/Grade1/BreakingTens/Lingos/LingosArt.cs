using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

static class LingosArt
{
    /// <summary>A round biscuit with icing for its number.</summary>
    public static Picture Lingo => Look.Paint("lingo", 148, 148, canvas =>
    {
        canvas.Clay(Brush.Polygon(74, 74, 75, 12, 0.88f, 0.5f), 0xF5B04E, 10);
        canvas.Clay(Brush.Oval(74, 72, 54, 54), 0xF0589A, 9);
        canvas.Shine(52, 38, 30, 12);
    });

    /// <summary>It stands upright, with its mouth at the top.</summary>
    public static Picture Pipe => Look.Paint("lingo pipe", 200, 720, canvas =>
    {
        var tint = Tint.Teal;
        using var steel = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(200, 0),
                [tint.Lower.ToSkia(), tint.Upper.Shade(0.35f).ToSkia(), tint.Lower.ToSkia(), tint.Lip.ToSkia()], [0, 0.24f, 0.6f, 1], SKShaderTileMode.Clamp),
        };
        using var shade = Brush.Fill(tint.Lip.WithAlpha(0.45f));
        canvas.DrawRect(18, 20, 164, 700, steel);
        foreach (var top in (float[])[0, 440])
        {
            canvas.DrawRect(18, top + 70, 164, 22, shade);
            canvas.DrawRoundRect(0, top, 200, 76, 20, 20, steel);
        }
    });
}
