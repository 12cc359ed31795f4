using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>Lays the fewest pieces. Its mistake is to leave out the last one.</summary>
sealed class PricePlayer : GamePlayer<PriceGame>
{
    protected override void Answer(PriceGame game, IHand hand, bool rightly)
    {
        var pieces = game.Purchase.Solution.SelectMany(part => Enumerable.Repeat(part.Kind, part.Count)).ToArray();
        if (game.wallet.Total.Cents > 0)
            hand.Tap(game.resetButtonObject);
        foreach (var kind in rightly ? pieces : pieces[..^1])
            hand.Tap(game.money.ButtonOf(kind)).Seconds(0.35f);
        hand.Moment("paid").Tap(Finder.First<GoButton>()!.Object);
    }
}
