using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What only the duel paints.</summary>
static class DuelArt
{
    public const int MoleWidth = 320, MoleHeight = 350;

    /// <summary>The part of a mole that holds the number, counted from its middle.</summary>
    public const int PlateY = -84;

    private static readonly Color Fur = 0xD98E4E;

    /// <summary>A racer's face on a pin that stands on the bar, or hangs below it.</summary>
    public static Picture Face(ZivoreroOutfit outfit, bool isOwn, bool isRobot)
    {
        const float width = 150, height = 160, radius = 60;
        return Look.Paint($"duel face {outfit.gender} {string.Join(' ', outfit.arr_CurrentClothes)} {isOwn} {isRobot}", width, height, canvas =>
        {
            var tint = isOwn ? Tint.Orange : Tint.Blue;
            var y = isOwn ? 76f : height - 70;
            canvas.Clay(Brush.Path(isOwn ? "M50 118H100L75 158Z" : $"M50 {height - 118}H100L75 2Z"), tint.Lower, 5);
            canvas.Clay(Brush.Oval(75, y, radius + 9, radius + 9), tint.Lower, 6);
            using (var ground = Brush.Radial(75, y - 15, 90, tint.Upper.Shade(0.6f), tint.Upper, tint.Lower))
                canvas.DrawCircle(75, y, radius, ground);
            canvas.Save();
            using (var disc = Brush.Oval(75, y, radius, radius))
                canvas.ClipPath(disc, antialias: true);
            canvas.Translate(75, y - 57);
            canvas.Scale(0.42f);
            canvas.Translate(-ZivoreroArt.Middle, 0);
            ZivoreroArt.Paint(canvas, outfit);
            if (isRobot)
                DuelRobot.PaintAntenna(canvas);
            canvas.Restore();
            if (isRobot)
                DuelRobot.PaintSign(canvas, 122, y + 38, 50);
        });
    }

    /// <summary>Holds up a dark plate for its number.</summary>
    public static Picture Mole(Mood mood) => Look.Paint($"duel mole {mood}", MoleWidth, MoleHeight, canvas =>
    {
        Body(canvas, Fur, 0xFF8AC0);
        canvas.Eyes(160, 108, 84, 26, mood);
        Snout(canvas, 0xFFC6DE, 0xFF6FA5);
        if (mood == Mood.Cheering)
            canvas.BothSides(() => canvas.Glow(82, 146, 24, 15, 0xB0FF7FB0), 160);
        Plate(canvas, mood == Mood.Cheering ? Tint.Green.Lower : Tint.Night.Upper, mood == Mood.Cheering ? 0xD9FFD0u : 0xFFFFFFu);
    });

    /// <summary>After the bang: full of soot, with its hair on end, and quite unharmed.</summary>
    public static Picture SootyMole => Look.Paint("duel mole sooty", MoleWidth, MoleHeight, canvas =>
    {
        Color soot = 0x4A4358;
        foreach (var (x, top) in new[] { (112f, 26f), (136f, 6f), (160f, 16f), (186f, 4f), (210f, 28f) })
            canvas.Limb($"M{x} 66L{x + (x - 160) * 0.22f} {top}", 10, soot);
        Body(canvas, soot, 0x6E6480);
        foreach (var x in (float[])[118, 202])
        {
            using (var white = Brush.Fill(Color.White))
                canvas.DrawCircle(x, 108, 27, white);
            using var swirl = Brush.Stroke(0x2A1F4A, 5);
            canvas.Draw($"M{x} 108Q{x + 9} 98 {x + 11} 109Q{x + 8} 124 {x - 6} 120Q{x - 19} 112 {x - 12} 96Q{x - 2} 84 {x + 12} 90", swirl);
        }
        Snout(canvas, 0x857B98, 0x5A5070);
        Plate(canvas, 0x332D44, 0x8C839C);
    });

    /// <summary>A comic's bang.</summary>
    public static Picture Bang => Look.Paint("duel bang", 420, 420, canvas =>
    {
        canvas.Clay(Brush.Polygon(210, 210, 205, 13, 0.62f, 0.04f), 0xFF5A3C, 8);
        canvas.Clay(Brush.Polygon(210, 210, 152, 13, 0.62f, 0.04f), 0xFFC72E, 8);
        canvas.Clay(Brush.Polygon(210, 210, 92, 13, 0.62f, 0.04f), 0xFFFFFF, 4);
    });

    /// <summary>The rim that a mole comes out of.</summary>
    public static Picture Hole => Look.Paint("duel hole", 330, 120, canvas =>
    {
        canvas.Clay(Brush.Oval(165, 62, 163, 56), 0x8C7BD8, 12);
        using var dark = Brush.Vertical(14, 104, 0x1B1440, 0x3A2D78);
        canvas.DrawOval(165, 58, 132, 38, dark);
    });

    /// <summary>Hides a mole's lower edge, so that it stands in its hole.</summary>
    public static Picture HoleRim => Look.Paint("duel rim", 330, 70, canvas =>
    {
        canvas.Clay(Brush.Path("M2 6C30 52 300 52 328 6C330 44 260 68 165 68C70 68 0 44 2 6Z"), 0x9C8BE6, 9);
        canvas.Shine(92, 48, 60, 8, 0.4f, 8);
    });

    /// <summary>A moon's ground, with a hill for an edge.</summary>
    public static Picture Ground(float width, float height) => Look.Paint("duel ground", width, height, canvas =>
    {
        using (var soil = Brush.Vertical(0, height, 0x7A69C8, 0x5A4AA6, 0x3E3384))
            canvas.Draw($"M0 70Q{width * 0.3f} 0 {width * 0.55f} 34T{width} 40V{height}H0Z", soil);
        using var light = Brush.Stroke(0x80D8CCFF, 7);
        canvas.Draw($"M0 70Q{width * 0.3f} 0 {width * 0.55f} 34T{width} 40", light);
        var dice = new Random(7);
        for (var i = 0; i < 60; i++)
        {
            var (x, y, size) = (dice.NextSingle() * width, 110 + dice.NextSingle() * (height - 130), 6 + dice.NextSingle() * 20);
            using var speck = Brush.Fill(i % 2 == 0 ? 0x30FFFFFFu : 0x30201050u);
            canvas.DrawOval(x, y, size, size * 0.4f, speck);
        }
    }, sharpest: 1);

    /// <summary>A coil with a ball on its top, from which sparks fly.</summary>
    public static Picture Pole => Look.Paint("duel pole", 150, 300, canvas =>
    {
        canvas.Clay(Brush.Rounded(18, 252, 132, 296, 18), 0x4552E0);
        canvas.Clay(Brush.Rounded(54, 90, 96, 262, 14), 0xB9C6E8);
        for (var y = 118; y < 250; y += 26)
            canvas.Clay(Brush.Rounded(38, y, 112, y + 17, 8), 0xFF932A, 4);
        canvas.Clay(Brush.Oval(75, 60, 52, 42), 0xDDE6FA);
        canvas.Shine(56, 42, 34, 14, 0.9f);
    });

    public static Picture Ball => Look.Paint("duel ball", 90, 90, canvas =>
    {
        canvas.Glow(45, 45, 45, 45, 0xFF7FE9FF);
        canvas.Clay(Brush.Polygon(45, 45, 34, 6, 0.4f, 0.1f), 0xFFFFFF, 3);
    });

    private static void Body(SKCanvas canvas, Color fur, Color ears)
    {
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(66, 70, 27, 29), fur);
            canvas.Clay(Brush.Oval(66, 72, 14, 16), ears, 3);
        }, 160);
        canvas.Clay(Brush.Path("M160 34C236 34 276 90 276 168V320C276 338 250 348 160 348C70 348 44 338 44 320V168C44 90 84 34 160 34Z"), fur, 24);
    }

    private static void Snout(SKCanvas canvas, Color snout, Color nose)
    {
        canvas.Clay(Brush.Oval(160, 150, 46, 30), snout, 7);
        canvas.Clay(Brush.Oval(160, 138, 18, 13), nose, 4);
        using var mouth = Brush.Stroke(0x2A1F4A, 5);
        canvas.Draw("M142 158Q151 170 160 160Q169 170 178 158", mouth);
    }

    private static void Plate(SKCanvas canvas, Color face, Color rim)
    {
        canvas.Clay(Brush.Rounded(14, 182, 306, 334, 38), rim, 7);
        using (var inside = Brush.Vertical(192, 324, face.Shade(0.08f), face.Shade(-0.12f)))
            canvas.DrawRoundRect(24, 192, 272, 132, 30, 30, inside);
        canvas.BothSides(() => canvas.Clay(Brush.Oval(26, 244, 22, 27), 0xFFC6DE, 6), 160);
    }
}
