using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>Tops one piece after the other. Its mistake is to give the last child one piece too few.</summary>
sealed class CakePlayer : GamePlayer<CakeGame>
{
    protected override void Answer(CakeGame game, IHand hand, bool rightly)
    {
        if (game.HasTopping && !game.IsTutorial)
            hand.Tap(game.resetButtonObject);
        foreach (var (piece, owner) in game.cake.Pieces.Zip(game.Order.Owners().SkipLast(rightly ? 0 : 1)))
            hand.Until(() => game.bowls[owner].HasArrived, "the bowl").Drag(game.bowls[owner].Object, piece.Object);
        hand.Seconds(0.3f).Moment("topped").Tap(game.submitButton.Object);
    }
}
