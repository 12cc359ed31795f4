using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class BatteryArt
{
    /// <summary>Of the battery's height: its metal pole.</summary>
    public const float Pole = 0.08f;

    public static Picture Body(float width, float height, Tint tint) => Look.Paint($"{tint.Name} battery", width, height, canvas =>
    {
        var pole = height * Pole;
        canvas.Clay(Brush.Rounded(width * 0.3f, 0, width * 0.7f, pole * 2, 14), Tint.Grey.Upper);
        canvas.Clay(Brush.Rounded(2, pole, width - 2, height - 2, width * 0.16f), Color.Lerp(tint.Upper, tint.Lower, 0.7f), 14);
    });

    /// <summary>The glass over the charge, cut by a line between any two cells.</summary>
    public static Picture Cells(float width, float height, int count) => Look.Paint($"battery cells {count}", width, height, canvas =>
    {
        using var line = Brush.Stroke(0x7A80C8, count > 12 ? 4 : 6);
        for (var cell = 1; cell < count; cell++)
            canvas.DrawLine(0, height * cell / count, width, height * cell / count, line);
        using var shine = Brush.Fill(Color.White.WithAlpha(0.22f));
        canvas.DrawRoundRect(new SKRect(width * 0.1f, 8, width * 0.24f, height - 8), 12, 12, shine);
    });
}
