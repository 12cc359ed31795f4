using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Two zivoreros at a stall, each behind a tank. The juice that is seen is as much as the tank holds: width times level.</summary>
public sealed class JuicePair : Pair
{
    public const int Wide = 320, Deep = 330, Glass = 16;
    private const float PourTime = 0.95f, Settling = 0.15f;

    public Sprite[] tanks = [], juices = [];

    private float poured;

    public override Lineup Draw(int greater, int level, Random random) => Lineup.Juices(greater, level, random);

    public override void Pose(float part)
    {
        poured = part;
        for (var side = 0; side < 2; side++)
        {
            var width = float.Lerp(Lineup[side].Guise, 1, guide.Alpha);
            (juices[side].Width, juices[side].Height) = ((int)(Wide * width), (int)(Deep * part * Lineup[side].Amount / width));
            juices[side].Object.Active = part > 0;
            tanks[side].Width = juices[side].Width + 2 * Glass;
        }
        guide.At(0, Glass + Deep * Lineup.Less.Amount);
    }

    protected override IEnumerator<Wait> Enter()
    {
        yield return Differ();
        yield return Settling + Moment;
    }

    protected override Tween Differ()
    {
        Play("bubbles");
        return Object.Count(0, 1, PourTime, Pose, Ease.Out);
    }

    /// <summary>A narrow tank widens to be like the other, and its juice sinks.</summary>
    protected override void Explain(float part)
    {
        base.Explain(part);
        Pose(poured);
    }
}
