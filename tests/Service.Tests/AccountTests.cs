using System.Text.Json.Nodes;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using static Tolvik.Service.Tests.Family;

namespace Tolvik.Service.Tests;

public class AccountTests
{
    [Theory]
    [InlineData("mia")]
    [InlineData("nobody")]
    public async Task Five_wrong_passwords_shut_a_name_for_ever_longer_known_or_not(string name)
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        await test.Call($"students/{child.Id}/edit", account: child.Account, form: new { username = "mia", password = "moon42" });
        for (var i = 0; i < 5; i++)
            Assert.Contains("in our records", (await test.ChildSignIn(i % 2 == 0 ? name : name.ToUpperInvariant(), "guess")).Message());
        await test.Restart();
        foreach (var wait in new[] { 30, 60, 120, 240, 480, 900, 900 })
        {
            test.Clock.Now += TimeSpan.FromSeconds(wait - 1);
            Assert.Equal(AccountRules.TooManyTries, (await test.ChildSignIn(name, "moon42")).Message());
            test.Clock.Now += TimeSpan.FromSeconds(1);
            Assert.Contains("in our records", (await test.ChildSignIn(name, "guess")).Message());
        }
        Assert.Equal("success", (await test.ChildSignIn("demo", TestService.Secrets.DemoPassword)).Status());

        // The right password starts the count anew.
        test.Clock.Now += TimeSpan.FromMinutes(15);
        await test.ChildSignIn("mia", "moon42");
        await test.ChildSignIn("mia", "guess");
        Assert.Equal("success", (await test.ChildSignIn("mia", "moon42")).Status());
    }

    [Fact]
    public async Task Every_call_that_takes_a_parents_password_shares_five_tries_however_fast_they_come()
    {
        await using var test = await TestService.Start();
        var key = await test.SignUp();
        var child = (await test.Create(key)).Child();
        Func<string, Task<JsonNode>>[] calls =
        [
            password => test.ParentSignIn(password: password),
            password => test.Call("game/login/actions", form: new { username = " ANA@example.org", password, action = "verify" }),
            password => test.Call("user/delete", account: key, form: new { email = Email, password }),
        ];
        var replies = await Task.WhenAll(Enumerable.Range(0, 12).Select(i => calls[i % 3]("guess")));
        Assert.Equal(7, replies.Count(reply => reply.Message() == AccountRules.TooManyTries));

        // A child who takes the address as a login doesn't clear its count.
        await test.Call($"students/{child["id"]}/edit", account: key, form: new { username = Email, password = "x" });
        Assert.Equal("success", (await test.ChildSignIn(Email, "x")).Status());
        foreach (var call in calls)
            Assert.Equal(AccountRules.TooManyTries, (await call(Password)).Message());
        test.Clock.Now += TimeSpan.FromSeconds(30);
        Assert.Equal("success", (await test.ParentSignIn()).Status());
    }

    [Fact]
    public async Task An_account_under_a_look_alike_address_does_not_clear_the_count()
    {
        await using var test = await TestService.Start();
        const string Kim = "kim@example.org", WithKelvinSign = "\u212Aim@example.org";
        await test.SignUp(Kim);
        await test.SignUp(WithKelvinSign);
        for (var i = 0; i < 4; i++)
            await test.ParentSignIn(Kim, "guess");
        Assert.Equal("success", (await test.ParentSignIn(WithKelvinSign)).Status());
        await test.ParentSignIn(Kim, "guess");
        Assert.Equal(AccountRules.TooManyTries, (await test.ParentSignIn(Kim)).Message());
    }

    [Fact]
    public async Task A_reset_ends_the_keys_of_the_profiles_and_outlives_a_mending()
    {
        await using var test = await TestService.Start();
        var child = (await test.Create(await test.SignUp())).Child();
        await test.Restart();
        Assert.Equal(0, PasswordReset.Run(Email, test.Folder, () => "new-secret", TextWriter.Null));

        await using var mended = await test.FromItsCopy();
        Assert.Equal("failed", (await mended.ParentSignIn()).Status());
        Assert.Equal("fail-unauthorised", (await mended.Call($"students/{child["id"]}", account: child.Text("user_id"))).Status());
        var again = (await mended.ChildSignIn(child.Text("username"), child.Text("password")))["data"]!["game_profile"]![0]!;
        Assert.Equal("success", (await mended.Call($"students/{child["id"]}", account: again.Text("user_id"))).Status());
    }

    [Fact]
    public async Task A_deletion_has_reached_every_copy_when_it_is_answered()
    {
        await using var test = await TestService.Start();
        var (key, guest) = (await test.SignUp(), await test.Guest());
        var child = (await test.Create(key, "Wilhelmina")).Child();
        await test.Call("game/profile-transfer", guest, form: new { game_code_enter = child.Text("student_id") });
        await test.Call("game/app_error_tracking", guest, form: new { error_message = "No sign-in for ANA@example.org" });
        await test.Restart(options => options with { SchemaSteps = [.. SchemaStep.All, new("99-later", "create table badge(name)")] });
        var (ours, older) = (Path.Combine(test.Folder, "service.db.20300101-120000.broken"), Path.Combine(test.Folder, "service.db.20290101-120000.broken"));
        File.Copy(Path.Combine(test.Folder, "service.db.copy"), ours);
        File.WriteAllText(older, "All that is left of other players");

        Assert.Equal("success", (await test.Call("user/delete", account: key, form: new { email = Email, password = Password })).Status());
        await test.Call("game/app_error_tracking", child.Text("username"), form: new { error_message = "It waited on the device" });
        Assert.Empty(test.Traces("wilhelmina", Email, child.Text("student_id"), child.Text("id")));
        Assert.True(File.Exists(older));
        Assert.Equal(1L, TestService.Sql(Path.Combine(test.Folder, "service.db.copy"), $"select count(*) from player where student_id = '{guest}'"));
        Assert.Equal("failed", (await test.Call("game/profile-transfer", guest, form: new { game_code_enter = await test.Guest() })).Status());
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task A_reset_ends_the_old_password_and_every_key_while_the_service_runs()
    {
        await using var test = await TestService.Start();
        var (first, others) = (await test.SignUp(), await test.SignUp("bo@example.org"));
        var signedIn = (await test.ParentSignIn())["data"]!;
        var (second, token) = (signedIn["user"]!.Text("id"), signedIn.Text("access_token"));
        Assert.Equal(3, new[] { first, second, token }.Distinct().Count());
        var output = new StringWriter();
        int Reset(string email, params string[] typed) => PasswordReset.Run(email, test.Folder, new StringReader(string.Join('\n', typed)).ReadLine, output);

        Assert.Equal([1, 1, 1], new[] { Reset("cy@example.org", "new-secret", "new-secret"), Reset(Email, "short", "short"), Reset(Email, "new-secret", "slip") });
        Assert.Empty(await test.Names(first));
        Assert.Equal(0, Reset("Ana@example.org", "new-secret", "new-secret"));

        Assert.Equal("failed", (await test.ParentSignIn()).Status());
        foreach (var key in new[] { first, second })
            Assert.Equal("fail-unauthorised", (await test.Call("students", account: key)).Status());
        Assert.Equal("fail-unauthorised", (await test.Call("players", bearer: token)).Status());
        var fresh = (await test.ParentSignIn(password: "new-secret"))["data"]!["user"]!.Text("id");
        Assert.Empty(await test.Names(others));
        await test.Restart();
        Assert.Empty(await test.Names(fresh));
        string[] secrets = [fresh, others, "new-secret"];
        Assert.Empty(test.Traces(secrets));
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, $"{output}"));
    }

    [Fact]
    public async Task A_reset_that_reaches_the_database_but_not_its_copy_says_both()
    {
        await using var test = await TestService.Start();
        await test.SignUp();
        Directory.CreateDirectory(Path.Combine(test.Folder, "service.db.copy.reset.draft"));
        var output = new StringWriter();
        Assert.Equal(0, PasswordReset.Run(Email, test.Folder, () => "new-secret", output));
        Assert.Matches("The old password is still in .*\n.*The password is set", output.ToString());
        Assert.Equal("success", (await test.ParentSignIn(password: "new-secret")).Status());
    }

    [Fact]
    public async Task Nobody_learns_from_a_forgotten_password_who_has_an_account()
    {
        await using var test = await TestService.Start();
        await test.SignUp();
        var known = await test.Call("auth/forgot-password", form: new { email = Email });
        Assert.Equal(("failed", AccountRules.NoMail), (known.Status(), known.Message()));
        Assert.Equal(known.ToJsonString(), (await test.Call("auth/forgot-password", form: new { email = "bo@example.org" })).ToJsonString());
    }

    [Fact]
    public async Task A_deletion_leaves_nothing_of_the_family_and_its_devices_go_on_as_one_new_guest()
    {
        await using var test = await TestService.Start(options => options with
        {
            SchemaSteps = [.. SchemaStep.All, new("99-later", "create table badge(winner text not null references player(id))")],
        });
        var neighbour = await test.NewChild("Leo");
        await test.Post(neighbour.Code, TestService.Plain());
        var key = await test.SignUp();
        var child = (await test.Create(key, "Wilhelmina")).Child();
        var name = child.Text("username");
        await test.Post(name, TestService.Plain());
        await test.Call("game/feedback", name, form: new { comment = "Wilhelmina was here" });
        await test.Call("game/app_error_tracking", name, form: new { error_message = "lost" });
        TestService.Sql(Path.Combine(test.Folder, "service.db"), $"insert into badge values ('{child["id"]}')");

        Task<JsonNode> Delete(string account, string password) => test.Call("user/delete", account: account, form: new { email = Email, password });
        Assert.Equal("failed", (await Delete(key, "guess")).Status());
        Assert.Equal("fail-unauthorised", (await Delete(neighbour.Account, Password)).Status());
        Assert.Equal("success", (await Delete(key, Password)).Status());

        Assert.Equal("failed", (await test.ParentSignIn()).Status());
        Assert.Equal("failed", (await test.ChildSignIn(name, child.Text("password"))).Status());
        Assert.Equal("fail-unauthorised", (await test.Call("students", account: key)).Status());
        await test.Restart();
        Assert.Empty(test.Traces("wilhelmina", Email, child.Text("student_id"), child.Text("id")));
        Assert.Equal(2, await test.Stars(neighbour.Code));

        var before = test.Count("player");
        async Task<string> Successor(string code, string path = "game/user-map", bool isSignedIn = true)
        {
            var command = (await test.Call(path, code, proof: isSignedIn ? child.Text("student_id") : ""))["cmd"]!;
            Assert.Equal("handle_deleted_student_id", command.Text("name"));
            return command["param"]!.Text("student_id");
        }
        var guest = await Successor(name);
        Assert.Equal(guest, await Successor(child.Text("student_id"), "game/check-student-id", isSignedIn: false));
        Assert.Equal(guest, await Successor(name.ToUpperInvariant(), "game/play/220/request"));
        Assert.Equal((before + 1, 0), (test.Count("player"), await test.Stars(guest)));
        Assert.NotEqual(guest, await Successor(name, isSignedIn: false));

        // The name stays out of use, or that device would play as a stranger. The address is free again.
        Assert.Equal("failed", (await test.Call($"students/{neighbour.Id}/edit", account: neighbour.Account, form: new { username = name, password = "x" })).Status());
        key = await test.SignUp();
        await test.Claim(key, guest);
        await Delete(key, Password);
        Assert.NotEqual(guest, await Successor(name));
        Assert.Equal(await Successor(guest, isSignedIn: false), await Successor(name));
        Assert.Empty(test.Log);
    }

    [Theory]
    [InlineData("auth/sign-up", "Ana", "ana@example.org", "12345", AccountRules.PasswordTooShort)]
    [InlineData("game/sign-up-request-profile", "Ana", "ana@example.org", "12345", AccountRules.PasswordTooShort)]
    [InlineData("auth/sign-up", "  ", "ana@example.org", "123456", AccountRules.NoName)]
    [InlineData("auth/sign-up", "LONG", "ana@example.org", "123456", AccountRules.TooLong)]
    [InlineData("auth/sign-up", "Ana", "LONG@example.org", "123456", "email address you used is invalid")]
    [InlineData("game/sign-up", "Ana", "Ana <ana@example.org>", "123456", "invalid email format")]
    [InlineData("game/sign-up", "Ana", "ana@example.org", "123456", AccountRules.HasOwner)]
    public async Task A_sign_up_that_is_refused_makes_no_account(string path, string name, string email, string password, string why)
    {
        await using var test = await TestService.Start();
        var (before, flood) = (test.Count("account"), new string('a', 10_000));
        var reply = await test.Call(path, "demo", form: new { name = name.Replace("LONG", flood), email = email.Replace("LONG", flood), password });
        Assert.Equal("failed", reply.Status());
        Assert.Contains(why, reply.Message());
        Assert.Equal(before, test.Count("account"));
    }
}
