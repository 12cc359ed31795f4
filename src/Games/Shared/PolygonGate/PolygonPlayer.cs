using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>By mistake it takes the second number of one corner for the first, or is one off where that makes no difference.</summary>
sealed class PolygonPlayer : GamePlayer<PolygonGame>
{
    protected override void Answer(PolygonGame game, IHand hand, bool rightly)
    {
        var goals = game.Polygon.Corners.ToArray();
        if (!rightly)
            goals[^1] = Mistaken(goals);
        foreach (var (point, goal) in game.board.Shown.Zip(goals))
            hand.Lay(game.board, point, goal);
        hand.Moment("laid").Tap(Finder.First<GoButton>()!.Object);
    }

    private static Cell Mistaken(Cell[] corners)
    {
        var last = corners[^1];
        var swapped = new Cell(last.Row, last.Column);
        return corners.Contains(swapped) ? last with { Column = last.Column > 0 ? last.Column - 1 : last.Column + 1 } : swapped;
    }
}

public static class PolygonMoves
{
    /// <summary>Drags a point to a place. Another that lies there is first put out of the way.</summary>
    public static IHand Lay(this IHand hand, PolygonBoard board, GridMarker point, Cell goal)
    {
        if (point.Cell == goal)
            return hand;
        if (board.Shown.FirstOrDefault(other => other.Cell == goal) is { } other)
            hand.Drag(other, board.grid.Layout.Cells.First(cell => board.Places.All(place => cell.Row != place.Row)));
        return hand.Drag(point, goal);
    }
}
