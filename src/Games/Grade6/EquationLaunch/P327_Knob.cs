using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Turns in steps, with a tick for each. Three whole turns either way are an answer.</summary>
public sealed class P327_Knob : WheelRotateBase
{
    /// <summary>So many whole turns make an answer, in either direction.</summary>
    public const int Revolutions = 3;

    /// <summary>Degrees from one tick to the next.</summary>
    public const int Step = 15;

    /// <summary>Degrees that a step may lack because of rounding.</summary>
    private const float Hair = 0.02f;

    /// <summary>The part that turns.</summary>
    public SceneObject arrows;
    public Sprite grip;
    public Picture evenSprite, oddSprite;

    private int oldKnobRotateAngle;

    public Handlers onReachMaxRevolution { get; } = new();

    public Handlers onReachMinRevolution { get; } = new();

    public Handlers<int> onTotalRevolutionChanged { get; } = new();

    /// <summary>Tells which part of the next whole turn is done. It is below 0 when the knob turns the other way.</summary>
    public Handlers<float> onKnobRotated { get; } = new();

    /// <summary>Whole turns since the question came in.</summary>
    [NotCopied] public int totalCompleteRevs { get; private set; }

    public void ResetWheel()
    {
        LetGo();
        (totalRotation, totalCompleteRevs, oldKnobRotateAngle) = (0, 0, 0);
        arrows.Angle = 0;
        SetKnobSprite(isEven: true);
    }

    public void SetKnobSprite(bool isEven) => grip.Picture = isEven ? evenSprite : oddSprite;

    protected override void OnRotate(float angle)
    {
        var step = (int)MathF.Floor((totalRotation + Hair) / Step);
        var turned = -Step * step;
        if (turned == oldKnobRotateAngle)
            return;
        arrows.Angle = turned;
        SetKnobSprite(int.IsEvenInteger(step));
        Play("knob-click", turned > oldKnobRotateAngle ? 0.8f : 1);
        oldKnobRotateAngle = turned;
        if (Math.Abs(turned) < 360)
            onKnobRotated.Call(step * Step / 360f);
    }

    protected override void OnInternalCompleteRevolution(int direction)
    {
        oldKnobRotateAngle += 360 * direction;
        totalCompleteRevs += direction;
        base.OnInternalCompleteRevolution(direction);
        SetKnobSprite(isEven: true);
        onTotalRevolutionChanged.Call(totalCompleteRevs);
        if (Math.Abs(totalCompleteRevs) < Revolutions)
            return;
        arrows.Angle = 0;
        (totalCompleteRevs > 0 ? onReachMaxRevolution : onReachMinRevolution).Call();
    }
}
