using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>Starts the chosen lesson. It sounds, and its icon sinks, as on all buttons.</summary>
public sealed class AnimatedLesson_PlayButton : Behaviour
{
    public ScaleTween tweenScale;
    public Button button;
    public Action? OnClickEvent;

    public void Initialize() => (Object.Active, Object.LocalScale) = (false, Vector3.Zero);

    public void Show() => tweenScale.GrowIn();

    public void Hide() => tweenScale.ShrinkAway();

    public void EnableButton() => button.Enabled = true;

    public void DisableButton() => button.Enabled = false;

    /// <summary>Starts the lesson, unless the button is grey or already leaving. So a second tap prints no second ticket.</summary>
    public void Click()
    {
        if (button.Enabled && !tweenScale.Backward)
            OnClickEvent?.Invoke();
    }
}
