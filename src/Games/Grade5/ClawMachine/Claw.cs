using Tolvik.Engine;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>Hangs on a rope from its rail, and can close its two halves around a shape.</summary>
public sealed class Claw : Behaviour
{
    private const float Angle = 24, ClosingTime = 0.25f;

    public float railY;
    public Sprite rope;
    public SceneObject leftClawObject, rightClawObject;

    public void Close() => Turn(0);

    public void Open() => Turn(Angle);

    protected override void LateUpdate() => rope.Height = (int)Math.Max(0, railY - Object.Y);

    private void Turn(float angle)
    {
        leftClawObject.SwingTo(-angle, ClosingTime);
        rightClawObject.SwingTo(angle, ClosingTime);
    }
}
