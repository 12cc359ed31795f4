using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>Swipes each block over its column and drops it. Its mistake is the column beside it, for the first block.</summary>
sealed class HistogramPlayer : GamePlayer<GameManager_P334_AL>
{
    private const float Stroke = 200;

    protected override void Answer(GameManager_P334_AL game, IHand hand, bool rightly)
    {
        var (board, area) = (game.gameUI.gameBoard, game.gameUI.controller.Object);
        for (var number = 1; game.IsOpen; number++)
        {
            var column = Bins.Of(board.tokenVisual.StoredValue);
            if (!rightly && number == 1)
                column += column == 0 ? 1 : -1;
            for (var i = 0; i < Bins.Count && board.Column != column; i++)
                hand.Swipe(area, new(Math.Sign(column - board.Column) * Stroke, 0));
            if (number == 3)
                hand.Moment("sorting");
            hand.Swipe(area, new(0, -Stroke)).Seconds(0.2f);
        }
    }
}
