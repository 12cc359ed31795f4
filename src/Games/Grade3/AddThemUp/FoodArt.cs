using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>The diner's tray, cart and lid, and who eats there.</summary>
static class FoodArt
{
    public const int BoardSize = 740, TraySide = 690, PadWidth = 216, PadHeight = 164;

    private static readonly Color Steel = 0xC9D3EA, Coral = 0xF5705E;

    /// <summary>The rows' foods, then the columns'.</summary>
    public static IReadOnlyList<string> Foods { get; } =
        ["burger", "doughnut", "strawberry", "cookie", "pizza", "cupcake", "watermelon", "pancakes"];

    /// <summary>One for each piece, so that neighbours with the same food are told apart.</summary>
    public static IReadOnlyList<Color> Napkins { get; } = [0xA9DBFF, 0xFFE680, 0xBDEFA0, 0xFFB9D0, 0xCDBEFF];

    public static Cast.Creature Chef { get; } = Animals.Pig.Wearing(Hat.Chef) with { Name = "pig chef", Suit = 0xF7F8FF };

    public static IReadOnlyList<Cast.Creature> Guests { get; } =
    [
        Animals.Cat, Animals.Dog, Animals.Rabbit, Animals.Panda, Animals.Fox, Animals.Frog, Animals.Monkey, Animals.Penguin,
    ];

    public static Picture Board(int size) => Look.Paint($"food tray {size}", BoardSize, BoardSize, canvas =>
    {
        const float edge = (BoardSize - TraySide) / 2f;
        var cell = (float)TraySide / size;
        canvas.Clay(Brush.Rounded(2, 2, BoardSize - 2, BoardSize - 2, 60), Coral, 14);
        canvas.Clay(Brush.Rounded(18, 18, BoardSize - 18, BoardSize - 18, 46), 0xFFF8EC, 4);
        using var well = Brush.Fill(0xF5E4CC);
        for (var i = 0; i < size * size; i++)
            canvas.DrawRoundRect(SKRect.Create(edge + i % size * cell + 7, edge + i / size * cell + 7, cell - 14, cell - 14), 24, 24, well);
    });

    /// <summary>The tray stands on it.</summary>
    public static Picture Cart => Look.Paint("food cart", 800, 330, canvas =>
    {
        foreach (var x in (int[])[100, 700])
        {
            canvas.Limb($"M{x} 40V260", 24, Steel);
            canvas.Clay(Brush.Oval(x, 284, 40, 40), 0x4A4670);
            canvas.Clay(Brush.Oval(x, 284, 17, 17), Steel, 4);
        }
        canvas.Clay(Brush.Rounded(70, 176, 730, 212, 16), Steel, 6);
        canvas.Clay(Brush.Rounded(4, 6, 796, 70, 28), 0x5CC3D6, 10);
    });

    /// <summary>It covers the foods while an answer is judged.</summary>
    public static Picture Lid(Mood mood) => Look.Paint($"food lid {mood}", 780, 692, canvas =>
    {
        canvas.Scale(780f / 700);
        canvas.Clay(Brush.Oval(350, 44, 40, 40), 0xFFC93C, 8);
        canvas.Clay(Brush.Path("M24 540C24 220 150 74 350 74C550 74 676 220 676 540Z"), Steel, 26);
        canvas.Shine(190, 230, 120, 40, 0.6f, -52);
        canvas.Clay(Brush.Rounded(4, 506, 696, 614, 46), 0xFFE08A, 10);
        canvas.Eyes(350, 300, gap: 190, radius: 56, mood);
        canvas.Mouth(350, 420, width: 170, mood);
    });
}
