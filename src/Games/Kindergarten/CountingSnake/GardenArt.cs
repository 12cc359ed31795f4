using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>A garden seen from above.</summary>
static class GardenArt
{
    private static readonly Color[] Petals = [0xFFFFFF, 0xFFB3D1, 0xFFE27A, 0xFFC2A0];

    /// <summary>A mown lawn in a flowering hedge. Its upper and lower edges are given as on the stage.</summary>
    public static Picture Garden(int top, int bottom) => Look.Paint($"snake garden {top} {bottom}", 1080, 1920, canvas =>
    {
        var (lawn, dice) = (new SKRect(40, 960 - top, 1040, 960 - bottom), new Random(5));
        using (var grass = Brush.Vertical(lawn.Top, lawn.Bottom, 0xC6F09A, 0xA4E07C))
            canvas.DrawRect(0, 0, 1080, 1920, grass);
        using (var mown = Brush.Fill(0x22FFFFFF))
            for (var y = lawn.Top; y < lawn.Bottom; y += 240)
                canvas.DrawRect(0, y, 1080, 120, mown);
        canvas.Glow(260, lawn.Top + 260, 620, 620, 0x70FFF9C4);
        Tufts(canvas, lawn, dice);
        foreach (var (x, y) in new[] { (lawn.Left, lawn.Top), (lawn.Right, lawn.Top), (lawn.Left, lawn.Bottom), (lawn.Right, lawn.Bottom) })
            Daisies(canvas, x, y, dice);
        using (var shade = Brush.Fill(0x4FA85A))
        {
            canvas.DrawRect(0, 0, 1080, lawn.Top - 40, shade);
            canvas.DrawRect(0, lawn.Bottom + 40, 1080, 1920, shade);
        }
        for (var y = lawn.Top; y < lawn.Bottom; y += 84)
            foreach (var x in new[] { lawn.Left - 56, lawn.Right + 56 })
                Bush(canvas, x, y, dice, flowerShift: MathF.Sign(540 - x) * 30);
        for (var y = 20f; y < lawn.Top - 100; y += 90)
            Hedge(y);
        Hedge(lawn.Top - 56);
        for (var y = lawn.Bottom + 56; y < 1980; y += 90)
            Hedge(y);

        void Hedge(float y)
        {
            for (var x = dice.Next(-40, 0); x < 1120; x += 92)
                Bush(canvas, x, y, dice, flowerShift: 0);
        }
    });

    public static Picture Blanket(int width, int height) => Look.Paint("picnic blanket", width, height, canvas =>
    {
        const int stripe = 90;
        using var cloth = Brush.Rounded(4, 4, width - 4, height - 4, 50);
        canvas.Clay(new(cloth), 0xFFF6EC, depth: 14);
        canvas.ClipPath(cloth, antialias: true);
        using var dye = Brush.Fill(0x55FF6F91);
        for (var at = stripe / 2; at < Math.Max(width, height); at += 2 * stripe)
        {
            canvas.DrawRect(at, 0, stripe, height, dye);
            canvas.DrawRect(0, at, width, stripe, dye);
        }
    }, sharpest: 0.5f);

    public static Picture Obstacle(GardenThing thing) => Look.Paint($"garden {thing}", 240, 240, canvas =>
    {
        canvas.Glow(126, 130, 114, 110, 0x80205030);
        switch (thing)
        {
            case GardenThing.Pond:
                Pond(canvas);
                break;
            case GardenThing.Pot:
                canvas.Clay(Brush.Oval(120, 120, 100, 100), 0xE08A5A);
                canvas.Clay(Brush.Oval(120, 120, 78, 78), 0x7A5238, strength: 0.3f);
                Plant(canvas, 120, 120, 74, 0xFFB3D1);
                break;
            default:
                canvas.Clay(Brush.Polygon(120, 120, 106, 11, inner: 0.9f), 0x9A6840);
                canvas.Clay(Brush.Oval(120, 116, 80, 78), 0xF0CE96, strength: 0.4f);
                using (var rings = Brush.Stroke(0xD2A468, 5))
                    for (var radius = 14; radius < 70; radius += 22)
                        canvas.DrawCircle(120, 116, radius, rings);
                break;
        }
    });

    /// <summary>A box of flowers that covers so many cells.</summary>
    public static Picture Bed(int columns, int rows, int cell) => Look.Paint("flower box", columns * cell, rows * cell, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, columns * cell - 4, rows * cell - 4, 24), 0xC98A52, depth: 10);
        canvas.Clay(Brush.Rounded(18, 18, columns * cell - 18, rows * cell - 18, 14), 0x7A5238, strength: 0.3f);
        for (var i = 0; i < columns * rows; i++)
            Plant(canvas, (i % columns + 0.5f) * cell, (i / columns + 0.5f) * cell, 46, Petals[(i + rows) % Petals.Length]);
    });

    public static Picture Chequers(int columns, int rows, int cell) => Look.Paint("chequered lawn", columns * cell, rows * cell, canvas =>
    {
        canvas.Clear(new SKColor(0xFF8FD070));
        using var light = Brush.Fill(0xBCEA92);
        using var dark = Brush.Fill(0x9BDB7A);
        for (var i = 0; i < columns * rows; i++)
            canvas.DrawRoundRect(i % columns * cell + 2, i / columns * cell + 2, cell - 4, cell - 4, 16, 16, i % 2 == 0 ? light : dark);
    }, sharpest: 1);

    public static void Flower(SKCanvas canvas, float x, float y, float radius, Color color)
    {
        using var petal = Brush.Radial(x, y, radius, color.Shade(-0.15f), color, color);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6 + x);
            canvas.DrawCircle(x + cos * radius * 0.62f, y + sin * radius * 0.62f, radius * 0.38f, petal);
        }
        using var heart = Brush.Radial(x - 2, y - 2, radius * 0.4f, 0xFFDD55, 0xFFA62B);
        canvas.DrawCircle(x, y, radius * 0.34f, heart);
    }

    private static void Plant(SKCanvas canvas, float x, float y, float radius, Color color)
    {
        canvas.Clay(Brush.Polygon(x, y, radius * 1.1f, 7, inner: 0.55f), 0x55B85F);
        Flower(canvas, x, y, radius * 0.62f, color);
    }

    private static void Pond(SKCanvas canvas)
    {
        using (var water = Brush.Radial(120, 120, 95, 0x9FE4FA, 0x7FD2F5, 0x4FAEE6))
            canvas.DrawCircle(120, 120, 92, water);
        canvas.Shine(92, 84, 52, 14);
        canvas.Clay(Brush.Path("M138 136L166 124A31 28 0 1 0 167 146Z"), 0x55B85F);
        Flower(canvas, 130, 132, 17, 0xFFB3D1);
        for (var i = 0; i < 17; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 17);
            canvas.Clay(Brush.Oval(120 + cos * 92, 120 + sin * 92, 17 + i % 3 * 2, 16 + i % 2 * 3), i % 2 == 0 ? 0xC9C6D6u : 0xE2DAD0u);
        }
    }

    private static void Bush(SKCanvas canvas, float x, float y, Random dice, float flowerShift)
    {
        var radius = dice.Next(58, 70);
        using var leaves = Brush.Radial(x - 14, y - 22, radius * 1.35f, 0x92DA7E, 0x68C068, 0x3F9A54);
        canvas.DrawCircle(x, y, radius, leaves);
        using var leaf = Brush.Fill(0x38FFFFC0);
        for (var i = 0; i < 5; i++)
            canvas.Draw($"M{(int)x + dice.Next(-44, 24)} {(int)y + dice.Next(-34, 34)}q4-18 22-16q-2 18-22 16Z", leaf);
        if (dice.Next(2) == 0)
            Flower(canvas, x + flowerShift + dice.Next(-14, 4), y - dice.Next(8, 28), dice.Next(17, 25), Petals[dice.Next(Petals.Length)]);
    }

    /// <summary>Where the mower doesn't reach.</summary>
    private static void Daisies(SKCanvas canvas, float x, float y, Random dice)
    {
        canvas.Glow(x, y, 230, 230, 0xA070C45E);
        for (var i = 0; i < 44; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var far = MathF.Sqrt(i + 1) * 26;
            Flower(canvas, x + cos * far, y + sin * far, dice.Next(13, 21), Petals[i % 3]);
        }
    }

    private static void Tufts(SKCanvas canvas, SKRect lawn, Random dice)
    {
        using var blades = Brush.Stroke(0x6078C45A, 5);
        for (var i = 0; i < 70; i++)
        {
            var (x, y) = (dice.Next(60, 1020), dice.Next((int)lawn.Top, (int)lawn.Bottom));
            if (i % 5 == 0)
                Flower(canvas, x, y, 11, 0xFFFFFF);
            else
                canvas.Draw($"M{x} {y}l-9-13m15 12v-19m6 20l9-13", blades);
        }
    }
}
