using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>Digs row by row. Its mistake is a child's: it stops too early.</summary>
sealed class FencePlayer : GamePlayer<FenceGame>
{
    protected override void Answer(FenceGame game, IHand hand, bool rightly)
    {
        var field = Solution.For(game.Order, new(1));
        field = field.ConnectedTo(field.Plots[0]);
        while (!rightly && game.Order.IsMetBy(field))
            field = new(field.Plots.SkipLast(1));
        hand.Dig(game.selector, field).Moment("dug").Tap(Finder.First<GoButton>()!.Object);
    }
}

public static class FenceMoves
{
    /// <summary>A stroke for each run of plots that lie side by side.</summary>
    public static IHand Dig(this IHand hand, FenceBuilder_Selector selector, Field field)
    {
        foreach (var run in field.Runs)
            hand.Trace(new[] { run.First(), run.Last() }.Distinct()
                .Select(plot => selector.Object.OnStage(selector.land.layout.PlaceOf(plot))));
        return hand;
    }
}
