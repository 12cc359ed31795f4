using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

sealed class BondPlayer : GamePlayer<BondGame>
{
    protected override void Answer(BondGame game, IHand hand, bool rightly)
    {
        var pair = game.Bond.Pairs.First(pair => pair.Left + pair.Right == game.Bond.Total == rightly);
        foreach (var (cell, socket) in game.MovesTo(pair))
            hand.Drag(cell.Object, socket.Object).Seconds(Feel.GlideTime);
        hand.Moment("slotted").Tap(Finder.First<GoButton>()!.Object).Until(() => !game.IsOpen, "the answer to be taken");
    }
}
