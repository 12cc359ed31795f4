using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Core;

/// <summary>A scene with nothing but somebody who runs routines, in a game that talks to a service on this machine.</summary>
[Scene("Test.Quiet")]
public sealed class QuietScene : SceneDesign
{
    protected override void Build() => Part<Runner>("runner");
}

public sealed class Runner : Behaviour;

static class Started
{
    public static PlayStage Stage(string root, string? folder = null, int framesPerAnswer = 3) =>
        new PlayStage(dataFolder: folder, settings: new Dictionary<string, string> { ["service_root"] = root + "developers/api/" },
            options: options => options with { FramesPerAnswer = framesPerAnswer }).Open("Test.Quiet");

    public static PlayStage As(this PlayStage stage, string gameCode)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(gameCode);
        return stage;
    }

    /// <summary>Runs one request and returns the word that it hands over.</summary>
    public static string Post(this PlayStage stage, Func<ServerRequest, IEnumerator<Wait>> start)
    {
        var (request, word) = (new ServerRequest(), "");
        request.Callback_GET += text => word = text;
        request.Callback_POST += text => word = text;
        var routine = stage.Find<Runner>().StartRoutine(start(request));
        stage.Until(() => routine.IsOver, "the request");
        return word;
    }
}
