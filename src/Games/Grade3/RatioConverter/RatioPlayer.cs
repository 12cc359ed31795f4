using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>Its mistake is the ratio turned round.</summary>
sealed class RatioPlayer : GamePlayer<RatioGame>
{
    protected override void Answer(RatioGame game, IHand hand, bool rightly) => hand.Put(game.tiles[rightly ? 0 : 1], game.slot);
}
