using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

sealed class EstimatorPlayer : GamePlayer<EstimatorGame>
{
    protected override void Answer(EstimatorGame game, IHand hand, bool rightly)
    {
        var piece = Array.FindIndex(game.Lengths, length => length == game.Asked.Length == rightly);
        hand.Tap(game.spriteMeasureJunk[piece].Object).Seconds(0.6f).Moment("chosen").Pull(game.machine.lever);
    }
}
