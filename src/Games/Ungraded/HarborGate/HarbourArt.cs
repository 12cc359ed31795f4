using Tolvik.Engine;
using static Tolvik.Games.Shared.GateArt;

namespace Tolvik.Games.Ungraded.HarborGate;

static class HarbourArt
{
    public static Cast.Creature Captain { get; } = (Animals.Penguin with { Name = "harbour captain" }).Wearing(Hat.Captain);

    /// <summary>A lifebuoy: the crossing below it stays in sight.</summary>
    public static Picture Buoy => Look.Paint("harbour buoy", 92, 92, canvas =>
    {
        const int middle = 46, radius = 33, thick = 22;
        var half = $"a{radius} {radius} 0 1 0";
        canvas.Clay(Brush.Thick($"M{middle - radius} {middle}{half} {2 * radius} 0{half} {-2 * radius} 0", thick), 0xFFFFFF, 8);
        using var red = Brush.Stroke(0xF0455E, thick - 1);
        foreach (var start in new[] { 22, 112, 202, 292 })
            canvas.DrawArc(new(middle - radius, middle - radius, middle + radius, middle + radius), start, 46, false, red);
    });

    /// <summary>A fort's stones, and a bowl for the beacon on each post.</summary>
    public static Picture Frame => Look.Paint("harbour gate", Width, Height, canvas =>
    {
        const int stone = 92, battlement = 100;
        Color[] stones = [0xD9B58E, 0xCBA27A, 0xE3C4A0];
        for (var (i, y) = (0, Lintel); y < Height; i++, y += stone)
            foreach (var x in new[] { 0, Width - Post })
                canvas.Clay(Brush.Rounded(x, y, x + Post, Math.Min(Height, y + stone - 3), 14), stones[(i + x) % stones.Length], 10);
        for (var (i, x) = (0, 124); x < Width - 160; i++, x += battlement + 18)
            canvas.Clay(Brush.Rounded(x, 16, x + battlement, 90, 12), stones[i % stones.Length], 8);
        canvas.Clay(Brush.Rounded(0, 60, Width, Lintel + 4, 20), stones[1], 14);
        foreach (var x in new[] { 0, Width - Post })
            canvas.Clay(Brush.Path($"M{x + 4} 4H{x + Post - 4}L{x + Post - 24} 70H{x + 24}Z"), 0x6B5A78, 10);
    }, sharpest: 2);

    public static Picture Sea => Look.Paint("harbour sea", DoorWidth, DoorHeight, canvas =>
    {
        const int horizon = 430;
        using var sky = Brush.Vertical(0, horizon, 0x2F7DB4, 0xFFC48A);
        using var sea = Brush.Vertical(horizon, DoorHeight, 0x3FA6D6, 0x1E5F9E);
        using var wave = Brush.Stroke(0x9ADCF5, 6);
        canvas.DrawRect(0, 0, DoorWidth, horizon, sky);
        canvas.DrawRect(0, horizon, DoorWidth, DoorHeight - horizon, sea);
        canvas.Clay(Brush.Oval(380, 110, 44, 44), 0xFFF1C4, 6);
        foreach (var (x, y) in new[] { (40, 500), (330, 480), (90, 640), (360, 660), (210, 590) })
            canvas.Draw($"M{x} {y}q20 -14 40 0q20 14 40 0", wave);
    });
}
