using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>Taps one stone after the other up to the end. Its mistake is another way than the one that was asked for.</summary>
sealed class PathPlayer : GamePlayer<PathGame>
{
    protected override void Answer(PathGame game, IHand hand, bool rightly)
    {
        var (board, asked) = (game.Board, game.Asked);
        var number = rightly ? asked.Target : board.Ways.Select(way => board.Reach(asked.Start, way)).First(end => end != asked.Target);
        Node_P247? next = null;
        do
        {
            hand.Until(() => game.IsOpen, "the stone to be reached");
            var tapped = next;
            next = game.NextTo(number);
            // A quicker second tap on the same stone would be half of a double one.
            if (next == tapped)
                hand.Seconds(0.5f);
            if (next == game.nodes[^1])
                hand.Moment("path");
            hand.Tap(next.Object);
        }
        while (next != game.nodes[^1]);
        hand.Seconds(3).Moment("walking");
    }
}
