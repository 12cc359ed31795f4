using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>The bar beside the grades. It is unseen until they are there.</summary>
public sealed class AnimatedLesson_ScrollBar : Behaviour
{
    private const float Seconds = 0.2f;

    public BoxCollider _collider;

    public void Show()
    {
        EnableScroll();
        Object.FadeTo(1, Seconds);
    }

    public void Hide()
    {
        DisableScroll();
        Object.FadeTo(0, Seconds);
    }

    public void EnableScroll() => _collider.Enabled = true;

    public void DisableScroll() => _collider.Enabled = false;

    protected override void OnCreated() => Object.Alpha = 0;
}
