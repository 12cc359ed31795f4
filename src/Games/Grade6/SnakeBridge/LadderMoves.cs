using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>What a hand does on the board.</summary>
public static class LadderMoves
{
    public static IHand DrawLine(this IHand hand, GameManager_VedodiVavUvovuzo game, int row, bool toLeft = false)
    {
        const int spare = 10;
        var area = game.dragArea.Object;
        var left = area.MiddleOnStage - new Vector2(area.X, area.Y)
            + new Vector2(LadderBoard.Left - spare, LadderBoard.RowY(row));
        var right = left + new Vector2(DragArea_VedodiVavUvovuzo.LineMaxWidth + 2 * spare, 0);
        return toLeft ? hand.Drag(right, left) : hand.Drag(left, right);
    }

    /// <summary>All dice in turn, so that each can settle while the others are tapped.</summary>
    public static IHand Roll(this IHand hand, GameManager_VedodiVavUvovuzo game, IReadOnlyList<int> numbers)
    {
        var dice = game.diceList.Where(die => die.Object.Active).ToArray();
        while (dice.Zip(numbers).Any(pair => pair.First.DiceNumber != pair.Second))
            foreach (var (die, number) in dice.Zip(numbers))
                if (die.DiceNumber != number)
                    hand.Until(() => !die.IsRolling, $"{die.Name} to lie still").Tap(die.Object);
        return hand;
    }
}
