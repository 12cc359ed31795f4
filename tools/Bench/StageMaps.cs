/*
 * Measures how long each map and the first planet menu take to open and to run a frame. Every
 * scene gets its own PlayStage with a profile and a stored setting, while one Snapshots serves
 * them all. The openings come first; the frames at rest then run in the scene that the last
 * opening left, and the walks open it anew.
 */
using System.Diagnostics;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The maps of the kindergarten planets and of the quest, and the first planet menu: from being asked for to the first picture by the window's renderer, and a frame at rest and of a walk.</summary>
internal static class StageMaps
{
    private const int Rounds = 7, Count = 60;

    public static void Measure()
    {
        using var snapshots = new Snapshots();
        (string Title, string Scene, string? Goal)[] maps =
        [
            .. KindergartenPlanets.All.Select(planet => ($"The map of {planet.Title}", planet.SceneName, "1")),
            ("The quest's map", QuestScenes.Map, "place 4/sign"), ("The first planet menu", "PlanetMenu_First", null),
        ];
        foreach (var (title, scene, goal) in maps)
        {
            using var stage = new PlayStage();
            stage.Game.Enter();
            UserProfileManager.SetCurrentLoggedInGameCode("bench");
            StoredSettings.SetText("isIntroPlanet1Played", "played");
            // ToArray makes the openings run here, one after another. The first is reported alone,
            // and the median of the other six as the later ones.
            var openings = Enumerable.Range(0, Rounds).Select(_ =>
            {
                var start = Stopwatch.GetTimestamp();
                snapshots.Take(stage.Open(scene).Game, 562, 1000).Dispose();
                return Stopwatch.GetElapsedTime(start).TotalSeconds;
            }).ToArray();
            Report.Line(title + ", for the first time", openings[0], "s", 0.5);
            Report.Line("  later", openings[1..].Median(), "s", 0.2);

            var (input, list) = (new InputState(), new DrawList());
            (double Seconds, double Bytes) Frame(Func<PlayStage> begin) => Enumerable.Range(0, Rounds).Select(_ =>
            {
                begin();
                var (seconds, bytes) = Frames.Cost(stage.Game, input, list, Count);
                // The pairs are ordered by time first, and the fourth of seven is taken. Its bytes
                // are those of that same round, not a median of their own.
                return (seconds / Count * 1000, bytes / (double)Count);
            }).Order().ElementAt(Rounds / 2);
            // A greeting may come first.
            stage.Seconds(8);
            var rest = Frame(() => stage.Seconds(1));
            Report.Line("  a frame at rest", rest.Seconds, "ms", 1);
            Report.Line("  allocated in it", rest.Bytes, "bytes", 0);
            // The planet menu has no goal and so no walk. Each round opens the scene again, or the
            // figure would already stand at its goal.
            if (goal is not null)
                Report.Line("  a frame of a walk", Frame(() => stage.Open(scene).Seconds(3).Tap(goal).Seconds(0.1f)).Seconds, "ms", 1);
        }
    }
}
