using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

/// <summary>The ships that a kindergarten child puts together, and the puzzles they come as: three pieces wide and two high.</summary>
public static class Spaceships
{
    public const int Count = 5, Pieces = 6;

    /// <summary>How many ships a child can fly: a plain one from the start, and those of the puzzles.</summary>
    public const int Types = Count + 1;

    /// <summary>Side of a piece without its knobs, and the room around it that they need.</summary>
    public const int Side = 240, Margin = 56;

    private const float Knob = 34;

    /// <summary>The plain one comes last.</summary>
    private static readonly (Color Hull, Color Trim, Color Sky)[] Paints =
    [
        (0xF2F4FF, 0xF0455E, 0x3F63D8), (0xFFD04A, 0x7F4BDD, 0x2F8F9E), (0x7FE08A, 0xFF932A, 0x6A48B8), (0xFF8FC0, 0x2BA0E6, 0x3A2F86), (0x8FDCFF, 0xFFBF23, 0xC0467E),
        (0xC9D3EA, 0x6F7FB5, 0x3F63D8),
    ];

    public static Color SkyOf(int ship) => Paints[ship].Sky;

    /// <summary>As high as wide, nose up.</summary>
    public static Picture Ship(int ship, float size) => Look.Paint($"spaceship {ship}", size, size, canvas =>
    {
        canvas.Scale(size / 400);
        Paint(canvas, ship);
    });

    /// <param name="type">As <c>playerShipType</c> has it: 0 is the plain one, 1 that of the first puzzle.</param>
    public static Picture OfPlayer(int type, float size) => Ship(type == 0 ? Count : type - 1, size);

    /// <summary>Piece 0 lies at the upper left, 2 at the upper right, 5 at the lower right.</summary>
    public static Picture Piece(int ship, int piece) => Look.Paint($"spaceship {ship} piece {piece}", Side + 2 * Margin, Side + 2 * Margin, canvas =>
    {
        var (column, row) = (piece % 3, piece / 3);
        canvas.Translate(Margin, Margin);
        using var shape = Shape(column, row);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(-column * Side, -row * Side);
        Whole(canvas, ship);
        canvas.Restore();
        using var light = Brush.Stroke(Color.White.WithAlpha(0.65f), 5);
        canvas.DrawPath(shape, light);
    });

    /// <summary>The finished picture, also beyond its edges.</summary>
    private static void Whole(SKCanvas canvas, int ship)
    {
        var sky = Paints[ship].Sky;
        using (var paint = Brush.Vertical(0, Side * 2, sky.Shade(0.25f), sky, sky.Shade(-0.35f)))
            canvas.DrawRect(-Margin, -Margin, Side * 3 + Margin * 2, Side * 2 + Margin * 2, paint);
        using (var star = Brush.Fill(Color.White.WithAlpha(0.85f)))
            for (var i = 0; i < 34; i++)
                canvas.DrawCircle((i * 197 + 31) % (Side * 3), (i * 113 + 17) % (Side * 2), 2 + i % 3 * 2, star);
        canvas.Clay(Brush.Oval(96, 380, 70, 70), Paints[(ship + 2) % Count].Hull);
        canvas.Save();
        canvas.Translate(Side * 1.5f, Side);
        canvas.RotateDegrees(38);
        canvas.Scale(1.3f);
        canvas.Translate(-200, -200);
        Paint(canvas, ship);
        canvas.Restore();
    }

    /// <summary>On a field of 400 × 400.</summary>
    private static void Paint(SKCanvas canvas, int ship)
    {
        var (hull, trim, _) = Paints[ship];
        if (ship == 1)
        {
            Saucer(canvas, hull, trim);
            return;
        }
        foreach (var x in ship == 3 ? (float[])[120, 200, 280] : ship == 2 ? [158, 242] : [200])
        {
            canvas.Clay(Brush.Path($"M{x - 26} 318C{x - 34} 350 {x - 12} 372 {x} 394C{x + 12} 372 {x + 34} 350 {x + 26} 318Z"), 0xFF8A2E);
            canvas.Clay(Brush.Path($"M{x - 12} 318C{x - 16} 336 {x - 6} 350 {x} 364C{x + 6} 350 {x + 16} 336 {x + 12} 318Z"), 0xFFE36E);
        }
        var wings = ship switch
        {
            0 => "M146 214C92 236 78 284 84 330C112 308 134 302 158 300H242C266 302 288 308 316 330C322 284 308 236 254 214Z",
            2 => "M150 170L40 290C36 300 44 308 56 306L160 290H240L344 306C356 308 364 300 360 290L250 170Z",
            3 => "M92 190C92 170 148 170 148 190V322H92ZM252 190C252 170 308 170 308 190V322H252Z",
            _ => "M150 240L66 260C54 264 54 316 66 320L150 306H250L334 320C346 316 346 264 334 260L250 240Z",
        };
        canvas.Clay(Brush.Path(wings), trim, 9);
        canvas.Clay(Brush.Path("M200 14C262 76 278 168 254 318H146C122 168 138 76 200 14Z"), hull);
        canvas.Clay(Brush.Path("M200 14C224 38 242 68 250 102H150C158 68 176 38 200 14Z"), trim);
        canvas.Clay(Brush.Rounded(142, 300, 258, 326, 12), trim.Shade(-0.15f), 6);
        foreach (var (y, radius) in ship == 4 ? new[] { (140f, 24f), (200f, 24f), (258f, 24f) } : [(172f, 38f)])
        {
            canvas.Clay(Brush.Oval(200, y, radius + 10, radius + 10), trim, 6);
            canvas.Clay(Brush.Oval(200, y, radius, radius), 0x6FD6FF, 8);
            canvas.Shine(200 - radius * 0.35f, y - radius * 0.4f, radius * 0.6f, radius * 0.3f);
        }
    }

    private static void Saucer(SKCanvas canvas, Color hull, Color trim)
    {
        canvas.Clay(Brush.Oval(200, 156, 92, 96), 0x8FE6FF);
        canvas.Shine(166, 104, 44, 20);
        canvas.Clay(Brush.Path("M24 226C40 170 360 170 376 226C366 292 34 292 24 226Z"), hull);
        canvas.Clay(Brush.Path("M92 262C120 312 280 312 308 262C250 280 150 280 92 262Z"), trim);
        foreach (var (x, y) in new[] { (78f, 226f), (138f, 244f), (200f, 250f), (262f, 244f), (322f, 226f) })
            canvas.Clay(Brush.Oval(x, y, 16, 14), trim, 5);
    }

    /// <summary>A square with a knob or a notch on each side that has a neighbour; what one has, the other lacks.</summary>
    private static SKPath Shape(int column, int row)
    {
        var shape = Brush.Rounded(0, 0, Side, Side, 8);
        if (column < 2)
            Join(Side, Side / 2f, 1, 0, (column + row) % 2 == 0);
        if (column > 0)
            Join(0, Side / 2f, -1, 0, (column + row) % 2 == 0);
        if (row < 1)
            Join(Side / 2f, Side, 0, 1, (column + row) % 2 != 0);
        if (row > 0)
            Join(Side / 2f, 0, 0, -1, (column + row) % 2 != 0);
        return shape;

        void Join(float x, float y, int right, int down, bool isKnob)
        {
            const float reach = 18;
            var out_ = isKnob ? reach : -reach;
            using var circle = Brush.Oval(x + right * out_, y + down * out_, Knob, Knob);
            using var before = shape;
            shape = before.Op(circle, isKnob ? SKPathOp.Union : SKPathOp.Difference);
        }
    }
}
