namespace Tolvik.Engine;

/// <summary>
/// What a scene or code has bound to an event, called in order. A handler may add and remove handlers, itself included,
/// while the list runs; one that throws is logged and the others go on.
/// </summary>
[CopiedWithOwner]
public sealed class Handlers
{
    private readonly List<(Action Call, bool Once)> calls = [];

    public int Count => calls.Count;

    public void Add(Action call) => calls.Add((call, false));

    /// <summary>Starts these steps as a routine of the behaviour that has them.</summary>
    public void Add(Func<IEnumerator<Wait>> steps) => Add(() => Routine.Start(steps()));

    /// <summary>Called the next time only.</summary>
    public void AddOnce(Action call) => calls.Add((call, true));

    public void Remove(Action call) => calls.RemoveAll(entry => entry.Call == call);

    /// <summary>Replaces all by one.</summary>
    public void Set(Action? call)
    {
        calls.Clear();
        if (call is not null)
            Add(call);
    }

    public void Clear() => calls.Clear();

    public void Call()
    {
        if (calls.Count == 0)
            return;
        foreach (var entry in calls.ToArray())
        {
            if (entry.Once)
                calls.Remove(entry);
            Lifecycle.Safely(entry.Call);
        }
    }
}

/// <inheritdoc cref="Handlers"/>
[CopiedWithOwner]
public sealed class Handlers<T>
{
    private readonly List<Action<T>> calls = [];

    public int Count => calls.Count;

    public void Add(Action<T> call) => calls.Add(call);

    public void Remove(Action<T> call) => calls.Remove(call);

    public void Set(Action<T>? call)
    {
        calls.Clear();
        if (call is not null)
            calls.Add(call);
    }

    public void Clear() => calls.Clear();

    public void Call(T value)
    {
        if (calls.Count == 0)
            return;
        foreach (var call in calls.ToArray())
            Lifecycle.Safely(() => call(value));
    }
}
