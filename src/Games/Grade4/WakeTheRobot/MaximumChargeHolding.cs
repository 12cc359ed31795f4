using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The box's bolt. It turns while a finger is held down, anywhere on the stage, and opens after half a second.</summary>
public sealed class MaximumChargeHolding : HandControl
{
    public const float HoldTime = 0.5f;

    /// <summary>Turns with the hold, and back when it was too short.</summary>
    public SceneObject bolt;

    private float timer;

    /// <summary>For the next question.</summary>
    public void Arm()
    {
        Object.Show();
        Turn(0);
    }

    protected override void OnGrab(Vector2 at)
    {
        timer = 0;
        Play("creak");
    }

    /// <summary>Too soon, so the hand shows how long.</summary>
    protected override void OnLift(Vector2 at, bool isTap) => RandomTScaleScript.ShowHandNow();

    protected override void OnLetGo() => Turn(0);

    protected override void Advance(float seconds)
    {
        if (!IsHeld)
            return;
        Turn(timer + seconds);
        if (timer < HoldTime)
            return;
        LetGo();
        Object.Hide();
        Changed.Call();
    }

    private void Turn(float held)
    {
        const float quarter = -90;
        timer = held;
        bolt.TurnTo(quarter * Math.Min(1, held / HoldTime), 0);
    }
}
