using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>The mended bridge on the answer panel, with a sum for each of its pairs.</summary>
public sealed class SolvedBridge : Behaviour
{
    private const float LineHeight = 150;

    public Bridge bridge;
    public List<Label> sums = [];

    public void Show(Crossing crossing)
    {
        bridge.ShowSolved(crossing);
        foreach (var (i, line) in sums.Index())
            line.Object.Active = i < crossing.Pairs.Count;
        foreach (var (i, pair) in crossing.Pairs.Index())
        {
            sums[i].At(0, ((crossing.Pairs.Count - 1) / 2f - i) * LineHeight);
            sums[i].ShowSum(pair.Sum, $"{pair.Missing}");
        }
    }
}
