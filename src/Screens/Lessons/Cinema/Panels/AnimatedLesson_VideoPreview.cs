/*
 * Gives one poster its opacity, scale and depth for each of its three states. The Setup methods
 * set a state at once through Set, the others glide to it through Animate, and the tweens kept in
 * the two fields let Set break off a glide.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>A lesson's poster in the row: chosen, waiting beside the chosen one, or out of sight.</summary>
public sealed class AnimatedLesson_VideoPreview : Behaviour
{
    private const float Seconds = 0.1f, SideAlpha = 0.5f, SideScale = 0.8f;

    public Panel? scrollViewPanel;
    public Panel panel;
    public int originalDepth, showDepth;
    public Sprite previewSprite;

    private Tween? tweenAlpha, tweenScale;

    [NotCopied] public string VideoName { get; set; } = "";

    [NotCopied] public string AnimationScene { get; set; } = "";

    public void SetScrollViewPanel(Panel row) => scrollViewPanel = row;

    public void SetPreviewSprite(Picture? poster) => previewSprite.Picture = poster;

    public void SetupFullyShow() => Set(1, 1, showDepth);

    public void SetupPartiallyShow() => Set(SideAlpha, SideScale, originalDepth);

    public void SetupFullyHide() => Set(0, 0, originalDepth);

    public void FullyShow()
    {
        // Slides the row along x only, until this poster stands at zero there.
        scrollViewPanel.Bring(Object, Vector3.Zero, Vector3.UnitX);
        Animate(1, 1, showDepth);
    }

    public void PartiallyShow() => Animate(SideAlpha, SideScale, originalDepth);

    public void FullyHide() => Animate(0, 0, originalDepth);

    private void Set(float alpha, float scale, int depth)
    {
        // A tween still running would overwrite the values set below.
        tweenAlpha?.Stop();
        tweenScale?.Stop();
        (Object.Alpha, Object.LocalScale, panel.Depth) = (alpha, new(scale), depth);
    }

    /// <summary>
    /// The depth changes at once, while opacity and scale take Seconds.
    /// </summary>
    private void Animate(float alpha, float scale, int depth) =>
        (tweenAlpha, tweenScale, panel.Depth) = (Object.FadeTo(alpha, Seconds), Object.ScaleTo(scale, Seconds), depth);
}
