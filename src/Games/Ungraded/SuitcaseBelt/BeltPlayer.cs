using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

sealed class BeltPlayer : GamePlayer<GameManager_VovevezAveruze>
{
    protected override void Answer(GameManager_VovevezAveruze game, IHand hand, bool rightly) =>
        hand.Put(game.SuitcaseFor(rightly), game.slot).Moment("chosen");
}
