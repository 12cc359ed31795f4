/*
 * Checks how players and parent accounts come together: guests, claiming, sign-up, logins, limits
 * on children, transfers of progress and the bearer calls. A test starts a service of its own
 * through TestService.Start or School.Open, builds its family with the helpers of Family, and then
 * asserts on replies, on profiles or on database counts. Two identifiers of a player recur: the
 * short username, which a child types, and the long student_id, which serves as proof of
 * ownership. Time moves only through test.Clock, and Restart keeps the data while options change.
 * Steps within a test build on each other, so their order matters.
 */
using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using static Tolvik.Service.Tests.Family;

namespace Tolvik.Service.Tests;

public class FamilyTests
{
    [Theory]
    [InlineData("claim")]
    [InlineData("link")]
    [InlineData("sign-up")]
    public async Task The_first_player_joins_one_account_with_stars_coins_and_login(string way)
    {
        await using var test = await TestService.Start();
        var first = await test.FirstPlayer();
        var (name, code) = (first.Text("username"), first.Text("student_id"));
        // Looks the player up by both identifiers, the profile by username and the type by long
        // code, so the two views are checked to agree before and after joining.
        async Task<(int, int, string, string)> Kind()
        {
            var profile = await test.Profile(name);
            var type = JsonNode.Parse(await test.Text("check-user-type/" + code))!["data"]!.Text("user_type");
            return ((int)profile["signed_up"]!, (int)profile["user_type"]!, profile.Text("user_role"), type);
        }
        // Claim and link need an account first. The guard of the link arm creates it as a side
        // effect, and as the key isn't empty the arm is then taken. The last arm creates the
        // account in the same call that joins the player.
        async Task<JsonNode> Join(string email) => way switch
        {
            "claim" => await test.Claim(await test.SignUp(email), code),
            "link" when await test.SignUp(email) != "" =>
                await test.Call("game/login/actions", name, proof: code,
                    form: new { username = email, password = Password, action = "link", student_id = name }),
            _ => await test.Call("game/sign-up", name, proof: code, form: new { name = "Ana", email, password = Password, role = "teacher" }),
        };
        Assert.Equal((0, 2, "parent", "anonymous"), await Kind());
        Assert.Equal((0, 0), (await test.Stars(name), await test.Coins(name)));
        await test.Post(name, TestService.Plain());
        var coins = await test.Coins(name);

        var joined = await Join(Email);
        // A claim answers with an object holding the username, the other two ways with the bare
        // username as data.
        Assert.Equal(name, (way == "claim" ? joined["data"]!["username"] : joined["data"])!.ToString());
        // The sign-up way sends the role teacher, and still the player's user_role stays parent.
        Assert.Equal((1, 1, "parent", "student"), await Kind());
        // Stars are read by long code and coins by username, so both must lead to the same player
        // with the progress from before joining.
        Assert.Equal((2, coins), (await test.Stars(code), await test.Coins(name)));
        Assert.Equal("success", (await test.ChildSignIn(name, first.Text("password"))).Status());

        // Joining again under a second address must be refused, and the first account must still
        // hold exactly one child.
        Assert.Equal(AccountRules.HasOwner, (await Join("bo@example.org")).Message());
        Assert.Single(await test.Names((await test.ParentSignIn())["data"]!["user"]!.Text("id")));
    }

    /// <summary>
    /// Ł and the dotless ı have no Unicode decomposition, so stripping accents alone would lose
    /// them. A name without any Latin letter falls back to star.
    /// </summary>
    [Theory]
    [InlineData("Łukasz", "lukasz")]
    [InlineData("Zoë", "zoe")]
    [InlineData("Işıl", "isil")]
    [InlineData("Мария", "star")]
    public async Task A_made_up_login_keeps_the_plain_letters_of_a_name(string name, string login)
    {
        await using var test = await TestService.Start();
        // Digits at the end are trimmed because a made-up login may carry a number after the
        // letters.
        Assert.Equal(login, (await test.NewChild(name)).Code.TrimEnd([.. "0123456789"]));
    }

    [Fact]
    public async Task Caps_Lock_keeps_no_child_out_and_a_password_with_capitals_stays_strict()
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        async Task<string> SignIn(string password) => (await test.ChildSignIn(child.Code, password)).Status();
        Assert.Equal("success", await SignIn(child.Password.ToUpperInvariant()));
        // A password chosen with a capital changes the rule: the generated one was accepted in
        // upper case, but Sunny must now match exactly, and even the lower-case form fails.
        await test.Call($"students/{child.Id}/edit", account: child.Account, form: new { username = child.Code, password = "Sunny" });
        Assert.Equal(("failed", "failed", "success"), (await SignIn("SUNNY"), await SignIn("sunny"), await SignIn("Sunny")));
    }

    [Fact]
    public async Task A_login_name_neither_claims_nor_opens_nor_tells_the_long_code()
    {
        await using var test = await TestService.Start();
        var (first, key, guest) = (await test.FirstPlayer(), await test.SignUp(), await test.Guest());
        var (name, code) = (first.Text("username"), first.Text("student_id"));
        Assert.Equal(AccountRules.UnknownPlayer, (await test.Claim(key, name)).Message());
        // Tries no proof, the public username, and the valid long code of a different player; none
        // of them proves ownership of this one.
        foreach (var proof in new[] { "", name, guest })
        {
            // One form serves both paths. Its username and password are those of an existing
            // account, so the link can't be refused for wrong credentials, only for the proof.
            var form = new { name = "Bo", email = "bo@example.org", username = Email, password = Password, action = "link", student_id = name };
            foreach (var path in new[] { "game/login/actions", "game/sign-up" })
                Assert.Equal(AccountRules.UnknownPlayer, (await test.Call(path, name, proof: proof, form: form)).Message());
        }
        Assert.DoesNotContain("anonymous", await test.Text("check-user-type/" + name));
        Assert.Equal("failed", (await test.Call("game/student-id", name)).Status());
        Assert.Equal("failed", (await test.Call("game/game-code", form: new { game_code = name })).Status());
        foreach (var path in new[] { "game/verify-transfer", "game/profile-transfer", "game/profile-transfer-loose" })
            Assert.Equal("fail", (await test.Call(path, guest, form: new { game_code_enter = name, student_id_enter = name })).Status());
        // Now the first player is the source of the transfer and the guest the target, so the
        // caller's own proof is what counts.
        var toGuest = new { game_code_enter = guest, student_id_enter = guest };
        foreach (var path in new[] { "game/profile-transfer", "game/profile-transfer-loose" })
            foreach (var proof in new[] { "", name, guest })
                Assert.Equal(AccountRules.UnknownPlayer, (await test.Call(path, name, proof: proof, form: toGuest)).Message());
        // The same transfer goes through with the long code, which shows that the refusals above
        // came from the proof and not from the form.
        Assert.Equal("success", (await test.Call("game/profile-transfer", name, proof: code, form: toGuest)).Status());
        foreach (var path in new[] { "game/verify-transfer", "game/user-map" })
            Assert.DoesNotContain(code, await test.Text("3.0/" + path, name, form: new { game_code_enter = guest }));
        // The long code is found despite lower case and surrounding spaces.
        Assert.Equal(code, (await test.Call("game/game-code", form: new { game_code = $" {code.ToLowerInvariant()} " }))["data"]!.Text("student_id"));
    }

    [Fact]
    public async Task A_claimed_guest_gets_a_login_that_the_reply_lets_the_parent_change()
    {
        await using var test = await TestService.Start();
        var guest = await test.Guest();
        // A guest has no password, and an empty one must not match that.
        Assert.Equal("failed", (await test.ChildSignIn(guest, "")).Status());
        var login = (await test.Claim(await test.SignUp(), guest))["data"]!;
        Assert.StartsWith("mia", login.Text("username"));
        // The empty first_name and grade mean no change: the edit below still answers with Mia and
        // K from the claim.
        Task<JsonNode> Edit(string username, string password) =>
            test.Call($"students/{login["id"]}/edit", account: login.Text("user_id"), form: new { username, password, first_name = "", grade = "" });
        Assert.Equal(AccountRules.NoUsername, (await Edit("小明", "moon")).Message());
        Assert.Equal(AccountRules.NoPassword, (await Edit("mia", "")).Message());
        // Names are compared without regard to case, so DEMO collides with the demo player, and
        // the development game code is reserved as well.
        foreach (var taken in new[] { "DEMO", TestService.Secrets.DevelopmentGameCode })
            Assert.Contains("taken", (await Edit(taken, "moon")).Message());
        var edited = (await Edit("mia", "moon")).Child();
        Assert.Equal(("Mia", "K"), (edited.Text("first_name"), edited.Text("grade")));
        Assert.Equal("success", (await test.ChildSignIn("Mia", "moon")).Status());
    }

    [Fact]
    public async Task A_repeated_create_makes_one_child_and_an_account_holds_ten()
    {
        await using var test = await TestService.Start();
        var key = await test.SignUp();
        // Holds markup, an accent, a quote and SQL characters, and must come back unchanged in the
        // list of names.
        const string Odd = "[b]Zoë'); --";
        var made = (await test.Create(key, Odd)).Child().Text("id");
        // At exactly five minutes the same name in the same account still returns the first child.
        // One second later it makes a new one, so the repeat in between didn't extend the time.
        test.Clock.Now += TimeSpan.FromMinutes(5);
        Assert.Equal(made, (await test.Create(key, Odd)).Child().Text("id"));
        Assert.NotEqual(made, (await test.Create(await test.SignUp("bo@example.org"), Odd)).Child().Text("id"));
        test.Clock.Now += TimeSpan.FromSeconds(1);
        await test.Create(key, Odd);
        await test.Create(key, "小明");
        Assert.Equal(AccountRules.NoName, (await test.Create(key, "  ")).Message());
        Assert.Equal(AccountRules.TooLong, (await test.Create(key, new('a', 10_000))).Message());
        Assert.Equal([Odd, Odd, "小明"], await test.Names(key));

        // Three children exist by now, and numbers 4 to 10 fill the account.
        for (var i = 4; i <= 10; i++)
            await test.Create(key, "Child " + i);
        // A repeat within the five minutes is answered with the existing child before the limit
        // counts, so it succeeds on a full account.
        Assert.Equal("success", (await test.Create(key, "Child 10")).Status());
        Assert.Equal(AccountRules.AccountIsFull, (await test.Create(key)).Message());
        Assert.Equal(AccountRules.AccountIsFull, (await test.Claim(key, await test.Guest())).Message());
        Assert.Equal(AccountRules.AccountIsFull,
            (await test.Call("game/login/actions", form: new { username = Email, password = Password, action = "add_profile" })).Message());
        Assert.Equal(10, (await test.Names(key)).Length);
    }

    [Fact]
    public async Task A_child_who_signs_up_first_waits_for_that_parent_unless_the_service_runs_for_others()
    {
        await using var test = await TestService.Start();
        // The address is in capitals here and in small letters at the parent's sign-up below, and
        // both must mean the same parent.
        var child = (await AtHome(test, "ANA@example.org")).Child();
        Assert.Equal("success", (await test.ChildSignIn(child.Text("username"), child.Text("password"))).Status());
        Assert.Equal("failed", (await test.Call("students/create/app-only", form: new { class_code = "ABC123", first_name = "Max", grade = "1" })).Status());
        Assert.Empty(await test.Names(await test.SignUp("bo@example.org")));
        // No proof is sent, and the call still succeeds for a child who waits for this very
        // address. The account then lists Max once.
        Assert.Equal("success", (await test.Call("game/sign-up", child.Text("username"), form: new { name = "Ana", email = Email, password = Password })).Status());
        Assert.Equal(["Max"], await test.Names((await test.ParentSignIn())["data"]!["user"]!.Text("id")));

        // With RunsAlone set, a child can sign up only under an address that already has an
        // account: cy has none, ana has.
        await test.Restart(options => options with { RunsAlone = true });
        Assert.Equal("failed", (await AtHome(test, "cy@example.org")).Status());
        Assert.Equal("success", (await AtHome(test, Email)).Status());
    }

    [Fact]
    public async Task Who_signs_up_alone_plays_at_once_and_takes_a_place_of_the_family_when_a_parent_claims_them()
    {
        await using var test = await TestService.Start(options => options with { RunsAlone = true });
        var key = await test.SignUp();
        // Who has never played makes room for the next.
        await AtHome(test, Email);
        var children = new List<JsonNode>();
        for (var more = 1; more <= 5; more++)
        {
            children.Add((await AtHome(test, Email)).Child());
            await test.Post(children[^1].Text("username"), TestService.Plain());
        }
        // Five children who have played fill the waiting places, so the sixth sign-up is refused
        // instead of pushing one out.
        Assert.Contains("exceeded its player profile limit", (await AtHome(test, Email)).Message());
        var child = children[0];
        // Waiting children don't count towards the ten of the account, so nine more fit beside the
        // five.
        for (var own = 1; own <= 9; own++)
            Assert.Equal("success", (await test.Create(key, "Child " + own)).Status());

        // The portal shows a code and a button for who has no login.
        var cards = (await test.Call("students", account: key))["data"]!["game_profiles"]!.AsArray();
        // The nine own children come first, then the five who wait. Their username, password and
        // user_id are empty, which gives "||" for each card.
        Assert.Equal(Enumerable.Repeat("||", 5), cards.Skip(9).Select(card => $"{card!["username"]}|{card["password"]}|{card["user_id"]}"));
        // The first waiting card is children[0]. Claiming it takes the tenth place, so the claim
        // of children[1] must fail.
        Assert.Equal(child.Text("username"), (await test.Claim(key, cards[9]!.Text("student_id")))["data"]!.Text("username"));
        Assert.Equal(AccountRules.AccountIsFull, (await test.Claim(key, children[1].Text("student_id"))).Message());
        Assert.Equal(2, await test.Stars(child.Text("username")));
        Assert.Equal("success", (await test.ChildSignIn(child.Text("username"), child.Text("password"))).Status());

        await test.Call("user/delete", account: key, form: new { email = Email, password = Password });
        // Deleting the account unties the waiting children from the address without deleting
        // players who have played. Max was made six times, the one who hadn't played made room,
        // and five remain.
        Assert.Equal((0, 5), (test.Count($"player where kept_for = '{Email}'"), test.Count("player where first_name = 'Max'")));
    }

    [Theory]
    [InlineData("class_code", "SUN123"), InlineData("parent_email", Email)]
    public async Task A_sign_up_that_comes_again_makes_no_second_child(string where, string name)
    {
        await using var test = await School.Open();
        // The form is built from pairs because the name of its first field varies. A null number
        // is sent as an empty value.
        async Task<string> SignUp(string? number) => (await test.Call("students/create/app-only", form: new FormUrlEncodedContent(
        [
            new(where, name), new("first_name", "Emma"), new("initial", "S"), new("grade", "1"), new(AccountRules.SignUpNumber, number),
        ]))).Child().Text("id");
        var (one, two) = (Guid.NewGuid().ToString("N"), Guid.NewGuid().ToString("N"));
        var emma = await SignUp(one);
        // The restart and the day that passes show that the number is remembered in stored data
        // and isn't bound to the five minutes that apply to a parent's repeated create.
        await test.Restart();
        test.Clock.Now += TimeSpan.FromDays(1);
        // Same number, same child. The four distinct ids afterwards are emma, the one with the
        // second number, and two without a number, which aren't merged with each other.
        Assert.Equal(emma, await SignUp(one));
        // Others may have the same name, and older games send no number.
        Assert.Equal(4, new[] { emma, await SignUp(two), await SignUp(null), await SignUp(null) }.Distinct().Count());
    }

    [Fact]
    public async Task Guests_whose_keys_were_lost_get_a_new_password_on_their_cards_in_the_owner_s_own_folder()
    {
        await using var test = await TestService.Start();
        var (mia, leo, zoe) = (await test.FirstPlayer(), await test.FirstPlayer(), await test.FirstPlayer());
        // The order of play matters for the end of the test: mia plays last, zoe before her, leo
        // first.
        foreach (var guest in new[] { leo, zoe, mia })
            await test.Post(guest.Text("username"), TestService.Plain());
        // Replaces the key for child passwords, so the logins given out before the restart can't
        // be relied on.
        Task Restart(bool alone) => test.Restart(options => options with { RunsAlone = alone, Secrets = TestService.Secrets with { ChildPasswordKey = "another" } });
        Task<JsonNode> Card(JsonNode guest) => test.Call("students/" + guest.Text("id"));

        // With RunsAlone set no card is given out, and a first player is a new one with no stars,
        // not one of the earlier guests.
        await Restart(alone: true);
        Assert.Equal("fail-unauthorised", (await Card(mia)).Status());
        Assert.Equal(0, await test.Stars((await test.FirstPlayer()).Text("username")));
        await Restart(alone: false);
        var card = (await Card(mia)).Child();
        Assert.Equal("success", (await test.ChildSignIn(card.Text("username"), card.Text("password"))).Status());
        // The same request that just gave a login is refused after mia has signed in with it.
        Assert.Equal("fail-unauthorised", (await Card(mia)).Status());

        // Only the database was saved: the first player of the new folder is who played last, and the others follow.
        var found = await test.FirstPlayer();
        // Mia has her login again and is left out, so zoe comes first as the latest of the rest,
        // and more_guests lists leo's long code. The new player without stars isn't offered.
        Assert.Equal((zoe.Text("username"), $"[\"{leo.Text("student_id")}\"]"), (found.Text("username"), found["more_guests"]!.ToJsonString()));
        Assert.Equal("success", (await test.ChildSignIn(found.Text("username"), found.Text("password"))).Status());
    }

    [Fact]
    public async Task Looking_at_a_profile_leaves_the_chest_of_the_day_shut()
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        var looked = await test.Call("auth/students/sign-in", form: new { username = child.Code, password = child.Password, look_only = "1" });
        // The second entry of game_profile carries the reward. Looking gives 0 coins and leaves
        // the balance at 0, so the real sign-in below can still pay the 50.
        Assert.Equal((0, 0), ((int)looked["data"]!["game_profile"]![1]!["login_reward"]!["coins"]!, await test.Coins(child.Code)));
        await test.ChildSignIn(child.Code, child.Password);
        Assert.Equal(50, await test.Coins(child.Code));
    }

    [Fact]
    public async Task A_transfer_keeps_the_better_of_each_once_and_takes_only_from_a_guest()
    {
        await using var test = await TestService.Start();
        var (guest, other) = (await test.Guest(), await test.Guest());
        var own = (await test.Create(await test.SignUp())).Child().Text("student_id");
        async Task<string> Verify(string from, string to) =>
            (await test.Call("game/verify-transfer", from, form: new { game_code_enter = to }))["data"]!["status"]!.Text("action");
        async Task<string> Transfer(string from, string to) =>
            (await test.Call("game/profile-transfer?version=1.0", from, form: new { game_code_enter = to })).Status();

        Assert.Equal("n/a", await Verify(guest, own));
        // The guest gets 4 stars and score 100 on planet 220 and 1 star on 215; the child will get
        // 2 stars and score 9000 on 220.
        await test.Post(guest, TestService.Plain(level: 4, score: 100));
        await test.Post(guest, TestService.Plain(level: 1), planet: "215");
        // A target without progress gives new+claim. Once it has some, the answer is warning, as
        // there is something to merge.
        Assert.Equal(("new+claim", "n/a"), (await Verify(guest, own), await Verify(guest, guest)));
        await test.Post(own, TestService.Plain(level: 2, score: 9000));
        Assert.Equal(("warning", "n/a"), (await Verify(guest, own), await Verify(own, other)));

        // The larger balance is expected, not the sum.
        var coins = Math.Max(await test.Coins(guest), await test.Coins(own));
        // Running the transfer twice must change nothing the second time. Planet 220 keeps the
        // better of each value, 4 stars and 9000, and with the star from 215 that makes 5.
        Assert.Equal(("success", "success"), (await Transfer(guest, own), await Transfer(guest, own)));
        Assert.Equal("""{"best_stars":4,"best_score":9000}""", (await test.Planet(own, "220"))["result_progress"]!.ToJsonString());
        Assert.Equal((5, coins), (await test.Stars(own), await test.Coins(own)));
        // A guest already transferred can repeat the transfer to the same child but can't go to
        // another, and a child of an account can't be a source.
        Assert.Equal(("n/a", "failed", "failed"), (await Verify(guest, other), await Transfer(guest, other), await Transfer(own, other)));
        Assert.Equal(0, await test.Stars(other));
    }

    [Fact]
    public async Task The_bearer_makes_three_players_and_touches_no_other_familys()
    {
        await using var test = await TestService.Start();
        var stranger = await test.NewChild("Leo");
        await test.SignUp();
        var token = (await test.ParentSignIn())["data"]!.Text("access_token");
        Task<JsonNode> Ask(string path, string player = "", string name = "") =>
            test.Call(path, player, form: new { display_name = name }, header: "X-token", bearer: token);
        static string[] All(JsonNode reply, string field) => [.. reply["data"]!["profiles"]!.AsArray().Select(profile => profile!.Text(field))];

        Assert.Empty(All(await Ask("players"), "id"));
        // A new player is added at the end of the list, so the last name is the one just created.
        foreach (var name in new[] { "Mia", "Max", "Zoë" })
            Assert.Equal(name, All(await Ask("player/create", name: name), "display_name")[^1]);
        // The bearer calls stop at three players, with the same message that a parent's account
        // gives at ten.
        Assert.Equal(AccountRules.AccountIsFull, (await Ask("player/create", name: "Tom")).Message());
        // Covers a child of another account and a guest without one. Both must be refused, and the
        // name Leo below shows that no edit went through.
        foreach (var path in new[] { "player/get", "player/edit", "player/delete" })
            foreach (var code in new[] { stranger.Id, await test.Guest() })
                Assert.Equal("fail-unauthorised", (await Ask(path, code, "Taken")).Status());
        Assert.Equal(["Leo"], await test.Names(stranger.Account));

        var ids = All(await Ask("players"), "id");
        Assert.Equal("""{"day":1,"coins":50}""", (await test.Call("students/check-in", ids[0], header: "X-token"))["data"]!["login_reward"]!.ToJsonString());
        await test.Post(ids[2], TestService.Plain());
        await Ask("player/edit", ids[0], "Mila");
        // Removes Max, the middle one, so the order of the others and their own values show that
        // nothing shifted: Mila has the check-in coins, Zoë the 2 stars.
        var left = await Ask("player/delete", ids[1]);
        Assert.Equal(["Mila", "Zoë"], All(left, "display_name"));
        Assert.Equal(["0", "2"], All(left, "stars"));
        Assert.Equal("50", All(left, "coins")[0]);
    }

    [Fact]
    public async Task The_older_screens_find_their_calls()
    {
        await using var test = await TestService.Start();
        // These replies carry the player's code directly as data, so it can be passed on to the
        // next call.
        var code = (await test.Call("/api/game/sign-up", form: new { email = Email, first_name = "Mia", last_name = "Kim" })).Text("data");
        var profile = (await test.Call("game/student-id", code))["data"]!;
        // The last name is cut to its initial, and avatar_id must be present though empty, since
        // Text throws on a missing field.
        Assert.Equal(("Mia", "K", ""), (profile.Text("first_name"), profile.Text("last_name"), profile.Text("avatar_id")));
        code = (await test.Call("game/sign-up-request-profile", code, form: new { name = "Ana", email = Email, password = Password })).Text("data");
        Assert.Equal(1, (int)(await test.Profile(code))["signed_up"]!);
        foreach (var path in new[] { "announcement/latest/", "announcement/latest/zh-CN", "game/version/android", "game-code/anonymous?version=1.0" })
            Assert.Equal("success", (await test.Call(path)).Status());
    }

    /// <summary>
    /// Signs a child up without an account key, naming only the parent's address. No sign-up number
    /// is sent, so repeated calls can make separate children of the same name.
    /// </summary>
    private static Task<JsonNode> AtHome(TestService test, string email) =>
        test.Call("students/create/app-only", form: new { parent_email = email, first_name = "Max", initial = "B", grade = "2", age = "7" });
}
