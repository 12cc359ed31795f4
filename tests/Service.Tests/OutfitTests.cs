using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class OutfitTests
{
    /// <summary>The demo player, who has 500 coins.</summary>
    private const string Demo = "demo";

    private static async Task<JsonNode> Status(TestService test, string player = Demo) =>
        (await test.Call("multi-player-game/player", player))["data"]!["player_status"]!;

    private static string Joined(JsonNode? list) => string.Join(',', list!.AsArray().Select(id => (string?)id));

    [Fact]
    public async Task A_part_is_paid_once_and_worn_while_what_was_only_tried_on_is_not()
    {
        await using var test = await TestService.Start();
        var other = (await test.NewChild()).Code;
        Assert.Null((await test.Profile(other))["avatar_Selection"]);
        var price = (await test.Call("multi-player-game/items/price", Demo))["data"]!.AsArray().Single(item => (string?)item!["item_id"] == "H_Chef");
        Assert.Equal("300", (string?)price!["price"]);

        foreach (var _ in Enumerable.Range(0, 2))
            Assert.Equal("200", (string?)(await test.Call("multi-player-game/purchase/H_Chef", Demo))["data"]!["player_status"]!["coins"]);
        await test.Call("multi-player-game/update", Demo, form: new { gender = "M", current = "H_Jock,E_Trio,S_Sky,C_Stripes" });
        const string avatar = """{"skin":{"id":"S_Gold"},"hat":{"id":"H_Chef"},"eye":{"id":"E_Solo"},"clothes":{"id":"C_Hero"}}""";
        await test.Call("multi-player-game/avatar-selection", Demo, form: new { gender = "F", avatar });

        await test.Restart();
        var status = await Status(test);
        Assert.Equal(("F", "H_Chef,E_Solo,S_Sky,C_Stripes", 200), ((string?)status["gender"], Joined(status["current"]), await test.Coins(Demo)));
        var shown = (await test.Profile(Demo))["avatar_Selection"]!;
        Assert.Equal(("H_Chef", "C_Stripes_F_pants"), ((string?)shown["hat"]!["id"], (string?)shown["clothes"]!["pants"]!["name"]));
        Assert.Contains("H_Chef", Joined(status["unlocked_items"]));
        Assert.DoesNotContain("H_Chef", (await Status(test, other)).ToJsonString());
    }

    [Theory]
    [InlineData("purchase/H_Crown", "", ""), InlineData("purchase/H_Nothing", "", "")]
    [InlineData("update", "X", "H_Jock,E_Trio,S_Sky,C_Stripes"), InlineData("update", "M", "H_Jock,E_Trio,S_Sky")]
    [InlineData("update", "M", "E_Trio,H_Jock,S_Sky,C_Stripes"), InlineData("update", "M", "H_Nothing,E_Trio,S_Sky,C_Stripes")]
    [InlineData("avatar-selection", "M", "{"), InlineData("avatar-selection", "M", """{"hat":null}"""), InlineData("avatar-selection", "M", "")]
    public async Task What_is_too_dear_or_no_outfit_changes_nothing(string path, string gender, string outfit)
    {
        await using var test = await TestService.Start();
        var before = (await Status(test)).ToJsonString();
        var reply = await test.Call("multi-player-game/" + path, Demo, form: new { gender, current = outfit, avatar = outfit });
        Assert.Equal(("failed", before), ((string?)reply["status"], (await Status(test)).ToJsonString()));
    }
}
