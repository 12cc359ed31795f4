using System.Collections.Concurrent;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Client;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// The connection to the service's rooms. It runs beside the game, which takes the news at a frame's start. On the stage each
/// message is waited for instead, so two games that meet there always do so in the same frames.
/// </summary>
sealed class RoomLink
{
    private readonly HubConnection connection;
    private readonly bool waits;
    private readonly ConcurrentQueue<RoomNews> news = new();
    private readonly Channel<(string Method, object?[] Arguments)> outgoing = Channel.CreateUnbounded<(string, object?[])>();
    private readonly SemaphoreSlim settled = new(0);
    private Task sending = Task.CompletedTask;

    private RoomLink(HubConnection connection, bool waits)
    {
        (this.connection, this.waits) = (connection, waits);
        connection.On<RoomNews[]>(RoomRules.Hear, Hear);
        connection.Closed += _ =>
        {
            IsClosed = true;
            settled.Release();
            return Task.CompletedTask;
        };
    }

    public RoomPlayer Me { get; private set; } = null!;

    public bool IsClosed { get; private set; }

    /// <param name="waits">As on the stage.</param>
    public static async Task<RoomLink> Open(Uri address, string version, string gameCode, string proof, bool waits)
    {
        var link = new RoomLink(ConnectionTo(address, waits), waits);
        try
        {
            await link.connection.StartAsync();
            link.Me = await link.connection.InvokeAsync<RoomPlayer>("Enter", version, gameCode, proof);
        }
        catch
        {
            await link.connection.DisposeAsync();
            throw;
        }
        if (!waits)
            link.sending = Task.Run(link.SendAll);
        return link;
    }

    /// <summary>Prepares a connection. <see cref="WebWay"/> decides which service it trusts and which join key it shows.</summary>
    private static HubConnection ConnectionTo(Uri address, bool waits)
    {
        if (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback)
            throw new InvalidOperationException("Rooms are only looked for on this machine and at https addresses");
        var connection = new HubConnectionBuilder().WithUrl(address, http =>
        {
            http.Transports = HttpTransportType.WebSockets;
            http.SkipNegotiation = true;
            http.WebSocketFactory = static async (call, cancel) => await WebWay.Connect(call.Uri, cancel);
        }).Build();
        connection.ServerTimeout = RoomRules.Silence;
        // The link sends no signs of life by itself, so that a game whose frames stand still falls
        // silent. A game on the stage may take its time.
        connection.KeepAliveInterval = waits ? TimeSpan.FromSeconds(2) : TimeSpan.FromDays(1);
        return connection;
    }

    /// <summary>In the order of the calls.</summary>
    public void Send(string method, params object?[] arguments)
    {
        if (!waits)
            outgoing.Writer.TryWrite((method, arguments));
        else if (!IsClosed)
            try
            {
                connection.InvokeCoreAsync(method, typeof(object), arguments).GetAwaiter().GetResult();
            }
            catch (HubException refusal)
            {
                GameLog.Warning($"The rooms didn't take {method}: {refusal.Message}");
            }
            catch (Exception)
            {
                IsClosed = true;
            }
    }

    /// <summary>On the stage: waits until all has arrived that was on its way.</summary>
    public void Settle()
    {
        Send("Settle");
        if (!IsClosed)
            settled.Wait(RoomRules.Silence);
    }

    public bool TryTake(out RoomNews? next) => news.TryDequeue(out next);

    /// <summary>What was sent before still goes out.</summary>
    public void Close()
    {
        IsClosed = true;
        outgoing.Writer.TryComplete();
        var closing = Task.Run(async () =>
        {
            await Task.WhenAny(sending, Task.Delay(TimeSpan.FromSeconds(1)));
            await connection.DisposeAsync();
        });
        if (waits)
            closing.GetAwaiter().GetResult();
    }

    private void Hear(RoomNews[] all)
    {
        foreach (var one in all)
            if (one is RoomNews.Settled)
                settled.Release();
            else
                news.Enqueue(one);
    }

    private async Task SendAll()
    {
        try
        {
            await foreach (var (method, arguments) in outgoing.Reader.ReadAllAsync())
                await connection.SendCoreAsync(method, arguments);
        }
        catch (Exception exception) when (exception is InvalidOperationException or IOException or OperationCanceledException)
        {
            // The connection is closed, which the game hears at its next frame.
        }
    }
}
