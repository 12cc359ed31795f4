using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>Two things that bar the two wrong zones: a wall with one gap, or a thing in each.</summary>
public sealed class Barrier : Behaviour
{
    private const float Away = 1400, Gone = -1400, Gap = 330, PassingBy = 0.5f;

    public Sprite upper, lower;
    public ParticleSystem[] bursts = [];
    public bool isWall;

    /// <summary>Beyond the right edge, with this zone free.</summary>
    public void Await(Relation free)
    {
        var middle = Zones.MiddleOf(free);
        float[] places = isWall
            ? [middle + Gap / 2, middle - Gap / 2]
            : [.. Relations.All.Where(relation => relation != free).Select(Zones.MiddleOf)];
        upper.At(0, places[0]);
        lower.At(0, places[1]);
        Object.MoveTo(Away, 0, 0);
        Object.Show();
    }

    public Wait PassBy() => Object.MoveTo(Gone, 0, PassingBy);

    public void Meet(Crash crash) => Object.MoveTo(crash.StopsAt ?? Gone, 0, crash.Arrival);

    public IEnumerator<Wait> Burst()
    {
        const float untilGone = 0.4f;
        foreach (var (burst, thing) in bursts.Zip([upper, lower]))
        {
            burst.At(Object.X, thing.Object.Y);
            burst.Object.Replay();
        }
        yield return untilGone;
        Object.Hide();
    }
}
