using System.Collections.Concurrent;
using Microsoft.AspNetCore.Connections;

namespace Tolvik.Service.Http;

/// <summary>
/// The lines that other machines hold to a shared service. A whole school may share one address, so nobody is turned away: if there
/// are too many from there, the line that was silent for longest makes room. Lines on which no game has called yet are counted apart,
/// so that however many are opened, they take no game's line. So are those of players in the rooms: a child who waits there says little.
/// </summary>
sealed class OpenLines(int ofEach)
{
    /// <summary>In each the one that was silent for longest comes first.</summary>
    private readonly ConcurrentDictionary<(string Machine, LineUse Use), List<ConnectionContext>> groups = new();

    /// <summary>Keeps it among the others of that machine for as long as the work on it goes on.</summary>
    public async Task Hold(string machine, ConnectionContext line, Func<Task> work)
    {
        line.Features.Set(new OpenLine(Hear: use => Add(machine, line, use)));
        Add(machine, line, LineUse.None);
        try
        {
            await work();
        }
        finally
        {
            Remove(machine, line);
        }
    }

    private void Add(string machine, ConnectionContext line, LineUse use)
    {
        Remove(machine, line);
        var group = groups.GetOrAdd((machine, use), _ => []);
        ConnectionContext? silent = null;
        lock (group)
        {
            group.Add(line);
            if (group.Count > ofEach)
            {
                silent = group[0];
                group.RemoveAt(0);
            }
        }
        silent?.Abort();
    }

    private void Remove(string machine, ConnectionContext line)
    {
        foreach (var use in Enum.GetValues<LineUse>())
            if (groups.TryGetValue((machine, use), out var group))
                lock (group)
                    group.Remove(line);
    }
}

enum LineUse { None, Calls, Rooms }

/// <summary>The one on which a call came.</summary>
/// <param name="Hear">Notes what a game has just used it for.</param>
sealed record OpenLine(Action<LineUse> Hear);
