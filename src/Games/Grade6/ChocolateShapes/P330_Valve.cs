using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>Sets the amount, one square centimetre with each step, between nothing and somewhat more than the answer.</summary>
public sealed class P330_Valve : WheelRotateBase
{
    /// <summary>The amount changes by one when the wheel was turned by more than so many degrees.</summary>
    public const float Step = 15;

    private const int Spare = 100;
    private const float DrainTime = 1.1f;

    public Sprite fill;
    public Label currentFillLabel;
    public SceneObject rotator;

    /// <summary>Pulses while the wheel waits for a finger.</summary>
    public Animator rotatorTweenScale;

    private int highest = 1;
    private float oldTotalRotation;

    /// <summary>Tells which part of the gauge is full, from 0 to 1.</summary>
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

    /// <summary>Empties the gauge for a new question. Its highest amount is drawn, so it doesn't give the answer away.</summary>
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

    protected override void OnLift(Vector2 at, bool isTap)
    {
        // Who turns the empty gauge to the left sees nothing move.
        if (curFillValue == 0)
            RandomTScaleScript.ShowHandNow();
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

    /// <summary>The valve may be turned many times round, so the base must not take whole rounds off the angle.</summary>
    protected override void OnInternalCompleteRevolution(int direction) => onCompleteRevolution.Call(direction);
}
