using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.RoundingLab;

/// <summary>A bear sewn together from what was left, with a bolt on each side of his head.</summary>
static class PatchworkBear
{
    private static readonly Color Thread = 0x3E4A6E;

    public static Cast.Creature Picture { get; } = Animals.Bear with
    {
        Name = "patchwork bear",
        Skin = 0x86C8A4,
        Suit = 0xB48AD8,
        Boots = 0xE08A5A,
        Gloves = 0xF0C060,
        Back = canvas => canvas.Clay(Brush.Rounded(22, 150, 278, 182, 12), 0x8C96C8, 6),
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(112, 266, 176, 322, 10), 0xFF9AA8, 4);
            Sew(canvas, "M112 272H176M112 316H176");
        },
        Front = canvas =>
        {
            canvas.Clay(Brush.Path("M176 80L226 94L234 126L190 112Z"), 0xF0C060, 3);
            Sew(canvas, "M176 80L190 112L234 126M84 100L124 88");
        },
    };

    /// <summary>A seam with a stitch across it every few units.</summary>
    private static void Sew(SKCanvas canvas, string seam)
    {
        using var thread = Brush.Stroke(Thread, 3);
        canvas.Draw(seam, thread);
        using var stitches = Brush.Stroke(Thread, 14);
        stitches.StrokeCap = SKStrokeCap.Butt;
        stitches.PathEffect = SKPathEffect.CreateDash([3, 9], 4);
        canvas.Draw(seam, stitches);
    }
}
