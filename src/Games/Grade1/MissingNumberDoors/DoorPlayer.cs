using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>Tries the keys' numbers in the sentences, taps one that fits or one that doesn't, and submits.</summary>
sealed class DoorPlayer : GamePlayer<DoorGame>
{
    protected override void Answer(DoorGame game, IHand hand, bool rightly)
    {
        var key = game.Keys.First(key => game.Asked.Sentences.All(sentence => MissingNumberRules.IsTrue(sentence, int.Parse(key.label.Text))) == rightly);
        hand.Tap(key.Object).Until(() => !game.isAnimating, "the finger to come back").Tap(game.button_Submit);
    }
}
