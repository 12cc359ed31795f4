using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>Five planks, and below them the way from each to the next.</summary>
public sealed class Bridge : Behaviour
{
    public const string Unknown = "?";

    public List<Plank> planks = [];
    public List<Label> steps = [];

    public void Show(Pattern pattern, IReadOnlyList<int> gaps, string step = Unknown)
    {
        foreach (var (i, number) in pattern.Planks.Index())
            planks[i].Show(number, gaps.Contains(i));
        WriteStep(step);
    }

    public void WriteStep(string step)
    {
        foreach (var label in steps)
            label.ShowSum(step);
    }
}
