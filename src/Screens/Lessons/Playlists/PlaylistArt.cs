using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

static class PlaylistArt
{
    /// <summary>A violet night behind the cards.</summary>
    public static Picture Sky() => Look.Paint("playlist sky", 1080, 1920, static canvas =>
    {
        using var night = SKShader.CreateLinearGradient(new(0, 0), new(0, 1920), [new(0xFF1B1650), new(0xFF6A45C4)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = night };
        canvas.DrawRect(0, 0, 1080, 1920, paint);
        for (var star = 1; star <= 90; star++)
            canvas.Glow(star * star * 73 % 1080, star * 419 % 1920, 4 + star % 5, 4 + star % 5, Color.White);
    });
}
