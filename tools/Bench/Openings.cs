/*
 * Opens every scene of the catalog on a stage of its own and times it up to a finished snapshot,
 * once cold and then five times warm. Tell reports the median over all scenes for each kind,
 * followed by the slowest scenes by name.
 */
using System.Diagnostics;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>How long each scene of the program takes from being asked for to its first picture, drawn by the window's renderer.</summary>
internal static class Openings
{
    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path });
        using var snapshots = new Snapshots();
        var times = Catalog.Scenes.Select(entry =>
        {
            var scene = entry.Key;
            // A copy for each scene, so that the switch for tool scenes doesn't leak into the
            // service's own settings.
            var settings = new Dictionary<string, string>(service.GameSettings) { ["development"] = entry.Value.Attribute is ToolAttribute ? "true" : "" };
            using var stage = new PlayStage(dataFolder: folder.Path, settings: settings, options: static options => options with { FramesPerAnswer = 0 });
            // The stage already exists when the clock starts, so only the opening, the drawing and
            // the disposal of the picture are timed.
            double Open()
            {
                var start = Stopwatch.GetTimestamp();
                snapshots.Take(stage.Open(scene).Game, 562, 1000).Dispose();
                return Stopwatch.GetElapsedTime(start).TotalSeconds;
            }
            // The order matters: tuple elements are evaluated from left to right, so Cold gets the
            // first opening. Put after Warm, it would measure a scene already loaded.
            return (Scene: scene, Cold: Open(), Warm: Enumerable.Range(0, 5).Select(_ => Open()).Median());
        }).ToArray();
        Tell("A scene with warm art", static time => time.Warm, 0.2);
        Tell("A scene for the first time", static time => time.Cold, 0.5);

        void Tell(string what, Func<(string Scene, double Cold, double Warm), double> time, double goal)
        {
            Report.Line($"{what}, median of {times.Length}", times.Select(time).Median(), "s", goal);
            var slowest = times.OrderByDescending(time).ToArray();
            // Sorted slowest first, so Take yields just the scenes above the goal: three above it
            // give three lines. If none is, the slowest is still named.
            foreach (var scene in slowest.Take(Math.Max(1, slowest.Count(scene => time(scene) > goal))))
                Report.Line($"  {scene.Scene}", time(scene), "s", goal);
        }
    }
}
