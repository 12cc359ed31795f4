using System.Collections.Concurrent;
using System.Diagnostics;
using Microsoft.AspNetCore.Connections;

namespace Tolvik.Service.Http;

/// <summary>
/// The lines that other machines hold to a shared service. A whole school may share one address, so nobody is turned away: if there
/// are too many from there, the line that was silent for longest makes room. Lines on which no game has called yet are counted apart,
/// so that however many are opened, they take no game's line.
/// </summary>
sealed class OpenLines(int ofEach)
{
    private readonly ConcurrentDictionary<(string Machine, bool HasCalled), HashSet<OpenLine>> groups = new();

    /// <summary>Keeps it among the others of that machine for as long as the work on it goes on.</summary>
    public async Task Hold(string machine, ConnectionContext connection, Func<Task> work)
    {
        var line = new OpenLine(connection, makesFirstCall: line =>
        {
            Remove(machine, line, hasCalled: false);
            Add(machine, line, hasCalled: true);
        });
        connection.Features.Set(line);
        Add(machine, line, hasCalled: false);
        try
        {
            await work();
        }
        finally
        {
            Remove(machine, line, hasCalled: false);
            Remove(machine, line, hasCalled: true);
        }
    }

    private void Add(string machine, OpenLine line, bool hasCalled)
    {
        var group = groups.GetOrAdd((machine, hasCalled), _ => []);
        OpenLine? silent = null;
        lock (group)
        {
            if (group.Count == ofEach)
                group.Remove(silent = group.MinBy(static other => other.LastHeard)!);
            group.Add(line);
        }
        silent?.Close();
    }

    private void Remove(string machine, OpenLine line, bool hasCalled)
    {
        if (groups.TryGetValue((machine, hasCalled), out var group))
            lock (group)
                group.Remove(line);
    }
}

sealed class OpenLine(ConnectionContext connection, Action<OpenLine> makesFirstCall)
{
    private bool hasCalled;

    public long LastHeard { get; private set; } = Stopwatch.GetTimestamp();

    /// <summary>A game has called on this line. Those of one line come one after the other.</summary>
    public void Hear()
    {
        LastHeard = Stopwatch.GetTimestamp();
        if (hasCalled)
            return;
        hasCalled = true;
        makesFirstCall(this);
    }

    public void Close() => connection.Abort();
}
