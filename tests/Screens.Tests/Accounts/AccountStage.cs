/*
 * Runs a local service on a temporary folder and opens game stages that talk to it, for tests of
 * logins. Start makes the object and has the service running before it hands it out; Open then
 * gives a device its folder and the service's settings. Calls to the service pass through Hear,
 * which records the path and lets Faults answer instead. AccountPlay adds helpers that send
 * requests from a stage and run it until the answer is there.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Accounts;

/// <summary>A device with the real service beside it.</summary>
sealed class AccountStage : IAsyncDisposable
{
    /// <summary>
    /// Hear adds to this while the service handles a call, and a test reads it through RootsOf, so
    /// both lock the list.
    /// </summary>
    private readonly List<string> paths = [];
    private readonly bool hasDemoPlayers;
    /// <summary>
    /// The constructor leaves this unset: Serve fills it, and fills it anew after a loss.
    /// </summary>
    private LocalService service;

    private AccountStage(bool hasDemoPlayers) => this.hasDemoPlayers = hasDemoPlayers;

    public string Folder { get; } = TemporaryFolder.ForGame("tolvik-accounts-");

    /// <summary>Answers a path in the service's place.</summary>
    public Func<string, Fault?> Faults { get; set; } = _ => null;

    /// <summary>The call takes effect, but the first of its three addresses never says so.</summary>
    public static Func<string, Fault?> LosesAnswers(string call) =>
        path => path.Contains("develop.local") && path.EndsWith(call, StringComparison.Ordinal) ? new("", AfterWork: true) : null;

    public static async Task<AccountStage> Start(bool hasDemoPlayers = true)
    {
        var own = new AccountStage(hasDemoPlayers);
        await own.Serve();
        return own;
    }

    /// <summary>Game and service start again in a folder that has lost these files.</summary>
    public async Task Lose(Func<string, bool> isLost)
    {
        // The old service is shut down before files are deleted, and the next one starts
        // afterwards, so it finds the folder as the loss left it. The predicate gets bare file
        // names, also those in the subfolders of other devices.
        await service.DisposeAsync();
        foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Where(file => isLost(Path.GetFileName(file))))
            File.Delete(file);
        DataFolder.Open(Folder, static _ => { });
        await Serve();
    }

    /// <param name="device">Names another device that talks to the same service.</param>
    public PlayStage Open(string scene, string device = "", string edition = "", string termsPage = "") => new PlayStage(
        dataFolder: Directory.CreateDirectory(Path.Join(Folder, device)).FullName,
        settings: new Dictionary<string, string>(service.GameSettings) { ["edition"] = edition, ["terms_page"] = termsPage }).Open(scene).Seconds(0.5f);

    /// <summary>The roots at which a call has arrived, in order: "develop.local", "processing" or "backup".</summary>
    public string[] RootsOf(string call)
    {
        // Paths begin with a slash, so piece 0 of the split is empty and piece 1 is the root:
        // "/backup/students/sign-in" would give "backup".
        lock (paths)
            return [.. paths.Where(path => path.EndsWith(call, StringComparison.Ordinal)).Select(path => path.Split('/')[1])];
    }

    private async Task Serve() =>
        service = await LocalService.Start(new() { DataFolder = Folder, Faults = Hear, HasDemoPlayers = hasDemoPlayers });

    public async ValueTask DisposeAsync()
    {
        await service.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>
    /// Faults is looked up at each call, so a test may exchange it while the service runs. A call
    /// is recorded even when a fault answers it.
    /// </summary>
    private Fault? Hear(string path)
    {
        lock (paths)
            paths.Add(path);
        return Faults(path);
    }
}

static class AccountPlay
{
    public static Answer<T> Ask<T>(this PlayStage stage, AccountRequest<T> request, FallOver fallOver = FallOver.Never)
        where T : WWWProcessor.ServerResponse, new()
    {
        Answer<T>? heard = null;
        request.Send(stage.Find<SheetKeys>(), answer => heard = answer, fallOver: fallOver);
        stage.Until(() => heard is not null, request.Path);
        return heard!;
    }

    /// <summary>
    /// The result counts for the player whose game code is current, so that has to be set first.
    /// </summary>
    public static void Finish(this PlayStage stage, string planet) => stage.Run(new ServerRequest().wwwPOSTGameResult(
        planet, """{"score":"5900","status":"True","difficulty":"1","badges":{"speed":"True","accuracy":"True"},"answers":[]}"""));

    /// <summary>
    /// The routine needs some Behaviour of the open scene to run on.
    /// </summary>
    public static void Run(this PlayStage stage, IEnumerator<Wait> steps)
    {
        var routine = stage.Find<Behaviour>().StartRoutine(steps);
        stage.Until(() => routine.IsOver);
    }

    /// <summary>
    /// Asks the service with the current game code, so the number doesn't come from what the device
    /// remembers.
    /// </summary>
    public static int Stars(this PlayStage stage)
    {
        var code = UserProfileManager.GetCurrentLoggedInGameCode();
        var request = WebRequest.Get(GameSetting.DOMAIN_NAME + "game/user-map", new Dictionary<string, string> { ["X-username"] = code });
        stage.Until(() => request.IsDone);
        return (int)System.Text.Json.Nodes.JsonNode.Parse(request.Text)!["data"]!["profile"]!["stars"]!;
    }
}
