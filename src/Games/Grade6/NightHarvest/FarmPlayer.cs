using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>Lays the fewest shapes that make the area. By mistake it forgets the last one.</summary>
sealed class FarmPlayer : GamePlayer<FarmGame>
{
    protected override void Answer(FarmGame game, IHand hand, bool rightly)
    {
        // What somebody has laid before may leave no way.
        if (game.Plan is null)
            hand.Tap(game.resetButtonObject).Until(() => game.IsOpen, "the field as it was");
        var plan = game.Plan!;
        foreach (var laid in plan.Take(rightly ? plan.Count : plan.Count - 1))
            hand.Lay(game, laid);
        hand.Moment("laid").Tap(game.submitButtonObject);
    }
}

public static class FarmMoves
{
    /// <summary>Drags a shape from its button to these cells, and waits until the buttons are back.</summary>
    public static IHand Lay(this IHand hand, FarmGame game, LaidShape laid) =>
        hand.Drag(game.buttonScriptArray[laid.Offer].Object, game.grid, laid.Block).Seconds(0.25f);
}
