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
}
