using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>The crane, the buckets that it carries, and the cloth that lies over the table between two questions.</summary>
static class SandArt
{
    public const int PlateWidth = 980, CabWidth = 340, CabHeight = 450;

    public static readonly Color Sand = 0xF7C664;

    private static readonly Color Steel = 0x8E9AC0, Yellow = 0xFFC22E, Dark = 0x2E3470;

    /// <summary>One for each rank; the two largest cards of six share the last. None is green: that would say which is right.</summary>
    private static readonly Tint[] Tints = [Tint.Blue, Tint.Pink, Tint.Purple, Tint.Orange, Tint.Red];

    public static Picture Plate => Look.Paint("crane plate", PlateWidth, 84, canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 26, PlateWidth - 10, 78, 20), Steel);
        canvas.Clay(Brush.Rounded(2, 4, PlateWidth - 2, 44, 20), Yellow);
        foreach (var x in new[] { 50, PlateWidth - 50 })
            canvas.Clay(Brush.Oval(x, 24, 13, 13), Dark);
    });

    /// <summary>Hangs on the chain by its ring, and has a hook below.</summary>
    public static Picture Scale => Look.Paint("crane scale", 330, 250, canvas =>
    {
        canvas.Limb("M165 40C130 40 130 4 165 4C200 4 200 40 165 40", 14, Steel);
        canvas.Limb("M165 180V206C165 244 214 240 206 208", 18, Steel);
        canvas.Clay(Brush.Rounded(8, 34, 322, 190, 48), Yellow);
        using var glass = Brush.Vertical(56, 168, 0x171A3C, 0x2E3470);
        canvas.DrawRoundRect(32, 56, 266, 112, 30, 30, glass);
        canvas.Shine(74, 74, 50, 10, strength: 0.3f, turned: 0);
    });

    public static Picture Chain => Look.Paint("crane chain", 40, 240, canvas =>
    {
        for (var y = 16; y < 230; y += 40)
        {
            using var link = Brush.Stroke(Sketch.Deepen(Steel), 9);
            canvas.DrawOval(20, y, 12, 18, link);
            canvas.Limb($"M20 {y + 12}v18", 10, Steel);
        }
    });

    public static Picture CabBack => Look.Paint("crane cab", CabWidth, CabHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(20, 30, 320, 440, 50), Yellow);
        canvas.Clay(Brush.Rounded(46, 58, 294, 330, 36), 0xD6F4FF, strength: 0.4f);
    });

    /// <summary>Lies in front of him too, so that he jumps below it.</summary>
    public static Picture CabRoof => Look.Paint("crane cab roof", CabWidth, 48, canvas =>
        canvas.Clay(Brush.Rounded(2, 4, 338, 44, 20), 0xFF8A3A));

    /// <summary>Lies in front of the driver.</summary>
    public static Picture CabFront => Look.Paint("crane cab front", CabWidth, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(8, 8, 332, 142, 40), Yellow);
        using var outline = Brush.Rounded(14, 84, 326, 118, 8);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        using var stripe = Brush.Fill(Dark);
        for (var x = 0; x < CabWidth; x += 52)
            canvas.Draw($"M{x} 120l26-40h26l-26 40Z", stripe);
        canvas.Restore();
        canvas.Clay(Brush.Oval(170, 48, 22, 22), 0xFFFBD8);
    });

    public static Picture Girder(int length) => Look.Paint($"crane girder {length}", length, 76, canvas =>
    {
        for (var x = 8; x < length - 60; x += 60)
            canvas.Limb($"M{x} 62l30-48l30 48", 9, Yellow.Shade(-0.12f));
        canvas.Limb($"M10 12H{length - 10}", 16, Yellow);
        canvas.Limb($"M10 64H{length - 10}", 16, Yellow);
    });

    /// <summary>Small and low sand for the smallest card, a heap for the largest.</summary>
    public static Picture Bucket(int rank)
    {
        rank = Math.Min(rank, Tints.Length - 1);
        return Look.Paint($"sand bucket {rank}", P02_OptionScript_107.Width, P02_OptionScript_107.Height, canvas =>
        {
            var (color, heap) = (Tints[rank].Lower.Shade(0.12f), 26 + rank * 10);
            canvas.Clay(Brush.Path($"M26 76Q{60 - rank * 3} {76 - heap} 120 {76 - heap}Q{180 + rank * 3} {76 - heap} 214 76Z"), Sand);
            using var grain = Brush.Fill(0x50B07820);
            for (var i = 0; i < 3 + rank * 2; i++)
                canvas.DrawCircle(76 + i * 37 % 100, 68 - i * 23 % (heap - 14), 3.5f, grain);
            canvas.Clay(Brush.Path("M22 84H218L202 190Q200 206 184 206H56Q40 206 38 190Z"), color);
            canvas.Clay(Brush.Rounded(8, 62, 232, 96, 17), color.Shade(0.2f));
        });
    }

    public static Tint BucketTint(int rank) => Tints[Math.Min(rank, Tints.Length - 1)];

    public static Picture Heap => Look.Paint("sand heap", 140, 100, canvas =>
    {
        canvas.Scale(140 / 170f);
        canvas.Clay(Brush.Path("M4 114Q36 96 56 44Q84-22 112 44Q134 96 166 114Z"), Sand);
        using var grain = Brush.Fill(0x50B07820);
        foreach (var (x, y) in new[] { (70, 60), (98, 70), (60, 92), (86, 98), (116, 94), (84, 36) })
            canvas.DrawCircle(x, y, 4, grain);
    });

    public static Picture Towel(int width, int height, Color color) => Look.Paint($"towel {color}", width, height, canvas =>
    {
        const int stripes = 9;
        canvas.Clay(Brush.Rounded(4, 4, width - 4, height - 4, 40), 0xFFF6E4, strength: 0.4f);
        using var outline = Brush.Rounded(10, 10, width - 10, height - 14, 34);
        canvas.ClipPath(outline, antialias: true);
        using var stripe = Brush.Fill(color);
        var pitch = (float)width / stripes;
        for (var i = 0; i < stripes; i += 2)
            canvas.DrawRect(i * pitch, 0, pitch, height, stripe);
    }, sharpest: 1);
}
