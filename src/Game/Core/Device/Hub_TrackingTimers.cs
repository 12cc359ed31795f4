using System.Globalization;
using Tolvik.Engine;
using static Tolvik.Game.Core.TrackTolvEvent;

namespace Tolvik.Game.Core;

/// <summary>Reports how long a child stays in the hub and in each of its rooms.</summary>
public sealed class Hub_TrackingTimers : Behaviour
{
    private static readonly Shared<Hub_TrackingTimers?> Newest = new(() => null);
    private static readonly Shared<bool> InRoom = new(() => false);

    private SceneObject? currArea;
    private float totalTimeSpentInScene;
    private float totalTimeSpentInArea;

    public static Hub_TrackingTimers? _this => Newest.Value;

    /// <summary>A room is being timed.</summary>
    public static bool isHubReady => InRoom.Value;

    public static void StartTrackingTimeInArea(SceneObject room)
    {
        if (_this is not { } timers)
            return;
        timers.currArea = room;
        InRoom.Value = true;
        TrackEvent(Category.HUB, "Going To Area", room.Name);
    }

    public static void StopTrackingTimeInArea()
    {
        if (_this is { currArea: { } room } timers && isHubReady)
            TrackEvent(Category.HUB, "Time spent in: " + room.Name, Seconds(timers.totalTimeSpentInArea));
        InRoom.Value = false;
    }

    public static void StopTrackingToGoToScene(string sceneName)
    {
        TrackEvent(Category.HUB, "Time spent in Hub", Seconds(_this?.totalTimeSpentInScene ?? 0));
        TrackEvent(Category.HUB, "Going To Scene", sceneName);
    }

    protected override void OnCreated()
    {
        Newest.Value = this;
        InRoom.Value = false;
    }

    protected override void Update()
    {
        if (isHubReady)
        {
            totalTimeSpentInScene += GameClock.FrameTime;
            totalTimeSpentInArea += GameClock.FrameTime;
        }
        else
            totalTimeSpentInArea = 0;
    }

    private static string Seconds(float seconds) => seconds.ToString("F2", CultureInfo.InvariantCulture);
}
