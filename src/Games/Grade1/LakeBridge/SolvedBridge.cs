using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The right bridge, and below it why: a pattern's hops, or a sum place by place.</summary>
public sealed class SolvedBridge : Behaviour
{
    public Plank[] steps = [];

    public Hops hops;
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
        hops.Show(bridge, steps);
        byPlaces.ShowSum(bridge.IsSum ? ByPlaces(bridge[0], bridge[2]) : "");
    }

    /// <summary>345 + 278 is 500 + 110 + 13.</summary>
    private static string ByPlaces(int first, int second)
    {
        int[] parts = [first / 100 * 100 + second / 100 * 100, (first / 10 % 10 + second / 10 % 10) * 10, first % 10 + second % 10];
        return parts.Count(part => part > 0) > 1 ? $"{string.Join('+', parts.Where(part => part > 0))}={first + second}" : "";
    }
}
