using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The pieces from the side, 340 × 104 units. Each is about 60 high; drips and frills hang lower.</summary>
static class IngredientArt
{
    public const int Width = 340, Height = 104;

    public static Picture Meat => Slab("meat", canvas =>
    {
        canvas.Clay(Brush.Rounded(12, 14, 328, 84, 35), 0x9A5434, 12);
        using var crumb = Brush.Fill(0x6B3420);
        foreach (var (x, y) in new (float, float)[] { (52, 44), (98, 58), (142, 42), (190, 60), (236, 44), (286, 56) })
            canvas.DrawOval(x, y, 10, 5, crumb);
    });

    public static Picture Bacon => Slab("bacon", canvas =>
    {
        const string wave = "M26 50Q62 22 98 50T170 50T242 50T314 50";
        canvas.Clay(Brush.Thick(wave, 46), 0xD9433E, 10);
        using var fat = Brush.Stroke(0xFFDCC8, 11);
        canvas.Draw(wave, fat);
    });

    public static Picture Ketchup => Sauce("ketchup", 0xE8352E);

    public static Picture Margarine => Sauce("margarine", 0xFFD633);

    public static Picture Tomato => Slab("tomato", canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 18, 330, 80, 31), 0xEF3E33, 9);
        canvas.Clay(Brush.Rounded(30, 34, 310, 64, 15), 0xFF9276, 4);
        using var seed = Brush.Fill(0xFFE9A8);
        for (var x = 56; x < 300; x += 38)
            canvas.DrawOval(x, 49, 9, 5.5f, seed);
    });

    public static Picture Egg => Slab("egg", canvas =>
    {
        canvas.Clay(Brush.Path("M20 40Q40 22 90 26H250Q304 20 322 42Q334 66 300 70Q282 100 252 74Q210 66 176 78Q140 104 112 76Q70 66 50 80Q2 76 20 40Z"), 0xFFFDF4, 9);
        canvas.Clay(Brush.Path("M110 50Q112 8 172 8Q232 8 234 50Q172 66 110 50Z"), 0xFFB61F, 9);
        canvas.Shine(146, 26, 32, 12);
    });

    public static Picture Pineapple => Slab("pineapple", canvas =>
    {
        canvas.Clay(Brush.Rounded(12, 18, 328, 80, 20), 0xFFC93A, 10);
        using var mark = Brush.Stroke(0xA85F1E, 10);
        for (var x = 52; x < 320; x += 46)
            canvas.DrawLine(x, 32, x - 14, 66, mark);
    });

    public static Picture Lettuce => Slab("lettuce", canvas =>
    {
        canvas.Clay(Brush.Path("M10 34Q30 14 60 24H280Q312 14 330 34Q340 66 316 84Q296 98 282 74Q266 104 240 90Q222 72 208 88Q186 106 166 82Q148 102 124 88Q108 70 94 88Q70 104 56 78Q38 98 20 82Q2 62 10 34Z"), 0x6CCB3F, 10);
        using var vein = Brush.Stroke(0xBDEB86, 6);
        canvas.Draw("M34 42Q100 32 170 44T308 42", vein);
    });

    public static Picture Onion => Slab("onion", canvas =>
    {
        canvas.Clay(Brush.Rounded(14, 20, 326, 80, 30), 0xB56AD8, 9);
        canvas.Clay(Brush.Rounded(22, 32, 318, 68, 18), 0xF8ECFF, 4);
        using var ring = Brush.Stroke(0xC58BE0, 5);
        canvas.DrawLine(44, 50, 296, 50, ring);
    });

    public static Picture Cheese => Slab("cheese", canvas =>
    {
        canvas.Clay(Brush.Path("M14 26Q14 20 22 20H318Q326 20 326 26V52L292 56L246 100L196 58H150L112 88L76 56L14 52Z"), 0xFF9F1C, 9);
        canvas.Shine(80, 32, 90, 8, turned: 0);
    });

    public static Picture Squid => Slab("squid", canvas =>
    {
        canvas.Clay(Brush.Rounded(12, 18, 328, 74, 28), 0xF287A8, 9);
        for (var x = 44; x < 320; x += 42)
            canvas.Clay(Brush.Oval(x, 74, 16, 15), 0xFFD3DF, 4);
    });

    private static Picture Sauce(string name, Color color) => Slab(name, canvas =>
    {
        canvas.Clay(Brush.Path("M14 44Q14 22 40 22H300Q326 22 326 44Q326 62 306 62Q296 62 292 74Q282 106 262 78Q256 62 236 62H196Q180 62 176 78Q164 100 148 76Q144 62 128 62H96Q84 62 80 82Q68 104 54 80Q50 62 34 62Q14 62 14 44Z"), color, 10);
        canvas.Shine(90, 36, 110, 10, turned: 0);
    });

    private static Picture Slab(string name, Action<SKCanvas> paint) => Look.Paint($"burger {name}", Width, Height, paint);
}
