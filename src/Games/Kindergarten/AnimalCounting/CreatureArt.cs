using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>The four kinds of creature, each in a colour of its own, and the explorer.</summary>
static class CreatureArt
{
    public const int Height = 270;

    private static readonly Color Orange = 0xFF8428, Purple = 0xAE7CF2, Yellow = 0xFFE04A, Green = 0x35C46A;

    private static readonly Cast.Creature Bear = Wild(Animals.Bear, "orange bear", Orange) with
    {
        Ears = canvas => canvas.BothSides(() => Ear(canvas, Brush.Oval(78, 92, 36, 36), Brush.Oval(79, 93, 21, 21), Orange)),
    };

    private static readonly Cast.Creature Rabbit = Wild(Animals.Rabbit, "purple rabbit", Purple) with
    {
        Ears = canvas => canvas.BothSides(() => Ear(canvas, Brush.Path("M96 110C58 70 54 6 84 3C116 2 136 56 134 100Z"),
            Brush.Path("M104 96C80 66 74 24 87 22C102 22 118 62 118 94Z"), Purple)),
    };

    private static readonly Cast.Creature Lion = Wild(Animals.Lion, "yellow lion", Yellow) with
    {
        Ears = canvas =>
        {
            canvas.Clay(Brush.Polygon(150, 152, 146, 13, 0.8f, 0.5f), 0xF2B81C, 14);
            canvas.BothSides(() => Ear(canvas, Brush.Oval(84, 92, 24, 24), Brush.Oval(85, 93, 14, 14), Yellow));
        },
    };

    /// <summary>It has feelers with a ball at each end, and a curled tail.</summary>
    private static readonly Cast.Creature Alien = Wild(Animals.Bear, "green alien", Green) with
    {
        Back = canvas => canvas.Limb("M206 350C280 376 296 300 266 296C246 296 250 322 266 320", 13, 0x1E9E58),
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Limb("M116 70Q112 36 84 34", 14, 0x1E9E58);
            canvas.Clay(Brush.Oval(76, 34, 26, 26), 0xFF9CC8);
        }),
        Mask = canvas =>
        {
            foreach (var (x, y, radius) in new[] { (150, 100, 12), (122, 104, 8), (178, 104, 8) })
                canvas.Clay(Brush.Oval(x, y, radius, radius), 0xB4F08C, 2);
        },
        Chest = canvas => canvas.Clay(Brush.Path("M150 250C210 290 200 350 150 354C100 350 90 290 150 250Z"), 0xC8F5A0, 5),
        Mouth = (canvas, mood) => canvas.Mouth(150, 198, 60, mood),
    };

    public static Cast.Creature Explorer { get; } = Animals.Monkey.Wearing(Hat.Explorer) with
    {
        Name = "monkey with a camera",
        Suit = 0xD8BC7C,
        Chest = canvas =>
        {
            canvas.Limb("M108 230L112 250M192 230L188 250", 8, 0xE0506A);
            canvas.Clay(Brush.Rounded(110, 224, 140, 250, 6), 0xFFD04A);
            canvas.Clay(Brush.Rounded(96, 236, 204, 304, 16), 0x2FA8B8);
            canvas.Clay(Brush.Oval(154, 270, 30, 30), 0xF4F4FF);
            canvas.Clay(Brush.Oval(154, 270, 20, 20), 0x3E3860);
            canvas.Shine(147, 263, 11, 7);
        },
    };

    public static Picture Of(Kind kind, Mood mood = Mood.Happy) =>
        (kind switch { Kind.Bear => Bear, Kind.Rabbit => Rabbit, Kind.Lion => Lion, _ => Alien }).Feeling(mood, Height);

    private static Cast.Creature Wild(Cast.Creature tame, string name, Color fur) =>
        tame with { Name = name, Skin = fur, IsOffTheGround = true };

    private static void Ear(SKCanvas canvas, SKPath outside, SKPath inside, Color fur)
    {
        canvas.Clay(outside, fur);
        canvas.Clay(inside, 0xFFD0C8, 3);
    }
}
