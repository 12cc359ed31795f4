using Tolvik.Engine;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>Tables, plates and the cloth that covers them, and who sits and serves there.</summary>
static class TablesArt
{
    public const int BoxHeight = 74;

    private static readonly Color Cloth = 0xFFFDF6, Red = 0xFF6A5E, Wood = 0xC98A55;

    /// <summary>Each table has customers of one kind.</summary>
    public static readonly Cast.Creature[] Customers = [Animals.Cat, Animals.Dog, Animals.Rabbit, Animals.Bear];

    public static Cast.Creature Waiter { get; } = Animals.Penguin with
    {
        Name = "waiter",
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M150 250L112 232V270ZM150 250L188 232V270Z"), Red, 5);
            canvas.Clay(Brush.Oval(150, 251, 9, 9), 0xFFC83D, 3);
        },
    };

    public static Picture Picture(Food food) => Resources.Picture(food switch
    {
        Food.Cupcake => "cupcake", Food.Salad => "salad", Food.Ham => "meat", _ => "sandwich",
    })!;

    public static Picture Plate => Look.Paint("restaurant plate", 104, 34, canvas =>
    {
        canvas.Clay(Brush.Oval(52, 17, 50, 15), Color.White, 5);
        canvas.Clay(Brush.Oval(52, 15, 34, 8), 0xE3E8F6, 2);
    });

    /// <summary>Its food looks out at the top.</summary>
    public static Picture Box(int width = 116) => Look.Paint($"restaurant box {width}", width, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Path($"M4 4H{width - 4}L{width - 12} 64Q{width - 13} 72 {width - 22} 72H22Q13 72 12 64Z"), Red, 8);
        using var pen = Brush.Stroke(Cloth, 7);
        var gaps = MathF.Round((width - 40) / 25f);
        for (var stripe = 0; stripe <= gaps; stripe++)
        {
            var fromMiddle = (width - 40) * (stripe / gaps - 0.5f);
            canvas.DrawLine(width / 2f + fromMiddle, 10, width / 2f + fromMiddle * 0.84f, 66, pen);
        }
    });

    public static Picture LongTable(int width) => Table(width, height: 84);

    public static Picture Table(int width, int height) => Look.Paint($"restaurant table {width} {height}", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(30, 60, width - 30, height - 2, 16), Wood, 8);
        canvas.Clay(Brush.Rounded(4, 4, width - 4, 78, 26), Cloth, 8);
        using var hem = Brush.Stroke(Red, 8);
        canvas.Draw($"M26 64H{width - 26}", hem);
    });

    /// <summary>Calm enough to count before it.</summary>
    public static Picture Wall(int width, int height) => Look.Paint("restaurant wall", width, height, canvas =>
    {
        using var paper = Brush.Vertical(0, height, 0xFFEFFBF8, 0xFFD3F1EE);
        canvas.DrawRoundRect(0, 0, width, height, 60, 60, paper);
        using var edge = Brush.Stroke(0x9AD4D0, 8);
        canvas.DrawRoundRect(4, 4, width - 8, height - 8, 56, 56, edge);
    }, sharpest: 1);

    /// <summary>Lies over the tables between two questions.</summary>
    public static Picture Gingham(int width, int height) => Look.Paint("gingham cloth", width, height, canvas =>
    {
        const int square = 90;
        using var outline = Brush.Rounded(0, 0, width, height, 60);
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawColor(Cloth.ToSkia());
        using var stripe = Brush.Fill(Red.WithAlpha(0.45f));
        for (var x = 0; x < width; x += 2 * square)
            canvas.DrawRect(x, 0, square, height, stripe);
        for (var y = 0; y < height; y += 2 * square)
            canvas.DrawRect(0, y, width, square, stripe);
    }, sharpest: 1);
}
