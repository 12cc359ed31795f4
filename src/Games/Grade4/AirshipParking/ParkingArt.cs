using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>A harbour above the clouds.</summary>
static class ParkingArt
{
    private static readonly Color Canvas = 0xFFF9EC, Planks = 0xE0A468;

    /// <summary>A fin and gondola for each digit.</summary>
    private static readonly Color[] Colours =
        [0x8A92BC, 0xF0455E, 0xFF932A, 0xF2B705, 0x36B249, 0x16AFA4, 0x2BA0E6, 0x4552E0, 0x7F4BDD, 0xE54888];

    public static Cast.Creature Harbourmaster => (Animals.Penguin with { Name = "harbourmaster" }).Wearing(Hat.Captain);

    public static Place Harbour => new("sky harbour", 3, land =>
    {
        land.OpenSky();
        for (var (y, row) = (land.Floor - 130, 0); y < land.Height + 160; y += 150, row++)
        {
            var (crest, body) = (Color.Lerp(0xFFF8EC, 0xFFE0D0, row / 6f), Color.Lerp(0xFFD9BC, 0xE8A09A, row / 6f));
            land.Clouds(4, y - 6, y + 26, crest);
            land.Hills(y, 30, crest, body, 1.8f);
        }
    });

    /// <summary>Heads right; the digit stands on its hull.</summary>
    public static Picture Airship(int digit) => Look.Paint($"airship {digit}", 146, 138, canvas =>
    {
        var color = Colours[digit];
        canvas.Clay(Brush.Path("M44 40L10 8Q0 4 2 18L14 58L2 98Q0 112 10 108L44 76Z"), color, 7);
        canvas.Limb("M56 100L62 120M92 100L86 120", 5, 0x6B5A4A);
        canvas.Clay(Brush.Rounded(50, 112, 98, 136, 10), color, 5);
        canvas.Clay(Brush.Oval(78, 58, 66, 54), Canvas, 9);
    });

    /// <summary>What keeps a group together.</summary>
    public static Picture Deck(AirshipGroup group, Tint tint)
    {
        const float pitch = Raft.Pitch, edge = 5, radius = 34;
        var name = string.Concat(group.Cells);
        return Look.Paint($"{tint.Name} raft {name}", group.Columns * pitch, group.Rows * pitch, canvas =>
        {
            var deck = new SKPath();
            foreach (var cell in group.Cells)
            {
                var (x, y) = (cell.Column * pitch, cell.Row * pitch);
                Add(Brush.Rounded(x + edge, y + edge, x + pitch - edge, y + pitch - edge, radius));
                bool Has(int right, int down) => group.Cells.Contains(new(cell.Column + right, cell.Row + down));
                if (Has(1, 0))
                    Add(Brush.Rounded(x + pitch / 2, y + edge, x + pitch * 1.5f, y + pitch - edge, 0));
                if (Has(0, 1))
                    Add(Brush.Rounded(x + edge, y + pitch / 2, x + pitch - edge, y + pitch * 1.5f, 0));
                if (Has(1, 0) && Has(0, 1) && Has(1, 1))
                    Add(Brush.Oval(x + pitch, y + pitch, radius, radius));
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

    /// <summary>The harbourmaster's platform.</summary>
    public static Picture Platform => Look.Paint("harbour platform", 270, 90, canvas =>
    {
        canvas.Clay(Brush.Path("M60 40L110 88H160L210 40Z"), 0x8A92BC, 8);
        canvas.Clay(Brush.Rounded(4, 4, 266, 46, 18), Planks, 8);
    });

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
}
