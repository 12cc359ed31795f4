using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>What a toy is put together from: an animal's head, and wood for the rest.</summary>
static class DollArt
{
    public const int HeadHeight = 300;

    /// <summary>Each with its colour, and whether it has a tail.</summary>
    public static IReadOnlyList<(Cast.Creature Who, Tint Tint, bool HasTail)> Kinds { get; } =
    [
        (Animals.Cat, Tint.Teal, true), (Animals.Frog, Tint.Yellow, false), (Animals.Monkey, Tint.Red, true),
        (Animals.Elephant, Tint.Pink, false), (Animals.Lion, Tint.Purple, true),
    ];

    private static readonly Color Wood = 0xF2C07A;

    public static Picture Body(Tint tint) => Look.Paint($"{tint.Name} doll body", 130, 126, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 128, 124, 38), tint.Lower, 12);
        canvas.Clay(Brush.Polygon(65, 64, 34, 8, 0.78f, 0.3f), Tint.Yellow.Upper, 4);
        canvas.Clay(Brush.Oval(65, 64, 11, 11), tint.Lower, 2);
    });

    public static Picture Spring => Look.Paint("doll spring", 70, 56, canvas =>
    {
        for (var y = 8; y < 56; y += 13)
            canvas.Limb($"M10 {y + 5}L60 {y - 1}", 9, 0xB9C2E4);
    });

    public static Picture Arm(Tint tint) => Look.Paint($"{tint.Name} doll arm", 54, 112, canvas =>
    {
        canvas.Limb("M27 18V80", 26, tint.Lower);
        canvas.Clay(Brush.Oval(27, 88, 22, 22), Wood, 5);
    });

    public static Picture Leg(Tint tint) => Look.Paint($"{tint.Name} doll leg", 70, 84, canvas =>
    {
        canvas.Limb("M35 14V56", 28, Wood);
        canvas.Clay(Brush.Rounded(4, 46, 66, 82, 17), tint.Lower, 6);
    });

    public static Picture Tail(Tint tint) => Look.Paint($"{tint.Name} doll tail", 110, 110, canvas =>
    {
        canvas.Limb("M10 96C70 110 92 70 88 26", 17, Wood);
        canvas.Clay(Brush.Oval(88, 22, 18, 20), tint.Lower, 5);
    });
}
