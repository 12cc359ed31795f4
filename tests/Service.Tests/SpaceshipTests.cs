/*
 * Tests buying floors and items for the spaceship and placing items in it, through the service's
 * web calls. Each test sets the coins straight in the database, sends purchases or selections, and
 * then compares the whole state as one line of text from Ship. That line makes a change visible
 * anywhere, also where a refused call should have left everything alone.
 */
using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Service.Tests;

public class SpaceshipTests
{
    private const string Demo = "demo";

    /// <summary>
    /// The update has no condition, so each player that exists by then gets the coins; a child made
    /// later does not.
    /// </summary>
    private static async Task<TestService> WithCoins(int coins)
    {
        var test = await TestService.Start();
        TestService.Sql(Path.Combine(test.Folder, "service.db"), $"update player set coins = {coins}");
        return test;
    }

    private static Task<JsonNode> Send(TestService test, string path, string floor, string items = "") =>
        test.Call("game/spaceship/" + path, Demo, form: new { spaceship_id = "1", floor_id = floor, item_id = items });

    /// <summary>Coins, open floors, owned items and placed ones.</summary>
    private static async Task<string> Ship(TestService test, string player = Demo)
    {
        // Reads the answer through the game's own contract type, so an answer that this type can't
        // hold fails here too.
        var data = GameJson.Read<SpaceshipResponse>((await test.Call("game/spaceship", player)).ToJsonString())!.data;
        var floors = data.spaceship[0].floor;
        return $"{data.Coins()} | {string.Join(',', floors.Where(floor => floor.IsOpen()).Select(floor => floor.floor_id))}"
            + $" | {string.Join(',', floors.SelectMany(floor => floor.items).Where(item => item.IsOwned()).Select(item => item.item_id))}"
            + $" | {string.Join(',', floors.SelectMany(floor => floor.selected_items))}";
    }

    [Fact]
    public async Task Floors_and_items_are_paid_once_kept_and_the_players_own()
    {
        await using var test = await WithCoins(900);
        // Each purchase is sent twice and succeeds twice, but is paid once: 900 coins end at
        // exactly 0. Item 33 is owned without having been asked for.
        foreach (var (path, item) in new[] { ("unlock/floor", ""), ("unlock/item", "34"), ("unlock/item", "41") })
            foreach (var _ in Enumerable.Range(0, 2))
                Assert.Equal("success", (string?)(await Send(test, path, "3", item))["status"]);
        Assert.Equal("0 | 3 | 33,34,41 | 33,41", await Ship(test));

        // The list sent replaces the whole selection of the floor: 34 alone removes 33 and 41, and
        // an empty list clears it. Ownership stays as it was.
        await Send(test, "floor/3/items", "", "34");
        await test.Restart();
        Assert.Equal("0 | 3 | 33,34,41 | 34", await Ship(test));
        await Send(test, "floor/3/items", "", "");
        Assert.Equal("0 | 3 | 33,34,41 | ", await Ship(test));
        Assert.Equal("0 |  |  | ", await Ship(test, (await test.NewChild()).Code));
    }

    [Theory]
    [InlineData(499, "unlock/floor", "2", ""), InlineData(500, "unlock/floor", "5", ""), InlineData(500, "unlock/floor", "abc", "")]
    [InlineData(99, "unlock/item", "1", "5"), InlineData(500, "unlock/item", "2", "18"), InlineData(500, "unlock/item", "1", "18")]
    [InlineData(500, "unlock/item", "1", "65"), InlineData(0, "floor/1/items", "", "1,2"), InlineData(0, "floor/1/items", "", "2,5")]
    [InlineData(0, "floor/2/items", "", "17"), InlineData(0, "floor/0/items", "", "")]
    public async Task What_is_too_dear_closed_or_not_owned_changes_nothing(int coins, string path, string floor, string items)
    {
        // The floor and the item bought first cost 600 together, so exactly the given coins are
        // left for the call under test.
        await using var test = await WithCoins(coins + 600);
        await Send(test, "unlock/floor", "1");
        await Send(test, "unlock/item", "1", "2");
        // The tuple is evaluated from left to right, so the ship is read after the call that must
        // fail.
        Assert.Equal(("failed", $"{coins} | 1 | 1,2 | 1"), ((string?)(await Send(test, path, floor, items))["status"], await Ship(test)));
    }
}
