using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>Taps one of the two buttons.</summary>
sealed class DuelPlayer : GamePlayer<GameManager_VezerEzazuro>
{
    protected override void Answer(GameManager_VezerEzazuro game, IHand hand, bool rightly) =>
        hand.Tap(game.Question.answer == Statement.True == rightly ? game.trueButton : game.falseButton).Seconds(0.3f).Moment("shot");
}
