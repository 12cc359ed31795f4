using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>Asks for other goods until it has all. Its mistake is to go home with one thing.</summary>
sealed class ShoppingPlayer : GamePlayer<GameManagerP124>
{
    protected override void Answer(GameManagerP124 game, IHand hand, bool rightly)
    {
        while (rightly ? !IsComplete() : game.Bought.Count == 0)
            if (game.board.Pieces.FirstOrDefault(piece => piece.Slot is null && IsWanted(piece.Object.Name)) is { } piece)
                hand.Put(piece, game.parentBucket);
            else
                hand.Tap(game.shuffleButton).Seconds(0.1f);
        hand.Moment("bought").Tap(Finder.First<GoButton>()!.Object);

        bool IsComplete() => game.List.Entries.All(entry => Missing(entry) <= 0);
        int Missing(ListEntry entry) => entry.Count - game.Bought.Count(good => good == entry.Good);
        bool IsWanted(string good) => game.List.Entries.Any(entry => entry.Good == good && Missing(entry) > 0);
    }
}
