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
/// The button that hands an answer in. It looks at its game in every frame, so no game switches it. A curious tap on a quiet one
/// costs nothing: it shakes, and the hand shows what to touch. Whoever taps again a second later means it, for nothing may be the
/// right answer, and the game's rules say what it counts.
/// </summary>
public sealed class GoButton : Behaviour, IAsksBack
{
    /// <summary>How much is left of the word while it takes no tap.</summary>
    internal const float Dull = 0.4f;

    public IAsks game;
    public Action submit;
    public Func<bool> isOpen;

    /// <summary>Null where only a touch on a <see cref="choice"/> makes an answer.</summary>
    public Func<bool>? hasAnswer;

    /// <summary>
    /// What sets an answer that stands there from the start, and first the place where it stands. A touch on any of them makes it the
    /// child's own.
    /// </summary>
    public SceneObject[] choice = [];

    private GoState? shown;

    /// <summary>The question that was touched, and the one that asked back, by their numbers.</summary>
    private int? touched, askedBack;
    private float askedBackAt;

    [NotCopied] public bool HasAskedBack { get; private set; }

    public GoState State => !isOpen() ? GoState.Closed
        : touched == game.TimesAsked || hasAnswer?.Invoke() == true ? GoState.Ready : GoState.Quiet;

    /// <summary>After a curious tap: the choice that stands there may be touched too. Else null.</summary>
    internal Gesture? Pointing => State == GoState.Quiet && askedBack == game.TimesAsked && choice.Length > 0 ? Gesture.Tap(choice[0]) : null;

    public void Tap()
    {
        var isQuiet = State == GoState.Quiet;
        if (isQuiet && askedBack != game.TimesAsked)
            (askedBack, askedBackAt) = (game.TimesAsked, GameClock.Time);
        HasAskedBack = isQuiet && GameClock.Time - askedBackAt < IAsksBack.Seconds;
        if (!HasAskedBack)
            submit();
        // Many a game takes no empty answer.
        if (!isQuiet || State != GoState.Quiet)
            return;
        Object.Get<Animator>().Play("NotYet", 0);
        Finder.First<RandomTScaleScript>()?.ShowHandNow();
    }

    /// <summary>The next part of a question is asked: what was touched before doesn't answer it.</summary>
    public void BeginAnew() => touched = askedBack = null;

    // Its animator starts anew when it is shown again.
    protected override void OnEnabled() => shown = null;

    protected override void Update()
    {
        if (game.IsOpen && (Pointer.Pressed() || Pointer.Wheel != 0) && Pointer.Over is { } area && Array.Exists(choice, area.Object.IsPartOf))
            touched = game.TimesAsked;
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
