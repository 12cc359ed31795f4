using System.Diagnostics;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The kindergarten edition's flight: what a frame costs while the ship crosses free space, and then in the real window.</summary>
internal static class Flight
{
    private const string Scene = GameSetting.SCENE_OF_KINDERGARTEN_FLIGHT;
    private const int Frames = 120, Rounds = 6;

    public static async Task Measure()
    {
        using (var stage = new PlayStage())
        {
            stage.Game.Enter();
            UserProfileManager.SetCurrentLoggedInGameCode("bench");
            // Past all planets and rocks.
            var (input, list) = (new InputState { Mouse = new Vector2(500, 140) }, new DrawList());
            var rounds = Enumerable.Range(0, Rounds).Select(_ =>
            {
                stage.Open(Scene).Seconds(1).Press(input.Mouse).Seconds(1);
                input.LeftButton = true;
                return Bench.Frames.Cost(stage.Game, input, list, Frames);
            }).ToArray()[1..];
            Report.Line("A frame of the flight", rounds.Select(static round => round.Seconds).Median() / Frames * 1000, "ms", 1);
            Report.Line("  allocated in it", rounds.Select(static round => round.Bytes / (double)Frames).Median(), "bytes", 0);
        }

        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path });
        using var window = InWindow.Open(folder, service);
        var memoryOfMenu = InWindow.AtRest(window);
        var openings = Enumerable.Range(0, Rounds).Select(_ =>
        {
            SceneLoader.Load("Gallery.AccountLoading");
            window.Seconds(1);
            var loading = Stopwatch.StartNew();
            SceneLoader.Load(Scene);
            window.Until(static () => SystemMenuV4.mManager is { allowPlayerControl: true }, "the flight");
            InWindow.UntilDrawn(window);
            return loading.Elapsed.TotalSeconds;
        }).ToArray();
        Report.Line("The flight, from loading to its picture", openings[1..].Median(), "s", 0.2);

        Report.Line("Memory in the flight, above that in the planet menu", InWindow.AtRest(window) - memoryOfMenu, "MB", 40);
        Report.Line("Pictures drawn at rest", PicturesASecond(window), "a second");
        var wave = SystemMenuV4.mManager!.shipBoundaryPushbackImpactWave;
        // As often as a ship can hit the edge.
        SystemMenuV4.mManager!.Every(0, 1.2f, wave.setRight);
        Report.Line("  while ripples cross the screen", PicturesASecond(window), "a second");
    }

    private static double PicturesASecond(RealWindow window)
    {
        var (pictures, watch) = (window.Pictures, Stopwatch.StartNew());
        window.Meanwhile(static () => Thread.Sleep(TimeSpan.FromSeconds(4)));
        return (window.Pictures - pictures) / watch.Elapsed.TotalSeconds;
    }
}
