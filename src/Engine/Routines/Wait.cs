namespace Tolvik.Engine;

/// <summary>
/// What a routine waits for. Seconds, a tween, an animation and a started routine all convert to it, so
/// <c>yield return 0.5f;</c> and <c>yield return panel.MoveTo(...);</c> read as they work.
/// </summary>
public readonly struct Wait
{
    internal enum Kind { Frame, Seconds, RealSeconds, EndOfFrame, PhysicsStep, Until, Inside }

    internal readonly Kind What;
    internal readonly float Time;
    internal readonly object? On;

    private Wait(Kind what, float time = 0, object? on = null) => (What, Time, On) = (what, time, on);

    /// <summary>The next frame.</summary>
    public static Wait Frame => new(Kind.Frame);

    /// <summary>After this frame was drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    /// <summary>After the next physics step.</summary>
    public static Wait PhysicsStep => new(Kind.PhysicsStep);

    /// <summary>Game seconds: they stand still while the game is paused. 0 and less mean the next frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds that go on while the game is paused.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>Tested once a frame.</summary>
    public static Wait Until(Func<bool> test) => new(Kind.Until, 0, test);

    /// <summary>Tested once a frame.</summary>
    public static Wait While(Func<bool> test) => new(Kind.Until, 0, new Func<bool>(() => !test()));

    /// <summary>Runs these steps in place: who stops the routine stops them too.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Inside, 0, steps);

    public static implicit operator Wait(float seconds) => Seconds(seconds);

    public static implicit operator Wait(Routine routine) => new(Kind.Until, 0, routine);

    public static implicit operator Wait(Tween tween) => new(Kind.Until, 0, tween);

    /// <summary>Until the state that the animator was told to play has run to its end.</summary>
    public static implicit operator Wait(Animator animator) => new(Kind.Until, 0, animator);

    public static implicit operator Wait(Task task) => new(Kind.Until, 0, task);

    internal bool IsOver => On switch
    {
        Func<bool> test => test(),
        IAwaited thing => thing.IsOver,
        Task task => task.IsCompleted,
        _ => true,
    };
}

/// <summary>Something that a routine can wait for the end of.</summary>
public interface IAwaited
{
    bool IsOver { get; }
}
