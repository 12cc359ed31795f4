using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>Counts up from the smallest. Its mistake is to leave one number out, until no chance is left.</summary>
sealed class FlashPlayer : GamePlayer<FlashGame>
{
    protected override void Answer(FlashGame game, IHand hand, bool rightly)
    {
        var (asked, numbers) = (game.TimesAsked, game.Run.Numbers);
        while (game.IsOpen && game.TimesAsked == asked)
        {
            var next = rightly || game.Chosen.Count == 0 ? game.NextCard.Number : game.Chosen[^1] + 2;
            hand.Tap(game.CardOf(numbers.Contains(next) ? next : numbers[0]).Object).Seconds(0.3f);
            if (game.Chosen.Count == 2 && rightly)
                hand.Moment("two chosen");
            if (game.IsBetweenMoves)
                hand.Moment("a chance lost").Until(() => !game.IsBetweenMoves, "the next try");
        }
    }
}
