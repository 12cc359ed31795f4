using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

// What the orbs bring to life. Each stands on the lower edge of its picture.
static partial class OrbArt
{
    public const int WishWidth = 360, WishHeight = 400;

    private static readonly Color Gold = 0xFFC93D, Iron = 0x4A4F86, Cream = 0xFFF3DC;

    /// <summary>Its star shines, and its dull water is hidden under <see cref="Brew"/>, when the colours are right.</summary>
    public static Picture Cauldron(bool isAlive) => Wish($"cauldron {isAlive}", canvas =>
    {
        canvas.Clay(Brush.Rounded(88, 296, 130, 398, 14), Iron);
        canvas.Clay(Brush.Rounded(230, 296, 272, 398, 14), Iron);
        canvas.Clay(Brush.Path("M34 150C-6 400 366 400 326 150Z"), Iron, 20);
        canvas.Clay(Brush.Oval(180, 150, 160, 44), Gold, 10);
        canvas.Clay(Brush.Oval(180, 148, 136, 32), 0xA9B4C8, 4);
        canvas.Clay(Brush.Polygon(180, 276, 46, corners: 5, inner: 0.5f, round: 0.3f), isAlive ? Gold : 0x7E86B4u);
    });

    /// <summary>What fills the cauldron, as large as its picture. To be tinted.</summary>
    public static Picture Brew => Wish("brew", canvas =>
    {
        canvas.Clay(Brush.Oval(180, 148, 136, 32), 0xF2F2F2, 4);
        foreach (var (x, y, radius) in new[] { (110, 140, 18), (160, 156, 22), (214, 138, 20) })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.7f), 0xFFFFFF, 4);
    });

    public static Picture Lighthouse(bool isAlive) => Wish($"lighthouse {isAlive}", canvas =>
    {
        if (isAlive)
            canvas.Glow(180, 84, 180, 84, 0xE0FFE066);
        canvas.Clay(Brush.Path("M128 136H232L256 380H104Z"), Cream, 14);
        canvas.Clay(Brush.Path("M124 178H236L241 230H119Z"), 0xF0544C, 8);
        canvas.Clay(Brush.Path("M114 282H246L251 334H109Z"), 0xF0544C, 8);
        canvas.Clay(Brush.Rounded(78, 366, 282, 398, 14), 0xB9A88E);
        canvas.Clay(Brush.Rounded(136, 50, 224, 134, 12), isAlive ? 0xFFE45Cu : 0x6C86A8u, 6);
        canvas.Limb("M180 56V128", 7, Iron);
        canvas.Clay(Brush.Rounded(104, 122, 256, 148, 12), Iron);
        canvas.Clay(Brush.Path("M120 58Q180 -34 240 58Z"), 0xF0544C, 10);
        canvas.Clay(Brush.Path("M156 398V340Q180 306 204 340V398Z"), 0x9C6236, 6);
    });

    /// <summary>A magician's hat on its stool. Somebody sits in it.</summary>
    public static Picture MagicHat => Wish("magic hat", canvas =>
    {
        canvas.Limb("M110 340L86 392M250 340L274 392", 20, 0xC08C5C);
        canvas.Clay(Brush.Rounded(60, 316, 300, 352, 16), 0xF0544C);
        canvas.Clay(Brush.Path("M70 186H290L268 322H92Z"), 0x4B3FA0, 16);
        canvas.Clay(Brush.Path("M75 214H285L279 252H81Z"), Gold, 6);
        canvas.Clay(Brush.Oval(180, 186, 168, 38), 0x5D50BC, 10);
        canvas.Clay(Brush.Oval(180, 184, 112, 22), 0x241C5C, 3);
    });

    /// <summary>The rim that hides the lower half of whoever rises out of the hat.</summary>
    public static Picture HatFront => Wish("magic hat front", canvas =>
    {
        canvas.ClipRect(new(0, 190, WishWidth, WishHeight));
        MagicHat.Paint(canvas);
    });

    public static Picture Balloon(bool isAlive) => Wish($"hot-air balloon {isAlive}", canvas =>
    {
        const string envelope = "M180 2C330 2 352 150 226 270H134C8 150 30 2 180 2Z";
        canvas.Limb("M134 262L146 322M226 262L214 322", 6, 0x9C6236);
        canvas.Clay(Brush.Path(envelope), isAlive ? 0xFF7A4Au : 0xB9A8A8u, 18);
        using (var edge = Brush.Path(envelope))
        {
            canvas.Save();
            canvas.ClipPath(edge, antialias: true);
            var stripe = isAlive ? Gold : 0xD8CCC4;
            canvas.BothSides(() => canvas.Clay(Brush.Path("M140 0C60 100 80 200 150 272H166C130 180 130 90 160 0Z"), stripe, 5), 180);
            canvas.Restore();
        }
        canvas.Shine(112, 66, 44, 20, 0.6f, -40);
        if (isAlive)
            canvas.Clay(Brush.Path("M180 262Q206 296 180 316Q154 296 180 262Z"), 0xFFE45C, 4);
        canvas.Clay(Brush.Rounded(126, 318, 234, 396, 18), 0xC98A4E, 10);
        canvas.Limb("M126 326H234", 14, 0x9C6236);
    });

    private static Picture Wish(string name, Action<SKCanvas> brush) => Look.Paint(name, WishWidth, WishHeight, brush);
}
