using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>Works its way down digit by digit. Its mistakes are one too many, two too many and so on, until the question is lost.</summary>
sealed class DrillerPlayer : GamePlayer<DrillerManager>
{
    protected override void Answer(DrillerManager game, IHand hand, bool rightly)
    {
        for (var tries = 1; game.IsOpen; tries++)
        {
            var (selector, column) = (game.selector, game.stage);
            var digit = rightly ? game.RightDigit : (game.RightDigit + tries) % 10;
            while (selector.Value != digit)
                hand.Tap(selector.ArrowTo(digit));
            hand.Moment($"digit {column + 1}").Tap(game.submit.Object);
            if (rightly && column < 2)
                hand.Seconds(1.6f).Moment($"dig {column + 1}");
            hand.Until(() => game.IsOpen || game.IsShowingAnswer, "the drills");
        }
    }
}
