using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>
/// The keeper in the oldest builds. The longer a question lasts, the more restless he is; after four minutes he says so and
/// brings out the hint's button. A poke startles him.
/// </summary>
public sealed class P17_GodBehaviorManager : Behaviour, IPressed
{
    public const int Idle = 0, Intermission = 1, HintCheckpoint = 2, Answered = 3, Poked = 4;

    private const float Tween = 0.2f;

    /// <summary>What he does for each number of <see cref="SwitchAnim"/>.</summary>
    private static readonly string[] States = [Hero.Waiting, "Intermission", "HintCheckpoint", Hero.Pondering, "Poked"];

    public P17_GameManager game;
    public Animator figure;
    public SceneObject HintButton, ChatBox;
    public Label words;
    public string[] Dialog = ["This one is tricky!", "Tap the lamp for a hint."];
    public AudioClip? pokeSound;
    public float IntermissionTimer = 120, ShowHintCheckpointTimer = 240;

    /// <summary>Seconds of thinking about this question.</summary>
    [NotCopied] public float Timer;

    /// <summary>He has calmed down, and stays so until he has offered the hint.</summary>
    [NotCopied] public bool returntoDefault;

    private int switchAnim, LastAnimID;
    private Routine? asking;

    [NotCopied]
    public int SwitchAnim
    {
        get => switchAnim;
        private set
        {
            if (switchAnim != value)
                figure.Play(States[value]);
            switchAnim = value;
        }
    }

    public void OnPress(bool isPressed)
    {
        if (isPressed && GameClock.Scale > 0)
            AnnoyPoking();
    }

    public void AnnoyPoking()
    {
        if (SwitchAnim != Poked)
            LastAnimID = SwitchAnim;
        SwitchAnim = Poked;
        game.PlaySound(pokeSound);
    }

    public void ResetAnimID() => SwitchAnim = LastAnimID;

    public void ReturnDefaultState() => (SwitchAnim, returntoDefault) = (Idle, true);

    public void ShowHintButton()
    {
        if (asking is not { Running: true })
            asking = StartRoutine(AskQuestion());
    }

    public void OnAnswered() => (Timer, SwitchAnim) = (0, Answered);

    protected override void Update()
    {
        if (!game.IsOpen)
            return;
        Timer += GameClock.FrameTime;
        if (Timer >= ShowHintCheckpointTimer)
            SwitchAnim = HintCheckpoint;
        else if (Timer >= IntermissionTimer && !returntoDefault)
            SwitchAnim = Intermission;
        else if (SwitchAnim == Answered)
            SwitchAnim = Idle;
    }

    private IEnumerator<Wait> AskQuestion()
    {
        yield return Say(Dialog[0], 2);
        yield return Hush(0.4f);
        yield return Say(Dialog[1], 1);
        HintButton.Show();
        HintButton.LocalScale = default;
        HintButton.ScaleTo(1, Tween, Ease.In);
        game.PlaySound("hint");
        yield return 3;
        yield return Hush(0.3f);
        ChatBox.Hide();
        (SwitchAnim, returntoDefault, Timer) = (Idle, false, 0);
    }

    private float Say(string line, float seconds)
    {
        ChatBox.Show();
        words.ShowTerm(line);
        ChatBox.ScaleTo(1, Tween, Ease.In);
        return seconds;
    }

    private float Hush(float seconds)
    {
        ChatBox.ScaleTo(0, Tween, Ease.Out);
        return seconds;
    }
}
