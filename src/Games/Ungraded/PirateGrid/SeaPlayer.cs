using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>Sails to the treasure on the shortest way, or by mistake to a false one; where there is none, into a danger.</summary>
sealed class SeaPlayer : GamePlayer<GameManager_RuzodededoZuzodi>
{
    protected override void Answer(GameManager_RuzodededoZuzodi game, IHand hand, bool rightly)
    {
        var from = game.ship.CurrentLocation;
        var way = rightly
            ? game.Map.WayTo(from, game.Voyage.Answer)
            : SeaMap.Plane.Cells.Where(point => game.Map[point] is PointType.CrashLocation or PointType.FakeAnswerPoint)
                .Select(point => game.Map.WayTo(from, point)).Where(way => way.Count > 0).MinBy(way => (game.Map[way[^1]] == PointType.CrashLocation, way.Count))!;
        hand.Sail(game, way.SkipLast(1)).Moment("nearly there").Sail(game, way.TakeLast(1));
    }
}

public static class SeaMoves
{
    /// <summary>Holds a finger beside the ship, point by point.</summary>
    public static IHand Sail(this IHand hand, GameManager_RuzodededoZuzodi game, IEnumerable<Cell> way)
    {
        const int beside = 300;
        foreach (var point in way)
        {
            var at = game.ship.CurrentLocation;
            var step = new Vector2(point.Column - at.Column, point.Row - at.Row);
            hand.Press(game.helm.Object.MiddleOnStage + step * beside)
                .Until(() => game.ship.CurrentLocation == point, $"the ship to sail to {point}").Release();
            hand.Until(() => game.ship.CanMove || !game.IsOpen, "the ship to arrive");
        }
        return hand;
    }
}
