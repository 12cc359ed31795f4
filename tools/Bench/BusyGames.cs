using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>What a frame costs in each planet's game, without a window, while its second question of level 5 is open.</summary>
internal static class BusyGames
{
    private const int Count = 120;

    public static async Task Measure()
    {
        var costs = new List<(string Scene, double Milliseconds)>();
        foreach (var planet in PlanetCatalog.All)
        {
            using var folder = new TemporaryFolder();
            await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Seed = 1, Level = 5 });
            using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
            stage.Game.Enter();
            new Playthrough(stage.Open(planet.SceneName)).PlayRounds(1);
            var (input, list) = (new InputState(), new DrawList());
            var seconds = Enumerable.Range(0, 3).Select(_ => Frames.Cost(stage.Game, input, list, Count).Seconds).Median();
            costs.Add((planet.SceneName, seconds / Count * 1000));
        }
        var busiest = costs.MaxBy(static cost => cost.Milliseconds);
        Report.Line($"A frame of a game, median of {costs.Count}", costs.Select(static cost => cost.Milliseconds).Median(), "ms", 1);
        Report.Line($"  the busiest, {busiest.Scene}", busiest.Milliseconds, "ms", 1);
    }
}
