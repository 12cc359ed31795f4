using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>The creature on one spot. Each question makes it anew, of any kind.</summary>
public sealed class TapAnimal : Behaviour, IPressed
{
    public const string JumpIn = "JumpIn", Happy = "Happy", Sad = "Sad", Cheering = "Cheer", Sorry = "Sorry", Leaving = "Leave";
    public const string Idle01 = "Idle01", Idle02 = "Idle02";

    public AnimalGame manager;
    public Sprite figure;

    /// <summary>Moves the body and its shadow.</summary>
    public Animator selfanim;

    /// <summary>Shown once it is counted.</summary>
    public SceneObject highlight;
    public CountBadge badge;

    /// <summary>After a mistake, around one that the child didn't count.</summary>
    public SceneObject missed;

    private bool idle, tempidle;
    private float timer, randtimer;

    [NotCopied] public Kind Kind { get; private set; }

    public bool IsCounted => highlight.Active;

    public void Enter(Kind kind)
    {
        (Kind, idle, tempidle, timer, randtimer) = (kind, true, false, 0, DrawRest());
        highlight.Hide();
        missed.Hide();
        Object.Show();
        Play(JumpIn, Mood.Happy);
    }

    public void OnPress(bool isDown)
    {
        if (isDown || IsCounted || !manager.IsOpen || GameClock.Scale == 0)
            return;
        (idle, tempidle, timer) = (false, true, 0);
        if (Kind != manager.Asked)
        {
            Play(Sad, Mood.Sad);
            manager.PlaySound("creature-sigh");
            return;
        }
        highlight.Show();
        Play(Happy, Mood.Cheering);
        manager.PlaySound($"{Kind}-glad".ToLowerInvariant());
        manager.PlaySound("count");
        manager.Count(this);
    }

    /// <summary>It cheers or is sad, and stays so until the next question.</summary>
    public void Answer(bool isRight)
    {
        idle = tempidle = false;
        missed.Active = !isRight && Kind == manager.Asked && !IsCounted;
        Play(isRight ? Cheering : Sorry, isRight ? Mood.Cheering : Mood.Sad);
    }

    public void Leave()
    {
        idle = tempidle = false;
        missed.Hide();
        selfanim.Play(Leaving);
    }

    public void Feel(Mood mood) => figure.Picture = CreatureArt.Of(Kind, mood);

    protected override void Update()
    {
        if (!idle && !tempidle || (timer += GameClock.FrameTime) < randtimer)
            return;
        timer = 0;
        if (tempidle)
        {
            (tempidle, idle) = (false, true);
            Feel(Mood.Happy);
            return;
        }
        Play(GameRandom.Pick([Idle01, Idle02]), Mood.Happy);
        randtimer = DrawRest();
    }

    private static float DrawRest() => GameRandom.Range(2f, 4f);

    private void Play(string state, Mood mood)
    {
        Feel(mood);
        selfanim.Play(state, 0);
    }
}
