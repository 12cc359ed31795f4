using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>Its mistake is a piece too many of the first ingredient.</summary>
sealed class BurgerPlayer : GamePlayer<BurgerGame>
{
    protected override void Answer(BurgerGame game, IHand hand, bool rightly)
    {
        while (game.Order.Missing(game.burger.Pieces) is { } slot)
            hand.Tap(game.slots[slot].button.Object);
        if (!rightly)
            hand.Tap(game.slots[game.Order.Slots[0]].button.Object);
        hand.Seconds(0.6f).Moment("stacked").Tap(Finder.First<GoButton>()!.Object);
    }
}
