using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Twins of one of three kinds, who walk in alike and grow apart.</summary>
public sealed class SizePair : AnimalPair
{
    public const int Biggest = 580;
    private const float Alike = 0.5f, HalfWidth = 165, Crown = 0.77f;

    public override HighFive_Target[] Targets => cast[(Lineup.Kind * 2)..(Lineup.Kind * 2 + 2)];

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Sizes(greater, level, random);

    public override void SetUp(Lineup lineup)
    {
        foreach (var (i, target) in cast.Index())
            target.parent.Object.Active = i / 2 == lineup.Kind;
        base.SetUp(lineup);
    }

    public override void Pose(float part)
    {
        for (var side = 0; side < 2; side++)
        {
            var size = float.Lerp(Alike, Lineup[side].Amount, part);
            Character(side).At(Sign(side) * HalfWidth, 0).Object.LocalScale = new(Sign(side) * size, size, 1);
        }
        guide.At(0, Lineup.Less.Amount * Biggest * Crown);
    }

    public override IEnumerator<Wait> Answer(int chosen, bool isRight)
    {
        yield return Moment;
        yield return Wait.For(base.Answer(chosen, isRight));
    }

    protected override IEnumerator<Wait> Grow() => Replay();
}
