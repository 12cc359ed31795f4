/*
 * Measures the older menus in two passes over one service. Use opens each of the two ring menus on
 * a windowless stage and reports the opening time, then the time and allocation of frames at rest.
 * After that stage is disposed, a real window visits each older scene and compares its settled
 * memory with that of the planet menu.
 */
using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus.Older.Ring;
using Tolvik.Screens.Menus.Older.Tiers;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The older planet menus: how soon the two with a ring can be used, what their frames cost, and the memory of them all.</summary>
internal static class OlderMenus
{
    /// <summary>
    /// Five rounds of 600 frames each; every figure is the median of the rounds.
    /// </summary>
    private const int Rounds = 5, Count = 600;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Seed = 1 });
        using (var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings))
        {
            Use(stage, "UI_V2", "The ring menu, until PLAY", static () => Finder.First<MyButton>() is not null);
            Use(stage, "UI_Tiers", "The menu in tiers, until its topics", static () => Finder.First<Tier1ToTeir2>() is not null);
        }
        using var window = InWindow.Open(folder, service);
        // One baseline serves all scenes, so the window has to be in the planet menu here.
        var planetMenu = InWindow.AtRest(window);
        foreach (var scene in (string[])["UI_V2", "UI_Tiers", "PlanetMenu_First", QuestScenes.Map])
        {
            SceneLoader.Load(scene);
            Report.Line($"Memory in {scene}, above that in the planet menu", InWindow.AtRest(window) - planetMenu, "MB", 40);
        }
    }

    private static void Use(PlayStage stage, string scene, string title, Func<bool> isReady)
    {
        // The first opening may be slower than the others; the median of five keeps it from
        // deciding the figure.
        var opening = Enumerable.Range(0, Rounds).Select(_ =>
        {
            var start = Stopwatch.GetTimestamp();
            stage.Open(scene).Until(isReady);
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }).Median();
        Report.Line(title, opening, "s", 0.2);
        // Its buttons beat a few times before they lie still.
        stage.Seconds(15);
        var (input, list) = (new InputState(), new DrawList());
        // Held in an array because it is read twice below; a lazy sequence would run all the
        // frames again for the second figure.
        var frames = Enumerable.Range(0, Rounds).Select(_ => Frames.Cost(stage.Game, input, list, Count)).ToArray();
        // A round of 0.3 s over 600 frames gives 0.5 ms a frame.
        Report.Line("  a frame at rest", frames.Select(static cost => cost.Seconds).Median() / Count * 1000, "ms", 1);
        // With a goal of 0, any median above zero is reported as missed.
        Report.Line("  allocated in it", frames.Select(static cost => (double)cost.Bytes).Median() / Count, "bytes", 0);
    }
}
