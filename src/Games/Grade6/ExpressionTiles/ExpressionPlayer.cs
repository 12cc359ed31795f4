using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>Carries each tile to its place. A wrong answer is the row as it came.</summary>
sealed class ExpressionPlayer : GamePlayer<GameManager_P324_AL>
{
    protected override void Answer(GameManager_P324_AL game, IHand hand, bool rightly)
    {
        var (row, expression) = (game.gameUI.grid, game.gameUI.Asked!.Expression);
        for (var i = 0; rightly && i < expression.Length; i++)
        {
            var from = row.Text.IndexOf(expression[i], i);
            if (from == i)
                continue;
            hand.Press(row.Tiles[from].Object).MoveTo(row.Tiles[i].Object).Moment("carried").Release().Seconds(Feel.GlideTime);
        }
        hand.Moment("in order").Tap(game.gameUI.submitButton.Object);
    }
}
