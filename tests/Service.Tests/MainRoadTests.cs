/*
 * Follows a player through the service's main calls: signing in, choosing an avatar and grade,
 * fetching questions, posting results, and earning coins and missions. The tests use TestService
 * for calls and read the profile back after each change, since the reply to a post alone does not
 * show what was stored. Its clock is moved by hand to reach the next day. Helpers near the end add
 * planets of grade 6 and read a player's missions for the tests about grades.
 */
using System.Text.Json.Nodes;

namespace Tolvik.Service.Tests;

public class MainRoadTests
{
    [Fact]
    public async Task A_new_child_signs_in_chooses_plays_and_finds_the_stars_on_the_menu()
    {
        await using var test = await TestService.Start();
        // Each of the three roots must answer the sign-in call, and empty credentials get an
        // ordinary "failed" from all of them.
        foreach (var root in new[] { test.Service.MainRoot, test.Service.ProcessingRoot, test.Service.BackupRoot })
            Assert.Equal("failed", (string?)(await test.Call("auth/students/sign-in", form: new { username = "", password = "", app_version = "v5.0.0" }, root: root))["status"]);

        var child = await test.NewChild();
        var signedIn = (await test.Call("auth/students/sign-in", form: new { username = child.Code, password = child.Password }))["data"]!;
        Assert.Equal("no", (string?)signedIn["old_db"]);
        var profile = signedIn["game_profile"]![0]!;
        // Before any choice the avatar is "999" with the name "default"; sending avatar_id 4 below
        // turns the name into "avatar4".
        Assert.Equal(("999", "default"), ((string?)profile["avatar"]!["id"], (string?)profile["avatar"]!["name"]));
        await test.Call("game/profiles?version=1.0", child.Code, form: new { avatar_id = "4", grade = "2", nickname1 = "1", nickname2 = "1" });
        profile = (await test.Call("students/" + child.Id, account: child.Account, form: new { options = "object" }))["data"]!["game_profiles"]![0]!;
        Assert.Equal(("avatar4", "2", child.Password), ((string?)profile["avatar"]!["name"], (string?)profile["grade"], (string?)profile["password"]));

        // Taken before the post, since the coins are checked as a difference from this reading.
        var before = await test.Profile(child.Code);
        Assert.Equal(child.Code, (string?)before["username"]);
        Assert.Equal("success", await test.Post(child.Code, TestService.Plain(level: 2)));

        var after = await test.Profile(child.Code);
        Assert.Equal((2, 5900), ((int)after["total_best_stars"]!, (int)after["total_best_score"]!));
        // 10 for the game, 20 for the first of the day.
        Assert.Equal(int.Parse((string)before["coin"]!) + 30, int.Parse((string)after["coin"]!));
        var planet = await test.Planet(child.Code, "220");
        // The same two stars are given as text in star and as a number in best_stars.
        Assert.Equal(("2", 2), ((string?)planet["star"], (int)planet["result_progress"]!["best_stars"]!));
        Assert.Empty(test.Log);
    }

    [Fact]
    public async Task A_player_is_found_by_every_name_that_ever_led_there_and_by_no_other()
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        // The child gets a new username here, while the code it was created with remains in
        // child.Code for the checks below.
        var edited = await test.Call($"students/{child.Id}/edit", child.Code, child.Account, new { username = "mia-the-brave", password = "star12", first_name = "Mia", initial = "K", grade = "1" });
        var studentId = (string)edited["data"]!["game_profiles"]![0]!["student_id"]!;
        foreach (var (code, header) in new[]
        {
            ("mia-the-brave", "X-username"), ("MIA-the-brave", "X-game-code"), (child.Code, "X-username"), (child.Id, "X-token"), (studentId, "X-username"),
        })
        {
            var profile = (await test.Call("game/user-map", code, header: header))["data"]!["profile"]!;
            // The profile repeats the name that was asked with, letter case included, whichever
            // name led to the player.
            Assert.Equal((code, "Mia"), ((string?)profile["username"], (string?)profile["first_name"]));
        }
        Assert.Equal("500", (string?)(await test.Profile(TestService.Secrets.DevelopmentGameCode))["coin"]);
        Assert.Equal("6", (string?)(await test.Profile(TestService.Secrets.Grade6GameCode))["grade"]);
        // None of these may match: an empty name, an unknown one, one with quotes that would alter
        // a query built from text, and one that is a wildcard in a like pattern.
        foreach (var stranger in new[] { "", "nobody", "' or ''='", "%" })
            Assert.Equal("fail-unauthorised", (string?)(await test.Call("game/user-map", stranger))["status"]);

        // The former name still leads to the player but no longer signs in, and nobody else may take it.
        Assert.Equal("failed", (string?)(await test.Call("auth/students/sign-in", form: new { username = child.Code, password = "star12" }))["status"]);
        Assert.Equal("success", (string?)(await test.Call("auth/students/sign-in", form: new { username = "mia-the-brave", password = "star12" }))["status"]);
        var other = await test.NewChild("Leo");
        // The name is refused although child no longer signs in with it, because it still leads to
        // that player.
        Assert.Equal("failed", (string?)(await test.Call($"students/{other.Id}/edit", other.Code, other.Account, new { username = child.Code, password = "x", first_name = "Leo", initial = "K", grade = "1" }))["status"]);
    }

    [Fact]
    public async Task Questions_come_in_the_form_that_games_search_for()
    {
        await using var test = await TestService.Start();
        // Kept as raw text because the exact order and spacing are checked at both ends, not only
        // the values.
        var text = await test.Text("3.0/game/play/220/request?difficulty=3", "demo");
        Assert.StartsWith("""{"status":"success",""", text);
        Assert.EndsWith(""","questions":[{"id":"22001","question":"2÷1=?,?x1=2","answer":"3+4","difficulty":"3","subject":[]}]}}""", text);
        var data = JsonNode.Parse(text)!["data"]!;
        Assert.Equal(("220", "3", "4500"), ((string?)data["planet"]!["id"], (string?)data["status"]!["difficulty"], (string?)data["planet_top_score"]![0]!["score"]));
        // The same player is also recognised by the other header, with the same result.
        Assert.Equal("3", (string?)(await test.Call("game/play/220/request?difficulty=3", "demo", header: "X-game-code"))["data"]!["status"]!["difficulty"]);
        // The demo player has a star here, so the second level is next.
        Assert.Equal("2", (string?)(await test.Call("game/play/220/request", "demo"))["data"]!["status"]!["difficulty"]);
        // An unknown planet gives an empty list of questions here, whereas request-all further
        // down answers "failed".
        Assert.Contains("\"questions\":[]", await test.Text("3.0/game/play/999/request?difficulty=1", "demo"));

        data = (await test.Call("game/play/220/request-all", "demo"))["data"]!;
        Assert.Equal(["1", "2", "3", "4", "5"], data["all_questions"]!.AsArray().Select(group => (string)group!["difficulty"]!));
        // The order of the last four entries is checked too, not only their presence.
        Assert.Equal(["next_planets", "result_progress", "percentiles", "all_questions"], data.AsObject().Select(entry => entry.Key).TakeLast(4));
        Assert.Equal("failed", (string?)(await test.Call("game/play/999/request-all", "demo"))["status"]);
    }

    [Fact]
    public async Task The_first_sign_in_of_a_day_pays_and_the_missions_change_with_the_day()
    {
        await using var test = await TestService.Start();
        var child = await test.NewChild();
        Assert.Contains("develop.", test.Service.MainRoot.ToString());
        // Signs in once and returns the day of the reward and its coins. Each call counts as a
        // real sign-in, so the number of calls matters.
        async Task<(int, int)> SignIn()
        {
            // The game reads the reward from the second entry.
            var reward = (await test.Call("auth/students/sign-in", form: new { username = child.Code, password = child.Password }))["data"]!["game_profile"]![1]!["login_reward"]!;
            return ((int)reward["day"]!, (int)reward["coins"]!);
        }
        Assert.Equal((1, 50), await SignIn());
        // A second sign-in on the same day keeps day 1 but pays 0.
        Assert.Equal((1, 0), await SignIn());
        var missions = (await test.Profile(child.Code))["daily_missions"]!.AsArray();
        var planet = missions[1]!["planet_id"]!.ToString();
        Assert.Equal(50, await test.Coins(child.Code));
        // A game that was not passed pays nothing and leaves the mission open, as the 100 paid
        // later shows.
        await test.Post(child.Code, TestService.Plain(passed: false), planet);
        Assert.Equal(50, await test.Coins(child.Code));
        await test.Post(child.Code, TestService.Plain(), planet);
        await test.Post(child.Code, TestService.Plain(), planet, time: "59.00");
        // Two games, the first of the day, one mission.
        Assert.Equal(50 + 10 + 10 + 20 + 100, await test.Coins(child.Code));
        Assert.Equal(1, (int)(await test.Profile(child.Code))["daily_missions"]![1]!["is_completed"]!);

        test.Clock.Now = test.Clock.Now.AddDays(1);
        // The next day counts as day 2 and pays again, and the mission planet played yesterday is
        // not among the new ones.
        Assert.Equal((2, 50), await SignIn());
        Assert.DoesNotContain(planet, (await test.Profile(child.Code))["daily_missions"]!.AsArray().Select(mission => mission!["planet_id"]!.ToString()));
    }

    /// <summary>
    /// Exactly as many planets as a day has missions, so a player of grade 6 can only be given
    /// these two.
    /// </summary>
    private static readonly string[] Sixth = ["601", "602"];

    /// <summary>
    /// Adds copies of the first test planet under new ids, placed in grade 6, and leaves the usual
    /// planets as they are.
    /// </summary>
    private static Task<TestService> StartWithGrade6() => TestService.Start(options => options with
    {
        Planets = [.. TestService.Planets, .. Sixth.Select(id => TestService.Planets[0] with { Id = id, Place = new("6", 601, "Ratios", default) })],
    });

    /// <summary>
    /// Returns the planet ids in the order of the profile. The comparisons below depend on that
    /// order as well.
    /// </summary>
    private static async Task<string[]> Missions(TestService test, string player) =>
        [.. (await test.Profile(player))["daily_missions"]!.AsArray().Select(mission => mission!["planet_id"]!.ToString())];

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_newcomers_first_choice_of_a_grade_brings_its_missions_unless_one_is_done(bool isDone)
    {
        await using var test = await StartWithGrade6();
        var guest = await test.Guest();
        // Read before a grade is chosen, so these are the missions that the first choice may
        // replace.
        var given = await Missions(test, guest);
        if (isDone)
            await test.Post(guest, TestService.Plain(), given[0]);
        await test.Call("game/profiles", guest, form: new { avatar_id = "1", grade = "6" });
        // With nothing done, choosing grade 6 brings its two planets at once. After one mission
        // has been done, the given ones stay.
        Assert.Equal(isDone ? given : Sixth, await Missions(test, guest));
    }

    [Fact]
    public async Task The_days_missions_stay_when_the_grade_changes_and_six_plus_counts_as_six()
    {
        await using var test = await StartWithGrade6();
        var child = await test.NewChild();
        async Task<string[]> MissionsIn(string grade)
        {
            await test.Call("game/profiles", child.Code, form: new { avatar_id = "1", grade });
            return await Missions(test, child.Code);
        }
        // This is already the child's first choice of a grade, so the change to 6 on the next line
        // is a later one and must leave the day's missions alone.
        var given = await MissionsIn("1");
        Assert.Equal(given, await MissionsIn("6"));
        for (var day = 0; day < 4; day++)
        {
            test.Clock.Now = test.Clock.Now.AddDays(1);
            // The new grade takes effect from the next day, and "6+" draws on the planets of grade
            // "6". Four days in a row also show that the same two come again when the grade has no
            // others.
            Assert.Equal(Sixth, await MissionsIn("6+"));
        }
    }
}
