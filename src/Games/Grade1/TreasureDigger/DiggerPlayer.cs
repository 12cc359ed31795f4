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

    /// <summary>One move towards a sign, or one away from it where the digger stands there already.</summary>
    private static void Move(DiggerGame game, IHand hand, int sign)
    {
        var way = sign - game.buttonPosInt;
        var signs = way == 0 ? (sign == 0 ? 1 : -1) : Math.Sign(way) * (Math.Abs(way) >= TreasureTrail.Leap ? TreasureTrail.Leap : 1);
        hand.Tap(game.arrows[signs]).Until(() => !game.IsBetweenMoves, "the digger to land").Seconds(0.1f);
    }
}
