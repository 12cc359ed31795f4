using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>Fills every box. Its mistake is to fill them with gifts that don't fit.</summary>
sealed class GiftPlayer : GamePlayer<GiftGame>
{
    protected override void Answer(GiftGame game, IHand hand, bool rightly)
    {
        foreach (var box in game.boxes.Where(box => box.Object.Active && box.Content is not null))
            hand.Tap(box.touch).Seconds(0.3f);
        foreach (var option in game.optionScriptArray.Where(option => option.isAnswer == rightly).Take(game.Order.Boxes))
            hand.Tap(option.touch).Seconds(0.9f);
        hand.Moment("packed").Tap(game.submitButton.Object);
    }
}
