using System.Net;
using static Tolvik.Service.Tests.TestService;

namespace Tolvik.Service.Tests;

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
        web.DefaultRequestHeaders.Add(header, value.Replace("PORT", $"{test.Service.Address.Port}"));
        using var answer = await web.GetAsync(new Uri(test.Service.MainRoot, "3.0/game/app_error_tracking"));
        using var content = await web.GetAsync(test.Service.ContentRoot);
        Assert.Equal(isOurs ? (HttpStatusCode.OK, 1) : (HttpStatusCode.Forbidden, 0), (answer.StatusCode, test.Count("error_report")));
        Assert.Equal(isOurs, content.StatusCode != HttpStatusCode.Forbidden);
    }

    [Fact]
    public async Task A_flood_of_reports_leaves_the_newest_and_little_on_the_disk()
    {
        await using var test = await Start();
        // Letters of three bytes, in every field: 60 MB and more.
        var text = new string('七', 7000);
        for (var i = 0; i < 750; i++)
            await test.Call("game/app_error_tracking", form: new { error_message = $"{i} {text}", device_name = text, scene = text, planet_id = text });
        Assert.Equal((250, 1, 0), (test.Count("error_report"), Reports("749"), Reports("499")));
        var whileRunning = Size();
        await test.Restart();
        Assert.InRange(Math.Max(whileRunning, Size()), 1, 20_000_000);

        long Reports(string number) => test.Count($"error_report where error_message like '{number} %'");
        long Size() => new DirectoryInfo(test.Folder).GetFiles().Sum(file => file.Length);
    }

    [Fact]
    public async Task Of_feedback_the_newest_is_kept_and_of_pictures_the_last_few()
    {
        await using var test = await Start();
        for (var i = 0; i < 110; i++)
            await test.Call("game/feedback", "demo", form: Feedback($"{i}", 1000));
        await test.Call("game/feedback", "demo", form: Feedback("large", 3_000_000));
        Assert.Equal(100, test.Count("feedback where length(comment) = 4000"));
        Assert.Equal(0, test.Count("feedback where subject = '10'"));
        Assert.Equal(4, test.Count("feedback where image is not null"));
        Assert.Equal(2, test.Count("feedback where subject = '109' and image is not null or subject = 'large' and image is null"));

        // The service may hang up before all is sent.
        await Record.ExceptionAsync(() => test.Call("game/feedback", "demo", form: Feedback("huge", 5_000_000)));
        Assert.Equal(0, test.Count("feedback where subject = 'huge'"));

        static MultipartFormDataContent Feedback(string subject, int picture) => new()
        {
            { new StringContent(subject), "subject" }, { new StringContent(new string('a', 9000)), "comment" }, { new ByteArrayContent(new byte[picture]), "image", "a.jpg" },
        };
    }

    [Fact]
    public async Task Very_large_scores_leave_a_map_that_the_game_can_read()
    {
        await using var test = await Start();
        for (var planet = 200; planet < 230; planet++)
            Assert.Equal("success", await test.Post("demo", Plain(score: 100_000_000), $"{planet}"));
        Assert.Equal(int.MaxValue, (int)(await test.Profile("demo"))["total_best_score"]!);
    }
}
