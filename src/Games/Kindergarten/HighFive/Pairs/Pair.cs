using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The two who are compared, with their things, on the stage or as a copy on a card. Its origin is the floor.</summary>
public abstract class Pair : Behaviour
{
    protected const float OffStage = 1100, Moment = 1, StretchTime = 0.7f, WalkTime = 0.4f;
    private const float WhyTime = 0.5f, BetweenWaves = 0.1f, CarpetTime = 0.7f;

    /// <summary>The raised hands of all its characters, first and second in turn.</summary>
    public HighFive_Target[] cast = [];

    /// <summary>A sight line that shows the difference after the answer.</summary>
    public Widget guide;

    /// <summary>Rolled out for each question, where the pair has an entrance.</summary>
    public Sprite[] carpets = [];

    [NotCopied] public Lineup Lineup { get; private set; } = new(0, new(1), new(1));

    /// <summary>The raised hands of this question's first and second character.</summary>
    public virtual HighFive_Target[] Targets => cast;

    public virtual bool AreZivoreros => true;

    /// <summary>-1 for the first, who stands on the left.</summary>
    public static int Sign(int side) => side * 2 - 1;

    public abstract Lineup Draw(int greater, int level, Random random);

    /// <summary>From 0, where the two are alike, to 1, where they differ as the lineup says.</summary>
    public abstract void Pose(float part);

    /// <summary>The two stand alike, and nothing tells the answer yet.</summary>
    public virtual void SetUp(Lineup lineup)
    {
        Lineup = lineup;
        foreach (var target in cast)
            target.tick.Hide();
        Explain(0);
        Pose(0);
    }

    /// <summary>What has an entrance waits for it.</summary>
    public virtual void WaitOffStage() => Unroll(0);

    /// <summary>Clears the last question away, if one was answered.</summary>
    public void StepBack(float seconds)
    {
        if (guide.Alpha == 0)
            return;
        Object.Count(1, 0, seconds, Unroll);
        Leave(seconds);
    }

    /// <summary>The two come and show their difference; then they wave.</summary>
    public IEnumerator<Wait> ComeOn()
    {
        yield return Wait.For(Enter());
        Targets[0].Wave();
        yield return BetweenWaves;
        Targets[1].Wave();
    }

    /// <summary>The difference alone, for the answer panel.</summary>
    public virtual IEnumerator<Wait> Replay()
    {
        Differ();
        yield return Moment;
    }

    public void HighFive(int side)
    {
        Targets[1 - side].Rest();
        Targets[side].halo.Hide();
        Targets[side].Clap();
    }

    public void ShowWhy() => Object.Count(0, 1, WhyTime, Explain, Ease.InOut);

    public virtual IEnumerator<Wait> Answer(int chosen, bool isRight)
    {
        foreach (var target in Targets)
            target.parent.Answer(isRight);
        if (isRight)
            Play(chosen == 0 ? "zivorero-yay" : "zivorero-whee");
        yield return Moment;
    }

    protected static void Play(string sound) => Feel.Hear(sound);

    protected abstract IEnumerator<Wait> Enter();

    protected virtual void Leave(float seconds) => Object.Count(1, 0, seconds, part =>
    {
        Explain(part);
        Pose(part);
    });

    protected Tween LayCarpet()
    {
        Play("whoosh");
        return Object.Count(0, 1, CarpetTime, Unroll, Ease.Out);
    }

    /// <summary>From 0 to 1, what makes the difference plain to anybody.</summary>
    protected virtual void Explain(float part) => guide.Alpha = part;

    protected virtual Tween Differ()
    {
        Play("stretch");
        return Object.Count(0, 1, StretchTime, Pose, Ease.Out);
    }

    protected Hero Character(int side) => Targets[side].parent;

    private void Unroll(float part)
    {
        foreach (var carpet in carpets)
            carpet.FillAmount = part;
    }
}
