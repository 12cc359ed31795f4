using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>Starts the chosen lesson. It sounds, and its icon sinks, as on all buttons.</summary>
public sealed class AnimatedLesson_PlayButton : Behaviour
{
    public ScaleTween tweenScale;
    public BoxCollider clickCollider;
    public Action? OnClickEvent;

    public void Initialize() => (Object.Active, Object.LocalScale) = (false, Vector3.Zero);

    public void Show() => tweenScale.GrowIn();

    public void Hide() => tweenScale.ShrinkAway();

    public void EnableButton() => clickCollider.Enabled = true;

    public void DisableButton() => clickCollider.Enabled = false;

    /// <summary>On its way out it prints no second ticket, and none for a panel that closes.</summary>
    public void Click()
    {
        if (!tweenScale.Backward)
            OnClickEvent?.Invoke();
    }
}
