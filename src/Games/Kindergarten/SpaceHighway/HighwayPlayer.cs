using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Has the ships lined up, then turns the wheel. Its mistake is the next line.</summary>
sealed class HighwayPlayer : GamePlayer<HighwayGame>
{
    protected override void Answer(HighwayGame game, IHand hand, bool rightly)
    {
        var line = ((int)game.Meeting.Answer + (rightly ? 0 : 1)) % Relations.All.Count;
        hand.Until(() => !game.tweenInterfaceAnswer.Running, "the wheel to come in").Tap(game.whistle).Seconds(2.5f);
        hand.Turn(game.wheel, line).Moment("rows").Tap(game.go.Object);
    }
}
