/*
 * Measures the user map and the sign-in over HTTP, then the planet menu built from the same
 * planets on a PlayStage. The steps build on each other: the menu that the last opening leaves is
 * waited for, switched between grades and finally dragged, all with one input and one draw list.
 * Time runs a piece of work several times and gives the median in seconds; Station uses it too.
 */
using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The planet menu with every planet of the table, without a window.</summary>
internal static class WholeMenu
{
    private const int Rounds = 5, DraggedFrames = 600;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        var planets = PlanetCatalog.Planned;
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Planets = planets });
        using var web = new HttpClient { DefaultRequestHeaders = { { "X-username", service.Secrets.DevelopmentGameCode } } };
        Report.Line($"A user map of {planets.Count} planets", Time(101, () => web.GetStringAsync(service.MainRoot + "3.0/game/user-map").Wait()) * 1000, "ms", 5);
        Report.Line("A child's sign-in", Time(101, () =>
        {
            using var form = new FormUrlEncodedContent([new("username", "demo"), new("password", service.Secrets.DemoPassword)]);
            web.PostAsync(service.MainRoot + "3.0/auth/students/sign-in", form).Result.Dispose();
        }) * 1000, "ms", 20);

        using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
        stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(service.Secrets.DevelopmentGameCode);
        Report.Line("  their menu, built", Time(Rounds, () =>
        {
            var menu = stage.Open(GameSetting.SCENE_OF_PLANET_SELECTION_MENU).Find<UserInformationWindow>();
            // The planets are handed over right after opening, before the wait; a currentSystem of
            // 0 or more then tells that the menu is built.
            menu.planetList = PlanetCatalog.ListingsOf(planets);
            stage.Until(() => menu.currentSystem >= 0);
        }), "s", 0.2);
        // Read on the game's clock, not with Stopwatch, directly after the last of the five
        // openings.
        var built = GameClock.RealTime;
        stage.WaitForPlay();
        Report.Line("  PLAY ready, after that", GameClock.RealTime - built, "s", 1.2);

        var (input, list, grade) = (new InputState { Mouse = new(0, 560) }, new DrawList(), 1);
        void Frame()
        {
            stage.Game.Frame(input);
            stage.Game.Draw(list);
        }

        Report.Line("  a change of grade", Time(21, () =>
        {
            // The grade is raised before the remainder is taken: with seven grades the rounds
            // would show 2, 3, 4, 5, 6, 0, 1 and so on. The frame after it belongs to the measured
            // change.
            UserInformationWindow.mUserInfo!.CreateTopicListGrade(++grade % PlanetTree.Grades);
            Frame();
        }) * 1000, "ms", 16);

        input.LeftButton = true;
        void Drag()
        {
            for (var i = 0; i < DraggedFrames; i++)
            {
                // The mouse swings 400 units to each side, once in 120 frames: -400 at frame 30,
                // 400 at frame 90. The 600 frames hold five whole swings, so each drag ends about
                // where it began.
                input.Mouse = input.Mouse with { X = -400 * MathF.Sin(i * MathF.Tau / 120) };
                Frame();
            }
        }

        Report.Line("  a frame of dragging", Time(Rounds, Drag) / DraggedFrames * 1000, "ms", 1);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        // A drag of its own, after the timed ones, so that what only the first frames allocate is
        // not counted. The division is in whole numbers: fewer than 600 bytes in all are reported
        // as 0.
        Drag();
        Report.Line("  allocated in it", (GC.GetAllocatedBytesForCurrentThread() - allocated) / DraggedFrames, "bytes", 0);
    }

    public static double Time(int rounds, Action work) => Enumerable.Range(0, rounds).Select(_ =>
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }).ToArray().Median();
}
