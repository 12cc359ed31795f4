using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Swipes along the shortest way. To be wrong it makes for the last number first, or runs on until it hits something.</summary>
sealed class BoardPlayer : GamePlayer<BoardGame>
{
    private const float SwipeLength = 200;

    protected override void Answer(BoardGame game, IHand hand, bool rightly)
    {
        var snake = game.snakeScriptObject;
        Cell[] lying = [.. game.Board.Eggs.Skip(game.Count.Eaten)];
        var route = game.Board.Route(snake.Cells, rightly ? lying : [lying[^1]], lying) ?? [snake.Direction];
        foreach (var step in route.TakeWhile(_ => game.IsOpen))
        {
            var before = snake.Cells;
            if (!snake.isMoving || step != snake.Direction)
                hand.Swipe(game.field.Object, step.Way * SwipeLength);
            hand.Until(() => snake.Cells != before || !game.IsOpen, "a step");
        }
    }
}
