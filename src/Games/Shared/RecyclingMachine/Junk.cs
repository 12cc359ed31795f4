using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public enum Junk { Bolt, Pipe, Plank, Spanner, Spring, Brush, Girder, Cable }

/// <summary>Long things that a yard collects, painted lying down. Each reaches exactly from edge to edge of its picture.</summary>
static class JunkArt
{
    private const int Thickest = 124, Thinnest = 44;

    private static readonly Color Steel = 0x9AA6D6, Wood = 0xE0964A, Copper = 0xF08A4E, Rubber = 0x5A5690;

    public static IReadOnlyList<Junk> All { get; } = Enum.GetValues<Junk>();

    /// <summary>What may really be so long: there is no paintbrush of 3 m and no girder of 10 cm.</summary>
    public static IReadOnlyList<Junk> OfLength(float metres) => metres switch
    {
        < 0.05f => [Junk.Bolt, Junk.Spring],
        < 0.3f => [Junk.Bolt, Junk.Spanner, Junk.Spring, Junk.Brush],
        < 10 => [Junk.Pipe, Junk.Plank, Junk.Girder, Junk.Cable],
        _ => [Junk.Girder, Junk.Cable],
    };

    public static Picture Picture(this Junk kind, int length)
    {
        var thick = Math.Clamp((int)(length * 0.48f), Thinnest, Thickest);
        return Look.Paint($"junk {kind}", length, thick, canvas => Paint(canvas, kind, length, thick));
    }

    private static void Paint(SKCanvas canvas, Junk kind, float length, float thick)
    {
        var middle = thick / 2;
        switch (kind)
        {
            case Junk.Bolt:
                Box(canvas, thick * 0.4f, thick * 0.24f, length, thick * 0.76f, 6, Steel);
                using (var thread = Brush.Stroke(0x5C6AA8, 4))
                    for (var x = thick * 0.75f; x < length - 8; x += 16)
                        canvas.DrawLine(x, thick * 0.3f, x - 6, thick * 0.7f, thread);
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
                {
                    canvas.DrawLine(length * 0.1f, thick * 0.36f, length * 0.6f, thick * 0.36f, grain);
                    canvas.DrawLine(length * 0.3f, thick * 0.64f, length * 0.92f, thick * 0.64f, grain);
                }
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
                var step = (length - 32) / turns;
                var wave = $"l{step / 4} {-thick * 0.34f}l{step / 2} {thick * 0.68f}l{step / 4} {-thick * 0.34f}";
                canvas.Limb($"M16 {middle}" + string.Concat(Enumerable.Repeat(wave, turns)), 9, 0xF2607E);
                foreach (var x in new[] { 0, length - 14 })
                    Box(canvas, x, thick * 0.06f, x + 14, thick * 0.94f, 5, 0xC83E62);
                break;
            case Junk.Brush:
                Box(canvas, 0, thick * 0.3f, length * 0.62f, thick * 0.7f, 12, 0xB070F0);
                Shine(canvas, 20, length * 0.55f, thick * 0.42f);
                Box(canvas, length * 0.76f, thick * 0.04f, length, thick * 0.96f, 6, 0xFFE0A0);
                using (var bristles = Brush.Stroke(0xE0A858, 4))
                    for (var y = thick * 0.16f; y < thick * 0.84f; y += 12)
                        canvas.DrawLine(length * 0.8f, y, length - 4, y, bristles);
                Box(canvas, length * 0.58f, thick * 0.12f, length * 0.79f, thick * 0.88f, 5, Steel);
                break;
            case Junk.Girder:
                using (var bars = Brush.Stroke(0xE8A020, 9))
                    for (var x = 12f; x < length - 14; x += thick * 0.8f)
                    {
                        var (foot, next) = (Math.Min(length - 10, x + thick * 0.4f), Math.Min(length - 10, x + thick * 0.8f));
                        canvas.Draw($"M{x} {thick * 0.14f}L{foot} {thick * 0.86f}L{next} {thick * 0.14f}", bars);
                    }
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
}
