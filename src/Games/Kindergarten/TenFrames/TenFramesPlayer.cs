using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>Fills the left frame first. Its mistake is one cell too few.</summary>
sealed class TenFramesPlayer : GamePlayer<TenFramesGame>
{
    protected override void Answer(TenFramesGame game, IHand hand, bool rightly)
    {
        var wanted = game.Order.Cells + (rightly ? 0 : game.Order.Cells > game.randGreyInt + 1 ? -1 : 1);
        foreach (var (i, cell) in game.Cells.Index())
            if (cell.IsLit != i < wanted)
                hand.Tap(cell.Object);
        hand.Seconds(DaziVedezed_Cell.AppearTime).Moment("lit").Tap(game.button_Submit.Object);
    }
}
