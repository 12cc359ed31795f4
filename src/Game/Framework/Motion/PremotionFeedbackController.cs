using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// A hand that shows which gesture a question expects, once the child has left the screen alone for a while. The game hands
/// in a routine that says where the hand is and chains gesture steps; this counts the idle time and moves the hand.
/// <para>
/// A game calls <see cref="Initialize"/>, sets its hint and its idle time, and <see cref="ActivateTimer"/> when a question
/// can be answered. A touch is <see cref="StopTimer"/>, its end <see cref="StartTimer"/>, an answer <see cref="TerminateTimer"/>.
/// </para>
/// </summary>
public sealed partial class PremotionFeedbackController : Behaviour
{
    /// <summary>A new run of a hint.</summary>
    public delegate IEnumerator<Wait> IEnumeratorEvent();

    public bool enableDebugLog;

    /// <summary>Its states are the finger's poses: "Idle", "Tap", "Drag", "Release".</summary>
    public Animator? handAnimator;

    /// <summary>The hand.</summary>
    public SceneObject tweenObject;
    public float durationToTriggerFeedback;

    /// <summary>Walks the list of hints forward, then back with start and target swapped.</summary>
    public bool canReverse;

    [NotCopied] public string currentFeedbackName = "";
    [NotCopied] public PositionTween? tweenPos;
    [NotCopied] public RotationTween? tweenRotate;
    [NotCopied] public ScaleTween? tweenScale;
    [NotCopied] public AlphaTween? tweenAlpha;
    [NotCopied] public Widget? widget;
    [NotCopied] public bool isTweenPos, useAdvancedFeedback, isFeedbackRunning, isCurrentFeedBackRunning, isReversible;
    [NotCopied] public IEnumeratorEvent? feedbackCallback;
    [NotCopied] public List<IEnumeratorEvent> feedbackCallbackList = [];
    [NotCopied] public Routine? currentTimer, currentFeedback, currentTweenToTarget;
    [NotCopied] public SceneObject? targetObject, startObject, tapObject;

    public void Initialize()
    {
        tweenPos = Ready<PositionTween>();
        tweenRotate = Ready<RotationTween>();
        tweenScale = Ready<ScaleTween>();
        tweenAlpha = Ready<AlphaTween>();
        widget = tweenObject.Find<Widget>();
        if (widget is not null)
            widget.Alpha = 0;
        tweenObject.Hide();
        useAdvancedFeedback = isFeedbackRunning = false;
        feedbackCallback = null;
        feedbackCallbackList = [];
    }

    private T? Ready<T>() where T : Tween, new()
    {
        var tween = tweenObject.Need<T>();
        tween.FollowsGameTime = true;
        tween.Enabled = false;
        return tween;
    }

    public void SetAnimationFeedback(IEnumeratorEvent? feedback) => feedbackCallback = feedback;

    public void SetDurationToTriggerFeedback(float time) => durationToTriggerFeedback = time;

    public void SetToAdvancedAnimation(bool enable) => useAdvancedFeedback = enable;

    public void SetAdvancedAnimationFeedback(IEnumerable<IEnumeratorEvent> feedbackList) => feedbackCallbackList = [.. feedbackList];

    /// <summary>In a list of hints: whether the one that plays shall make another pass.</summary>
    public bool RunCurrentFeedBack() => isCurrentFeedBackRunning;

    /// <summary>In a list of hints: this one has made its pass.</summary>
    public void EndOfFeedback() => isCurrentFeedBackRunning &= !useAdvancedFeedback;

    public bool GetReverveStatus() => isReversible;

    public void ActivateTimer()
    {
        Log("Activate timer");
        isFeedbackRunning = true;
        StartTimer();
    }

    public void TerminateTimer()
    {
        Log("Terminate timer");
        isFeedbackRunning = false;
        StopTimer();
    }

    public void StartTimer()
    {
        if (!isFeedbackRunning)
            return;
        // Two fingers lifted one after the other start one count.
        StopTimer();
        currentTimer = StartRoutine(RunTimer());
        Log("motion timer start");
    }

    public void StopTimer()
    {
        if (currentTimer is null)
            return;
        currentTimer.Stop();
        currentTimer = null;
        TerminateAnim();
        Log("motion timer stop");
    }

    private IEnumerator<Wait> RunTimer()
    {
        yield return durationToTriggerFeedback;
        tweenObject.Show();
        yield return Wait.Frame;
        if (!useAdvancedFeedback)
        {
            PlayFeedback(feedbackCallback);
            yield break;
        }
        var backward = false;
        for (var count = 0; feedbackCallbackList.Count > 0;)
        {
            yield return PlayFeedback(feedbackCallbackList[count]) is { } hint ? hint : Wait.Frame;
            count += backward ? -1 : 1;
            if (count >= 0 && count < feedbackCallbackList.Count)
                continue;
            // Both ends play twice in a row, once each way.
            backward = canReverse && !backward;
            isReversible = backward;
            count = backward ? feedbackCallbackList.Count - 1 : 0;
        }
    }

    private Routine? PlayFeedback(IEnumeratorEvent? feedback)
    {
        feedbackCallback = feedback;
        if (feedback is null)
            return null;
        isCurrentFeedBackRunning = true;
        currentFeedback = StartRoutine(feedback());
        currentFeedbackName = currentFeedback.Name;
        return currentFeedback;
    }

    public void TerminateAnim()
    {
        Log("Motion feedback end");
        currentFeedback?.Stop();
        currentFeedback = null;
        isCurrentFeedBackRunning = isReversible = false;
        currentFeedbackName = "NO FEEDBACK";
        StopTracking();
        tweenObject.Hide();
        tweenPos?.Stop();
        tweenScale?.Stop();
        tweenRotate?.Stop();
    }

    private void Log(string text)
    {
        if (enableDebugLog)
            GameLog.Debug(text);
    }
}
