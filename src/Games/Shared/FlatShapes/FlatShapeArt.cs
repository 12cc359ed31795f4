using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Flat shapes as pictures. Their corners stay sharp enough to be counted.</summary>
public static class FlatShapeArt
{
    /// <summary>A solid tile in this shape. It fits into a circle of this size, however it is turned.</summary>
    public static Picture Tile(this FlatShape shape, int size, Tint tint) => Look.Paint($"flat {shape} {tint.Name}", size, size, canvas =>
    {
        var middle = size / 2f;
        using var edge = Brush.Stroke(tint.Lip, size * 0.035f);
        using var face = Brush.Vertical(0, size, tint.Upper, tint.Lower);
        using var path = shape.Path(middle, middle, size * 0.48f);
        canvas.DrawPath(path, face);
        canvas.DrawPath(path, edge);
    });

    /// <summary>To paint a thing that has this shape, around (x, y) of a canvas.</summary>
    public static SKPath Path(this FlatShape shape, float x, float y, float radius) => Path(shape.Outline(), x, y, radius);

    /// <summary>The same for an outline of a game's own, y up.</summary>
    public static SKPath Path(IEnumerable<Vector2> outline, float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(outline.Select(point => new SKPoint(x + point.X * radius, y - point.Y * radius)).ToArray(), close: true);
        return builder.Detach();
    }
}
