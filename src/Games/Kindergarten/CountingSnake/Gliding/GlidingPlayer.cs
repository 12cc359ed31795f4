using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Leads the snake from the middle of the lawn to each fruit and back. To be wrong it passes over the second number.</summary>
sealed class GlidingPlayer : GamePlayer<GameManager_CountingSnake_AL>
{
    protected override void Answer(GameManager_CountingSnake_AL game, IHand hand, bool rightly)
    {
        const float near = 20;
        var middle = game.field.Object.OnStage(Lawn.Start);
        while (game.IsOpen)
        {
            hand.Until(() => !game.snake.isDizzy, "the snake to come round").Press(middle);
            hand.Until(() => !game.isSnakeMoving || (game.figure[0] - Lawn.Start).Length() < near, "the snake in the middle");
            var left = game.FruitsLeft.OrderBy(fruit => fruit.Number).ToArray();
            if (game.isSnakeMoving && left.Length > 0)
            {
                var wanted = left[!rightly && left.Length is (2 or 3) ? 1 : 0].Object;
                hand.MoveTo(wanted).Until(() => !game.isSnakeMoving || !wanted.Active, "a bite");
            }
            hand.Release().Seconds(0.6f);
            if (rightly && game.Count.Eaten == 2)
                hand.Moment("eating");
        }
    }
}
