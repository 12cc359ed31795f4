using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class GearArt
{
    /// <summary>A sign has one colour on its gear, its chest and whatever else belongs to it.</summary>
    public static Tint TintOf(Relation relation) =>
        relation switch { Relation.More => Tint.Orange, Relation.Equal => Tint.Blue, _ => Tint.Pink };

    public static Picture Gear(float size, Tint tint) => Look.Paint($"{tint.Name} gear", size, size, canvas => Wheel(canvas, size, tint));

    /// <summary>A gear that is part of a machine: an axle and holes, where the others have their sign.</summary>
    public static Picture Cog(float size, Tint tint) => Look.Paint($"{tint.Name} cog", size, size, canvas =>
    {
        Wheel(canvas, size, tint);
        using var hole = Brush.Fill(tint.Lip);
        for (var i = 0; i < 5; i++)
        {
            canvas.RotateDegrees(72);
            canvas.DrawCircle(0, -41, 13, hole);
        }
        canvas.Clay(Brush.Oval(0, 0, 17, 17), 0xEAF0FF);
    });

    public static Picture Slash(float size) => Look.Paint("sign slash", size, size, canvas =>
    {
        using var ink = Brush.Stroke(Tint.Navy.Lip, size / 15);
        canvas.DrawLine(size * 0.62f, size * 0.12f, size * 0.38f, size * 0.88f, ink);
    });

    public static Picture ChestBody => Look.Paint("chest body", 240, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 2, 236, 128, 18), 0xA8683A);
        canvas.Clay(Brush.Rounded(20, 2, 48, 128, 6), 0xFFC93D);
        canvas.Clay(Brush.Rounded(192, 2, 220, 128, 6), 0xFFC93D);
    });

    public static Picture ChestLid => Look.Paint("chest lid", 250, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M2 88V60C2 20 30 2 70 2H180C220 2 248 20 248 60V88Z"), 0xC07C48);
        canvas.Clay(Brush.Rounded(2, 68, 248, 88, 8), 0xFFC93D);
    });

    /// <summary>Rocks that pass by; one stretch joins the next.</summary>
    public static Picture Rocks(float width) => Look.Paint("passing rocks", width, 260, canvas =>
    {
        canvas.Scale(1, 0.5f);
        for (var i = 0; i < 6; i++)
        {
            var (x, top) = ((i + 0.5f) * width / 6, 40 + i * 137 % 260);
            var rock = $"M{x - 135} 520Q{x - 110} {top + 40} {x - 30} {top}"
                + $"Q{x} {top - 16} {x + 34} {top + 6}Q{x + 110} {top + 90} {x + 135} 520Z";
            canvas.Clay(Brush.Path(rock), 0xFFD9A8, 24);
        }
    }, sharpest: 0.5f);

    private static void Wheel(SKCanvas canvas, float size, Tint tint)
    {
        canvas.Scale(size / 200);
        canvas.Translate(100, 100);
        for (var tooth = 0; tooth < 10; tooth++)
        {
            canvas.RotateDegrees(36);
            canvas.Clay(Brush.Rounded(-17, -99, 17, -60, 9), tint.Lower, 4);
        }
        canvas.Clay(Brush.Oval(0, 0, 78, 78), Color.Lerp(tint.Upper, tint.Lower, 0.55f), 10);
        using var groove = Brush.Stroke(tint.Lip.WithAlpha(0.25f), 4);
        canvas.DrawCircle(0, 0, 64, groove);
    }
}
