using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

static class TapeArt
{
    public const int StripHeight = 96, CaseSize = 130;

    public static Picture Strip(float gap, int units) => Look.Paint($"tape {gap:0.0} {units}", gap * units, StripHeight, canvas =>
    {
        using var cloth = Brush.Vertical(0, StripHeight, 0xFFF6D8, 0xFFE08A);
        canvas.DrawRect(0, 0, gap * units, StripHeight, cloth);
        using var edge = Brush.Stroke(0xC88A28, 4);
        canvas.Draw($"M0 2H{gap * units}M0 {StripHeight - 2}H{gap * units}", edge);
        for (var mark = 1; mark <= units; mark++)
        {
            var isTenth = mark % 10 == 0;
            using var pen = Brush.Stroke(isTenth ? 0xE8303Eu : 0x7A80A8u, isTenth ? 7 : Math.Clamp(gap * 0.2f, 2.5f, 5));
            canvas.DrawLine(mark * gap - 2, StripHeight - (isTenth ? 40 : 26), mark * gap - 2, StripHeight - 4, pen);
        }
    });

    /// <summary>The tape comes out of its right edge.</summary>
    public static Picture Case => Look.Paint("tape's case", CaseSize, CaseSize, canvas =>
    {
        canvas.Clay(Brush.Path($"M60 4H{CaseSize}V{CaseSize - 4}H60A60 61 0 0 1 60 4Z"), 0xF2506A, 9);
        canvas.Clay(Brush.Oval(66, 65, 34, 34), 0xFFE9EE, 5);
        canvas.Clay(Brush.Oval(66, 65, 12, 12), 0xF2506A, 3);
    });

    /// <summary>The picture on the tape's button.</summary>
    public static Picture Icon => Look.Paint("tape icon", 150, 110, canvas =>
    {
        canvas.Clay(Brush.Rounded(70, 62, 146, 92, 4), 0xFFE9A8, 4);
        using var pen = Brush.Stroke(0x7A80A8, 4);
        canvas.Draw("M112 64V80M128 64V80", pen);
        canvas.Translate(4, 4);
        canvas.Scale(0.74f);
        Case.Paint(canvas);
    });

    public static Picture End => Look.Paint("tape's end", 44, 110, canvas => canvas.Clay(Brush.Rounded(0, 4, 44, 106, 14), 0x6E7CC4, 6));
}
