using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Draws an object to a place, fast at first and then ever slower, also while the game is paused. The window of a clipped
/// panel stays where it is while its content moves.
/// </summary>
public sealed class SpringMove : Behaviour
{
    private float near;

    public SpringMove() => Enabled = false;

    /// <summary>In the parent's units.</summary>
    public Vector3 Target { get; set; }

    /// <summary>10 arrives in about half a second.</summary>
    public float Strength { get; set; } = 10;

    /// <summary>Called on arrival, or when a finger takes the list away from it: nobody waits for ever.</summary>
    public Handlers Finished { get; } = new();

    public bool Running => Enabled && !Destroyed;

    public void Begin(Vector3 target, float strength)
    {
        (Target, Strength) = (target, strength);
        // It arrives at a thousandth of the way. On a very short way rounding would prevent that, so there is a lower limit.
        near = Math.Max(Vector3.Distance(Object.LocalPosition, target) / 1000, target.Length() / 100_000);
        Object.Find<ScrollView>()?.StopGliding();
        Enabled = true;
    }

    internal void GiveUp()
    {
        if (!Running)
            return;
        Enabled = false;
        Finished.Call();
    }

    protected internal override void Update()
    {
        var last = Object.LocalPosition;
        var next = Vector3.Lerp(last, Target, 1 - MathF.Exp(-Strength * GameClock.RealFrameTime));
        if (Vector3.Distance(next, Target) <= near)
            next = Target;
        Object.LocalPosition = next;
        if (Object.Panel is { Clips: true } panel)
            panel.ClipOffset -= new Vector2(next.X - last.X, next.Y - last.Y);
        if (next != Target)
            return;
        Enabled = false;
        Finished.Call();
        Object.Find<ScrollView>()?.Stopped.Call();
    }
}

public static class Springs
{
    /// <summary>Starts a spring from where the object is; it takes the place of a running one, with its finish handlers.</summary>
    public static SpringMove SpringTo(this SceneObject thing, Vector3 target, float strength = 10, Action? finished = null)
    {
        var spring = thing.Need<SpringMove>();
        spring.Finished.Set(finished);
        spring.Begin(target, strength);
        return spring;
    }
}
