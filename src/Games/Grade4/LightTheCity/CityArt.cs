using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>The city at the edge of night. Its windows are dark; their light is a picture of its own that lies over them.</summary>
static class CityArt
{
    /// <summary>The band in which the houses stand, in units from the upper edge of the stage.</summary>
    public const int Top = 300, Street = 860;

    private static readonly (int Left, int Width, int Height, Color Wall)[] Houses =
    [
        (-40, 200, 470, 0x7C6BB8), (150, 190, 520, 0x6C78C0), (330, 170, 400, 0x9A6FB0), (490, 190, 450, 0x6C78C0),
        (670, 160, 385, 0x7C6BB8), (820, 170, 500, 0x9A6FB0), (980, 150, 420, 0x6C78C0),
    ];

    public static Cast.Creature Worker => Animals.Rabbit.Wearing(Hat.Builder) with { Name = "electrician rabbit", Suit = 0x2F8FD8 };

    public static Place Dark => new("city without light", 3, land =>
    {
        land.OpenSky();
        land.FarHills(0xB98AB8);
        foreach (var (left, width, height, wall) in Houses)
            land.Box(left, Street - height, left + width, Street, wall, 14);
        foreach (var (x, y) in Windows)
            land.Flat($"M{x} {y}h30v38h-30Z", 0x453C78);
        land.Ground(Street, 0x8C7BA8, 0x6A5C90);
        land.Line($"M0 {Street + 6}H1080", 14, 0xC9B8D8);
    });

    public static Picture Lights => Look.Paint("city lights", 1080, Street - Top, canvas =>
    {
        canvas.Translate(0, -Top);
        foreach (var (x, y) in Windows)
        {
            canvas.Glow(x + 15, y + 19, 40, 44, 0x70FFD860);
            using var light = Brush.Vertical(y, y + 38, 0xFFF6B8, 0xFFCB3A);
            canvas.DrawRoundRect(x, y, 30, 38, 4, 4, light);
        }
    });

    private static IEnumerable<(int X, int Y)> Windows =>
        from house in Houses
        let columns = (house.Width - 26) / 46
        let margin = (house.Width - columns * 46 + 16) / 2
        from column in Enumerable.Range(0, columns)
        from row in Enumerable.Range(0, (house.Height - 60) / 62)
        select (house.Left + margin + column * 46, Street - house.Height + 34 + row * 62);

    public static Picture Coil => Look.Paint("tesla coil", CoilWidth, CoilHeight, canvas =>
    {
        Tower(canvas, 0xFF9A4A);
        canvas.Glow(CoilWidth / 2, 60, 54, 54, 0x9080F0FF);
        canvas.Clay(Brush.Oval(CoilWidth / 2, 60, 44, 40), 0x8FE6FF, 10);
    });

    public static Picture BrokenCoil => Look.Paint("broken tesla coil", CoilWidth, CoilHeight, canvas =>
    {
        Tower(canvas, 0x8A7468);
        canvas.Clay(Brush.Oval(CoilWidth / 2 + 8, 84, 42, 36), 0x6E7488, 8);
        using var crack = Brush.Stroke(0x2C2A44, 6);
        canvas.Draw("M40 56L58 74L46 88L66 112M34 260L58 276L44 296L70 316", crack);
    });

    /// <summary>The current, all around the board.</summary>
    public static Picture Current(float size) => Look.Paint($"circuit current {size}", size, size, canvas =>
    {
        const int edge = 26, bolts = 14;
        var (dice, step) = (new Random(7), (size - 2 * edge) / bolts);
        var corners = from side in Enumerable.Range(0, 4)
                      from i in Enumerable.Range(0, bolts)
                      let along = edge + i * step
                      let off = edge + (i == 0 ? 0 : dice.Next(-20, 21))
                      select side switch
                      {
                          0 => $"{along} {off}",
                          1 => $"{size - off} {along}",
                          2 => $"{size - along} {size - off}",
                          _ => $"{off} {size - along}",
                      };
        var way = $"M{string.Join('L', corners)}Z";
        foreach (var (color, thick) in new (Color, float)[] { (0x5058D8FF, 26), (0xC080E8FF, 13), (0xFFFFFF, 5) })
        {
            using var bolt = Brush.Stroke(color, thick);
            canvas.Draw(way, bolt);
        }
    });

    private const int CoilWidth = 112, CoilHeight = 560;

    private static void Tower(SKCanvas canvas, Color wire)
    {
        canvas.Clay(Brush.Rounded(40, 80, 72, CoilHeight - 40, 12), 0x5A6398, 6);
        for (var y = 140; y < CoilHeight - 90; y += 34)
            canvas.Clay(Brush.Rounded(18, y, 94, y + 28, 14), wire, 6);
        canvas.Clay(Brush.Rounded(2, CoilHeight - 84, 110, CoilHeight - 4, 22), 0x47508C, 12);
    }
}
