using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

static class PlotArt
{
    public static Picture Lit => Pip("lit", 52, canvas =>
    {
        canvas.Glow(26, 26, 26, 26, 0xC0FFC83A);
        canvas.Clay(Brush.Oval(26, 26, 20, 20), 0xFFD23A, 4);
    });

    public static Picture Wrong => Pip("wrong", 52, canvas => canvas.Clay(Brush.Oval(26, 26, 20, 20), Tint.Red.Upper, 4));

    public static Picture Unlit => Pip("unlit", 52, canvas =>
    {
        using var ring = Brush.Stroke(0x6C7CC8, 4);
        canvas.DrawCircle(26, 26, 17, ring);
    });

    public static Picture None => Pip("none", 8, _ => { });

    private static Picture Pip(string name, float size, Action<SKCanvas> paint) => Look.Paint($"{name} pip", size, size, paint);
}
