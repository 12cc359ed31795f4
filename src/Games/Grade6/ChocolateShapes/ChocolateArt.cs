using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>Moulds, the pipe above them, and the handle.</summary>
static class ChocolateArt
{
    public const int HandleWidth = 340, StreamWidth = 46;

    private static readonly Color Chocolate = 0x8A4B2A, Cream = 0xFFF4DE, Rim = 0xE0A765, Steel = 0x8D93B8, Ink = 0x3A2A8C;

    public static Cast.Creature Chef => Animals.Panda.Wearing(Hat.Chef) with { Name = "chocolate chef", Suit = 0xC7455E };

    /// <summary>The empty form.</summary>
    public static Picture Form(Mould mould) => Paint("form", mould, canvas =>
    {
        using var shape = Outline(mould);
        using var rim = Brush.Stroke(Rim, 26);
        using var edge = Brush.Stroke(Rim.Shade(-0.25f), 34);
        (rim.StrokeJoin, edge.StrokeJoin) = (SKStrokeJoin.Round, SKStrokeJoin.Round);
        using var floor = Brush.Fill(Cream);
        canvas.DrawPath(shape, edge);
        canvas.DrawPath(shape, rim);
        canvas.DrawPath(shape, floor);
    });

    /// <summary>All the chocolate that fits, in pieces to break off.</summary>
    public static Picture Filling(Mould mould) => Paint("chocolate", mould, canvas =>
    {
        using var shape = Outline(mould);
        canvas.Clay(Outline(mould), Chocolate, 10, 0.6f);
        canvas.ClipPath(shape, antialias: true);
        using var groove = Brush.Stroke(Chocolate.Shade(-0.14f), 6);
        for (var x = -340; x <= 340; x += 68)
            canvas.DrawLine(x, -300, x, 300, groove);
        for (var y = -300; y <= 300; y += 68)
            canvas.DrawLine(-340, y, 340, y, groove);
    });

    /// <summary>What runs over the edge.</summary>
    public static Picture Spill(Mould mould) => Paint("spill", mould, canvas =>
    {
        using var shape = Outline(mould);
        using var flood = Brush.Stroke(Chocolate, 30);
        flood.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, flood);
        var lowest = mould.Corners.Min(corner => corner.Y);
        Vector2[] floor = [.. mould.Corners.Where(corner => corner.Y == lowest).OrderBy(corner => corner.X)];
        foreach (var (along, length) in new[] { (0.06f, 36), (0.3f, 58), (0.55f, 30), (0.94f, 50) })
            canvas.Limb($"M{At(Vector2.Lerp(floor[0], floor[^1], along))}v{length}", 34, Chocolate);
    });

    public static Picture Lines(Mould mould) => Paint("measures", mould, canvas =>
    {
        using var dashes = Brush.Stroke(Ink, 6);
        dashes.PathEffect = SKPathEffect.CreateDash([16, 12], 0);
        using var ends = Brush.Stroke(Ink, 6);
        foreach (var line in mould.Lines)
        {
            var (from, to) = (new SKPoint(line.From.X, -line.From.Y), new SKPoint(line.To.X, -line.To.Y));
            canvas.DrawLine(from, to, dashes);
            var across = line.From.X == line.To.X ? new SKPoint(13, 0) : new SKPoint(0, 13);
            canvas.DrawLine(from - across, from + across, ends);
            canvas.DrawLine(to - across, to + across, ends);
        }
    });

    public static Picture Stream(int height) => Look.Paint("chocolate stream", StreamWidth, height, canvas =>
        canvas.Clay(Brush.Rounded(2, 0, StreamWidth - 2, height, 20), Chocolate, 10, 0.6f));

    public static Picture Gauge(int width, int height) => Look.Paint("chocolate gauge", width, height, canvas =>
        canvas.Clay(Brush.Rounded(0, 0, width, height, height / 2f), Chocolate.Shade(0.08f), 14, 0.7f));

    /// <summary>The spout at the upper edge of the board.</summary>
    public static Picture Spout => Look.Paint("chocolate spout", 190, 110, canvas =>
    {
        canvas.Clay(Brush.Rounded(40, 2, 150, 84, 16), Steel, 12);
        canvas.Clay(Brush.Rounded(20, 62, 170, 106, 18), 0xFFC34D, 8);
    });

    public static Picture Handle => Look.Paint("pouring handle", HandleWidth, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 6, HandleWidth - 2, 126, 58), 0xFF7A45, 20);
        canvas.Clay(Brush.Path($"M{HandleWidth / 2 - 46} 44H{HandleWidth / 2 + 46}L{HandleWidth / 2} 96Z"), Cream, 6);
    });

    public static Picture Rod => Look.Paint("handle rod", 40, 250, canvas => canvas.Clay(Brush.Rounded(2, 2, 38, 248, 16), Steel, 10));

    private static Picture Paint(string name, Mould mould, Action<SKCanvas> paint) =>
        Look.Paint($"mould {name} {Corners(mould)}", Mould.Width, Mould.Height, canvas =>
        {
            canvas.Translate(Mould.Width / 2f, Mould.Height / 2f);
            paint(canvas);
        });

    private static SKPath Outline(Mould mould) => Brush.Path($"M{Corners(mould)}Z");

    private static string Corners(Mould mould) => string.Join('L', mould.Corners.Select(At));

    private static string At(Vector2 corner) => string.Create(CultureInfo.InvariantCulture, $"{corner.X} {-corner.Y}");
}
