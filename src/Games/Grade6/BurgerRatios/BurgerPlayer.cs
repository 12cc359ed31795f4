using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>Its mistake is a piece too many of the first ingredient.</summary>
sealed class BurgerPlayer : GamePlayer<BurgerGame>
{
    protected override void Answer(BurgerGame game, IHand hand, bool rightly)
    {
        var (order, begun) = (game.Order, game.burger.Pieces);
        foreach (var slot in order.Slots)
            for (var piece = begun[slot]; piece < order.Smallest[slot] + (rightly || slot != order.Slots[0] ? 0 : 1); piece++)
                hand.Tap(game.slots[slot].button.Object);
        hand.Seconds(0.6f).Moment("stacked").Tap(Finder.First<GoButton>()!.Object);
    }
}
