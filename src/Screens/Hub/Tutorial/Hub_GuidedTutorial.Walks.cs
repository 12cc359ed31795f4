using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_FastTravel;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// The guide comes, leads the way and goes.
public sealed partial class Hub_GuidedTutorial
{
    public const string DoorOpens = "HangarDoor_Open", DoorCloses = "HangarDoor_Close";

    /// <summary>From the middle of the ship's room to where the guide waits, out of sight.</summary>
    public const float WaitsAt = 1400;

    private const float Pace = 1000, HeadStart = 0.2f, Dash = 0.25f, DoorTime = 0.6f, Doorstep = -460, FarAway = 3000;

    private SceneObject Guide => npc_TweenPos.Object;

    private static float SecondsFor(SceneObject walker, float x) => Math.Abs(x - walker.X) / Pace;

    private void TurnGuide(int scale) => Guide.LocalScale = new(scale, 1, 1);

    private Tween WalkIn()
    {
        var x = GetRoomPlanetSelect.X;
        var y = currStep == HubStep.TakeOff ? npc_TweenPos.From.Y : zivorero_TweenPos.To.Y;
        (npc_TweenPos.From, npc_TweenPos.To) = (new(x + WaitsAt, y, 0), new(x + BesideGuide, y, 0));
        return npc_TweenPos.Restart();
    }

    /// <summary>Guide and Zivorero walk on until the camera has this place in its middle, with one of them on each side.</summary>
    /// <param name="guideSide">1 is right, −1 left.</param>
    private IEnumerator<Wait> WalkTogether(float x, int guideSide)
    {
        var (guideX, childX) = (x + guideSide * BesideGuide, x - guideSide * BesideGuide);
        TurnGuide(-guideSide);
        Guide.MoveTo(guideX, Guide.Y, SecondsFor(Guide, guideX));
        yield return HeadStart;

        var seconds = SecondsFor(GetZivoreroObj, childX);
        GetCameraObj.MoveTo(x, GetCameraObj.Y, seconds);
        yield return WalkTo(GetZivoreroObj.LocalPosition with { X = childX }, seconds);
        Face(guideSide);
        TurnGuide(currStep == HubStep.Praise ? 1 : -1);
    }

    private IEnumerator<Wait> LeaveThroughDoor()
    {
        var layer = Guide.Get<Panel>();
        var depth = layer.Depth;
        layer.Depth = GetZivoreroObj.Get<Panel>().Depth - 1;
        zivorero_TweenPos.Duration = Dash;
        TurnGuide(1);
        Guide.MoveTo(GetCameraObj.X, Doorstep, Dash);
        yield return 2 * Dash;
        door_ToExterior.Play(DoorOpens);
        yield return DoorTime;
        Guide.Hide();
        layer.Depth = depth;
        door_ToExterior.Play(DoorCloses);
        yield return DoorTime;
    }

    private Tween DashOff()
    {
        TurnGuide(1);
        return Guide.MoveTo(room_RewardSystem1.X - FarAway, Guide.Y, Dash);
    }
}
