using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>Lays a piece into each gap. A wrong answer has the nearest other number in its last one.</summary>
sealed class RailPlayer : GamePlayer<RailGame>
{
    protected override void Answer(RailGame game, IHand hand, bool rightly)
    {
        if (game.HasBegun)
            hand.Tap(game.resetButton).Seconds(Feel.GlideTime);
        foreach (var (column, pair) in game.bridge.Columns.Zip(game.Crossing.Pairs))
        {
            var errs = !rightly && column == game.bridge.Columns[^1];
            var piece = game.pieces.Where(piece => piece.Object.Active && (piece.Number != pair.Missing) == errs)
                .MinBy(piece => Math.Abs(piece.Number - pair.Missing))!;
            hand.Drag(piece.Object, column.gap.Object).Seconds(Feel.GlideTime);
        }
        hand.Moment("laid").Tap(Finder.First<GoButton>()!.Object);
    }
}
