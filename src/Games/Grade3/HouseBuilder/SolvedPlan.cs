using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>The figure once more, the sum that its number comes from, and its two digits.</summary>
public sealed class SolvedPlan : Behaviour
{
    public Drawing drawing;
    public Label working, tens, ones;

    public void Show(Plan plan)
    {
        drawing.Show(plan, isSolved: true);
        working.ShowSum($"{plan.Working}=");
        (tens.Text, ones.Text) = ($"{plan.Answer / 10}", $"{plan.Answer % 10}");
    }
}
