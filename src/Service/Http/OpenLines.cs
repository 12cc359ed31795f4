using System.Collections.Concurrent;
using Microsoft.AspNetCore.Connections;

namespace Tolvik.Service.Http;

/// <summary>
/// The lines that other machines hold to a shared service. A whole school may share one address, so nobody is turned away: if there
/// are too many from there, the line that was silent for longest makes room.
/// </summary>
sealed class OpenLines(int ofEach)
{
    private readonly ConcurrentDictionary<string, HashSet<OpenLine>> machines = new();

    /// <summary>Keeps it among the others of that machine for as long as the work on it goes on.</summary>
    public async Task Hold(string machine, ConnectionContext connection, Func<Task> work)
    {
        var line = new OpenLine(connection);
        connection.Features.Set(line);
        var all = machines.GetOrAdd(machine, _ => []);
        OpenLine? silent = null;
        lock (all)
        {
            if (all.Count == ofEach)
                all.Remove(silent = all.MinBy(static other => other.LastHeard)!);
            all.Add(line);
        }
        silent?.Close();
        try
        {
            await work();
        }
        finally
        {
            lock (all)
                all.Remove(line);
        }
    }
}

sealed class OpenLine(ConnectionContext connection)
{
    private static long moments;

    /// <summary>Counts on with each call on any line.</summary>
    public long LastHeard { get; private set; } = Interlocked.Increment(ref moments);

    /// <summary>A game has called on this line.</summary>
    public void Hear() => LastHeard = Interlocked.Increment(ref moments);

    public void Close() => connection.Abort();
}
