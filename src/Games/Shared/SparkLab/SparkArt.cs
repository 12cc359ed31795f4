using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The electrodes, and what leaps between them.</summary>
static class SparkArt
{
    private const uint Copper = 0xE8935A, Steel = 0x8C96C8;

    /// <summary>An electrode, 190 × 560; its lamp glows or doesn't.</summary>
    public static Picture Electrode(bool isLit) => Look.Paint($"electrode {isLit}", 190, 560, canvas =>
    {
        canvas.Shadow(95, 545, 180);
        canvas.Clay(Brush.Rounded(10, 470, 180, 548, 26), Steel, 12);
        canvas.Clay(Brush.Rounded(72, 110, 118, 480, 16), Steel, 8);
        for (var i = 0; i < 7; i++)
        {
            var (y, width) = (446 - i * 44, 66 - i * 4);
            canvas.Clay(Brush.Rounded(95 - width, y - 18, 95 + width, y + 18, 18), Copper, 8);
        }
        canvas.Glow(95, 84, isLit ? 92 : 60, isLit ? 84 : 60, isLit ? 0xC09FF6FF : 0x409FF6FF);
        canvas.Clay(Brush.Oval(95, 84, 56, 56), isLit ? 0xE4FDFFu : 0x7FD8F0u, 10);
    });

    /// <summary>From an electrode on the left down to the right, 260 × 200.</summary>
    public static Picture Bolt => Look.Paint("spark", 260, 200, canvas =>
    {
        const string way = "M20 30L96 66L80 96L158 104L140 138L240 176";
        foreach (var (color, thickness) in new (Color, float)[] { (0x409FF6FF, 34), (0xFFE45A, 18), (0xFFFFFF, 7) })
        {
            using var pen = Brush.Stroke(color, thickness);
            canvas.Draw(way, pen);
        }
    });

    /// <summary>A round plate to stand on, 460 × 110.</summary>
    public static Picture Plate => Look.Paint("spark plate", 460, 110, canvas =>
    {
        canvas.Clay(Brush.Oval(230, 62, 226, 46), Steel);
        canvas.Clay(Brush.Oval(230, 48, 226, 44), 0xC8D2F4, 10);
        canvas.Clay(Brush.Oval(230, 46, 178, 30), 0x9FF0FF, 4);
    });
}
