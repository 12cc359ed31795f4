using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>What follows when a game's timer runs out.</summary>
public enum TimeUp
{
    /// <summary>What stands is the answer, as if the child had submitted it.</summary>
    Judge,

    /// <summary>The answer is wrong, whatever stands.</summary>
    Wrong,

    /// <summary>
    /// The answer is wrong, and the question comes again if it gets a new time. In an adaptive build the engine decides that.
    /// </summary>
    WrongAndAgain,

    /// <summary>The game ends: an open question isn't recorded, a given answer is shown first. An adaptive game plays on.</summary>
    End,

    /// <summary>The same at once: an answer that is still being shown doesn't count.</summary>
    EndAtOnce,
}

// What counts while a child thinks: the timer, the time bonus and the hint hands.
public abstract partial class QuestionGame<TRecord>
{
    private const float RingSeconds = 1;

    /// <summary>
    /// The host fills, starts and stops it. It runs while <see cref="TimerRuns"/>, and stands still in a pause and behind an
    /// instruction or hint.
    /// </summary>
    public RadialCountdownTimer? timer;

    /// <summary>Calls a child who waits. It runs while a question is open.</summary>
    public RandomTScaleScript? idleHint;

    /// <summary>The timer, not the child, has closed this question. It holds until the next one.</summary>
    [NotCopied] public bool IsTimeUp { get; private set; }

    /// <summary>A full timer. Read before each <see cref="BringIn"/>, so it may go by the level or the question.</summary>
    protected virtual float TimerSeconds => totalGameTime;

    /// <summary>The timer is filled once, not for each question.</summary>
    protected virtual bool TimerIsForWholeGame => false;

    /// <summary>While an answer is awaited, but not in the tutorial, unless the game says otherwise.</summary>
    protected virtual bool TimerRuns => IsOpen && !IsTutorial;

    protected virtual TimeUp WhenTimeIsUp => TimeUp.Judge;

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
    }

    protected int HintLevel => IsTutorial ? 0 : CurrentLevel;

    private void ArmHints(bool on)
    {
        idleHint?.OnOffPreMotionHand(HintLevel, on);
        idleHint?.OnOffTweenScale(on);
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
        var runs = phase != Phase.Closed && GameClock.Scale > 0 && TimerRuns && !IsExplaining;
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
        switch (WhenTimeIsUp)
        {
            case TimeUp.End or TimeUp.EndAtOnce when IsAdaptive:
                break;
            case TimeUp.End:
                EndGameAfterAnswer();
                break;
            case TimeUp.EndAtOnce:
                DropAnswer();
                EndGame();
                break;
            case var _ when phase is Phase.Open or Phase.Locked:
                IsTimeUp = true;
                SubmitAnswer();
                break;
        }
    }
}
