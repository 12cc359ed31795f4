using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// A valve or a crank that a finger turns round and round, from wherever it was taken. Degrees and turns count clockwise, and
/// less than nothing the other way. It doesn't turn its own object, so that the finger's way stays true.
/// </summary>
public abstract class WheelRotateBase : HandControl
{
    /// <summary>So near the middle a finger's way says nothing about turning.</summary>
    private const float Hub = 24;

    /// <summary>Many small steps make a whole turn in spite of their rounding.</summary>
    private const float WholeTurn = 360 - 0.01f;

    /// <summary>Degrees that a finger turns unawares when it pulls the wheel outwards.</summary>
    private const float Slack = 5;

    private float turnedInHold;

    /// <summary>A whole turn is done: 1 clockwise, −1 the other way.</summary>
    public Handlers<int> onCompleteRevolution { get; } = new();

    /// <summary>Degrees since the last whole turn.</summary>
    [NotCopied] public float totalRotation { get; protected set; }

    protected override bool OnlyDrags => true;

    protected override bool IsUnmoved => MathF.Abs(turnedInHold) < Slack;

    /// <summary>Once for each step of the finger, already counted in <see cref="totalRotation"/>.</summary>
    protected abstract void OnRotate(float angle);

    /// <summary>What a stop leaves of a step.</summary>
    protected virtual float Allow(float angle) => angle;

    protected virtual void OnInternalCompleteRevolution(int direction)
    {
        totalRotation -= 360 * direction;
        onCompleteRevolution.Call(direction);
    }

    protected override void OnGrab(Vector2 at)
    {
        turnedInHold = 0;
        Play("press");
    }

    protected sealed override void OnMove(Vector2 from, Vector2 to)
    {
        if (from.Length() < Hub || to.Length() < Hub || Allow(Kit.DeltaAngle(Kit.AngleOf(to), Kit.AngleOf(from))) is var angle && angle == 0)
            return;
        turnedInHold += angle;
        totalRotation += angle;
        OnRotate(angle);
        if (MathF.Abs(totalRotation) >= WholeTurn)
            OnInternalCompleteRevolution(Math.Sign(totalRotation));
        Changed.Call();
    }
}

public static class WheelMoves
{
    /// <summary>Takes a wheel at its rim and turns it by so many degrees.</summary>
    public static IHand Wind(this IHand hand, WheelRotateBase wheel, float degrees)
    {
        var (steps, radius) = ((int)MathF.Ceiling(MathF.Abs(degrees) / 30), wheel.Object.Get<BoxCollider>().Size.X * 0.38f);
        return hand.Trace(Enumerable.Range(0, steps + 1).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees * step / Math.Max(1, steps)));
            return wheel.Object.OnStage(new(sin * radius, cos * radius));
        }));
    }
}
