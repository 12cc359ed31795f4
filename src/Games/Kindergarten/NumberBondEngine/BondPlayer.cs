using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

sealed class BondPlayer : GamePlayer<BondGame>
{
    protected override void Answer(BondGame game, IHand hand, bool rightly)
    {
        var pair = game.Bond.Pairs.First(pair => pair.Left + pair.Right == game.Bond.Total == rightly);
        // A number that is in the engine already stays where it is.
        var (left, right) = game.Bond.Right == pair.Left && game.Bond.Left != pair.Left ? (pair.Right, pair.Left) : pair;
        foreach (var (socket, number) in game.sockets.Zip([left, right]))
            if (game.Bond[socket.slot] != number)
                hand.Drag(game.cells.First(cell => cell.face.Number == number).Object, socket.Object).Seconds(Feel.GlideTime);
        hand.Moment("slotted").Tap(Finder.First<GoButton>()!.Object).Until(() => !game.IsOpen, "the answer to be taken");
    }
}
