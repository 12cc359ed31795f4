using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>An event that hands one value to all who listen.</summary>
public sealed class QKEventManager<T>
{
    private readonly Handlers<T> listeners = new();

    public void AddListener(Action<T> listener) => listeners.Add(listener);

    public void RemoveListener(Action<T> listener) => listeners.Remove(listener);

    public void Invoke(T value) => listeners.Call(value);
}
