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
/// The button that hands an answer in. It looks at its game in every frame, so no game switches it. A tap without an answer
/// costs nothing: the button shakes, and the hand shows what to touch. One that comes a second after the last, with no other touch
/// between them, is handed in, since "nothing" may be the right answer.
/// </summary>
public sealed class GoButton : Behaviour, IAsksBack
{
    /// <summary>How much is left of the word while it takes no tap.</summary>
    internal const float Dull = 0.4f;

    public IAsks game;
    public Action submit;
    public Func<bool> isOpen;

    /// <summary>Whether the child has given an answer. Null where only a touch on a <see cref="choice"/> gives one.</summary>
    public Func<bool>? hasAnswer;

    /// <summary>
    /// For a game that shows a choice from the start: the place where the choice stands, then the controls that change it. The choice
    /// is the child's answer once one of them was touched in this question.
    /// </summary>
    public SceneObject[] choice = [];

    /// <summary>Takes the answer back; null in a scene without a reset button.</summary>
    public Func<SceneObject?> reset;

    private GoState? shown;

    /// <summary>The numbers of the last question in which a choice was touched, anything but GO was, and a tap was refused.</summary>
    private int? touched, stirred, askedBack;
    private float askedBackAt;

    [NotCopied] public bool HasAskedBack { get; private set; }

    /// <summary>The child has given an answer to this question, or touched the choice that stood there.</summary>
    public bool IsAnswered => touched == game.TimesAsked || !IsLeftOver && hasAnswer?.Invoke() == true;

    /// <summary>After a mistake in the tutorial the same answer may still stand there. It waits for a touch.</summary>
    private bool IsLeftOver => game is { IsTutorial: true, TimesAsked: > 1 } && stirred != game.TimesAsked;

    public GoState State => !isOpen() ? GoState.Closed : IsAnswered ? GoState.Ready : GoState.Quiet;

    /// <summary>The reset button, where it can be tapped now.</summary>
    internal IEnumerable<SceneObject> TakesBack => reset() is { ActiveInHierarchy: true, WorldScale.X: > 0 } shown ? [shown] : [];

    /// <summary>After a refused tap: shows that the choice can be touched as it stands. Else null.</summary>
    internal Gesture? Pointing =>
        State == GoState.Quiet && askedBack == game.TimesAsked && Touchable is [var first, ..] ? Gesture.Tap(first) : null;

    /// <summary>A choice that was wrong may be a disabled button until it is changed.</summary>
    private SceneObject[] Touchable => Array.FindAll(choice, static part => part.Find<Button>() is not { Enabled: false });

    public void Tap()
    {
        var isQuiet = State == GoState.Quiet;
        HasAskedBack = isQuiet && (askedBack != game.TimesAsked || GameClock.Time - askedBackAt < IAsksBack.Seconds);
        if (HasAskedBack)
            (askedBack, askedBackAt) = (game.TimesAsked, GameClock.Time);
        else
            submit();
        // Still quiet: the tap was refused, here or by the game.
        if (!isQuiet || State != GoState.Quiet)
            return;
        Object.Get<Animator>().Play("NotYet", 0);
        RandomTScaleScript.ShowHandNow();
    }

    /// <summary>For a question with several parts: what was touched before doesn't answer the next part.</summary>
    public void BeginAnew() => touched = askedBack = null;

    // Its animator starts anew when it is shown again.
    protected override void OnEnabled() => shown = null;

    protected override void Update()
    {
        if (!Pointer.Pressed() && Pointer.Wheel == 0 || Pointer.Over is not { } area)
            return;
        // The touch itself may have closed the question for a moment.
        if (game.IsUnanswered && !area.Object.IsPartOf(Object))
            // Who goes on with an answer that isn't whole is asked back anew.
            (stirred, askedBackAt) = (game.TimesAsked, float.PositiveInfinity);
        if (game.IsOpen && Array.Exists(Touchable, area.Object.IsPartOf))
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
