using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>Its mistake is a child's: the second kid gets a thing of the right shape from the wrong place, where there is one.</summary>
sealed class FinderPlayer : GamePlayer<FinderGame>
{
    /// <summary>Bare wall, between the highest things and the device.</summary>
    private const float WallY = 426;

    protected override void Answer(FinderGame game, IHand hand, bool rightly)
    {
        // What another kid holds lies in the house again once he has got something else, so there may be more rounds.
        foreach (var (i, kid) in Enumerable.Repeat(game.kids.Index(), Search.Kids).SelectMany(round => round))
        {
            var option = game.options[rightly || i != 1 ? i : i + Search.Kids];
            if (!option.Object.Active || !game.IsOpen)
                continue;
            Reach(game, hand, option);
            if (i == Search.Kids - 1)
                hand.Moment("another room");
            hand.Drag(option.Object, kid.givenObjectSpriteObject.Object);
            Rest(game, hand);
        }
        if (game is GameManager_P287_TutorialPrototype { IsOpen: true } adaptive)
            hand.Moment("all given").Tap(adaptive.device.device_Buttons.FindInChildren<GoButton>()!.Object);
    }

    /// <summary>Goes to the room where it lies.</summary>
    private static void Reach(FinderGame game, IHand hand, P60_OptionScript_287 option)
    {
        for (var strokes = 0; strokes < 2 && game.IsOpen; strokes++)
        {
            var way = Math.Clamp(-option.Thing.Spot.Room * FloorPlan.RoomWidth - game.house.Shift, -FloorPlan.RoomWidth, FloorPlan.RoomWidth);
            if (MathF.Abs(way) < 1)
                return;
            var half = way / 2 * House.Size;
            hand.Drag(new Vector2(-half, WallY), new Vector2(half, WallY));
            Rest(game, hand);
        }
    }

    private static void Rest(FinderGame game, IHand hand) => hand.Until(() => !game.IsBetweenMoves, "the move to end").Seconds(0.1f);
}
