using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class SaucerArt
{
    /// <summary>Open above, so that the pilot can sit in it.</summary>
    public static Picture Hull(Tint tint) => Look.Paint($"{tint.Name} saucer", 310, 150, canvas =>
    {
        canvas.Clay(Brush.Oval(155, 112, 74, 36), Tint.Grey.Lower);
        canvas.Clay(Brush.Path("M62 4Q155 34 248 4L270 60H40Z"), tint.Upper);
        canvas.Clay(Brush.Oval(155, 74, 153, 44), tint.Lower.Shade(0.15f));
        foreach (var (x, y) in new[] { (48, 74), (116, 86), (194, 86), (262, 74) })
            canvas.Clay(Brush.Oval(x, y, 15, 15), Tint.Yellow.Upper);
    });

    public static Picture Beam => Look.Paint("saucer's beam", 320, 660, canvas =>
    {
        using var light = Brush.Vertical(0, 660, 0xE0FFE45A, 0x80FFEE93, 0x70FFF6B0);
        canvas.Draw("M115 0H205L320 660H0Z", light);
    });
}
