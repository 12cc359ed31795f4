using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>A balance with two bags, one of stones and one of feathers. Below each stands its owner.</summary>
public sealed class WeightPair : Pair
{
    public const float Standing = 235;
    private const float Tilt = 10, TiltTime = 0.5f, DropTime = 0.4f, DropHeight = 1500;

    private static readonly float[] Rattles = [0.09f, 0.03f, 0.06f];

    public SceneObject scale;
    public Sprite beam;
    public SceneObject[] bags = [];
    public Sprite[] pans = [], contents = [];

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Weights(greater, level, random);

    public override void SetUp(Lineup lineup)
    {
        for (var side = 0; side < 2; side++)
        {
            bags[side].LocalScale = new(lineup[side].Guise);
            contents[side].Picture = side == lineup.Greater ? PropArt.Stones : PropArt.Feathers;
        }
        base.SetUp(lineup);
    }

    public override void Pose(float part)
    {
        var angle = -Sign(Lineup.Greater) * Tilt * part;
        beam.Turned(angle);
        foreach (var pan in pans)
            pan.Turned(-angle);
    }

    public override void WaitOffStage()
    {
        base.WaitOffStage();
        scale.LocalPosition = new(0, DropHeight, 0);
        for (var side = 0; side < 2; side++)
            Character(side).At(Sign(side) * OffStage, 0);
    }

    protected override void Leave(float seconds)
    {
        guide.Alpha = 0;
        scale.MoveTo(0, DropHeight, seconds * 2, Ease.In);
        Walk(OffStage);
    }

    protected override IEnumerator<Wait> Enter()
    {
        LayCarpet();
        yield return Moment;
        yield return scale.MoveTo(0, 0, DropTime, Ease.In);
        foreach (var rattle in Rattles)
        {
            Play("land");
            yield return rattle;
        }
        yield return Differ();
        yield return Walk(Standing);
        yield return Moment;
    }

    protected override Tween Differ()
    {
        Play("creak");
        return Object.Count(0, 1, TiltTime, Pose, Ease.BackOut);
    }

    /// <summary>Closed bags show what they hold.</summary>
    protected override void Explain(float part)
    {
        base.Explain(part);
        foreach (var content in contents)
            content.Scaled(Lineup.AreBagsOpen ? 1 : part);
    }

    private Tween Walk(float apart)
    {
        Character(0).Object.MoveTo(-apart, 0, WalkTime);
        return Character(1).Object.MoveTo(apart, 0, WalkTime);
    }
}
