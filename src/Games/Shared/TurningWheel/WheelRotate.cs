using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A wheel between two stops, so many whole turns from where it began. It ticks and turns its face with the finger.</summary>
public sealed class WheelRotate : WheelRotateBase
{
    /// <summary>Degrees from one click to the next.</summary>
    public float tick = 30;

    public SceneObject face;

    /// <summary>Whole turns to the stops: back, and on clockwise.</summary>
    public int minRevols = 3, maxRevols = 3;

    /// <summary>It has just come to a stop.</summary>
    public Handlers onReachMinRevolution { get; } = new();

    public Handlers onReachMaxRevolution { get; } = new();

    /// <summary>All degrees since the start.</summary>
    public float Rotation => totalCompleteRevs * 360 + totalRotation;

    [NotCopied] public int totalCompleteRevs { get; private set; }

    public void ResetWheel()
    {
        LetGo();
        (totalRotation, totalCompleteRevs) = (0, 0);
        face.Angle = 0;
        Changed.Call();
    }

    protected override float Allow(float angle) => Math.Clamp(Rotation + angle, -360 * minRevols, 360 * maxRevols) - Rotation;

    protected override void OnRotate(float angle)
    {
        if (MathF.Floor(Rotation / tick) != MathF.Floor((Rotation - angle) / tick))
            Play("knob-click");
        face.Angle = -Rotation;
    }

    protected override void OnInternalCompleteRevolution(int direction)
    {
        totalCompleteRevs += direction;
        base.OnInternalCompleteRevolution(direction);
        if (totalCompleteRevs == maxRevols && direction > 0)
            onReachMaxRevolution.Call();
        else if (totalCompleteRevs == -minRevols && direction < 0)
            onReachMinRevolution.Call();
    }
}
