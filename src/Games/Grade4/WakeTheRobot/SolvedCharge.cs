using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The sum as it should stand in the batteries: the full ones, and one with the rest.</summary>
public sealed class SolvedCharge : Behaviour
{
    public Battery[] batteries = [];
    public Label sum;

    public void Show(ChargeSum solved)
    {
        const float apart = 150;
        var total = solved.Total;
        foreach (var (i, battery) in batteries.Index())
        {
            battery.Object.Active = i <= total.Whole;
            battery.Fraction = i < total.Whole ? new(solved.Parts, solved.Parts) : total.Rest;
            battery.Object.MoveTo((i - total.Whole / 2f) * apart, battery.Object.Y, 0);
        }
        sum.ShowSum($"{solved.Question}={total.ToMixed()}");
    }
}
