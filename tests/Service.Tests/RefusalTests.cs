using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class RefusalTests
{
    [Theory]
    [InlineData("game/play/220/result", "game_result", "{", "failed")]
    [InlineData("game/play/220/result", "game_result", "[1,2]", "failed")]
    [InlineData("game/play/220/result", "game_result", "{\"result_progress\":7}", "failed")]
    [InlineData("game/play/220/result", "game_result", "{\"score\":\"\\ud800\",\"status\":\"True\"}", "failed")]
    [InlineData("game/play/..%2F1/result", "game_result", "{\"score\":\"1\",\"status\":\"True\"}", "failed")]
    [InlineData("game/play/push-result", "result", "", "failed")]
    [InlineData("game/play/push-result", "result", "{\"a\":1}", "failed")]
    [InlineData("game/play/push-result", "result", "[7,null]", "failed")]
    [InlineData("game/play/220/result-offline", "game_result", "{}", "failed")]
    [InlineData("game/play/result-offline", "number_of_game_pass", "many", "fail-unauthorised")]
    [InlineData("multi-player-quiz/player/result", "quiz_result", "7", "failed")]
    [InlineData("game/profiles", "avatar_id", "first", "failed")]
    [InlineData("total-play-time", "total_play_time", "-4", "failed")]
    [InlineData("game/premium-assets", "game_version", "v9", "failed")]
    [InlineData("auth/sign-up", "email", "nobody", "failed")]
    [InlineData("students/7", "options", "object", "fail-unauthorised")]
    [InlineData("no/such/call", "a", "b", "error")]
    public async Task Garbage_is_refused_and_breaks_nothing(string path, string field, string value, string status)
    {
        await using var test = await TestService.Start();
        var form = new FormUrlEncodedContent(new Dictionary<string, string> { [field] = value, ["random"] = "today", ["hash"] = TestService.Sign(value) });
        Assert.Equal(status, (string?)(await test.Call(path, TestService.Secrets.DevelopmentGameCode, form: form))["status"]);
        Assert.Equal("500", (string?)(await test.Profile("demo"))["coin"]);
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task A_body_that_is_no_form_is_refused()
    {
        await using var test = await TestService.Start();
        var body = new ByteArrayContent([0xff, 0x00, 0x0d]);
        body.Headers.ContentType = MediaTypeHeaderValue.Parse("multipart/form-data; boundary=x");
        Assert.Equal("failed", (string?)(await test.Call("game/feedback", "demo", form: body))["status"]);
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task A_childs_password_is_shown_to_its_own_parent_only()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = (await test.NewChild("Mia"), await test.NewChild("Leo"));
        Assert.Equal("success", (string?)(await test.Call("students/" + mia.Id, account: mia.Account))["status"]);
        foreach (var account in new[] { "", leo.Account, mia.Id })
        {
            Assert.Equal("fail-unauthorised", (string?)(await test.Call("students/" + mia.Id, account: account))["status"]);
            Assert.DoesNotContain(mia.Password, await test.Text("3.0/students", account: account));
            Assert.Equal("fail-unauthorised", (string?)(await test.Call($"students/{mia.Id}/edit", mia.Code, account, new { username = "stolen", password = "x" }))["status"]);
        }
    }

    [Fact]
    public async Task A_login_name_or_a_parents_address_opens_no_other_childs_profile()
    {
        await using var test = await TestService.Start();
        var parent = await test.Call("auth/sign-up", form: new { name = "Ana", email = "ana@example.org", password = "parent-password" });
        var mia = (await test.Call("students/create", account: (string)parent["data"]!["user"]!["id"]!, form: new { first_name = "Mia", grade = "1" }))["data"]!["game_profiles"]![0]!;
        var stranger = (await test.Call("students/create/app-only", form: new { parent_email = "ana@example.org", first_name = "Max", grade = "1" }))["data"]!["game_profiles"]![0]!;
        foreach (var known in new[] { await test.Profile((string)mia["username"]!), stranger })
            foreach (var path in new[] { "students", "students/" + mia["id"] })
                Assert.Equal("fail-unauthorised", (string?)(await test.Call(path, account: (string)known["user_id"]!))["status"]);

        // The card of a child who has signed in is brought up to date with what the sign-in told.
        var card = (await test.Call("auth/students/sign-in", form: new { username = mia["username"], password = mia["password"] }))["data"]!["game_profile"]![0]!;
        Assert.Contains((string)mia["password"]!, await test.Text("3.0/students/" + card["id"], account: (string)card["user_id"]!));
    }

    [Fact]
    public async Task Nobody_reads_a_password_off_the_disk()
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        await test.Restart();
        var stored = Encoding.Latin1.GetString(await File.ReadAllBytesAsync(Path.Combine(test.Folder, "service.db")));
        Assert.Contains(child.Code, stored);
        Assert.DoesNotContain(child.Password, stored);
        Assert.DoesNotContain("parent-password", stored);

        // With another key no password can be read, and nobody can sign in.
        await test.Restart(options => options with { Secrets = TestService.Secrets with { ChildPasswordKey = "another" } });
        foreach (var password in new[] { child.Password, "" })
            Assert.Equal("failed", (string?)(await test.Call("auth/students/sign-in", form: new { username = child.Code, password }))["status"]);
    }

    [Fact]
    public async Task A_parent_signs_in_with_the_right_password_only()
    {
        await using var test = await TestService.Start();
        async Task<JsonNode> Send(string path, string email, string password) => await test.Call(path, form: new { name = "Ana", email, password });
        Assert.Equal("parent", (string?)(await Send("auth/sign-up", "ana@example.org", "secret"))["data"]!["user"]!["role"]);
        Assert.Contains("email address had already been used", (string?)(await Send("auth/sign-up", "ANA@example.org", "secret"))["message"]);
        Assert.Equal("Ana", (string?)(await Send("auth/sign-in", "ana@example.org", "secret"))["data"]!["user"]!["name"]);
        foreach (var (email, password) in new[] { ("ana@example.org", "Secret"), ("ana@example.org", ""), ("leo@example.org", ""), ("", "") })
            Assert.Contains("find that username or password in our records", (string?)(await Send("auth/sign-in", email, password))["message"]);
    }

    [Fact]
    public async Task Who_has_called_before_the_service_ends_gets_the_answer()
    {
        var called = new TaskCompletionSource();
        await using var test = await TestService.Start(options => options with
        {
            Faults = _ =>
            {
                called.TrySetResult();
                return new("late", Delay: TimeSpan.FromMilliseconds(50));
            },
        });
        var answer = test.Text("3.0/game/user-map", "demo");
        await called.Task;
        await test.Restart();
        Assert.Equal("late", await answer);
    }

    [Fact]
    public async Task A_test_can_break_one_address_and_lose_an_answer_on_the_way()
    {
        Fault? fault = null;
        await using var test = await TestService.Start(options => options with { Faults = path => path.StartsWith("/processing/") ? fault : null });
        fault = new("", 500);
        Assert.Equal("", await test.Text("3.0/game/user-map", "demo", root: test.Service.ProcessingRoot));
        Assert.Equal("success", (string?)(await test.Call("game/user-map", "demo", root: test.Service.BackupRoot))["status"]);

        fault = new("<html>", AfterWork: true);
        var result = TestService.Plain();
        var form = new { game_result = result, random = "today", hash = TestService.Sign(result), played_time = "61.20" };
        Assert.Equal("<html>", await test.Text("3.0/game/play/220/result", "demo", form: form, root: test.Service.ProcessingRoot));
        Assert.Equal(1, test.Count("result"));
    }
}
