using Microsoft.AspNetCore.SignalR;
using Tolvik.Game.Contract;

namespace Tolvik.Service.Tests.Rooms;

public class RoomServiceTests
{
    [Fact]
    public async Task Five_children_who_ask_at_once_make_two_pairs_and_one_waits()
    {
        await using var test = await TestService.Start();
        var children = await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => NewCaller(test)));
        await Task.WhenAll(children.Select(child => child.Do("Match", 2)));

        var companies = new List<string>();
        foreach (var child in children)
        {
            var heard = await child.Heard();
            var seated = (RoomNews.Joined)heard[0];
            companies.Add(string.Join(' ', seated.Players.Concat(heard.OfType<RoomNews.Entered>().Select(entered => entered.Player)).Select(player => player.Number)));
            Assert.Equal(seated.IsNew, seated.Master == child.Me.Number);
        }
        Assert.Equal([1, 2, 2], companies.CountBy(company => company).Select(company => company.Value).Order());
    }

    [Fact]
    public async Task Only_those_of_one_version_and_size_meet()
    {
        await using var test = await TestService.Start();
        await using var waiting = await NewCaller(test);
        await using var other = await NewCaller(test, version: "2");
        await using var alone = await NewCaller(test);
        await waiting.Do("Match", 2);
        await other.Do("Match", 2);
        await alone.Do("Open", 1);
        Assert.Single(await waiting.Heard());
    }

    [Fact]
    public async Task Silent_games_catch_two_children_each_and_who_was_left_twice_still_meets_another()
    {
        await using var test = await TestService.Start();
        var silent = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => NewCaller(test)));
        foreach (var game in silent)
            await game.Do("Open", 2);
        await using var mia = await NewCaller(test);
        await using var leo = await NewCaller(test);
        for (var caught = 0; caught < 2 * silent.Length; caught++)
        {
            await leo.Do("Match", 2);
            Assert.False(((RoomNews.Joined)await leo.Next()).IsNew);
            await leo.Do("Leave");
            await leo.Next();
        }
        await mia.Do("Match", 2);
        for (var visit = 0; visit < 2; visit++)
        {
            await leo.Do("Match", 2);
            Assert.Equal([mia.Me, leo.Me], ((RoomNews.Joined)await leo.Next()).Players);
            await leo.Do("Leave");
            await leo.Next();
        }
        await leo.Do("Match", 2);
        await mia.Do("Leave");
        await mia.Heard();
        await mia.Do("Match", 2);
        Assert.Equal([leo.Me, mia.Me], ((RoomNews.Joined)await mia.Next()).Players);
    }

    [Fact]
    public async Task A_player_is_known_by_a_name_of_their_own_and_never_by_a_login()
    {
        await using var test = await TestService.Start();
        var (mia, alike) = (await test.NewChild("Mia"), await test.NewChild("Mia"));
        await using var one = await RoomCaller.Enter(test, mia.Id);
        await using var two = await RoomCaller.Enter(test, alike.Id);
        await using var again = await RoomCaller.Enter(test, mia.Id);
        Assert.Equal(("Mia K", "Mia K 2", "Mia K"), (one.Me.Name, two.Me.Name, again.Me.Name));
        // A classmate knows the login name.
        await Assert.ThrowsAsync<HubException>(() => RoomCaller.Enter(test, mia.Code));

        await test.Call($"students/{mia.Id}/edit", account: mia.Account, form: new { username = mia.Code, password = "moon42", first_name = "Mila", initial = "kowalski", grade = "1" });
        await using var renamed = await RoomCaller.Enter(test, mia.Id);
        Assert.Equal("Mila K", renamed.Me.Name);

        var guest = await test.Guest();
        await using var nameless = await RoomCaller.Enter(test, guest);
        await test.Call("game/profiles", guest, form: new { avatar_id = "5", grade = "K", nickname1 = "95", nickname2 = "67" });
        await using var called = await RoomCaller.Enter(test, guest);
        Assert.Equal(("Anonymous", "Tough Patche"), (nameless.Me.Name, called.Me.Name));
    }

    [Fact]
    public async Task Names_with_a_nul_from_an_older_database_leave_a_free_one_for_each()
    {
        await using var test = await TestService.Start();
        var children = new List<string>();
        for (var child = 0; child < 15; child++)
            children.Add((string)(await test.Call("api/game/sign-up", form: new { first_name = "Mia", last_name = "K" }))["data"]!);
        TestService.Sql(Path.Combine(test.Folder, "service.db"), "update player set first_name = first_name || char(0)");
        var names = new HashSet<string>();
        foreach (var child in children)
        {
            await using var caller = await RoomCaller.Enter(test, child);
            Assert.True(names.Add(caller.Me.Name));
        }
    }

    [Fact]
    public async Task Nobody_can_do_in_a_room_what_isnt_theirs_to_do()
    {
        await using var test = await TestService.Start();
        await using var master = await NewCaller(test);
        await using var guest = await NewCaller(test);
        await using var stranger = await NewCaller(test);
        await master.Do("Match", 2);
        await guest.Do("Match", 2);
        await master.Do("Make", "Flag", 0, 5, 0);
        var flag = (await guest.Heard()).OfType<RoomNews.Made>().Single().Thing;
        await master.Heard();

        await guest.Do("Share", flag.Number, new object[] { 10 });
        await guest.Do("Remove", flag.Number);
        await guest.Do("LoadScene", RoomRules.DuelScene);
        await guest.Do("HandOn", guest.Me.Number);
        await guest.Do("Shut");
        await stranger.Do("Call", "lobby", "rundown", true, Array.Empty<object>());
        await stranger.Do("Share", flag.Number, new object[] { 10 });
        await master.Do("LoadScene", "ParentPortal");
        Assert.Empty(await master.Heard());
        Assert.Empty(await guest.Heard());
        Assert.Empty(await stranger.Heard());

        await master.Do("Share", flag.Number, new object[] { 3, "Mia K" });
        Assert.Equal("3 Mia K", string.Join(' ', ((RoomNews.Shared)await guest.Next()).Values));
        // A player who comes later finds it as it is now.
        await guest.Do("Leave");
        await stranger.Do("Match", 2);
        Assert.Equal("3 Mia K", string.Join(' ', ((RoomNews.Joined)await stranger.Next()).Things.Single().Values!));
    }

    [Fact]
    public async Task A_duel_is_kept_with_its_players_and_lets_nobody_else_in()
    {
        await using var test = await TestService.Start();
        var (mia, leo) = (await test.NewChild("Mia"), await test.NewChild("Leo"));
        await using var master = await RoomCaller.Enter(test, mia.Id);
        await using var guest = await RoomCaller.Enter(test, leo.Id);
        await using var late = await NewCaller(test);
        await master.Do("Match", 2);
        await guest.Do("Match", 2);
        await master.Do("LoadScene", RoomRules.DuelScene);
        var duel = (await guest.Heard()).OfType<RoomNews.SceneOpened>().Single().Duel;
        Assert.Equal(2, test.Count($"duel_player where duel = '{duel}' and player in ('{mia.Id}', '{leo.Id}')"));

        await guest.DisposeAsync();
        await late.Do("Match", 2);
        Assert.True(((RoomNews.Joined)await late.Next()).IsNew);
    }

    [Fact]
    public async Task The_room_passes_to_who_stays_when_its_master_falls_silent()
    {
        await using var test = await TestService.Start(options => options with { RoomSilence = TimeSpan.FromSeconds(5) });
        await using var silent = await NewCaller(test);
        await using var other = await NewCaller(test);
        await silent.Do("Match", 2);
        await other.Do("Match", 2);
        await silent.Do("Make", "Flag", 0, 5, 0);
        RoomNews? gone = null;
        for (var start = Environment.TickCount64; gone is null && Environment.TickCount64 - start < 30_000; await Task.Delay(100))
            gone = (await other.Heard()).Find(news => news is RoomNews.Gone);
        Assert.Equal(new RoomNews.Gone(silent.Me.Number, other.Me.Number), gone);
    }

    private static async Task<RoomCaller> NewCaller(TestService test, string version = "1") =>
        await RoomCaller.Enter(test, (await test.NewChild()).Id, version);
}
