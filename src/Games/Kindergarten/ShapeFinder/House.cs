using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>The three rooms, of which the stage shows one. A tap on a piece of furniture makes it bounce.</summary>
public abstract class House : HandControl
{
    public const string ItemBouncing = "ItemBouncing";

    /// <summary>From the back. Things that are tucked away lie between the walls and the furniture.</summary>
    public const int WallDepth = -9, TuckedDepth = -8, FurnitureDepth = -7, ThingDepth = -6;

    /// <summary>A room leaves an edge of the next ones in sight, so that a child sees that there are more.</summary>
    public const float Size = 1.05f, Y = 10;

    public SceneObject rooms;
    public List<Sprite> furniture = [];

    /// <summary>How far the rooms are moved: a room's width shows the left one.</summary>
    public float Shift
    {
        get => rooms.X;
        set => rooms.LocalPosition = new(Math.Clamp(value, -FloorPlan.RoomWidth, FloorPlan.RoomWidth), 0, 0);
    }

    public bool Shows(Spot spot) => MathF.Abs(spot.Place.X + Shift) <= FloorPlan.RoomWidth / 2f;

    /// <summary>The bare wall answers no tap.</summary>
    protected override bool OnlyDrags => Touched is null;

    private Sprite? Touched => furniture.FindLast(piece => Pointer.In(piece.Object) is var point && piece.LocalArea.Contains(point.X, point.Y));

    protected override void OnGrab(Vector2 at) { }

    protected override void OnLift(Vector2 at, bool isTap)
    {
        if (!isTap || Touched is not { } piece)
            return;
        piece.Object.Get<Animator>().Play(ItemBouncing, 0);
        Play("bounce");
    }
}

/// <summary>The plain build's house: a quick stroke sideways asks for the next room.</summary>
public sealed class SwipedHouse : House
{
    public P60_GameManager_287 game;

    protected override void OnLift(Vector2 at, bool isTap)
    {
        base.OnLift(at, isTap);
        if (!game.CheckSwipe() && !isTap)
            RandomTScaleScript.ShowHandNow();
    }
}

/// <summary>The adaptive build's house follows the finger. Left alone, it swings once to both sides to show that it can.</summary>
public sealed class ScrolledHouse : House
{
    private const float Delay = 10, SwingTime = 6, SwingReach = FloorPlan.RoomWidth / 2f;

    private float idle, rest;

    protected override void OnMove(Vector2 from, Vector2 to) => Shift += to.X - from.X;

    protected override void Advance(float seconds)
    {
        idle = IsLocked || Pointer.Held() ? 0 : idle + seconds;
        if (idle <= Delay)
        {
            rest = Shift;
            return;
        }
        var part = (idle - Delay) / SwingTime;
        (Shift, idle) = part < 1 ? (rest + SwingReach * MathF.Sin(part * MathF.Tau), idle) : (rest, 0);
    }
}
