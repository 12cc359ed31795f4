using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class FigureArt
{
    /// <summary>From the middle of a tile to the corner that is farthest from it, as a part of the tile's size.</summary>
    public const float Reach = 0.47f;

    /// <summary>
    /// A solid tile in this shape, inside a circle of this size. With marks a child can check by eye: equal sides bear as many
    /// strokes, right angles a little square.
    /// </summary>
    /// <param name="name">Tells the figure from others, for the picture's keeping.</param>
    public static Picture Tile(this PlaneFigure figure, string name, int size, Tint tint, bool hasMarks = false) =>
        Look.Paint($"figure {name} {tint.Name} {hasMarks}", size, size, canvas =>
        {
            var (middle, radius) = (size / 2f, size * Reach);
            Vector2[] corners = [.. FlatShapes.Fitted(figure.Corners).Select(corner => new Vector2(middle + corner.X * radius, middle - corner.Y * radius))];
            using var edge = Brush.Stroke(tint.Lip, size * 0.03f);
            using var face = Brush.Vertical(0, size, tint.Upper, tint.Lower);
            using var path = FlatShapeArt.Path(FlatShapes.Fitted(figure.Corners), middle, middle, radius);
            canvas.DrawPath(path, face);
            canvas.DrawPath(path, edge);
            using var mark = Brush.Stroke(Tint.White.Ink, size * 0.02f);
            if (hasMarks)
                canvas.Mark(figure, corners, size, mark);
        });

    /// <summary>The strokes and squares alone, on a figure that a game paints itself.</summary>
    /// <param name="corners">Where the figure's corners lie on the canvas, in its order.</param>
    public static void Mark(this SKCanvas canvas, PlaneFigure figure, Vector2[] corners, float size, SKPaint pen)
    {
        var (groups, square) = (figure.EqualSides(), size * 0.09f);
        for (var i = 0; i < corners.Length; i++)
        {
            var (corner, next, last) = (corners[i], corners[(i + 1) % corners.Length], corners[(i + corners.Length - 1) % corners.Length]);
            var (way, back) = (Vector2.Normalize(next - corner), Vector2.Normalize(last - corner));
            if (MathF.Abs(figure.Angles[i] - 90) < 0.5f)
            {
                Line(corner + way * square, corner + (way + back) * square);
                Line(corner + back * square, corner + (way + back) * square);
            }
            var across = new Vector2(-way.Y, way.X) * size * 0.045f;
            for (var stroke = 0; stroke < groups[i]; stroke++)
            {
                var place = (corner + next) / 2 + way * size * 0.045f * (stroke - (groups[i] - 1) / 2f);
                Line(place - across, place + across);
            }
        }

        void Line(Vector2 from, Vector2 to) => canvas.DrawLine(from.X, from.Y, to.X, to.Y, pen);
    }
}
