/*
 * Paints the pictures of the tubes, their floors, the dish and the cells, each as drawing steps
 * handed to Look.Paint under a name. Later strokes lie over earlier ones, so the water comes
 * before the glass. TubesScene places the pictures and uses TubeHeight to stand a tube on its
 * floor.
 */
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

static class TubesArt
{
    public const int TubeWidth = 440, TubeHeight = 520;

    /// <summary>Dark water behind glass, so that the cells shine.</summary>
    public static Picture Tube => Look.Paint("cell tube", TubeWidth, TubeHeight, canvas =>
    {
        using (var water = Brush.Vertical(0, TubeHeight, 0x2F4AA8, 0x1D2466))
            canvas.DrawRoundRect(6, 6, TubeWidth - 12, TubeHeight - 12, 44, 44, water);
        // The inset of 6 is half the stroke's width of 12, so the rim's outer edge ends on the
        // picture's edge.
        using (var glass = Brush.Stroke(0xE8FAFF, 12))
            canvas.DrawRoundRect(6, 6, TubeWidth - 12, TubeHeight - 12, 44, 44, glass);
        using var light = Brush.Stroke(0x48FFFFFF, 14);
        canvas.Draw("M34 70V300M34 336V360", light);
        using var marks = Brush.Stroke(0x60FFFFFF, 6);
        for (var y = 100; y < TubeHeight - 40; y += 56)
            canvas.DrawLine(TubeWidth - 38, y, TubeWidth - 16, y, marks);
    });

    public static Picture Floor => Look.Paint("tube floor", TubeWidth + 16, 44, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, TubeWidth + 14, 42, 20), 0x8C94C0, 8);
        // Studs at 48, 138, 228, 318 and 408. The last is 48 from the right edge of 456, so the
        // row is centred.
        for (var x = 48; x < TubeWidth; x += 90)
            canvas.Clay(Brush.Oval(x, 21, 8, 8), 0xFFE07A);
    });

    public static Picture Dish => Look.Paint("cell dish", 840, 300, canvas =>
    {
        const string bowl = "M10 10H830V150Q830 290 690 290H150Q10 290 10 150Z";
        using (var water = Brush.Vertical(0, 300, 0x2F4AA8, 0x1D2466))
            canvas.Draw(bowl, water);
        using var glass = Brush.Stroke(0xE8FAFF, 12);
        canvas.Draw(bowl, glass);
    });

    /// <summary>A cell with its eyes above the room for its number. Those that break others are spiky.</summary>
    public static Picture Cell(Tint tint, int size, bool isSpiky) => Look.Paint($"{tint.Name} cell {isSpiky}", size, size, canvas =>
    {
        // From here on the drawing counts in hundredths of the cell, so the same numbers serve
        // sizes 110 and 58.
        canvas.Scale(size / 100f);
        var body = isSpiky ? Brush.Polygon(50, 50, 52, 12, 0.8f, 0.25f) : Brush.Oval(50, 50, 48, 48);
        canvas.Clay(body, Color.Lerp(tint.Upper, tint.Lower, 0.6f), 8);
        canvas.Eyes(50, 27, 27, 11, Mood.Happy);
    });
}
