using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>A birthday party. The cake is seen from above, so that equal pieces look equal; only its near side shows.</summary>
static class CakeArt
{
    /// <summary>How high the cake is, and how far a piece stands back from each cut.</summary>
    private const float Thickness = 52, Cut = 5;

    private const uint Pink = 0xFF8FB4, Gold = 0xFFC93D, Biscuit = 0xC98546;

    /// <summary>The index is the ingredient's id.</summary>
    public static readonly Cast.Creature[] Guests =
    [
        .. new[] { Animals.Fox, Animals.Panda, Animals.Cat, Animals.Monkey, Animals.Pig, Animals.Bear }
            .Select(who => who.Wearing(Hat.Party)),
    ];

    public static Place PartyRoom => new("party room", 1, land =>
    {
        const float floor = 700;
        land.Wall();
        land.Wallpaper();
        land.Boards(floor, 0xF3D3A4);
        land.Band(floor - 26, floor, Land.Cream, Land.Cream);
        land.Bunting(350, 70);
        foreach (var side in new[] { Side.One, Side.Other })
        {
            foreach (var (inset, y) in new[] { (150, 500), (50, 450), (78, 570) })
                land.Put(land.X(side, inset), y, 1, () =>
                {
                    land.Line($"M0 56Q14 120 0 {floor + 30 - y}", 4, Color.White);
                    land.Ball(0, 0, 48, 58, land.Gay());
                });
            land.Put(land.X(side, 110), floor + 90, 1.2f, land.Gift);
        }
        for (var i = 0; i < 70; i++)
            land.Dot(land.Roll(0, land.Width), land.Roll(floor + 40, land.Height), land.Roll(5, 9), land.Gay().WithAlpha(0.45f));
    });

    /// <summary>With its cloth and the cake's plate, whose middle is the picture's.</summary>
    public static Picture Table => Look.Paint("party table", 800, 760, canvas =>
    {
        canvas.Translate(400, 380);
        canvas.Shadow(0, 335, 760);
        for (var i = 0; i < 10; i++)
            canvas.Clay(Brush.Oval(-315 + i * 70, 312, 42, 44), i % 2 == 0 ? Pink : 0xFFFFFFu, 6);
        canvas.Clay(Brush.Rounded(-366, -318, 366, 322, 70), Pink, 16);
        using var dots = Brush.Fill(0xB0FFFFFF);
        for (var y = -250; y <= 260; y += 63)
            canvas.BothSides(() => canvas.DrawCircle(339, y, 9, dots), middle: 0);
        canvas.Clay(Brush.Rounded(-314, -300, 314, 312, 60), 0x58B8DC, 10);
        canvas.Clay(Brush.Rounded(-296, -286, 296, 296, 48), 0xCFF0FA, 8);
    }, sharpest: 1);

    /// <summary>What the bowls stand on: a wooden board with a checked cloth.</summary>
    public static Picture Tray => Look.Paint("bowl tray", 1040, 150, canvas =>
    {
        const int check = 28;
        canvas.Clay(Brush.Rounded(4, 6, 1036, 146, 22), Biscuit, 8);
        canvas.Clay(Brush.Rounded(16, 10, 1024, 122, 10), 0xFFFFFF, 4);
        using var stripe = Brush.Fill(0x58FF8FB4);
        for (var x = 30; x < 1010; x += 2 * check)
            canvas.DrawRect(x, 12, check, 108, stripe);
        for (var y = 24; y < 110; y += 2 * check)
            canvas.DrawRect(18, y, 1004, check, stripe);
    }, sharpest: 1);

    public static Picture Lid => Look.Paint("cake lid", 600, 600, canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 60, 590, 592, 50), 0x8E6AD8, 14);
        canvas.Clay(Brush.Rounded(4, 6, 596, 540, 50), 0xB594F5, 22);
        canvas.Clay(Brush.Rounded(260, 6, 340, 592, 6), Gold, 8);
        canvas.Clay(Brush.Rounded(4, 234, 596, 314, 6), Gold, 8);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M300 274C200 110 100 180 120 270C136 350 230 340 300 274Z"), 0xFF6F91), middle: 300);
        canvas.Clay(Brush.Oval(300, 274, 44, 44), 0xFF6F91);
    }, sharpest: 1);

    public static Picture Fruit(ToppingType topping) => Resources.Picture(topping switch
    {
        ToppingType.CHERRY => "cherries",
        ToppingType.KIWI => "kiwi",
        ToppingType.PEACH => "peach",
        ToppingType.BLUEBERRY => "blueberries",
        ToppingType.MANGO => "mango",
        _ => "orange",
    })!;

    public static Color Icing(ToppingType topping) => topping switch
    {
        ToppingType.ORANGE => 0xFFC47D,
        ToppingType.CHERRY => 0xFFA9BE,
        ToppingType.KIWI => 0xB9E67C,
        ToppingType.PEACH => 0xE5B4FA,
        ToppingType.BLUEBERRY => 0x92B8FF,
        ToppingType.MANGO => 0xFFEB6B,
        _ => 0xFFFFFFu,
    };

    /// <summary>A round cake of which only the share has icing.</summary>
    public static Picture Share(int parts, int wanted, ToppingType topping) => Look.Paint($"{wanted}/{parts} of {topping}", 128, 128, canvas =>
    {
        const float radius = 54;
        canvas.Translate(64, 62);
        canvas.Clay(Brush.Oval(0, 4, 62, 60), Biscuit, 8);
        using var cut = Brush.Stroke(0x8A5230, 5);
        for (var i = 0; i < parts; i++, canvas.RotateDegrees(360f / parts))
        {
            using var icing = Brush.Fill(i < wanted ? Icing(topping) : 0xFFF9F0);
            canvas.DrawArc(new(-radius, -radius, radius, radius), -90, 360f / parts, useCenter: true, icing);
            canvas.DrawArc(new(-radius, -radius, radius, radius), -90, 360f / parts, useCenter: true, cut);
        }
    });

    public static Picture Bowl(ToppingType topping) => Look.Paint($"bowl of {topping}", 280, 140, canvas =>
    {
        var glaze = Icing(topping).Shade(-0.12f);
        canvas.Clay(Brush.Rounded(85, 110, 195, 138, 12), glaze.Shade(-0.2f));
        canvas.Clay(Brush.Path("M12 16H268C264 90 216 124 140 124C64 124 16 90 12 16Z"), glaze, 18);
        canvas.Clay(Brush.Rounded(2, 2, 278, 32, 15), 0xFFFFFF, 5);
        using var wave = Brush.Stroke(0xD0FFFFFF, 8);
        canvas.Draw("M50 66q15 22 30 0q15 22 30 0q15 22 30 0q15 22 30 0q15 22 30 0q15 22 30 0", wave);
    });

    public static Picture Doily => Look.Paint("doily", 340, 340, canvas =>
        canvas.Clay(Brush.Polygon(170, 170, 168, 12, 0.8f), 0xFFFFFF, 8));

    public static Picture Paw(Cast.Creature guest) => Look.Paint($"paw of {guest.Name}", 60, 52, canvas =>
        canvas.Clay(Brush.Oval(30, 26, 28, 24), guest.Gloves ?? guest.Skin));

    /// <summary>White, to be tinted: the icing of a piece, with sugar strands, and cream piped along its edges.</summary>
    public static Picture Top(CakeLayout layout, int piece) => Piece("icing", layout, piece, (canvas, outline) =>
    {
        const float dollop = 10.5f;
        canvas.Clay(new SKPath(outline), 0xFFF6EC, 12, 0.6f);
        Sprinkle(canvas, outline, new Random(piece));
        using var line = Shrunk(outline, dollop + 1);
        using var measure = new SKPathMeasure(line, forceClosed: true);
        using var shade = Brush.Fill(0xD9BFA8);
        using var cream = Brush.Fill(Color.White);
        var count = (int)(measure.Length / (2 * dollop));
        for (var i = 0; i < count; i++)
        {
            var at = measure.GetPosition(measure.Length * i / count);
            canvas.DrawCircle(at.X + 1, at.Y + 3, dollop, shade);
            canvas.DrawCircle(at.X, at.Y, dollop - 1, cream);
        }
    });

    /// <summary>The layers below the icing.</summary>
    public static Picture Sponge(CakeLayout layout, int piece) => Piece("sponge", layout, piece, (canvas, outline) =>
    {
        canvas.Translate(0, Thickness);
        for (var down = Thickness; down > 0; down -= 2)
        {
            using var layer = Brush.Fill(
                down switch { > 48 => 0x8A5230u, > 34 => Biscuit, > 28 => 0xFFF1D8, > 22 => 0xE8506E, _ => Biscuit });
            canvas.DrawPath(outline, layer);
            canvas.Translate(0, -2);
        }
        using var crust = Brush.Stroke(0x8A5230, Cut * 2);
        canvas.DrawPath(outline, crust);
    });

    /// <summary>Too small and too many to be taken for a topping.</summary>
    private static void Sprinkle(SKCanvas canvas, SKPath outline, Random random)
    {
        const int gap = 36, length = 9;
        uint[] sugars = [0xFFB3CB, 0xA9DDF5, 0xFFDE85, 0xBDE8B0];
        using var inside = Shrunk(outline, 30);
        var box = inside.Bounds;
        for (var y = box.Top; y < box.Bottom; y += gap)
            for (var x = box.Left; x < box.Right; x += gap)
            {
                var at = new SKPoint(x + random.Next(gap - length), y + random.Next(gap - length));
                if (!inside.Contains(at.X, at.Y))
                    continue;
                var (down, across) = MathF.SinCos(random.NextSingle() * MathF.Tau);
                using var sugar = Brush.Stroke(sugars[random.Next(sugars.Length)], 5);
                canvas.DrawLine(at, at + new SKPoint(across * length, down * length), sugar);
            }
    }

    /// <summary>A picture whose middle is the piece's.</summary>
    private static Picture Piece(string part, CakeLayout layout, int piece, Action<SKCanvas, SKPath> paint)
    {
        var middle = layout.Middle(piece);
        var corners = Array.ConvertAll(layout.Pieces[piece], corner => (corner - middle) * Cake.Radius);
        var reach = Vector2.Round(corners.Select(Vector2.Abs).Aggregate(Vector2.Max)) + new Vector2(2, Thickness);
        return Look.Paint($"{part} {piece} of {layout.Name}", reach.X * 2, reach.Y * 2, canvas =>
        {
            canvas.Translate(reach.X, reach.Y);
            using var whole = Brush.Path($"M{string.Join('L', corners.Select(Point))}Z");
            using var outline = Shrunk(whole, Cut);
            paint(canvas, outline);
        });

        static string Point(Vector2 corner) => FormattableString.Invariant($"{corner.X:0.0} {-corner.Y:0.0}");
    }

    private static SKPath Shrunk(SKPath shape, float by)
    {
        using var border = Brush.Thick(shape.ToSvgPathData(), by * 2);
        return shape.Op(border, SKPathOp.Difference) ?? new SKPath(shape);
    }
}
