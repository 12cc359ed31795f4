using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// Reads a task aloud for a child who can't read yet: when a question opens, when the task changes, and whenever its button is
/// tapped. Unasked, it lets other voices finish first.
/// </summary>
public sealed class SpokenTask : Behaviour
{
    /// <summary>Longer than the gaps between the words of a number sentence.</summary>
    private const float Breath = 0.5f;

    public Label label;
    public Narrator narrator;

    /// <summary>For a task that is put together, its lines and numbers: <c>() => ["Count to", $"{n}"]</c>. Else the label's term is said.</summary>
    public Func<string[]>? says;

    /// <summary>For a game that reads its task itself. The button calls this, and nothing else is said.</summary>
    public Action? repeat;

    /// <summary>When the button answers, for a game where that isn't just while a question is open.</summary>
    public Func<bool>? mayRepeat;

    private (int Question, string Text) said;
    private Routine? speech;
    private float quiet;

    private IAsks? Game => field ??= Finder.First<IAsks>();

    /// <summary>Called by the button.</summary>
    public void SayAgain()
    {
        if (!(mayRepeat?.Invoke() ?? Game is { IsOpen: true }))
            return;
        if (repeat is null)
            Say();
        else
            repeat();
    }

    protected override void Start()
    {
        if (says is null && repeat is null && label.Term is { Length: > 0 } term)
            Narrator.Knows(term);
    }

    protected override void Update()
    {
        quiet = narrator.IsAnybodySpeaking ? 0 : quiet + GameClock.FrameTime;
        if (Game is not { IsOpen: true } game)
            narrator.Hush(speech);
        else if (repeat is null && !game.IsTutorial && quiet >= Breath && GameClock.Scale > 0 && said != (game.TimesAsked, label.Text))
            Say();
    }

    protected override void OnDisabled() => narrator.Hush(speech);

    private void Say()
    {
        said = (Game!.TimesAsked, label.Text);
        speech = narrator.Say(says?.Invoke() ?? (label.Term is { } term ? [term] : []));
    }
}
