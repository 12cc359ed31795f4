using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>Toy robots whose heads come off, and the machines around them.</summary>
static class RobotArt
{
    private const uint Steel = 0xC3CDEC, Screen = 0x2B2F6E, Glow = 0x9FF0FF;

    /// <summary>Of the bodies, which have the tens, and of the heads, which have the ones.</summary>
    public static readonly Tint Tens = Tint.Teal, Ones = Tint.Pink;

    public static Picture Body => Look.Paint("robot body", 330, 250, canvas =>
    {
        canvas.Shadow(165, 238, 220);
        canvas.BothSides(() =>
        {
            canvas.Limb("M70 60Q24 90 30 146", 26, Steel);
            canvas.Clay(Brush.Oval(30, 156, 24, 24), Tens.Lower);
            canvas.Limb("M118 190V218", 34, Steel);
            canvas.Clay(Brush.Rounded(76, 206, 152, 244, 17), Tens.Lower);
        }, 165);
        canvas.Clay(Brush.Rounded(134, 0, 196, 40, 10), Steel);
        canvas.Clay(Brush.Rounded(56, 18, 274, 204, 44), Color.Lerp(Tens.Upper, Tens.Lower, 0.5f), 16);
        canvas.Clay(Brush.Rounded(74, 48, 256, 174, 26), 0xFFFFFF, 8);
    });

    /// <summary>With a face, or with a plain plate for a number.</summary>
    public static Picture Head(Mood? mood) => Look.Paint($"robot head {mood}", 230, 190, canvas =>
    {
        canvas.Limb("M115 50V26", 12, Steel);
        canvas.Clay(Brush.Oval(115, 18, 16, 16), 0xFFD84A);
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(2, 86, 34, 144, 12), Ones.Lower), 115);
        canvas.Clay(Brush.Rounded(18, 38, 212, 188, 48), Color.Lerp(Ones.Upper, Ones.Lower, 0.5f), 14);
        if (mood is not { } feeling)
        {
            canvas.Clay(Brush.Rounded(36, 56, 194, 170, 34), 0xFFFFFF, 8);
            return;
        }
        canvas.Clay(Brush.Rounded(36, 56, 194, 170, 34), Screen, 8);
        canvas.Eyes(115, 98, 70, 22, feeling, Glow);
        canvas.Mouth(115, 140, 46, feeling, Glow);
    });

    /// <summary>What is left of the bodies or of the heads when their numbers have been put together.</summary>
    public static Picture Pile(bool isOfHeads) => Look.Paint($"pile {isOfHeads}", 290, 290, canvas =>
    {
        var tint = isOfHeads ? Ones : Tens;
        canvas.Shadow(145, 274, 270);
        foreach (var (x, y, turned) in new (float, float, float)[] { (78, 206, -12), (212, 204, 10), (92, 92, 8), (204, 96, -9) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turned);
            canvas.Clay(Part(), Color.Lerp(tint.Upper, tint.Lower, 0.5f));
            canvas.Clay(Brush.Oval(0, -34, 12, 12), Steel);
            canvas.Restore();
        }
        canvas.Clay(Brush.Rounded(22, 88, 268, 236, 38), tint.Lower, 14);
        canvas.Clay(Brush.Rounded(40, 106, 250, 218, 26), 0xFFFFFF, 8);

        SKPath Part() => isOfHeads ? Brush.Oval(0, 0, 62, 58) : Brush.Rounded(-66, -56, 66, 60, 22);
    });

    /// <summary>A magnet on its cable. What it carries hangs from its lower edge.</summary>
    public static Picture Magnet => Look.Paint("crane magnet", 200, 1000, canvas =>
    {
        canvas.Limb("M100 0V880", 14, 0x8A94C0);
        canvas.Clay(Brush.Path("M20 990V950A80 80 0 0 1 180 950V990H132V950A32 32 0 0 0 68 950V990Z"), 0xE8505A, 12);
        canvas.BothSides(() => canvas.Clay(Brush.Rounded(18, 962, 70, 998, 6), 0xEAF0FF, 8), 100);
    });

    /// <summary>Where the robots stand: its upper edge is the workshop's floor.</summary>
    public static Picture Platform => Look.Paint("robot platform", 1100, 64, canvas =>
    {
        canvas.Clay(Brush.Rounded(-20, 0, 1120, 44, 10), 0xF2C14E, 10);
        using var stripes = Brush.Stroke(0x503A2A8C, 20);
        for (var x = 20; x < 1100; x += 70)
            canvas.Draw($"M{x + 22} 8L{x} 38", stripes);
        canvas.Clay(Brush.Rounded(-20, 40, 1120, 64, 6), 0x8A94C0, 6);
    });

    /// <summary>A place on the floor where a split robot will stand.</summary>
    public static Picture Pad => Look.Paint("robot pad", 226, 84, canvas =>
    {
        canvas.Clay(Brush.Oval(113, 46, 112, 37), 0x8A94C0, 8);
        canvas.Clay(Brush.Oval(113, 38, 100, 30), 0xDDE4FA, 6);
    });

    /// <summary>What parts are dropped into.</summary>
    public static Picture Portal(Tint tint, int width, int height) => Look.Paint($"{tint.Name} portal", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, width, height, height * 0.45f), tint.Lower, 16);
        using var deep = Brush.Radial(width / 2f, height / 2f, width / 2f, 0x6A5ACD, 0x2B2F6E);
        canvas.DrawRoundRect(20, 20, width - 40, height - 40, height * 0.36f, height * 0.36f, deep);
        canvas.Shine(width * 0.24f, 40, width * 0.2f, 14, 0.4f, -4);
    });

    public static Picture Hologram(int width, int height) => Look.Paint("hologram", width, height, canvas =>
    {
        using var air = Brush.Vertical(0, height, 0xF0FFFFFF, 0xE0C8F6FF);
        canvas.DrawRoundRect(4, 4, width - 8, height - 8, 40, 40, air);
        using var edge = Brush.Stroke(0xFF58C8F0, 7);
        canvas.DrawRoundRect(6, 6, width - 12, height - 12, 38, 38, edge);
    });
}
