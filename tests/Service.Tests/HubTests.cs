/*
 * Checks the coins, guided tutorial and spaceship unlocks of the hub by calling a test service and
 * reading balances back. Ask sends an amount of coins, whose effect depends on the tutorial's
 * state, the missions done that day and whether the service runs in development. Tutorial reads or
 * writes the tutorial record, and some tests set balances directly in the database to reach a
 * starting point quickly.
 */
namespace Tolvik.Service.Tests;

public class HubTests
{
    /// <summary>
    /// The coin is an object so that text such as "abc" can be sent as well as numbers.
    /// </summary>
    private static Task<System.Text.Json.Nodes.JsonNode> Ask(TestService test, string child, object coin, string set = "") =>
        test.Call("game/add/coin", child, form: new { coin, set });

    /// <summary>
    /// Without a form this only reads; with one it stores first and returns what is then kept. A
    /// lesson that is null becomes empty text, so an untouched record reads "0 " with a trailing
    /// space.
    /// </summary>
    private static async Task<string> Tutorial(TestService test, string child, object? form = null)
    {
        var record = (await test.Call("player/guided_tutorial", child, form: form, header: "X-token"))["data"]!["guided_tutorial"]!;
        return $"{record["hub"]} {record["animated_lesson"]}";
    }

    [Fact]
    public async Task The_open_tutorial_adds_its_two_amounts_once_and_never_opens_again()
    {
        await using var test = await TestService.Start();
        var (mia, ben) = ((await test.NewChild()).Code, (await test.NewChild("Ben")).Code);
        // There is no where clause, so both children start from 3000.
        TestService.Sql(Path.Combine(test.Folder, "service.db"), "update player set coins = 3000");
        foreach (var coin in (int[])[600, 600, 100, 100])
            await Ask(test, mia, coin);
        // 3000 + 600 + 100: the second 600 and the second 100 add nothing.
        Assert.Equal(3700, await test.Coins(mia));

        Assert.Equal("1 {}", await Tutorial(test, ben, new { hub = "1", animated_lesson = "{}" }));
        // A later "0" does not take the hub back from "1".
        Assert.Equal("1 {}", await Tutorial(test, ben, new { hub = "0" }));
        await Ask(test, ben, 600);
        await test.Restart();
        // Ben's 600 was refused because his hub was already "1", and the restart shows that this
        // state is stored. Mia received her coins without her record changing.
        Assert.Equal((3000, "1 {}", "0 "), (await test.Coins(ben), await Tutorial(test, ben), await Tutorial(test, mia)));
    }

    [Fact]
    public async Task The_tutorials_floor_and_item_are_given_also_when_its_coins_were_spent()
    {
        await using var test = await TestService.Start();
        var child = (await test.NewChild()).Code;
        async Task<string?> Unlock(string what) =>
            (string?)(await test.Call("game/spaceship/unlock/" + what, child, form: new { spaceship_id = 1, floor_id = 1, item_id = 5 }))["status"];
        Assert.Equal("failed", await Unlock("floor"));

        await Ask(test, child, 600);
        // Fewer coins are left than the tutorial gave. Both unlocks must still succeed, and the
        // balance ends at 0, not below.
        TestService.Sql(Path.Combine(test.Folder, "service.db"), "update player set coins = 30");
        Assert.Equal(("success", "success", 0), (await Unlock("floor"), await Unlock("item"), await test.Coins(child)));
    }

    [Theory]
    [InlineData("999999", "", false, 500)]
    [InlineData("-5", "", false, 500)]
    [InlineData("abc", "", false, 500)]
    [InlineData("1000", "", false, 500)]
    [InlineData("7", "1", false, 500)]
    [InlineData("7", "", true, 500)]
    [InlineData("-5", "1", true, 500)]
    [InlineData("7", "1", true, 7)]
    public async Task Only_a_developer_names_a_balance(string coin, string set, bool isDevelopment, int balance)
    {
        await using var test = await TestService.Start(options => options with { IsDevelopment = isDevelopment });
        // The demo player starts with 500. Only the last case, with set "1", development and an
        // amount that is not negative, replaces the balance: 7 is the new total, not an addition.
        await Ask(test, "demo", coin, set);
        Assert.Equal(balance, await test.Coins("demo"));
    }

    [Fact]
    public async Task The_tutorials_coins_come_also_when_their_number_looks_like_the_missions_bonus()
    {
        await using var test = await TestService.Start();
        var child = (await test.NewChild()).Code;
        foreach (var mission in (await test.Profile(child))["daily_missions"]!.AsArray())
            await test.Post(child, TestService.Plain(), mission!["planet_id"]!.ToString());
        // With 100 coins and both missions done, 600 could also be read as the balance plus the
        // bonus of 500. The expected 1200 is 100 + 600 + 500, so both are paid.
        TestService.Sql(Path.Combine(test.Folder, "service.db"), "update player set coins = 100");
        await Ask(test, child, 600);
        Assert.Equal(1200, await test.Coins(child));
    }

    [Fact]
    public async Task A_state_too_long_to_keep_is_refused_whole()
    {
        await using var test = await TestService.Start();
        var child = (await test.NewChild()).Code;
        var reply = await test.Call("player/guided_tutorial", child, form: new { hub = "1", shop = new string('x', 5000) }, header: "X-token");
        // The valid hub "1" sent beside the long text is not kept either, so the record still
        // reads "0 ".
        Assert.Equal(("failed", "0 "), ((string?)reply["status"], await Tutorial(test, child)));
    }

    [Fact]
    public async Task Both_missions_pay_their_bonus_once_a_day()
    {
        await using var test = await TestService.Start();
        var child = (await test.NewChild()).Code;
        // Asks for the present balance plus 500, as a claim of the bonus, and returns how much the
        // balance really grew.
        async Task<int> Bonus()
        {
            var before = await test.Coins(child);
            await Ask(test, child, before + 500);
            return await test.Coins(child) - before;
        }

        foreach (var day in (int[])[1, 2])
        {
            var bonuses = new List<int>();
            foreach (var mission in (await test.Profile(child))["daily_missions"]!.AsArray())
            {
                await test.Post(child, TestService.Plain(), mission!["planet_id"]!.ToString(), time: $"6{day}.00");
                bonuses.AddRange([await Bonus(), await Bonus()]);
            }

            // Two claims follow each mission: none pays after the first mission, one pays after
            // the second, and its repetition gives 0. The next day the same pattern must come
            // again.
            Assert.Equal([0, 0, 500, 0], bonuses);
            test.Clock.Now = test.Clock.Now.AddDays(1);
        }
    }
}
