using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>The hungry guests: five aliens, and a monster that grows up.</summary>
static class GuestArt
{
    private static readonly Color Bib = 0xFFFFFF;

    /// <summary>One for each level.</summary>
    public static IReadOnlyList<Cast.Creature> Aliens { get; } =
    [
        Alien("rosy", 0xFF8FC4, 0x7A5BE0) with { Ears = canvas => Feelers(canvas, 0xFF8FC4, 0xFFD84A) },
        Alien("one-eyed", 0xFFA63E, 0x2F9CCB) with
        {
            Eyes = (128, 0, 52),
            Ears = canvas => canvas.BothSides(() => canvas.Clay(Brush.Path("M84 96C52 78 40 40 52 14C74 26 104 46 118 70Z"), 0xE07A22)),
        },
        Alien("blue", 0x5CB9F7, 0xF07A3A) with
        {
            Eyes = (146, 104, 31),
            Ears = canvas => canvas.Limb("M150 66Q150 40 150 30", 14, 0x5CB9F7),
            Front = canvas =>
            {
                canvas.Clay(Brush.Oval(150, 30, 27, 27), 0xFFFFFF);
                canvas.Clay(Brush.Oval(150, 32, 14, 14), 0x3A2A6E, 3);
                canvas.Shine(146, 26, 9, 7, 0.9f);
            },
        },
        Alien("finned", 0xB28AF6, 0x2FAE9C) with
        {
            Ears = canvas =>
            {
                canvas.BothSides(() => canvas.Clay(Brush.Path("M62 118Q10 92 6 48Q34 60 42 78Q22 110 8 140Q30 176 58 178Z"), 0xFF9AC8));
                canvas.Clay(Brush.Path("M110 70Q122 26 150 10Q178 26 190 70Z"), 0xFF9AC8);
            },
        },
        Alien("spotted", 0xFFD443, 0xE0568C) with
        {
            Ears = canvas => Feelers(canvas, 0xFFD443, 0xE0568C),
            Mask = canvas =>
            {
                foreach (var (x, y, size) in new[] { (96, 84, 13), (150, 68, 16), (204, 84, 13), (66, 176, 10), (234, 176, 10) })
                    canvas.Clay(Brush.Oval(x, y, size, size * 0.8f), 0xF5A623, 3);
            },
        },
    ];

    /// <summary>From the baby to the grown-up.</summary>
    public static IReadOnlyList<Cast.Creature> Monsters { get; } =
    [
        Monster(0, 0x7FD6C2), Monster(1, 0x5CC8D8), Monster(2, 0x5AAAF0), Monster(3, 0x7E8CF5), Monster(4, 0x9F78EE), Monster(5, 0xC066E0),
    ];

    /// <summary>With its mouth wide open. It isn't glad yet: what it eats may be wrong.</summary>
    public static Cast.Creature Biting(Cast.Creature who) =>
        who with { Name = $"biting {who.Name}", Mouth = (canvas, _) => who.Mouth(canvas, Mood.Cheering) };

    private static Cast.Creature Alien(string name, Color skin, Color suit) => new($"hungry {name} alien", skin)
    {
        Suit = suit,
        Boots = suit.Shade(-0.35f),
        Chest = Napkin,
        Mouth = WideMouth,
    };

    /// <summary>Each stage adds something: horns, a mane, wings, a tail with a star, and at last a crown.</summary>
    private static Cast.Creature Monster(int stage, Color fur) => new($"monster at stage {stage}", fur)
    {
        Build = Cast.Build.Plump,
        Eyes = (136, stage == 0 ? 96 : 88, stage == 0 ? 38 : 34),
        Mouth = WideMouth,
        Hat = stage == 5 ? Hat.Crown : Hat.None,
        Chest = canvas => canvas.Clay(Brush.Oval(150, 310, 58, 50), fur.Shade(0.55f), 5),
        Back = canvas =>
        {
            if (stage >= 3)
                canvas.BothSides(() => canvas.Clay(
                    Brush.Path("M100 290C40 300 4 250 2 176Q26 200 40 198Q48 214 66 212Q74 232 108 236Z"), 0xFFB04A));
            if (stage < 4)
                return;
            canvas.Limb("M200 350Q286 380 280 316", 20, fur);
            canvas.Clay(Brush.Polygon(280, 300, 27, 5, 0.6f, 0.25f), 0xFFD84A);
        },
        Ears = canvas =>
        {
            if (stage >= 2)
                canvas.Clay(Brush.Polygon(150, 144, 132, 14, 0.84f, 0.4f), fur.Shade(-0.22f), 10);
            if (stage == 0)
                canvas.BothSides(() => canvas.Clay(Brush.Oval(70, 76, 28, 28), fur.Shade(-0.1f)));
            else
                canvas.BothSides(() => canvas.Clay(Brush.Path(stage == 1
                    ? "M76 92C58 74 56 50 64 36C84 44 100 58 108 74Z"
                    : "M72 96C30 84 14 40 30 8C46 44 84 46 112 70Z"), 0xFFE3A8));
        },
    };

    private static void Feelers(SKCanvas canvas, Color skin, Color ball) => canvas.BothSides(() =>
    {
        canvas.Limb("M116 62Q112 34 92 24", 12, skin);
        canvas.Clay(Brush.Oval(86, 22, 18, 18), ball);
    });

    private static void WideMouth(SKCanvas canvas, Mood mood) => canvas.Mouth(150, 192, mood == Mood.Cheering ? 108 : 84, mood);

    private static void Napkin(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M104 240Q150 262 196 240L204 300Q150 352 96 300Z"), Bib, 5);
        canvas.Clay(Brush.Oval(150, 296, 15, 15), 0xFF7A6A, 4);
    }
}
