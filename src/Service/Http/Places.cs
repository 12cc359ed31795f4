using System.Collections.Concurrent;

namespace Tolvik.Service.Http;

/// <summary>Each caller, mostly a machine, has so many places of its own, and can't take those of the others.</summary>
sealed class Places(int ofEach)
{
    /// <summary>A player's code may be written in any case.</summary>
    private readonly ConcurrentDictionary<string, SemaphoreSlim> free = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Who finds none free waits behind the others of that machine.</summary>
    public async Task<T> Take<T>(string machine, Func<Task<T>> work, CancellationToken hungUp)
    {
        var places = Of(machine);
        await places.WaitAsync(hungUp);
        try
        {
            return await work();
        }
        finally
        {
            places.Release();
        }
    }

    private SemaphoreSlim Of(string machine) => free.GetOrAdd(machine, _ => new(ofEach));
}
