using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>A bridge over a gorge, and what it takes to mend it.</summary>
static class BridgeArt
{
    public const int PlankWidth = 176, PlankHeight = 190, Pitch = 186, WorkerHeight = 380, FarEnd = 425;

    /// <summary>The heights of the bridge's upper side and of the water on the stage.</summary>
    public const float Deck = 130, Water = -205;

    private static readonly Color Rope = 0xC08A50;

    public static Cast.Creature Bear { get; } = Worker(Animals.Bear with { Name = "bridge bear" });

    public static Cast.Creature Pig { get; } = Worker(Animals.Pig with { Name = "bridge pig" });

    public static Cast.Creature Fox { get; } = (Animals.Fox with { Name = "bridge fox", Suit = 0x3F7BE8 }).Wearing(Hat.Explorer);

    public static Place Gorge => new("gorge", 3, land =>
    {
        float Down(float y) => land.Height / 2 - y;
        var (deck, width) = (Down(Deck), land.Width);
        land.OpenSky();
        land.Far(0.5f, () => land.Hills(Down(430), 60, land.Lit(0xB89AD8), land.Lit(0xE0B8C8), 1.2f));
        land.Hills(Down(300), 40, land.Soil(0xB9DC8C), land.Soil(0x7CB858), 0.8f);
        land.Put(width * 0.3f, Down(262), 0.5f, land.Tree);
        land.Put(width * 0.72f, Down(258), 0.56f, land.Tree);
        // The far wall of the gorge, then the banks that carry the bridge.
        land.Band(Down(170), land.Height, land.Lit(0xF0E0D0), land.Lit(0xD8C4C8));
        for (var i = 0; i < 9; i++)
            land.Line($"M{land.Roll(80, width - 200)} {Down(140 - i * 36)}q60 14 {land.Roll(90, 150)} 0", 9, 0xDCC8C0);
        foreach (var side in Enum.GetValues<Side>())
        {
            var (outside, edge, inwards) = side == Side.One ? (-60, 84, 1) : (width + 60, width - 84, -1);
            land.Solid($"M{outside} {deck}H{edge}l{-14 * inwards} 150l{30 * inwards} 270H{outside}Z", 0xE8BC88);
            land.Solid($"M{outside} {deck - 14}H{edge + 8 * inwards}v38H{outside}Z", 0x8CCB5E);
        }
    });

    /// <summary>The water in front, which hides who falls in.</summary>
    public static Picture River => Look.Paint("river", 1080, 1000, canvas =>
    {
        using var water = Brush.Vertical(0, 1000, 0x8FDCEC, 0x3FA6CF, 0x2F86B8);
        canvas.Draw("M0 20Q45 0 90 20T180 20T270 20T360 20T450 20T540 20T630 20T720 20T810 20T900 20T990 20T1080 20V1000H0Z", water);
        using var wave = Brush.Stroke(0x70D8F6FF, 9);
        for (var i = 0; i < 26; i++)
            canvas.Draw($"M{i * 397 % 1000} {70 + i * 36}q24 14 48 0t48 0", wave);
        foreach (var (x, y, size) in new[] { (120f, 140f, 0.9f), (960, 210, 1.1f), (150, 690, 1.2f), (890, 700, 0.9f) })
            Lily(canvas, x, y, size);
    }, sharpest: 1);

    /// <summary>It carries the slot, and wood for new planks.</summary>
    public static Picture Barge => Look.Paint("bridge barge", 900, 330, canvas =>
    {
        canvas.Limb("M846 200V20", 12, 0x9A6A48);
        canvas.Clay(Brush.Path("M840 22L744 52L840 86Z"), 0xFF5A6E, 6);
        foreach (var (x, y) in new[] { (60, 166), (60, 130), (84, 94) })
            canvas.Clay(Brush.Rounded(x, y, 270 - (x - 60), y + 34, 12), 0xFFC64A, 6);
        canvas.Clay(Brush.Rounded(650, 130, 810, 204, 14), 0x3FB8A8, 8);
        canvas.Limb("M696 130V108H764V130", 12, 0x2C8C84);
        canvas.Clay(Brush.Path("M10 196H890Q872 320 790 324H110Q28 320 10 196Z"), 0xC98A54, 14);
        canvas.Clay(Brush.Rounded(0, 190, 900, 226, 16), 0xE8B070, 7);
    });

    private static void Lily(SKCanvas canvas, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Clay(Brush.Oval(-40, 0, 62, 22), 0x7CCB90, 5);
        canvas.Clay(Brush.Oval(50, 22, 46, 17), 0x92D8A0, 4);
        canvas.Clay(Brush.Path("M-66-40L-50-28L-38-54L-26-28L-10-40Q-12-4-38-4Q-64-4-66-40Z"), 0xFFC8DC, 4);
        canvas.Restore();
    }

    public static Picture Plank(bool isNew) => Look.Paint($"plank {isNew}", PlankWidth, PlankHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, PlankWidth, PlankHeight, 20), isNew ? 0xFFC64Au : 0xC98A54u, 12);
        canvas.Clay(Brush.Rounded(10, 18, PlankWidth - 10, PlankHeight - 24, 18), 0xFFF6E2, 4);
    });

    /// <summary>Splintered ends on both sides of a gap, and a rope between them.</summary>
    public static Picture Stumps => Look.Paint("plank stumps", PlankWidth, PlankHeight, canvas =>
    {
        canvas.Scale(1, PlankHeight / 150f);
        canvas.Limb($"M0 20Q{PlankWidth / 2} 74 {PlankWidth} 20", 8, Rope);
        const string splinters = "M0 4H22L34 26L20 42L38 62L18 84L32 104L16 124L20 144H0Z";
        canvas.BothSides(() => canvas.Clay(Brush.Path(splinters), 0xC98A54, 5), PlankWidth / 2f);
    });

    /// <summary>The way from one plank to the next.</summary>
    public static Picture Hop => Look.Paint("hop", Pitch, 64, canvas =>
    {
        canvas.Limb($"M16 6Q{Pitch / 2} 74 {Pitch - 26} 16", 10, Rope);
        canvas.Clay(Brush.Path($"M{Pitch - 12} 0L{Pitch - 14} 34L{Pitch - 42} 14Z"), Rope, 2);
    });

    /// <summary>The upper end of an arm, where it turns.</summary>
    public static Vector2 ArmPivot => new(20 / 150f, 1 - 30 / 150f);

    /// <summary>A worker's right arm, with its hammer.</summary>
    public static Picture Arm(Cast.Creature worker) => Look.Paint($"arm of {worker.Name}", 150, 150, canvas =>
    {
        canvas.Limb("M96 92L112 20", 13, 0xB8794A);
        canvas.Clay(Brush.Rounded(76, 4, 146, 38, 9), 0x6A7398);
        canvas.Clay(Brush.Thick("M20 30Q44 84 92 92", 32), worker.Suit ?? worker.Skin, 6);
        canvas.Clay(Brush.Oval(96, 92, 21, 21), worker.Gloves ?? worker.Skin);
    });

    /// <summary>What the workers put up before a new stretch of the bridge.</summary>
    public static Picture Hoarding => Look.Paint("hoarding", 1060, 800, canvas =>
    {
        foreach (var x in (float[])[120, 900])
            canvas.Clay(Brush.Rounded(x, 20, x + 40, 800, 12), 0x9A6A48);
        for (var i = 0; i < 5; i++)
            canvas.Clay(Brush.Rounded(0, 40 + i * 146, 1060, 178 + i * 146, 20), i % 2 == 0 ? 0xF0C486u : 0xE8B878u, 10);
        foreach (var top in (float[])[56, 640])
        {
            using var band = Brush.Rounded(16, top, 1044, top + 106, 16);
            canvas.Save();
            canvas.ClipPath(band, antialias: true);
            canvas.Clear(new Color(1, 0.8f, 0.24f).ToSkia());
            using var stripe = Brush.Stroke(0x4A4370, 56);
            for (var x = -60; x < 1160; x += 132)
                canvas.Draw($"M{x} {top + 130}L{x + 130} {top - 24}", stripe);
            canvas.Restore();
        }
    });

    private static Cast.Creature Worker(Cast.Creature who) => (who with
    {
        Suit = 0xFF8A34,
        HasLooseArm = true,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M112 244H188Q212 300 196 350H104Q88 300 112 244Z"), 0xFFB83A, 5);
            canvas.Limb("M104 300H196M104 330H196", 9, 0xFFF8D8);
        },
    }).Wearing(Hat.Builder);
}
