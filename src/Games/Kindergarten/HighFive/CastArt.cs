using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The characters. Each holds one hand up, on an arm that is a picture of its own.</summary>
static class CastArt
{
    /// <summary>The height at which arm and palm are painted.</summary>
    public const float Field = 400;

    /// <summary>From the shoulder.</summary>
    public static readonly Vector2 Wrist = new(112, 72);

    public static readonly Cast.Creature[]
        Classmates = [Zivorero(0x58BFF7, 0xFF9F3D), Zivorero(0xFF86B8, 0x7A5BE0)],
        Gymnasts = [Zivorero(0xFFC94A, 0x3E8DF0), Zivorero(0xB98CF5, 0xF0506E)],
        Juicers = [Zivorero(0x4FD6C0, 0x7A5BE0), Zivorero(0xFF9A7A, 0x3566B8)],
        Twins = [Alien(Animals.Rabbit), Alien(Animals.Bear), Alien(Deer)],
        Pets = [Animals.Dog, Animals.Cat];

    private static Cast.Creature Deer => Animals.Bear with
    {
        Name = "deer",
        Skin = 0xEC9A4E,
        Boots = 0x7A4A40,
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Limb("M104 92Q84 60 86 16M90 62Q62 54 54 28", 15, 0xFFE3A8);
            canvas.Clay(Brush.Path("M70 140C40 146 24 110 26 86C58 82 84 100 86 118Z"), 0xEC9A4E);
        }),
    };

    /// <summary>From the soles of a figure of this height.</summary>
    public static Vector2 Shoulder(float height) => new Vector2(56, 122) * height / Field;

    /// <summary>Its middle is the shoulder.</summary>
    public static Picture Arm(Color sleeve) => Look.Paint($"raised arm {sleeve.ToSkia()}", 280, 160, canvas =>
        canvas.Clay(Brush.Thick("M140 80Q226 104 248 36", 32), sleeve, 6));

    public static Picture Palm(Color skin, float size) => Look.Paint($"open hand {skin.ToSkia()}", size, size, canvas =>
    {
        canvas.Scale(size / 200);
        using var edge = Brush.Stroke(Sketch.Deepen(skin).Shade(-0.25f), 7);
        using var fingers = Brush.Thick("M72 110L58 42M96 104L92 24M120 104L126 30M138 116L158 58M70 150L26 108", 29);
        using var ball = Brush.Oval(103, 135, 54, 52);
        var hand = fingers.Op(ball, SKPathOp.Union);
        canvas.DrawPath(hand, edge);
        canvas.Clay(hand, skin, 9);
        canvas.Clay(Brush.Oval(104, 138, 27, 24), skin.Shade(0.5f), 3);
    });

    /// <summary>Hind legs and tail. The body begins in its middle, and the floor is its lower edge.</summary>
    public static Picture Rear(Cast.Creature pet) => Look.Paint($"rear of {pet.Name}", 240, 320, canvas =>
    {
        canvas.Limb(pet.Name == Animals.Cat.Name ? "M84 170C10 150 74 70 30 30" : "M84 170Q28 150 26 84", 30, pet.Skin.Shade(-0.2f));
        Leg(canvas, 166, pet.Skin.Shade(-0.15f));
        Leg(canvas, 100, pet.Skin);
        canvas.Clay(Brush.Oval(122, 190, 74, 74), pet.Skin);
    });

    /// <summary>The chest and the leg that it stands on. The body ends in its middle.</summary>
    public static Picture Chest(Cast.Creature pet) => Look.Paint($"chest of {pet.Name}", 240, 320, canvas =>
    {
        Leg(canvas, 104, pet.Skin);
        canvas.Clay(Brush.Oval(116, 190, 74, 74), pet.Skin);
        canvas.Clay(Brush.Oval(140, 212, 38, 40), 0xFAF8FF, 5);
    });

    /// <summary>A knitted jumper, whose stripes stretch with the body.</summary>
    public static Picture Jumper(Color wool) => Look.Paint($"jumper {wool.ToSkia()}", 600, 140, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 2, 600, 138, 14), wool, 16);
        using var stripe = Brush.Stroke(0x80FFFFFF, 14);
        for (var x = 75; x < 600; x += 75)
            canvas.Draw($"M{x} 12q-16 58 0 116", stripe);
    });

    private static void Leg(SKCanvas canvas, float x, Color fur)
    {
        canvas.Clay(Brush.Thick($"M{x} 220V290", 46), fur, 6);
        canvas.Clay(Brush.Oval(x + 10, 300, 35, 19), 0xFAF8FF);
    }

    private static Cast.Creature Zivorero(Color skin, Color suit) => new("high-five zivorero", skin)
    {
        Suit = suit,
        Boots = 0xFAF8FF,
        HasLooseArm = true,
        Chest = canvas => canvas.Clay(Brush.Polygon(150, 290, 30, 5, 0.55f, 0.3f), 0xFFF0B0),
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Limb("M92 80Q74 66 50 70", 12, skin);
            canvas.Clay(Brush.Oval(42, 72, 19, 19), 0xFFD23F);
        }),
    };

    private static Cast.Creature Alien(Cast.Creature animal) => animal with
    {
        Name = $"alien {animal.Name}",
        HasLooseArm = true,
        Front = canvas =>
        {
            animal.Front?.Invoke(canvas);
            canvas.Limb("M150 82q-8-20 2-34", 9, 0x4FD6C0);
            canvas.Clay(Brush.Oval(152, 42, 13, 13), 0xFF6FAE);
        },
    };
}
