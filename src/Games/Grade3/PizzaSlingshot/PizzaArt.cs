using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>Pizza, toppings and slingshot. The pizzeria has a file of its own.</summary>
static partial class PizzaArt
{
    public const int ForkWidth = 250, ForkHeight = 320;

    /// <summary>The place of the fork's right tip, from the picture's middle.</summary>
    public const float TipX = 92, TipY = 122;

    private const int PieceSize = 150;

    private const string Cap = "M75 16C124 16 140 54 138 80Q134 96 104 92H46Q16 96 12 80C10 54 26 16 75 16Z";

    private static readonly Color Wood = 0xC98546, Red = 0xE2543F, Brick = 0xE08A66;

    /// <summary>The colour of the splash that a topping makes.</summary>
    public static Color ColorOf(Topping topping) => topping switch
    {
        Topping.Pepperoni => 0xF0604A,
        Topping.Pickle => new(0.153f, 0.616f, 0.255f),
        _ => new(0.933f, 0.612f, 0.298f),
    };

    /// <summary>One piece, as it lies in the slingshot and on a button.</summary>
    public static Picture Piece(Topping topping) =>
        Look.Paint($"piece of {topping}", PieceSize, PieceSize, canvas => Paint(canvas, topping));

    /// <summary>A whole pizza with this topping. A slice shows its upper part, where no piece of the topping lies on a cut.</summary>
    public static Picture Face(Topping topping, int slices) => PizzaFace.With($"pizza with {topping} in {slices}", canvas =>
    {
        const float piece = 70;
        if (topping == Topping.None)
            return;
        foreach (var far in (float[])[198, 116])
        {
            var sector = 360f / slices;
            var count = Math.Max(1, (int)(float.DegreesToRadians(sector) * far / (piece + 6)));
            for (var i = 0; i < count; i++)
            {
                var (x, y) = PizzaFace.Around((i + 0.5f) * sector / count - sector / 2, far);
                canvas.Save();
                canvas.Translate(x, y);
                canvas.RotateDegrees(i * 47 % 40 - 20);
                canvas.Scale(piece / PieceSize);
                canvas.Translate(-PieceSize / 2f, -PieceSize / 2f);
                Paint(canvas, topping);
                canvas.Restore();
            }
        }
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture Splat => Look.Paint("topping splat", 200, 200, canvas =>
    {
        using var sauce = Brush.Fill(Color.White);
        using var blot = Brush.Polygon(100, 100, 70, 9, 0.55f, 0.6f);
        canvas.DrawPath(blot, sauce);
        foreach (var (x, y, radius) in new[] { (24, 60, 12), (172, 44, 14), (182, 140, 9), (40, 170, 13), (110, 186, 8), (96, 12, 8) })
            canvas.DrawCircle(x, y, radius, sauce);
    });

    public static Picture Fork => Look.Paint("slingshot fork", ForkWidth, ForkHeight, canvas =>
    {
        canvas.Limb("M125 306V190", 46, Wood);
        canvas.BothSides(() => canvas.Limb("M125 196Q40 170 34 40", 40, Wood), middle: 125);
        canvas.BothSides(() => canvas.Limb("M18 52H50", 18, Red), middle: 125);
        canvas.Limb("M106 232H144M106 258H144M106 284H144", 12, 0xFFD25E);
    });

    public static Picture Pouch => Look.Paint("slingshot pouch", 130, 70, canvas =>
        canvas.Clay(Brush.Path("M6 12Q65 40 124 12Q128 62 65 66Q2 62 6 12Z"), 0x8A5230, 8));

    private static void Paint(SKCanvas canvas, Topping topping)
    {
        switch (topping)
        {
            case Topping.Pepperoni:
                canvas.Clay(Brush.Oval(75, 75, 70, 70), 0xC23A2E, 10);
                Spots(canvas, 0xE8735C, 9);
                break;
            case Topping.Pickle:
                canvas.Clay(Brush.Polygon(75, 75, 72, 12, 0.93f, 0.4f), 0x3F9A3C, 8);
                canvas.Clay(Brush.Oval(75, 75, 56, 56), 0xB9E57A, 5);
                Spots(canvas, 0xF2FFD0, 7);
                break;
            case Topping.Mushroom:
                canvas.Clay(Brush.Path("M54 80H96Q94 112 102 136Q75 148 48 136Q56 112 54 80Z"), 0xFFF3DE, 8);
                canvas.Clay(Brush.Path(Cap), 0xB98252, 10);
                using (var gills = Brush.Stroke(0xFFE6C4, 9))
                    canvas.Draw("M32 80Q75 66 118 80", gills);
                break;
        }
    }

    private static void Spots(SKCanvas canvas, Color color, float radius)
    {
        using var spot = Brush.Fill(color);
        foreach (var (x, y) in new[] { (52, 50), (96, 46), (106, 84), (76, 106), (44, 88), (75, 74) })
            canvas.DrawOval(x, y, radius, radius * 0.8f, spot);
    }
}
