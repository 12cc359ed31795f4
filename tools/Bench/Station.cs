/*
 * Times the service's calls and then the hub that shows what they bought. RichPlayer fills the
 * houses through a LocalService, and a PlayStage on the same data folder signs in with the same
 * code, so the order of service, player and stage matters. The hub is opened several times; the
 * last one stays open, and a held mouse button walks through it while each frame is measured.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The hub with four full houses, without a window.</summary>
internal static class Station
{
    private const int Rounds = 5;

    /// <summary>Where a finger on the ground leads to the right.</summary>
    public static readonly System.Numerics.Vector2 Ground = new(400, -660);

    /// <summary>
    /// False as well while there is no hub manager, since a comparison with null is false.
    /// </summary>
    public static bool IsBuilt => Hub_SceneManager._this?.stars_Label.Text.Length > 0;

    /// <summary>
    /// A room counts as reached when it lies less than 300 units to either side of the camera; a
    /// room that is not found is not reached.
    /// </summary>
    private static bool HasReached(HubRoom room) =>
        Finder.Named($"{room}") is { } place && Math.Abs(place.LocalPosition.X - Hub_SceneManager.GetCameraObj.LocalPosition.X) < 300;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, IsDevelopment = true });
        var player = new RichPlayer(service);
        player.Furnish();
        player.MakeTheOtherCalls();
        foreach (var (call, seconds) in player.Medians)
            Report.Line(call, seconds * 1000, "ms", 20);

        using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
        stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(service.Secrets.DevelopmentGameCode);
        Report.Line("The hub, built with all its calls", WholeMenu.Time(Rounds, () => stage.Open(GameSetting.SCENE_OF_HUB).Until(() => IsBuilt)), "s", 0.5);
        stage.Seconds(10);
        Hub_FastTravel._MoveToRoom(Hub_FastTravel._this!.room_ExitToInterior);
        stage.Seconds(3);

        // The button stays down for all three walks; only the side of the mouse changes.
        var (input, list) = (new InputState { Mouse = Ground, LeftButton = true }, new DrawList());
        var frames = new List<(double Seconds, double Bytes)>();
        foreach (var goal in (HubRoom[])[HubRoom.Building4, HubRoom.Building1, HubRoom.Building4])
        {
            // The last of the three walks counts.
            frames.Clear();
            // Each turn plays and measures one frame. After 6000 of them the walk is given up, so
            // that a blocked way cannot hang the run.
            while (!HasReached(goal))
                frames.Add(frames.Count < 6000 ? Frames.Cost(stage.Game, input, list, 1) : throw new TimeoutException($"The walk never reaches {goal}"));
            // Mirrors the finger for the way back: x goes from 400 to -400, and to 400 again for
            // the last walk.
            input.Mouse = input.Mouse with { X = -input.Mouse.X };
        }

        Report.Line("  a frame of walking past four full houses", frames.Average(static frame => frame.Seconds) * 1000, "ms", 1);
        // A footstep or a door starts a sound; the frames between them are the steady ones.
        Report.Line("  allocated in a steady one", frames.Select(static frame => frame.Bytes).Median(), "bytes", 0);
        Report.Line("  frames that allocate", frames.Count(static frame => frame.Bytes > 0) * 100.0 / frames.Count, "%");
    }
}
