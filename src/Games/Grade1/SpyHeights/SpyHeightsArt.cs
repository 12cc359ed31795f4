using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>The spy, the guards and what the spy wishes for.</summary>
static partial class SpyHeightsArt
{
    public const int SpyHeight = 370, GuardHeight = 190;

    private static readonly Color Coat = 0x3F4BA8, Gold = 0xFFC93D, Red = 0xF0455E, Orange = 0xFF932A, Ink = 0x3A2A8C;

    private static readonly Cast.Creature Fox = Animals.Fox with
    {
        Name = "spy fox", Suit = Coat, IsOffTheGround = true,
        Chest = canvas =>
        {
            canvas.Limb("M112 244L150 292L188 244", 15, 0x8794E8);
            canvas.Limb("M88 314H212", 15, 0x272C6E);
            canvas.Clay(Brush.Rounded(135, 301, 165, 327, 7), Gold, 4);
        },
        Front = canvas =>
        {
            canvas.Clay(Brush.Path("M98 88L108 38Q112 24 128 28Q150 38 172 28Q188 24 192 38L202 88Z"), Coat, 8);
            canvas.Limb("M105 72H195", 14, Red);
            canvas.Clay(Brush.Oval(150, 90, 88, 13), Coat, 5);
        },
    };

    private static readonly Cast.Creature Penguin = Animals.Penguin with { Name = "museum guard", Hat = Hat.Captain };

    public static Picture Spy(Mood mood, int height = SpyHeight) => Fox.Feeling(mood, height);

    public static Picture Guard(Mood mood) => Penguin.Feeling(mood, GuardHeight);

    /// <summary>A spy who misses his step floats down.</summary>
    public static Picture Umbrella => Look.Paint("spy's umbrella", 280, 320, canvas =>
    {
        canvas.Limb("M140 8V296Q140 312 124 310", 10, Ink);
        canvas.Clay(Brush.Path("M4 124C14-14 266-14 276 124Q242 100 208 124Q174 100 140 124Q106 100 72 124Q38 100 4 124Z"), Red);
        canvas.Clay(Brush.Path("M140 20Q196 46 208 124Q174 100 140 124Q106 100 72 124Q84 46 140 20Z"), 0xFFF6E4, 8);
    });

    public static Picture ExclamationMark => Look.Paint("guard's start", 110, 130, canvas =>
    {
        canvas.Clay(Brush.Path("M36 102C-30 70 4 2 55 2C106 2 140 70 74 102L55 128Z"), Color.White, 6);
        canvas.Limb("M55 22V56M55 84v1", 18, Red);
    });

    public static Picture Pointer(Tint tint) => Look.Paint($"{tint.Name} slot pointer", 110, 100, canvas =>
        canvas.Clay(Brush.Path("M34 12Q34 4 42 4H68Q76 4 76 12V40H98Q110 42 102 52L62 93Q55 99 48 93L8 52Q0 42 12 40H34Z"), tint.Lower, 8));

    public static Picture SwapSign => Look.Paint("swap sign", 116, 116, canvas =>
    {
        canvas.Clay(Brush.Oval(58, 58, 55, 55), Tint.Purple.Lower, 8);
        using var ink = Brush.Stroke(Color.White, 9);
        canvas.Draw("M32 42H84M72 29L85 42L72 55M84 74H32M44 61L31 74L44 87", ink);
    });

    /// <summary>Three sticks, of which those to be picked stand out. They are in no order that could be copied.</summary>
    public static Picture PickWish(int[] wanted) => Wish($"pick {string.Concat(wanted)}", canvas =>
    {
        foreach (var (place, height) in ((int[])[1, 2, 0]).Index())
        {
            var top = Stick(canvas, place, height, wanted.Contains(height) ? Orange : 0xD8DAF0);
            if (wanted.Contains(height))
                canvas.Clay(Brush.Polygon(top.X, top.Y - 26, 26, 5, 0.5f), Gold, 4);
        }
    });

    public static Picture OrderWish(Direction direction) => Wish($"{direction}", canvas =>
    {
        for (var place = 0; place < SpyHeightsRules.Slots; place++)
            Stick(canvas, place, SpyHeightsRules.HeightFor(place, direction), Tint.Blue.Lower);
        canvas.Limb(direction == Direction.Ascend ? "M134 176L258 76M226 72L262 73L256 108" : "M222 76L346 176M344 144L350 179L314 180",
            11, Orange);
    });

    /// <summary>Carries a top across the row, so that it can be held against the others.</summary>
    public static Picture SightLine(Color color) => Look.Paint($"line of a height {color}", 900, 8, canvas =>
    {
        using var dashes = Brush.Stroke(color, 6);
        dashes.PathEffect = SKPathEffect.CreateDash([22, 20], 0);
        canvas.Draw("M8 4H892", dashes);
    });

    /// <summary>The arcs of three jumps over a solved row, which fills the picture's width and its lower 600 units.</summary>
    public static Picture Trail(Direction direction) => Look.Paint($"{direction} trail", 840, 720, canvas =>
    {
        using var dots = Brush.Stroke(Orange, 14);
        var ascends = direction == Direction.Ascend;
        canvas.Draw(ascends ? "M588 92L618 112L624 76" : "M786 684L812 708L826 674", dots);
        dots.PathEffect = SKPathEffect.CreateDash([2, 26], 0);
        canvas.Draw(ascends
            ? "M30 710C40 440 170 380 215 505C240 240 370 180 415 305C440 40 560-10 610 96"
            : "M225 105C290-20 400 40 425 305C490 180 600 240 625 505C690 380 790 440 810 690", dots);
    });

    public static Picture ThoughtDot => Look.Paint("dot of a thought", 40, 40, canvas =>
        canvas.Clay(Brush.Oval(20, 20, 18, 17), Color.White, 4));

    private static Picture Wish(string name, Action<SKCanvas> paint) =>
        Look.Paint($"wish to {name}", 480, 380, canvas =>
        {
            canvas.Clay(Brush.Rounded(66, 14, 414, 314, 90), Color.White, 12);
            canvas.Limb("M120 272H360", 8, 0xB8BCE0);
            paint(canvas);
        });

    /// <returns>The middle of its top.</returns>
    private static SKPoint Stick(SKCanvas canvas, int place, int height, Color color)
    {
        const float foot = 268, step = 60;
        var top = new SKPoint(166 + 74 * place, foot - step * (height + 1));
        canvas.Clay(Brush.Rounded(top.X - 28, top.Y, top.X + 28, foot, 10), color, 6);
        return top;
    }
}
