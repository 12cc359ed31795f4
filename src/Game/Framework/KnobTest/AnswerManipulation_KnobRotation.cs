using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A knob that a finger turns. Eight steps make a turn.</summary>
public sealed class AnswerManipulation_KnobRotation : Behaviour
{
    public Camera? mainCamera;
    public bool isEnabled;

    [NotCopied] public bool isDragging;
    [NotCopied] public float startRotation;

    /// <summary>Where the finger first touched, in degrees around the knob.</summary>
    [NotCopied] public float startAngle;

    /// <summary>0 to 8, where both ends are the same place.</summary>
    [NotCopied] public int currentValue;

    public void KnobEnable() => isEnabled = true;

    public void KnobDisable() => isEnabled = false;

    public int GetCurrentValue() => currentValue;

    protected override void Start() => mainCamera ??= Finder.First<Camera>();

    protected override void Update()
    {
        if (!isEnabled)
        {
            isDragging = false;
            return;
        }
        if (Pointer.Touches.Count == 0)
            return;
        var angle = Kit.AngleOf(Pointer.Touches[0].Position - (mainCamera?.ToStage(Object.Position) ?? Object.MiddleOnStage));
        if (!isDragging)
        {
            (isDragging, startRotation, startAngle) = (true, Object.Angle, angle);
            return;
        }
        Object.Angle = startRotation + angle - startAngle;
        currentValue = (int)MathF.Round(Object.Angle / 45);
    }
}
