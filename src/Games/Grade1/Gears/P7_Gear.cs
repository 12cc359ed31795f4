using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>
/// What a sign's gear does once it sits in the machine: two whole turns, clockwise. The sign stays upright, or "&lt;" would become "&gt;".
/// </summary>
public class P7_Gear : Behaviour
{
    private const float Degrees = 720;

    public SignGear gear;

    /// <summary>Degrees a second.</summary>
    public float rotatingSpeed = 360;

    public virtual void Land() { }

    public void Spin() => Object.Count(0, -Degrees, Degrees / rotatingSpeed, TurnTo, share => share);

    public void Reset() => TurnTo(0);

    private void TurnTo(float angle) => gear.wheel.LocalAngles = new(0, 0, angle);
}

/// <summary>It lands with a spark.</summary>
public sealed class P7_Gear_AL : P7_Gear
{
    public SceneObject sparkparticle;

    public override void Land() => sparkparticle.Replay();
}
