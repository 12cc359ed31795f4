using Tolvik.Engine;
using Tolvik.Game.Adaptive;

namespace Tolvik.Game.Framework;

/// <summary>What follows when a game's timer runs out.</summary>
public enum TimeUp
{
    /// <summary>What stands is the answer, as if the child had submitted it.</summary>
    Judge,

    /// <summary>The answer is wrong, whatever stands.</summary>
    Wrong,

    /// <summary>The same, and the question comes again if it gets a new time. In an adaptive build the engine decides that.</summary>
    WrongAndAgain,

    /// <summary>The game ends: an open question isn't recorded, a given answer is shown first. An adaptive game plays on.</summary>
    End,
}

// What counts while a child thinks: the timer, the time bonus and the hint hands.
public abstract partial class QuestionGame<TRecord>
{
    private const float RingSeconds = 1;

    /// <summary>
    /// The host fills, starts and stops it. It stands still in a pause, behind an instruction or hint and, without
    /// <see cref="TimerRunsInTutorial"/>, in the tutorial.
    /// </summary>
    public RadialCountdownTimer? timer;

    /// <summary>Calls a child who waits. It runs while a question is open.</summary>
    public RandomTScaleScript? idleHint;

    /// <summary>The same for chained gestures: the game only gives it its hint.</summary>
    public PremotionFeedbackController? gestureHand;

    /// <summary>The timer, not the child, has closed this question. It holds until the next one.</summary>
    [NotCopied] public bool IsTimeUp { get; private set; }

    /// <summary>A full timer. Read before each <see cref="BringIn"/>, so it may go by the level or the question.</summary>
    protected virtual float TimerSeconds => totalGameTime;

    /// <summary>The timer is filled once, not for each question.</summary>
    protected virtual bool TimerIsForWholeGame => false;

    /// <summary>While an answer is awaited, unless the game says otherwise.</summary>
    protected virtual bool TimerRuns => IsOpen;

    /// <summary>The tutorial's question has its time too, for a build in which only the timer submits.</summary>
    protected virtual bool TimerRunsInTutorial => false;

    protected virtual TimeUp WhenTimeIsUp => TimeUp.Judge;

    /// <summary>A game of accuracy ends at a question that the timer closed, as at any other that was missed.</summary>
    protected virtual bool TimeUpCanLose => true;

    /// <summary>What the record keeps where the timer made the answer wrong.</summary>
    protected virtual string TimeUpAnswerText => "";

    /// <summary>Takes the place of <see cref="Judge"/> and <see cref="ShowOutcome"/> where the timer made the answer wrong.</summary>
    protected virtual IEnumerator<Wait> ShowTimeUp(TRecord question)
    {
        yield break;
    }

    private void RunClocks()
    {
        RunTimeBonus();
        if (timer is { isTimerSetUp: true })
            RunTimer(timer);
        if (gestureHand is not { isFeedbackRunning: true } hand)
            return;
        // Idle time counts from the last touch.
        if (Pointer.Held() || IsExplaining)
            hand.StopTimer();
        else if (hand.currentTimer is null)
            hand.StartTimer();
    }

    private void ArmHints(bool on)
    {
        idleHint?.OnOffPreMotionHand(CurrentLevel, on);
        idleHint?.OnOffTweenScale(on);
        if (on)
            gestureHand?.ActivateTimer();
        else
            gestureHand?.TerminateTimer();
    }

    private void FillTimer()
    {
        if (timer is null || timer.isTimerSetUp && TimerIsForWholeGame)
            return;
        timer.SetUp(TimerSeconds);
        timer.ResetTimer();
        timer.onTimerExpired = () => Runner.After(RingSeconds, () =>
        {
            if (!timer.IsRunning())
                timer.StopCurrentSound();
        });
    }

    private void RunTimer(RadialCountdownTimer dial)
    {
        var runs = phase != Phase.Closed && (!IsTutorial || TimerRunsInTutorial) && GameClock.Scale > 0 && TimerRuns && !IsExplaining;
        if (runs && dial.remainingTime <= 0)
            RunOutOfTime();
        else if (runs && !dial.IsRunning())
            dial.StartTimer();
        else if (!runs && dial.IsRunning())
            dial.StopTimer();
        else if (GameClock.Scale == 0)
            dial.StopCurrentSound(); // It may be ringing, and would until the pause is over.
    }

    private void RunOutOfTime()
    {
        if (WhenTimeIsUp == TimeUp.End)
        {
            if (!IsAdaptive)
                EndGameAfterAnswer();
        }
        else if (phase is Phase.Open or Phase.Locked)
        {
            IsTimeUp = true;
            SubmitAnswer();
        }
    }
}
