using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

// Where the hand is, and the steps that a hint waits on. Places are in this object's own units.
public sealed partial class PremotionFeedbackController
{
    private const float tapDuration = 0.583f, releaseDuration = 0.167f, FadeSeconds = 0.15f;

    public void SetTweenPosition(Vector3 from, Vector3 to, float duration)
    {
        (startObject, targetObject) = (null, null);
        SetDrag(isReversible ? to : from, isReversible ? from : to, duration);
    }

    public void SetTweenToTargetObject(Vector3 from, SceneObject target, float duration)
    {
        (startObject, targetObject) = (null, target);
        var there = GetLocalPositionFromObject(target);
        SetDrag(isReversible ? there : from, isReversible ? from : there, duration);
    }

    public void SetTweenFromStartToTarget(SceneObject start, SceneObject target, float duration)
    {
        (startObject, targetObject) = (start, target);
        var (here, there) = (GetLocalPositionFromObject(start), GetLocalPositionFromObject(target));
        SetDrag(isReversible ? there : here, isReversible ? here : there, duration);
    }

    private void SetDrag(Vector3 from, Vector3 to, float duration)
    {
        tapObject = null;
        Pose("Idle");
        tweenObject.Show();
        SetTweenObjectPosition(from);
        isTweenPos = true;
        if (tweenPos is null)
            return;
        (tweenPos.From, tweenPos.To, tweenPos.Duration) = (from, to, duration);
        tweenPos.Enabled = false;
    }

    public void SetTapObjectPosition(Vector3 pos)
    {
        startObject = targetObject = tapObject = null;
        SetTweenObjectPosition(pos);
        isTweenPos = false;
    }

    public void SetTapObjectFromGameObject(SceneObject obj)
    {
        startObject = targetObject = null;
        tapObject = obj;
        isTweenPos = false;
    }

    public void SetTweenObjectPosition(Vector3 pos) => tweenObject.LocalPosition = pos;

    public void SetTweenObjectRotation(Vector3 rotate) => tweenObject.LocalAngles = rotate;

    public void SetTweenObjectScale(Vector3 scale) => tweenObject.LocalScale = scale;

    /// <summary>The hand presses. Without a fade it must already be seen, or appears at once.</summary>
    public IEnumerator<Wait> PlayTap(bool enableAlpha = true)
    {
        GoToStart(startObject);
        if (enableAlpha)
            yield return Wait.For(Fade(0, 1));
        else
            ShowHand();
        Pose("Tap");
        yield return tapDuration;
    }

    public IEnumerator<Wait> PlayRelease(bool enableAlpha = true)
    {
        Pose("Release");
        yield return releaseDuration;
        if (enableAlpha)
            yield return Wait.For(Fade(1, 0));
        else
            ShowHand();
    }

    /// <summary>Drags to the target, also when that moves.</summary>
    public IEnumerator<Wait> PlayTweenPos()
    {
        GoToStart(isReversible ? targetObject : startObject);
        Pose("Drag");
        yield return Wait.Frame;
        yield return Wait.For(Move());
    }

    /// <summary>Moves on without holding anything.</summary>
    public IEnumerator<Wait> PlayTweenPosWithIdleMotion()
    {
        GoToStart(isReversible ? targetObject : startObject);
        Pose("Idle");
        yield return Wait.For(Move());
    }

    private IEnumerator<Wait> Move()
    {
        if (tweenPos is null)
        {
            Log("Forgot to initialize?");
            yield break;
        }
        tweenPos.Forward();
        currentTweenToTarget = StartRoutine(RunTweenPositionToTarget(tweenPos));
        yield return tweenPos.Duration;
        StopTracking();
    }

    private IEnumerator<Wait> RunTweenPositionToTarget(PositionTween tween)
    {
        var followed = isReversible ? startObject : targetObject;
        while (followed.Exists())
        {
            tween.To = GetLocalPositionFromObject(followed);
            yield return Wait.Frame;
        }
    }

    private void StopTracking()
    {
        currentTweenToTarget?.Stop();
        currentTweenToTarget = null;
    }

    private void GoToStart(SceneObject? start)
    {
        if (isTweenPos)
            tweenPos?.Reset();
        if (start.Exists())
        {
            SetTweenObjectPosition(GetLocalPositionFromObject(start));
            if (tweenPos is not null)
                tweenPos.From = tweenObject.LocalPosition;
        }
        if (tapObject.Exists())
            SetTweenObjectPosition(GetLocalPositionFromObject(tapObject));
    }

    private IEnumerator<Wait> Fade(float from, float to)
    {
        SetAlphaFromValueToValue(from, to, FadeSeconds);
        return PlayAlpha();
    }

    public void SetAlphaFromValueToValue(float from, float to, float duration)
    {
        if (tweenAlpha is null)
            return;
        (tweenAlpha.From, tweenAlpha.To, tweenAlpha.Duration) = (from, to, duration);
        tweenAlpha.Reset();
    }

    /// <summary>Over after one frame: the fade runs on beside the next step.</summary>
    public IEnumerator<Wait> PlayAlpha()
    {
        tweenAlpha?.Forward();
        yield return Wait.Frame;
    }

    private void ShowHand()
    {
        tweenAlpha?.Stop();
        if (widget is not null)
            widget.Alpha = 1;
    }

    private void Pose(string name)
    {
        if (handAnimator?.Has(name) == true)
            handAnimator.Play(name);
    }

    private Vector3 GetLocalPositionFromObject(SceneObject thing) => Object.ToLocal(thing.Position);
}
