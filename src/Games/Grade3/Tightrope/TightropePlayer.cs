using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.Tightrope;

sealed class TightropePlayer : GamePlayer<TightropeGame>
{
    protected override void Answer(TightropeGame game, IHand hand, bool rightly) =>
        hand.Drag(game.drags.First(drag => game.Set.IsBalancedBy(drag.face.Value) == rightly).Object, game.freeEnd);
}
