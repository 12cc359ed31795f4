namespace Tolvik.Screens.Hub;

/// <summary>How far the day's missions are. A new one is done, but has not been shown on this device.</summary>
public enum MissionState { Open, FirstNew, FirstDone, SecondNew, BothNew, AllDone }

public static class MissionStates
{
    /// <summary>The route is travelled in order: the second mission waits for the first, also where it was played before.</summary>
    public static MissionState Of(bool isFirstDone, bool isFirstShown, bool isSecondDone, bool isSecondShown) =>
        (isFirstDone, isFirstShown, isSecondDone, isSecondShown) switch
        {
            (true, false, true, false) => MissionState.BothNew,
            (true, false, _, _) => MissionState.FirstNew,
            (true, true, true, false) => MissionState.SecondNew,
            (true, true, true, true) => MissionState.AllDone,
            (true, true, false, false) => MissionState.FirstDone,
            _ => MissionState.Open,
        };
}
