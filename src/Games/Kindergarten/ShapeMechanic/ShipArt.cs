using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The airships, the dock in which they are built, and those who build them.</summary>
static class ShipArt
{
    /// <summary>The dock's opening, which the grid fills.</summary>
    public const int Opening = 730;

    public const int BenchLegs = 70;

    private static readonly Color Brass = 0xFFC94D, Steel = 0x8FA3D0, Rope = 0x9A6A3F;

    public static Cast.Creature Fox { get; } = (Animals.Fox with { Name = "mechanic fox", Suit = 0x3F7FE0 }).Wearing(Hat.Cap);

    public static Cast.Creature Elephant { get; } =
        (Animals.Elephant with { Name = "airship elephant", Suit = 0xFF8A3D }).Wearing(Hat.Builder);

    public static Cast.Creature Pilot { get; } = Animals.Mouse.Wearing(Hat.Captain);

    /// <summary>What is seen through the dock when the grid has gone.</summary>
    public static Picture Sky => Look.Paint("dock sky", Opening, Opening, canvas =>
    {
        using var blue = Brush.Vertical(0, Opening, 0x58B4F5, 0xD4F1FF);
        using var cloud = Brush.Fill(0xFFFFFF);
        canvas.DrawRect(0, 0, Opening, Opening, blue);
        canvas.Glow(620, 110, 190, 190, 0xD0FFF3B0);
        foreach (var (x, y, size) in new[] { (110, 170, 40), (620, 400, 44), (90, 690, 84), (380, 740, 76), (660, 690, 92) })
        {
            canvas.DrawCircle(x, y, size, cloud);
            canvas.DrawOval(x, y + size * 0.45f, size * 2, size * 0.6f, cloud);
        }
    });

    /// <summary>A riveted frame on two legs. Its opening lies in the picture's middle.</summary>
    public static Picture Dock(Color paint) => Look.Paint($"dock {paint}", 820, 920, canvas =>
    {
        canvas.BothSides(() =>
        {
            canvas.Shadow(130, 900, 220);
            canvas.Limb("M130 830V890M85 894H175", 34, Steel);
        }, 410);
        canvas.Limb("M70 88H750Q782 88 782 120V800Q782 832 750 832H70Q38 832 38 800V120Q38 88 70 88Z", 42, paint);
        foreach (var along in new[] { 0, 1, 2, 3, 4 }.Select(i => 122 + i * 144))
            foreach (var (x, y) in new[] { (along, 88), (along, 832), (38, along + 50), (782, along + 50) })
                canvas.Clay(Brush.Oval(x, y, 9, 9), 0xFFF3D0);
    });

    /// <summary>The workbench that the pieces lie on, with a top of this height.</summary>
    public static Picture Bench(int top) => Look.Paint($"ship bench {top}", 1010, top + BenchLegs, canvas =>
    {
        canvas.BothSides(() => canvas.Limb($"M200 {top - 20}V{top + BenchLegs - 24}", 44, Rope), 505);
        using var lip = Brush.Fill(Rope);
        using var wood = Brush.Vertical(0, top, 0xEDB873, 0xD9964E);
        canvas.DrawRoundRect(4, 14, 1002, top, 44, 44, lip);
        canvas.DrawRoundRect(4, 0, 1002, top, 44, 44, wood);
    });

    /// <summary>A sheet of squared paper, pinned to the bench.</summary>
    public static Picture Pad(int width, int height) => Look.Paint($"ship pad {width} {height}", width, height, canvas =>
    {
        const int square = 34;
        using var paper = Brush.Fill(0xFFFBF0);
        using var rule = Brush.Stroke(0xF1E6CE, 2);
        canvas.DrawRoundRect(0, 0, width, height, 22, 22, paper);
        for (var along = square; along < width - 10; along += square)
            canvas.Draw($"M{along} 6V{height - 6}", rule);
        for (var along = square; along < height - 10; along += square)
            canvas.Draw($"M6 {along}H{width - 6}", rule);
        canvas.BothSides(() => canvas.Clay(Brush.Oval(16, 16, 7, 7), Steel), width / 2f);
    });

    public static Picture Shutter => Look.Paint("dock shutter", Opening, Opening, canvas =>
    {
        const int slat = Opening / 10;
        for (var top = 0; top < Opening; top += slat)
        {
            using var metal = Brush.Vertical(top, top + slat, 0x555C8C, 0x3B4070, 0x23264A);
            canvas.DrawRect(0, top, Opening, slat, metal);
        }
        canvas.Limb("M300 660H430", 22, Brass);
    });

    public static Tint TintOf(FlatShape shape) => shape switch
    {
        FlatShape.Circle => Tint.Pink,
        FlatShape.Square => Tint.Purple,
        FlatShape.Triangle => Tint.Orange,
        FlatShape.Hexagon => Tint.Teal,
        _ => Tint.Yellow,
    };

    /// <summary>From the gondola up behind the balloon.</summary>
    public static Picture Ropes => Look.Paint("ship ropes", 260, 320, canvas =>
        canvas.BothSides(() => canvas.Limb("M70 10L20 310M100 10L94 310", 7, Rope), 130));

    /// <summary>For a balloon that has come to life.</summary>
    public static Picture Face => Look.Paint("balloon face", 260, 180, canvas =>
    {
        canvas.Eyes(130, 60, gap: 100, radius: 32, Mood.Happy);
        canvas.Mouth(130, 124, 76, Mood.Happy);
        canvas.Cheeks(130, 114, 190, 30);
    });

    public static Picture Gondola => Look.Paint("gondola", 380, 120, canvas =>
    {
        canvas.Limb("M310 58H366", 14, Steel);
        canvas.Clay(Brush.Path("M14 18H330Q330 112 260 112H110Q40 104 14 18Z"), 0xF2695C);
        canvas.Limb("M16 18H328", 22, Brass);
        foreach (var x in new[] { 115, 190, 265 })
        {
            canvas.Clay(Brush.Oval(x, 66, 25, 25), Brass);
            canvas.Clay(Brush.Oval(x, 66, 16, 16), 0xBFEBFF);
        }
    });

    public static Picture Propeller => Look.Paint("ship propeller", 40, 150, canvas =>
    {
        canvas.Clay(Brush.Oval(20, 39, 15, 36), Brass);
        canvas.Clay(Brush.Oval(20, 111, 15, 36), Brass);
        canvas.Clay(Brush.Oval(20, 75, 13, 13), Steel);
    });

    public static Picture Nozzle => Look.Paint("ship nozzle", 50, 40, canvas => canvas.Clay(Brush.Path("M12 2H38L48 38H2Z"), Steel));
}
