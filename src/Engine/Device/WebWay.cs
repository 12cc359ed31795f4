using System.Net;
using System.Net.WebSockets;
using System.Text;

namespace Tolvik.Engine;

/// <summary>The one place that decides which services on the web the game trusts.</summary>
public static class WebWay
{
    /// <summary>
    /// The client that all calls to an address share. The first one takes a while to make, so don't ask on the game's
    /// own thread.
    /// </summary>
    public static HttpClient ClientFor(Uri address) =>
        RunningGame.Current.Options.Joined is { } service && service.IsAt(address) ? service.Client
        : address.IsLoopback ? Clients.ThisMachine : Clients.Outside;

    /// <summary>Opens a web socket, with the same certificate and key as for a call.</summary>
    public static async Task<WebSocket> Connect(Uri address, CancellationToken cancel)
    {
        var socket = new ClientWebSocket();
        try
        {
            await socket.ConnectAsync(address, ClientFor(address), cancel);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    internal static HttpClient Make(SocketsHttpHandler handler, Func<HttpMessageHandler, HttpMessageHandler>? around = null)
    {
        // Game codes may hold any letter.
        handler.RequestHeaderEncodingSelector = static (_, _) => Encoding.UTF8;
        handler.AutomaticDecompression = DecompressionMethods.All;
        return new(around?.Invoke(handler) ?? handler);
    }

    private static class Clients
    {
        public static readonly HttpClient ThisMachine = Make(new() { UseProxy = false, AllowAutoRedirect = false });
        public static readonly HttpClient Outside = Make(new());
    }
}
