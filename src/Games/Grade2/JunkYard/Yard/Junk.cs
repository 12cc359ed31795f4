using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

public enum Junk { Bolt, Pipe, Plank, Spanner, Spring, Brush, Girder, Cable }

/// <summary>Long things that a yard collects, painted lying down. Each reaches exactly from the left edge of its picture to the right one.</summary>
static class JunkArt
{
    private const int Thickest = 92, Thinnest = 44;

    private static readonly Color Steel = 0x9AA6D6, Wood = 0xE0964A, Copper = 0xF08A4E, Rubber = 0x5A5690;

    public static IReadOnlyList<Junk> All { get; } = Enum.GetValues<Junk>();

    public static Picture Picture(this Junk kind, int length)
    {
        var thick = Math.Clamp((int)(length * 0.36f), Thinnest, Thickest);
        return Look.Paint($"junk {kind}", length, thick, canvas => Paint(canvas, kind, length, thick));
    }

    private static void Paint(SKCanvas canvas, Junk kind, float length, float thick)
    {
        var middle = thick / 2;
        switch (kind)
        {
            case Junk.Bolt:
                Box(canvas, thick * 0.4f, thick * 0.24f, length, thick * 0.76f, 6, Steel);
                Stripes(canvas, thick * 0.75f, length - 8, 16, thick * 0.3f, thick * 0.7f, 0x5C6AA8, slant: 6);
                Box(canvas, 0, 0, thick * 0.5f, thick, 8, Steel.Shade(0.12f));
                break;
            case Junk.Pipe:
                Box(canvas, 4, thick * 0.18f, length - 4, thick * 0.82f, 4, 0x35B8A6);
                Shine(canvas, 24, length - 24, thick * 0.34f);
                foreach (var x in new[] { 0, length - thick * 0.28f })
                    Box(canvas, x, 0, x + thick * 0.28f, thick, 7, 0x249A8C);
                break;
            case Junk.Plank:
                Box(canvas, 0, thick * 0.12f, length, thick * 0.88f, 5, Wood);
                using (var grain = Brush.Stroke(0xB86E2C, 3.5f))
                    canvas.Draw($"M{length * 0.1f} {thick * 0.36f}H{length * 0.6f}M{length * 0.3f} {thick * 0.64f}H{length * 0.92f}", grain);
                foreach (var x in new[] { thick * 0.26f, length - thick * 0.26f })
                    canvas.Clay(Brush.Oval(x, middle, 6, 6), Steel, 2);
                break;
            case Junk.Spanner:
                Box(canvas, middle, thick * 0.3f, length - middle, thick * 0.7f, 8, 0x6FA8F2);
                Shine(canvas, thick * 1.1f, length - thick * 1.1f, thick * 0.44f);
                foreach (var x in new[] { middle, length - middle })
                {
                    canvas.Clay(Brush.Oval(x, middle, middle, middle), 0x5590E4, 6);
                    using var hole = Brush.Fill(0x2C4A98);
                    using var nut = Brush.Polygon(x, middle, middle * 0.52f, 6, round: 0.1f);
                    canvas.DrawPath(nut, hole);
                }
                break;
            case Junk.Spring:
                var turns = Math.Max(2, (int)(length / 34));
                var (first, step) = (16f, (length - 32) / turns);
                canvas.Limb($"M{first} {middle}" + string.Concat(Enumerable.Range(0, turns).Select(turn =>
                    $"L{first + (turn + 0.25f) * step} {thick * 0.16f}L{first + (turn + 0.75f) * step} {thick * 0.84f}L{first + (turn + 1) * step} {middle}")), 9, 0xF2607E);
                foreach (var x in new[] { 0, length - 14 })
                    Box(canvas, x, thick * 0.06f, x + 14, thick * 0.94f, 5, 0xC83E62);
                break;
            case Junk.Brush:
                Box(canvas, 0, thick * 0.3f, length * 0.62f, thick * 0.7f, 12, 0xB070F0);
                Shine(canvas, 20, length * 0.55f, thick * 0.42f);
                Box(canvas, length * 0.76f, thick * 0.04f, length, thick * 0.96f, 6, 0xFFE0A0);
                Stripes(canvas, length * 0.8f, length - 4, 12, thick * 0.16f, thick * 0.84f, 0xE0A858, slant: 0, along: true);
                Box(canvas, length * 0.58f, thick * 0.12f, length * 0.79f, thick * 0.88f, 5, Steel);
                break;
            case Junk.Girder:
                using (var bars = Brush.Stroke(0xE8A020, 9))
                    for (var x = 12f; x < length - 14; x += thick * 0.8f)
                        canvas.Draw($"M{x} {thick * 0.14f}L{Math.Min(length - 10, x + thick * 0.4f)} {thick * 0.86f}L{Math.Min(length - 10, x + thick * 0.8f)} {thick * 0.14f}", bars);
                foreach (var y in new[] { 0, thick * 0.8f })
                    Box(canvas, 0, y, length, y + thick * 0.2f, 4, 0xFFC23A);
                break;
            default:
                Box(canvas, 8, thick * 0.34f, length - 8, thick * 0.66f, 6, Rubber);
                Shine(canvas, 34, length - 34, thick * 0.42f);
                foreach (var x in new[] { 0, length - thick * 0.36f })
                    Box(canvas, x, thick * 0.16f, x + thick * 0.36f, thick * 0.84f, 8, Copper);
                break;
        }
    }

    private static void Box(SKCanvas canvas, float left, float top, float right, float bottom, float radius, Color color) =>
        canvas.Clay(Brush.Rounded(left, top, right, bottom, radius), color, 5);

    private static void Shine(SKCanvas canvas, float from, float to, float y)
    {
        if (to <= from)
            return;
        using var light = Brush.Stroke(Color.White.WithAlpha(0.5f), 5);
        canvas.DrawLine(from, y, to, y, light);
    }

    private static void Stripes(SKCanvas canvas, float from, float to, float gap, float top, float bottom, Color color, float slant, bool along = false)
    {
        using var pen = Brush.Stroke(color, 4);
        if (along)
            for (var y = top; y <= bottom; y += gap)
                canvas.DrawLine(from, y, to, y, pen);
        else
            for (var x = from; x <= to; x += gap)
                canvas.DrawLine(x, top, x - slant, bottom, pen);
    }
}
