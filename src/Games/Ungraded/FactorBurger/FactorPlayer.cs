using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>Sorts the pairs and counts up to the answer. Its mistake is to stop one too early.</summary>
sealed class FactorPlayer : GamePlayer<GameManager_P300>
{
    protected override void Answer(GameManager_P300 game, IHand hand, bool rightly)
    {
        while (game.boxes.FirstOrDefault(box => box.HasMistake) is { } wrong)
            hand.Tap(wrong.pushButton.Object).Seconds(Feel.GlideTime);
        foreach (var (coin, slot) in game.MissingCoins.ToArray())
            hand.Put(coin, slot);
        hand.Moment("sorted").Until(() => game.isFindingGreatestCommonFactor && game.IsOpen, "the second panel");
        var wanted = int.Parse(game.Order.Answer) - (rightly ? 0 : 1);
        do
            hand.Tap(game.ArrowTo(wanted));
        while (game.currentBubbleNumber != wanted);
        hand.Moment("chosen").Tap(Finder.First<GoButton>()!.Object);
    }
}
