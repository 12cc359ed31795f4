using Microsoft.Xna.Framework.Graphics;
using Tolvik.Engine;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Tolvik.Desktop;

/// <summary>
/// Draws the game into the window, but only what is new. While nothing moves, the last picture is kept and shown from
/// time to time, for the window may have been covered; before that it is drawn once more with everything at its sharpest.
/// </summary>
internal sealed class ScreenKeeper(GraphicsDevice device) : IDisposable
{
    /// <summary>Still frames after which a picture is worth keeping.</summary>
    private const int Settled = 15;

    /// <summary>Still frames between two showings of the kept picture.</summary>
    private const int ShownAgain = 30;

    private readonly Renderer renderer = new(device);
    private readonly SpriteBatch copier = new(device);
    private DrawList current = new(), last = new();
    private StageView view;
    private RenderTarget2D? kept;
    private int still;

    /// <summary>Takes the game's present look. False when the window already shows it.</summary>
    public bool HasNews(RunningGame game, StageView newView, bool exposed)
    {
        (current, last) = (last, current);
        current.Clear();
        game.Draw(current);
        if (newView != view || !current.SameAs(last))
        {
            (view, still) = (newView, 0);
            return true;
        }
        still++;
        return exposed || still == Settled || still % ShownAgain == 0;
    }

    public void Draw()
    {
        if (still < Settled)
        {
            renderer.Draw(current, view);
            return;
        }
        if (still == Settled || kept == null)
            Keep();
        copier.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.PointClamp);
        copier.Draw(kept, Microsoft.Xna.Framework.Vector2.Zero, XnaColor.White);
        copier.End();
    }

    private void Keep()
    {
        if (kept == null || kept.Width != view.Width || kept.Height != view.Height)
        {
            kept?.Dispose();
            kept = new(device, view.Width, view.Height, false, SurfaceFormat.Color, DepthFormat.None,
                device.PresentationParameters.MultiSampleCount, RenderTargetUsage.DiscardContents);
        }
        device.SetRenderTarget(kept);
        renderer.Draw(current, view, exact: true);
        device.SetRenderTarget(null);
    }

    public void Dispose()
    {
        kept?.Dispose();
        copier.Dispose();
        renderer.Dispose();
    }
}
