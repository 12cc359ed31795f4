using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>Its mistake is to take the number above the line for the percent.</summary>
sealed class FuelPlayer : GamePlayer<FuelGame>
{
    protected override void Answer(FuelGame game, IHand hand, bool rightly)
    {
        var (amount, percent) = game.Asked;
        var mistake = amount.Numerator is var above && above != percent && above < FuelQuestion.Full ? above : percent - 1;
        hand.Turn(game.knob, rightly ? percent : mistake).Moment("turned").Tap(Finder.First<GoButton>()!.Object);
    }
}
