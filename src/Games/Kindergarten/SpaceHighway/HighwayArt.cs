using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>A road of light that runs round a warm planet, and the panda who keeps order on it.</summary>
static class HighwayArt
{
    private const int Across = 1080, Rail = 30;
    private const uint Gold = 0xFFC83D, Steel = 0xDDE3FF;

    private static readonly (Color Light, Color Dark)[] Planets =
        [(0xFFF0BE, 0xFFA860), (0xFFE6D2, 0xFF9A8A), (0xFFF6CC, 0xF2B24E), (0xFFE2D8, 0xF58FB0), (0xFFEBC8, 0xF08A52)];

    public static Cast.Creature Panda { get; } = (Animals.Panda with
    {
        Name = "traffic panda",
        Chest = canvas =>
        {
            canvas.BothSides(() => canvas.Clay(Brush.Path("M112 236L146 250V326Q116 328 98 314Q94 268 112 236Z"), 0xFF8A2A, 5));
            using var stripe = Brush.Stroke(0xFFF6C8, 11);
            canvas.Draw("M104 296H140M160 296H196", stripe);
        },
    }).Wearing(Hat.Captain);

    public static Cast.Creature WhistlingPanda { get; } = Panda with
    {
        Name = "whistling panda",
        Mouth = (canvas, _) =>
        {
            canvas.Translate(134, 178);
            canvas.Scale(0.7f);
            Whistle(canvas, Gold);
            canvas.Scale(1 / 0.7f);
            canvas.Translate(-134, -178);
        },
    };

    public static Picture WhistleSign => Look.Paint("whistle", 100, 84, canvas => Whistle(canvas, Color.White));

    /// <summary>What the panda hovers on.</summary>
    public static Picture Disc => Look.Paint("patrol disc", 320, 170, canvas =>
    {
        canvas.Glow(160, 120, 130, 50, 0xE07FE8FF);
        canvas.Clay(Brush.Path("M24 44H296Q270 120 160 120Q50 120 24 44Z"), 0x5563E0, 14);
        canvas.Clay(Brush.Oval(160, 42, 148, 34), Steel, 8);
        foreach (var x in new[] { 66, 254 })
            canvas.Clay(Brush.Oval(x, 84, 10, 10), Gold);
    });

    public static Picture Deck => Look.Paint("highway deck", Across, Road.Height + 2 * Rail, canvas =>
    {
        using var glass = Brush.Vertical(0, Road.Height + 2 * Rail, 0x904A55D8, 0x50343AA8, 0x904A55D8);
        canvas.DrawRect(0, Rail / 2, Across, Road.Height + Rail, glass);
        foreach (var y in new[] { Rail / 2, Road.Height + Rail * 3 / 2 })
        {
            canvas.Clay(Brush.Rounded(-20, y - 13, Across + 20, y + 13, 4), Gold, 6);
            using var stripe = Brush.Fill(0xF07A2A);
            for (var x = 0; x < Across; x += 90)
                canvas.Draw($"M{x + 20} {y - 13}h36l-16 26h-36Z", stripe);
        }
    });

    public static Picture Lanes(int count) => Look.Paint($"highway lanes {count}", Across, Road.Height, canvas =>
    {
        using var dashes = Brush.Stroke(0x90A48CF0, 5);
        dashes.PathEffect = SKPathEffect.CreateDash([34, 26], 47);
        for (var y = 1; y < count; y++)
            canvas.DrawLine(0, y * Road.Height / count, Across, y * Road.Height / count, dashes);
    });

    public static Picture Planet(int level) => Look.Paint($"highway planet {level}", 900, 900, canvas =>
    {
        const int radius = 370;
        var (light, dark) = Planets[level - 1];
        canvas.Translate(450, 450);
        using var air = Brush.Radial(0, 0, 450, dark, dark, dark, dark, dark.WithAlpha(0.55f), dark.WithAlpha(0));
        canvas.DrawCircle(0, 0, 450, air);
        using var ball = Brush.Oval(0, 0, radius, radius);
        canvas.ClipPath(ball, antialias: true);
        using var ground = Brush.Radial(-90, -150, 560, light, light, dark);
        canvas.DrawPaint(ground);
        canvas.RotateDegrees(level * 14 - 32);
        using var band = Brush.Stroke(dark.WithAlpha(0.3f), 52);
        canvas.Draw("M-400-230Q-160-150 0-210T400-200M-400 20Q-200 110 20 50T400 60M-400 240Q-120 330 60 270T400 260", band);
        using var cloud = Brush.Stroke(Color.White.WithAlpha(0.3f), 24);
        canvas.Draw("M-400-110Q-180-30 0-90T400-80M-400 140Q-160 220 40 165T400 170", cloud);
    });

    public static Picture Sign(Relation relation) => Sign(relation, Tint.Orange.Lower);

    public static Picture Sign(Relation relation, Color color) => Look.Paint($"highway sign {relation} {color}", 150, 104, canvas =>
        canvas.Limb(relation switch
        {
            Relation.More => "M34 17L114 52L34 87",
            Relation.Equal => "M34 31H116M34 73H116",
            _ => "M116 17L36 52L116 87",
        }, 25, color));

    private static void Whistle(SKCanvas canvas, Color color)
    {
        canvas.Clay(Brush.Path("M6 18H44V28H56V18H64A31 31 0 1 1 34 44L6 40Z"), color, 4);
        canvas.Clay(Brush.Oval(64, 50, 11, 11), Tint.Orange.Lip);
    }
}
