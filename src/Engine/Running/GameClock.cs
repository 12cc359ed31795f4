namespace Tolvik.Engine;

/// <summary>
/// Game time follows <see cref="Scale"/> and stands still at 0; real time does not. Both are counted in frames, 60 to
/// the second, so they never depend on how fast the machine is. The wall clock is for dates.
/// </summary>
public static class GameClock
{
    public const float FrameSeconds = 1 / 60f;
    public const float PhysicsSeconds = 1 / 50f;

    private static Ticks Ticks => RunningGame.Current.Ticks;

    /// <summary>Game seconds since the game started.</summary>
    public static float Time => (float)Ticks.GameSeconds;

    /// <summary>Game seconds of this frame; inside a physics step, of that step.</summary>
    public static float FrameTime => Ticks.InPhysicsStep ? PhysicsSeconds : FrameSeconds * Ticks.Scale;

    /// <summary>Seconds since the game started, whatever the scale.</summary>
    public static float RealTime => (float)Ticks.RealSeconds;

    public static float RealFrameTime => FrameSeconds;

    public static int FrameCount => Ticks.Frame;

    /// <summary>0 pauses the game, 1 is normal.</summary>
    public static float Scale
    {
        get => Ticks.Scale;
        set => Ticks.Scale = Math.Max(0, value);
    }

    public static DateTime Now => RunningGame.Current.Options.Calendar.GetLocalNow().DateTime;

    public static DateTime UtcNow => RunningGame.Current.Options.Calendar.GetUtcNow().UtcDateTime;

    /// <summary>A duration in whole frames, the same for waits and tweens, so that equal lengths end in the same frame.</summary>
    public static int Frames(float seconds) => Math.Max(1, (int)MathF.Ceiling(seconds * 60 - 0.01f));
}

internal sealed class Ticks
{
    public double GameSeconds;
    public double RealSeconds;
    public double PhysicsDue;
    public float Scale = 1;
    public int Frame;
    public bool InPhysicsStep;
}
