using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.RailFixer;

static class BridgeArt
{
    /// <summary>How wide the stone wall at each end of the bridge is.</summary>
    public const float Pier = 30;

    public const int TrackLength = 720, RailsHeight = 110;

    private const float Girder = 44;

    private static readonly Color Stone = 0xD9D2E0, Paint = 0xF0685C, Steel = 0x8E9CC8;

    public static Tint Whole => Tint.Purple;

    public static Tint Given => Tint.Blue;

    /// <summary>The colour of the child's planks. The question marks and the found numbers in the sums have it too.</summary>
    public static Tint Laid => Tint.Orange;

    /// <summary>Made of as many boards as its number says, so that they can be counted.</summary>
    public static Picture Plank(int number, BridgeMeasures measures, Tint tint) =>
        Boards(number, measures.PlankWidth, measures.LengthOf(number), tint);

    public static Picture Boards(int count, float width, float length, Tint tint) =>
        Look.Paint($"{count} {tint.Name} boards", width, length, canvas =>
        {
            using var edge = Brush.Fill(tint.Lip);
            using var nail = Brush.Fill(tint.Lip.WithAlpha(0.7f));
            using var grain = Brush.Stroke(tint.Lip.WithAlpha(0.16f), 3);
            canvas.DrawRoundRect(0, 1, width, length - 2, 18, 18, edge);
            var (step, wood) = ((length - 8) / count, Color.Lerp(tint.Upper, tint.Lower, 0.55f));
            for (var top = 3f; top < length - step / 2; top += step)
            {
                canvas.Clay(Brush.Rounded(3, top + 1.5f, width - 3, top + step - 1.5f, 14), wood, depth: 7);
                canvas.BothSides(() => canvas.DrawCircle(15, top + step / 2, 4.5f, nail), width / 2);
                canvas.Draw($"M28 {top + step * 0.27f}q{width * 0.2f} -7 {width * 0.45f} 0", grain);
                canvas.Draw($"M{width - 28} {top + step * 0.75f}q{width * -0.2f} 7 {width * -0.4f} 0", grain);
            }
        });

    /// <summary>The plain face under a number.</summary>
    public static Picture Plate => Look.Paint("plank plate", 116, 116, canvas => canvas.Clay(Brush.Oval(58, 58, 55, 55), 0xFFFFFF, 6, 0.6f));

    public static Picture Gap(float width, float length) => Look.Paint("bridge gap", width, length, canvas =>
    {
        using var fill = Brush.Fill(Color.White.WithAlpha(0.8f));
        using var rim = Brush.Stroke(Color.White, 7);
        using var dashes = SKPathEffect.CreateDash([16, 16], 0);
        rim.PathEffect = dashes;
        canvas.DrawRoundRect(5, 5, width - 10, length - 10, 16, 16, fill);
        canvas.DrawRoundRect(5, 5, width - 10, length - 10, 16, 16, rim);
    });

    public static Picture Outline(float width, float length) => Look.Paint("gap outline", width, length, canvas =>
    {
        using var rim = Brush.Stroke(Tint.Yellow.Lower, 12);
        canvas.DrawRoundRect(7, 7, width - 14, length - 14, 20, 20, rim);
    });

    /// <summary>Two stone walls and two girders around planks of this width.</summary>
    public static Picture Frame(float planks)
    {
        var (width, height) = (planks + 2 * Pier + 16, BridgeMeasures.Length + 2 * Girder + 24);
        return Look.Paint("bridge frame", width, height, canvas =>
        {
            const int stones = 10;
            const float top = Girder + 12, step = BridgeMeasures.Length / stones;
            using var shade = Brush.Fill(0x701A4F8C);
            using var lattice = Brush.Stroke(0xFFD9C8, 5);
            canvas.DrawRect(Pier, top, width - 2 * Pier, BridgeMeasures.Length, shade);
            canvas.BothSides(() =>
            {
                for (var y = top; y < top + BridgeMeasures.Length - 1; y += step)
                    canvas.Clay(Brush.Rounded(4, y, 8 + Pier, y + step, 9), Stone);
            }, width / 2);
            foreach (var y in (float[])[top - Girder, top + BridgeMeasures.Length])
            {
                canvas.Clay(Brush.Rounded(10, y, width - 10, y + Girder, 10), Paint);
                for (var x = 56f; x < width - 90; x += 44)
                    canvas.Draw($"M{x} {y + 32}l22 -20l22 20", lattice);
                canvas.BothSides(() => canvas.Clay(Brush.Rounded(0, y - 10, 46, y + Girder + 10, 14), 0xFFF3DC), width / 2);
            }
        });
    }

    /// <summary>A stone causeway with sleepers and rails.</summary>
    public static Picture Track => Look.Paint("causeway", TrackLength, 260, canvas =>
    {
        for (var x = 0; x < TrackLength; x += 80)
            canvas.Clay(Brush.Rounded(x, 196, x + 80, 256, 12), Stone.Shade(-0.06f));
        canvas.Clay(Brush.Rounded(-20, 46, TrackLength + 20, 212, 10), 0xEFE3D0, depth: 8);
        for (var x = 18; x < TrackLength; x += 72)
            canvas.Clay(Brush.Rounded(x, 64, x + 36, 196, 8), 0xC08C5C);
        canvas.Translate(0, (260 - RailsHeight) / 2f);
        PaintRails(canvas, TrackLength);
    });

    /// <summary>Alike all along, so they can be drawn out to any length.</summary>
    public static Picture Rails => Look.Paint("rails", 40, RailsHeight, canvas => PaintRails(canvas, 40));

    private static void PaintRails(SKCanvas canvas, float length) => canvas.Limb($"M-20 18H{length + 20}M-20 92H{length + 20}", 18, Steel);
}
