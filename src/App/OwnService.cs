using System.Net;
using System.Net.Sockets;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Service.Data;

namespace Tolvik.App;

/// <summary>
/// The service that starts beside the window. Its port is opened first, so the game knows the address at once and need not
/// wait: a call that comes too early stands in line there. If the service can't start, calls are refused and the game is
/// offline until a later try succeeds.
/// </summary>
internal sealed class OwnService : IDisposable
{
    private static readonly TimeSpan BetweenTries = TimeSpan.FromSeconds(5);

    private readonly Task<LocalService?> starting, running;
    private readonly CancellationTokenSource ending = new();
    private Socket? port;
    private string? whyNot;

    /// <param name="patience">How long it holds back, unless a call comes: loading it slows the opening of the window.</param>
    public OwnService(TimeSpan patience, LocalServiceOptions options)
    {
        var listener = port = Take(0);
        listener.Listen();
        var address = new Uri($"http://{listener.LocalEndPoint}");
        options = options with { Port = address.Port };
        starting = Task.Run(() =>
        {
            listener.Poll(patience, SelectMode.SelectRead);
            return Start(options);
        });
        // Without kept secrets the game plays under made-up ones, which no service would know.
        running = options.Secrets is null ? starting : KeepTrying(options);
        GameSettings = LocalService.GameSettingsFor(address);
    }

    public Dictionary<string, string> GameSettings { get; }

    /// <summary>Lets the running game say so if the start doesn't go well.</summary>
    public void ReportTrouble() => Beside.Run(() => starting, (_, _) =>
    {
        if (whyNot is not null)
            StartNotice.Show(whyNot);
    });

    private async Task<LocalService?> Start(LocalServiceOptions options)
    {
        try
        {
            return await LocalService.Start(options with { Listener = port });
        }
        catch (Exception failure)
        {
            if (whyNot is null)
                Console.Error.WriteLine($"The service can't start: {failure.Message}");
            whyNot = failure is LaterDatabaseException ? StartNotice.LaterVersion : StartNotice.NoService;
            port?.Dispose();
            port = Hold(options.Port);
            return null;
        }
    }

    /// <summary>
    /// Keeps the port from others until the next try: the service of another game could get it, and would answer this one. Calls are
    /// refused, since nobody listens. A Mac would let them wait, so there the port stays free.
    /// </summary>
    private static Socket? Hold(int port)
    {
        try
        {
            return OperatingSystem.IsMacOS() ? null : Take(port);
        }
        catch (SocketException)
        {
            // Somebody has been quicker.
            return null;
        }
    }

    private static Socket Take(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
        return socket;
    }

    private async Task<LocalService?> KeepTrying(LocalServiceOptions options)
    {
        var service = await starting.ConfigureAwait(false);
        while (service is null && whyNot != StartNotice.LaterVersion)
        {
            await Task.Delay(BetweenTries, ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (ending.IsCancellationRequested)
                break;
            service = await Start(options);
        }
        return service;
    }

    public void Dispose()
    {
        ending.Cancel();
        running.GetAwaiter().GetResult()?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(2));
        port?.Dispose();
    }
}
