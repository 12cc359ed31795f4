/*
 * Plays a run once and then replays its end from many points. While the run goes on, Remember
 * copies the data folder before a frame whenever something has changed, along with what the
 * service had taken and how many items were made. AssertArrives later starts a game on each copy,
 * lets it send, and compares what the service then holds. The service side is TakeResults and
 * TakeReports, which both end in Take and share the list taken with the replays.
 */
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Core;

/// <summary>
/// The program may end at any moment: here after each frame that changed something, and whenever the service has just taken something in but the
/// game does not know it yet. Started again from what then lay on the disk, it must bring everything to the service, once
/// and under the right name.
/// </summary>
public sealed class LostNothingTests : IDisposable
{
    private const string ReportsFile = "/ErrorTrackingPendingData.txt";

    /// <summary>
    /// Taken is a copy of the service's list at that time. Made tells how many of the expected
    /// items, counted from the start, must arrive.
    /// </summary>
    private sealed record Moment(string Folder, string[] Taken, int Made);

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-killed-").FullName;
    private readonly List<Moment> moments = [];
    private readonly List<string> taken = [];
    private int made;
    /// <summary>
    /// While this is set, Take stores what comes but answers 502, so the game must treat it as not
    /// delivered.
    /// </summary>
    private bool answersAreLost;
    private string key = "";
    private string? lastState;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Results_arrive_once_under_the_player_who_earned_them()
    {
        using var web = new TestWeb(TakeResults);
        // The watched game has to end before the replays, which start stages of their own and
        // reuse the list taken.
        using (var stage = Watched(web))
        {
            Network.Pretend(false);
            stage.As("mia");
            Play(stage, "mia", "105");
            stage.As("leo");
            Play(stage, "leo", "105");
            Play(stage, "leo", "215");
            Network.Pretend(true);
            answersAreLost = true;
            // The service has stored these results by now, but the game got a failure and must
            // keep them for another try.
            Assert.Equal("Post Stack Failed", stage.Post(request => request.PostStackedPendingResult()));
            Play(stage, "leo", "220");
            answersAreLost = false;
            // This sends again what the service already holds; Take drops the repeats, and the
            // pending list ends up empty.
            Assert.Equal("Post Stack Success !", stage.Post(request => request.PostStackedPendingResult()));
            Assert.Equal("\n", GameSetting.ReadPendingPost());
            Play(stage, "leo", "221");
        }
        // Guards against a run in which too little was remembered, where the loop below would
        // prove next to nothing.
        Assert.True(moments.Count > 10);
        // Must stay in the order of the Play calls, since Made cuts this list from the front: with
        // Made at 2, "mia 105" and "leo 105" are expected.
        string[] all = ["mia 105", "leo 105", "leo 215", "leo 220", "leo 221"];
        foreach (var moment in moments)
            AssertArrives(web, moment, all[..moment.Made], stage => stage.Post(request => request.PostStackedPendingResult()));
    }

    [Fact]
    public void Error_reports_arrive_once()
    {
        using var web = new TestWeb(TakeReports);
        using (var stage = Watched(web))
        {
            Network.Pretend(false);
            stage.As("mia");
            Fail(stage, "first");
            stage.As("leo");
            Fail(stage, "second");
            Network.Pretend(true);
            answersAreLost = true;
            Fail(stage, "third");
            answersAreLost = false;
        }
        // The first report still belongs to mia, although leo is logged in when the network
        // returns.
        string[] all = ["mia first", "leo second", "leo third"];
        foreach (var moment in moments)
            AssertArrives(web, moment, all[..moment.Made], stage =>
            {
                // A call that succeeds is enough to make the game send its waiting reports.
                WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "fine");
                stage.Seconds(1);
            });
    }

    private PlayStage Watched(TestWeb web)
    {
        var stage = Started.Stage(web.Root, Path.Combine(folder, "now"));
        stage.BeforeFrame = Remember;
        // TakeResults needs the key to check signatures, so it is read before any result is
        // posted.
        key = GameSetting.SECRET_KEY;
        return stage;
    }

    private void Play(PlayStage stage, string player, string planet)
    {
        stage.Seconds(0.5f);
        var request = new ServerRequest();
        var routine = stage.Find<Runner>().StartRoutine(request.wwwPOSTGameResult(planet, $$"""{"score":"{{planet}}"}"""));
        // Counted as soon as the routine has started and before the next frame, so a result has to
        // be on the disk by then, not when the post is over.
        made++;
        stage.Until(() => routine.IsOver, "the post");
    }

    private void Fail(PlayStage stage, string what)
    {
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "broken/" + what);
        // Offline the report shows up in the file; online it may already have reached the service,
        // so either one counts. Unlike in Play, made goes up after this.
        stage.Until(() => DataFiles.Read(ReportsFile)?.Contains(what) == true || taken.Any(report => report.EndsWith(what)), "the report");
        made++;
        // Runs on so that moments after the count are remembered too.
        stage.Seconds(0.5f);
    }

    private void Remember()
    {
        // A change in the waiting results, the waiting reports, the count or the service's list
        // makes a new moment; frames without one are passed over.
        var state = string.Join('|', [GameSetting.ReadPendingPost(), DataFiles.Read(ReportsFile), made, .. taken]);
        if (state == lastState)
            return;
        lastState = state;
        var copy = Directory.CreateDirectory(Path.Combine(folder, moments.Count.ToString())).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "now")))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        // The list is copied because the replays clear and refill it.
        moments.Add(new(copy, [.. taken], made));
    }

    private void AssertArrives(TestWeb web, Moment moment, string[] expected, Action<PlayStage> send)
    {
        // Puts the service back to what it knew at that moment, so that results it had already
        // taken are not missed when the game does not send them again.
        taken.Clear();
        taken.AddRange(moment.Taken);
        using (var stage = Started.Stage(web.Root, moment.Folder))
            send(stage);
        // What was just being made when the program ended may have been written down already.
        Assert.Equal(expected.Order(), taken.Take(expected.Length).Order());
        // With Made at 2, a third item may be there, but not a fourth.
        Assert.InRange(taken.Count, expected.Length, expected.Length + 1);
    }

    /// <summary>Like the service: what comes twice is kept once.</summary>
    private TestReply Take(string player, string what)
    {
        if (!taken.Contains($"{player} {what}"))
            taken.Add($"{player} {what}");
        // The item is stored before the answer is chosen, so a lost answer still leaves it with
        // the service.
        return answersAreLost ? new("", 502) : new("""{"status":"success"}""");
    }

    private TestReply TakeResults(TestCall call)
    {
        var player = call.Headers["X-username"]!;
        // A single result names its planet in the path: one ending in "215/result" gives 215.
        // Stacked results come as a JSON array in the form instead.
        if (call.Path.EndsWith("/result"))
            return Take(player, call.Path.Split('/')[^2]);
        TestReply? reply = null;
        foreach (var result in JsonNode.Parse(call.Form["result"]!)!.AsArray())
        {
            // The signature covers the result text, the random value and the key, joined in this
            // order. A text changed while it lay on the disk would fail here.
            Assert.Equal(toSha1.Sha1Sum((string?)result!["game_result"] + result["random"] + key), (string?)result["hash"]);
            reply = Take(player, (string)result["planet_id"]!);
        }
        return reply!;
    }

    private TestReply TakeReports(TestCall call)
    {
        // An answer with the status "exception" is what makes the game write a report.
        if (call.Path.Contains("broken/"))
            return new("""{"status":"exception"}""");
        if (!call.Path.EndsWith("app_error_tracking"))
            return new("""{"status":"success"}""");
        // The error message is itself JSON, and the end of its url is the word given to Fail:
        // "broken/first" gives "first".
        var url = (string)JsonNode.Parse(call.Form["error_message"]!)!["url"]!;
        return Take(call.Headers["X-username"]!, url[(url.LastIndexOf('/') + 1)..]);
    }
}
