using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>The bun, and the counter that it stands behind.</summary>
static class BurgerArt
{
    public const int CounterHeight = 700;

    private static readonly Color Crust = 0xE59A45;

    public static Picture BottomBun => Look.Paint("bottom bun", 360, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M6 26Q6 12 24 12H336Q354 12 354 26V48Q354 102 296 102H64Q6 102 6 48Z"), Crust, 14);
        canvas.Clay(Brush.Rounded(10, 8, 350, 36, 14), 0xFFE3AE, 4);
    });

    public static Picture TopBun => Look.Paint("top bun", 370, 190, canvas =>
    {
        canvas.Clay(Brush.Path("M6 146C6 50 90 8 185 8C280 8 364 50 364 146Q364 178 330 178H40Q6 178 6 146Z"), Crust, 20);
        using var seed = Brush.Fill(0xFFF0C9);
        foreach (var (x, y, turn) in new (float, float, float)[]
                 {
                     (92, 78, -30), (140, 44, -10), (188, 78, 10), (236, 42, 20), (282, 82, 30),
                     (136, 112, -20), (236, 112, 14), (60, 122, -40), (312, 124, 40),
                 })
        {
            canvas.Save();
            canvas.RotateDegrees(turn, x, y);
            canvas.DrawOval(x, y, 7, 11, seed);
            canvas.Restore();
        }
        canvas.Shine(108, 52, 70, 22, 0.6f, -34);
    });

    /// <summary>It reaches to the stage's foot. What sinks behind it is out of sight.</summary>
    public static Picture Counter(Tint tint) => Look.Paint($"{tint.Name} burger counter", 1080, CounterHeight, canvas =>
    {
        using (var front = Brush.Vertical(30, CounterHeight, tint.Lower, tint.Lip))
            canvas.DrawRect(0, 30, 1080, CounterHeight - 30, front);
        using (var joint = Brush.Stroke(tint.Lip.WithAlpha(0.5f), 6))
            for (var x = 90; x < 1080; x += 180)
                canvas.DrawLine(x, 60, x, CounterHeight, joint);
        canvas.Clay(Brush.Rounded(-30, 0, 1110, 58, 22), 0xF6D9A8, 10);
    });

    /// <summary>It counts an ingredient; its tip touches the topmost piece.</summary>
    public static Picture Pointer(Tint tint, bool pointsLeft) => Look.Paint($"{tint.Name} burger pointer {pointsLeft}", 150, 104, canvas =>
    {
        if (pointsLeft)
            canvas.Scale(-1, 1, 75, 0);
        canvas.Clay(Brush.Path("M32 4H86Q108 4 116 20L147 52L116 84Q108 100 86 100H32Q4 100 4 72V32Q4 4 32 4Z"), tint.Lower, 8);
    });
}
