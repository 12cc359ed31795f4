using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Looks round, then sets the distance. By mistake it counts the first window too.</summary>
sealed class WatchPlayer : GamePlayer<GameManager_ZevadeReridodERO>
{
    protected override void Answer(GameManager_ZevadeReridodERO game, IHand hand, bool rightly)
    {
        foreach (var way in new[] { -Vector2.UnitX, Vector2.UnitY })
            if (game.CurrentBuilding.facade.Scrolls(way))
                hand.Look(game, way).Moment(way.X != 0 ? "aside" : "up");
        hand.Step(game.console.stepper, game.Pair.Distance + (rightly ? 0 : 1));
        hand.Moment("set").Tap(Finder.First<GoButton>()!.Object);
    }
}

public static class WatchMoves
{
    /// <summary>Swipes and waits until the view stands still.</summary>
    public static IHand Look(this IHand hand, GameManager_ZevadeReridodERO game, Vector2 way) =>
        hand.Swipe(Finder.First<SwipeArea>()!.Object, way * 200).Until(() => game.IsOpen, "the view to rest");
}
