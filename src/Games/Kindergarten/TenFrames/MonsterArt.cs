using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>The professor, her eggs, and what hatches from them.</summary>
static class MonsterArt
{
    private const int Height = 470;
    private const string Shell = "M125 12C190 12 240 130 240 200C240 272 190 306 125 306C60 306 10 272 10 200C10 130 60 12 125 12Z";

    private static readonly Color Ivory = 0xFFF6E0;

    private static readonly (Color Skin, Color Trim, Action<SKCanvas, Color> Crest)[] Breeds =
        [(0xFF7FB0, 0xFFD84A, Feelers), (0xFF9A4A, 0x7F6BF0, Horns), (0x4FB4F5, 0xFF8AC0, Fins), (0xB070F5, 0x5FE0D0, Tuft)];

    public static int Kinds => Breeds.Length;

    public static Cast.Creature Professor { get; } = Animals.Mouse with
    {
        Name = "professor mouse",
        Suit = 0xF6F8FF,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M120 234L150 306L180 234Z"), 0xFF6F9E, 4);
            canvas.Limb("M186 296V318", 8, 0x2BA0E6);
            canvas.Clay(Brush.Rounded(172, 308, 204, 338, 8), 0xD5DAF0, 4);
        },
        Front = canvas =>
        {
            Animals.Mouse.Front?.Invoke(canvas);
            canvas.Limb("M72 84Q150 56 228 84", 12, 0xFF932A);
            canvas.BothSides(() =>
            {
                canvas.Clay(Brush.Oval(120, 66, 29, 25), 0xFF932A, 5);
                canvas.Clay(Brush.Oval(120, 65, 20, 16), 0xA8ECFF, 4);
            });
        },
    };

    public static Picture Egg(int kind) => Look.Paint($"monster egg {kind}", 250, 318, canvas => PaintShell(canvas, kind));

    public static Picture Monster(int kind)
    {
        var (skin, trim, crest) = Breeds[kind];
        return new Cast.Creature($"hatched monster {kind}", skin)
        {
            Build = Cast.Build.Plump,
            Boots = trim,
            Back = canvas => canvas.BothSides(() =>
                canvas.Clay(Brush.Path("M104 262C70 216 30 208 4 226C20 246 16 266 8 284C34 280 44 296 42 316C62 304 84 310 100 322Z"), trim)),
            Ears = canvas => crest(canvas, trim),
            Chest = canvas => canvas.Clay(Brush.Oval(150, 308, 48, 50), Ivory, 6),
            Mask = canvas =>
            {
                using var freckle = Brush.Fill(skin.Shade(-0.2f));
                foreach (var (x, y, radius) in new[] { (150, 72, 12), (176, 84, 8), (128, 86, 7) })
                    canvas.DrawCircle(x, y, radius, freckle);
            },
            Mouth = (canvas, mood) => canvas.Mouth(150, 186, 92, mood),
        }.Feeling(Mood.Cheering, Height);
    }

    /// <summary>Not ready yet: it peeps out of its egg. It is as large a picture as the monster, whose place it takes.</summary>
    public static Picture Blob(int kind) => Look.Paint($"monster blob {kind}", Height * 0.75f, Height, canvas =>
    {
        canvas.Translate(51, 146);
        canvas.Clay(Brush.Oval(125, 170, 98, 104), Breeds[kind].Skin);
        canvas.Cheeks(125, 180, 130, 16);
        canvas.Eyes(125, 148, 72, 27, Mood.Surprised);
        canvas.Mouth(125, 190, 34, Mood.Surprised);
        Shard("M0 200L36 228L66 206L96 240L125 222L156 240L184 206L214 228L250 200V320H0Z");
        canvas.Translate(-4, 4);
        canvas.RotateDegrees(-12, 125, 90);
        Shard("M0 0H250V84L186 104L158 82L126 106L96 82L64 104L0 84Z");

        void Shard(string outline)
        {
            using var broken = Brush.Path(outline);
            canvas.Save();
            canvas.ClipPath(broken, antialias: true);
            PaintShell(canvas, kind);
            canvas.Restore();
        }
    });

    /// <summary>Waves and no spots, which a child might count.</summary>
    private static void PaintShell(SKCanvas canvas, int kind)
    {
        using var shell = Brush.Path(Shell);
        canvas.Clay(Brush.Path(Shell), Ivory, 22);
        canvas.Save();
        canvas.ClipPath(shell, antialias: true);
        var (skin, trim, _) = Breeds[kind];
        foreach (var (y, thickness, color) in new[] { (88, 14, trim), (164, 40, skin), (246, 14, trim) })
            canvas.Limb($"M-25 {y}q25-26 50 0t50 0t50 0t50 0t50 0t50 0", thickness, color);
        canvas.Restore();
        canvas.Shine(88, 54, 44, 18, turned: -50);
    }

    private static void Feelers(SKCanvas canvas, Color color) => canvas.BothSides(() =>
    {
        canvas.Limb("M104 70Q70 66 56 36", 13, color);
        canvas.Clay(Brush.Polygon(52, 30, 28, corners: 5, inner: 0.55f), color);
    });

    private static void Horns(SKCanvas canvas, Color color) =>
        canvas.BothSides(() => canvas.Clay(Brush.Path("M62 110C26 92 22 46 42 12C54 46 84 52 112 60Z"), color));

    private static void Fins(SKCanvas canvas, Color color)
    {
        canvas.Clay(Brush.Path("M112 60Q124 10 172 6Q162 32 188 60Z"), color);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M70 96L14 62Q24 92 6 112Q26 126 10 156L60 160Z"), color));
    }

    private static void Tuft(SKCanvas canvas, Color color)
    {
        foreach (var (x, y) in new[] { (70, 72), (230, 72), (106, 44), (194, 44), (150, 34) })
            canvas.Clay(Brush.Oval(x, y, 27, 30), color);
    }
}
