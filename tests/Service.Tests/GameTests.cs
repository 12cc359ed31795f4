using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Service.Tests;

/// <summary>The game's own calls, signatures and records, against the service that it plays with.</summary>
public sealed class GameTests : IDisposable
{
    [Scene("Test.Caller")]
    private sealed class CallerScene : SceneDesign
    {
        protected override void Build() => Part<Caller>("caller");
    }

    private sealed class Caller : Behaviour;

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-game-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_played_game_shows_on_the_map()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder, Seed = 1 });
        using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open("Test.Caller");
        Assert.True(GameSetting.isOnline);
        var stars = Stars(stage);

        var questions = Ask(stage, request => request.wwwGETQuestion("220", "4"));
        Assert.Contains("\"difficulty\":\"4\"", questions);
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.StartsWith("Getting from local filePath"));
        const string result = """{"score":"5900","status":"True","difficulty":"4","badges":{"speed":"True","accuracy":"True"},"answers":[{"question_id":"17","answer":"8","correct":"1"}]}""";
        Assert.Equal("Post Success !", Ask(stage, request => request.wwwPOSTGameResult("220", result)));
        Assert.Equal("Post Stack Failed cuz its empty", Ask(stage, request => request.PostStackedPendingResult()));
        Assert.NotEqual("4", stars);
        Assert.Equal("4", Stars(stage));

        UserProfileManager.SetCurrentLoggedInGameCode("nobody");
        Assert.Equal(ResponseStatusType.FAILED_WITH_UNAUTHORISED, Call(stage, "game/user-map").Status);
        Assert.Equal("Post Failed", Ask(stage, request => request.wwwPOSTGameResult("220", result)));
    }

    private static string? Stars(PlayStage stage)
    {
        var (status, text) = Call(stage, "game/user-map");
        Assert.Equal(ResponseStatusType.SUCCESS, status);
        UserMap.currentUserMapResponse = GameJson.Read<UserMap.JsonResponsePSM>(text);
        Assert.Same(UserMap.currentUserMapResponse, UserProfileManager.GetCurrentLoggedInUserMap());
        return UserMap.currentUserMapResponse!.data!.system_planet!
            .SelectMany(system => system.subsystem!).SelectMany(subsystem => subsystem.planet!).First(planet => planet.planet_id == "220").star;
    }

    private static (ResponseStatusType Status, string Text) Call(PlayStage stage, string path)
    {
        (ResponseStatusType, string)? heard = null;
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + path,
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.GET), (status, text) => heard = (status, text));
        stage.Until(() => heard is not null, path);
        return heard!.Value;
    }

    private static string Ask(PlayStage stage, Func<ServerRequest, IEnumerator<Wait>> start)
    {
        var (request, word) = (new ServerRequest(), "");
        request.Callback_GET += text => word = text;
        request.Callback_POST += text => word = text;
        var routine = stage.Find<Caller>().StartRoutine(start(request));
        stage.Until(() => routine.IsOver, "the request");
        return word;
    }
}
