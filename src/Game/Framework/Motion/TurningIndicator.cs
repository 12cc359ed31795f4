using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A sign that turns once, hides, waits and turns again: here is something to rotate.</summary>
public class TurningIndicator : Behaviour
{
    /// <summary>Degrees a second.</summary>
    public float turningIndicatorSpeed = 360;
    public float turningIndicatorMaxAngle = 360;

    /// <summary>Seconds before each turn.</summary>
    public float turningIndicatorDelay = 1;

    /// <summary>Clockwise unless this is 1.</summary>
    protected virtual int Direction => -1;

    protected override void OnCreated() => Object.Hide();

    public void CallToShowTurningIndicator()
    {
        HideTurningIndicator();
        After(turningIndicatorDelay, ShowTurningIndicator);
    }

    public void ShowTurningIndicator()
    {
        Object.Show();
        Object.LocalAngles = Vector3.Zero;
        StopRoutine(nameof(RunTurning));
        StartRoutine(RunTurning());
    }

    public void HideTurningIndicator() => HideTurningIndicator(false);

    public void HideTurningIndicator(bool needToRepeat)
    {
        Cancel(ShowTurningIndicator);
        StopRoutine(nameof(RunTurning));
        Object.Hide();
        if (needToRepeat)
            CallToShowTurningIndicator();
    }

    private IEnumerator<Wait> RunTurning()
    {
        for (var turned = 0f; turned < turningIndicatorMaxAngle;)
        {
            turned += turningIndicatorSpeed * GameClock.FrameTime;
            Object.Angle = turned * Direction;
            yield return Wait.Frame;
        }
        HideTurningIndicator(true);
    }
}

/// <summary>The same sign, which begins by itself and may turn the other way.</summary>
public sealed class TurningIndicator2D : TurningIndicator
{
    public bool isReversed;
    public bool playOnAwake = true;

    protected override int Direction => isReversed ? 1 : -1;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (playOnAwake)
            CallToShowTurningIndicator();
    }
}
