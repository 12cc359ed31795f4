using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>
/// Takes one bargain after the other, and asks for other goods when there is none. Its mistake is to buy the dearest until the money is
/// gone.
/// </summary>
sealed class ShoppingPlayer : GamePlayer<GameManagerP124>
{
    protected override void Answer(GameManagerP124 game, IHand hand, bool rightly)
    {
        while (rightly ? !game.List.IsFilledBy(game.Bought) : game.Left >= 0 && !game.parentBucket.IsFull)
            if ((rightly ? game.Bargain : Dearest()) is { } piece)
                hand.Put(piece, game.parentBucket);
            else
                hand.Tap(game.shuffleButton).Seconds(0.1f);
        hand.Moment("bought").Tap(Finder.First<GoButton>()!.Object);

        SnapPiece? Dearest() =>
            game.board.Pieces.Where(piece => piece.Slot is null).MaxBy(piece => piece.Object.Get<SmartShopItemScript>().Price);
    }
}
