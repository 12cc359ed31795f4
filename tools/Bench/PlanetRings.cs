/*
 * Measures the ring menu on one windowless stage: first the median time from opening until its
 * button exists, then the time and allocation of frames once it has come to rest. Opening has to
 * come first, since the frames are measured in the scene that the last round leaves open.
 */
using System.Diagnostics;
using Tolvik.Desktop.Tests;
using Tolvik.Engine;
using Tolvik.Game.Menus.Ring;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The ring menu, without a window: how soon a planet can be played, and what its frames cost.</summary>
internal static class PlanetRings
{
    private const int Rounds = 5, Count = 600;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Seed = 1 });
        using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
        // Median runs through the sequence at once, so all five openings are over before the next
        // line.
        var opening = Enumerable.Range(0, Rounds).Select(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            stage.Open("UI_V2").Until(static () => Finder.First<MyButton>() is not null);
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }).Median();
        Report.Line("The ring menu, until PLAY", opening, "s", 0.2);
        stage.Seconds(5);
        var (input, list) = (new InputState(), new DrawList());
        // An array, so that both figures below come from the same 3,000 frames instead of a second
        // run.
        var frames = Enumerable.Range(0, Rounds).Select(_ => Frames.Cost(stage.Game, input, list, Count)).ToArray();
        // Each cost is for 600 frames: 0.6 s would be 1 ms a frame, just within the goal.
        Report.Line("  a frame at rest", frames.Select(static cost => cost.Seconds).Median() / Count * 1000, "ms", 1);
        Report.Line("  allocated in it", frames.Select(static cost => (double)cost.Bytes).Median() / Count, "bytes", 0);
    }
}
