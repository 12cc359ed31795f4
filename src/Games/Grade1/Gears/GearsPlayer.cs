using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

sealed class GearsPlayer : GamePlayer<GearsGame>
{
    protected override void Answer(GearsGame game, IHand hand, bool rightly) => hand.Fit(game.rack, game.Comparison.Answer, rightly);
}
