using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>Lines over a shape's picture.</summary>
static class ShapeMarksArt
{
    private const int Size = ShapeExhibit.Size;
    private const float Middle = Size / 2f, Radius = Size * 0.48f, CornerSize = 58;

    private static readonly Color Dark = 0x2A2F80, Bright = 0xFF7A1F;

    public static Picture Lines(FlatShape shape, Marks what) => Look.Paint($"{what} of {shape}", Size, Size, canvas =>
    {
        var corners = shape.Outline();
        if (shape.Corners() == 0)
        {
            // Only a circle is as high as it is wide.
            var (width, height) = (corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
            Line(canvas, new(-width, 0), new(width, 0), Dark);
            Line(canvas, new(0, -height), new(0, height), width - height < 0.01f ? Dark : Bright);
            return;
        }
        Vector2 At(int corner) => corners[(corner + corners.Length) % corners.Length];
        Vector2 Side(int side) => At(side + 1) - At(side);
        var longest = Enumerable.Range(0, corners.Length).Max(side => Side(side).Length());
        for (var side = 0; side < corners.Length; side++)
            Line(canvas, At(side), At(side + 1), what switch
            {
                Marks.Lengths => longest - Side(side).Length() < 0.01f ? Dark : Bright,
                Marks.Parallels => Enumerable.Range(0, corners.Length).Any(other => other != side && AreParallel(Side(side), Side(other)))
                    ? Bright : Dark,
                _ => Dark,
            });
        if (what == Marks.Corners)
            for (var corner = 0; corner < corners.Length; corner++)
                Corner(canvas, At(corner), Vector2.Normalize(At(corner - 1) - At(corner)), Vector2.Normalize(Side(corner)));
    });

    private static bool AreParallel(Vector2 one, Vector2 other) => MathF.Abs(one.X * other.Y - one.Y * other.X) < 0.01f;

    /// <summary>A right angle has a small square; any other one has an arc.</summary>
    private static void Corner(SKCanvas canvas, Vector2 corner, Vector2 back, Vector2 on)
    {
        var isRight = MathF.Abs(Vector2.Dot(back, on)) < 0.01f;
        var (from, to, tip) = (Place(corner, back), Place(corner, on), Place(corner, isRight ? back + on : Vector2.Normalize(back + on) * 1.3f));
        var (start, middle) = (Place(corner, default), isRight ? $"L{tip}L{to}" : $"Q{tip} {to}");
        using var face = Brush.Fill(isRight ? Color.White : Bright);
        using var edge = Brush.Stroke(Dark, 6);
        canvas.Draw($"M{start}L{from}{middle}Z", face);
        canvas.Draw($"M{start}L{from}{middle}Z", edge);

        static string Place(Vector2 corner, Vector2 way) =>
            FormattableString.Invariant($"{Middle + corner.X * Radius + way.X * CornerSize} {Middle - corner.Y * Radius - way.Y * CornerSize}");
    }

    private static void Line(SKCanvas canvas, Vector2 from, Vector2 to, Color color)
    {
        foreach (var (ink, width) in new[] { (Color.White, 18f), (color, 11f) })
        {
            using var pen = Brush.Stroke(ink, width);
            canvas.DrawLine(Middle + from.X * Radius, Middle - from.Y * Radius, Middle + to.X * Radius, Middle - to.Y * Radius, pen);
        }
    }
}
