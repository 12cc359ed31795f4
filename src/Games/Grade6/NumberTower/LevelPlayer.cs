using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Swipes level by level. Its mistake is another level than the first and the right one.</summary>
sealed class LevelPlayer : GamePlayer<GameManager_Zodavevide>
{
    private const float Stroke = 300;

    protected override void Answer(GameManager_Zodavevide game, IHand hand, bool rightly)
    {
        var scale = Scale.Read(game.Question);
        var target = rightly
            ? scale.Answer
            : Enumerable.Range(0, Ride.Levels).First(level => level != scale.Answer && level != scale.Start);
        while (game.teleportCam.CurrentIndex != target)
        {
            var stroke = Math.Sign(game.teleportCam.CurrentIndex - target) * Stroke;
            hand.Swipe(game.swipes.Object, new(0, stroke)).Until(() => game.IsOpen, "the next level");
        }
        hand.Moment("arrived").Tap(game.submitButton.Object);
    }
}
