using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>Its mistake is to be one mark off.</summary>
abstract class RescuePlayer<TRecord> : GamePlayer<RescueGame<TRecord>> where TRecord : RescueRecord, new()
{
    protected override void Answer(RescueGame<TRecord> game, IHand hand, bool rightly)
    {
        var mark = game.Rescue.Mark + (rightly ? 0 : game.Rescue.Mark > 1 ? -1 : 1);
        hand.Slide(game.ufo.marker, game.Rescue.Scale.ValueAt(mark)).Moment("flown").Tap(game.submitButton.Object);
    }
}

sealed class RescueLinePlayer : RescuePlayer<ResponseQuestion_P18_New>;
