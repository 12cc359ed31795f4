using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>Keeps pictures of a game as a player sees it, drawn as in the window, but without one. One at a time.</summary>
public sealed class Snapshots : IDisposable
{
    private readonly Game unseen;
    private readonly GraphicsDeviceManager graphics;
    private readonly Renderer renderer;
    private readonly DrawList list = new();

    public Snapshots()
    {
        // Elsewhere the window simply stays hidden.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") is null)
            Sdl.SetHint("SDL_VIDEODRIVER", "offscreen");
        unseen = new();
        graphics = new(unseen) { GraphicsProfile = GraphicsProfile.HiDef, PreferredDepthStencilFormat = DepthFormat.None };
        ((IGraphicsDeviceManager)graphics).CreateDevice();
        renderer = new(Device);
    }

    internal GraphicsDevice Device => graphics.GraphicsDevice;

    /// <summary>The game's present look as a PNG file. The stage fills the picture as it would fill a window of that size.</summary>
    public void Save(RunningGame game, string file, int width, int height)
    {
        using var picture = Take(game, width, height);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public SKBitmap Take(RunningGame game, int width, int height)
    {
        game.Draw(list);
        return Take(list, new(game.StageSize, width, height));
    }

    internal SKBitmap Take(DrawList drawn, StageView view)
    {
        using var target = new RenderTarget2D(Device, view.Width, view.Height, false, SurfaceFormat.Color, DepthFormat.None, Renderer.SmoothEdges, RenderTargetUsage.DiscardContents);
        Device.SetRenderTarget(target);
        renderer.Draw(drawn, view, exact: true);
        Device.SetRenderTarget(null);
        var pixels = new byte[view.Width * view.Height * 4];
        target.GetData(pixels);
        var picture = new SKBitmap(view.Width, view.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        return picture;
    }

    public void Dispose()
    {
        renderer.Dispose();
        graphics.Dispose();
        unseen.Dispose();
    }
}
