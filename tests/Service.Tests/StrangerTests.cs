/*
 * Sends the service what a well-behaved game would not: calls with a web page's headers, floods of
 * reports, huge pictures, odd text in form fields, unreadable forms and enormous scores. The tests
 * go through HTTP and then look into the database file for what was stored, how much, and how
 * large it became. An empty log serves as proof that nothing broke inside.
 */
using System.Net;
using System.Text.Json;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

/// <summary>
/// All calls start a service of their own, so the counts and file sizes start from a fresh folder.
/// </summary>
public class StrangerTests
{
    [Theory]
    [InlineData("Host", "localhost:PORT", true)]
    [InlineData("Origin", "http://127.0.0.1:PORT", true)]
    [InlineData("Host", "example.org:PORT", false)]
    [InlineData("Host", "127.0.0.1.example.org:PORT", false)]
    [InlineData("Host", "127.0.0.1", false)]
    [InlineData("Origin", "https://example.org", false)]
    [InlineData("Origin", "http://127.0.0.1:1", false)]
    [InlineData("Origin", "null", false)]
    [InlineData("Sec-Fetch-Site", "cross-site", false)]
    public async Task A_web_page_gets_no_answer_and_changes_nothing(string header, string value, bool isOurs)
    {
        await using var test = await Start();
        using var web = new HttpClient();
        // The port is known only once the service runs, so the test data carries the word PORT in
        // its place.
        web.DefaultRequestHeaders.Add(header, value.Replace("PORT", $"{test.Service.Address.Port}"));
        using var answer = await web.GetAsync(new Uri(test.Service.MainRoot, "3.0/game/app_error_tracking"));
        using var content = await web.GetAsync(test.Service.ContentRoot);
        // The count is as important as the status: a refused call must not have left a report
        // behind.
        Assert.Equal(isOurs ? (HttpStatusCode.OK, 1) : (HttpStatusCode.Forbidden, 0), (answer.StatusCode, test.Count("error_report")));
        Assert.Equal(isOurs, content.StatusCode != HttpStatusCode.Forbidden);
        // Hundreds of lines full of such calls would keep everybody else waiting.
        Assert.Equal(!isOurs, answer.Headers.ConnectionClose == true);
    }

    [Fact]
    public async Task A_flood_of_reports_leaves_the_newest_and_little_on_the_disk()
    {
        await using var test = await Start();
        // Letters of three bytes, in every field: 60 MB and more.
        var text = new string('七', 7000);
        // Four fields of 7000 letters make 84,000 bytes a report, or 63 MB for all 750.
        for (var i = 0; i < 750; i++)
            await test.Call("game/app_error_tracking", form: new { error_message = $"{i} {text}", device_name = text, scene = text, planet_id = text });
        // Reports 0 to 749 are sent and 250 stay, so 500 is the oldest kept and 499 the newest one
        // dropped.
        Assert.Equal((250, 1, 0), (test.Count("error_report"), Reports("749"), Reports("499")));
        var whileRunning = Size();
        await test.Restart();
        // The size is taken while running and after a restart, and the larger one counts. The 250
        // reports kept would need 21 MB in full, so the limit of 20 MB also fails if their texts
        // are stored uncut.
        Assert.InRange(Math.Max(whileRunning, Size()), 1, 20_000_000);

        long Reports(string number) => test.Count($"error_report where error_message like '{number} %'");
        long Size() => new DirectoryInfo(test.Folder).GetFiles().Sum(file => file.Length);
    }

    [Fact]
    public async Task Of_feedback_the_newest_is_kept_and_of_pictures_the_last_few()
    {
        await using var test = await Start();
        // With the large one below, 111 entries are sent and 100 kept: 0 to 10 go, which makes 10
        // the newest one dropped. Comments of 9000 letters must come back as 4000.
        for (var i = 0; i < 110; i++)
            await test.Call("game/feedback", "demo", form: Feedback($"{i}", 1000));
        await test.Call("game/feedback", "demo", form: Feedback("large", 3_000_000));
        Assert.Equal(100, test.Count("feedback where length(comment) = 4000"));
        Assert.Equal(0, test.Count("feedback where subject = '10'"));
        Assert.Equal(4, test.Count("feedback where image is not null"));
        // The newest small picture is kept, while the entry with a picture of 3 MB is stored
        // without it.
        Assert.Equal(2, test.Count("feedback where subject = '109' and image is not null or subject = 'large' and image is null"));

        // The service may hang up before all is sent.
        await Record.ExceptionAsync(() => test.Call("game/feedback", "demo", form: Feedback("huge", 5_000_000)));
        // At 5 MB the whole entry is missing, not just its picture. The call may end in an
        // exception or an answer; only the stored rows are checked.
        Assert.Equal(0, test.Count("feedback where subject = 'huge'"));

        static MultipartFormDataContent Feedback(string subject, int picture) => new()
        {
            { new StringContent(subject), "subject" }, { new StringContent(new string('a', 9000)), "comment" }, { new ByteArrayContent(new byte[picture]), "image", "a.jpg" },
        };
    }

    private const string Race = """{"answers":[{"answer":"8","answer_option":"2","correct":true,"complete_time":"1.5","difficulty":"1"}]}""";

    [Theory]
    [InlineData("")]
    [InlineData("a\0b")]
    [InlineData("\"'); -- %s {0} ../\r\n")]
    [InlineData("-99999999999999999999")]
    [InlineData("[null]")]
    [InlineData("HUGE")]
    public async Task No_odd_field_breaks_a_call_or_is_stored_at_any_length(string odd)
    {
        await using var test = await Start();
        var child = await test.NewChild();
        var pages = Pages();
        // One letter under a hundred thousand accents.
        odd = odd.Replace("HUGE", "e" + new string('\u0301', 100_000));
        // The lists below are split at spaces and equals signs, so no value in them may contain
        // either.
        var names = "first_name=Mia last_name=K initial=K grade=1 age=6";
        (string Path, string Fields)[] calls =
        [
            ("students/create", names), ("students/create/app-only", names + " parent_email=bo@example.org"), ("/api/game/sign-up", names),
            ("claim/anonymous", $"{names} student_id={await test.Guest()}"), ($"students/{child.Id}/edit", names + " username=mia password=x"),
            ("auth/students/sign-in", "username=mia password=x"), ("player/edit", "display_name=Mia"), ("game/game-code", "game_code=x"),
            ("game/profiles", "avatar_id=1 grade=1 nickname1=1"), ("total-play-time", "total_play_time=1"),
            ("game/play/220/result", $"game_result={Plain()} random=today hash={Sign(Plain())} played_time=1"),
            ("game/play/push-result", "result=[]"), ("game/play/220/result-offline", "game_result={}"),
            ("multi-player-game/ghost/result", $"game_result={Race} random=today hash={Sign(Race)}"),
            ("multi-player-quiz/player/result", "quiz_result={}"), ("game/pre_and_post/result", "data={}"),
            ("link-my-profile", "class_code=SUN123"), ("playlist/student/acknowledged_new_status", "playlist_ids=1"),
        ];
        foreach (var (path, sent) in calls)
        {
            // Each call is sent once per field, with that field spoilt and the others valid. The
            // five names alone make five calls, and a check that stops at the first bad field
            // can't hide the later ones.
            var fields = sent.Split(' ').Select(field => field.Split('=')).ToList();
            foreach (var spoilt in fields)
            {
                var form = new MultipartFormDataContent();
                // Arrays are compared by reference here, so just the chosen field is replaced,
                // even if another had the same content.
                fields.ForEach(field => form.Add(new StringContent(field == spoilt ? odd : field[1]), field[0]));
                // The answer's content is not checked, but Call parses it, so an answer that isn't
                // JSON fails the test.
                await test.Call(path, child.Id, child.Account, form, bearer: child.Account);
            }
        }
        // These fields lie inside the JSON of a single form field, where the loop above can't
        // reach them.
        foreach (var quiz in new[] { new { quiz_id = odd, type = "", score = 1 }, new { quiz_id = "1", type = odd, score = 1 } })
            await test.Call("multi-player-quiz/player/result", child.Id, form: new { quiz_result = JsonSerializer.Serialize(quiz) });
        Assert.Empty(test.Log);
        // The letter with its accents takes 1 + 100,000 * 2 = 200,001 bytes in UTF-8, about 49
        // pages of 4096 bytes. The limit for all calls together is 24.
        await test.Restart();
        // A single text of that length would take twice as many pages.
        Assert.InRange(Pages() - pages, 0, 24);

        long Pages() => (long)Sql(Path.Combine(test.Folder, "service.db"), "pragma page_count")!;
    }

    [Fact]
    public async Task A_form_with_a_nul_or_in_an_outlawed_encoding_is_refused_like_any_unreadable_one()
    {
        await using var test = await Start();
        var outlawed = new ByteArrayContent("a=b"u8.ToArray()) { Headers = { ContentType = new("application/x-www-form-urlencoded", "utf-7") } };
        // Both cases must end in the same message: a charset that is not accepted, and a NUL
        // within an otherwise proper field.
        foreach (var form in new HttpContent[] { outlawed, new MultipartFormDataContent { { new StringContent("Mia\0"), "first_name" } } })
            Assert.Equal("unreadable request", (await test.Call("api/game/sign-up", form: form)).Message());
    }

    [Fact]
    public async Task Very_large_scores_leave_a_map_that_the_game_can_read()
    {
        await using var test = await Start();
        // Thirty planets at 100,000,000 points add up to 3,000,000,000, more than an int can hold.
        // The total must stop at 2,147,483,647, or a game that reads an int would fail on it.
        for (var planet = 200; planet < 230; planet++)
            Assert.Equal("success", await test.Post("demo", Plain(score: 100_000_000), $"{planet}"));
        Assert.Equal(int.MaxValue, (int)(await test.Profile("demo"))["total_best_score"]!);
    }
}
