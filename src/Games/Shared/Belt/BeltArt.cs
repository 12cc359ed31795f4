using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class BeltArt
{
    /// <summary>One plate of the belt, seen a little from above.</summary>
    public static Picture Tread() => Look.Paint("belt tread", 120, 110, canvas =>
    {
        using var rubber = Brush.Fill(0x59608F);
        canvas.DrawPaint(rubber);
        canvas.Clay(Brush.Rounded(4, 5, 116, 104, 16), 0x9AA2CE, 9);
    });

    public static Picture Roller() => Look.Paint("belt roller", 2 * Belt.RollerRadius, 2 * Belt.RollerRadius, canvas =>
    {
        canvas.Translate(Belt.RollerRadius, Belt.RollerRadius);
        using var face = Brush.Fill(Tint.White.Lower);
        using var ink = Brush.Stroke(0x59608F, 6);
        canvas.DrawCircle(0, 0, Belt.RollerRadius - 3, face);
        canvas.DrawCircle(0, 0, Belt.RollerRadius - 3, ink);
        for (var spoke = 0; spoke < 3; spoke++, canvas.RotateDegrees(120))
            canvas.DrawLine(0, 0, 0, 17, ink);
    });
}
