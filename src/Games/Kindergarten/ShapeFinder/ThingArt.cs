using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>The lost things, three of each shape, and the plain sign by which a shape is asked for.</summary>
public static class ThingArt
{
    public const int Kinds = 3;

    private const float Width = 164, Height = 148;

    private static readonly Color[] Colors = [0xF4566A, 0x3F9BF0, 0xFF9A2D, 0x9A6CF0];
    private static readonly Color Paper = 0xFFFBEF, Ink = 0x3A2C82, Sun = 0xFFD23D;

    /// <summary>A clock, a puzzle, two kinds of frame, a doll or a starfish. No colour belongs to a shape.</summary>
    public static Picture Of(Shape shape, int kind) => Look.Paint($"lost {shape} {kind}", Width, Height, canvas =>
    {
        var color = Colors[(kind + (int)shape) % Colors.Length];
        canvas.Translate(Width / 2, Height / 2);
        using var outline = Outline(shape);
        using (var rim = Brush.Stroke(Color.White, 11))
            canvas.DrawPath(outline, rim);
        canvas.Clay(Outline(shape), color, 7);
        canvas.ClipPath(outline, antialias: true);
        switch (shape)
        {
            case Shape.Circle: Clock(canvas, kind); break;
            case Shape.Triangle: Puzzle(canvas); break;
            case Shape.Square: Photo(canvas, 43, 43, kind); break;
            case Shape.Rectangle: Photo(canvas, 60, 26, kind); break;
            case Shape.Heart: Face(canvas, -12, 46, 14); break;
            default: Starfish(canvas); break;
        }
    });

    public static Picture Sign(Shape shape) => Plain($"sign of a {shape}", shape, 0xFFE27A, Ink);

    public static Picture Hollow(Shape shape) => Plain($"hollow for a {shape}", shape, 0xF6E2C0, 0xD8A468);

    public static float HalfHeight(Shape shape)
    {
        using var outline = Outline(shape);
        return outline.TightBounds.Bottom;
    }

    private static Picture Plain(string name, Shape shape, Color inside, Color line) => Look.Paint(name, Width, Height, canvas =>
    {
        canvas.Translate(Width / 2, Height / 2);
        using var outline = Outline(shape);
        using var face = Brush.Fill(inside);
        using var edge = Brush.Stroke(line, 11);
        canvas.DrawPath(outline, face);
        canvas.DrawPath(outline, edge);
    });

    private static SKPath Outline(Shape shape) => shape switch
    {
        Shape.Circle => Brush.Oval(0, 0, 66, 66),
        Shape.Triangle => Brush.Path("M0-66L74 62H-74Z"),
        Shape.Square => Brush.Rounded(-60, -60, 60, 60, 4),
        Shape.Rectangle => Brush.Rounded(-75, -41, 75, 41, 4),
        Shape.Heart => Brush.Path("M0 66C-30 40-72 14-72-26C-72-68-16-78 0-36C16-78 72-68 72-26C72 14 30 40 0 66Z"),
        _ => Brush.Polygon(0, 7, 78, corners: 5, inner: 0.5f, round: 0.12f),
    };

    private static void Clock(SKCanvas canvas, int kind)
    {
        canvas.Clay(Brush.Oval(0, 0, 50, 50), Paper, 3);
        using var ink = Brush.Fill(Ink);
        for (var hour = 0; hour < 12; hour++)
            canvas.DrawCircle(40 * MathF.Sin(hour * MathF.Tau / 12), 40 * MathF.Cos(hour * MathF.Tau / 12), hour % 3 == 0 ? 4 : 2, ink);
        using var pen = Brush.Stroke(Ink, 7);
        canvas.Draw(kind switch { 0 => "M0-31V0H21", 1 => "M0-31V0L-18 11", _ => "M0-31V0L11 18" }, pen);
    }

    private static void Puzzle(SKCanvas canvas)
    {
        const string upperSeam = "M-60 8H-9C-20-16 20-16 9 8H60";
        using var piece = Brush.Fill(Sun);
        canvas.Draw(upperSeam + "V-80H-60Z", piece);
        using var seam = Brush.Stroke(Ink.WithAlpha(0.6f), 4);
        canvas.Draw(upperSeam + "M0 8V27C24 16 24 54 0 43V70", seam);
    }

    private static void Photo(SKCanvas canvas, float x, float y, int kind)
    {
        canvas.ClipRect(new(-x, -y, x, y), antialias: true);
        using var sky = Brush.Vertical(-y, y, 0xA8E0FF, Paper);
        canvas.DrawPaint(sky);
        canvas.Clay(Brush.Oval((kind - 1) * x / 2, -y / 3, 12, 12), Sun);
        canvas.Clay(Brush.Oval(-x / 2, y, x, y * 0.7f), 0x7BD060, 3);
        canvas.Clay(Brush.Oval(x * 0.7f, y, x * 0.8f, y * 0.5f), 0x4FB45C, 3);
    }

    private static void Starfish(SKCanvas canvas)
    {
        using var dot = Brush.Fill(Paper.WithAlpha(0.8f));
        for (var arm = 0; arm < 5; arm++)
            canvas.DrawCircle(50 * MathF.Sin(arm * MathF.Tau / 5), 7 - 50 * MathF.Cos(arm * MathF.Tau / 5), 4.5f, dot);
        Face(canvas, 0, 30, 11);
    }

    private static void Face(SKCanvas canvas, float y, float gap, float eye)
    {
        canvas.Eyes(0, y, gap, eye, Mood.Happy);
        canvas.Mouth(0, y + eye * 1.8f, gap * 0.6f, Mood.Happy);
    }
}
