using Tolvik.Engine;

namespace Tolvik.Game.Framework;

public enum GoState
{
    /// <summary>Grey and dull: it takes no tap.</summary>
    Closed,

    /// <summary>Grey: there is no answer yet.</summary>
    Quiet,

    /// <summary>Green and pulsing.</summary>
    Ready,
}

/// <summary>
/// The button that hands an answer in. It looks at its game in every frame, so no game switches it. A first tap without
/// an answer costs nothing: the button shakes, and the hand shows what to touch. A second tap in the same question is
/// handed in, since "nothing" may be the right answer.
/// </summary>
public sealed class GoButton : Behaviour, IAsksBack
{
    /// <summary>How much is left of the word while it takes no tap.</summary>
    internal const float Dull = 0.4f;

    public IAsks game;
    public Action submit;
    public Func<bool> isOpen;

    /// <summary>
    /// Whether the child has given an answer. Null in a game that shows a choice from the start: there anything that
    /// the child touches will do.
    /// </summary>
    public Func<bool>? hasAnswer;

    private GoState? shown;

    /// <summary>The number of the last question in which a first tap was refused.</summary>
    private int? askedBack;
    private bool isTouched;

    [NotCopied] public bool HasAskedBack { get; private set; }

    public GoState State => !isOpen() ? GoState.Closed : hasAnswer?.Invoke() ?? isTouched ? GoState.Ready : GoState.Quiet;

    public void Tap()
    {
        HasAskedBack = State == GoState.Quiet && askedBack != game.TimesAsked;
        if (HasAskedBack)
            askedBack = game.TimesAsked;
        else
            submit();
        // Still quiet: the tap was refused, here or by the game.
        if (State != GoState.Quiet)
            return;
        Object.Get<Animator>().Play("NotYet", 0);
        Finder.First<RandomTScaleScript>()?.ShowHandNow();
    }

    // Its animator starts anew when it is shown again.
    protected override void OnEnabled() => shown = null;

    protected override void Update()
    {
        isTouched |= game.IsOpen && Pointer.Pressed() && Pointer.Over?.Object is { } thing && thing != Object && !thing.Has<SpokenTask>();
    }

    protected override void LateUpdate()
    {
        if (State is var state && state == shown)
            return;
        shown = state;
        var (button, look) = (Object.Get<Button>(), state == GoState.Ready ? Look.Go : Look.Grey);
        button.Use(look);
        button.Enabled = state != GoState.Closed;
        var word = button.Caption!.Get<Label>();
        word.Style = look.Letters(word.Style.Size);
        word.Object.Alpha = state == GoState.Closed ? Dull : 1;
        Object.Get<Animator>().Play(state == GoState.Ready ? "Ready" : "Idle");
    }
}
