using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Puts everything that a tutorial has moved back to its beginning.</summary>
public sealed class TutorialTweenReset : Behaviour
{
    public List<AlphaTween> list_TweensAlp = [];
    public List<ColorTween> list_TweensCol = [];
    public List<PositionTween> list_TweenPos = [];
    public List<RotationTween> list_TweensRot = [];
    public List<ScaleTween> list_TweenSca = [];
    public List<HeightTween> list_TweenHei = [];
    public List<WidthTween> list_TweenWid = [];

    public void TutorialReset()
    {
        GameLog.Debug("Tutorial Reset");
        foreach (var tween in (IEnumerable<Tween>)[.. list_TweensAlp, .. list_TweensCol, .. list_TweenPos, .. list_TweensRot, .. list_TweenSca, .. list_TweenHei, .. list_TweenWid])
            if (tween.Exists())
                tween.Reset();
    }
}

/// <summary>Plays the tweens of its object anew whenever it is shown.</summary>
public sealed class ReplayTweenOnEnable : Behaviour
{
    public bool isChildrenIncluded;

    /// <summary>Looks for the tweens only once.</summary>
    public bool needToCache = true;
    [NotCopied] public Tween[] tweeners = [];
    [NotCopied] public bool isCached;

    protected override void OnEnabled()
    {
        if (!isCached)
            tweeners = [.. isChildrenIncluded ? Object.AllInChildren<Tween>() : Object.All<Tween>()];
        isCached = needToCache;
        foreach (var tween in tweeners)
            tween.Restart();
    }
}

/// <summary>Plays chosen tweens anew whenever it is shown.</summary>
public sealed class ReplayTweenUponEnabled : Behaviour
{
    public Tween[] tweeners = [];

    protected override void OnEnabled()
    {
        foreach (var tween in tweeners)
            tween.Restart();
    }
}

public sealed class ScaleDownAndHide : Behaviour
{
    public float scaleDuration = 0.2f;

    public void Run()
    {
        Object.ScaleTo(new Vector3(0, 0, 1), scaleDuration);
        After(scaleDuration, Object.Hide);
    }
}

/// <summary>Swells once when it is shown.</summary>
public sealed class ScaleUpDownOnEnable : Behaviour
{
    public Vector3 startingScale = Vector3.One, scaleUpVector = new(1.1f, 1.1f, 1);
    public float scaleDuration = 0.2f;
    [NotCopied] public Vector3 originalScale;
    [NotCopied] public Tween? tweenScaleComponent;

    protected override void OnEnabled()
    {
        (originalScale, Object.LocalScale) = (Object.LocalScale, startingScale);
        tweenScaleComponent = Object.ScaleTo(scaleUpVector, scaleDuration);
        After(scaleDuration, ScaleDown);
    }

    protected override void OnDisabled()
    {
        Cancel(ScaleDown);
        tweenScaleComponent?.Stop();
        Object.LocalScale = originalScale;
    }

    private void ScaleDown() => tweenScaleComponent = Object.ScaleTo(originalScale, scaleDuration);
}

public sealed class StopTweenPosition : Behaviour
{
    public void StopTweenPos() => Object.Find<PositionTween>()?.Stop();
}
