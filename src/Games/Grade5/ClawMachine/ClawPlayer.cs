using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>Its mistake is one shape that doesn't belong to the family. What lies in the wrong place already is brought back.</summary>
sealed class ClawPlayer : GamePlayer<ClawGame>
{
    protected override void Answer(ClawGame game, IHand hand, bool rightly)
    {
        var mistake = game.optionScriptArray.First(option => !game.Order.Right.Contains(option.Card));
        foreach (var option in game.optionScriptArray)
        {
            var isWanted = rightly ? game.Order.Right.Contains(option.Card) : option == mistake;
            hand.Until(() => game.IsOpen, "the claw to rest");
            if (option.isLocatedSlot != isWanted)
                hand.Tap(option.Object).Until(() => option.isLocatedSlot == isWanted && game.IsOpen, "the claw to bring it");
        }
        hand.Seconds(0.1f).Moment("picked").Pull(game.lever);
    }
}

/// <inheritdoc cref="ClawPlayer"/>
sealed class SlotPlayer : GamePlayer<P61_GameManager_297>
{
    protected override void Answer(P61_GameManager_297 game, IHand hand, bool rightly)
    {
        var mistake = game.optionObjectArray.First(piece => !IsRight(piece));
        foreach (var piece in game.optionObjectArray)
        {
            var isWanted = rightly ? IsRight(piece) : piece == mistake;
            if (isWanted && piece.Slot is null)
                hand.Put(piece, game.slots);
            else if (!isWanted && piece.Slot is not null)
                hand.TakeOut(piece);
        }
        hand.Moment("picked").Tap(Finder.First<GoButton>()!.Object);

        bool IsRight(SnapPiece piece) => game.Order.Right.Contains(ShapeCard.Find(piece.Value));
    }
}
