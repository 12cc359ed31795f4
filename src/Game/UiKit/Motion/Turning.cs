using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Turns about its upright axis as a finger draws it, and goes on slowly when it is let go.</summary>
public sealed class SpinScript : Behaviour
{
    [NotCopied] public float f_lastX;

    /// <summary>Degrees of the last frame.</summary>
    [NotCopied] public float f_difX = 0.5f;
    public int i_direction = 1;

    protected override void Update()
    {
        if (Pointer.Pressed())
        {
            f_difX = 0;
            return;
        }
        if (Pointer.Held())
        {
            var moved = Pointer.Axes.X;
            f_difX = MathF.Abs(f_lastX - moved);
            if (f_lastX != moved)
                i_direction = f_lastX < moved ? -1 : 1;
            f_lastX = -moved;
        }
        else
        {
            if (f_difX > 0.5f)
                f_difX -= 0.05f;
            if (f_difX < 0.5f)
                f_difX += 0.05f;
        }
        Object.TurnBy(Vector3.UnitY, f_difX * i_direction);
    }
}

/// <summary>Turns, trembles or flies off upwards.</summary>
public sealed class KeepRotateScript : Behaviour
{
    /// <summary>1 is 50 degrees a second.</summary>
    public float speed;

    /// <summary>It trembles.</summary>
    public bool on;
    public bool isFly;
    private Vector3 rest;

    protected override void Start() => rest = Object.Position;

    protected override void Update()
    {
        if (isFly)
            Object.Position += Vector3.Transform(Vector3.UnitY, Object.WorldTurn) * (GameClock.FrameTime * 10);
        else if (on)
        {
            var (way, reach) = (GameRandom.Range(0, MathF.Tau), MathF.Sqrt(GameRandom.Value) * 0.01f);
            Object.Position = rest + new Vector3(MathF.Cos(way), MathF.Sin(way), 0) * reach;
        }
        else
            Object.Angle += speed * 50 * GameClock.FrameTime;
    }
}

/// <summary>Tumbles slowly, now this way and now that.</summary>
public sealed class RandomRotateCS : Behaviour
{
    public float rotateEverySecond = 1;
    [NotCopied] public Quaternion rotTarget = Quaternion.Identity;

    /// <summary>Frames since the last choice: it turns faster and faster towards it.</summary>
    [NotCopied] public float lerpCounter;

    protected override void Start()
    {
        randomRot();
        Every(0, rotateEverySecond, randomRot);
    }

    private void randomRot()
    {
        // Evenly spread over all ways in which a thing can stand.
        var (part, a, b) = (GameRandom.Value, GameRandom.Range(0, MathF.Tau), GameRandom.Range(0, MathF.Tau));
        var (near, far) = (MathF.Sqrt(1 - part), MathF.Sqrt(part));
        rotTarget = new(near * MathF.Sin(a), near * MathF.Cos(a), far * MathF.Sin(b), far * MathF.Cos(b));
        lerpCounter = 0;
    }

    protected override void Update()
    {
        Object.WorldTurn = Quaternion.Slerp(Object.WorldTurn, rotTarget, Math.Min(1, lerpCounter * GameClock.FrameTime));
        lerpCounter++;
    }
}

/// <summary>Circles around another object.</summary>
public sealed class OrbitAroundObject : Behaviour
{
    public SceneObject target;

    /// <summary>Degrees a second.</summary>
    public float speedRotate;

    /// <summary>The axis; a <see cref="speedMagnitude"/> below 0 turns it round.</summary>
    public Vector3 vec3;
    public float speedMagnitude;

    protected override void Update()
    {
        var axis = vec3 * speedMagnitude;
        if (axis == Vector3.Zero || !target.Exists())
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), speedRotate * GameClock.FrameTime * (MathF.PI / 180));
        Object.Position = target.Position + Vector3.Transform(Object.Position - target.Position, turn);
        Object.WorldTurn = turn * Object.WorldTurn;
    }
}

file static class Turns
{
    /// <summary>About one of the object's own axes.</summary>
    public static void TurnBy(this SceneObject thing, Vector3 axis, float degrees) =>
        thing.WorldTurn *= Quaternion.CreateFromAxisAngle(axis, degrees * (MathF.PI / 180));
}
