using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The pieces and the wholes that they are cut from. A pitch is the size of one cell.</summary>
static class PieceArt
{
    private const int Margin = 8;

    public static Picture TurnSign => Look.Paint("turn sign", 56, 56, canvas =>
    {
        using var disc = Brush.Fill(0xE6FFFFFF);
        using var pen = Brush.Stroke(Tint.Indigo.Lower, 6);
        canvas.DrawCircle(28, 28, 27, disc);
        canvas.Draw("M38 38A14 14 0 1 1 41 23M32 23l10 2l2-10", pen);
    });

    /// <summary>A padded panel of an airship's skin. On a small one the padding would look like more seams.</summary>
    public static Picture Piece(PieceKind kind, float pitch, Tint tint) => Paint($"piece {tint.Name}", kind, pitch, (canvas, path) =>
    {
        using var face = Brush.Vertical(0, kind.Height * pitch, Color.Lerp(tint.Upper, tint.Lower, 0.3f), tint.Lower);
        using var hem = Brush.Stroke(Color.White.WithAlpha(pitch < 60 ? 0 : 0.35f), pitch * 0.3f);
        using var edge = Brush.Stroke(tint.Lip, MathF.Max(5, pitch * 0.08f));
        canvas.DrawPath(path, face);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        canvas.DrawPath(path, hem);
        canvas.Restore();
        canvas.DrawPath(path, edge);
    });

    public static Picture Warning(PieceKind kind, float pitch) => Paint("warning", kind, pitch, (canvas, path) =>
    {
        using var blush = Brush.Fill(0xC0FF3040);
        using var frame = Brush.Stroke(0xF02525, Margin * 2 - 2);
        canvas.DrawPath(path, blush);
        canvas.DrawPath(path, frame);
    });

    public static Picture Outline(Whole whole, float pitch) => Paint("outline", new($"{whole}", whole, 0, 0, 4, 4), pitch, (canvas, path) =>
    {
        using var shade = Brush.Fill(Tint.Blue.Lower.WithAlpha(0.7f));
        using var line = Brush.Stroke(Tint.Navy.Lip, 12);
        canvas.DrawPath(path, shade);
        canvas.DrawPath(path, line);
    });

    /// <summary>A piece's centre of gravity, in cells from the middle of its picture, y up.</summary>
    public static Vector2 Heart(PieceKind kind)
    {
        const int fine = 6;
        using var path = PathOf(kind, fine);
        var inside = (from x in Enumerable.Range(0, kind.Width * fine)
            from y in Enumerable.Range(0, kind.Height * fine)
            where path.Contains(x + 0.5f, y + 0.5f)
            select new Vector2(x + 0.5f, y + 0.5f)).ToArray();
        return (inside.Aggregate(Vector2.Add) / inside.Length / fine - new Vector2(kind.Width, kind.Height) / 2) * new Vector2(1, -1);
    }

    private static Picture Paint(string name, PieceKind kind, float pitch, Action<SKCanvas, SKPath> paint) => Look.Paint(
        $"ship {name} {kind.Code} {pitch}", (int)(kind.Width * pitch) + 2 * Margin, (int)(kind.Height * pitch) + 2 * Margin, canvas =>
        {
            using var path = PathOf(kind, pitch);
            canvas.Translate(Margin, Margin);
            paint(canvas, path);
        });

    private static SKPath PathOf(PieceKind kind, float pitch)
    {
        using var whole = Brush.Path(kind.Whole switch
        {
            Whole.Circle => "M0 2A2 2 0 0 1 4 2A2 2 0 0 1 0 2Z",
            Whole.Square => "M0 0H4V4H0Z",
            Whole.Rectangle => "M0 1H4V3H0Z",
            Whole.Triangle => "M0 2L4 0V4Z",
            Whole.FlatHexagon => "M1 0H3L4 2L3 4H1L0 2Z",
            _ => "M2 0L4 1V3L2 4L0 3V1Z",
        });
        whole.Transform(SKMatrix.CreateScaleTranslation(pitch, pitch, -kind.Left * pitch, -kind.Top * pitch));
        using var cells = Brush.Rounded(0, 0, kind.Width * pitch, kind.Height * pitch, 0);
        return whole.Op(cells, SKPathOp.Intersect);
    }
}
