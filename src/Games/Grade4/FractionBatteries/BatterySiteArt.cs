using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.FractionBatteries;

static class BatterySiteArt
{
    public static readonly Tint Given = Tint.Purple, Chosen = Tint.Pink;

    /// <summary>Where a battery belongs: its outline around a question mark.</summary>
    public static Picture Bay(float width, float height) => Look.Paint("battery bay", width, height, canvas =>
    {
        var pole = height * 0.08f;
        var outline = Brush.Rounded(5, pole, width - 5, height - 5, width * 0.16f);
        using (var pit = Brush.Fill(0xF4FFFFFF))
        {
            canvas.DrawPath(outline, pit);
            canvas.DrawRoundRect(new SKRect(width * 0.32f, 4, width * 0.68f, pole + 12), 10, 10, pit);
        }
        using var edge = Brush.Stroke(Chosen.Lower, 8);
        edge.PathEffect = SKPathEffect.CreateDash([28, 20], 0);
        canvas.DrawPath(outline, edge);
        using var mark = Brush.Stroke(Tint.Orange.Lower, width * 0.11f);
        mark.StrokeCap = SKStrokeCap.Round;
        canvas.Save();
        canvas.Translate(width / 2, height * 0.52f);
        canvas.Scale(width / 210);
        canvas.Draw("M-36 -40C-36 -92 40 -92 40 -42C40 -6 0 -8 0 34M0 76V77", mark);
        canvas.Restore();
    });

    /// <summary>The front of a bus, with an opening for its driver.</summary>
    public static Picture Front(Tint tint) => Look.Paint($"{tint.Name} battery bus", 1060, 954, canvas =>
    {
        foreach (var x in new[] { 90f, 830f })
            canvas.Clay(Brush.Rounded(x, 850, x + 140, 950, 34), 0x4A4560);
        using var body = Brush.Rounded(4, 4, 1056, 910, 110);
        using var window = Brush.Rounded(WindowLeft, WindowTop, 1060 - WindowLeft, WindowTop + WindowHeight, 60);
        using var shell = body.Op(window, SKPathOp.Difference);
        canvas.Clay(shell, Color.Lerp(tint.Upper, tint.Lower, 0.6f), 24);
        using (var stripe = Brush.Fill(Color.White.WithAlpha(0.5f)))
            canvas.DrawRect(26, 778, 1008, 34, stripe);
        using (var rim = Brush.Stroke(tint.Lip, 12))
            canvas.DrawPath(window, rim);
        canvas.Clay(Brush.Rounded(16, 846, 1044, 924, 38), 0xD8DBEA, 12);
        foreach (var x in new[] { 130f, 930f })
            canvas.Clay(Brush.Oval(x, 884, 60, 30), 0xFFF6D0, 8);
    }, sharpest: 1);

    public const float WindowLeft = 200, WindowTop = 66, WindowHeight = 290;

    public static Picture Wiper => Look.Paint("wiper", 26, 210, canvas =>
    {
        canvas.Limb("M13 200V12", 12, 0x3B3A66);
        canvas.Clay(Brush.Oval(13, 196, 12, 12), 0x3B3A66, 3);
    });

    public static Picture Beam => Look.Paint("headlight beam", 300, 300, canvas =>
        canvas.Glow(150, 150, 150, 150, 0xF0FFF3B0), sharpest: 1);

    /// <summary>A small cart with a mast for its sign.</summary>
    public static Picture Car(Tint tint) => Look.Paint($"{tint.Name} sign car", 130, 260, canvas =>
    {
        canvas.Clay(Brush.Rounded(57, 60, 73, 200, 6), Tint.Grey.Upper, 4);
        canvas.Clay(Brush.Rounded(5, 176, 125, 232, 24), Color.Lerp(tint.Upper, tint.Lower, 0.6f));
        foreach (var x in new[] { 34f, 96f })
        {
            canvas.Clay(Brush.Oval(x, 234, 24, 24), 0x4A4560, 6);
            canvas.Clay(Brush.Oval(x, 234, 10, 10), 0xD8DBEA, 3);
        }
    });

    public static Picture Shadow => Look.Paint("battery shadow", 240, 50, canvas => canvas.Shadow(120, 25, 230));

    public static Picture Shutter => Look.Paint("battery shutter", 1050, 517, canvas =>
    {
        for (var y = 0; y < 517; y += 47)
            canvas.Clay(Brush.Rounded(4, y + 2, 1046, y + 46, 12), y / 47 % 2 == 0 ? 0xB9C0E2u : 0xA9B1D8u, 7);
    }, sharpest: 1);

    /// <summary>The end of a crane's rope.</summary>
    public static Picture Hook => Look.Paint("green crane hook", 120, 900, canvas =>
    {
        canvas.Limb("M60 0V810", 14, 0x5A5F7A);
        canvas.Clay(Brush.Rounded(22, 790, 98, 850, 18), Tint.Green.Lower, 8);
        canvas.Limb("M30 846V882M90 846V882", 16, Tint.Green.Lower);
    }, sharpest: 1);
}
