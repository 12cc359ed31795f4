using System.Net;
using System.Net.Sockets;
using Tolvik.Engine;
using Tolvik.Game.Startup;
using Tolvik.Service;

namespace Tolvik.App;

/// <summary>
/// The service that starts beside the window. Its port is opened first, so the game knows the address at once and need not
/// wait: a call that comes too early stands in line there. If the service can't start, the port closes and the game is offline.
/// </summary>
internal sealed class OwnService : IDisposable
{
    private readonly Socket port = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    private readonly Task<LocalService?> starting;

    public OwnService(string dataFolder)
    {
        port.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        port.Listen();
        var address = new Uri($"http://{port.LocalEndPoint}");
        starting = Task.Run(() => Start(dataFolder));
        GameSettings = LocalService.GameSettingsFor(address);
    }

    public Dictionary<string, string> GameSettings { get; }

    /// <summary>Lets the running game say so if the start doesn't go well.</summary>
    public void ReportTrouble() => Beside.Run(() => starting, static (service, _) =>
    {
        if (service is null or { LostItsData: true })
            StartNotice.Show(service is null ? StartNotice.NoService : StartNotice.LostData);
    });

    private async Task<LocalService?> Start(string dataFolder)
    {
        try
        {
            return await LocalService.Start(new() { DataFolder = dataFolder, Listener = port });
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine($"The service can't start: {failure.Message}");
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
