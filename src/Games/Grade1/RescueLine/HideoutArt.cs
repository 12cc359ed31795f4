using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>What the creatures hide behind. Each is as wide as the stage and has no gap, so nothing tells the mark.</summary>
static class HideoutArt
{
    private const int Width = 1080, Height = 290, Foot = 262;

    public static Picture Sandcastle => Look.Paint("rescue sandcastle", Width, Height, canvas =>
    {
        const uint sand = 0xF0BE6A, shade = 0xB9803C;
        canvas.Shadow(Width / 2, Foot, 1300);
        for (var x = 6; x < Width; x += 72)
            canvas.Clay(Brush.Rounded(x, 62, x + 46, 130, 10), sand, strength: 0.5f);
        canvas.Clay(Brush.Rounded(-40, 96, Width + 40, Foot, 24), sand, strength: 0.6f);
        foreach (var x in new[] { 110, 540, 970 })
        {
            foreach (var tooth in new[] { -88, -22, 44 })
                canvas.Clay(Brush.Rounded(x + tooth, 6, x + tooth + 44, 70, 10), 0xF8CF82, strength: 0.5f);
            canvas.Clay(Brush.Path($"M{x - 90} 42H{x + 90}L{x + 104} {Foot + 8}H{x - 104}Z"), 0xF8CF82, strength: 0.7f);
            using var window = Brush.Fill(shade);
            canvas.Draw($"M{x - 26} 180V124A26 26 0 0 1 {x + 26} 124V180Z", window);
        }
        foreach (var (x, y, color) in new[] { (280, 168, 0xFF8A7Au), (378, 204, 0xFFFFFFu), (706, 200, 0x7FD6D0u), (800, 164, 0xFF8A7Au) })
            canvas.Clay(Brush.Polygon(x, y, 34, corners: 5, inner: 0.5f, round: 0.4f), color, strength: 0.5f);
    });

    public static Picture Haystacks => Look.Paint("rescue haystacks", Width, Height, canvas =>
    {
        using var straw = Brush.Stroke(0xD39A2E, 5);
        using var twine = Brush.Stroke(0xB8663A, 9);
        canvas.Shadow(Width / 2, Foot, 1300);
        foreach (var (top, first, color) in new[] { (14, -126, 0xEDBB45u), (134, 0, 0xF8CF5Eu) })
            for (var left = first; left < Width; left += 270)
            {
                canvas.Clay(Brush.Rounded(left - 4, top, left + 274, top + 132, 34), color, strength: 0.7f);
                canvas.Draw($"M{left + 18} {top + 44}h34m48-12h52m-34 34h56m40-14h32M{left + 24} {top + 92}h30m44 10h48m70-8h30", straw);
                canvas.Draw($"M{left + 74} {top + 5}q-10 61 0 122M{left + 196} {top + 5}q10 61 0 122", twine);
            }
    });

    public static Picture SnowWall => Look.Paint("rescue snow wall", Width, Height, canvas =>
    {
        canvas.Shadow(Width / 2, Foot, 1300);
        foreach (var (top, first) in new[] { (186, -30), (112, -120), (38, -30) })
            for (var left = first; left < Width; left += 180)
            {
                canvas.Clay(Brush.Rounded(left - 2, top, left + 182, top + 80, 18), 0x9AD6F5, strength: 0.7f);
                canvas.Shine(left + 44, top + 24, 24, 7);
            }
        var drips = string.Concat(Enumerable.Repeat("q-30 44-64 6q-28 24-56-6", 10));
        canvas.Clay(Brush.Path($"M-60 30Q120-4 300 18T660 16T1140 22V58{drips}Z"), 0xFFFFFF, strength: 0.35f);
    });
}
