using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>A harbour where airships moor above the water.</summary>
static class ParkingArt
{
    private static readonly Color Canvas = 0xFFF9EC, Planks = 0xF3C48C;

    /// <summary>A fin and gondola for each digit.</summary>
    private static readonly Color[] Colours =
        [0x8A92BC, 0xF0455E, 0xFF932A, 0xF2B705, 0x36B249, 0x16AFA4, 0x2BA0E6, 0x4552E0, 0x7F4BDD, 0xE54888];

    public static Cast.Creature Harbourmaster => (Animals.Penguin with { Name = "harbourmaster" }).Wearing(Hat.Captain);

    public static Place Harbour => new("airship harbour", 3, land =>
    {
        const float horizon = 640, pier = 1570;
        land.OpenSky();
        land.Band(horizon, land.Height, land.Lit(0x7CC8EE), land.Lit(0x4FB4DC), land.Lit(0x3C94C8));
        for (var i = 0; i < 34; i++)
            land.Line($"M{land.Roll(0, land.Width)} {land.Roll(horizon + 30, pier - 20)}q16 11 32 0q16 11 32 0", 5, 0x60FFFFFF);
        using (land.At(Side.One, 84, 850 - land.Floor, 1.05f))
            land.Lighthouse();
        Pier(land, pier);
    });

    /// <summary>Heads right; the digit stands on its hull.</summary>
    public static Picture Airship(int digit) => Look.Paint($"airship {digit}", 192, 140, canvas =>
    {
        const float x = 102, y = 56;
        var color = Colours[digit];
        foreach (var fin in new[] { "M30 50L6 10Q4 2 14 2H36Q44 2 50 10L66 34Z", "M30 62L6 102Q4 110 14 110H36Q44 110 50 102L66 78Z" })
            canvas.Clay(Brush.Path(fin), color, 7);
        canvas.Limb("M80 98L82 116M124 98L122 116", 6, 0x6B5A4A);
        canvas.Clay(Brush.Path("M62 110H142Q140 138 120 138H84Q64 138 62 110Z"), color, 6);
        using var window = Brush.Fill(Canvas);
        for (var pane = -1; pane <= 1; pane++)
            canvas.DrawCircle(x + pane * 22, 122, 6, window);
        canvas.Clay(Brush.Oval(x, y, 86, 52), Canvas, 9);
        canvas.Save();
        using var hull = Brush.Oval(x, y, 84, 50);
        canvas.ClipPath(hull, antialias: true);
        using var cap = Brush.Fill(color);
        canvas.DrawOval(x + 100, y, 34, 60, cap);
        using var seam = Brush.Stroke(color.WithAlpha(0.5f), 5);
        canvas.DrawOval(x, y, 52, 54, seam);
        canvas.Restore();
        canvas.Clay(Brush.Rounded(4, y - 7, 44, y + 7, 7), color, 4);
    });

    /// <summary>The field: a wooden deck on posts in the water.</summary>
    public static Picture Jetty(int width, int height) => Look.Paint($"jetty {width} {height}", width, height + 44, canvas =>
    {
        for (var post = 0; post < 4; post++)
        {
            var x = width * (post + 0.5f) / 4;
            canvas.Clay(Brush.Rounded(x - 24, height - 40, x + 24, height + 42, 14), Planks.Shade(-0.2f), 8);
        }
        canvas.Clay(Brush.Rounded(2, 2, width - 2, height, 40), Planks, 14);
    });

    /// <summary>What keeps a group together.</summary>
    public static Picture Deck(AirshipGroup group, Tint tint)
    {
        const float wide = Raft.Width, high = Raft.Height, edge = 5, radius = 34;
        var name = string.Concat(group.Cells);
        return Look.Paint($"{tint.Name} raft {name}", group.Columns * wide, group.Rows * high, canvas =>
        {
            var deck = new SKPath();
            foreach (var cell in group.Cells)
            {
                var (x, y) = (cell.Column * wide, cell.Row * high);
                Add(Brush.Rounded(x + edge, y + edge, x + wide - edge, y + high - edge, radius));
                bool Has(int right, int down) => group.Cells.Contains(new(cell.Column + right, cell.Row + down));
                if (Has(1, 0))
                    Add(Brush.Rounded(x + wide / 2, y + edge, x + wide * 1.5f, y + high - edge, 0));
                if (Has(0, 1))
                    Add(Brush.Rounded(x + edge, y + high / 2, x + wide - edge, y + high * 1.5f, 0));
                if (Has(1, 0) && Has(0, 1) && Has(1, 1))
                    Add(Brush.Oval(x + wide, y + high, radius, radius));
            }
            canvas.Clay(deck, Color.Lerp(tint.Upper, tint.Lower, 0.6f), 11);

            void Add(SKPath part)
            {
                using var before = deck;
                using (part)
                    deck = before.Op(part, SKPathOp.Union);
            }
        });
    }

    public static Picture Clouds(float width, float height) => Look.Paint("cloud bank", width, height, canvas =>
    {
        var random = new Random(5);
        foreach (var shade in new Color[] { 0xFFD9C4, 0xFFE9DA, 0xFFF6EE })
            for (var i = 0; i < 16; i++)
            {
                var radius = 130 + random.NextSingle() * 90;
                canvas.Clay(Brush.Oval(
                    radius + random.NextSingle() * (width - 2 * radius), radius + (i + random.NextSingle()) / 16 * (height - 2 * radius),
                    radius, radius * 0.8f), shade, 30, 0.4f);
            }
    }, sharpest: 1);

    /// <summary>Planks from side to side. Ropes hang between bollards along the water.</summary>
    private static void Pier(Land land, float top)
    {
        const float step = 216;
        land.Ground(top + 40, land.Lit(Planks), land.Lit(Planks.Shade(-0.14f)));
        for (var y = top + 110; y < land.Height; y += 74)
            land.Line($"M0 {y}H{land.Width}", 5, 0x50A0603A);
        for (var x = land.Width / 2 % step - step; x < land.Width; x += step)
            land.Line($"M{x} {top - 26}q{step / 2} 56 {step} 0", 9, 0xFFF6E4);
        for (var x = land.Width / 2 % step; x < land.Width; x += step)
        {
            land.Box(x - 17, top - 34, x + 17, top + 10, 0x7F8CC0);
            land.Box(x - 25, top - 46, x + 25, top - 26, 0x7F8CC0);
        }
        land.Box(-20, top, land.Width + 20, top + 44, Planks.Shade(0.25f));
    }
}
