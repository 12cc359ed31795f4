using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <inheritdoc cref="ClawPlayer"/>
sealed class SlotPlayer : GamePlayer<P61_GameManager_297>
{
    protected override void Answer(P61_GameManager_297 game, IHand hand, bool rightly)
    {
        var mistake = game.optionObjectArray.First(piece => !game.IsRight(piece));
        foreach (var piece in game.optionObjectArray)
        {
            var isWanted = rightly ? game.IsRight(piece) : piece == mistake;
            if (isWanted && piece.Slot is null)
                hand.Put(piece, game.slots);
            else if (!isWanted && piece.Slot is not null)
                hand.TakeOut(piece);
        }
        hand.Moment("picked").Tap(Finder.First<GoButton>()!.Object);
    }
}
