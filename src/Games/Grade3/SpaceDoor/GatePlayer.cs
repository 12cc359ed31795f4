using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>Taps the number that the fact needs, or another one, and submits.</summary>
sealed class GatePlayer : GamePlayer<GateGame>
{
    protected override void Answer(GateGame game, IHand hand, bool rightly)
    {
        hand.Tap(game.tablets.First(tablet => tablet.label.Text == $"{game.Asked.Answer}" == rightly).Object);
        hand.Until(() => game.IsOpen, "the number to be on the door");
        hand.Moment("chosen");
        hand.Tap(game.button_Submit.Object);
    }
}
