using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Which planet a quiz plays, and for how long. A scene that holds one is a quiz.</summary>
public sealed class QuizManager : SingletonForScene<QuizManager>
{
    public string currentPlanetID = "";
    public float currentTotalGameTime;

    public static bool IsEnabled() => Instance is not null;

    public void SetUp(string planetID, float totalGameTime) => (currentPlanetID, currentTotalGameTime) = (planetID, totalGameTime);

    public void StartTimer() { }

    public void StopTimer() { }
}

/// <summary>Counts up, and calls in every frame from the end of its time until it is stopped.</summary>
public sealed class QuizTimer : Behaviour
{
    public float currentTotalTime, totalTimeUsed;
    public bool isTimerRunning;

    [NotCopied] public Action? onTimesUp;

    public void SetUp(float totalTime) => (currentTotalTime, totalTimeUsed) = (totalTime, 0);

    public void StartTimer() => isTimerRunning = true;

    public void StopTimer() => isTimerRunning = false;

    protected override void Update()
    {
        if (!isTimerRunning)
            return;
        totalTimeUsed += GameClock.FrameTime;
        if (totalTimeUsed >= currentTotalTime)
            onTimesUp?.Invoke();
    }
}
