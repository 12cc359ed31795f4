using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The right bridge, and below it why: a pattern's hops, or a sum place by place.</summary>
public sealed class SolvedBridge : Behaviour
{
    public Plank[] steps = [];

    /// <summary>Each is the child of its arrow.</summary>
    public Label[] hops = [];
    public Label byPlaces;

    /// <param name="tintOf">The colour of the board that had this number.</param>
    public void Show(Bridge bridge, Func<string, Tint> tintOf)
    {
        foreach (var (i, step) in steps.Index())
            step.Stand(bridge, i);
        foreach (var (i, text) in bridge.Steps.Index())
            if (bridge.Spaces.Contains(i))
                steps[i].ShowBoard(text, tintOf(text));
            else
                steps[i].ShowGiven(text);
        foreach (var (i, hop) in hops.Index())
        {
            var arrow = hop.Object.Parent!;
            arrow.Active = !bridge.IsSum && i + 1 < bridge.Steps.Count;
            if (!arrow.Active)
                continue;
            var middle = (steps[i].Object.LocalPosition.X + steps[i + 1].Object.LocalPosition.X) / 2;
            arrow.LocalPosition = arrow.LocalPosition with { X = middle };
            hop.Text = $"{bridge[i + 1] - bridge[i]:+0;−0}";
        }
        byPlaces.ShowSum(bridge.IsSum ? ByPlaces(bridge[0], bridge[2]) : "");
    }

    /// <summary>345 + 278 is 500 + 110 + 13.</summary>
    private static string ByPlaces(int first, int second)
    {
        int[] parts = [first / 100 * 100 + second / 100 * 100, (first / 10 % 10 + second / 10 % 10) * 10, first % 10 + second % 10];
        return parts.Count(part => part > 0) > 1 ? $"{string.Join('+', parts.Where(part => part > 0))}={first + second}" : "";
    }
}
