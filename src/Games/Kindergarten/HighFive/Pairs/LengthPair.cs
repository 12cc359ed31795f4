using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>A dog above a cat, whose bodies stretch.</summary>
public sealed class LengthPair : AnimalPair
{
    public const float Tails = -405, Scale = 0.78f;
    private const float Unstretched = 200, Nose = 112, BeforeStretch = 0.25f, BetweenBarks = 0.3f;
    private const int Barks = 3;

    public SceneObject[] animals = [], fronts = [];
    public Sprite[] bodies = [];
    public int longest = Lineup.LongestLong;

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Lengths(greater, level, random, longest);

    public override void Pose(float part)
    {
        for (var side = 0; side < 2; side++)
        {
            bodies[side].Width = (int)float.Lerp(Unstretched, Lineup[side].Amount, part);
            fronts[side].LocalPosition = new(bodies[side].Width, 0, 0);
            Place(side, part * (1 - guide.Alpha));
        }
        guide.At(Tails + (Lineup.Less.Amount + Nose) * Scale, guide.Object.Y);
    }

    public override IEnumerator<Wait> Replay()
    {
        yield return Differ();
        yield return Moment;
    }

    public override IEnumerator<Wait> Answer(int chosen, bool isRight)
    {
        if (!isRight)
        {
            yield return Moment;
            yield return Wait.For(base.Answer(chosen, isRight));
            yield break;
        }
        Character(chosen).Answer(isRight);
        var isDog = chosen == 0;
        for (var i = 0; i < (isDog ? Barks : 1); i++)
        {
            Play(isDog ? "dog-bark" : "cat-miaow");
            yield return isDog ? BetweenBarks : Moment;
        }
    }

    protected override IEnumerator<Wait> Grow()
    {
        yield return BeforeStretch;
        yield return Differ();
    }

    /// <summary>They line up tail to tail.</summary>
    protected override void Explain(float part)
    {
        base.Explain(part);
        Place(0, 1 - part);
        Place(1, 1 - part);
    }

    private void Place(int side, float ahead) =>
        animals[side].X = Tails + Lineup[side].Guise * Scale * ahead;
}
