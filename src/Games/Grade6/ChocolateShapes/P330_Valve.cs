using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>Sets the amount, one square centimetre with each step, between nothing and somewhat more than the answer.</summary>
public sealed class P330_Valve : WheelRotateBase
{
    /// <summary>A step takes more degrees than this.</summary>
    public const float Step = 15;

    private const int Spare = 100;
    private const float DrainTime = 1.1f;

    public Sprite fill;
    public Label currentFillLabel;
    public SceneObject rotator;

    /// <summary>Beats while the wheel waits for a finger.</summary>
    public Animator rotatorTweenScale;

    private int highest = 1;
    private float oldTotalRotation;

    /// <summary>The part of the gauge that is full.</summary>
    public Handlers<float> onFillChanged { get; } = new();

    [NotCopied]
    public int curFillValue
    {
        get;
        private set
        {
            field = value;
            currentFillLabel.Text = Amount(value);
            fill.Object.FillTo((float)value / highest, 0);
            onFillChanged.Call((float)value / highest);
        }
    }

    public static string Amount(int area) => $"{area} cm[sup]2[/sup]";

    /// <summary>Nothing is set yet. How far the gauge reaches says nothing about the answer.</summary>
    public void Ask(int area)
    {
        LetGo();
        var less = GameRandom.Dice.Next(Spare + 1);
        highest = area > less ? area - less + Spare : Spare + 1;
        (totalRotation, oldTotalRotation, rotator.Angle) = (0, 0, 0);
        curFillValue = 0;
    }

    public void Invite(bool isOn) => rotatorTweenScale.Play(isOn ? "Pulse" : "Rest");

    public void PlayFillToZero() => fill.Object.FillTo(0, DrainTime);

    protected override void OnGrab(Vector2 at)
    {
        base.OnGrab(at);
        Invite(false);
    }

    protected override void OnLetGo() => Invite(!IsLocked);

    protected override void OnRotate(float angle)
    {
        var turned = totalRotation - oldTotalRotation;
        var next = curFillValue + (turned < 0 ? -1 : 1);
        if (next < 0 || next > highest)
            totalRotation = oldTotalRotation;
        else if (MathF.Abs(turned) > Step)
        {
            Play("wheel-click");
            curFillValue = next;
            oldTotalRotation = totalRotation;
        }
        rotator.Angle = -totalRotation;
    }

    /// <summary>It turns on and on, so the rounds aren't taken off.</summary>
    protected override void OnInternalCompleteRevolution(int direction) => onCompleteRevolution.Call(direction);
}
