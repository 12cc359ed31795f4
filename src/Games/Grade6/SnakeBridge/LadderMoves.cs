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

    public static IHand Roll(this IHand hand, GameManager_VedodiVavUvovuzo game, IReadOnlyList<int> numbers)
    {
        foreach (var (die, number) in game.diceList.Where(die => die.Object.Active).Zip(numbers))
            while (die.DiceNumber != number)
                hand.Tap(die.Object);
        return hand;
    }
}
