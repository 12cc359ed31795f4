using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

sealed class RunePlayer : GamePlayer<GameManager_P217>
{
    protected override void Answer(GameManager_P217 game, IHand hand, bool rightly) =>
        hand.Put(game.RuneFor(rightly), game.socket);
}
