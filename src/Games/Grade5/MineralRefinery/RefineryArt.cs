using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.MineralRefinery;

enum CubeLook
{
    Normal,

    /// <summary>In a selected row, in a selected column, and in both.</summary>
    InRow, InColumn, InBoth,

    /// <summary>It should have been selected.</summary>
    Missing,

    /// <summary>It shouldn't.</summary>
    Extra,
}

static class RefineryArt
{
    public const int BedRim = 8;

    /// <summary>The colours of the handles, and of what they select.</summary>
    public static readonly Tint Columns = Tint.Yellow, Rows = Tint.Pink;

    private static readonly Color Iron = 0x4A4F86, Yellow = 0xFFC23D, Cream = 0xFFF4DC;

    public static Cast.Creature Digger => (Animals.Dog with { Name = "mining dog", Suit = 0x3E9FA8 }).Wearing(Hat.Builder);

    public static Cast.Creature Smith => (Animals.Cat with { Name = "refining cat", Suit = 0xE0668F }).Wearing(Hat.Builder);

    public static Picture Solved(Fraction columns, Fraction rows, float side) =>
        FractionArea.Picture(columns, rows, side, side, Columns, Rows);

    /// <summary>A cube of crystal, seen from the front.</summary>
    public static Picture Cube(CubeLook look) => Look.Paint($"mineral cube {look}", MineralBoard.Pitch - 4, MineralBoard.Pitch - 4, canvas =>
    {
        const int side = MineralBoard.Pitch - 4;
        Color color = look switch
        {
            CubeLook.Normal => 0x3FC6E8,
            CubeLook.InRow => Rows.Upper,
            CubeLook.InColumn => Columns.Upper,
            CubeLook.InBoth => 0xFF7A2E,
            CubeLook.Missing => 0xFFC23D,
            _ => 0xF0607A,
        };
        canvas.Clay(Brush.Rounded(1, 1, side - 1, side - 1, 12), color, 6);
        using var facet = Brush.Fill(0x60FFFFFF);
        canvas.Draw($"M12 12H{side - 12}L{side - 22} 24H22Z", facet);
        using var edge = Brush.Stroke(0x50FFFFFF, 3);
        canvas.Draw($"M22 24H{side - 22}V{side - 20}H22ZM22 {side - 20}L12 {side - 10}M{side - 22} {side - 20}L{side - 12} {side - 10}", edge);
    });

    /// <summary>Where the cubes of a whole lie, with a place for each. The first ones still glow from theirs.</summary>
    public static Picture Bed(int columns, int rows, int glowing = 0)
    {
        const int pitch = MineralBoard.Pitch;
        var (width, height) = (columns * pitch + 2 * BedRim, rows * pitch + 2 * BedRim);
        return Look.Paint($"mineral bed {columns}x{rows} {glowing}", width, height, canvas =>
        {
            canvas.Clay(Brush.Rounded(0, 0, width, height, 16), Cream, 4);
            using var place = Brush.Fill(0x3A3470);
            using var glow = Brush.Fill(0xFFB070);
            for (var row = 0; row < rows; row++)
                for (var column = 0; column < columns; column++)
                    canvas.DrawRoundRect(BedRim + column * pitch + 2, BedRim + row * pitch + 2, pitch - 4, pitch - 4, 12, 12,
                        row * columns + column < glowing ? glow : place);
        });
    }

    /// <summary>The cave's left wall, in which the crystals lie.</summary>
    public static Picture Wall => Look.Paint("mineral wall", 510, 1600, canvas =>
    {
        const string edge = "H420Q474 40 452 130L486 250Q506 330 466 420L494 560Q508 660 470 740L496 900Q506 990 468 1080L500 1230"
            + "Q510 1330 484 1600";
        canvas.Clay(Brush.Path($"M0 0{edge}H0Z"), 0xB98373, 16);
        for (var i = 0; i < 34; i++)
        {
            var (x, y, size) = (30 + i * 167 % 430, 40 + i * 271 % 1500, 16 + i * 7 % 22);
            Color color = i % 3 == 0 ? 0xD09C86u : 0xA67265u;
            canvas.Clay(Brush.Rounded(x - size * 1.5f, y - size, x + size * 1.5f, y + size, size * 0.8f), color, 4);
        }
    });

    /// <summary>Juts out of the cave's wall.</summary>
    public static Picture Ledge => Look.Paint("mineral ledge", 520, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M30 8H520V70L430 84L300 66L170 80L60 56Q0 30 30 8Z"), 0x8A70B8, 10);
        canvas.Clay(Brush.Rounded(14, 2, 520, 28, 14), 0xC9A8E0, 5);
    });

    /// <summary>It looks to the left, where its drill is.</summary>
    public static Picture Excavator => Look.Paint("mineral excavator", 470, 420, canvas =>
    {
        canvas.Clay(Brush.Rounded(130, 320, 460, 414, 46), Iron, 8);
        foreach (var x in (float[])[178, 256, 334, 412])
            canvas.Clay(Brush.Oval(x, 367, 30, 30), Cream, 5);
        canvas.Limb("M250 250L150 110L90 210", 40, 0xF2A01E);
        canvas.Clay(Brush.Oval(150, 112, 30, 30), Iron, 5);
        canvas.Clay(Brush.Rounded(170, 200, 460, 330, 34), Yellow, 12);
        canvas.Clay(Brush.Rounded(270, 70, 430, 230, 30), Yellow, 10);
        canvas.Clay(Brush.Rounded(290, 94, 392, 190, 18), 0xA8E8FF, 4);
        canvas.Clay(Brush.Rounded(56, 190, 130, 226, 12), Iron, 5);
        canvas.Clay(Brush.Path("M62 222H124L93 330Z"), 0xB9C8F0, 6);
        using var thread = Brush.Stroke(0x8090C0, 7);
        canvas.Draw("M68 244L116 256M76 270L110 280", thread);
    });

    /// <summary>A furnace with a funnel, a warm window and a chimney.</summary>
    public static Picture Refinery => Look.Paint("mineral refinery", 470, 290, canvas =>
    {
        canvas.Clay(Brush.Rounded(352, 6, 412, 130, 14), Iron, 7);
        canvas.Clay(Brush.Path("M50 10H320L262 92H108Z"), Iron, 8);
        canvas.Clay(Brush.Rounded(20, 80, 450, 280, 44), 0xF2884B, 14);
        canvas.Clay(Brush.Rounded(90, 122, 280, 240, 50), Iron, 6);
        canvas.Clay(Brush.Rounded(104, 136, 266, 226, 40), 0xFFD24A, 4);
        canvas.Clay(Brush.Path("M130 222Q120 178 156 158Q158 186 176 180Q178 150 204 144Q198 176 226 186Q244 204 234 222Z"), 0xFF6A3A, 4);
        canvas.Clay(Brush.Oval(364, 176, 46, 46), Cream, 6);
        canvas.Limb("M364 176L390 150", 9, 0xE0414F);
    });
}
