using Tolvik.Engine;

namespace Tolvik.Stage;

public static class ResultHand
{
    private static readonly string[] WaysOn = ["Button_OK", "take", "done", "home", "menu", "leave", "next"];

    /// <summary>Through the pages at a game's end. One without a button goes on wherever it is tapped.</summary>
    public static PlayStage LeaveResult(this PlayStage stage)
    {
        var game = stage.SceneName;
        for (var taps = 0; taps < 8 && stage.SceneName == game; taps++)
            stage.Tap(WayOn()?.MiddleOnStage ?? new(0, 900)).Seconds(6);
        return stage;

        static SceneObject? WayOn() => WaysOn.Select(name => Finder.Named(name))
            .FirstOrDefault(button => button is not null && Pointer.At(button.MiddleOnStage)?.Object == button);
    }
}
