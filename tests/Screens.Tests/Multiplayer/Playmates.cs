/*
 * Starts one LocalService on a temporary folder, signs each named child up over HTTP and gives
 * each a PlayStage built from the service's settings. Come starts the service before adding
 * anyone, because Add posts to its address. The first game is put beside each later one.
 * StopService and StartService let a test take the service away and bring it back while the games
 * go on.
 */
using System.Text.Json.Nodes;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Multiplayer;

/// <summary>Children at machines of their own, signed in at one real service. All their games live through the same frames.</summary>
sealed class Playmates : IAsyncDisposable
{
    private static readonly HttpClient Web = new();

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tolvik-playmates-");
    private readonly List<PlayStage> games = [];

    private LocalService? service;
    /// <summary>
    /// Zero until StopService has noted a port; later starts reuse that port, so the games'
    /// settings still lead to the service.
    /// </summary>
    private int lastPort;

    private Playmates()
    {
    }

    public LocalService Service => service ?? throw new InvalidOperationException("The service is stopped");

    /// <summary>
    /// Counts in the order of joining, but Close moves later children down: after Close(0), the
    /// former child 1 is child 0.
    /// </summary>
    public PlayStage this[int child] => games[child];

    /// <summary>Others know Mia as "Mia K".</summary>
    public static async Task<Playmates> Come(params string[] names)
    {
        var mates = new Playmates();
        await mates.StartService();
        foreach (var name in names)
            await mates.Add(name);
        return mates;
    }

    private async Task Add(string name)
    {
        using var form = new FormUrlEncodedContent([new("first_name", name), new("last_name", "K")]);
        using var reply = await Web.PostAsync(new Uri(Service.MainRoot, "3.0/api/game/sign-up"), form);
        var code = $"{JsonNode.Parse(await reply.Content.ReadAsStringAsync())!["data"]}";
        // The seed follows the place in the list, 1 for the first child and 2 for the second, so
        // the games differ yet repeat from run to run.
        games.Add(new(seed: games.Count + 1, settings: Service.GameSettings));
        games[^1].Game.Enter();
        // The code is set through a static call, so the child's own game must have been entered
        // just before.
        UserProfileManager.SetCurrentLoggedInGameCode(code);
        if (games.Count > 1)
            games[0].Beside(games[^1]);
    }

    public async Task StopService()
    {
        var port = Service.Address.Port;
        await Service.DisposeAsync();
        (service, lastPort) = (null, port);
    }

    /// <summary>At the same address, with the same data.</summary>
    public async Task StartService() => service = await LocalService.Start(new() { DataFolder = folder.FullName, Port = lastPort });

    /// <summary>As if that child's program were closed.</summary>
    public void Close(int child)
    {
        games[child].Dispose();
        games.RemoveAt(child);
    }

    public async ValueTask DisposeAsync()
    {
        // Games close before the service they talk to, and the folder goes last because the
        // service keeps its data there.
        games.ForEach(game => game.Dispose());
        if (service is not null)
            await service.DisposeAsync();
        folder.Delete(recursive: true);
    }
}
