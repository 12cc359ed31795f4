using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>
/// Takes what is cheap enough for the rest of the list still to be paid, and asks for other goods when there is nothing of the kind. Its
/// mistake is to buy the dearest until the money is gone.
/// </summary>
sealed class ShoppingPlayer : GamePlayer<GameManagerP124>
{
    protected override void Answer(GameManagerP124 game, IHand hand, bool rightly)
    {
        while (rightly ? !game.List.IsFilledBy(game.Bought) : game.Left >= 0 && !game.parentBucket.IsFull)
            if ((rightly ? Affordable() : Dearest()) is { } piece)
                hand.Put(piece, game.parentBucket);
            else
                hand.Tap(game.shuffleButton).Seconds(0.1f);
        hand.Moment("bought").Tap(Finder.First<GoButton>()!.Object);

        SnapPiece? Affordable()
        {
            var missing = game.List.Entries.Sum(entry => Math.Max(0, entry.Missing(game.Bought)));
            return OnShelf().FirstOrDefault(piece => game.IsWanted(piece.Object.Name) && PriceOf(piece) * missing <= game.Left);
        }

        SnapPiece? Dearest() => OnShelf().MaxBy(PriceOf);
        IEnumerable<SnapPiece> OnShelf() => game.board.Pieces.Where(piece => piece.Slot is null);
        int PriceOf(SnapPiece piece) => piece.Object.Get<SmartShopItemScript>().Price;
    }
}
