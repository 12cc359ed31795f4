using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>Takes the child from room to room, out of the hub, and back in.</summary>
public sealed partial class Hub_FastTravel : Behaviour
{
    /// <summary>The guide and the Zivorero stand so far from the middle of the view, one on each side.</summary>
    public const float BesideGuide = 300;

    private const float Moment = 0.25f;

    private static readonly Shared<Hub_FastTravel?> Newest = new(() => null);

    public List<Hub_AreaManager> list_Areas = [];
    public SceneObject room_Start, room_PlanetSelect, room_Noticeboard, room_ExitToExterior;
    public SceneObject room_ExitToInterior, room_Shop, room_AnimatedLesson, room_Multiplayer;
    public SceneObject obj_JoinAClassTerminal, obj_DoorToExterior;
    public Animator door_ToExterior, door_ToInterior, door_ToAnimatedLesson, door_ToQuiz, door_ToMultiplayer, door_ToShop;

    /// <summary>The Zivorero has walked up to the shop's door, and the lock is free.</summary>
    public Handlers ShopEntered { get; } = new();

    public static Hub_FastTravel? _this => Newest.Value;

    public static SceneObject GetRoomStart => _this!.room_Start;

    public static SceneObject GetRoomPlanetSelect => _this!.room_PlanetSelect;

    public static SceneObject GetRoomAnimatedLesson => _this!.room_AnimatedLesson;

    public static SceneObject GetRoomMultiplayer => _this!.room_Multiplayer;

    public static Hub_AreaManager? GetRoomArea(SceneObject room) => _this!.list_Areas.Find(area => area.list_Containers.Contains(room));

    public static void DisableAllAreas() => _this!.ShowOnly(null);

    public static void _MoveToRoom(SceneObject room) => _this!.MoveToRoom(room);

    public static void _MoveToShop() => _MoveToRoom(_this!.room_Shop);

    public static void _MoveToRoomStart() => _MoveToRoom(GetRoomStart);

    public static void _MoveToJoinAClassTerminal() => _this!.MoveToObj(_this.room_Noticeboard, _this.obj_JoinAClassTerminal);

    public static void _GoToExterior() => _this!.GoToExterior();

    /// <summary>Closes the circle, unless it is closed.</summary>
    public static IEnumerator<Wait> CloseWipe()
    {
        if (GetBlockerTweenScale.Factor > 0)
            yield return GetBlockerTweenScale.Reverse();
    }

    public void MoveToRoom(SceneObject room)
    {
        if (SetOff(room, "Moving to room: " + room.Name) is { } area)
            StartRoutine(RunMove(room, area));
    }

    public void MoveToObj(SceneObject room, SceneObject obj)
    {
        if (SetOff(room, "Moving to obj: " + obj.Name) is { } area)
            StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            yield return Wait.For(JumpTo(area, room.X + obj.X));
            yield return Wait.For(OpenView());
            isAnimating = false;
            Hub_TrackingTimers.StartTrackingTimeInArea(room);
        }
    }

    public void GoToShop()
    {
        if (!isGuidedTutorial)
            WalkToDoor(room_Shop, door_ToShop, ShopEntered.Call);
    }

    public void GoToExterior() => WalkToDoor(room_ExitToExterior, door_ToExterior, () => MoveToRoom(room_ExitToInterior));

    public void GoToInterior()
    {
        if (!isGuidedTutorial)
            WalkToDoor(room_ExitToInterior, door_ToInterior, () => MoveToObj(room_ExitToExterior, obj_DoorToExterior));
    }

    protected override void OnCreated() => Newest.Value = this;

    /// <summary>Takes the lock and gives the room's area; null where the move is dropped.</summary>
    private static Hub_AreaManager? SetOff(SceneObject room, string note)
    {
        if (!TryLock())
            return null;
        GameLog.Debug(note);
        StopZivoreroMove();
        if (GetRoomArea(room) is { } area)
            return area;
        GameLog.Debug($"Invalid room: {room.Name}, {room.LocalPosition}");
        isAnimating = false;
        return null;
    }

    private static void PlaceBesideGuide()
    {
        var middle = GetZivoreroObj.LocalPosition;
        if (currStep == HubStep.TakeOff)
            GetZivoreroObj.LocalPosition = middle with { X = middle.X - BesideGuide };
        else
        {
            currStep = currStep == HubStep.Welcome ? HubStep.Moon : HubStep.Map;
            GetZivoreroObj.LocalPosition = middle with { X = middle.X + BesideGuide };
            GetNPCTweenPos.From = middle with { X = middle.X - BesideGuide };
            GetNPCTweenPos.Object.LocalScale = new(-1, 1, 1);
        }

        GetNPCTweenPos.Reset().Object.Show();
    }

    /// <summary>The door opens at once, so that the tap is answered while the Zivorero pauses.</summary>
    private static IEnumerator<Wait> StepUpTo(SceneObject room, Animator door)
    {
        StopZivoreroMove();
        if (!door.IsIn(Hub_DoorAnimTrigger.Open))
            door.Play(Hub_DoorAnimTrigger.Open);
        yield return zivorero_TweenPos.Duration;
        var (area, x) = (GetRoomArea(room)!, room.ToLocal(door.Object.Position).X + room.X);
        GetCameraObj.MoveTo(x, GetCameraObj.Y, Moment);
        yield return WalkTo(new(x, area.maxYPos, 0), Moment);
    }

    private void WalkToDoor(SceneObject room, Animator door, Action then)
    {
        if (TryLock())
            StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            yield return Wait.For(StepUpTo(room, door));
            isAnimating = false;
            then();
        }
    }

    private void ShowOnly(Hub_AreaManager? shown)
    {
        foreach (var area in list_Areas)
            area.Object.Active = area == shown;
    }

    private IEnumerator<Wait> RunMove(SceneObject room, Hub_AreaManager area)
    {
        if (IsAt(HubStep.PickRoom))
        {
            isAnimating = false;
            yield return Wait.For(AdvanceText());
            isAnimating = true;
        }

        yield return Wait.For(JumpTo(area, room.X));
        if (isGuidedTutorial)
            PlaceBesideGuide();
        if (room == room_Start)
            ufo_Animator.Play(ShipIdle);
        var (door, closing) = DoorBehind(room);
        door?.Play(Hub_DoorAnimTrigger.OpenLoop);
        yield return Wait.For(OpenView());
        if (door is not null)
        {
            door.Play(Hub_DoorAnimTrigger.Close);
            yield return closing;
        }

        if (isGuidedTutorial)
            yield return Moment;
        ShowStepOrUnlock();
        Hub_TrackingTimers.StartTrackingTimeInArea(room);
    }

    /// <summary>The door that closes behind who arrives in a room, and the seconds that takes.</summary>
    private (Animator? Door, float Seconds) DoorBehind(SceneObject room) =>
        room == room_ExitToInterior ? (door_ToInterior, 0.6f)
        : room == room_AnimatedLesson ? (door_ToAnimatedLesson, 0.62f)
        : room == room_Multiplayer ? (door_ToMultiplayer, 0.6f)
        : room == room_Shop ? (door_ToShop, 0.2f)
        : (null, 0);

    private IEnumerator<Wait> JumpTo(Hub_AreaManager area, float x)
    {
        Hub_TrackingTimers.StopTrackingTimeInArea();
        if (fastTravel.Active)
            yield return Wait.For(ClosePanel());
        yield return Wait.For(CloseWipe());
        ShowOnly(area);
        GetCameraObj.LocalPosition = new(x, 0, 0);
        GetZivoreroObj.LocalPosition = new(x, area.zivorero_StartHeight, 0);
        GetZivoreroObj.Show();
        Face(-1);

        // Its room is shown with the next frame, and only then can a door be told what to do.
        yield return Wait.Frame;
    }

    private IEnumerator<Wait> OpenView()
    {
        yield return Moment;
        fastTravel_TeleportAnim.Hide();
        GetPanelLoading.Hide();
        yield return GetBlockerTweenScale.Forward();
    }
}
