using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Carries the hand to one of the raised ones.</summary>
sealed class HighFivePlayer : GamePlayer<HighFiveGame>
{
    protected override void Answer(HighFiveGame game, IHand hand, bool rightly)
    {
        var target = game.pair.Targets[Measure.IsRight(game.Question, 0) == rightly ? 0 : 1];
        hand.Press(game.hand.Object).MoveTo(target.palm, 0.4f).Release().Seconds(0.2f).Moment("clap");
    }
}
