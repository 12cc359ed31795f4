using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>A power plant on a hill, whose core feeds the lamps between its masts.</summary>
static class CoreArt
{
    public const int CoreSize = 300, ConsoleWidth = 1000, ConsoleHeight = 116, RowLength = 940, RowHeight = 76;
    public const int ColumnWidth = 64, ColumnHeight = 90, LineWidth = 44;

    public const uint Dark = 0x2E3566, Power = 0xFFD83D;

    private const uint Steel = 0x8C9BC9;

    /// <summary>In a yellow suit, for work beside the core.</summary>
    public static Cast.Creature Engineer => Animals.Panda.Wearing(Hat.Builder) with
    {
        Name = "engineer panda",
        Suit = 0xFFC928,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Oval(150, 290, 34, 34), 0xFFFFFF, 4);
            canvas.Clay(Brush.Path("M158 262L132 294H148L142 318L168 284H152Z"), 0x2E3566, 2);
        },
    };

    public static Place Plant => new("power plant", 3, land =>
    {
        land.OpenSky();
        land.FarHills(0xE0926A);
        land.Field(0xD9A066);
        foreach (var side in new[] { Side.One, Side.Other })
            land.Stand(side, 60, 20, 1, () =>
            {
                land.Rod("M0 0V-1000", 24, Land.Steel);
                land.Rod("M-130-860H130M-100-740H100", 14, Land.Steel);
            });
    });

    /// <summary>A string of lamps across the sky.</summary>
    public static Picture Lamps(bool areLit) => Look.Paint($"town lamps {areLit}", 1080, 130, canvas =>
    {
        using (var wire = Brush.Stroke(Dark, 6))
            canvas.Draw("M0 20Q270 80 540 30Q810 80 1080 20", wire);
        foreach (var (x, y) in new[] { (48, 40), (130, 54), (950, 54), (1032, 40) })
        {
            if (areLit)
                canvas.Glow(x, y + 26, 62, 62, 0xFFF3A0);
            canvas.Clay(Brush.Oval(x, y + 28, 21, 24), areLit ? 0xFFF08A : 0xB7B9D6u, 4);
            canvas.Clay(Brush.Rounded(x - 12, y - 6, x + 12, y + 12, 5), Dark, 3);
        }
    });

    /// <summary>What the lines lead to, and the robot stands on.</summary>
    public static Picture Console => Look.Paint("core console", ConsoleWidth, ConsoleHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, ConsoleWidth - 2, ConsoleHeight - 2, 26), Steel, 12);
        using var groove = Brush.Fill(Dark);
        const float x = (ConsoleWidth - RowLength) / 2f, y = (ConsoleHeight - RowHeight) / 2f;
        canvas.DrawRect(x, y, RowLength, RowHeight, groove);
    });

    public static Picture ConsolePower => Beam(RowLength, 14);

    /// <summary>Pieces of one kind in a row. Fine lines divide each into its parts.</summary>
    public static Picture Taken(Tint tint, float each, int parts, float width)
    {
        const int height = RowHeight - 16;
        return Look.Paint($"{tint.Name} taken {each:0.0} {parts}", width, height, canvas =>
        {
            using var face = Brush.Vertical(0, height, tint.Upper, tint.Lower);
            using var edge = Brush.Stroke(tint.Ink, 4);
            using var seam = Brush.Stroke(Color.White.WithAlpha(0.7f), 3);
            for (var x = 0f; x < width - 1; x += each)
            {
                canvas.DrawRect(x, 0, each, height, face);
                for (var part = 1; part < parts; part++)
                    canvas.DrawLine(x + each * part / parts, 4, x + each * part / parts, height - 4, seam);
                canvas.DrawRect(x + 1, 2, each - 2, height - 4, edge);
            }
        });
    }

    public static Picture Column => Look.Paint("core column", ColumnWidth + 60, ColumnHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, ColumnWidth + 58, ColumnHeight - 2, 14), Steel, 10);
        using var groove = Brush.Fill(Dark);
        canvas.DrawRect(42, 0, 40, ColumnHeight, groove);
    });

    public static Picture Line => Look.Paint("core line", LineWidth, ColumnHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, LineWidth, ColumnHeight, 4), Steel, 6);
        using var groove = Brush.Fill(Dark);
        canvas.DrawRect(11, 0, LineWidth - 22, ColumnHeight, groove);
    });

    public static Picture LinePower(int width) => Beam(width, ColumnHeight);

    /// <summary>Behind the charge: the claws that hold the core, and its dark glass.</summary>
    public static Picture Cradle => Look.Paint("core cradle", CoreSize + 120, CoreSize + 60, canvas =>
    {
        const float middle = CoreSize / 2 + 60;
        canvas.BothSides(() => canvas.Limb($"M{middle - 50} {CoreSize + 40}C10 {CoreSize + 20} 0 190 44 120", 34, Steel), middle);
        canvas.Clay(Brush.Oval(middle, CoreSize / 2 + 20, CoreSize / 2, CoreSize / 2), 0x3B4480, 10);
        using var sleeping = Brush.Fill(0x5C67A8);
        canvas.Translate(middle, CoreSize / 2 + 20);
        canvas.Draw("M22-92L-56 16H-10L-24 92L56-22H8Z", sleeping);
    });

    public static Picture Charge => Look.Paint("core charge", CoreSize - 24, CoreSize - 24, canvas =>
    {
        const float radius = CoreSize / 2 - 12;
        using var fire = Brush.Radial(radius, radius, radius, 0xFFFBD0, Power, 0xFF9A2E);
        canvas.DrawCircle(radius, radius, radius, fire);
    });

    public static Picture Glass => Look.Paint("core glass", CoreSize, CoreSize, canvas =>
    {
        const float middle = CoreSize / 2;
        using var rim = Brush.Stroke(0xC9D4FF, 12);
        canvas.DrawCircle(middle, middle, middle - 8, rim);
        canvas.Shine(95, 78, 44, 22);
    });

    /// <summary>The glass after it broke: some shards in its cradle.</summary>
    public static Picture Broken => Look.Paint("broken core", CoreSize, CoreSize, canvas =>
    {
        using var soot = Brush.Radial(150, 150, 140, 0xD0343049, 0x80343049, 0x01343049);
        canvas.DrawCircle(150, 150, 140, soot);
        string[] shards =
        [
            "M30 190L62 120L84 226Z", "M104 262L128 170L168 274Z", "M188 268L226 158L262 206Z",
            "M96 110L116 60L136 122Z", "M196 116L216 74L236 122Z",
        ];
        foreach (var shard in shards)
            canvas.Clay(Brush.Path(shard), 0xC9D4FF, 5);
    });

    /// <summary>A bar that is a whole, and as much of it coloured as the piece is large.</summary>
    public static Picture Share(Fraction piece, Tint tint) => Look.Paint($"{tint.Name} share {piece}", 160, 92, canvas =>
    {
        const float left = 8, width = 144, height = 92;
        canvas.Clay(Brush.Rounded(0, 0, width + 16, height, 16), Color.White, 3);
        using var empty = Brush.Fill(0xE9ECF8);
        canvas.DrawRect(left, 8, width, height - 16, empty);
        using var full = Brush.Vertical(0, height, tint.Upper, tint.Lower);
        canvas.DrawRect(left, 8, width * Math.Min((float)piece, 1), height - 16, full);
        using var cut = Brush.Stroke(tint.Ink, 3);
        canvas.DrawRect(left, 8, width, height - 16, cut);
        for (var i = 1; i < piece.Denominator; i++)
            canvas.DrawLine(left + width * i / piece.Denominator, 8, left + width * i / piece.Denominator, height - 8, cut);
    });

    private static Picture Beam(float width, float height) => Look.Paint($"power beam {width} {height}", width, height, canvas =>
    {
        using var light = Brush.Fill(Power);
        canvas.DrawRect(0, 0, width, height, light);
        using var heart = Brush.Fill(0xFFFBD0);
        if (width > height)
            canvas.DrawRect(0, height * 0.3f, width, height * 0.4f, heart);
        else
            canvas.DrawRect(width * 0.3f, 0, width * 0.4f, height, heart);
    });
}
