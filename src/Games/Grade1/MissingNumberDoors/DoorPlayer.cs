using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>Tries the keys' numbers in the sentences, taps one that fits or one that doesn't, and submits.</summary>
sealed class DoorPlayer : GamePlayer<DoorGame>
{
    protected override void Answer(DoorGame game, IHand hand, bool rightly)
    {
        bool Fits(AnswerKey key) => game.Asked.Sentences.All(sentence => MissingNumberRules.IsTrue(sentence, int.Parse(key.label.Text)));
        hand.Tap(game.Keys.First(key => Fits(key) == rightly).Object);
        hand.Until(() => game.IsOpen, "the finger to come back");
        hand.Moment("chosen");
        hand.Tap(game.button_Submit);
    }
}
