using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>Taps a treat. Its mistake is the second option.</summary>
sealed class PickerPlayer : GamePlayer<PickerGame>
{
    protected override void Answer(PickerGame game, IHand hand, bool rightly) =>
        hand.Seconds(Showcase.SlideTime).Tap(game.showcase.optionObjectArray[rightly ? 0 : 1].Object)
            .Seconds(Showcase.SlideTime + 0.1f).Moment("chosen").Tap(game.submitButton.Object);
}
