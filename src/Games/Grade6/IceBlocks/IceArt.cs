using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>Blue ice by lamplight.</summary>
static class IceArt
{
    public const int BlockWidth = 92, BlockHeight = 142, TreasureSize = 330, TreasureY = -716, PitDepth = TreasureSize + 40;

    /// <summary>From the surface down to the floor, and what lies below it.</summary>
    public const int ShaftHeight = 740, FloorHeight = 560;

    public static readonly Color Ink = 0x14245C, Water = 0x2A62B0;

    private static readonly Color Deep = 0x17357A;

    public static Picture Block(bool isClear = false, bool isCracked = false) =>
        Look.Paint($"ice block {isClear} {isCracked}", BlockWidth, BlockHeight, canvas => Block(canvas, isClear, isCracked));

    public static Picture Shaft => Look.Paint("ice shaft", 1080, ShaftHeight, canvas =>
    {
        using (var dark = Brush.Vertical(0, ShaftHeight, Water, Deep))
            canvas.DrawRect(0, 0, 1080, ShaftHeight, dark);
        using var vein = Brush.Stroke(0x30A8E4FF, 6);
        for (var i = 0; i < 7; i++)
            canvas.Draw($"M{i * 170 - 20} {40 + i % 3 * 190}l70 60l-20 80l80 70M{i * 170 + 50} {100 + i % 3 * 190}l60 -40", vein);
    });

    /// <summary>The floor, with a hole in which the treasure stands.</summary>
    public static Picture Floor => Look.Paint("ice floor", 1080, FloorHeight, canvas =>
    {
        const int left = 540 - TreasureSize / 2 - 24, right = 540 + TreasureSize / 2 + 24;
        canvas.Clay(Brush.Path($"M-30 0H{left}V{PitDepth}H{right}V0H1110V{FloorHeight + 40}H-30Z"), 0x4FA6E0, 16, 0.7f);
        Crystals(160, 350, 1);
        Crystals(930, 350, -0.85f);
        canvas.Clay(Brush.Path($"M-30 370Q150 310 330 380T700 380T1110 350V{FloorHeight + 40}H-30Z"), 0x3E8CCB, 12, 0.6f);
        canvas.Clay(Brush.Path($"M-30 470Q220 410 480 480T1110 450V{FloorHeight + 40}H-30Z"), 0x2F70B4, 12, 0.6f);

        void Crystals(float x, float y, float size)
        {
            using var _ = new SKAutoCanvasRestore(canvas);
            canvas.Translate(x, y);
            canvas.Scale(size, MathF.Abs(size));
            canvas.Clay(Brush.Path("M-80 40L-120 -70L-84 -110L-40 -80L-20 40Z"), 0x69B8EA, 10, 0.7f);
            canvas.Clay(Brush.Path("M30 40L76 -90L118 -104L126 -50L90 40Z"), 0x69B8EA, 10, 0.7f);
            canvas.Clay(Brush.Path("M-44 40L-40 -150L6 -212L48 -140L44 40Z"), 0x86CCF2, 12, 0.7f);
        }
    });

    public static Picture TreasureIce => Look.Paint("treasure ice", TreasureSize, TreasureSize, canvas =>
    {
        using (var ice = Brush.Rounded(4, 4, TreasureSize - 4, TreasureSize - 4, 40))
        using (var clear = Brush.Fill(0x50BDEFFF))
            canvas.DrawPath(ice, clear);
        using (var rim = Brush.Stroke(0xE0E6FBFF, 10))
            canvas.DrawRoundRect(new(9, 9, TreasureSize - 9, TreasureSize - 9), 36, 36, rim);
        canvas.Shine(52, 60, 54, 16, 0.8f, -45);
    });

    /// <summary>The drone, with a hot lamp below it.</summary>
    public static Picture Drone => Look.Paint("heat drone", 360, 260, canvas =>
    {
        canvas.Glow(180, 190, 150, 70, 0xC0FFB84A);
        foreach (var x in new[] { 60, 300 })
        {
            canvas.Limb($"M180 96L{x} 60", 18, 0x33469C);
            canvas.Clay(Brush.Oval(x, 40, 58, 13), 0xDDE6FF, 4);
            canvas.Clay(Brush.Rounded(x - 12, 38, x + 12, 78, 8), 0x33469C, 4);
        }
        canvas.Clay(Brush.Rounded(96, 66, 264, 168, 44), 0xFF932A, 14);
        canvas.Clay(Brush.Rounded(126, 88, 234, 138, 24), 0x26326E, 6);
        foreach (var x in new[] { 158, 202 })
            canvas.Clay(Brush.Oval(x, 113, 12, 14), 0x9FF0FF, 3);
        canvas.Clay(Brush.Path("M136 164H224L246 206H114Z"), 0x33469C, 8);
        canvas.Clay(Brush.Oval(180, 208, 62, 17), 0xFFF0A0, 5);
    });

    public static Picture Shard => Look.Paint("ice shard", 44, 50, canvas =>
        canvas.Clay(Brush.Path("M6 10L30 2L42 26L20 48L4 32Z"), 0xC8F1FF, 5));

    private static void Block(SKCanvas canvas, bool isClear, bool isCracked)
    {
        canvas.Clay(Brush.Rounded(2, 2, BlockWidth - 2, BlockHeight - 2, 16), isClear ? 0xF2FCFFu : 0x7CC4ECu, 12, 0.9f);
        using (var facet = Brush.Fill(0x50FFFFFF))
            canvas.Draw($"M12 20L44 12L20 {BlockHeight - 52}Z", facet);
        if (!isCracked)
            return;
        using var crack = Brush.Stroke(0x903A78B0, 5);
        canvas.Draw("M6 34L26 44L20 66M26 44L46 22L60 4M88 88L70 84L62 108L44 122M70 84L80 62", crack);
    }
}
