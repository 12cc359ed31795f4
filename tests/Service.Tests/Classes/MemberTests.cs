namespace Tolvik.Service.Tests;

public sealed class MemberTests
{
    [Fact]
    public async Task A_child_of_a_family_joins_in_any_case_and_stays_the_family_s()
    {
        await using var test = await School.Open();
        var key = await test.SignUp();
        var mia = await test.Pupil(code: null);
        await test.Claim(key, mia.Proof);
        Assert.Equal("invalid class code", (await mia.Call("link-my-profile", new { class_code = "SUN124" })).Message());
        Assert.Equal(("parent", null), ((await mia.Map())["profile"]!.Text("user_role"), (await mia.Map())["pre_post_test"]));

        foreach (var code in (string[])["sun123", "SUN123", "MOON45"])
            Assert.Equal("success", await mia.Join(code));
        var map = await mia.Map();
        Assert.Equal("teacher", map["profile"]!.Text("user_role"));
        Assert.Equal(["1", "2"], map["playlist"]!["playlists"].Rows("id"));
        Assert.Equal(["Mia|parent"], (await test.Call("students", account: key))["data"]!["game_profiles"].Rows("first_name", "user_role"));

        await mia.Call("multi-player-quiz/player/result", new { quiz_result = """{"quiz_id":"1","score":"5"}""" });
        Assert.Equal("success", (await test.Call("user/delete", account: key, form: new { email = Family.Email, password = Family.Password })).Status());
        Assert.Equal((0, 0), (test.Count("member"), test.Count("quiz_score")));
    }

    [Fact]
    public async Task A_whole_class_signs_up_by_code_into_an_account_that_nobody_opens()
    {
        await using var test = await School.Open();
        var form = new { class_code = "sun123", first_name = "Mia", initial = "K", grade = "1" };
        var children = await Task.WhenAll(Enumerable.Range(0, 30).Select(async _ => (await test.Call("students/create/app-only", form: form)).Child()));
        Assert.Equal((30, 30), (children.DistinctBy(child => child.Text("username")).Count(), test.Count("member")));
        var signedIn = await test.ChildSignIn(children[0].Text("username"), children[0].Text("password"));
        Assert.Equal("teacher", signedIn["data"]!["game_profile"]![0]!.Text("user_role"));
        Assert.Equal(1, test.Count("account where role = 'teacher' and email is null and password is null"));
        Assert.Equal("fail-unauthorised", (await test.Call("students", account: children[0].Text("user_id"))).Status());
    }

    [Fact]
    public async Task A_child_who_has_lost_the_slip_gets_a_new_password_from_whoever_runs_the_service()
    {
        await using var test = await School.Open();
        File.WriteAllText(Path.Join(test.Folder, "secrets.json"), $$"""{"child_password_key":"{{TestService.Secrets.ChildPasswordKey}}"}""");
        var mia = await test.Pupil();
        await test.Post(mia.Name, TestService.Plain());
        Assert.Equal((1, 1), (Reset("nobody", "moon"), Reset(mia.Name, "")));
        Assert.Equal(0, Reset(mia.Name.ToUpperInvariant(), "moon"));
        Assert.Equal(mia.Name, (await test.ChildSignIn(mia.Name, "moon"))["data"]!["game_profile"]![0]!.Text("username"));
        Assert.Equal(2, await test.Stars(mia.Name));

        int Reset(string name, string password) => PasswordReset.Run(name, test.Folder, () => password, TextWriter.Null);
    }

    [Fact]
    public async Task A_classmate_s_login_name_opens_nothing_of_the_class()
    {
        await using var test = await School.Open();
        var (mia, leo) = (await test.Pupil(), await test.Pupil("Leo"));
        string[] paths =
        [
            "link-my-profile", "playlist/student/playlists", "playlist/student/has_seen_intro", "playlist/student/acknowledged_new_status",
            "multi-player-quiz/guest-player/FROG42", "multi-player-quiz/leaderboard/1/50", "multi-player-quiz/player/result",
            "multi-player-quiz/player/1/reward", "multi-player-quiz/player/1/claim", "game/pre_and_post/questions", "game/pre_and_post/result",
        ];
        foreach (var stranger in (Pupil[])[mia with { Proof = "" }, mia with { Proof = leo.Proof }])
        {
            foreach (var path in paths)
                Assert.Equal((path, "fail-unauthorised"), (path, (await stranger.Call(path)).Status()));
            Assert.Empty((await stranger.Data("multi-player-quiz/player"))["active_quiz"].Rows());
            Assert.Empty((await stranger.Map())["playlist"]!["playlists"].Rows());
            Assert.Null((await stranger.Map())["pre_post_test"]);
        }
    }
}
