using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A window of a larger screen: it plays its tweens whenever it is shown and tells when it was closed.</summary>
public sealed class IndividualWindow : Behaviour
{
    public Tween[] arrayTweener = [];
    [NotCopied] public Tween? mTweener;
    [NotCopied] public Action? onWindowClosed;

    protected override void OnCreated() => mTweener = Object.Find<Tween>();

    protected override void OnEnabled() => OpenWindow();

    public void OpenWindow()
    {
        Object.Show();
        mTweener?.Restart();
        foreach (var tween in arrayTweener)
            tween.Restart();
    }

    public void CloseWindow()
    {
        Object.Hide();
        onWindowClosed?.Invoke();
    }

    public bool IsWindowOpened() => Object.ActiveInHierarchy;
}
