using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>A dining car at nightfall. Its food is long and has nothing regular on it, so that only the cuts can be counted.</summary>
static class FoodArt
{
    public const int Length = 900, Thickness = 180, BoardWidth = 1040, BoardHeight = 390, ScaleHeight = 290, CounterHeight = 1060,
        PlateWidth = 150;

    private static readonly Color Wood = 0xD9975A;

    public static IReadOnlyList<Picture> Foods => [Sandwich, Cake, Melon, Cheese];

    public static IReadOnlyList<Cast.Creature> Guests { get; } =
    [
        Dressed(Animals.Fox, 0x2F5FA8), Dressed(Animals.Owl, 0x8A3F86),
        Dressed(Animals.Cat, 0xC2435A), Dressed(Animals.Bear, 0x2C8577),
        Dressed(Animals.Panda, 0xD9772B), Dressed(Animals.Lion, 0x5A4BB0),
        Dressed(Animals.Rabbit, 0x3C7FC4), Dressed(Animals.Dog, 0x3F8F4E),
    ];

    public static Cast.Creature Waiter => Animals.Penguin with { Name = "waiter of the dining car", Chest = canvas =>
    {
        canvas.Clay(Brush.Oval(150, 300, 50, 58), 0xFFFFFF, 4);
        BowTie(canvas, 0xE0304A);
    } };

    public static Place DiningCar => new("dining car", 1, land =>
    {
        land.Wall();
        land.Wallpaper();
        foreach (var inset in new[] { 170, 540, 910 })
            using (land.At(Side.One, inset, -420, 1.12f))
                land.Window();
        land.Wainscot(330, land.Accent.Shade(0.2f));
        land.Boards(land.Floor, land.Flooring);
        foreach (var x in new[] { 355, 725 })
            land.Lamp(x, 330, land.Accent);
    });

    public static Picture Counter => Look.Paint("dining car counter", 1080, CounterHeight, canvas =>
    {
        const int front = 700;
        canvas.Clay(Brush.Rounded(10, front - 30, 1070, CounterHeight, 10), 0x7A3E4E, 14);
        for (var x = 40; x < 1000; x += 250)
            canvas.Clay(Brush.Rounded(x, front + 60, x + 230, CounterHeight - 40, 20), 0x934E5E, 8);
        canvas.Clay(Brush.Rounded(-20, 4, 1100, front + 24, 40), 0xF3E3CF, 16);
        using var stripe = Brush.Stroke(0x16C2435A, 60);
        for (var x = 60; x < 1080; x += 160)
            canvas.Draw($"M{x} 40V{front - 20}", stripe);
        using var hem = Brush.Stroke(0x70C2435A, 10);
        canvas.Draw($"M0 40H1080M0 {front - 20}H1080", hem);
    }, sharpest: 1);

    public static Picture Plate => Look.Paint("dining car plate", PlateWidth, 56, canvas =>
    {
        canvas.Clay(Brush.Oval(PlateWidth / 2, 29, PlateWidth / 2 - 2, 26), 0xFFFFFF, 8);
        canvas.Clay(Brush.Oval(PlateWidth / 2, 27, PlateWidth / 2 - 24, 15), 0xDCE6FA, 4);
    });

    public static Picture Board => Look.Paint("dining car board", BoardWidth, BoardHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, BoardWidth - 4, BoardHeight - 4, 54), Wood.Shade(-0.12f), 16);
        canvas.Clay(Brush.Rounded(18, 16, BoardWidth - 18, BoardHeight - 26, 44), Wood.Shade(0.1f), 6, strength: 0.6f);
        using var grain = Brush.Stroke(0x22804A20, 5);
        for (var y = 70; y < BoardHeight - 50; y += 62)
            canvas.Draw($"M60 {y}Q{BoardWidth / 3} {y + 16} {BoardWidth / 2} {y}T{BoardWidth - 60} {y}", grain);
    });

    /// <summary>The outline of the whole food, and below it the scale of its equal parts.</summary>
    public static Picture Scale(int parts) => Look.Paint($"food scale in {parts}", Length + 20, ScaleHeight, canvas =>
    {
        const int edge = 10, scaleY = ScaleHeight - 40, tick = 26;
        using var air = Brush.Fill(0x50FFFFFF);
        using var dashes = Brush.Stroke(0xC0FFFFFF, 6);
        dashes.PathEffect = SKPathEffect.CreateDash([18, 16], 0);
        using var place = Brush.Rounded(edge, edge, Length + edge, Thickness + edge, 26);
        canvas.DrawPath(place, air);
        canvas.DrawPath(place, dashes);
        using var ink = Brush.Stroke(0x5A2E1C, 9);
        canvas.Draw($"M{edge} {scaleY}H{Length + edge}", ink);
        for (var i = 0; i <= parts; i++)
            canvas.Draw(FormattableString.Invariant($"M{edge + (float)Length * i / parts} {scaleY - tick}v{2 * tick}"), ink);
    });

    public static Picture Line => Look.Paint("food cut", 12, Thickness + 30, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 1, 12, Thickness + 29, 6), 0x5A2E1C);
        canvas.Clay(Brush.Rounded(3, 5, 9, Thickness + 25, 3), 0xFFFFFF);
    });

    public static Picture Tray => Look.Paint("waiter's tray", 190, 130, canvas =>
    {
        canvas.Clay(Brush.Path("M25 100A70 76 0 0 1 165 100Z"), 0xDCE6FA, 10);
        canvas.Clay(Brush.Oval(95, 20, 12, 12), 0xFFC83D, 4);
        canvas.Clay(Brush.Rounded(4, 96, 186, 116, 10), 0xA9B4D9, 6);
    });

    private static Picture Sandwich => Food("sandwich", canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 104, Length, Thickness, 30), 0xE0A050, 10);
        canvas.Clay(Brush.Rounded(2, 92, Length - 2, 120, 12), 0xE0483C, 5);
        canvas.Clay(Brush.Rounded(0, 74, Length, 98, 12), 0x6CC24A, 5);
        canvas.Clay(Brush.Rounded(0, 0, Length, 82, 40), 0xEDB25E, 12);
        Scatter(60, 14, 56, (x, y, _) => canvas.Clay(Brush.Oval(x, y, 9, 5), 0xFFF0CC, 2));
    });

    private static Picture Cake => Food("long cake", canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 30, Length, Thickness, 24), 0x9A5A38, 10);
        canvas.Clay(Brush.Rounded(0, 104, Length, 126, 6), 0xFFE9D2, 4);
        canvas.Clay(Brush.Rounded(0, 0, Length, 66, 28), 0xFF9CC2, 10);
        Color[] colors = [0xFFE36B, 0xFFFFFF, 0x6CD0F0, 0x9BE27A];
        Scatter(70, 12, 50, (x, y, i) => canvas.Clay(Brush.Oval(x, y, 8, 6), colors[i % colors.Length], 2));
    });

    private static Picture Melon => Food("long melon", canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, Length, Thickness, 28), 0x3B9A48, 10);
        canvas.Clay(Brush.Rounded(0, 0, Length, Thickness - 24, 22), 0xE6F7C8, 4);
        canvas.Clay(Brush.Rounded(0, 0, Length, Thickness - 40, 22), 0xF2556A, 8);
        Scatter(44, 18, 120, (x, y, _) => canvas.Clay(Brush.Oval(x, y, 6, 9), 0x4A2430, 2));
    });

    private static Picture Cheese => Food("long cheese", canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, Length, Thickness, 22), 0xFFC93C, 12);
        Scatter(34, 26, 150, (x, y, i) => canvas.Clay(Brush.Oval(x, y, 9 + i % 4 * 4, 8 + i % 4 * 3), 0xE8A420, 3));
    });

    private static Picture Food(string name, Action<SKCanvas> paint) => Look.Paint(name, Length, Thickness, paint);

    /// <summary>Scatters seeds or crumbs: never in rows, and always in the same places.</summary>
    private static void Scatter(int count, float top, float bottom, Action<float, float, int> paint)
    {
        const int edge = 24;
        var dice = new Random(count);
        for (var i = 0; i < count; i++)
            paint(edge + dice.NextSingle() * (Length - 2 * edge), top + dice.NextSingle() * (bottom - top), i);
    }

    private static Cast.Creature Dressed(Cast.Creature who, Color suit) => who with
    {
        Name = $"{who.Name} in the dining car", Suit = suit, Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M118 240H182L150 326Z"), 0xFFFFFF, 3);
            BowTie(canvas, 0xFFC83D);
        },
    };

    private static void BowTie(SKCanvas canvas, Color color)
    {
        canvas.BothSides(() => canvas.Clay(Brush.Path("M150 260L116 244V280Z"), color, 4));
        canvas.Clay(Brush.Oval(150, 261, 9, 9), color, 3);
    }
}
