using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Animals for whom a carpet is laid, and who walk in on it for each question.</summary>
public abstract class AnimalPair : Pair
{
    private const float BeforeCarpet = 0.1f;

    public SceneObject walkers;

    public override bool AreZivoreros => false;

    public override void WaitOffStage()
    {
        base.WaitOffStage();
        walkers.LocalPosition = new(-OffStage, 0, 0);
    }

    protected override void Leave(float seconds)
    {
        guide.Alpha = 0;
        walkers.MoveTo(OffStage, 0, seconds * 2, Ease.In);
    }

    /// <summary>Runs when they have arrived, and shows how they differ.</summary>
    protected abstract IEnumerator<Wait> Grow();

    protected override IEnumerator<Wait> Enter()
    {
        yield return BeforeCarpet;
        WaitOffStage();
        yield return LayCarpet();
        yield return walkers.MoveTo(0, 0, WalkTime, Ease.Out);
        yield return Wait.For(Grow());
    }
}
