using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A conveyor belt: its rollers turn and it hums while it runs. Things stand on its y 0.</summary>
public sealed class Belt : ScrollingLayer
{
    public const float RollerRadius = 34;

    public SceneObject[] rollers;
    public AudioSource hum;

    private bool hasMoved;

    protected override void Shift(float way)
    {
        hasMoved = true;
        foreach (var roller in rollers)
            roller.Angle -= float.RadiansToDegrees(way / RollerRadius);
        base.Shift(way);
    }

    protected override void LateUpdate()
    {
        if (hasMoved && !hum.IsPlaying)
            hum.Play();
        else if (!hasMoved && hum.IsPlaying)
            hum.Stop();
        hasMoved = false;
    }
}

public static class BeltMoves
{
    /// <summary>Waits until a thing rides past the middle of the stage, and presses it. Go on with a drag, or release.</summary>
    public static IHand Catch(this IHand hand, SceneObject thing) =>
        hand.Until(() => MathF.Abs(thing.MiddleOnStage.X) < 400, $"{thing.Name} to come by").Press(thing);
}
