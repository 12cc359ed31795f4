using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using Tolvik.Engine;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Tolvik.Desktop;

/// <summary>
/// Draws the game into the window, but only what is new. Once nothing moves, everything is drawn at its sharpest and that
/// picture kept. It is shown again from time to time, for the window may have been covered.
/// </summary>
internal sealed class ScreenKeeper(GraphicsDevice device, Speaker speaker) : IDisposable
{
    /// <summary>Still frames after which a picture is worth keeping.</summary>
    private const int Settled = 15;

    /// <summary>Still frames between two showings of the kept picture. A window that was damaged mostly says so, and gets it at once.</summary>
    private const int ShownAgain = 180;

    /// <summary>Still frames after which nobody minds a short stop.</summary>
    private const int Quiet = 120;

    /// <summary>Smooth edges cost a graphics card nothing, but a processor that stands in for one most of its time.</summary>
    private readonly int samples = HasGraphicsCard ? Renderer.SmoothEdges : 0;

    private readonly Renderer renderer = new(device);
    private readonly SpriteBatch copier = new(device);
    private readonly SpareMemory memory = new();
    private DrawList current = new(), last = new();
    private StageView view;
    private RenderTarget2D? kept;
    private string scene = "";
    private int still, inScene;

    private static bool HasGraphicsCard =>
        GraphicsAdapter.DefaultAdapter.Description is var card
        && !card.Contains("llvmpipe") && !card.Contains("softpipe") && !card.Contains("SwiftShader") && !card.Contains("GDI") && !card.Contains("Basic Render");

    /// <summary>Takes the game's present look. False when the window already shows it.</summary>
    public bool HasNews(RunningGame game, StageView newView, bool exposed)
    {
        (current, last) = (last, current);
        game.Draw(current);
        TidyAfterChangeOfScene();
        if (newView != view || !current.SameAs(last))
        {
            (view, still) = (newView, 0);
            return true;
        }
        if (++still == Quiet)
            memory.GiveBack(afterScene: false);
        return exposed || still % ShownAgain == Settled;
    }

    public void Draw()
    {
        if (still < Settled && samples == 0)
        {
            renderer.Draw(current, view);
            return;
        }
        if (still <= Settled)
            Keep();
        copier.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.PointClamp);
        copier.Draw(kept, Microsoft.Xna.Framework.Vector2.Zero, XnaColor.White);
        copier.End();
    }

    /// <summary>A picture of the game as it looks now, with so many pixels for each interface unit.</summary>
    public Picture Take(RunningGame game, int sharpness)
    {
        var list = new DrawList();
        game.Draw(list);
        var (width, height) = ((int)game.StageSize.X * sharpness, (int)game.StageSize.Y * sharpness);
        using var target = new RenderTarget2D(device, width, height, false, SurfaceFormat.Color, DepthFormat.None, samples, RenderTargetUsage.DiscardContents);
        device.SetRenderTarget(target);
        renderer.Draw(list, new(game.StageSize, width, height), exact: true);
        device.SetRenderTarget(null);
        var pixels = new byte[width * height * 4];
        target.GetData(pixels);
        return new TakenPicture(SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque), pixels));
    }

    /// <summary>
    /// Frees what the last scene has left behind. That can't wait for a still screen, for some scenes never stand still.
    /// </summary>
    private void TidyAfterChangeOfScene()
    {
        renderer.Textures.IsNewScene = SceneLoader.ActiveName != scene;
        if (renderer.Textures.IsNewScene)
            // The first scene has none before it to tidy up after.
            (scene, inScene) = (SceneLoader.ActiveName, scene == "" ? 2 : 0);
        // In its second frame the new scene has been drawn once, and nothing has begun yet that a short stop could disturb.
        if (++inScene != 2)
            return;
        renderer.Textures.ForgetUnseen();
        speaker.ForgetUnheard();
        memory.GiveBack(afterScene: true);
    }

    private void Keep()
    {
        if (kept == null || kept.Width != view.Width || kept.Height != view.Height)
        {
            kept?.Dispose();
            kept = new(device, view.Width, view.Height, false, SurfaceFormat.Color, DepthFormat.None, samples, RenderTargetUsage.DiscardContents);
        }
        device.SetRenderTarget(kept);
        renderer.Draw(current, view, exact: still == Settled);
        device.SetRenderTarget(null);
    }

    public void Dispose()
    {
        kept?.Dispose();
        copier.Dispose();
        renderer.Dispose();
    }
}

internal sealed class TakenPicture(SKImage image) : Picture("screen", image.Width, image.Height)
{
    public override float SharpestScale => 1;

    public override void Paint(SKCanvas canvas) => canvas.DrawImage(image, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
}
