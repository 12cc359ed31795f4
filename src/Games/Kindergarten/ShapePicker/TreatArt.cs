using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>Iced biscuits and cakes. All look about equally large, so that a shrunken one is plainly the smallest.</summary>
static class TreatArt
{
    public const int Room = 560;

    public static readonly Color CherryRed = 0xE5283F;

    public static IReadOnlyList<Color> Icings { get; } = [0xFF6FA5, 0xA678F0, 0x3FB4F2, 0x2FC4BE];

    public static Picture Cherry => Look.Paint("cherry", 84, 84, canvas =>
    {
        canvas.Clay(Brush.Oval(42, 42, 38, 38), Color.White);
        canvas.Clay(Brush.Oval(42, 42, 31, 31), CherryRed);
    });

    public static Picture Sprinkles => Look.Paint("cake sprinkles", 240, 240, canvas => Sprinkle(canvas, 120, 120, 100));

    /// <summary>Width, height and depth of a cake.</summary>
    public static Vector3 Size(ShapeType shape) => shape switch
    {
        ShapeType.BX => new(290),
        // Upright, it never turns its end to the child, which would make it look like the cube.
        ShapeType.LBX => new(200, 420, 200),
        ShapeType.PR => new(310, 340, 310),
        _ => new(320, 370, 320),
    };

    public static SolidShape Cake(ShapeType shape) => (shape, Size(shape)) switch
    {
        (ShapeType.PR, var size) => SolidShape.Pyramid(4, size.X * MathF.Sqrt(2), size.Y),
        (ShapeType.CL, var size) => SolidShape.Cylinder(size.X, size.Y),
        (_, var size) => SolidShape.Cuboid(size.X, size.Y, size.Z),
    };

    /// <summary>Of a biscuit, y up.</summary>
    public static Vector2[] Outline(ShapeType shape)
    {
        var (flat, radius, drop) = Cutter(shape);
        return Array.ConvertAll(flat.Outline(), point => point * radius - new Vector2(0, drop));
    }

    public static Picture Biscuit(ShapeType shape, int flavour) => Look.Paint($"biscuit {shape} {flavour}", Room, Room, canvas =>
    {
        var (flat, radius, drop) = Cutter(shape);
        canvas.Translate(Room / 2f, Room / 2f + drop);
        using var cut = flat.Path(0, 0, radius);
        using var icing = Brush.Vertical(-radius, radius, Icings[flavour].Shade(0.25f), Icings[flavour]);
        using var dough = Brush.Stroke(0xF2BC6B, 52);
        using var piping = Brush.Stroke(0xFFF8EC, 68);
        using var crust = Brush.Stroke(0xA9662E, 9);
        canvas.Save();
        canvas.ClipPath(cut, antialias: true);
        canvas.DrawPaint(icing);
        canvas.DrawPath(cut, piping);
        canvas.DrawPath(cut, dough);
        canvas.Restore();
        canvas.DrawPath(cut, crust);
        Sprinkle(canvas, 0, 0, shape switch { ShapeType.T => 88, ShapeType.R => 76, _ => 130 }, wide: shape == ShapeType.R ? 2.4f : 1);
    });

    private static (FlatShape Flat, float Radius, float Drop) Cutter(ShapeType shape) => shape switch
    {
        ShapeType.S => (FlatShape.Square, 272, 0),
        ShapeType.R => (FlatShape.Rectangle, 272, 0),
        ShapeType.T => (FlatShape.Triangle, 288, 66),
        _ => (FlatShape.Circle, 215, 0),
    };

    /// <summary>Spread like the seeds of a sunflower.</summary>
    private static void Sprinkle(SKCanvas canvas, float x, float y, float reach, float wide = 1)
    {
        const float goldenAngle = 2.39996f, length = 9;
        var count = (int)(reach * wide / 8);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * goldenAngle);
            var far = reach * MathF.Sqrt((i + 0.5f) / count);
            var (at, way) = (new Vector2(x + cos * far * wide, y + sin * far), length * new Vector2(MathF.Cos(i * 4), MathF.Sin(i * 4)));
            using var sugar = Brush.Stroke(i % 3 == 0 ? Tint.Yellow.Upper : Color.White, 12);
            canvas.DrawLine(at.X - way.X, at.Y - way.Y, at.X + way.X, at.Y + way.Y, sugar);
        }
    }
}
