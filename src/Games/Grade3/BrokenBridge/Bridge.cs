using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>Five planks, and below them the way from each to the next.</summary>
public sealed class Bridge : Behaviour
{
    public const string Unknown = "?";

    public List<Plank> planks = [];
    public List<Label> steps = [];

    /// <summary>A cross for each step. It is shown where the step doesn't lead to the next number.</summary>
    public List<SceneObject> crosses = [];

    public void Show(Pattern pattern, IReadOnlyList<int> gaps, string step = Unknown)
    {
        foreach (var (i, number) in pattern.Planks.Index())
            planks[i].Show(number, gaps.Contains(i));
        WriteStep(step);
    }

    public void WriteStep(string step)
    {
        foreach (var (label, cross) in steps.Zip(crosses))
        {
            label.ShowSum(step);
            cross.Hide();
        }
    }

    /// <summary>Goes along the numbers, step by step. Where one doesn't lead to the next plank, it is crossed out.</summary>
    public void Count(Step step, float seconds) => this.OneByOne(Enumerable.Range(0, steps.Count), seconds, i =>
    {
        steps[i].Object.Parent!.Pop();
        if (step.From(planks[i].Value) == planks[i + 1].Value)
            planks[i + 1].Object.Pop(1.1f);
        else
            crosses[i].Show();
    });
}
