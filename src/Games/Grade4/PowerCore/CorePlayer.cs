using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>Takes the pieces one by one. Its mistake is one too many.</summary>
sealed class CorePlayer : GamePlayer<CoreGame>
{
    protected override void Answer(CoreGame game, IHand hand, bool rightly)
    {
        var mistake = rightly ? -1 : Array.FindIndex(game.Order.Counts, count => count > 0);
        foreach (var (i, piece) in game.pieces.Index())
            for (var count = i == mistake ? -1 : 0; count < game.Order.Counts[i]; count++)
                hand.Tap(piece.plus.Object);
        hand.Moment("taken").Tap(Finder.First<GoButton>()!.Object).Until(() => !game.IsOpen, "the clock");
    }
}
