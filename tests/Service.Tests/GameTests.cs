/*
 * Drives the game's own client classes on a simulated stage against a locally started service, so
 * that requests, parsing and stored state are checked from both ends. A test starts LocalService
 * on the temporary folder, opens a PlayStage on the same folder and calls through it, getting back
 * the text or status that the game would see. The logged-in code and the current user map are
 * reached through static members, so the order of steps within a test matters. Stars reads the
 * user map afresh, which shows whether a result really reached the service.
 */
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Service.Tests;

/// <summary>The game's own calls, signatures and records, against the service that it plays with.</summary>
public sealed class GameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-game-").FullName;

    /// <summary>
    /// xUnit builds a new instance for each test case, so no two cases share a folder. The stage
    /// and the service are closed by the test's own using declarations before this deletes their
    /// files.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task A_played_game_shows_on_the_map()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder, Seed = 1 });
        using var stage = service.Game(folder);
        Assert.True(GameSetting.isOnline);
        // Read before the game is played, because only the difference from the later reading
        // proves that the posted result changed the stars.
        var stars = Stars(stage);

        var questions = stage.Ask(request => request.wwwGETQuestion("220", "4"));
        Assert.Contains("\"difficulty\":\"4\"", questions);
        // The questions must have come from the service: a log entry with this beginning would
        // mean that the game had read them from a local file.
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.StartsWith("Getting from local filePath"));
        const string result = """{"score":"5900","status":"True","difficulty":"4","badges":{"speed":"True","accuracy":"True"},"answers":[{"question_id":"17","answer":"8","correct":"1"}]}""";
        Assert.Equal("Post Success !", stage.Ask(request => request.wwwPOSTGameResult("220", result)));
        // An empty stack shows that the result went straight through and was not also left waiting
        // for a later attempt.
        Assert.Equal("Post Stack Failed cuz its empty", stage.Ask(request => request.PostStackedPendingResult()));
        Assert.NotEqual("4", stars);
        Assert.Equal("4", Stars(stage));

        // With a code that the service does not know, reading is refused as unauthorised and the
        // same result that was accepted above now fails.
        UserProfileManager.SetCurrentLoggedInGameCode("nobody");
        Assert.Equal(ResponseStatusType.FAILED_WITH_UNAUTHORISED, stage.Call("game/user-map").Status);
        Assert.Equal("Post Failed", stage.Ask(request => request.wwwPOSTGameResult("220", result)));
    }

    [Theory]
    [InlineData("game/play/220/request-all", ResponseStatusType.SUCCESS, null)]
    [InlineData("game/play/none/request", ResponseStatusType.FAILED_WITH_ERROR, "failed")]
    [InlineData("game/play/220/request", ResponseStatusType.FAILED_WITH_EXCEPTION, "exception")]
    [InlineData("students", ResponseStatusType.FAILED_WITH_UNAUTHORISED, "fail-unauthorised")]
    [InlineData("no/such/call", ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE, "error")]
    [InlineData("garbage", ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE, "500 Internal Server Error")]
    [InlineData("empty", ResponseStatusType.FAILED_WITH_OFFLINE, "offline")]
    [InlineData("slow", ResponseStatusType.FAILED_WITH_TIME_OUT, "time_out")]
    public async Task Each_answer_is_understood_and_each_failure_written_down(string path, ResponseStatusType meaning, string? reported)
    {
        // The fault is chosen by the last segment of the path, and null lets the service answer
        // for itself. PlainQuestions throws, so "request" for planet 220 ends in an exception,
        // while "request-all" still succeeds under the same settings.
        await using var service = await LocalService.Start(new()
        {
            DataFolder = folder,
            Log = _ => { },
            PlainQuestions = (_, _, _) => throw new InvalidOperationException(),
            Faults = asked => Path.GetFileName(asked) switch
            {
                "garbage" => new("<html>Bad gateway", 502),
                "empty" => new(""),
                "slow" => new("", Delay: TimeSpan.FromMinutes(1)),
                _ => null,
            },
        });
        // Only for the slow answer does time not wait.
        using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings,
            options: options => path == "slow" ? options with { FramesPerAnswer = 0 } : options).Open("Test.Caller");
        Network.Pretend(true);
        Assert.Equal(meaning, stage.Call(path).Status);
        // No report file gives null, which is what the successful case expects. Otherwise the line
        // holds an ErrorTrackingData whose error_message is itself JSON text, hence the second
        // parse to reach the response status.
        var report = DataFiles.Read("/ErrorTrackingPendingData.txt") is { } line ? JsonNode.Parse(GameJson.Read<ErrorTrackingData>(line)!.error_message) : null;
        Assert.Equal(reported, (string?)report?["response"]!["status"]);
    }

    [Fact]
    public async Task Version_country_play_time_and_questions_are_read_by_the_games_records()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder });
        using var stage = service.Game(folder);
        ForceUpdateVersionChecker.CheckRequirementGameVersion();
        GetGeoLocation.Instance.UpdateGeoLocationIfEmpty();
        TotalPlayTimeCounter.Instance!.UpdateTimer(90_000);
        TotalPlayTimeCounter.Instance.PostTotalPlayTimeToServer();
        // The version check and the posting of the play time were only started above; the stage
        // must run on before their outcome can be read.
        stage.Seconds(1);
        Assert.Contains(stage.Game.LogEntries, entry => entry.Text == "OnCheckingRequirementGameVersionComplete: SUCCESS");
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.StartsWith("Version is invalid"));
        Assert.Equal("US", GetGeoLocation.GetGeoLocationCountryCodeFromStoredSettings());
        // The 90000 given to the timer as a number comes back from the service as a string.
        Assert.Equal("90000", GameJson.Read<UserMap.JsonResponsePSM>(stage.Call("game/user-map").Text)!.data!.profile!.total_play_time);

        var data = GameJson.Read<GameManager_Tolvik.JsonResponse<GameManager_Tolvik.ResponseData<GameManager_Tolvik.ResponseQuestion>>>(
            stage.Call("game/play/220/request-all").Text)!.data!;
        // The list pattern lets through only groups with at least one question, so a level that
        // came back empty or null would be missing from the five.
        Assert.Equal(["1", "2", "3", "4", "5"], data.all_questions!.Where(group => group.questions is [_, ..]).Select(group => group.difficulty));
        // Length would throw on null, so percentiles must be present even when there are none.
        Assert.Equal(("220", 0), (data.planet!.id, data.percentiles!.Length));
    }

    [Fact]
    public async Task Results_of_practice_are_taken_as_the_game_has_kept_them()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder });
        using var stage = service.Game(folder);
        new SceneObject("setup").Add<GameSetup>();
        UserProfileManager.AddPracticeModeGameResultForCurrentPlayer("220", JsonNode.Parse(TestService.Adaptive(stars: 4))!);
        // The kept results of planet 220 are wrapped under all_game_results and sent as text in
        // one form field. The result was made with four stars, which the user map must show at the
        // end.
        var kept = GameJson.Write(new { all_game_results = UserProfileManager.GetPracticeModeAllGameResultsForCurrentPlayer().game_results["220"] });
        Assert.Contains("\"coins\":550", stage.Call("game/play/220/result-offline", new() { ["game_result"] = kept }).Text);
        Assert.Equal("4", Stars(stage));
    }

    [Fact]
    public async Task Feedback_is_thanked_for()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder });
        using var stage = service.Game(folder).Open("Gallery.Feedback").Seconds(1);
        stage.Tap("Subject").Type("Hi").Tap("Message").Type("Fine").Tap("Send").Seconds(1);
        Assert.True(stage.Shows("Thank you for your feedback!"));
    }

    /// <summary>
    /// Gives the star text of planet 220 for the player now logged in, or null if it has none.
    /// First throws if the planet is not in the map at all.
    /// </summary>
    private static string? Stars(PlayStage stage)
    {
        var (status, text) = stage.Call("game/user-map");
        Assert.Equal(ResponseStatusType.SUCCESS, status);
        UserMap.currentUserMapResponse = GameJson.Read<UserMap.JsonResponsePSM>(text);
        // Setting the static field is enough to make this the map that the profile manager hands
        // out, as the same object and not a copy.
        Assert.Same(UserMap.currentUserMapResponse, UserProfileManager.GetCurrentLoggedInUserMap());
        return UserMap.currentUserMapResponse!.data!.system_planet!
            .SelectMany(system => system.subsystem!).SelectMany(subsystem => subsystem.planet!).First(planet => planet.planet_id == "220").star;
    }
}
