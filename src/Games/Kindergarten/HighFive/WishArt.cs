using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The question without words. Each picture is the same on both sides, so that it points at nobody.</summary>
static class WishArt
{
    private const int Size = 230, Middle = Size / 2, BlockSize = 42;

    private static readonly Color Asked = 0xFF932A, Ink = 0x5A4696;

    public static Picture Of(Measure measure, bool more) => Look.Paint($"wish {measure.PlanetId} {more}", Size, Size, canvas =>
    {
        canvas.Translate(Middle, Middle);
        if (measure == Measure.Height)
            Height(canvas, more);
        else if (measure == Measure.Size)
            Ball(canvas, more);
        else if (measure == Measure.Length)
            Length(canvas, more);
        else if (measure == Measure.Weight)
            Weight(canvas, more);
        else
            Glass(canvas, more);
    });

    /// <summary>A tower of blocks.</summary>
    private static void Height(SKCanvas canvas, bool tall)
    {
        for (var i = 0; i < (tall ? 4 : 1); i++)
            Block(canvas, 0, 80 - i * BlockSize, i);
        Arrow(canvas, 0, tall ? 90 : -22, outwards: tall);
    }

    /// <summary>A row of blocks.</summary>
    private static void Length(SKCanvas canvas, bool isLong)
    {
        var blocks = isLong ? 5 : 2;
        for (var i = 0; i < blocks; i++)
            Block(canvas, (i - (blocks - 1) / 2f) * BlockSize, -18, i);
        canvas.Translate(0, 36);
        foreach (var angle in (float[])[90, 270])
            Arrow(canvas, angle, isLong ? 76 : 56, outwards: isLong);
    }

    private static void Ball(SKCanvas canvas, bool big)
    {
        var radius = big ? 66 : 30;
        canvas.Clay(Brush.Oval(0, 0, radius, radius), Asked);
        Face(canvas, -5);
        for (var angle = 45; angle < 360; angle += 90)
            Arrow(canvas, angle, big ? 92 : 68, outwards: big);
    }

    private static void Block(SKCanvas canvas, float x, float y, int number)
    {
        const float half = BlockSize / 2f;
        canvas.Clay(Brush.Rounded(x - half, y - half, x + half, y + half, 5), number % 2 == 0 ? Asked : 0xFFC94A, 4);
    }

    private static void Weight(SKCanvas canvas, bool heavy)
    {
        Arrow(canvas, heavy ? 180 : 0, 88, outwards: true);
        if (heavy)
        {
            canvas.Clay(Brush.Polygon(0, -14, 80, 6, 1, 0.3f), 0x8A90A8);
            Face(canvas, -18);
            return;
        }
        canvas.Translate(0, 96);
        PropArt.Feather(canvas, 0xFFB3D0);
    }

    private static void Glass(SKCanvas canvas, bool full)
    {
        canvas.Clay(Brush.Rounded(-54, full ? -66 : 48, 54, 82, 6), Asked, 6);
        canvas.Limb("M-58-84V84H58V-84", 11, 0x8FB0E0);
        Arrow(canvas, 0, 0, outwards: full);
    }

    private static void Face(SKCanvas canvas, float y)
    {
        canvas.Eyes(0, y, 24, 9, Mood.Happy);
        canvas.Mouth(0, y + 17, 18, Mood.Happy);
    }

    /// <param name="angle">Clockwise from straight up.</param>
    private static void Arrow(SKCanvas canvas, float angle, float distance, bool outwards)
    {
        canvas.Save();
        canvas.RotateDegrees(angle);
        canvas.Translate(0, -distance);
        canvas.Scale(1, outwards ? 1 : -1);
        using var pen = Brush.Stroke(Ink, 10);
        canvas.Draw("M0 14V-14M-15 0L0-15L15 0", pen);
        canvas.Restore();
    }
}
