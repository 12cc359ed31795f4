using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>Its mistake is an exit with a wrong answer.</summary>
sealed class MazePlayer : GamePlayer<GameManager_P511>
{
    protected override void Answer(GameManager_P511 game, IHand hand, bool rightly)
    {
        var exit = rightly ? game.Crossroads.Answer : game.Crossroads.Wrong[0];
        hand.Drag(game.runner.Object, game.labels[(int)exit].Object);
    }
}
