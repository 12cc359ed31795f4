using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Animals for whom a carpet is laid, and who walk in on it for each question.</summary>
public abstract class AnimalPair : Pair
{
    private const float BeforeCarpet = 0.1f, CarpetTime = 0.7f;

    public SceneObject walkers;
    public Sprite[] carpets = [];

    public override bool AreZivoreros => false;

    public void WaitOffStage()
    {
        walkers.LocalPosition = new(-OffStage, 0, 0);
        Unroll(0);
    }

    public override void StepBack(float seconds)
    {
        if (guide.Alpha == 0)
            return;
        guide.Alpha = 0;
        walkers.MoveTo(OffStage, 0, seconds * 2, Ease.In);
        Object.Count(1, 0, seconds, Unroll);
    }

    /// <summary>They have arrived.</summary>
    protected abstract IEnumerator<Wait> Grow();

    protected override IEnumerator<Wait> Enter()
    {
        yield return BeforeCarpet;
        WaitOffStage();
        Play("whoosh");
        yield return Object.Count(0, 1, CarpetTime, Unroll, Ease.Out);
        yield return walkers.MoveTo(0, 0, WalkTime, Ease.Out);
        yield return Wait.For(Grow());
    }

    private void Unroll(float part)
    {
        foreach (var carpet in carpets)
            carpet.FillAmount = part;
    }
}
