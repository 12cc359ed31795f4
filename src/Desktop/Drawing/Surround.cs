using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>What the window shows beside the stage: a quiet night sky that darkens towards the stage.</summary>
internal sealed class Surround
{
    private Sky? sky;

    public void Draw(DrawList list, StageView view)
    {
        var (window, stage) = (view.Window, view.Edges);
        var across = stage.Left - window.Left;
        var above = window.Top - stage.Top;
        if (Math.Max(across, above) * view.Scale < 1)
            return;
        var (depth, length) = across > above ? (across, stage.Height) : (above, stage.Width);
        if (sky == null || sky.Height != length || sky.Width < depth || sky.Width > depth + 800)
            sky = new(MathF.Ceiling((depth + 1) / 400) * 400, length);
        list.Use(sky, 1, Area.Everything);
        var far = sky.Width;
        if (across > above)
        {
            Side(list, (stage.Left, stage.Top), (stage.Left - far, stage.Top), (stage.Left - far, stage.Bottom), (stage.Left, stage.Bottom));
            Side(list, (stage.Right, stage.Bottom), (stage.Right + far, stage.Bottom), (stage.Right + far, stage.Top), (stage.Right, stage.Top));
        }
        else
        {
            Side(list, (stage.Right, stage.Top), (stage.Right, stage.Top + far), (stage.Left, stage.Top + far), (stage.Left, stage.Top));
            Side(list, (stage.Left, stage.Bottom), (stage.Left, stage.Bottom - far), (stage.Right, stage.Bottom - far), (stage.Right, stage.Bottom));
        }
    }

    /// <summary>Corners from beside the stage outwards and back.</summary>
    private static void Side(DrawList list, (float X, float Y) a, (float X, float Y) b, (float X, float Y) c, (float X, float Y) d) =>
        list.Quad(
            list.Corner(a.X, a.Y, 0, 0, uint.MaxValue),
            list.Corner(b.X, b.Y, 1, 0, uint.MaxValue),
            list.Corner(c.X, c.Y, 1, 1, uint.MaxValue),
            list.Corner(d.X, d.Y, 0, 1, uint.MaxValue));

    /// <summary>Its left edge lies against the stage.</summary>
    private sealed class Sky(float width, float height) : Picture("surround", width, height)
    {
        private static readonly SKColor Near = new(0xFF0E0A2B), Far = new(0xFF231A57);

        public override void Paint(SKCanvas canvas)
        {
            var all = SKRect.Create(Width, Height);
            using var paint = new SKPaint { IsAntialias = true };
            using (paint.Shader = SKShader.CreateLinearGradient(default, new(700, 0), [Near, Far], SKShaderTileMode.Clamp))
                canvas.DrawRect(all, paint);
            paint.Shader = null;
            var chance = new Random(7);
            for (var i = 0; i < Width * Height / 24000; i++)
            {
                paint.Color = SKColors.White.WithAlpha((byte)chance.Next(20, 90));
                canvas.DrawCircle(chance.NextSingle() * Width, chance.NextSingle() * Height, 1 + 2.5f * chance.NextSingle(), paint);
            }
            paint.Color = new(0x30FFFFFF);
            canvas.DrawRect(0, 0, 3, Height, paint);
        }
    }
}
