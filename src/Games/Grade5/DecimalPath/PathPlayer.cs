using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>Taps one stone after the other up to the end. Its mistake is another way than the one that was asked for.</summary>
sealed class PathPlayer : GamePlayer<PathGame>
{
    protected override void Answer(PathGame game, IHand hand, bool rightly)
    {
        var (board, asked) = (game.Board, game.Asked);
        var way = rightly
            ? board.FindWay(asked.Start, asked.Target)!
            : board.Ways.First(way => board.Reach(asked.Start, way) != asked.Target);
        Node_P247? tapped = null;
        StepBack();
        foreach (var stone in way)
        {
            Tap(game.nodes[stone]);
            if (game.MayGoOn)
                continue;
            // The tutorial wants to see a step taken back.
            StepBack();
            Tap(game.nodes[stone]);
        }
        hand.Moment("path").Tap(game.nodes[board.End].Object).Seconds(3).Moment("walking");

        void Tap(Node_P247 node)
        {
            // A quicker second tap on the same stone would be half of a double one.
            if (node == tapped)
                hand.Seconds(0.5f);
            tapped = node;
            hand.Tap(node.Object).Until(() => game.IsOpen, "the stone to be reached");
        }

        void StepBack()
        {
            while (game.list_Steps is [.., var last])
                Tap(last);
        }
    }
}
