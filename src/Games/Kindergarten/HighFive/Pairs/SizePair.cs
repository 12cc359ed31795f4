using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Twins of one of three kinds, who walk in alike and grow apart.</summary>
public sealed class SizePair : AnimalPair
{
    public const int Biggest = 760;
    private const float Alike = 0.4f, Crown = 0.77f;

    /// <summary>Half of the stage; from a character's middle to its raised hand, and its whole width, in parts of its height.</summary>
    private const float HalfStage = 505, Reach = 0.6f, Width = 0.87f;

    public override HighFive_Target[] Targets => cast[(Lineup.Kind * 2)..(Lineup.Kind * 2 + 2)];

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Sizes(greater, level, random);

    public override void SetUp(Lineup lineup)
    {
        foreach (var (i, target) in cast.Index())
            target.parent.Object.Active = i / 2 == lineup.Kind;
        base.SetUp(lineup);
    }

    /// <summary>Together they fill the stage, however they differ.</summary>
    public override void Pose(float part)
    {
        var full = 2 * HalfStage / (Width * Biggest * (Lineup.More.Amount + Lineup.Less.Amount));
        for (var side = 0; side < 2; side++)
        {
            var size = float.Lerp(Alike, full * Lineup[side].Amount, part);
            Character(side).At(Sign(side) * (HalfStage - Reach * Biggest * size), 0).Object.LocalScale = new(Sign(side) * size, size, 1);
        }
        guide.At(0, full * Lineup.Less.Amount * Biggest * Crown);
    }

    public override IEnumerator<Wait> Answer(int chosen, bool isRight)
    {
        yield return Moment;
        yield return Wait.For(base.Answer(chosen, isRight));
    }

    protected override IEnumerator<Wait> Grow() => Replay();
}
