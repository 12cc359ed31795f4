using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>The three aliens, each with its sign on the belly, and the lights in which they can be hit.</summary>
static class AlienArt
{
    public const int Width = 270, Height = 330, LightWidth = 320, LightHeight = 560;

    /// <summary>An alien and its place have one colour.</summary>
    public static Tint TintOf(Relation sign) => sign switch { Relation.More => Tint.Purple, Relation.Equal => Tint.Orange, _ => Tint.Pink };

    public static Picture Alien(Relation sign, AlienMood mood) => Look.Paint($"sign alien {sign} {mood}", Width, Height, canvas =>
    {
        var tint = TintOf(sign);
        canvas.Limb("M84 62L58 20M186 62L212 20", 12, tint.Lower);
        foreach (var x in new[] { 54, 216 })
            canvas.Clay(Brush.Oval(x, 18, 16, 16), Tint.Yellow.Upper, 4);
        canvas.BothSides(() => canvas.Limb("M44 200Q8 214 16 250", 26, tint.Lower), Width / 2f);
        const string body = "M135 44C220 44 238 120 236 190C236 270 200 308 135 308C70 308 34 270 34 190C32 120 50 44 135 44Z";
        canvas.Clay(Brush.Path(body), tint.Lower, 14);
        canvas.Eyes(135, 112, gap: 76, radius: 29,
            mood switch { AlienMood.Frightened => Mood.Surprised, AlienMood.Dizzy => Mood.Blinking, _ => Mood.Happy });
        canvas.Clay(Brush.Oval(135, 218, 92, 80), 0xFFFAF0, 7);
        canvas.Translate(135 - 0.76f * 120, 218 - 0.76f * 120);
        canvas.Scale(0.76f);
        canvas.DrawSign(sign, Tint.Indigo.Lower);
    });

    /// <summary>Falls from a lamp under the roof onto the floor.</summary>
    public static Picture Light => Look.Paint("sign light", LightWidth, LightHeight, canvas =>
    {
        using var beam = Brush.Vertical(0, LightHeight, 0xC0FFFBE0, 0xFFFFE680);
        canvas.Draw("M110 10H210L310 500Q160 560 10 500Z", beam);
    }, sharpest: 1);

    /// <summary>Where an alien belongs: a ring in its colour.</summary>
    public static Picture Spot(Relation sign) => Look.Paint($"sign spot {sign}", 300, 150, canvas =>
    {
        canvas.Clay(Brush.Oval(150, 75, 146, 66), TintOf(sign).Lower, 10);
        canvas.Clay(Brush.Oval(150, 71, 118, 48), 0xFFF8EC, 5);
    });

    public static Picture Sweat => Look.Paint("alien's sweat", 60, 70, canvas =>
        canvas.Clay(Brush.Path("M30 6Q56 40 30 62Q4 40 30 6Z"), 0x6FD2F2, 5));

    /// <summary>The squirter that stands ready, or lies on the floor.</summary>
    public static Picture Squirter => Look.Paint("alien squirter", 120, 210, canvas =>
    {
        canvas.Clay(Brush.Rounded(44, 4, 76, 70, 12), Tint.Yellow.Lower, 6);
        canvas.Clay(Brush.Path("M60 50C100 60 104 150 96 196H24C16 150 20 60 60 50Z"), Tint.Blue.Lower, 9);
        canvas.Clay(Brush.Oval(60, 126, 24, 36), 0xA8ECFF, 5);
    });

    public static Picture Pad => Look.Paint("shooting pad", 1010, 380, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 40, 1004, 374, 80), Tint.Blue.Lower, 16);
        canvas.Clay(Brush.Rounded(30, 30, 980, 340, 72), Tint.Blue.Upper, 8);
        using var ring = Brush.Stroke(0xA0FFFFFF, 10);
        canvas.DrawOval(505, 190, 210, 90, ring);
        canvas.DrawOval(505, 190, 350, 128, ring);
    }, sharpest: 1);

    public static Picture Cloud => Look.Paint("tickle cloud", 820, 560, canvas =>
    {
        (int, int, int)[] puffs = [(180, 330, 150), (330, 200, 160), (520, 190, 160), (650, 320, 150), (420, 370, 180), (270, 420, 120), (560, 430, 120)];
        foreach (var (x, y, radius) in puffs)
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.88f), 0xF3EEFF, 14);
        foreach (var (x, y, size) in new[] { (150, 150, 52), (690, 160, 60), (410, 70, 46), (740, 440, 44), (90, 460, 40) })
            canvas.Clay(Brush.Polygon(x, y, size, 5, 0.5f, 0.2f), 0xFFC93D, 6);
    }, sharpest: 1);
}

enum AlienMood { Merry, Frightened, Dizzy }
