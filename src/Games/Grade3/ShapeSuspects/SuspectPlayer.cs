using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>Brings the culprit into the light, or another, and accuses it.</summary>
sealed class SuspectPlayer : GamePlayer<SuspectGame>
{
    protected override void Answer(SuspectGame game, IHand hand, bool rightly)
    {
        var accused = game.optionObjectArray[rightly ? 0 : 1];
        while (game.Place != accused.positionID)
            hand.Tap(game.ArrowTo(accused)).Until(() => game.IsOpen, "the row to stand still");
        hand.Seconds(0.2f).Moment("found").Tap(Finder.First<GoButton>()!.Object);
    }
}
