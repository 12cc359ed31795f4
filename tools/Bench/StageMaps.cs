using System.Diagnostics;
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The kindergarten planets' maps: from being asked for to the first picture by the window's renderer, and a frame at rest and of a walk.</summary>
internal static class StageMaps
{
    private const int Rounds = 7, Count = 60;

    public static void Measure()
    {
        using var snapshots = new Snapshots();
        foreach (var planet in KindergartenPlanets.All)
        {
            using var stage = new PlayStage();
            stage.Game.Enter();
            UserProfileManager.SetCurrentLoggedInGameCode("bench");
            StoredSettings.SetText("isIntroPlanet1Played", "played");
            var openings = Enumerable.Range(0, Rounds).Select(_ =>
            {
                var start = Stopwatch.GetTimestamp();
                snapshots.Take(stage.Open(planet.SceneName).Game, 562, 1000).Dispose();
                return Stopwatch.GetElapsedTime(start).TotalSeconds;
            }).ToArray();
            Report.Line($"The map of {planet.Title}, for the first time", openings[0], "s", 0.5);
            Report.Line("  later", openings[1..].Median(), "s", 0.2);

            var (input, list) = (new InputState(), new DrawList());
            (double Seconds, double Bytes) Frame(Func<PlayStage> begin) => Enumerable.Range(0, Rounds).Select(_ =>
            {
                begin();
                var (seconds, bytes) = Frames.Cost(stage.Game, input, list, Count);
                return (seconds / Count * 1000, bytes / (double)Count);
            }).Order().ElementAt(Rounds / 2);
            var rest = Frame(() => stage.Seconds(1));
            Report.Line("  a frame at rest", rest.Seconds, "ms", 1);
            Report.Line("  allocated in it", rest.Bytes, "bytes", 0);
            Report.Line("  a frame of a walk", Frame(() => stage.Open(planet.SceneName).Seconds(1).Tap("1").Seconds(0.1f)).Seconds, "ms", 1);
        }
    }
}
