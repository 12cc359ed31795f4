using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>What is built of the sand. Parts that are still missing are only an outline.</summary>
static class BuildingArt
{
    public const int Parts = 5, Width = 340, Height = 410;

    private const int Ground = 406, Layer = 78;
    private static readonly Color Wet = 0xF2B552, Flag = 0xFF4F5E, Gold = 0xFFD23C;

    /// <summary>Stands below a castle, a pyramid or a crane.</summary>
    public static Picture Hill(Color color) => Look.Paint($"sand hill {color}", 470, 220, canvas =>
        canvas.Clay(Brush.Path("M0 216Q50 190 60 110Q70 8 146 4H324Q400 8 410 110Q420 190 470 216Z"), color, strength: 0.5f));

    public static Picture Castle(int parts) => Building($"sand castle {parts}", parts,
    [
        // From back to front; the first part is the wall.
        (3, Tower(103, 94, 237, Ground), Wet.Shade(-0.06f)),
        (4, "M165 94V4l76 30l-70 28V94Z", Flag),
        (1, Tower(7, 194, 113, Ground), Wet),
        (2, Tower(227, 194, 333, Ground), Wet),
        (0, Tower(69, 296, 271, Ground), Wet.Shade(0.12f)),
    ]);

    public static Picture Pyramid(int parts) => Building($"sand pyramid {parts}", parts,
    [
        .. Enumerable.Range(0, Parts - 1).Select(step =>
            (step, Step(step, $"v{-Layer}H{Width - Edge(step)}v{Layer}Z"), Wet.Shade(0.06f * (step % 2)))),
        (Parts - 1, Step(Parts - 1, $"L{Width / 2} {Ground - 5 * Layer}L{Width - Edge(Parts - 1)} {Ground - 4 * Layer}Z"), Gold),
    ]);

    private static Picture Building(string name, int parts, (int Part, string Shape, Color Color)[] shapes) =>
        Look.Paint(name, Width, Height, canvas =>
        {
            foreach (var (part, shape, color) in shapes)
                if (part < parts)
                    canvas.Clay(Brush.Path(shape), color);
                else
                    Outline(canvas, shape);
        });

    private static void Outline(SKCanvas canvas, string shape)
    {
        using var fill = Brush.Fill(0xA0FFFFFF);
        canvas.Draw(shape, fill);
        using var dashes = Brush.Stroke(0xC0C07A28, 5);
        dashes.PathEffect = SKPathEffect.CreateDash([16, 14], 0);
        canvas.Draw(shape, dashes);
    }

    private static int Edge(int step) => 4 + step * 36;

    private static string Step(int step, string rest) => $"M{Edge(step)} {Ground - step * Layer}{rest}";

    /// <summary>With three battlements.</summary>
    private static string Tower(int left, int top, int right, int bottom)
    {
        var tooth = (right - left) / 5f;
        return $"M{left} {bottom}V{top}h{tooth}v24h{tooth}v-24h{tooth}v24h{tooth}v-24h{tooth}V{bottom}Z";
    }
}
