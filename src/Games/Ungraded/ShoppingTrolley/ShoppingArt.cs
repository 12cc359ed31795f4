using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>A market stall, and the trolley before it.</summary>
static class ShoppingArt
{
    public const int StallWidth = 1040, StallHeight = 706, TrolleyWidth = 720, TrolleyHeight = 400;

    private static readonly Color Wood = 0xE9AE72, Steel = 0xC4D0EE, Red = 0xF2645A;

    public static Cast.Creature Shopper { get; } = (Animals.Fox with
    {
        Name = "fox shopper",
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M112 252H188L206 352Q150 368 94 352Z"), 0x4FB7D8);
            canvas.Clay(Brush.Oval(150, 306, 20, 20), 0xFFE07A, 5);
        },
    }).Wearing(Hat.Straw);

    /// <param name="boards">Heights of the boards, from the top.</param>
    public static Picture Stall(params int[] boards) => Look.Paint("market stall", StallWidth, StallHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, StallWidth - 2, StallHeight - 4, 34), Wood, 14);
        using (var back = Brush.Vertical(0, StallHeight, 0xFFE3B4, 0xF6CB90))
            canvas.DrawRoundRect(22, 20, StallWidth - 44, StallHeight - 46, 22, 22, back);
        foreach (var y in boards)
            canvas.Clay(Brush.Rounded(14, y, StallWidth - 14, y + 26, 10), Wood.Shade(-0.06f), 7);
    });

    public static Picture Tag => Look.Paint("market price tag", 176, 90, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 174, 86, 20), Red, 6);
        using var face = Brush.Fill(Color.White);
        canvas.DrawRoundRect(10, 9, 156, 68, 14, 14, face);
    });

    /// <summary>Two arrows that change places.</summary>
    public static Picture OtherGoods => Look.Paint("market other goods", 92, 92, canvas =>
    {
        using var line = Brush.Stroke(Color.White, 10);
        canvas.Draw("M10 26H26Q42 26 48 46T70 66H80M10 66H26Q34 66 39 58M55 34Q60 26 70 26H80M68 12L82 26L68 40M68 52L82 66L68 80", line);
    });

    /// <summary>The trolley. Its goods lie in the pale part of the basket.</summary>
    public static Picture Trolley => Look.Paint("market trolley", TrolleyWidth, TrolleyHeight, canvas =>
    {
        canvas.Limb("M30 34H4M34 34L96 318H630", 20, Steel);
        foreach (var x in (int[])[150, 580])
        {
            canvas.Clay(Brush.Oval(x, 358, 36, 36), 0x4A4A78, 9);
            canvas.Clay(Brush.Oval(x, 358, 14, 14), Steel, 4);
        }
        canvas.Clay(Brush.Path("M34 24H708L662 290H84Z"), Red, 12);
        using var room = Brush.Vertical(40, 280, 0xFFE9E2, 0xFFCFC4);
        canvas.Draw("M56 44H684L646 270H100Z", room);
        using var wire = Brush.Stroke(0x50F2645A, 6);
        canvas.Draw("M66 100H674M74 156H664M84 212H654M170 44L192 270M284 44L296 270M398 44L396 270M512 44L498 270M616 44L592 270", wire);
    });
}
