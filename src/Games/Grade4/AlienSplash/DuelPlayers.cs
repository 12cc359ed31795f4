using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

sealed class ExpressionPlayer : GamePlayer<ExpressionDuel>
{
    protected override void Answer(ExpressionDuel game, IHand hand, bool rightly) =>
        hand.Tap(game.monster.tentacles[(int)game.Duel.Wanted(rightly)].target.Object);
}

/// <summary>Waits until the alien is in its light.</summary>
sealed class AlienPlayer : GamePlayer<AlienDuel>
{
    protected override void Answer(AlienDuel game, IHand hand, bool rightly)
    {
        var sign = game.Duel.Wanted(rightly);
        // One that is there already may be about to leave.
        hand.Until(() => game.alienmove.InSight?.sign != sign, "another in its light")
            .Until(() => game.alienmove.InSight?.sign == sign, "the alien in its light").Seconds(0.4f).Moment("in the light")
            .Tap(game.zivorero.Object);
    }
}

static class Wishes
{
    /// <summary>The right sign, or the next one.</summary>
    public static Relation Wanted(this Duel duel, bool rightly) => (Relation)(((int)duel.Answer + (rightly ? 0 : 1)) % Relations.All.Count);
}
