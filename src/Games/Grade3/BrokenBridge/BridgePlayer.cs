using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>Drags a step into the slot. There is no other button.</summary>
sealed class BridgePlayer : GamePlayer<BridgeGame>
{
    protected override void Answer(BridgeGame game, IHand hand, bool rightly)
    {
        hand.Until(() => game.raft.Active, "the pieces")
            .Put(game.options.First(option => (option.Value == game.Question.answer) == rightly), game.answerSlot);
        if (!game.IsTutorial)
            hand.Seconds(3).Moment("mended");
    }
}
