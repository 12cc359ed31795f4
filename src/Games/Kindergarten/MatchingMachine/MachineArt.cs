/*
 * Draws the professor, his laboratory and the parts of the machine and balance, each as a named
 * picture of fixed size with its own coordinates. Within a picture later shapes cover earlier
 * ones, so the order of the calls decides what is hidden. Front, Tray, Ray and Plinth come in
 * variants and put the variant into the name. Beam and Pan take their measures from Bench, whose
 * Tilt moves those parts, so art and motion stay in step when its constants change.
 */
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>The professor and his shrink-and-grow machine.</summary>
static class MachineArt
{
    private static readonly Color Body = 0x8F6FE8, Trim = 0xFF7FAE, Brass = 0xFFC94A, Gold = 0xFFB81F, Steel = 0xDDE2F7, Dark = 0x37307F;

    /// <summary>
    /// The with expression changes a copy and leaves Animals.Owl as it is. This is built once,
    /// whereas the pictures below are asked for anew on each read.
    /// </summary>
    public static Cast.Creature Professor { get; } = Animals.Owl with
    {
        Name = "professor owl",
        Chest = canvas =>
        {
            canvas.BothSides(() => canvas.Clay(Brush.Path("M98 236L142 250V352Q104 354 88 330Q78 280 98 236Z"), 0xF8FAFF, 5));
            canvas.Limb("M184 292V312", 7, 0x2BA0E6);
            canvas.Clay(Brush.Rounded(170, 304, 200, 330, 7), 0xD5DAF0, 3);
        },
        Front = canvas =>
        {
            canvas.BothSides(() => canvas.Clay(Brush.Path("M150 254L122 238Q114 254 122 270Z"), Trim, 4));
            // Drawn after the two wings to cover the point at x 150 where they begin.
            canvas.Clay(Brush.Oval(150, 254, 9, 9), Trim);
            using var rim = Brush.Stroke(0x14A9B0, 7);
            canvas.BothSides(() => canvas.DrawCircle(106, 152, 40, rim));
        },
    };

    /// <summary>A bare laboratory: the machine would hide its shelves.</summary>
    public static Place Room => new("test room", 4, land =>
    {
        land.Wall();
        land.Joints(120, 120);
        land.Chequers(0xBFE6F2, 0x60FFFFFF);
    });

    /// <summary>Its vents show beside a short row of words.</summary>
    public static Picture Desk => Look.Paint("word desk", 1080, 360, canvas =>
    {
        // Wider and deeper than the picture on purpose: the sides and the lower corners are cut
        // off, and only the top edge shows.
        canvas.Clay(Brush.Rounded(-30, 2, 1110, 420, 70), Body, 12);
        using var vents = Brush.Stroke(Body.Shade(-0.22f), 16);
        for (var y = 72; y < 250; y += 40)
            canvas.BothSides(() => canvas.DrawLine(70, y, 240, y, vents), middle: 540);
        // Nine keys, 100 apart, run from 114 to 966, which leaves the same margin on both sides of
        // the 1080. The colours repeat after every third.
        for (var i = 0; i < 9; i++)
            canvas.Clay(Brush.Rounded(114 + i * 100, 312, 166 + i * 100, 330, 9), (i % 3) switch { 0 => Trim, 1 => Brass, _ => 0x7DDFFF });
    });

    /// <summary>Where the words lie. It stretches in the middle.</summary>
    public static Picture Pad => Look.Paint("word pad", 200, 266, canvas =>
    {
        // The corners' radius of 50 fits within the 60 kept at each end, so stretching doesn't
        // distort them.
        using var top = Brush.Vertical(0, 266, 0xE6DEFF, 0xF8F4FF);
        canvas.DrawRoundRect(0, 0, 200, 266, 50, 50, top);
    }, new(60, 0, 60, 0));

    /// <summary>
    /// Room for 206 a word and 80 over: four words give 904. Five would give 1110, so they are held
    /// to 1064, inside the desk's 1080.
    /// </summary>
    public static int PadWidth(int words) => Math.Min(1064, 206 * words + 80);

    /// <summary>The glass case in which A and B stand, lined with squared paper, and the pipes below it.</summary>
    public static Picture Chamber => Look.Paint("test chamber", 1060, 1180, canvas =>
    {
        canvas.Shadow(530, 1140, 560);
        // Pipes come before the case, which reaches down to 680 and so hides the end that starts
        // at 640.
        canvas.Limb("M900 640V820M740 800H790Q820 800 820 830V980H860", 40, Brass);
        canvas.BothSides(() =>
        {
            canvas.Limb("M366 880V1120", 44, Steel);
            canvas.Clay(Brush.Rounded(326, 1104, 406, 1146, 18), Trim);
        }, middle: 530);
        canvas.Clay(Brush.Rounded(10, 4, 1050, 680, 80), Body, 14);
        using (var paper = Brush.Vertical(30, 620, 0xFFFDF2, 0xFFF0CC))
            canvas.DrawRoundRect(36, 30, 988, 600, 56, 56, paper);
        using var squares = Brush.Stroke(0x30C08A40, 3);
        // Steps of 49 from 89 put the tenth line on 530, the middle of the case, and the last on
        // 971, so the squares are even on both sides.
        for (var x = 89; x < 1000; x += 49)
            canvas.DrawLine(x, 34, x, 626, squares);
        // Counted upwards from 550, which fixes a line there. The last one drawn is at 109, since
        // 60 itself is excluded.
        for (var y = 550; y > 60; y -= 49)
            canvas.DrawLine(40, y, 1020, y, squares);
        foreach (var x in (float[])[90, 170, 250, 810, 890, 970])
            canvas.Clay(Brush.Oval(x, 652, 11, 11), Brass);
    });

    /// <summary>What hides the tray once it is in. The core shows in its window.</summary>
    public static Picture Front(bool isGolden) => Look.Paint($"machine front {isGolden}", 470, 290, canvas =>
    {
        const string casing = "M30 2H440Q470 2 466 34L440 240Q436 276 400 276H70Q34 276 30 240L4 34Q0 2 30 2Z";
        canvas.Clay(Brush.Path(casing), isGolden ? Gold : Body, 14);
        canvas.Clay(Brush.Rounded(84, 250, 386, 288, 19), Trim);
        // A ring of 108 under a window of 90 leaves a rim 18 wide.
        canvas.Clay(Brush.Oval(235, 126, 108, 108), isGolden ? 0xFFF3C4 : Brass, 8);
        using var window = Brush.Radial(235, 126, 90, 0x6A5FE0, Dark);
        canvas.DrawCircle(235, 126, 90, window);
        foreach (var (y, color) in new (float, Color)[] { (66, 0x7DDFFF), (122, 0xFFFFFF), (178, 0xFF9CC4) })
            canvas.BothSides(() => canvas.Clay(Brush.Rounded(52, y - 11, 104, y + 11, 11), color), middle: 235);
    });

    /// <summary>In the console's units.</summary>
    public static Picture Tray(bool isGolden) => Look.Paint($"word tray {isGolden}", 380, 400, canvas =>
    {
        // Starts above the picture, so the rounded top is cut off and the tray's upper end looks
        // straight.
        canvas.Clay(Brush.Rounded(4, -60, 376, 396, 64), isGolden ? Gold : Steel, 12);
        using var hollow = Brush.Vertical(20, 360, Dark, 0x5A52B8);
        canvas.DrawRoundRect(42, 18, 296, 340, 54, 54, hollow);
    });

    public static Picture Core => Look.Paint("machine core", 170, 170, canvas =>
    {
        using var orbit = Brush.Stroke(0x9FF0FF, 6);
        // The turns add up around the centre. Three of 120 degrees make a full circle, so the
        // canvas is upright again afterwards; another count needs another angle.
        for (var i = 0; i < 3; i++)
        {
            canvas.DrawOval(85, 85, 72, 27, orbit);
            canvas.Clay(Brush.Oval(157, 85, 10, 10), Brass);
            canvas.RotateDegrees(120, 85, 85);
        }
        canvas.Clay(Brush.Oval(85, 85, 19, 19), Trim);
    });

    /// <summary>Covers the core while the machine works on a word.</summary>
    public static Picture Screen => Look.Paint("machine screen", 264, 226, canvas =>
        canvas.Clay(Brush.Rounded(2, 2, 262, 224, 58), Brass, 8));

    public static Picture Lamp => Look.Paint("ray lamp", 220, 120, canvas =>
    {
        // Goes first because the shade and its rim cover most of it. Only the part below 94 peeks
        // out.
        canvas.Clay(Brush.Oval(110, 84, 46, 32), 0x7DDFFF);
        canvas.Clay(Brush.Rounded(84, 0, 136, 40, 8), Brass);
        canvas.Clay(Brush.Path("M22 84Q30 22 110 22Q190 22 198 84Z"), Trim);
        canvas.Clay(Brush.Rounded(8, 74, 212, 94, 10), Brass);
    });

    public static Picture Ray(Tint tint) => Look.Paint($"ray {tint.Lower}", 460, 440, canvas =>
    {
        var glow = tint.Upper;
        // Only the alpha is replaced, so the colour stays the same while the light thins from 0.8
        // at the lamp to 0.2 at the foot.
        using var light = Brush.Vertical(0, 440, glow with { A = 0.8f }, glow with { A = 0.35f }, glow with { A = 0.2f });
        canvas.Draw("M176 0H284L456 420Q230 456 4 420Z", light);
    });

    /// <summary>The machine's tank, with a screen for its wave.</summary>
    public static Picture Tank => Look.Paint("machine tank", 220, 420, canvas =>
    {
        canvas.Shadow(110, 400, 220);
        canvas.Clay(Brush.Rounded(26, 30, 194, 260, 30), 0xE4FAFF, 6);
        canvas.Clay(Brush.Rounded(36, 86, 184, 256, 20), 0x3FCFE0, 10);
        canvas.Shine(60, 140, 14, 120, turned: 0);
        canvas.Clay(Brush.Path("M16 56Q20 2 110 2Q200 2 204 56Z"), Trim);
        // Follows the glass and the liquid to cover their lower ends, which reach to 260 and 256
        // while the base begins at 244.
        canvas.Clay(Brush.Rounded(6, 244, 214, 404, 34), Body, 12);
        using var screen = Brush.Fill(Dark);
        canvas.DrawRoundRect(32, 274, 156, 96, 22, 22, screen);
    });

    public static Picture Wave => Look.Paint("machine wave", 140, 80, canvas =>
    {
        using var pen = Brush.Stroke(0x9FF0FF, 7);
        // Each t mirrors the bend before it, so crest and trough alternate: four halves of 32 lead
        // from x 6 to 134.
        canvas.Draw("M6 40q16-60 32 0t32 0t32 0t32 0", pen);
    });

    public static Picture Plinth(Tint tint) => Look.Paint($"plinth {tint.Lower}", 440, 116, canvas =>
    {
        canvas.Clay(Brush.Rounded(60, 14, 380, 90, 22), tint.Lower);
        canvas.Clay(Brush.Rounded(2, 1, 438, 28, 13), tint.Upper);
        // A little larger than the white oval on top of it, which leaves a coloured ring around
        // the face.
        canvas.Clay(Brush.Oval(220, 62, 62, 52), tint.Lower);
        using var face = Brush.Fill(Color.White);
        canvas.DrawOval(220, 61, 52, 44, face);
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture Pivot => Look.Paint("balance pivot", 90, 440, canvas =>
    {
        canvas.Clay(Brush.Path("M34 20H56L64 400Q88 408 88 438H2Q2 408 26 400Z"), Color.White, 6);
        canvas.Clay(Brush.Oval(45, 30, 29, 29), Color.White);
    });

    /// <summary>
    /// Channels run from 0 to 1 here. The colour goes to the sprite's tint, not into the picture,
    /// so one white Pivot serves both looks.
    /// </summary>
    public static Color PivotColor(bool isGolden) => isGolden ? new(1, 0.733f, 0) : new Color(0.514f, 0.223f, 0.49f);

    /// <summary>Dashed, in the colour of A's plinth.</summary>
    public static Picture Frame(float width, float height) => Look.Paint("frame of A", width, height, canvas =>
    {
        using var line = Brush.Stroke(Tint.Blue.Lower, 7);
        using var dashes = SKPathEffect.CreateDash([20, 16], 0);
        line.PathEffect = dashes;
        // The line is 7 wide and reaches 3.5 beyond its path, so an inset of 5 keeps it from being
        // cut at the edges.
        canvas.DrawRoundRect(5, 5, width - 10, height - 10, 24, 24, line);
    });

    public static Picture Beam => Look.Paint("balance beam", 2 * Bench.SideX + 50, 44, canvas =>
    {
        // With SideX at 245 the picture is 540 wide and its middle lies at 270. The knobs at 22
        // and 518 are then 248 from the middle, close to where Tilt places the buckets.
        canvas.Limb($"M22 22H{2 * Bench.SideX + 28}", 22, 0xE8A23A);
        canvas.BothSides(() => canvas.Clay(Brush.Oval(22, 22, 19, 19), Trim), middle: Bench.SideX + 25);
    });

    /// <summary>It hangs by its top; what it holds stands 40 above its lower edge.</summary>
    public static Picture Pan => Look.Paint("balance pan", 300, Bench.BeamY - Bench.PanY + 40, canvas =>
    {
        // Gives 254 in a picture 300 high. The things in the pan stand at 260, so they sink 6
        // below the rim.
        const int rim = Bench.BeamY - Bench.PanY - 6;
        using var cord = Brush.Stroke(0xB07A3C, 6);
        canvas.Draw($"M16 {rim}Q30 40 150 4Q270 40 284 {rim}", cord);
        canvas.Clay(Brush.Path($"M2 {rim}H298q-14 44-70 44H72q-56 0-70-44Z"), 0xE8A23A);
    });

    /// <summary>Covers the chamber between two questions.</summary>
    public static Picture Shutter => Look.Paint("chamber shutter", 1000, 612, canvas =>
    {
        // Six slats of 102 fill the 612 exactly. Change one number and the other must still
        // divide, or the last slat is cut.
        for (var top = 0; top < 612; top += 102)
            canvas.Clay(Brush.Rounded(0, top, 1000, top + 102, 24), Steel, 8);
    });
}
