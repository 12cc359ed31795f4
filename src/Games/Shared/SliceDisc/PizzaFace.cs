using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A pizza from above, for the face of a <see cref="SliceDisc"/>. Each game lays its own toppings on it.</summary>
public static class PizzaFace
{
    public const int Size = 600;

    /// <summary>The cheese reaches so far from the middle.</summary>
    private const int Cheese = 242;

    /// <param name="lay">Lays the toppings, in a square of <see cref="Size"/>.</param>
    public static Picture With(string name, Action<SKCanvas> lay) => Look.Paint(name, Size, Size, canvas =>
    {
        PaintBare(canvas);
        lay(canvas);
    });

    /// <param name="degrees">Clockwise from the top.</param>
    public static (float X, float Y) Around(float degrees, float far)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return (Size / 2f + sin * far, Size / 2f - cos * far);
    }

    /// <summary>Crust, sauce and cheese.</summary>
    private static void PaintBare(SKCanvas canvas)
    {
        const float middle = Size / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle, middle), 0xE3A25A, 14);
        canvas.Clay(Brush.Oval(middle, middle, Cheese + 12, Cheese + 12), 0xE2543F, 6);
        canvas.Clay(Brush.Oval(middle, middle, Cheese, Cheese), 0xFFDE84, 8, strength: 0.6f);
        using var melted = Brush.Fill(0xFFECAE);
        for (var i = 0; i < 40; i++)
        {
            var (across, down) = Around(i * 137.5f, 34 * MathF.Sqrt(i));
            canvas.DrawOval(across, down, 15 + i % 3 * 4, 11 + i % 2 * 5, melted);
        }
    }
}
