using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>What a gate's wheel and the capsule machine's handle share: they tick, and a hand shows how to turn them.</summary>
public abstract class SpaceshipDial : SpaceshipPart
{
    public RotatingGesture rotator;
    public float tickingValue = 5;
    public TurningIndicator turningIndicatorRef;

    private float lastRotationValue;

    protected override void OnCreated()
    {
        rotator.OnRotatingBegin = () =>
        {
            Sounds.PlayButtonClickSound();
            HideTurningIndicator();
        };
        rotator.OnRotatingEnded = () =>
        {
            if (!rotator.Enabled)
                return;
            Sounds.PlayBackButtonSound();
            CallToShowTurningIndicator();
        };
        rotator.OnRotatingUpdate = OnRotatingValueUpdated;
        rotator.Enabled = false;
    }

    protected virtual void OnRotatingValueUpdated(float value)
    {
        if (MathF.Abs(value - lastRotationValue) < tickingValue)
            return;
        lastRotationValue = value;
        Sounds.PlayGateWheelTurningSound();
    }

    /// <summary>It begins anew, springs back when it is let go, and the hand comes.</summary>
    public void EnableRotator()
    {
        rotator.Reset();
        rotator.DisableDetection();
        rotator.Enabled = rotator.isValueResetUponRelease = true;
        CallToShowTurningIndicator();
    }

    /// <summary>It stays as it stands, also under a finger.</summary>
    public void DisableRotator()
    {
        rotator.Enabled = rotator.isValueResetUponRelease = rotator.isDragging = false;
        rotator.OnBeingReleased();
        HideTurningIndicator();
    }

    public void CallToShowTurningIndicator() => turningIndicatorRef.CallToShowTurningIndicator();

    public void HideTurningIndicator() => turningIndicatorRef.HideTurningIndicator();
}
