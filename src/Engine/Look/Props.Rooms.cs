using SkiaSharp;

namespace Tolvik.Engine;

public static partial class Props
{
    /// <summary>Steel door in its frame, with a lamp above that tells whether it is open.</summary>
    public static Picture Door(float height, Tint? tint = null, bool open = false)
    {
        tint ??= Tint.Blue;
        return Thing($"{tint.Name} door {open}", height, 300, 460, canvas =>
        {
            canvas.Clay(Brush.Path("M8 456V70C8 26 40 8 80 8H220C260 8 292 26 292 70V456Z"), 0x7A82B0, 14);
            using var hole = Brush.Path("M40 456V92C40 62 58 48 86 48H214C242 48 260 62 260 92V456Z");
            canvas.Save();
            canvas.ClipPath(hole, antialias: true);
            using (var dark = Brush.Vertical(48, 456, 0x2A2160, 0x5B46B8, 0x9C7BF0))
                canvas.DrawRect(40, 48, 220, 410, dark);
            canvas.Glow(150, 440, 150, 120, 0x80FFE9A8);
            if (!open)
            {
                Leaf(canvas, 40, 150, 460, tint);
                Leaf(canvas, 150, 260, 460, tint);
            }
            canvas.Restore();
            canvas.Glow(150, 28, 26, 20, open ? 0xD04FE36Au : 0xD0FF4A5Eu);
            canvas.Clay(Brush.Oval(150, 28, 11, 11), open ? 0x4FE36Au : 0xFF4A5Eu);
        });
    }

    /// <summary>One wing of a sliding door; the left one's handle is at its right edge. Mirror it for the other side.</summary>
    public static Picture DoorWing(float height, Tint? tint = null)
    {
        tint ??= Tint.Blue;
        return Thing($"{tint.Name} door wing", height, 110, 460, canvas =>
        {
            Leaf(canvas, 0, 110, 460, tint);
            canvas.Clay(Brush.Rounded(88, 236, 100, 300, 6), 0xFFE08A);
        });
    }

    private static void Leaf(SKCanvas canvas, float left, float right, float bottom, Tint tint)
    {
        canvas.Clay(Brush.Rounded(left + 1, 0, right - 1, bottom, 6), tint.Lower, 9);
        foreach (var (top, foot) in new[] { (86f, 196f), (216f, 326f), (346f, 436f) })
            canvas.Clay(Brush.Rounded(left + 16, top, right - 16, foot, 14), tint.Lower.Shade(0.2f), 7);
    }

    /// <summary>Steel arm that reaches in from a side, ending in a joint.</summary>
    public static Picture Arm(float length, float thickness = 90) => Look.Paint("arm", length, thickness, canvas =>
    {
        canvas.Scale(thickness / 90);
        var end = length * 90 / thickness;
        canvas.Clay(Brush.Rounded(-20, 18, end - 40, 72, 20), 0xAEB6D8, 10);
        using (var groove = Brush.Stroke(0x60303868, 5))
            for (var x = 40f; x < end - 110; x += 60)
                canvas.DrawLine(x, 30, x, 60, groove);
        canvas.Clay(Brush.Oval(end - 45, 45, 43, 43), 0x4D78F0);
        canvas.Clay(Brush.Oval(end - 45, 45, 18, 18), 0xFFD25A);
    });

    /// <summary>Glove of a robot with a stretched finger, pointing up.</summary>
    public static Picture RobotHand(float height) => Thing("robot hand", height, 200, 400, canvas =>
    {
        canvas.Clay(Brush.Rounded(60, 250, 150, 420, 24), 0xAEB6D8, 12);
        foreach (var (x, top) in new[] { (120f, 118f), (146f, 128f), (168f, 142f) })
            canvas.Limb($"M{x} 190V{top}", 30, 0x4D78F0);
        canvas.Limb("M78 200V28", 34, 0x4D78F0);
        canvas.Limb("M52 214L26 168", 30, 0x4D78F0);
        canvas.Clay(Brush.Rounded(48, 150, 184, 272, 44), 0x4D78F0);
        canvas.Clay(Brush.Rounded(50, 262, 162, 292, 14), 0xFFD25A);
    });

    /// <summary>Screen of light in the air.</summary>
    public static Picture Hologram(float width, float height) => Look.Paint("hologram", width, height, canvas =>
    {
        using var body = Brush.Vertical(0, height, 0x704FE3FF, 0x904FA8FF, 0x704F7BFF);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 34, 34, body);
        using var line = Brush.Fill(Color.White.WithAlpha(0.09f));
        for (var y = 18f; y < height - 16; y += 12)
            canvas.DrawRect(12, y, width - 24, 4, line);
        using var halo = Brush.Stroke(0x80A8F4FF, 12);
        halo.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 34, 34, halo);
        using var rim = Brush.Stroke(0xD8FBFF, 4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 34, 34, rim);
    }, Edges.All(46));
}
