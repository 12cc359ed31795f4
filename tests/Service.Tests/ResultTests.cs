using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class ResultTests
{
    [Fact]
    public async Task A_result_counts_once_however_often_it_is_sent()
    {
        await using var test = await TestService.Start();
        var player = (await test.NewChild()).Code;
        var result = TestService.Plain();
        await test.Post(player, result);
        var coins = await test.Coins(player);

        Assert.Equal("success", await test.Post(player, result));
        var push = new JsonArray(TestService.Waiting(result), TestService.Waiting(result)).ToJsonString();
        Assert.Equal("success", (string?)(await test.Call("game/play/push-result", player, form: new { result = push }))["status"]);
        Assert.Equal(coins, await test.Coins(player));

        // The same answers in another time, on another planet or by another child are another result.
        await test.Call("game/play/push-result", player, form: new { result = new JsonArray(TestService.Waiting(result, time: "48.07"), TestService.Waiting(result, planet: "218")).ToJsonString() });
        Assert.Equal(coins + 20, await test.Coins(player));
        Assert.Equal("success", await test.Post("demo", result));
        Assert.Equal(4, test.Count("result"));
    }

    [Fact]
    public async Task A_worse_game_takes_nothing_away()
    {
        await using var test = await TestService.Start();
        var player = (await test.NewChild()).Code;
        foreach (var (result, stars, best) in new[]
        {
            (TestService.Plain(passed: false, level: 5, score: 700), "0", 700),
            (TestService.Plain(level: 2, score: 5900), "2", 5900),
            (TestService.Plain(level: 1, score: 100), "2", 5900),
            (TestService.Adaptive(stars: 0, score: 6000), "2", 5900),
            // As the oldest builds write it.
            ("""{"score":6100,"status":"True","difficulty":3,"badges":{"speed":"True","score_mul_base":null},"answers":[{"question_id":17,"answer":"8","correct":1}]}""", "3", 6100),
            (TestService.Adaptive(stars: 4, score: 20000), "4", 20000),
            (TestService.Adaptive(stars: 0, score: 900), "4", 20000),
        })
        {
            await test.Post(player, result);
            var planet = await test.Planet(player, "220");
            Assert.Equal((stars, best), ((string?)planet["star"], (int)planet["result_progress"]!["best_score"]!));
        }
        var data = (await test.Call("game/play/220/request-all", player))["data"]!;
        Assert.Equal("[6000,20000,900]", data["score_history"]!.ToJsonString());
        Assert.Equal("""{"best_skill_percentage":80,"best_stars":4,"is_passed_previously":1,"best_score":20000,"highest_completion_level":4}""", data["result_progress"]!.ToJsonString());
        // 10 for each plain game, 40 for four stars, 20 for the first of the day.
        Assert.Equal(90, await test.Coins(player));
    }

    [Fact]
    public async Task Older_games_name_no_level_and_are_kept_at_the_one_they_were_served()
    {
        await using var test = await TestService.Start();
        await test.Call("game/play/315/request?difficulty=3", "demo", header: "X-game-code");
        await test.Post("demo", """{"score":"3000","status":"True"}""", "315");
        Assert.Equal("3", (string?)(await test.Planet("demo", "315"))["star"]);
    }

    [Fact]
    public async Task What_was_not_signed_with_the_key_changes_nothing()
    {
        await using var test = await TestService.Start();
        var (good, bad) = (TestService.Plain(), TestService.Plain(level: 5));
        Assert.Equal("fail-unauthorised", await test.Post("demo", bad, hash: TestService.Sign(good)));
        Assert.Equal("fail-unauthorised", (string?)(await test.Call("game/play/push-result", "demo", form: new { result = new JsonArray(TestService.Waiting(bad, hash: "")).ToJsonString() }))["status"]);
        Assert.Equal("fail-unauthorised", (string?)(await test.Call("game/play/result-offline", "demo", form: new { number_of_game_pass = "9", random = "today", hash = TestService.Sign("9") }))["status"]);
        Assert.Equal(0, test.Count("result"));

        // A spoilt one does not hold back those beside it.
        var mixed = new JsonArray(TestService.Waiting(bad, hash: ""), TestService.Waiting(good)).ToJsonString();
        Assert.Equal("success", (string?)(await test.Call("game/play/push-result", "demo", form: new { result = mixed }))["status"]);
        Assert.Equal(1, test.Count("result"));
    }

    [Fact]
    public async Task Practice_pays_what_it_promised_and_only_once()
    {
        await using var test = await TestService.Start();
        var player = (await test.NewChild()).Code;
        string Entry(string result) => $$"""{"game_result":{{result}},"hash":"{{TestService.Sign(result)}}","random":"today"}""";
        var games = $$"""{"all_game_results":[{{Entry(TestService.Adaptive(stars: 3))}},{{Entry(TestService.Adaptive(stars: 1))}}]}""";
        for (var i = 0; i < 2; i++)
        {
            var reply = await test.Call("game/play/220/result-offline", player, form: new { game_result = games });
            Assert.Equal(50, (int)reply["data"]!["profile"]!["coins"]!);
        }
        Assert.Equal("3", (string?)(await test.Planet(player, "220"))["star"]);
        for (var i = 0; i < 2; i++)
        {
            var reply = await test.Call("game/play/result-offline", player, form: new { number_of_game_pass = "3", random = "today", hash = TestService.Sign("\"3\"") });
            Assert.Equal(200, (int)reply["data"]!["profile"]!["coins"]!);
        }
    }

    [Fact]
    public async Task A_confirmed_result_survives_a_power_cut()
    {
        await using var test = await TestService.Start();
        await test.Post("demo", TestService.Plain(level: 5));
        // Copies the files as they are now, as after a power cut.
        var copy = Directory.CreateTempSubdirectory("tolvik-service").FullName;
        foreach (var file in new[] { "service.db", "service.db-wal" })
            File.Copy(Path.Combine(test.Folder, file), Path.Combine(copy, file));
        await using var after = await TestService.Start(options => options with { DataFolder = copy });
        Assert.Equal("5", (string?)(await after.Planet("demo", "220"))["star"]);
    }

    [Fact]
    public async Task Ten_players_at_once_lose_nothing()
    {
        await using var test = await TestService.Start();
        var children = new List<string>();
        for (var i = 0; i < 10; i++)
            children.Add((await test.NewChild()).Code);
        await Task.WhenAll(children.Select(async child =>
        {
            for (var game = 0; game < 20; game++)
            {
                await test.Call("game/play/220/request?difficulty=1", child);
                Assert.Equal("success", await test.Post(child, TestService.Plain(), time: game + ".00"));
            }
        }));
        Assert.Equal(200, test.Count("result"));
        foreach (var child in children)
            Assert.Equal(20 * 10 + 20, await test.Coins(child) - await MissionCoins(child));
        Assert.Empty(test.Log);

        async Task<int> MissionCoins(string child) =>
            (await test.Profile(child))["daily_missions"]!.AsArray().Sum(mission => 100 * (int)mission!["is_completed"]!);
    }
}
