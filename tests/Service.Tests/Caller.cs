using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Service.Tests;

[Scene("Test.Caller")]
sealed class CallerScene : SceneDesign
{
    protected override void Build() => Part<Caller>("caller");
}

sealed class Caller : Behaviour;

/// <summary>A game with an empty screen that calls its service as all screens do.</summary>
static class Calling
{
    public static PlayStage Game(this LocalService service, string folder) => new PlayStage(dataFolder: folder, settings: service.GameSettings).Open("Test.Caller");

    /// <summary>Runs one request and returns the text that it hands over.</summary>
    public static string Ask(this PlayStage stage, Func<ServerRequest, IEnumerator<Wait>> start)
    {
        var (request, word) = (new ServerRequest(), "");
        request.Callback_GET += text => word = text;
        request.Callback_POST += text => word = text;
        var routine = stage.Find<Caller>().StartRoutine(start(request));
        stage.Until(() => routine.IsOver, "the request");
        return word;
    }

    public static (ResponseStatusType Status, string Text) Call(this PlayStage stage, string path, Dictionary<string, string>? form = null)
    {
        (ResponseStatusType, string)? heard = null;
        WWWProcessorManager.ProcessCallingAPI(new(GameSetting.DOMAIN_NAME + path, form,
            Headers: WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(form is null ? RequestMethodType.GET : RequestMethodType.POST),
            onCompleteCallback: (status, text) => heard = (status, text)));
        stage.Until(() => heard is not null, path);
        return heard!.Value;
    }
}
