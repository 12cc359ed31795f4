using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Its mistake is a child's: it misses a square.</summary>
sealed class FossilPlayer : GamePlayer<DigGame>
{
    protected override void Answer(DigGame game, IHand hand, bool rightly)
    {
        // In the tutorial a second try goes on with the open site.
        if (!game.isAreaAmountSliderOn)
            hand.Dig(game.site, [.. game.site.FossilCells]).Until(() => game.IsOpen && game.isAreaAmountSliderOn, "the slider");
        hand.Seconds(0.3f).Moment("found");
        hand.Slide(game.slider, game.Excavation.Total - (rightly ? 0 : 1)).Moment("counted").Tap(game.submit.Object);
    }
}
