using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>Holds a clock of the oldest builds, and lets it turn and float while it waits to be tapped.</summary>
public sealed class TappedClock : Behaviour
{
    public const float Slowly = 10;

    private const float Cycle = 2;

    public SceneObject pivot;

    /// <summary>Degrees a second, anticlockwise.</summary>
    [NotCopied] public float rotSpeed;
    [NotCopied] public bool floats;

    private float floatTimer;

    protected override void Update()
    {
        pivot.Angle += rotSpeed * GameClock.FrameTime;
        if (!floats)
            return;
        floatTimer = (floatTimer + GameClock.FrameTime) % Cycle;
        var direction = floatTimer < TurningTime() ? 1 : floatTimer > TurningTime() ? -1 : 0;
        var speed = GameRandom.Range(0.024f, 0.033f) * Camera.UnitsPerWorld;
        Object.LocalPosition += Vector3.UnitY * direction * speed * GameClock.FrameTime;
    }

    /// <summary>Drawn anew each frame, so that no two clocks move alike. It sinks as long as it rises, and so stays on the tray.</summary>
    private static float TurningTime() => Cycle / 2 + GameRandom.Range(-0.15f, 0.15f);
}
