using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>Drives to the flag and on, in leaps while they fit. A wrong dig is one sign off.</summary>
sealed class DiggerPlayer : GamePlayer<DiggerGame>
{
    protected override void Answer(DiggerGame game, IHand hand, bool rightly)
    {
        var trail = game.Trail;
        var spot = rightly ? trail.Result : trail.Result + (trail.Result < TreasureTrail.LastSign ? 1 : -1);
        while (game.IsOpen && !game.IsRevealed)
            Move(game, hand, trail.Start);
        while (game.IsOpen && (game.buttonPosInt != spot || !game.MayDig))
            Move(game, hand, spot);
        if (rightly)
            hand.Moment("at the result");
        hand.Tap(game.button_Submit.Object);
    }

    private static void Move(DiggerGame game, IHand hand, int sign) =>
        hand.Tap(game.ArrowTo(sign)).Until(() => !game.IsBetweenMoves, "the digger to land").Seconds(0.1f);
}
