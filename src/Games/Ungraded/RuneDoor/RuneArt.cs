using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>A round door in a temple's wall, and the slab before it.</summary>
static class RuneArt
{
    public const int DoorSize = 700, SlabWidth = 580, SlabHeight = 610, RuneWidth = 300, RuneHeight = 262, Sparks = 9;

    private static readonly Color Sand = 0xE9B877, Door = 0x8E7BB0, Slate = 0x77698F, Bone = 0xFFF3DC, Gold = 0xFFC93D;

    public static Cast.Creature Explorer { get; } = Animals.Panda.Wearing(Hat.Explorer);

    public static Picture Wall => Look.Paint("rune wall", 1080, 860, canvas =>
    {
        const string outline = "M60 856V150Q60 110 100 110H150Q250 4 540 4Q830 4 930 110H980Q1020 110 1020 150V856Z";
        canvas.Clay(Brush.Path(outline), Sand, 16, strength: 0.6f);
        using var joint = Brush.Stroke(Sand.Shade(-0.14f), 7);
        for (var y = 200; y < 850; y += 110)
            canvas.Draw($"M70 {y}H1010", joint);
        for (var y = 200; y < 850; y += 110)
            for (var x = 150 + y % 220 / 2; x < 1000; x += 190)
                canvas.Draw($"M{x} {y}v{Math.Min(110, 846 - y)}", joint);
    });

    /// <summary>What the door hides.</summary>
    public static Picture Chamber => Look.Paint("rune chamber", DoorSize + 40, DoorSize + 40, canvas =>
    {
        const float middle = DoorSize / 2f + 20;
        canvas.Clay(Brush.Oval(middle, middle, middle - 2, middle - 2), Sand.Shade(-0.2f), 12);
        using var glow = Brush.Radial(middle, middle + 80, 420, 0xFFF3C0, 0xFFC46A, 0x9A4F5E);
        canvas.DrawCircle(middle, middle, middle - 26, glow);
    });

    public static Picture RoundDoor => Look.Paint("rune door", DoorSize, DoorSize, canvas =>
    {
        const float middle = DoorSize / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle - 2, middle - 2), Door, 20);
        canvas.Clay(Brush.Oval(middle, middle, 216, 216), Door.Shade(0.14f), 12);
        for (var i = 0; i < 10; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 36, middle, middle);
            canvas.Translate(middle, 72);
            Sign(canvas, i, Gold, 10);
            canvas.Restore();
        }
        canvas.Clay(Brush.Polygon(middle, middle, 120, 5, 0.6f, 0.2f), Gold, 14);
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture DoorGlow => Look.Paint("rune door glow", DoorSize + 160, DoorSize + 160, canvas =>
    {
        const float middle = DoorSize / 2f + 80;
        foreach (var (radius, width, alpha) in new[] { (middle - 46, 80f, 0.35f), (middle - 66, 44, 0.6f), (middle - 84, 20, 1) })
        {
            using var ring = Brush.Stroke(Color.White.WithAlpha(alpha), width);
            canvas.DrawCircle(middle, middle, radius, ring);
        }
        for (var i = 0; i < 10; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 36, middle, middle);
            canvas.Translate(middle, 152);
            Sign(canvas, i, Color.White, 14);
            canvas.Restore();
        }
    });

    public static Picture Slab => Look.Paint("rune slab", SlabWidth, SlabHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M30 60Q34 8 90 10L500 4Q552 6 556 60L574 560Q574 604 520 604H60Q6 604 6 560Z"), Slate, 18);
        canvas.Clay(Brush.Rounded(56, 36, SlabWidth - 56, 276, 40), Bone, 6);
    });

    /// <summary>A hollow in the slab in the shape of a rune.</summary>
    public static Picture Socket(int width, int height) => Look.Paint("rune socket", width, height, canvas =>
    {
        canvas.Scale(width / (float)RuneWidth, height / (float)RuneHeight);
        using (var hollow = Brush.Fill(Slate.Shade(-0.45f)))
            canvas.DrawPath(Outline(), hollow);
        using var edge = Brush.Stroke(Gold, 7);
        canvas.DrawPath(Outline(8), edge);
    });

    public static Picture Rune(Tint tint) => Look.Paint($"{tint.Name} rune", RuneWidth, RuneHeight, canvas =>
    {
        canvas.Clay(Outline(), tint.Lower, 16);
        canvas.Clay(Outline(26), Bone, 5);
    });

    /// <summary>One frame of the lightning that runs over the slab.</summary>
    public static Picture Spark(int frame) => Look.Paint($"rune spark {frame}", 620, 640, canvas =>
    {
        var dice = new Random(217 + frame);
        for (var bolt = 0; bolt < 5; bolt++)
        {
            var (x, y) = (310f, 420f);
            var way = (bolt + frame * 0.37f) * MathF.Tau / 5;
            var path = $"M{x} {y}";
            for (var step = 0; step < 6; step++)
            {
                var turned = way + (dice.NextSingle() - 0.5f) * 1.7f;
                (x, y) = (x + MathF.Cos(turned) * 56, y + MathF.Sin(turned) * 56);
                path += $"L{x:0} {y:0}";
            }
            using var glow = Brush.Stroke(0x908CE8FF, 26);
            using var core = Brush.Stroke(0xFFFFFF, 9);
            canvas.Draw(path, glow);
            canvas.Draw(path, core);
        }
    });

    public static Picture Rock => Look.Paint("falling rock", 120, 110, canvas =>
        canvas.Clay(Brush.Path("M20 70L10 40L44 8L90 12L112 50L96 96L50 104Z"), Sand.Shade(-0.12f), 10));

    /// <summary>A stone with cut corners.</summary>
    private static SKPath Outline(float inset = 2)
    {
        const float cut = 54;
        var (right, bottom, corner) = (RuneWidth - inset, RuneHeight - inset, cut - inset * 0.4f);
        return Brush.Path($"M{inset + corner} {inset}H{right - corner}L{right} {inset + corner}V{bottom - corner}"
            + $"L{right - corner} {bottom}H{inset + corner}L{inset} {bottom - corner}V{inset + corner}Z");
    }

    private static void Sign(SKCanvas canvas, int index, Color color, float width)
    {
        using var line = Brush.Stroke(color, width);
        canvas.Draw((index % 5) switch
        {
            0 => "M0-34V34M0-10L26-30M0 14L26-6",
            1 => "M-24-30L0-6L24-30M0-6V34",
            2 => "M-22 32V-32L22 32V-32",
            3 => "M0-34L26 0L0 34L-26 0Z",
            _ => "M-20-34V34M-20-34L20-14L-20 6",
        }, line);
    }
}
