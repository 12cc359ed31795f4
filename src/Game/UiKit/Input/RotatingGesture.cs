using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A dial that counts to the nearest step, up to a limit.</summary>
public sealed class RotatingGesture : TurningDial
{
    /// <summary>−1 for none.</summary>
    public float limitedValue = -1;

    /// <summary>The value, whether it gets there by itself, and in how many seconds.</summary>
    public Action<float, bool, float>? OnRotatingUpdateWithAnimation;
    public Action? OnReachingLimitedValue;

    protected override float HighestValue => limitedValue;

    public void SetLimitedValue(float limitedValue) => this.limitedValue = limitedValue;

    public void SetToUnlimitedValue() => limitedValue = -1;

    protected override float ValueAt(float steps) => MathF.Round(steps);

    protected override void Report(float value, bool isAnimated, float seconds) => OnRotatingUpdateWithAnimation?.Invoke(value, isAnimated, seconds);

    protected override void OnHighestValue()
    {
        OnBeingReleased();
        OnReachingLimitedValue?.Invoke();
    }
}

/// <summary>A dial that counts whole steps up to a target, where it stays for good. It hears its own presses.</summary>
public sealed class RotatingGesture2D : TurningDial
{
    /// <summary>−1 for none.</summary>
    public float targetValue = -1;

    /// <summary>Degrees in one frame beyond which the finger has leapt.</summary>
    public float rotatingSensitivity = 45;

    /// <summary>Seconds that the spin back takes at most; 0 for any.</summary>
    public float autoRotatingMaximumDuration;

    [NotCopied] public bool isTargetAchieved;

    /// <summary>The value, and the seconds in which it gets there.</summary>
    public Action<float, float>? OnRotatingUpdateWithAnimation;
    public Action? OnReachingTargetValue;
    public EventTrigger? thisUiEventTrigger;

    protected override float HighestValue => targetValue;

    protected override bool IsListening => base.IsListening && !isTargetAchieved;

    protected override bool StaysInReach => !isTargetAchieved;

    protected override void Start()
    {
        thisUiEventTrigger = Object.Need<EventTrigger>();
        thisUiEventTrigger.Pressed.Add(OnBeingPressed);
        thisUiEventTrigger.Released.Add(OnBeingReleased);
    }

    public void SetTargetValue(float targetValue) => this.targetValue = targetValue;

    public float GetTargetValue() => targetValue;

    protected override float ValueAt(float steps) => MathF.Floor(steps);

    protected override bool IsLeap(float degrees) => MathF.Abs(degrees) > rotatingSensitivity;

    protected override void Report(float value, bool isAnimated, float seconds) => OnRotatingUpdateWithAnimation?.Invoke(value, seconds);

    protected override (float Degrees, float Seconds) WayBack(float turned)
    {
        var seconds = turned / autoRotatingSpeed;
        return (turned, autoRotatingMaximumDuration > 0 ? Math.Min(seconds, autoRotatingMaximumDuration) : seconds);
    }

    protected override void OnHighestValue()
    {
        isTargetAchieved = true;
        OnBeingReleased();
        OnReachingTargetValue?.Invoke();
    }
}
