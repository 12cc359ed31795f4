using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// A dial that is turned by drawing a finger around its middle. Turning it clockwise counts up from 0, turn after turn;
/// past its start it stays at 0. It listens from the press to the release.
/// </summary>
public abstract class TurningDial : Behaviour
{
    public float degreeToIncrease = 45;

    /// <summary>When it is let go the value returns to 0 and the dial spins back.</summary>
    public bool isValueResetUponRelease;

    /// <summary>Degrees a second of the spin back.</summary>
    public float autoRotatingSpeed = 360;

    /// <summary>It can't be turned back.</summary>
    public bool isOneDirection;

    [NotCopied] public bool isEnabled, isDragging, isAutoRotating;

    /// <summary>Degrees of dial and finger when the drag began.</summary>
    [NotCopied] public float startRotation, startAngle;

    [NotCopied] public float currentValue, lastValue;

    /// <summary>Clockwise degrees that the finger has drawn it, whole turns counted.</summary>
    [NotCopied] public float accumulatedRotation;

    [NotCopied] public float prevRotation;

    public Action? OnRotatingBegin, OnRotatingEnded;

    /// <summary>The value, in every frame of a drag.</summary>
    public Action<float>? OnRotatingUpdate;

    private float shownRotation;
    private bool isHeld;

    /// <summary>It is let go when it passes this value; below 0 there is none.</summary>
    protected abstract float HighestValue { get; }

    protected virtual bool IsListening => isEnabled && !isAutoRotating;

    protected abstract float ValueAt(float steps);

    /// <summary>The finger leapt across the dial instead of turning it.</summary>
    protected virtual bool IsLeap(float degrees) => false;

    protected abstract void Report(float value, bool isAnimated, float seconds);

    protected abstract void OnHighestValue();

    /// <summary>How far it spins back, and in which time.</summary>
    protected virtual (float Degrees, float Seconds) WayBack(float turned) => (turned % 360, turned % 360 / autoRotatingSpeed);

    public void OnBeingPressed() => isEnabled = true;

    public void EnableDetection() => isEnabled = true;

    public void DisableDetection() => isEnabled = false;

    public float GetCurrentValue() => currentValue;

    public void ResetAccumulatedRotation() => accumulatedRotation = 0;

    public void Reset()
    {
        currentValue = lastValue = accumulatedRotation = shownRotation = 0;
        Object.Angle = 0;
    }

    protected override void Update()
    {
        if (!IsListening)
            isDragging = false;
        else if (isDragging)
            Turn();
        else
            Grab();
    }

    protected override void OnDisabled()
    {
        if (!isAutoRotating)
            return;
        isAutoRotating = false;
        Object.Angle = 0;
    }

    private void Grab()
    {
        isDragging = isHeld = true;
        (startRotation, startAngle) = (Object.WorldAngle, FingerAngle());
        prevRotation = Clockwise(startRotation);
        // It goes on from how the dial stands, with the whole turns that it has made.
        accumulatedRotation = shownRotation = prevRotation + 360 * MathF.Round((accumulatedRotation - prevRotation) / 360);
        OnRotatingBegin?.Invoke();
    }

    private void Turn()
    {
        var rotation = Clockwise(startRotation + FingerAngle() - startAngle);
        var step = MathF.IEEERemainder(rotation - prevRotation, 360);
        if (!IsLeap(step))
        {
            prevRotation = rotation;
            Turn(step);
        }
        else if (isOneDirection)
            prevRotation = rotation;

        var isHighest = HighestValue >= 0 && currentValue > HighestValue;
        if (isHighest)
            currentValue = HighestValue;
        OnRotatingUpdate?.Invoke(currentValue);
        Report(currentValue, false, 0);
        if (isHighest)
            OnHighestValue();
        lastValue = currentValue;
    }

    private void Turn(float step)
    {
        accumulatedRotation += step;
        if (accumulatedRotation < 0)
        {
            if (isOneDirection)
                accumulatedRotation -= step;
            else
                Reset();
        }
        else if (!isOneDirection || accumulatedRotation > shownRotation)
        {
            shownRotation = accumulatedRotation;
            currentValue = ValueAt(accumulatedRotation / degreeToIncrease);
            Object.WorldAngle = -accumulatedRotation;
        }
    }

    /// <summary>Once for each drag, also when the dial has let itself go before the finger does.</summary>
    public void OnBeingReleased()
    {
        isEnabled = false;
        if (!isHeld)
            return;
        isHeld = false;
        if (isValueResetUponRelease && StaysInReach)
            SpinBack();
        OnRotatingEnded?.Invoke();
    }

    /// <summary>False once the dial has done its work and keeps its value.</summary>
    protected virtual bool StaysInReach => true;

    private void SpinBack()
    {
        var (degrees, seconds) = currentValue > 0 ? WayBack(shownRotation) : (0, 0);
        Reset();
        if (seconds > 0)
            StartRoutine(RunSpinningBack(degrees, degrees / seconds));
        OnRotatingUpdate?.Invoke(0);
        Report(0, true, seconds);
    }

    private IEnumerator<Wait> RunSpinningBack(float degrees, float speed)
    {
        isAutoRotating = true;
        for (; degrees > 0; degrees -= speed * GameClock.FrameTime)
        {
            Object.Angle = -degrees;
            yield return Wait.Frame;
        }
        Object.Angle = 0;
        isAutoRotating = false;
    }

    private float FingerAngle() => Kit.AngleOf(Pointer.In(Object.Parent ?? Object) - Object.LocalPosition.AsVector2());

    private static float Clockwise(float angle) => (360 - angle % 360) % 360;
}
