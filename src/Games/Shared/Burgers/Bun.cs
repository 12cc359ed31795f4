using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The two halves of a burger's bun, for what is stacked of an <see cref="Ingredient"/>.</summary>
static class Bun
{
    private static readonly Color Crust = 0xE59A45;

    public static Picture Bottom => Look.Paint("bottom bun", 360, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M6 26Q6 12 24 12H336Q354 12 354 26V48Q354 102 296 102H64Q6 102 6 48Z"), Crust, 14);
        canvas.Clay(Brush.Rounded(10, 8, 350, 36, 14), 0xFFE3AE, 4);
    });

    public static Picture Top => Look.Paint("top bun", 370, 190, canvas =>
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
}
