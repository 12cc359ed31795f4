using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>Its mistake is a child's: one too many.</summary>
sealed class TablesPlayer : GamePlayer<TablesGame>
{
    protected override void Answer(TablesGame game, IHand hand, bool rightly) =>
        hand.Seconds(0.5f).Turn(game.numberScroll, game.Order.Total + (rightly ? 0 : 1)).Moment("counted").Tap(game.submitButton.Object);
}
