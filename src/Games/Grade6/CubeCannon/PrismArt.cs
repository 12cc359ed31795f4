using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

static class PrismArt
{
    /// <summary>Of width, length and height: the sliders and the rods along the prism.</summary>
    public static Tint[] Edges { get; } = [Tint.Pink, Tint.Orange, Tint.Purple];

    public static Cast.Creature King { get; } = Animals.Lion.Wearing(Hat.Crown) with { Name = "tower king", Suit = 0xB23A5E };

    public static Cast.Creature Gunner { get; } = Animals.Mouse.Wearing(Hat.Captain) with { Name = "cannon mouse", Suit = 0x3566B8 };

    /// <summary>A short thick barrel that points at the sky.</summary>
    public static Picture Cannon => Look.Paint("cube cannon", 230, 280, canvas =>
    {
        canvas.Clay(Brush.Path("M54 26H176L196 220C196 262 34 262 34 220Z"), 0x55608E, 14);
        canvas.Clay(Brush.Rounded(34, 8, 196, 58, 22), 0x7683B4, 8);
        canvas.Clay(Brush.Rounded(36, 128, 194, 160, 14), 0xF2B33D, 6);
        using (var mouth = Brush.Fill(0x2A2F55))
            canvas.DrawOval(115, 22, 58, 10, mouth);
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Oval(42, 226, 40, 40), 0xB9743E, 8);
            canvas.Clay(Brush.Oval(42, 226, 14, 14), 0xF2B33D, 4);
        }, 115);
    });

    /// <summary>A cube that the cannon has fired. White, to be tinted like the tower.</summary>
    public static Picture FlyingCube => Look.Paint("flying cube", 80, 80, canvas =>
    {
        canvas.Clay(Brush.Path("M40 4L74 20L40 38L6 20Z"), 0xFFFFFF, 2);
        canvas.Clay(Brush.Path("M6 20L40 38V76L6 58Z"), 0xE4E4E4, 2);
        canvas.Clay(Brush.Path("M74 20L40 38V76L74 58Z"), 0xC4C4C4, 2);
    });

    /// <summary>A shutter of slats.</summary>
    public static Picture Shutter(int width, int height) => Look.Paint("cannon shutter", width, height, canvas =>
    {
        const int slats = 6;
        var slat = (float)height / slats;
        using (var gaps = Brush.Fill(0x7A5A38))
            canvas.DrawRoundRect(0, 0, width, height, 18, 18, gaps);
        for (var i = 0; i < slats; i++)
            canvas.Clay(Brush.Rounded(0, i * slat + 2, width, (i + 1) * slat - 2, 18), i % 2 == 0 ? (Color)0xC9A06A : 0xB98C58, 8);
    });

    /// <summary>A house with a face: two windows are its eyes.</summary>
    public static Picture House(Color walls, Mood mood) => Look.Paint($"house {walls} {mood}", 230, 320, canvas =>
    {
        canvas.Clay(Brush.Rounded(30, 116, 200, 314, 14), walls, 10);
        canvas.Clay(Brush.Path("M8 132L115 14L222 132Q222 146 208 146H22Q8 146 8 132Z"), 0xB4586A, 10);
        canvas.Eyes(115, 196, 74, 22, mood);
        canvas.Mouth(115, 246, 52, mood);
    });
}
