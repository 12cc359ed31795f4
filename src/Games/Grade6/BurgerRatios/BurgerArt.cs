using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>The counter that the burger stands behind, and what counts its pieces.</summary>
static class BurgerArt
{
    public const int CounterHeight = 700;

    /// <summary>The counter reaches down to the stage's lower edge, so a high burger can sink behind it.</summary>
    public static Picture Counter(Tint tint) => Look.Paint($"{tint.Name} burger counter", 1080, CounterHeight, canvas =>
    {
        using (var front = Brush.Vertical(30, CounterHeight, tint.Lower, tint.Lip))
            canvas.DrawRect(0, 30, 1080, CounterHeight - 30, front);
        using (var joint = Brush.Stroke(tint.Lip.WithAlpha(0.5f), 6))
            for (var x = 90; x < 1080; x += 180)
                canvas.DrawLine(x, 60, x, CounterHeight, joint);
        canvas.Clay(Brush.Rounded(-30, 0, 1110, 58, 22), 0xF6D9A8, 10);
    });

    /// <summary>The plate with an ingredient's count. Its tip points at the topmost piece.</summary>
    public static Picture Pointer(Tint tint, bool pointsLeft) => Look.Paint($"{tint.Name} burger pointer {pointsLeft}", 150, 104, canvas =>
    {
        if (pointsLeft)
            canvas.Scale(-1, 1, 75, 0);
        canvas.Clay(Brush.Path("M32 4H86Q108 4 116 20L147 52L116 84Q108 100 86 100H32Q4 100 4 72V32Q4 4 32 4Z"), tint.Lower, 8);
    });
}
