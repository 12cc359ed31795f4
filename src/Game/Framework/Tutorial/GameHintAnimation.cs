using Tolvik.Engine;
using static Tolvik.Game.Framework.GameInstructionAnimation;

namespace Tolvik.Game.Framework;

/// <summary>The hint that a game's hint button opens and its own button closes.</summary>
public sealed class GameHintAnimation : Behaviour
{
    public SceneObject animationObject;
    public Button closeButton;

    [NotCopied] public bool callonce;
    [NotCopied] public Animator? hintAnimator;

    [NotCopied] public bool IsShown { get; private set; }

    public void OnStart() => callonce = false;

    public void OpenHint()
    {
        // Two fingers press pause, too: the card would lie over the pause menu and never close.
        if (GameClock.Scale == 0)
            return;
        IsShown = true;
        closeButton.Clicked.Remove(CloseHint);
        closeButton.Clicked.Add(CloseHint);
        var animator = FindAnimator();
        if (animationObject.Active)
            animator?.Set(Loop, true);
        animationObject.Show();
        animator?.Play(Appear, 0);
    }

    public void CloseHint()
    {
        IsShown = false;
        var animator = FindAnimator();
        animator?.Play(Disappear, 0);
        animator?.Set(Loop, true);
        After(0.25f, OnHintClosed);
    }

    public void OnHintClosed()
    {
        UiManager_Tolvik.Instance?.ShowHintButtonOne();
        UiManager_Tolvik.Instance?.HideHintButtonTwo();
    }

    protected override void Update() => callonce |= hintAnimator?.Current.Name == Disappear;

    private Animator? FindAnimator() => hintAnimator ??= Object.FindInChildren<Animator>(hiddenToo: true);
}
