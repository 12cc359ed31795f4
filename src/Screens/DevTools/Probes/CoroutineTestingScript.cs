/*
 * Shows when each kind of wait ends, by a log line before and after it. The buttons start routines
 * on CoroutineTestingScript; the plain waits all go through RunWait, while the two that watch a
 * condition go through RunClock, which also runs the clock on view. Update moves that clock on,
 * and the conditions read it.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Waits", "Waits", "Start a wait and look when its second line comes")]
sealed class WaitsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var script = Part<CoroutineTestingScript>("script");
        script.clock = Text("clock", "0", 0, 320, Letters.Golden with { Size = 330 }, 900);
        script.seconds = Field("Seconds", "2", InputKind.Number);
        Control("Next frame", () => script.StartRoutine(script.RunYieldReturnNullCoroutine()));
        Control("End of frame", () => script.StartRoutine(script.RunWaitForEndOfFrameCoroutine()));
        Control("Physics step", () => script.StartRoutine(script.RunWaitForFixedUpdateCoroutine()));
        Control("Game time", () => script.StartRoutine(script.RunWaitForSecondCoroutine(Seconds())));
        Control("Real time", () => script.StartRoutine(script.RunWaitForSecondRealtimeCoroutine(Seconds())));
        Control("Another wait", () => script.StartRoutine(script.RunWaitAnotherCoroutine()));
        Control("Until the clock", () => script.StartRoutine(script.RunWaitUntilCoroutine(Seconds())));
        Control("While the clock", () => script.StartRoutine(script.RunWaitWhileCoroutine(Seconds())));
        // Swaps 1 and 0, so a second press lets the time go on. It allows game time and real time
        // to be compared.
        Control("Stop the time", static () => GameClock.Scale = 1 - GameClock.Scale, Look.Orange);

        // Called inside the buttons' actions, so the field is read at each press.
        float Seconds() => Number(script.seconds);
    }
}

/// <summary>Each routine logs a line, makes one wait, and logs another when it is over.</summary>
sealed class CoroutineTestingScript : Behaviour
{
    public Label clock;
    public InputField seconds;
    /// <summary>
    /// While it is true the timer counts up, not down.
    /// </summary>
    public bool isCountdown;

    /// <summary>Watched by the last two waits. It stands still past ten seconds.</summary>
    public float timer;

    public IEnumerator<Wait> RunYieldReturnNullCoroutine() => RunWait(Wait.Frame);

    public IEnumerator<Wait> RunWaitForSecondCoroutine(float in_second) => RunWait(in_second);

    public IEnumerator<Wait> RunWaitForSecondRealtimeCoroutine(float in_second) => RunWait(Wait.RealSeconds(in_second));

    public IEnumerator<Wait> RunWaitForEndOfFrameCoroutine() => RunWait(Wait.EndOfFrame);

    public IEnumerator<Wait> RunWaitForFixedUpdateCoroutine() => RunWait(Wait.PhysicsStep);

    public IEnumerator<Wait> RunWaitAnotherCoroutine()
    {
        GameLog.Debug("start coroutine and wait RunWaitForSecondCoroutine to run");
        // Waits for a whole routine, always of two seconds. The inner lines are logged between the
        // outer ones.
        yield return StartRoutine(RunWaitForSecondCoroutine(2));
        GameLog.Debug("end coroutine");
    }

    /// <summary>
    /// The condition reads the timer anew at each check. This and the next method state opposite
    /// conditions, so both end when the timer reaches the given value.
    /// </summary>
    public IEnumerator<Wait> RunWaitUntilCoroutine(float in_timer) => RunClock(Wait.Until(() => timer >= in_timer));

    public IEnumerator<Wait> RunWaitWhileCoroutine(float in_timer) => RunClock(Wait.While(() => timer < in_timer));

    protected override void Update()
    {
        // Tested before adding, so the timer ends just past 10: a wait for 10 is met, one for 12
        // is not.
        if (timer <= 10 && isCountdown)
            timer += GameClock.FrameTime;
        clock.Text = timer.ToString("0.0");
    }

    private static IEnumerator<Wait> RunWait(Wait wait)
    {
        GameLog.Debug("start coroutine");
        yield return wait;
        GameLog.Debug("end couroutine");
    }

    /// <summary>
    /// The timer goes back to 0 before the wait is handed over; left at 5 from an earlier run, it
    /// would meet a target of 2 at once. Both clock routines share these fields.
    /// </summary>
    private IEnumerator<Wait> RunClock(Wait wait)
    {
        GameLog.Debug("start coroutine");
        (timer, isCountdown) = (0, true);
        yield return wait;
        isCountdown = false;
        GameLog.Debug("end coroutine");
    }
}
