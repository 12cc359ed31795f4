using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>A balance with two bags, one of stones and one of feathers. Below each stands its owner.</summary>
public sealed class WeightPair : Pair
{
    public const float Standing = 235;
    private const float Tilt = 10, TiltTime = 0.5f, DropTime = 0.4f, DropHeight = 900;

    private static readonly float[] Rattles = [0.09f, 0.03f, 0.06f];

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

    public override void StepBack(float seconds)
    {
        base.StepBack(seconds);
        for (var side = 0; side < 2; side++)
        {
            bags[side].ScaleTo(0, seconds);
            Character(side).Object.MoveTo(Sign(side) * (Standing + 50), 0, seconds);
        }
    }

    protected override IEnumerator<Wait> Enter()
    {
        foreach (var bag in bags)
            bag.Hide();
        Character(0).Think();
        Character(1).Think();
        yield return Moment;
        foreach (var bag in bags)
        {
            bag.Show();
            bag.LocalPosition = new(0, DropHeight, 0);
            bag.MoveTo(Vector3.Zero, DropTime, Ease.In);
        }
        yield return DropTime;
        foreach (var rattle in Rattles)
        {
            Play("land");
            yield return rattle;
        }
        yield return Differ();
        Character(0).Object.MoveTo(-Standing, 0, WalkTime);
        yield return Character(1).Object.MoveTo(Standing, 0, WalkTime);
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
}
