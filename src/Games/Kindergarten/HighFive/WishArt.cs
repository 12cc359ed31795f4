/*
 * Paints the question as a picture for a child who can't read. Of moves the origin to the middle
 * of the square and hands over to one painter per measure, so their coordinates count from the
 * centre, with y growing downwards. What is asked for is drawn in the strong colours, and the
 * painters that show an opposite draw it in Pale. Each painter ends with Arrow, which points
 * outwards or up for more and inwards or down for less, except that a heavy weight points down.
 */
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The question without words, its opposite pale beside it. Left and right are alike, so it points at nobody.</summary>
static class WishArt
{
    private const int Size = 230, Middle = Size / 2, BlockSize = 42;

    private static readonly Color Asked = 0xFF932A, Ink = 0x5A4696, Pale = 0xD3DCEC, Iron = 0x8A8F9E;

    public static Picture Of(Measure measure, bool more) => Look.Paint($"wish {measure.PlanetId} {more}", Size, Size, canvas =>
    {
        canvas.Translate(Middle, Middle);
        // Whatever isn't tested here, Volume for one, falls through to the glass.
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

    private static void Height(SKCanvas canvas, bool tall)
    {
        Tower(canvas, 0, tall ? 4 : 2, isAsked: true);
        foreach (var x in (float[])[-56, 56])
            Tower(canvas, x, tall ? 2 : 4, isAsked: false);
        // Four blocks reach up to −77 and two only to 7, so the arrow's distance changes with the
        // tower to keep it just above.
        Arrow(canvas, 0, tall ? 95 : 30, outwards: tall);
    }

    private static void Tower(SKCanvas canvas, float x, int blocks, bool isAsked)
    {
        // The lowest block is centred on 70 whatever the count, so tall and short towers share a
        // floor at 91.
        for (var i = 0; i < blocks; i++)
            Block(canvas, x, 70 - i * BlockSize, i, isAsked);
    }

    private static void Length(SKCanvas canvas, bool isLong)
    {
        Row(canvas, -46, isLong ? 2 : 5, isAsked: false);
        Row(canvas, 8, isLong ? 5 : 2, isAsked: true);
        // Moves the origin for the arrows alone, so it must follow both rows. A long row gets them
        // beneath it, a short one at its ends.
        canvas.Translate(0, isLong ? 56 : 10);
        foreach (var angle in (float[])[90, 270])
            Arrow(canvas, angle, 70, outwards: isLong);
    }

    private static void Row(SKCanvas canvas, float y, int blocks, bool isAsked)
    {
        // Centres the row: two blocks lie at −21 and 21, five from −84 to 84. Dividing by 2f keeps
        // the half step.
        for (var i = 0; i < blocks; i++)
            Block(canvas, (i - (blocks - 1) / 2f) * BlockSize, y, i, isAsked);
    }

    private static void Block(SKCanvas canvas, float x, float y, int number, bool isAsked)
    {
        const float half = BlockSize / 2f;
        Color color = !isAsked ? Pale : number % 2 == 0 ? Asked : 0xFFC94A;
        canvas.Clay(Brush.Rounded(x - half, y - half, x + half, y + half, 5), color, 4);
    }

    private static void Ball(SKCanvas canvas, bool big)
    {
        // Radii. Each centre lies its own radius above 56, so all the balls rest on one line.
        var (asked, other) = big ? (66f, 20f) : (27f, 42f);
        foreach (var side in (int[])[-1, 1])
            canvas.Clay(Brush.Oval(side * (big ? 82 : 70), 56 - other, other, other), Pale);
        canvas.Clay(Brush.Oval(0, 56 - asked, asked, asked), Asked);
        Face(canvas, 51 - asked);
        Arrow(canvas, 0, big ? 96 : 34, outwards: big);
    }

    /// <summary>An anvil or a balloon. Neither is in a bag, so the child can't just look for the same picture.</summary>
    private static void Weight(SKCanvas canvas, bool heavy)
    {
        if (heavy)
            canvas.Clay(Brush.Path("M-98-62H98Q90-18 52-8Q30 2 36 22Q42 36 70 42V62H-70V42Q-42 36-36 22Q-30 2-52-8Q-90-18-98-62Z"), Iron);
        else
        {
            using var thread = Brush.Stroke(Ink, 5);
            canvas.Draw("M0 56V110", thread);
            canvas.Clay(Brush.Path("M0 48L14 68H-14Z"), Asked);
            canvas.Clay(Brush.Oval(0, -8, 54, 63), Asked);
        }
        Face(canvas, heavy ? -30 : -10);
        // The turn alone gives the direction here, down for heavy and up for light, so the arrow
        // is never flipped.
        Arrow(canvas, heavy ? 180 : 0, 92, outwards: true);
    }

    private static void Glass(SKCanvas canvas, bool full)
    {
        // Only the upper edge moves, and the glass is drawn afterwards so that its outline stays
        // on top.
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
        // Turning before moving carries the arrow along its own direction: 90 and 70 put it 70 to
        // the right. The flip comes last, so it reverses the arrow in place.
        canvas.RotateDegrees(angle);
        canvas.Translate(0, -distance);
        canvas.Scale(1, outwards ? 1 : -1);
        using var pen = Brush.Stroke(Ink, 10);
        canvas.Draw("M0 14V-14M-15 0L0-15L15 0", pen);
        canvas.Restore();
    }
}
