using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The buttons of a multiplayer menu, which fly in one after the other. While something moves, nothing else begins.</summary>
public sealed class MultiplayerMenu : Behaviour
{
    private const float Settling = 1, BetweenButtons = 0.1f;

    public PositionTween[] buttons;
    public AudioSource sounds;

    /// <summary>Opens the view, and closes it before the menu is left. A menu that comes and goes behind a curtain has none.</summary>
    public ScaleTween? circle;

    [NotCopied] public bool isAnimating = true;

    /// <summary>The steps run under the lock; while it is held, they are dropped.</summary>
    public void Locked(IEnumerator<Wait> steps)
    {
        if (isAnimating)
            return;
        isAnimating = true;
        StartRoutine(Holding());

        IEnumerator<Wait> Holding()
        {
            yield return Wait.For(steps);
            isAnimating = false;
        }
    }

    public void Play(string sound) => sounds.PlayOneShot(Resources.Sound(sound));

    protected override void Start()
    {
        foreach (var button in buttons)
            button.Reset();
        StartRoutine(RunOpening());
    }

    private IEnumerator<Wait> RunOpening()
    {
        yield return Settling;
        circle?.Forward();
        foreach (var button in buttons)
        {
            button.Forward();
            yield return BetweenButtons;
        }
        yield return buttons[0].Duration;
        isAnimating = false;
    }
}
