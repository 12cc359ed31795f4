using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A show at the fair: a mouse crosses the rope for a piece of cheese.</summary>
static class TightropeArt
{
    public const float WeightSize = 176, DiscSize = 140, WalkerHeight = 400;

    private const uint Red = 0xF0505E, Gold = 0xFFCC3D, Empty = 0x3C300E, Wood = 0xC98546;

    /// <summary>The weight that hangs on the pole from the start, and those to choose from.</summary>
    public static readonly Tint Given = Tint.Purple, Chosen = Tint.Teal;

    public static readonly Cast.Creature Walker = Animals.Mouse with { Name = "rope walker" };

    public static readonly Cast.Creature RingMaster = Animals.Lion with
    {
        Name = "ring master", Suit = Red, Gloves = 0xFFFFFF, Boots = 0x3B3A66,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M122 236L150 306L178 236Z"), 0xFFFFFF, 4);
            canvas.Clay(Brush.Path("M150 250L126 238V264ZM150 250L174 238V264Z"), 0x3B3A66, 4);
            canvas.Clay(Brush.Oval(150, 322, 7, 7), Gold);
        },
        Front = canvas =>
        {
            canvas.Clay(Brush.Path("M104 76L98 6Q150 -6 202 6L196 76Z"), 0x3B3A66);
            canvas.Clay(Brush.Path("M102 54Q150 66 198 54L196 76Q150 88 104 76Z"), Red, 4);
            canvas.Clay(Brush.Path("M70 76Q150 100 230 76Q240 92 222 96Q150 112 78 96Q60 92 70 76Z"), 0x3B3A66, 6);
        },
    };

    /// <summary>The keen ones come first.</summary>
    public static readonly Cast.Creature[] Crowd =
    [
        Animals.Fox, Animals.Panda, Animals.Rabbit, Animals.Pig,
        Animals.Bear, Animals.Frog, Animals.Cat.Wearing(Hat.Party), Animals.Dog, Animals.Penguin,
    ];

    /// <summary>A round weight, with room for a disc.</summary>
    public static Picture Weight(Tint tint) => Look.Paint($"{tint.Name} rope weight", WeightSize, WeightSize, canvas =>
    {
        const float middle = WeightSize / 2;
        canvas.Clay(Brush.Oval(middle, middle + 4, middle - 2, middle - 4), tint.Lip, 6);
        canvas.Clay(Brush.Oval(middle, middle - 2, middle - 2, middle - 4), tint.Lower, 9);
        using var hollow = Brush.Fill(tint.Ink);
        canvas.DrawCircle(middle, middle, DiscSize / 2 + 3, hollow);
    });

    /// <summary>One of so many equal parts of a disc, from the top clockwise: golden, and dark under the tint of an uncounted one.</summary>
    public static Picture Part(int parts) => Look.Paint($"weight part of {parts}", DiscSize, DiscSize, canvas =>
        PaintPart(canvas, 0, parts, Gold, DiscSize));

    public static Picture Plate => Look.Circle(DiscSize);

    /// <summary>As many discs as the weight needs, in a row.</summary>
    public static Picture Discs(Fraction weight, Tint tint)
    {
        var count = Math.Max(1, (weight.Numerator + weight.Denominator - 1) / weight.Denominator);
        var size = count == 1 ? 300f : 190f;
        var perRow = Math.Min(count, 2);
        var rows = (count + perRow - 1) / perRow;
        return Look.Paint($"{tint.Name} discs {weight.Numerator}/{weight.Denominator}", size * perRow, size * rows, canvas =>
        {
            for (var disc = 0; disc < count; disc++)
            {
                canvas.Save();
                canvas.Translate(disc % perRow * size, disc / perRow * size);
                canvas.Clay(Brush.Oval(size / 2, size / 2, size / 2 - 3, size / 2 - 3), tint.Lower, 10);
                canvas.Translate(size * 0.1f, size * 0.1f);
                for (var part = 0; part < weight.Denominator; part++)
                    PaintPart(canvas, part, weight.Denominator,
                        disc * weight.Denominator + part < weight.Numerator ? Gold : Empty, size * 0.8f);
                canvas.Restore();
            }
        });
    }

    /// <summary>All of the walker but head and paws. Its legs stand on the rope.</summary>
    public static Picture Body => Look.Paint("rope walker's body", 300, 400, canvas =>
    {
        canvas.Limb("M196 340C290 372 250 300 286 262", 9, 0xFFA8BC);
        canvas.Limb("M126 330L120 368M174 330L180 368", 32, 0xC8B4DC);
        canvas.BothSides(() => canvas.Clay(Brush.Oval(116, 374, 27, 14), Red));
        canvas.BothSides(() => canvas.Limb("M104 256Q66 262 78 288", 28, 0xC8B4DC));
        canvas.Clay(Brush.Path("M94 232C78 290 84 350 150 352C216 350 222 290 206 232Z"), Red);
        canvas.Clay(Brush.Polygon(150, 322, 22, 5, 0.5f), Gold, 3);
    });

    public static Picture Paw => Look.Paint("rope walker's paw", 44, 44, canvas => canvas.Clay(Brush.Oval(22, 22, 20, 20), 0xFFA8BC));

    public static Picture Pole => Look.Paint("balancing pole", 2 * Ropewalker.WeightReach, 22, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 1, 2 * Ropewalker.WeightReach, 21, 10), Gold, 5);
    });

    public static Picture FreeEnd => Look.Paint("free end", WeightSize, WeightSize, canvas =>
    {
        const float middle = WeightSize / 2;
        using var ground = Brush.Fill(0xD0FFFFFF);
        canvas.DrawCircle(middle, middle, middle - 8, ground);
        using var edge = Brush.Stroke(Tint.Teal.Lip, 8);
        edge.PathEffect = SKPathEffect.CreateDash([26, 20], 0);
        canvas.DrawCircle(middle, middle, middle - 8, edge);
    });

    /// <summary>Where the rope ends, with the pole that the prize stands on.</summary>
    public static Picture Platform => Look.Paint("rope platform", 400, 1000, canvas =>
    {
        const float top = 300;
        canvas.Clay(Brush.Rounded(282, 70, 298, top + 10, 6), Gold);
        canvas.Clay(Brush.Rounded(236, 60, 344, 82, 10), Gold);
        foreach (var x in new[] { 70, 320 })
        {
            canvas.Clay(Brush.Rounded(x, top, x + 34, 990, 8), 0xFFFFFF);
            using var stripe = Brush.Fill(0xC0F0505E);
            for (var y = top + 40; y < 980; y += 90)
                canvas.DrawRect(x, y, 34, 45, stripe);
        }
        canvas.Clay(Brush.Rounded(4, top, 396, top + 40, 14), Red);
        for (var x = 4; x < 390; x += 56)
            canvas.Clay(Brush.Path($"M{x} {top + 34}H{x + 56}Q{x + 28} {top + 84} {x} {top + 34}Z"), x / 56 % 2 == 0 ? Gold : 0xFFFFFFu, 5);
    }, sharpest: 1);

    public static Picture Rope => Look.Paint("tightrope", 1000, 16, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 1, 1000, 15, 6), Wood, 4);
        using var twist = Brush.Stroke(0x80704020, 3);
        for (var x = 6; x < 1000; x += 18)
            canvas.DrawLine(x, 14, x + 9, 2, twist);
    }, sharpest: 1);

    /// <summary>The ring's edge, in front of the crowd.</summary>
    public static Picture Barrier => Look.Paint("ring barrier", 1120, 130, canvas =>
    {
        for (var i = 0; i < 8; i++)
            canvas.Clay(Brush.Rounded(i * 140, 14, i * 140 + 140, 126, 10), i % 2 == 0 ? Red : 0xFFF6E8u, 8);
        canvas.Clay(Brush.Rounded(-10, 2, 1130, 32, 14), Gold, 6);
    }, sharpest: 1);

    public static Picture Spotlight => Look.Paint("rope spotlight", 560, 900, canvas =>
    {
        using var light = Brush.Vertical(0, 900, 0x30FFFFFF, 0xA0FFFFFF);
        canvas.Draw("M230 0H330L540 850Q280 930 20 850Z", light.Blurred(6));
    }, sharpest: 1);

    /// <summary>Passes over the stage between two questions.</summary>
    public static Picture Curtain => Look.Paint("ring curtain", 1200, 1940, canvas =>
    {
        for (var i = 0; i < 10; i++)
            canvas.Clay(Brush.Rounded(i * 120 - 4, -20, i * 120 + 124, 1930 - i % 2 * 20, 30), i % 2 == 0 ? 0xD83A4Au : Red, 22);
    }, sharpest: 0.5f);

    private static void PaintPart(SKCanvas canvas, int part, int parts, Color color, float size)
    {
        var (middle, step) = (size / 2, 360f / parts);
        using var fill = Brush.Fill(color);
        using var cut = Brush.Stroke(0x1E1A38, size / 32);
        if (parts == 1)
        {
            canvas.DrawCircle(middle, middle, middle - 1, fill);
            canvas.DrawCircle(middle, middle, middle - 1, cut);
            return;
        }
        var box = new SKRect(1, 1, size - 1, size - 1);
        canvas.DrawArc(box, -90 + part * step, step, true, fill);
        canvas.DrawArc(box, -90 + part * step, step, true, cut);
    }
}
