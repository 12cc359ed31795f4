using System.Net;
using System.Net.Sockets;
using Tolvik.Engine;
using Tolvik.Game.Startup;
using Tolvik.Service;
using Tolvik.Service.Data;

namespace Tolvik.App;

/// <summary>
/// The service that starts beside the window. Its port is opened first, so the game knows the address at once and need not
/// wait: a call that comes too early stands in line there. If the service can't start, the port closes and the game is offline.
/// </summary>
internal sealed class OwnService : IDisposable
{
    private readonly Socket port = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Task<LocalService?> starting;
    private string? whyNot;

    public OwnService(string dataFolder, Secrets? secrets, Action<StorageTrouble> report)
    {
        port.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        port.Listen();
        var address = new Uri($"http://{port.LocalEndPoint}");
        starting = Task.Run(() => Start(new() { DataFolder = dataFolder, Secrets = secrets, Troubled = report, Listener = port }));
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
            return await LocalService.Start(options);
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"The service can't start: {failure.Message}");
            whyNot = failure is LaterDatabaseException ? StartNotice.LaterVersion : StartNotice.NoService;
            port.Dispose();
            return null;
        }
    }

    public void Dispose()
    {
        starting.GetAwaiter().GetResult()?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(2));
        port.Dispose();
    }
}
