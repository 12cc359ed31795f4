using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>Takes the largest cells that fit and splits one when none does. Its mistake is to be one off.</summary>
public sealed class CellPlayer : GamePlayer<CellGame>
{
    private const int MostMoves = 100;
    private const float SettleTime = 1;

    public static void Collect(CellBench bench, IHand hand, int wanted)
    {
        Settle();
        for (var move = 0; move < MostMoves && bench.userPoints != wanted; move++)
        {
            var missing = wanted - bench.userPoints;
            var cells = bench.tank.Cells.OrderBy(cell => cell.cellType).ToArray();
            if (cells.LastOrDefault(cell => cell.cellType.Worth() <= missing) is { } fitting)
                hand.Tap(fitting.Object).Seconds(0.15f);
            else if (missing > 0 && cells.FirstOrDefault(cell => bench.tank.MaySplit(cell.cellType)) is { } large)
            {
                hand.Press(large.Object).Seconds(large.timeBreak + 1).Release();
                Settle();
                hand.Moment("split");
            }
            else
            {
                hand.Tap(bench.resetButton.Object);
                Settle();
            }
        }

        void Settle() => hand.Seconds(SettleTime).Until(() => !bench.IsBusy, "the tank to fill");
    }

    protected override void Answer(CellGame game, IHand hand, bool rightly)
    {
        var answer = game.bench.Order.Answer;
        Collect(game.bench, hand, rightly ? answer : answer == 1 ? 2 : answer - 1);
        hand.Seconds(0.3f).Moment("collected").Tap(game.submitButton.Object);
    }
}
