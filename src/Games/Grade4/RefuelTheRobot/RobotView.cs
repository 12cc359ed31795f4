using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The broken robot. The view goes close up to a hatch in its chest, and back when all is done.</summary>
public sealed class RobotView : Behaviour
{
    /// <summary>A hatch is so much smaller than the stage.</summary>
    public const float Near = 10;

    public const string Broken = "Broken", Alive = "Alive", Shaking = "Shake", Still = "Still";

    /// <summary>Holds the robot with its hatches.</summary>
    public SceneObject gameParentPanel;
    public Animator robotAnimator, vibratingGamePanel;
    public SceneObject brokeDownParticle;

    public void ZoomTo(Hatch hatch, float seconds)
    {
        var place = hatch.Object.LocalPosition;
        gameParentPanel.ScaleTo(Near, seconds, Ease.InOut);
        gameParentPanel.MoveTo(-place.X * Near, -place.Y * Near, seconds, Ease.InOut);
    }

    public void ZoomOut(float seconds)
    {
        gameParentPanel.ScaleTo(1, seconds);
        gameParentPanel.MoveTo(0, 0, seconds);
    }

    public void Reset()
    {
        ZoomOut(0);
        robotAnimator.Play(Broken, 0);
        vibratingGamePanel.Play(Still);
        brokeDownParticle.Hide();
    }
}

/// <summary>A compartment behind a shutter that slides down. What is in it is hidden while it is shut.</summary>
public sealed class Hatch : Behaviour
{
    private const float Slide = -1940;

    public SceneObject inside, cover;

    public void Open(float seconds)
    {
        Feel.Hear(Resources.Sound("door"));
        inside.Show();
        cover.MoveTo(0, Slide, seconds, Ease.BounceOut);
    }

    public Tween Close(float seconds, Func<float, float> ease)
    {
        Feel.Hear(Resources.Sound("door-close"));
        return cover.MoveTo(0, 0, seconds, ease);
    }

    public void Shut()
    {
        cover.MoveTo(0, 0, 0);
        inside.Hide();
    }
}
