/*
 * Checks how calls to the service end and what the game does with the answers. Started.Stage
 * points the game at a TestWeb, whose function plays the service and whose Calls list shows what
 * was sent. Calls made through WWWProcessorManager also write and send error reports, so several
 * tests answer or count requests that end in "tracking". Question requests go through
 * ServerRequest by way of Post, which runs the routine to its end and returns its text. Commands
 * inside an answer can change the player who is logged in.
 */
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Tests.Core;

public class ServiceCallTests
{
    /// <summary>
    /// The status word in the body decides, not the HTTP code: "success" with 500 is still a
    /// success. A missing or unknown word, or text that is not JSON, is a technical issue, and an
    /// empty body counts as offline.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"success"}""", 200, ResponseStatusType.SUCCESS)]
    [InlineData("""{"status":"success"}""", 500, ResponseStatusType.SUCCESS)]
    [InlineData("""{"status":"failed","message":"no"}""", 200, ResponseStatusType.FAILED_WITH_ERROR)]
    [InlineData("""{"status":"fail"}""", 422, ResponseStatusType.FAILED_WITH_ERROR)]
    [InlineData("""{"status":"exception"}""", 200, ResponseStatusType.FAILED_WITH_EXCEPTION)]
    [InlineData("""{"status":"fail-unauthorised"}""", 401, ResponseStatusType.FAILED_WITH_UNAUTHORISED)]
    [InlineData("""{"status":"error"}""", 200, ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)]
    [InlineData("""{"data":{}}""", 200, ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)]
    [InlineData("<html>Bad gateway", 502, ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)]
    [InlineData("", 200, ResponseStatusType.FAILED_WITH_OFFLINE)]
    public void Every_answer_has_one_meaning(string body, int http, ResponseStatusType expected)
    {
        // Reports get a success, so that they do not become failures of their own.
        using var web = new TestWeb(call => call.Path.EndsWith("tracking") ? new("""{"status":"success"}""") : new(body, http));
        using var stage = Started.Stage(web.Root);
        var heard = new List<(ResponseStatusType, string, object?)>();
        // The object set here comes back to the callback as its third argument, even though it is
        // set after the call was made.
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "x", (status, text, what) => heard.Add((status, text, what))).SetParameterObject("card");
        stage.Seconds(1);
        Assert.Equal([(expected, body, "card")], heard);
        // Both helpers remove themselves once the work is done.
        Assert.Null(Finder.First<WWWProcessor>());
        Assert.Null(Finder.First<WWWProcessorManager>());
        // Anything but a success costs a second request, the error report.
        Assert.Equal(expected == ResponseStatusType.SUCCESS ? 1 : 2, web.Calls.Count);
    }

    [Fact]
    public void Patience_is_counted_in_game_time_and_a_late_success_still_counts()
    {
        using var web = new TestWeb(_ => new("", Lost: true));
        using var stage = Started.Stage(web.Root, framesPerAnswer: 0);
        var lost = ResponseStatusType.NONE;
        WWWProcessor.CallAPI(GameSetting.DOMAIN_NAME + "lost", (status, _) => lost = status);
        // With the game clock stopped, a hundred seconds use up none of the patience.
        GameClock.Scale = 0;
        stage.Seconds(100);
        Assert.Equal(ResponseStatusType.NONE, lost);
        GameClock.Scale = 1;
        // The default patience ends between 29 and 31 seconds of game time.
        stage.Seconds(29);
        Assert.Equal(ResponseStatusType.NONE, lost);
        stage.Seconds(2);
        Assert.Equal(ResponseStatusType.FAILED_WITH_TIME_OUT, lost);

        foreach (var (body, expected) in new[]
        {
            ("""{"status":"success"}""", ResponseStatusType.SUCCESS), ("""{"status":"fail"}""", ResponseStatusType.FAILED_WITH_TIME_OUT),
        })
        {
            // Arrives in the very frame in which the patience ends.
            WebRequest.AnswerWith(_ => new(200, body) { Frames = 62 });
            var late = ResponseStatusType.NONE;
            // At sixty frames a second, 61 frames are too few and the 62nd passes the limit, just
            // as the answer comes in.
            WWWProcessor.CallAPI(GameSetting.DOMAIN_NAME + "late", (status, _) => late = status, timeOutDuration: 61.5f / 60);
            stage.Seconds(2);
            // In that shared frame a success wins, while a failure is reported as a time-out.
            Assert.Equal(expected, late);
        }
    }

    [Fact]
    public void Pulling_the_plug_spoils_every_answer_but_a_success()
    {
        using var web = new TestWeb(_ => new("""{"status":"fail"}"""));
        using var stage = Started.Stage(web.Root);
        var heard = ResponseStatusType.NONE;
        WWWProcessor.CallAPI(GameSetting.DOMAIN_NAME + "x", (status, _) => heard = status);
        // The call is already on its way. Its answer still says "fail", but the caller hears that
        // the game is offline.
        Network.Pretend(false);
        stage.Seconds(1);
        Assert.Equal(ResponseStatusType.FAILED_WITH_OFFLINE, heard);
        WWWProcessorManager.GetErrorTitleAndMessage(heard, out var title, out var message);
        Assert.Equal(("Oops!", true), (title, message.StartsWith("The game gets no answer.", StringComparison.Ordinal)));
    }

    [Fact]
    public void Passwords_tokens_and_names_reach_the_service_and_nobody_else()
    {
        // Each secret contains "hidden", so one search at the end finds any of them. One sits in
        // JSON within a string, and one has a space before its colon. "skill_name" only ends like
        // a secret field and must be left alone.
        const string body = """{"status":"failed","data":{"password":"hidden1","access_token" : "hidden2","inner":"{\"password\":\"hidden3\"}","user_id":"hidden9","first_name":"hidden10","name":"hidden11","skill_name":"seen"}}""";
        using var web = new TestWeb(call => call.Path.EndsWith("tracking") ? new("") : new(body));
        using var stage = Started.Stage(web.Root);
        var text = "";
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "sign-in",
            new() { ["username"] = "mia \"01\"\n", ["password"] = "hidden4", ["old_password"] = "hidden5" },
            new() { ["Authorization"] = "Bearer hidden6", ["X-token"] = "hidden7", ["X-user-id"] = "hidden8" }, (_, answer) => text = answer);
        stage.Seconds(1);
        // Hiding applies to reports and logs. The caller gets the answer unchanged, and the
        // service gets the real password.
        Assert.Equal(body, text);
        Assert.Contains("hidden4", web.Calls[0].Body);

        var report = web.Calls.Single(call => call.Path.EndsWith("tracking"));
        var error = JsonNode.Parse(report.Form["error_message"]!)!;
        // Quotes and a line break in a value must survive being packed into the report.
        Assert.Equal("mia \"01\"\n", (string?)error["form_parameters"]!["username"]);
        Assert.Equal(["url", "error_time", "headers", "form_parameters", "response"], error.AsObject().Select(part => part.Key));
        // The report keeps the status and message of the answer and leaves out its data.
        Assert.Equal("""{"from":"server","status":"failed","message":""}""", error["response"]!.ToJsonString());

        // Gathers the places where a secret could end up: the report sent, the reports waiting on
        // the disk and the log.
        var seen = report.Body + DataFiles.Read("/ErrorTrackingPendingData.txt") + string.Join('\n', stage.Game.LogEntries.Select(entry => entry.Text));
        // Shows that the answer does turn up in the gathered text, so that finding no "hidden"
        // means something.
        Assert.Contains("seen", seen);
        Assert.DoesNotContain("hidden", seen);
    }

    [Fact]
    public void After_a_summer_away_only_the_newest_reports_are_sent_and_nothing_of_the_others_stays()
    {
        const string file = "/ErrorTrackingPendingData.txt";
        using var web = new TestWeb(_ => new("""{"status":"success"}"""));
        using var stage = Started.Stage(web.Root);
        // One report stands on each line, the oldest first.
        DataFiles.Write(file, string.Join('\n', Enumerable.Range(1, 2500).Select(number => GameJson.Write(new ErrorTrackingData
        {
            device_name = "", scene = "", error_message = $"{number}", planet_id = "",
        }))));
        // Any call sets off the sending of waiting reports.
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "x");
        stage.Seconds(2);
        // Of 2500 reports the last hundred are sent, 2401 to 2500. All have four digits, so
        // sorting them as text keeps their order.
        Assert.Equal(Enumerable.Range(2401, 100).Select(number => $"{number}"),
            web.Calls.Where(call => call.Path.EndsWith("tracking")).Select(call => call.Form["error_message"]!).Order());
        // The 2400 older reports are dropped from the file too, not kept for later.
        Assert.Equal("", DataFiles.Read(file));
    }

    /// <summary>
    /// Questions from the service are used when the list is not empty and the HTTP code is good.
    /// Here a success with 500 is refused, unlike in CallAPI. An empty array as "cmd" does no harm.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"success","data":{"questions":[{"id":"1"}]}}""", 200, true)]
    [InlineData("""{"status":"success","cmd":[],"data":{"questions":[{"id":"1"}]}}""", 200, true)]
    [InlineData("""{"status":"success","data":{"questions":[]}}""", 200, false)]
    [InlineData("""{"status":"failed"}""", 200, false)]
    [InlineData("""{"status":"success","data":{"questions":[{"id":"1"}]}}""", 500, false)]
    [InlineData("garbage", 200, false)]
    [InlineData("", 200, false)]
    [InlineData(null, 200, false)]
    public void A_game_always_gets_questions(string? body, int http, bool fromService)
    {
        using var web = new TestWeb(_ => new(body ?? "", http));
        using var stage = Started.Stage(web.Root).As("mia");
        GameSetting.SetPlanetDiff("215", "3");
        // Null stands for a service that never answers, so the request has to run out of patience
        // before it turns to the packed questions.
        if (body is null)
            WebRequest.AnswerWith(_ => new(200, "") { Frames = WebAnswer.Never });
        var text = stage.Post(request => request.wwwGETQuestion("215", "NULL"));
        // The saved level goes into the address, and it also picks the local folder below.
        if (body is not null)
            Assert.EndsWith("game/play/215/request?difficulty=3", web.Calls.Single().Path);
        if (fromService)
            Assert.Equal(body, text);
        else
            Assert.Contains(stage.Game.LogEntries, entry => entry.Text.StartsWith("Getting from local filePath : localData/215/3/"));
    }

    [Fact]
    public void A_deleted_player_is_told_and_the_game_behind_the_box_has_its_packed_questions()
    {
        using var web = new TestWeb(_ => new("""{"status":"success","cmd":{"name":"handle_deleted_student_id","param":{"student_id":"guest"}},"data":{}}"""));
        using var stage = Started.Stage(web.Root).As("mia");
        // The answer has a command but no questions, so the packed ones must be returned while the
        // box is shown.
        Assert.Contains("\"questions\"", stage.Post(request => request.wwwGETQuestion("9901", "1")));
        Assert.True(stage.Seconds(1).Shows("Player Profile Lost"));
        // The same command comes again, but the player is the guest by now, so mia is noted once
        // and the guest is not added.
        stage.Post(request => request.wwwGETQuestion("9901", "1"));
        Assert.Equal(("guest", "mia"), (UserProfileManager.GetCurrentLoggedInGameCode(), Assert.Single(LoginNews.Deleted.Codes)));
    }

    [Fact]
    public void The_service_can_rename_a_player()
    {
        using var web = new TestWeb(_ => new("""{"status":"success","cmd":{"name":"replace_student_id","param":{"student_id_from":"old","student_id_to":"new"}},"data":{"questions":[1]}}"""));
        using var stage = Started.Stage(web.Root).As("old");
        // The profile is stored under the old code, so the rename has to move it along with the
        // login.
        GameUtilTolv.addOnePlayerProfile("old", "Mia", "K", "1", "3", "Brave", "Koi", "2");
        stage.Post(request => request.wwwGETQuestion("215", "1"));
        Assert.Equal("new", UserProfileManager.GetCurrentLoggedInGameCode());
        Assert.Equal("Mia", GameUtilTolv.getPlayerProfile("new").first_name);
        // An unknown code gives a profile without a first name, not null.
        Assert.Null(GameUtilTolv.getPlayerProfile("old").first_name);
    }

    [Fact]
    public void A_deleted_player_is_told_so_and_goes_on_as_a_guest()
    {
        using var stage = new PlayStage().Open("Test.Quiet").As("old");
        // Something left over from the old player, which must be gone afterwards.
        StoredSettings.SetText("AvatarID", "2");
        // True means that the command was handled. The callback must not run during this call, or
        // the test fails.
        Assert.True(ServerCommandHandler.Instance.HandleServerCommand("""{"cmd":{"name":"handle_deleted_student_id","param":{"student_id":"guest"}}}""", () => Assert.Fail()));
        // The guest's code is stored as well as logged in, and the old avatar is removed.
        Assert.Equal(("guest", "guest", false), (UserProfileManager.GetCurrentLoggedInGameCode(), StoredSettings.GetText("GuestGameCode"), StoredSettings.Has("AvatarID")));
        Assert.Equal("Anonymous", GameUtilTolv.getPlayerProfile("guest").first_name);
        Assert.True(stage.Seconds(1).Shows("Player Profile Lost"));
    }
}
