using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>Its mistakes: one cut for each guest, and later the portion itself for one guest's part.</summary>
sealed class FoodPlayer : GamePlayer<GameManager_DedodiduRuzivu>
{
    protected override void Answer(GameManager_DedodiduRuzivu game, IHand hand, bool rightly)
    {
        var (asked, hasButtons) = (game.Asked, game.CurrentLevel >= GameManager_DedodiduRuzivu.FirstLevelWithButtons);
        var cuts = rightly || hasButtons ? asked.Guests - 1 : asked.Guests;
        while (game.board.Cuts < cuts)
            hand.Swipe(game.cuttingArea.Object, new Vector2(0, -150));
        hand.Moment("cut").Tap(game.submit.Object);
        if (cuts != asked.Guests - 1)
            return;
        hand.Until(() => game.IsOpen, "the second stage");
        if (hasButtons)
            hand.Step(game.fraction, rightly ? asked.Share : asked.Portion);
        else
            hand.Tap(game.board.start);
        hand.Moment("one share").Tap(game.submit.Object);
    }
}
