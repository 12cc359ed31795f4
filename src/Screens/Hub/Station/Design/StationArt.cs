using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

/// <summary>The station's pictures: here the inside, its doors and the ship.</summary>
static partial class StationArt
{
    /// <summary>The width of a door's frame.</summary>
    public const int Jamb = 44;

    public static readonly Color Dark = 0x150F3A;

    private const int Wide = HubDesign.RoomWidth;

    /// <summary>Pixels per unit at most. When the view closes in on the ship's window, these pictures aren't painted anew.</summary>
    private const float Sharpest = 1.25f;

    private static readonly Color Lamplight = 0xFFE9A0, Brass = 0xF5B74E, Steel = 0xB4C0E0, Enamel = 0xFFF6E8;

    public static Picture Hole() => Look.Paint("hole", 1024, 1024, static canvas =>
        canvas.Flat("M-2-2V1026H1026V-2ZM512 4A508 508 0 0 1 512 1020A508 508 0 0 1 512 4Z", Color.White), sharpest: 1);

    /// <summary>One room's wall and floor; its ends meet.</summary>
    public static Picture Wall() => Look.Paint("station wall", Wide, 1920, static canvas =>
    {
        const int floor = 960 - HubDesign.GroundY, rail = floor - 250;
        canvas.Band(0, rail, 0xF2A977, 0xFFDDB0, 0xFFE9CB);
        for (var x = 0; x < Wide; x += 320)
            for (var y = 230; y < rail - 100; y += 300)
            {
                canvas.Flat(Rounded(x + 12, y + 12, x + 308, y + 288, 34), 0x30FFFFFF);
                foreach (var (right, down) in new[] { (40, 40), (280, 40), (40, 260), (280, 260) })
                    canvas.Flat(Oval(x + right, y + down, 6, 6), 0x40B0602A);
            }

        canvas.Band(rail, floor, 0x62C4C0, 0x3B9AA6);
        for (var x = 0; x < Wide; x += 160)
            canvas.Flat(Rounded(x + 18, rail + 50, x + 142, floor - 44, 22), 0x1E0A3A60);
        canvas.Limb($"M-40 {rail}H{Wide + 40}", 30, Brass);
        canvas.Band(floor, 1920, 0xC98A58, 0xE8B27C, 0xD99A66);
        for (var (row, y) = (0, floor); y < 1920; y += 60 + row++ * 14)
        {
            canvas.Line($"M0 {y}H{Wide}", 4, 0x407A4018);
            for (var x = 110 + row % 2 * 210; x < Wide; x += 427)
                canvas.Line($"M{x} {y}v{60 + row * 14}", 4, 0x307A4018);
        }

        canvas.Band(floor, floor + 70, 0x60401A30, 0x01401A30);
        canvas.Band(0, 190, 0x3A2F7A, 0x5A4AA8);
        canvas.Limb($"M-40 190H{Wide + 40}", 40, 0x8E86D8);
        for (var swag = 0; swag < 2; swag++)
        {
            canvas.Line($"M{swag * 640} 205q320 150 640 0", 5, 0x7A4A58);
            for (var bulb = 1; bulb < 8; bulb++)
            {
                var (x, y) = (swag * 640 + bulb * 80, 222 + 300 * bulb / 8f * (1 - bulb / 8f));
                canvas.Glow(x, y, 56, 56, 0xC0FFF2B0);
                canvas.Clay(Oval(x, y, 15, 20), Tint.Tiles[(swag * 7 + bulb) % Tint.Tiles.Count].Upper);
            }
        }
    }, sharpest: 0.8f);

    public static Picture Window() => Look.Paint("station window", 720, 720, static canvas =>
    {
        canvas.Clay(Oval(360, 360, 356, 356), Brass, 16);
        for (var bolt = 0; bolt < 12; bolt++)
            canvas.Clay(Oval(360 + 332 * MathF.Cos(bolt * MathF.Tau / 12), 360 + 332 * MathF.Sin(bolt * MathF.Tau / 12), 10, 10), Enamel);
        using var glass = Oval(360, 360, 308, 308);
        canvas.ClipPath(glass, antialias: true);
        canvas.Band(0, 720, 0x10154A, 0x1F3A8C, 0x2C7FB0);
        canvas.Glow(250, 300, 260, 200, 0x508A5AE0);
        var dice = new Random(4);
        for (var star = 0; star < 170; star++)
        {
            var size = 0.8f + dice.NextSingle() * dice.NextSingle() * 3;
            canvas.Flat(Oval(dice.Next(720), dice.Next(720), size, size), 0xE0FFFFFF);
        }

        canvas.Clay(Oval(540, 230, 54, 54), 0xFF9A5A);
        canvas.Line("M488 218C420 280 520 290 570 250S650 170 578 194", 9, 0xFFD860);
        canvas.Clay(Oval(160, 450, 34, 34), 0xB98CF5);
        canvas.Clay(Oval(200, 190, 18, 18), 0x5FD0B8);
    }, sharpest: 2);

    /// <summary>A round mat, seen from the side.</summary>
    public static Picture Pad(int width, Tint tint) => Look.Paint($"{tint.Name} pad", width, width * 0.26f, canvas =>
    {
        var (across, along) = (width / 2f, width * 0.115f);
        canvas.Flat(Oval(across, along * 1.24f, across - 2, along), tint.Lip);
        foreach (var (share, color) in new[] { (1f, tint.Lower), (0.86f, Enamel), (0.76f, tint.Upper), (0.4f, tint.Lower) })
            canvas.Flat(Oval(across, along + 1, (across - 2) * share, along * share), color);
    }, sharpest: Sharpest);

    public static Picture Doorway(int width, int height) =>
        Look.Paint("doorway", width, height, canvas => canvas.Band(0, height, 0x4A2F7A, 0xE89A5A, Lamplight), sharpest: 0.25f);

    /// <summary>The left one.</summary>
    public static Picture DoorLeaf(int width, int height, Tint tint) => Look.Paint($"{tint.Name} door leaf", width, height, canvas =>
    {
        canvas.Band(0, height, 0xFFFFFF, 0xDCD8F2);
        canvas.Band(height * 0.66f, height * 0.78f, tint.Upper, tint.Lower);
        canvas.Clay(Oval(width, height * 0.3f, width * 0.56f, width * 0.56f), tint.Lower, 8);
        canvas.Clay(Oval(width, height * 0.3f, width * 0.44f, width * 0.44f), Lamplight, 10);
        canvas.Line($"M{width} 0V{height}", 7, 0x8F8BA6);
    }, sharpest: Sharpest);

    public static Picture DoorFrame(int width, int height, Tint tint) => Look.Paint(
        $"{tint.Name} door frame", width + Jamb * 2, height + Jamb, canvas =>
    {
        var (right, foot) = (width + Jamb * 2, height + Jamb);
        canvas.Clay(
            Path($"M2 {foot}V80Q2 2 80 2H{right - 80}Q{right - 2} 2 {right - 2} 80V{foot}h{-Jamb - 2}V100q0-52-52-52H100q-52 0-52 52V{foot}Z"),
            tint.Lower, 9);
        for (var y = 130; y < foot - 30; y += 90)
            canvas.BothSides(() => canvas.Bulb(24, y, 8), right / 2f);
    }, sharpest: Sharpest);

    /// <summary>What is behind the pilot.</summary>
    public static Picture Cabin() => Look.Paint("ship's cabin", 360, 340, static canvas =>
        canvas.Clay(Path("M4 300V180A176 176 0 0 1 356 180V300Z"), 0xA8E4FF, 18, 0.5f), sharpest: Sharpest);

    public static Picture Hull() => Look.Paint("ship's hull", 620, 520, static canvas =>
    {
        canvas.Shine(225, 80, 90, 34, 0.7f, -42);
        canvas.BothSides(() =>
        {
            canvas.Limb("M190 410L135 492", 26, Steel);
            canvas.Clay(Rounded(85, 484, 185, 514, 15), 0xFF6F7E);
            canvas.Clay(Path("M110 330Q40 300 34 200Q110 220 170 300Z"), 0xFF6F7E);
        }, 310);
        canvas.Clay(Rounded(230, 400, 390, 462, 26), 0x6F78B8);
        canvas.Clay(Path("M8 362Q30 290 134 276Q310 322 486 276Q590 290 612 362Q580 440 310 444Q40 440 8 362Z"), Enamel, 20);
        canvas.Limb("M22 366Q310 430 598 366", 40, 0xFF932A);
        for (var lamp = -2; lamp <= 2; lamp++)
            canvas.Bulb(310 + lamp * 108, 396 - lamp * lamp * 4.5f, 12);
    }, sharpest: Sharpest);

    private static void Bulb(this SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Glow(x, y, radius * 2.4f, radius * 2.4f, 0xD0FFF2B0);
        canvas.Flat(Oval(x, y, radius, radius), 0xFFFBE0);
    }

    /// <summary>Across the whole picture.</summary>
    private static void Band(this SKCanvas canvas, float top, float bottom, params Color[] colors)
    {
        using var paint = Vertical(top, bottom, colors);
        canvas.DrawRect(-4, top, Wide + 8, bottom - top, paint);
    }

    private static void Flat(this SKCanvas canvas, string drawing, Color color) => canvas.Flat(Path(drawing), color);

    /// <summary>The shape is used up.</summary>
    private static void Flat(this SKCanvas canvas, SKPath shape, Color color)
    {
        using var paint = Fill(color);
        using (shape)
            canvas.DrawPath(shape, paint);
    }
}
