using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaSlicer;

static class SlicerArt
{
    public const int PlateSize = 344, BenchHeight = 250;

    public static IReadOnlyList<Cast.Creature> Guests { get; } =
        [Animals.Fox, Animals.Panda, Animals.Rabbit, Animals.Lion, Animals.Cat, Animals.Pig, Animals.Owl, Animals.Dog];

    public static Cast.Creature Chef => Animals.Bear.Wearing(Hat.Chef) with { Name = "pizza slicer chef" };

    /// <summary>Each slice of so many is its upper sector.</summary>
    /// <param name="isShare">Somebody's own, in another colour.</param>
    public static Picture Face(int slices, bool isShare = false) =>
        PizzaFace.With($"salami pizza in {slices}{(isShare ? ", shared" : "")}", canvas =>
        {
            if (isShare)
            {
                using var light = Brush.Fill(0x70FF5C9A);
                canvas.DrawCircle(PizzaFace.Size / 2f, PizzaFace.Size / 2f, PizzaFace.Size / 2f, light);
            }
            var (sector, count) = (360f / slices, Math.Max(1, 6 / slices));
            for (var i = 0; i < count; i++)
                Salami(canvas, (i + 0.5f) * sector / count - sector / 2, 178);
            if (slices == 1)
                Salami(canvas, 0, 0);
        });

    /// <summary>A raised plate can be pressed; a flat board is only there to be looked at.</summary>
    public static Picture Plate(bool isFlat) => isFlat
        ? Look.Paint("pizza board", PlateSize, PlateSize, canvas =>
            canvas.Clay(Brush.Oval(PlateSize / 2f, PlateSize / 2f, PlateSize / 2f - 8, PlateSize / 2f - 8), 0xC08A5A, 6))
        : Look.Paint("pizza plate", PlateSize, PlateSize, canvas =>
        {
            const float middle = PlateSize / 2f;
            Look.Round(Tint.Blue).Up(PlateSize, PlateSize).Paint(canvas);
            canvas.Clay(Brush.Oval(middle, middle - 4, 118, 118), 0x8AD4FF, 6);
        });

    /// <summary>The guests stand behind it, and the pizzas lie on it.</summary>
    public static Picture Table(int width, int height) => Look.Paint("slicer table", width, height, canvas =>
    {
        using var cloth = Brush.Rounded(4, 4, width - 4, height - 16, 70);
        canvas.Clay(new SKPath(cloth), 0xFFF6EA, 14, strength: 0.6f);
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        using var stripe = Brush.Fill(0x303F9FB0);
        for (var x = 30; x < width; x += 110)
            canvas.DrawRect(x, 0, 55, height, stripe);
        for (var y = 20; y < height; y += 110)
            canvas.DrawRect(0, y, width, 55, stripe);
        canvas.Restore();
    }, sharpest: 1);

    /// <summary>Who comes late stands on it.</summary>
    public static Picture Bench(int width) => Look.Paint("slicer bench", width, BenchHeight, canvas =>
    {
        foreach (var x in new[] { 50, width - 50 })
            canvas.Limb($"M{x} 40V{BenchHeight - 20}", 34, 0xA5673A);
        for (var y = 50; y < BenchHeight - 40; y += 62)
            canvas.Clay(Brush.Rounded(16, y, width - 16, y + 52, 12), 0xC98546, 6);
        canvas.Clay(Brush.Rounded(2, 4, width - 2, 54, 18), 0xE3A566, 8);
    });

    public static Picture Pan => Look.Paint("slicer pan", 420, 900, canvas =>
    {
        canvas.Limb("M210 420V880", 44, 0xB5703A);
        canvas.Clay(Brush.Oval(210, 210, 206, 206), 0x8E99BD, 14);
    });

    public static Picture Cutter => Look.Paint("pizza cutter", 120, 250, canvas =>
    {
        canvas.Limb("M60 130V26", 30, 0xE2543F);
        canvas.Clay(Brush.Oval(60, 182, 56, 56), 0xDCE4F2, 8);
        canvas.Clay(Brush.Oval(60, 182, 14, 14), 0x8E99BD, 4);
    });

    public static Picture Dough => Look.Paint("pizza dough", 300, 300, canvas =>
    {
        canvas.Clay(Brush.Oval(150, 150, 146, 146), 0xF6DDAE, 14);
        using var flour = Brush.Fill(0x90FFFFFF);
        for (var i = 1; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            canvas.DrawCircle(150 + sin * 30 * MathF.Sqrt(i), 150 + cos * 30 * MathF.Sqrt(i), 5 + i % 3 * 3, flour);
        }
    });

    public static Picture Sponge => Look.Paint("table sponge", 240, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 6, 234, 144, 34), 0xFFC93C, 12);
        using var hole = Brush.Fill(0xD99A20);
        foreach (var (x, y, size) in new[] { (50, 50, 11), (96, 98, 8), (130, 44, 9), (178, 88, 12), (196, 46, 7), (58, 104, 7) })
            canvas.DrawCircle(x, y, size, hole);
    });

    private static void Salami(SKCanvas canvas, float degrees, float far)
    {
        var (x, y) = PizzaFace.Around(degrees, far);
        canvas.Clay(Brush.Oval(x, y, 46, 46), 0xC8402F, 8);
        using var spot = Brush.Fill(0xEE8A70);
        foreach (var (across, down) in new[] { (-16, -14), (14, -18), (18, 12), (-8, 18) })
            canvas.DrawCircle(x + across, y + down, 6, spot);
    }
}
