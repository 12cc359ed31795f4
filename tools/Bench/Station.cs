using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Hub;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The hub, without a window.</summary>
internal static class Station
{
    private const int Rounds = 5, Visits = 20, WalkedFrames = 500;

    /// <param name="stage">Has a service and a player.</param>
    public static void Measure(PlayStage stage)
    {
        Report.Line("The hub, built with all its calls", WholeMenu.Time(Rounds, () =>
            stage.Open(GameSetting.SCENE_OF_HUB).Until(() => Hub_SceneManager._this?.stars_Label.Text.Length > 0)), "s", 0.5);
        var held = GC.GetTotalMemory(forceFullCollection: true);
        for (var visit = 0; visit < Visits; visit++)
            stage.Open(GameSetting.SCENE_OF_HUB).Seconds(2);
        Report.Line($"  kept of {Visits} more visits", (GC.GetTotalMemory(forceFullCollection: true) - held) / 1e6, "MB");
        stage.Seconds(10);
        Hub_FastTravel._MoveToRoom(Hub_FastTravel._this!.room_ExitToInterior);
        stage.Seconds(3);

        var (input, list) = (new InputState { Mouse = new(-400, -660), LeftButton = true }, new DrawList());
        void Frame()
        {
            stage.Game.Frame(input);
            stage.Game.Draw(list);
        }

        void Walk()
        {
            input.Mouse = input.Mouse with { X = -input.Mouse.X };
            for (var i = 0; i < WalkedFrames; i++)
                Frame();
        }

        Report.Line("  a frame of walking outside", WholeMenu.Time(Rounds, Walk) / WalkedFrames * 1000, "ms", 1);

        // A footstep or a door starts a sound; the frames between them are the steady ones.
        input.Mouse = input.Mouse with { X = -input.Mouse.X };
        Report.Line("  allocated in a steady one", Enumerable.Range(0, WalkedFrames).Select(_ =>
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            Frame();
            return (double)(GC.GetAllocatedBytesForCurrentThread() - allocated);
        }).ToArray().Median(), "bytes", 0);
    }
}
