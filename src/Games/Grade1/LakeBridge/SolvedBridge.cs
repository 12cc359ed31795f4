using Tolvik.Engine;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>The right bridge, and below it why.</summary>
public sealed class SolvedBridge : Behaviour
{
    public Plank[] steps = [];
    public Reason reason;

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
        reason.Show(bridge, steps);
    }
}
