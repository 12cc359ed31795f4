using System.Globalization;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Stage;
using Tolvik.StageTool;

const string Usage = """
    scenes                                           every scene with its planet and build, tab-separated
    shot SCENE OUT.png [--at SECONDS] [--size WxH]   the scene as a player sees it
    play SCENE [--wrong] [--shots DIR]               plays a game to its stored result by pressing the controls
    --offline                                        with shot or play: without a connection; a result then waits on the device
    """;

try
{
    var words = new Words(args);
    var isOffline = words.Flag("--offline");
    switch (words.Next())
    {
        case "scenes":
            words.End();
            foreach (var scene in Catalog.Scenes.Values)
                Console.WriteLine(Players.Describe(scene));
            return 0;
        case "shot":
            var (name, file) = (words.Next(), words.Next());
            var seconds = words.Option("--at") is { } at ? float.Parse(at, CultureInfo.InvariantCulture) : 1;
            var size = words.Option("--size")?.Split('x').Select(int.Parse).ToArray();
            words.End();
            return await WithStage(name, isOffline, stage => Shoot(stage, seconds, file, size));
        case "play":
            var game = words.Next();
            var wrong = words.Flag("--wrong");
            var folder = words.Option("--shots");
            words.End();
            return await WithStage(game, isOffline, stage => Players.Play(stage, wrong, folder));
        default:
            throw new FormatException("Unknown command");
    }
}
catch (Exception mistake) when (mistake is FormatException or OverflowException)
{
    Console.Error.WriteLine($"{mistake.Message}\n{Usage}");
    return 2;
}

static int Shoot(PlayStage stage, float seconds, string file, int[]? size)
{
    stage.Seconds(seconds);
    var isUpright = stage.Game.StageSize.Y > stage.Game.StageSize.X;
    var (width, height) = size is [var w, var h] ? (w, h) : isUpright ? (540, 960) : (960, 540);
    using var snapshots = new Snapshots();
    snapshots.Save(stage.Game, file, width, height);
    return 0;
}

// A game with a service of its own, on a free port and in a fresh folder.
static async Task<int> WithStage(string scene, bool isOffline, Func<PlayStage, int> act)
{
    if (!Catalog.Scenes.ContainsKey(scene))
    {
        Console.Error.WriteLine($"There is no scene {scene}");
        return 1;
    }
    var folder = Directory.CreateTempSubdirectory("tolvik-stage-").FullName;
    try
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder, Seed = 1 });
        using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings);
        try
        {
            stage.Game.Enter();
            UserProfileManager.SetCurrentLoggedInGameCode(GameSetting.DEV_GAMECODE);
            if (isOffline)
            {
                Network.Pretend(false);
                // Who is signed in would be held until the connection is back.
                UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NONE);
            }
            stage.Open(scene);
            return act(stage);
        }
        finally
        {
            foreach (var error in stage.Errors)
                Console.Error.WriteLine(error);
        }
    }
    catch (TimeoutException stuck)
    {
        Console.Error.WriteLine(stuck.Message);
        return 1;
    }
    finally
    {
        Directory.Delete(folder, recursive: true);
    }
}
