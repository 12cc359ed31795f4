using System.Text.Json.Nodes;
using Tolvik.Game.Contract;

namespace Tolvik.Service.Tests.Rooms;

public class DuelResultTests
{
    [Fact]
    public async Task A_result_counts_once_for_the_players_of_its_duel_alone()
    {
        await using var test = await TestService.Start();
        var (mia, leo, zoe) = (await test.NewChild("Mia"), await test.NewChild("Leo"), await test.NewChild("Zoe"));
        // Others have to know her by a name.
        await (await RoomCaller.Enter(test, zoe.Id)).DisposeAsync();
        var duel = await Duel(test, mia.Id, leo.Id);
        var before = (await test.Coins(mia.Id), await test.Coins(leo.Id), await test.Coins(zoe.Id));
        var result = Result(duel, ("Mia K", 2555), ("Leo K", 1310), ("Zoe K", 3000));

        Assert.Equal("failed", await Post(test, zoe.Id, result));
        // A classmate knows the login name.
        Assert.Equal("fail-unauthorised", await Post(test, mia.Code, result));
        Assert.Equal("failed", await Post(test, mia.Id, Result("another", ("Mia K", 2555))));
        await test.Restart();
        Assert.Equal("success", await Post(test, mia.Id, result));
        Assert.Equal("success", await Post(test, mia.Id, result));
        Assert.Equal("success", await Post(test, leo.Id, Result(duel, ("Leo K", 3550))));
        Assert.Equal((before.Item1 + 94, before.Item2 + 131, before.Item3), (await test.Coins(mia.Id), await test.Coins(leo.Id), await test.Coins(zoe.Id)));
        Assert.Equal("1 Leo K 3550, 2 Mia K 2555", await Board(test, zoe.Id));
    }

    [Fact]
    public async Task Late_results_know_players_by_the_names_they_had()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = (await test.NewChild("Mia"), await test.NewChild("Leo"));
        var duel = await Duel(test, mia.Id, leo.Id);
        await test.Call($"students/{leo.Id}/edit", account: leo.Account, form: new { username = leo.Code, password = "moon42", first_name = "Leon", initial = "K", grade = "1" });
        await Post(test, mia.Id, Result(duel, ("Mia K", 540), ("Leo K", 9999)));
        Assert.Equal($"1 Leon K {DuelRules.MostPoints} own, 2 Mia K 540", await Board(test, leo.Id));
        // Somebody who knows only the login name isn't told which line is the player's own.
        Assert.Equal($"1 Leon K {DuelRules.MostPoints}, 2 Mia K 540", await Board(test, leo.Code));
    }

    [Theory]
    [InlineData(""), InlineData("[]"), InlineData("{}"), InlineData("""{"duel":"1","player_ranking":null}"""), InlineData("""{"duel":"1","player_ranking":[null]}""")]
    public async Task What_is_no_result_is_refused(string sent)
    {
        await using var test = await TestService.Start();
        Assert.Equal("failed", await Post(test, (await test.NewChild()).Id, sent));
        Assert.Empty(test.Log);
    }

    internal static async Task<string> Duel(TestService test, string master, string guest)
    {
        await using var one = await RoomCaller.Enter(test, master);
        await using var two = await RoomCaller.Enter(test, guest);
        await one.Do("Match", 2);
        await two.Do("Match", 2);
        await one.Do("LoadScene", RoomRules.DuelScene);
        return (await two.Heard()).OfType<RoomNews.SceneOpened>().Single().Duel!;
    }

    internal static string Result(string duel, params (string Name, int Score)[] ranking) => new JsonObject
    {
        ["player_ranking"] = new JsonArray([.. ranking.Select(entry => (JsonNode)new JsonObject { ["username"] = entry.Name, ["score"] = entry.Score, ["player_type"] = "Host" })]),
        ["duel"] = duel,
    }.ToJsonString();

    internal static async Task<string?> Post(TestService test, string player, string result) =>
        (string?)(await test.Call(DuelRules.ResultPath, player, form: new { game_result = result }))["status"];

    internal static async Task<string> Board(TestService test, string player) => string.Join(", ",
        (await test.Call("multi-player-game/player/1", player))["data"]!["leaderboard"]!.AsArray()
            .Select(line => $"{line!["position"]} {line["name"]} {line["score"]}{(line["own"] is null ? "" : " own")}"));
}
