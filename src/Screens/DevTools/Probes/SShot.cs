using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Capture", "Screenshot", "Press anywhere: Screenshot.png then lies in the data folder")]
sealed class CaptureScene : ToolScene
{
    protected override void BuildTrial()
    {
        Part<SShot>("camera");
        Hero(Animals.Panda, 0, -180, 760);
        Control("Cheese!", static () => GameLog.Debug("Screenshot.png is written beside the game"), Look.Go);
    }
}

/// <summary>Takes a picture of the window at each press, at twice its usual sharpness.</summary>
sealed class SShot : Behaviour
{
    private const string FileName = "Screenshot.png";

    protected override void Update()
    {
        if (!Pointer.Pressed())
            return;
        GameLog.Debug("Screen shot!");
        var file = Path.Join(DataFiles.Folder, FileName);
        if (RunningGame.Current.Options.Host.CaptureScreen(sharpness: 2) is { } picture)
            StartRoutine(RunWriting(Task.Run(() => File.WriteAllBytes(file, picture.ToPng()))));
    }

    /// <summary>Packing so large a picture takes longer than a frame.</summary>
    private static IEnumerator<Wait> RunWriting(Task writing)
    {
        yield return writing;
        if (writing.Exception?.InnerException is { } refusal)
            GameLog.Warning($"{FileName} can't be written: {refusal.Message}");
    }
}
