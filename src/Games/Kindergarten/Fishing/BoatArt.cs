/*
 * Paints the angler's gear from vector paths, each on a canvas of its own fixed size, and dresses
 * the cat that fishes. Only the hull varies: its level picks a pair of colours, and is part of the
 * picture's name so that the levels stay apart.
 */
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

static class BoatArt
{
    /// <summary>
    /// One pair for each level from 1 to 5. Hull subtracts 1 to index it, so any other level
    /// throws.
    /// </summary>
    private static readonly (Color Planks, Color Rail)[] Paints =
        [(0xF2695C, 0xFFF3DC), (0xFFC23D, 0xF2695C), (0x9B78EE, 0xFFE08A), (0xFF8DBA, 0xFFFFFF), (0x3F6FD0, 0xFFC23D)];

    /// <summary>Seen against sky and water alike.</summary>
    public static readonly Color Line = 0x4A5590;

    /// <summary>
    /// The with expression makes a changed copy, so the shared Animals.Cat keeps its own name and
    /// suit.
    /// </summary>
    public static Cast.Creature Cat { get; } = (Animals.Cat with { Name = "angler", Suit = 0xFFC83D }).Wearing(Hat.Captain);

    public static Picture Hull(int level) => Look.Paint($"hull {level}", 500, 190, canvas =>
    {
        var (planks, rail) = Paints[level - 1];
        canvas.Clay(Brush.Path("M14 40Q250 74 486 20Q470 150 370 182H100Q24 150 14 40Z"), planks);
        using var seam = Brush.Stroke(Sketch.Deepen(planks).WithAlpha(0.4f), 4);
        canvas.Draw("M30 92Q250 122 468 80M56 138Q250 162 438 130", seam);
        canvas.Limb("M16 38Q250 72 484 18", 26, rail);
        canvas.Limb("M330 108a34 34 0 1 0 68 0a34 34 0 1 0-68 0", 22, 0xFFFFFF);
        // Four short strokes cross the white ring on its diagonals, around its centre at 364, 108.
        using var band = Brush.Stroke(0xFF7A45, 14);
        canvas.Draw("M337 81l6 6M391 81l-6 6M337 135l6-6M391 135l-6-6", band);
    });

    /// <summary>Its tip is 10 in from the upper right corner.</summary>
    public static Picture Rod => Look.Paint("rod", 270, 350, canvas =>
    {
        canvas.Limb("M16 334Q130 50 260 10", 13, 0xB0703C);
        canvas.Limb("M16 334L48 260", 24, 0x5A4696);
        canvas.Clay(Brush.Oval(84, 236, 24, 24), 0xD5DCEA);
        canvas.Limb("M84 236l20 16", 8, 0x5A4696);
    });

    /// <summary>Dark and without a worm: a curled one would look like a numeral.</summary>
    public static Picture Hook => Look.Paint("hook", 110, 150, canvas =>
    {
        canvas.Limb("M55 40V70C86 96 78 140 44 139C22 138 12 120 16 96l14 14", 13, Line);
        canvas.Clay(Brush.Oval(55, 30, 27, 27), 0xFF5A52);
        canvas.Limb("M32 31H78", 11, 0xFFFFFF);
    });

    public static Picture Bucket => Look.Paint("fish bucket", 120, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M10 12H110L98 106H22Z"), 0x7CC4E8);
        // Drawn last to cover the bucket's upper edge: 16 wide around y 12, it reaches from 4 to
        // 20.
        canvas.Limb("M10 12H110", 16, 0xDDF1FF);
    });
}
