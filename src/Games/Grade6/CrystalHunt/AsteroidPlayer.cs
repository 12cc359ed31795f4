using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>Holds a button until the turret points at the asteroid, and shoots.</summary>
sealed class AsteroidPlayer : GamePlayer<GameManager_P326_AL>
{
    private const float Near = 1.5f;

    protected override void Answer(GameManager_P326_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        var target = ui.currentAsteroids.First(asteroid => asteroid.answerId == game.Question.answer == rightly);
        var way = target.Object.Position - ui.gun.Position;
        var angle = MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI;
        if (MathF.Abs(angle) > Near)
            hand.Press(ui.rotateButtons[angle > 0 ? 0 : 1])
                .Until(() => MathF.Abs(ui.Aim - angle) < Near, "the turret").Release();
        hand.Moment("aimed").Tap(ui.shootButton.Object).Seconds(1).Moment("shot");
    }
}
