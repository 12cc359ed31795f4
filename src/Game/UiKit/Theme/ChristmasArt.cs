using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

static class ChristmasArt
{
    /// <summary>Snow that lies on an edge and hangs over it.</summary>
    public static Picture SnowTop(float width) => Look.Paint("snow top", width, 110, canvas =>
    {
        using var hanging = new SKPathBuilder();
        hanging.MoveTo(0, 0);
        hanging.LineTo(0, 46);
        const int drops = 9;
        for (var i = 0; i < drops; i++)
        {
            var (from, to) = (width * i / drops, width * (i + 1) / drops);
            hanging.CubicTo(new(from + 20, 70 + 38 * (i * 5 % 3) / 2f), new(to - 20, 70 + 38 * (i * 5 % 3) / 2f), new(to, 46));
        }
        hanging.LineTo(width, 0);
        hanging.Close();
        using var path = hanging.Detach();
        using var shade = Brush.Fill(0xB9CCF5);
        canvas.DrawPath(path, shade);
        canvas.Translate(0, -9);
        using var snow = Brush.Vertical(0, 100, Color.White, 0xEEF4FF);
        canvas.DrawPath(path, snow);
    });
}
