using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>Its mistake is a child's: it takes the second number for the first. Where a laser is fixed it is one step off.</summary>
sealed class LaserPlayer : GamePlayer<LaserGame>
{
    protected override void Answer(LaserGame game, IHand hand, bool rightly)
    {
        var (map, target) = (game.Map, game.Map.Target);
        if (!rightly)
            target = map.IsXFixed ? target with { Row = Near(target.Row) }
                : map.IsYFixed || target.Column == target.Row ? target with { Column = Near(target.Column) }
                : new(target.Row, target.Column);
        hand.Cross(game, target).Moment("aimed").Tap(Finder.First<GoButton>()!.Object);
    }

    private static int Near(int mark) => mark > 1 ? mark - 1 : mark + 1;
}

public static class LaserMoves
{
    /// <summary>Drags each laser that isn't there yet.</summary>
    public static IHand Cross(this IHand hand, LaserGame game, Cell point)
    {
        var chart = game.chart;
        if (chart.Crossing.Column != point.Column)
            hand.Drag(chart.draggableXObject, point);
        if (chart.Crossing.Row != point.Row)
            hand.Drag(chart.draggableYObject, point);
        return hand;
    }
}
