using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Screens.Menus;

/// <summary>What the screens of the kindergarten edition paint alike: the child who flies, and the three planets.</summary>
public static class KindergartenArt
{
    public static Cast.Creature Boy { get; } = Child("boy", 0x4FA3F7, 0x6B4226) with
    {
        Front = canvas => canvas.Clay(Brush.Path("M50 122C38 40 104 18 152 22C214 16 262 50 250 122C236 104 226 92 204 84C196 96 150 100 128 78C112 96 74 96 50 122Z"), 0x6B4226, 12),
    };

    public static Cast.Creature Girl { get; } = Child("girl", 0xFF7FB0, 0xC8622E) with
    {
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Path("M62 96C20 84 -2 118 14 168C22 190 46 190 54 168C64 146 70 124 62 96Z"), 0xC8622E);
            canvas.Clay(Brush.Oval(58, 104, 15, 15), 0xFFD25A, 5);
        }),
        Front = canvas => canvas.Clay(Brush.Path("M48 126C34 44 92 20 150 20C208 20 266 44 252 126C240 88 196 76 164 62C142 86 72 84 48 126Z"), 0xC8622E, 12),
    };

    /// <summary>Stands on the pages that are not for children.</summary>
    public static Cast.Creature GrownUp { get; } = Child("grown-up", 0x3FA88C, 0x54504E) with
    {
        Chest = canvas => canvas.Clay(Brush.Path("M126 236L150 274L174 236Z"), 0xF4F6FF, 4),
        Front = canvas =>
        {
            canvas.Clay(Brush.Path("M46 132C28 30 100 16 150 18C200 16 272 30 254 132C246 96 232 76 210 66C170 80 130 80 90 66C68 76 54 96 46 132Z"), 0x6A5A52, 12);
            using var frame = Brush.Stroke(0x3A3560, 7);
            canvas.DrawCircle(104, 138, 42, frame);
            canvas.DrawCircle(196, 138, 42, frame);
            canvas.DrawLine(146, 134, 154, 134, frame);
        },
    };

    /// <summary>The one that the player has chosen; the girl where nobody has.</summary>
    public static Cast.Creature Of(SystemMenuV4.Gender gender) => gender == SystemMenuV4.Gender.Male ? Boy : Girl;

    /// <summary>Numerals, signs or blocks stand on it, so that nobody has to read what it is about.</summary>
    public static Picture Planet(KindergartenPlanet planet, float size) => Look.Paint($"kindergarten planet {planet.Key}", size, size, canvas =>
    {
        canvas.Translate(size / 2, size / 2);
        canvas.Scale(size / 400);
        switch (planet.Key)
        {
            case "NumberRecognition":
                Ball(canvas, 0x35B8D8, 0x8FEBD0);
                Standing(canvas, -50, 138, () => Stroke(canvas, "M-22 -52L4 -72V0", 0xFFD25A));
                Standing(canvas, 0, 144, () => Stroke(canvas, "M-28 -54C-26 -84 28 -86 26 -50C24 -28 -8 -18 -26 0H28", 0xFF7F96));
                Standing(canvas, 50, 138, () => Stroke(canvas, "M-24 -70C16 -86 34 -46 0 -38C38 -34 24 14 -26 -4", 0x9B7BFF));
                break;
            case "PlusMinus":
                Ball(canvas, 0xFF9A4A, 0xFFD98A);
                Standing(canvas, -30, 146, () => Stroke(canvas, "M0 -76V-8M-34 -42H34", 0x5BD86A));
                Standing(canvas, 32, 146, () => Stroke(canvas, "M-34 -34H34", 0x5B9BFF));
                break;
            default:
                Ball(canvas, 0xB07BF0, 0xE8B8FF);
                Standing(canvas, -48, 138, () => canvas.Clay(Brush.Rounded(-36, -72, 36, 0, 8), 0x4FB4F0));
                Standing(canvas, 2, 142, () => canvas.Clay(Brush.Path("M0 -84L44 0H-44Z"), 0xFFC72E));
                Standing(canvas, 50, 138, () => canvas.Clay(Brush.Oval(0, -36, 37, 37), 0xFF6B7E));
                break;
        }
    });

    private static Cast.Creature Child(string name, Color suit, Color brows) => new(name, 0xF7C39B)
    {
        Suit = suit,
        Boots = suit.Shade(-0.35f),
        Gloves = 0xF4F6FF,
        Lids = brows.Shade(-0.3f),
        Chest = canvas => canvas.Clay(Brush.Polygon(150, 292, 24, 5, 0.6f, 0.2f), 0xFFD25A, 5),
    };

    private static void Ball(SKCanvas canvas, Color ground, Color land)
    {
        canvas.Clay(Brush.Oval(0, 34, 132, 132), ground, 26);
        canvas.Save();
        using (var ball = Brush.Oval(0, 34, 128, 128))
            canvas.ClipPath(ball, antialias: true);
        foreach (var (x, y, width, height) in new[] { (-70f, 30f, 52f, 26f), (62f, 80f, 60f, 30f), (-24f, 126f, 50f, 20f), (52f, -14f, 30f, 14f) })
            canvas.Clay(Brush.Oval(x, y, width, height), land, 7, 0.6f);
        canvas.Restore();
        canvas.Shine(-56, -42, 56, 26, 0.6f);
    }

    /// <summary>On the ball's edge, so many degrees from its top.</summary>
    private static void Standing(SKCanvas canvas, float degrees, float away, Action paint)
    {
        canvas.Save();
        canvas.Translate(0, 34);
        canvas.RotateDegrees(degrees);
        canvas.Translate(0, -away + 20);
        canvas.Scale(1.2f);
        paint();
        canvas.Restore();
    }

    private static void Stroke(SKCanvas canvas, string line, Color color) => canvas.Clay(Brush.Thick(line, 25), color, 7);
}

/// <summary>Shows them.</summary>
[Scene("Gallery.KindergartenFigures")]
sealed class KindergartenFiguresScene : ScreenDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space());
        foreach (var (i, planet) in KindergartenPlanets.All.Index())
            Sprite(planet.Key, KindergartenArt.Planet(planet, 460), (i - 1) * 330, 620 - i % 2 * 120);
        foreach (var (i, mood) in new[] { Mood.Happy, Mood.Cheering, Mood.Sad, Mood.Surprised }.Index())
        {
            Sprite("boy", KindergartenArt.Boy.Feeling(mood, 340), i * 260 - 390, 110);
            Sprite("girl", KindergartenArt.Girl.Feeling(mood, 340), i * 260 - 390, -260);
        }
        for (var type = 0; type < Spaceships.Types; type++)
            Sprite($"ship {type}", Spaceships.OfPlayer(type, 260), (type % 3 - 1) * 320, -560 - type / 3 * 270);
    }
}
