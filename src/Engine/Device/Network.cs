using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Tolvik.Engine;

/// <summary>Whether a service can be reached, as far as that can be told without calling it.</summary>
public static class Network
{
    private const int FramesPerLook = 60;

    private static readonly Shared<bool?> Switch = new(() => null);
    private static readonly Shared<Dictionary<(string Host, int Port), (int Frame, bool Reachable)>> Seen = new(() => []);

    /// <summary>For tests and tools: pulls the plug (false), plugs it in (true), or asks the system again (null).</summary>
    public static void Pretend(bool? online) => Switch.Value = online;

    /// <summary>
    /// A test has pulled the plug: no call gets through, even if its caller doesn't ask <see cref="CanReach"/> first.
    /// </summary>
    public static bool IsUnplugged => Switch.Value == false;

    /// <summary>
    /// Whether an address can be reached. On this machine a program has to listen there; for all others it is enough
    /// that the system has a network. Looked up once a second at most.
    /// </summary>
    public static bool CanReach(Uri? address)
    {
        if (Switch.Value is { } online)
            return online;
        if (address is null)
            return false;
        var (seen, frame, place) = (Seen.Value, GameClock.FrameCount, (address.Host, address.Port));
        if (seen.TryGetValue(place, out var last) && frame - last.Frame < FramesPerLook)
            return last.Reachable;
        var reachable = address.IsLoopback ? Listens(address) : NetworkInterface.GetIsNetworkAvailable();
        seen[place] = (frame, reachable);
        return reachable;
    }

    private static bool Listens(Uri address)
    {
        var host = IPAddress.TryParse(address.Host.Trim('[', ']'), out var ip) ? ip : IPAddress.Loopback;
        using var socket = new Socket(host.AddressFamily, SocketType.Stream, ProtocolType.Tcp)
        {
            Blocking = false,
            // Leaves nothing behind that would hold the port for a while.
            LingerState = new(true, 0),
        };
        try
        {
            socket.Connect(host, address.Port);
        }
        catch (SocketException exception) when (exception.SocketErrorCode is SocketError.WouldBlock or SocketError.InProgress)
        {
            // On this machine the answer is there at once; a service too busy to take the call runs all the same.
            socket.Poll(TimeSpan.FromMilliseconds(2), SelectMode.SelectWrite);
            return socket.GetSocketOption(SocketOptionLevel.Socket, SocketOptionName.Error) is 0;
        }
        catch (SocketException)
        {
            return false;
        }
        return true;
    }
}
