using System.Collections.Concurrent;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.StageTool;

/// <summary>How a scene is opened.</summary>
internal sealed record Start(int Level = 1, bool IsOffline = false, bool IsDevelopment = false)
{
    public static Start From(Words words) => new Start(int.Parse(words.Option("--level") ?? "1"), words.Flag("--offline"), words.Flag("--development")) switch
    {
        { Level: < 1 or > 5 } => throw new FormatException("The levels are 1 to 5"),
        { Level: > 1, IsOffline: true } => throw new FormatException("The level comes from the service: --level needs a connection"),
        var start => start,
    };
}

/// <summary>
/// A scene with a service of its own, on a free port and in a fresh folder. It waits for the service in place, since
/// pictures can be taken on one thread only. At its end it tells the errors that the game has logged, and the
/// faults of its layout.
/// </summary>
internal sealed class OwnStage : IDisposable
{
    /// <summary>A sheet opens a scene several times; its faults are told once.</summary>
    private static readonly ConcurrentDictionary<string, bool> Told = [];

    private readonly string folder;
    private readonly LocalService service;

    public OwnStage(string scene, Start start)
    {
        if (!Catalog.Scenes.ContainsKey(scene))
            throw new InvalidOperationException($"There is no scene {scene}");
        folder = Directory.CreateTempSubdirectory("tolvik-stage-").FullName;
        service = LocalService.Start(new() { DataFolder = folder, Seed = 1, Level = start.Level, IsDevelopment = start.IsDevelopment }).GetAwaiter().GetResult();
        Stage = new(dataFolder: folder, settings: new Dictionary<string, string>(service.GameSettings)
        {
            ["development"] = start.IsDevelopment ? "true" : "",
        });
        Layout = new(Stage);
        Proof = new(Stage);
        Stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(GameSetting.DEV_GAMECODE);
        if (start.IsOffline)
        {
            Network.Pretend(false);
            // A child who is signed in would have to wait for the connection.
            UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NONE);
        }
        try
        {
            Stage.Open(scene);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public PlayStage Stage { get; }

    /// <summary>Looks at each question that it is told of.</summary>
    public LayoutWatch Layout { get; }

    /// <summary>Reads what stands there after each answer.</summary>
    public ProofWatch Proof { get; }

    public bool IsWell => !Stage.Errors.Any() && !Layout.Faults.Any() && !Proof.Faults.Any();

    /// <summary>The game or its player can't go on, and the message says why.</summary>
    public static bool IsStuck(Exception exception) => exception is InvalidOperationException or TimeoutException;

    public void Dispose()
    {
        foreach (var fault in Stage.Errors.Concat(Layout.Faults).Concat(Proof.Faults).Select(fault => $"{Stage.SceneName}: {fault}").Where(fault => Told.TryAdd(fault, true)))
            Console.Error.WriteLine(fault);
        Stage.Dispose();
        service.DisposeAsync().AsTask().GetAwaiter().GetResult();
        Directory.Delete(folder, recursive: true);
    }
}
