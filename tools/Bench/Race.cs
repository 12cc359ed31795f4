using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Screens.Multiplayer;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>What a frame of the ghost race costs, without a window, while six racers answer.</summary>
internal static class Race
{
    /// <summary>Each of the racers answers at least once meanwhile.</summary>
    private const int Count = 900;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Seed = 1 });
        using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
        stage.Open(GameManagerP00_Vertical.Scene).Seconds(1).Tap("3 vs 3");
        new Playthrough(stage).PlayRounds(1);
        var (input, list) = (new InputState(), new DrawList());
        var seconds = Enumerable.Range(0, 5).Select(_ => Frames.Cost(stage.Game, input, list, Count).Seconds).Median();
        Report.Line("A frame of a race of six", seconds / Count * 1000, "ms", 1);
    }
}
