using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class RaceTests
{
    /// <param name="answers">r for a right answer of the first difficulty, w for a wrong one.</param>
    /// <param name="pace">Seconds from one answer to the next.</param>
    private static string Race(string answers, string level = "1", string experience = "0", double pace = 2) => new JsonObject
    {
        ["score"] = "1", ["status"] = "True", ["level"] = level, ["experience"] = experience,
        ["answers"] = new JsonArray([.. answers.Select((answer, i) => (JsonNode)new JsonObject
        {
            ["question_id"] = $"{i + 1}", ["answer"] = "8", ["answer_option"] = "2", ["correct"] = answer == 'r', ["complete_time"] = $"{i * pace + 1.25:0.000}", ["difficulty"] = "1",
        })]),
    }.ToJsonString();

    private static async Task<string?> Post(TestService test, string player, string race, string? hash = null) =>
        (string?)(await test.Call("multi-player-game/ghost/result", player, header: "X-game-code",
            form: new { game_result = race, random = "today", hash = hash ?? TestService.Sign(race) }))["status"];

    private static async Task<JsonNode> Ask(TestService test, string player, int racers = 2) =>
        (await test.Call($"multi-player-game/ghost/request/{racers}", player, header: "X-game-code"))["data"]!["questions"]!;

    private static async Task<(string?, string?, string?)> Reached(TestService test, string player) =>
        (await Ask(test, player))["player"]![0]! is var child ? ((string?)child["level"], (string?)child["exp"], (string?)child["top_score"]) : default;

    private static IEnumerable<string?> Ids(JsonNode questions) => questions["opponent"]!.AsArray().Select(opponent => (string?)opponent!["play_id"]);

    [Fact]
    public async Task A_signed_race_counts_once_and_adds_to_what_was_reached_whatever_the_device_believed()
    {
        await using var test = await TestService.Start();
        var child = (await test.NewChild()).Code;
        // 1000, 1000 and 1200, of which 3 in 100 are experience.
        for (var i = 0; i < 2; i++)
            Assert.Equal("success", await Post(test, child, Race("rrr")));
        Assert.Equal(("1", "96", "3200"), await Reached(test, child));
        Assert.Equal("success", await Post(test, child, Race("w", level: "7", experience: "99999")));
        Assert.Equal(("1", "89", "3200"), await Reached(test, child));

        Assert.Equal("fail-unauthorised", await Post(test, child, Race("rrrr"), hash: TestService.Sign("else")));
        Assert.Equal(("1", "89", "3200"), await Reached(test, child));
        Assert.Equal("fail-unauthorised", (string?)(await test.Call("multi-player-game/ghost/request/2", "nobody"))["status"]);
        Assert.Equal("failed", (string?)(await test.Call("multi-player-game/ghost/request/3", child))["status"]);
    }

    [Theory]
    [InlineData("\"1.250\"", "\"soon\""), InlineData("\"1.250\"", "\"9.250\""), InlineData("\"1.250\"", "\"-1\""), InlineData("\"13.250\"", "\"1e9\""), InlineData("\"1.250\"", "\"0000001.250\"")]
    [InlineData("\"difficulty\":\"1\"", "\"difficulty\":\"9\""), InlineData("\"answers\":[", "\"answers\":[null,")]
    public async Task A_race_that_others_could_not_play_back_is_refused(string part, string broken)
    {
        await using var test = await TestService.Start();
        var race = Race("rrrrrrrrrrrr").Replace(part, broken);
        Assert.Equal("failed", await Post(test, (await test.NewChild()).Code, race));
        Assert.Equal((0, 0), (test.Count("ghost"), test.Count("racer")));
    }

    [Fact]
    public async Task Others_of_the_grade_race_against_a_players_latest_long_race_and_robots_fill_the_rest()
    {
        await using var test = await TestService.Start();
        var (mia, leo, ben) = ((await test.NewChild()).Code, (await test.NewChild()).Code, (await test.NewChild()).Code);
        TestService.Sql(Path.Combine(test.Folder, "service.db"), $"update player set grade = '4' where username = '{ben}'");
        await Post(test, mia, Race("rrrrrrrrrr"));
        await Post(test, mia, Race("wrrrrrrrrrr"));
        await Post(test, mia, Race("rr"));
        await Post(test, leo, Race("rrrrrrrrr"));

        Assert.Equal(["robot"], Ids(await Ask(test, mia)));
        Assert.Equal(["robot"], Ids(await Ask(test, ben)));
        var opponents = (await Ask(test, leo, 4))["opponent"]!.AsArray();
        Assert.Equal([false, true, true], opponents.Select(opponent => (string?)opponent!["play_id"] == "robot"));
        Assert.Equal("0 1.250, 1 3.250", string.Join(", ", opponents[0]!["ghost_data"]!.AsArray().Take(2).Select(answer => $"{answer!["correct"]} {answer["complete_time"]}")));
        Assert.Equal(11, opponents[0]!["ghost_data"]!.AsArray().Count);
    }

    [Theory]
    [InlineData("rrrrrrrrrr", 2, true), InlineData("rrwrrrrwrrrrrwrr", 1.7, true), InlineData("rrrrrrrrrr", 0.1, false)]
    [InlineData("wwwwwwwwwwrrrrrrrrrrrrrrrrrrrr", 1.5, false), InlineData("rrrrrrrrrw", 1, false)]
    public async Task A_race_that_nobody_can_beat_counts_but_is_offered_to_no_other_child(string answers, double pace, bool isOffered)
    {
        await using var test = await TestService.Start();
        var (mia, leo) = ((await test.NewChild()).Code, (await test.NewChild()).Code);
        Assert.Equal("success", await Post(test, mia, Race(answers, pace: pace)));
        Assert.Equal(isOffered, !Ids(await Ask(test, leo)).Contains("robot"));
        Assert.NotEqual("0", (await Reached(test, mia)).Item3);
    }

    [Fact]
    public async Task Progress_and_recordings_survive_a_restart()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = ((await test.NewChild()).Code, (await test.NewChild()).Code);
        await Post(test, mia, Race("rrrrrrrrrr"));
        await test.Restart();
        Assert.Equal("393", (await Reached(test, mia)).Item2);
        Assert.DoesNotContain("robot", Ids(await Ask(test, leo)));
    }
}
