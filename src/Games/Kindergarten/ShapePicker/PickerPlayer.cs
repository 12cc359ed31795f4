using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>Slides by the arrows. Its mistake is the second option.</summary>
sealed class PickerPlayer : GamePlayer<PickerGame>
{
    protected override void Answer(PickerGame game, IHand hand, bool rightly)
    {
        var slot = game.showcase.optionObjectArray[rightly ? 0 : 1].optionPositionID;
        hand.Seconds(Showcase.SlideTime);
        for (var tries = 0; tries < Showcase.Slots && game.showcase.Position != slot; tries++)
            hand.Tap((slot < game.showcase.Position ? game.leftButton : game.rightButton).Object).Seconds(Showcase.SlideTime + 0.1f);
        hand.Moment("chosen").Tap(game.submitButton.Object);
    }
}
