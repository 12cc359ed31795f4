namespace Tolvik.Engine;

/// <summary>
/// Code on an object. Handlers run in scene order, depth first: <see cref="Component.OnCreated"/>,
/// <see cref="Component.OnEnabled"/>, <see cref="Start"/>, then each frame <see cref="PhysicsUpdate"/> (50 a second),
/// <see cref="Update"/> and <see cref="LateUpdate"/>.
/// </summary>
public abstract class Behaviour : Component
{
    [NotCopied]
    internal bool IsStarted;

    [NotCopied]
    internal List<Routine>? Routines;

    /// <summary>Once, never inside a call, before the object's first other handler of a frame.</summary>
    protected internal virtual void Start() { }

    protected internal virtual void Update() { }

    /// <summary>After every per-frame handler, every routine and every animator of this frame.</summary>
    protected internal virtual void LateUpdate() { }

    protected internal virtual void PhysicsUpdate() { }

    /// <summary>After a scene was loaded, for those that are active and enabled then.</summary>
    protected internal virtual void OnSceneLoaded(string sceneName) { }

    /// <summary>
    /// Starts a timed routine; its first step runs inside this call. It belongs to the object: hiding the object ends it
    /// for good, disabling this behaviour does not.
    /// </summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Routine.Start(this, steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops every running routine made by the iterator method of that name.</summary>
    public void StopRoutine(string methodName)
    {
        if (Routines is null)
            return;
        foreach (var routine in Routines.ToArray())
            if (routine.Name == methodName)
                routine.Stop();
    }

    public void StopAllRoutines()
    {
        if (Routines is null)
            return;
        foreach (var routine in Routines.ToArray())
            routine.Stop();
    }

    /// <summary>
    /// Calls once after so many game seconds. Unlike a routine it goes on while the object is hidden, and ends with its
    /// destruction.
    /// </summary>
    public void After(float seconds, Action call) => RunningGame.Current.DelayedCalls.Add(this, call, seconds, 0);

    /// <summary>Calls after <paramref name="first"/> game seconds and then every <paramref name="interval"/>.</summary>
    public void Every(float first, float interval, Action call) => RunningGame.Current.DelayedCalls.Add(this, call, first, interval);

    /// <summary>Takes back the delayed calls of this method.</summary>
    public void Cancel(Action call) => RunningGame.Current.DelayedCalls.Cancel(this, call);

    public void CancelAll() => RunningGame.Current.DelayedCalls.Cancel(this, null);

    public bool IsPending(Action call) => RunningGame.Current.DelayedCalls.IsPending(this, call);
}
