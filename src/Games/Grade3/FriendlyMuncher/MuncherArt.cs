using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>Two round friends, what they eat, and their seesaw.</summary>
static class MuncherArt
{
    public const int FruitSize = 200, PlateSize = 224, PlankLength = 900;

    private const string Apple =
        "M100 46C128 24 192 36 190 104C188 162 148 194 122 190Q100 184 78 190C52 194 12 162 10 104C8 36 72 24 100 46Z";
    private const string Round = "M100 22C154 22 190 60 190 108C190 156 154 192 100 192C46 192 10 156 10 108C10 60 46 22 100 22Z";
    private const string Fig =
        "M100 16C118 18 122 44 146 60C176 80 192 104 188 134C182 174 142 194 100 194C58 194 18 174 12 134C8 104 24 80 54 60C78 44 82 18 100 16Z";

    private const string Body = "M150 48C232 46 272 108 278 214C282 318 240 376 150 376C60 376 18 318 22 214C28 108 68 46 150 48Z";

    private static readonly Color Belly = 0xFFF6E0, Wood = 0xD99456;

    public static Place Playground => Backdrops.Meadow(4).With("knoll", land =>
    {
        using (land.At(Side.One, land.Width / 2))
        {
            Color grass = land.Soil(0x7CCB5C);
            using var slope = Brush.Vertical(-140, 110, grass.Shade(0.12f), grass, grass.WithAlpha(0));
            land.Canvas.Draw("M-560 110Q-420-96-150-132Q0-150 150-132Q420-96 560 110Z", slope);
            land.Line("M-330-40q16-14 30 0M250-70q16-14 30 0M-90 10q16-14 30 0M160 20q16-14 30 0", 5, 0x40407A30);
        }
    });

    public static Func<Mood, float, Picture> Muncher { get; } = (mood, height) => Paint("muncher", 0xFF7F9E, 0xFFC04A, mood, height);

    public static Func<Mood, float, Picture> Friend { get; } = (mood, height) => Paint("friend", 0x6FA8FF, 0xB98CF5, mood, height);

    /// <summary>With its mouth open, though it isn't glad yet.</summary>
    public static Picture Chewing(float height) => Paint("muncher", 0xFF7F9E, 0xFFC04A, Mood.Happy, height, isChewing: true);

    /// <summary>One for each plate, on which white numbers are plain.</summary>
    public static IReadOnlyList<(Tint Tint, Picture Picture)> Fruits { get; } =
    [
        (Tint.Red, Fruit("apple", Tint.Red, Apple, canvas => { Stalk(canvas); Leaf(canvas); })),
        (Tint.Orange, Fruit("orange", Tint.Orange, Round, canvas => canvas.Clay(Brush.Polygon(100, 30, 24, 5, 0.5f, 0.3f), 0x5FBF55, 4))),
        (Tint.Purple, Fruit("fig", Tint.Purple, Fig, Stalk)),
        (Tint.Blue, Fruit("berry", Tint.Blue, Round, canvas => canvas.Clay(Brush.Polygon(100, 38, 34, 6, 0.55f, 0.2f), Tint.Navy.Lower, 5))),
    ];

    public static Picture Plate => Look.Paint("muncher's plate", PlateSize, PlateSize, canvas =>
    {
        canvas.Clay(Brush.Oval(112, 112, 108, 108), 0xFFFFFF, 10, strength: 0.6f);
        canvas.Clay(Brush.Oval(112, 110, 84, 84), 0xE3EAF8, 5, strength: 0.5f);
    });

    public static Picture Blanket => Look.Paint("picnic blanket", 1040, 300, canvas =>
    {
        const string outline = "M60 10H980L1034 280Q1034 292 1020 292H20Q6 292 6 280Z";
        canvas.Clay(Brush.Path(outline), 0xFFF3E4, 8, strength: 0.5f);
        using var inside = Brush.Path(outline);
        using var stripe = Brush.Fill(0x5035B8AE);
        canvas.Save();
        canvas.ClipPath(inside, antialias: true);
        for (var i = 0; i < 10; i++)
            canvas.DrawRect(i * 104 + 26, 0, 52, 300, stripe);
        for (var i = 0; i < 3; i++)
            canvas.DrawRect(0, i * 104 + 26, 1040, 52, stripe);
        canvas.Restore();
    });

    public static Picture Plank => Look.Paint("seesaw plank", PlankLength, 60, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 8, PlankLength - 4, 52, 22), Tint.Teal.Lower);
        foreach (var x in (float[])[40, PlankLength - 130])
            canvas.Clay(Brush.Rounded(x, 4, x + 90, 34, 14), Tint.Yellow.Lower, 5);
    });

    public static Picture Stand => Look.Paint("seesaw stand", 240, 170, canvas =>
    {
        canvas.Shadow(120, 154, 230);
        canvas.Clay(Brush.Path("M104 14H136Q150 14 156 30L206 142Q210 158 194 158H46Q30 158 34 142L84 30Q90 14 104 14Z"), Wood);
        canvas.Clay(Brush.Oval(120, 36, 18, 18), Tint.Yellow.Lower, 5);
    });

    private static Picture Fruit(string name, Tint tint, string outline, Action<SKCanvas> top) =>
        Look.Paint($"muncher's {name}", FruitSize, FruitSize, canvas =>
        {
            canvas.Clay(Brush.Path(outline), tint.Lower);
            canvas.Shine(52, 74, 34, 18, 0.6f);
            top(canvas);
        });

    private static void Stalk(SKCanvas canvas) => canvas.Limb("M100 48Q98 24 108 8", 10, 0x8A5A34);

    private static void Leaf(SKCanvas canvas) => canvas.Clay(Brush.Path("M106 32Q124 4 164 12Q152 46 106 32Z"), 0x5FBF55, 5);

    private static Picture Paint(string name, Color fur, Color tuft, Mood mood, float height, bool isChewing = false) =>
        Look.Paint($"round {name} {mood} {isChewing}", height * 0.75f, height, canvas =>
        {
            canvas.Scale(height / 400);
            canvas.Shadow(150, 384, 230);
            canvas.BothSides(() =>
            {
                canvas.Clay(Brush.Oval(66, 66, 38, 38), fur);
                canvas.Clay(Brush.Oval(68, 68, 20, 20), tuft, 5);
                canvas.Clay(Brush.Oval(98, 370, 42, 18), fur.Shade(-0.2f));
            });
            foreach (var (x, tip, top) in new[] { (132, 116, 30), (150, 150, 14), (168, 184, 30) })
                canvas.Limb($"M{x} 64Q{x} {top + 20} {tip} {top}", 16, tuft);
            canvas.Clay(Brush.Path(Body), fur, 26);
            canvas.Clay(Brush.Oval(150, 296, 98, 66), Belly, 6, strength: 0.5f);
            var hands = mood == Mood.Cheering ? 130 : 250;
            canvas.BothSides(() => canvas.Limb($"M36 226Q4 {(hands + 226) / 2} 20 {hands}", 30, fur));
            canvas.Eyes(150, 124, 96, 34, mood);
            canvas.Cheeks(150, 176, 170, 22);
            canvas.Mouth(150, 180, isChewing ? 110 : 92, isChewing ? Mood.Cheering : mood);
        });
}
