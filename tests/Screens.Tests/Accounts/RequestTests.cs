using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Stage;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Tests.Accounts;

public class RequestTests
{
    private const string Scene = "Gallery.AccountLogin", Page = "<html>", Refusal = """{"status":"failed"}""";

    private static readonly ChildDetails Mia = new("Mia", "K", "K", "5");

    [Theory]
    [InlineData(FallOver.OnTrouble, Page, 3)]
    [InlineData(FallOver.OnTrouble, """{"status":"fail-unauthorised"}""", 3)]
    [InlineData(FallOver.OnTrouble, """{"status":"success","data":7}""", 3)]
    [InlineData(FallOver.OnTrouble, Refusal, 1)]
    [InlineData(FallOver.OnTroubleAndTimeOut, "", 1)]
    [InlineData(FallOver.OnEveryFailure, "", 3)]
    [InlineData(FallOver.OnEveryFailure, Refusal, 3)]
    [InlineData(FallOver.Never, Page, 1)]
    public async Task With_two_roots_broken_the_rule_decides_whether_the_third_is_asked(FallOver rule, string broken, int asked)
    {
        await using var own = await AccountStage.Start();
        own.Faults = path => path.StartsWith("/backup", StringComparison.Ordinal) ? null : new(broken);
        using var stage = own.Open(Scene);
        var answer = stage.Ask(StudentRequests.SignIn("demo", Installation.Secrets.DemoPassword), rule);
        Assert.Equal(((string[])["develop.local", "processing", "backup"])[..asked], own.RootsOf("sign-in"));
        Assert.Equal((asked == 3, asked), (answer.Succeeded, answer.Attempt));
    }

    [Theory]
    [InlineData(FallOver.OnTrouble, 1)]
    [InlineData(FallOver.OnTroubleAndTimeOut, 3)]
    public async Task A_time_out_is_told_once(FallOver rule, int asked)
    {
        await using var own = await AccountStage.Start();
        using var stage = own.Open(Scene);
        WebRequest.AnswerWith(_ => new(200, "") { Frames = WebAnswer.Never });
        var answer = stage.Ask(StudentRequests.SignIn("mia", "moon") with { TimeOut = 2 }, rule);
        Assert.Equal((ResponseStatusType.FAILED_WITH_TIME_OUT, asked), (answer.Status, answer.Attempt));
    }

    [Fact]
    public async Task A_family_goes_through_every_request_and_leaves_no_secret_readable()
    {
        await using var own = await AccountStage.Start();
        using var stage = own.Open(Scene);
        var guest = stage.Ask(StudentRequests.NewGuest(withLogin: true)).Reply.data!;
        Assert.True(stage.Ask(ParentRequests.SignUp(new("Ana", "ana@example.org", "parent-password", "Peru"))).Succeeded);
        Assert.True(stage.Ask(ParentRequests.SignIn("ana@example.org", "wrong-password")).WasRefused);
        var parent = stage.Ask(ParentRequests.SignIn("ana@example.org", "parent-password")).Reply;
        var key = ParentSession.Begin(parent, Finder.All<PanelGeneralMessageScript>(hiddenToo: true).First())!.id!;
        B2C_SeparatedAppsManager.SaveLoginAccessToken(parent.data!.access_token!);

        Assert.Equal("anonymous", stage.Ask(ParentRequests.CheckAnonymous(guest.student_id!)).Reply.data!.user_type);
        Assert.Equal("student", stage.Ask(ParentRequests.CheckAnonymous("../3.0/students?")).Reply.data!.user_type);
        var claimed = stage.Ask(ParentRequests.Claim(ParentSession.ParentId.Value, Mia, guest.student_id!)).Reply.data!;
        Assert.True(stage.Ask(StudentRequests.Edit(claimed.id!, claimed.user_id!, "MiaMoon", "moon-and-star", Mia)).Succeeded);
        stage.Ask(ParentRequests.CreateStudent(key, Mia with { FirstName = "Leo" }));
        Assert.Equal(["Mia", "Leo"], stage.Ask(ParentRequests.Students(key)).Reply.data!.game_profiles!.Select(child => child.first_name));

        // Looking pays nothing, and a second sign-in leaves the chest that the hub has not shown yet.
        stage.Ask(StudentRequests.SignIn("miamoon", "moon-and-star", lookOnly: true));
        for (var i = 0; i < 2; i++)
            DeviceProfiles.Add(DeviceProfiles.userprofile.Of(
                StudentSession.Begin(stage.Ask(StudentRequests.SignIn("miamoon", "moon-and-star")).Reply, "moon-and-star")!, "moon-and-star"));
        Assert.Equal(("MiaMoon", 50), (UserProfileManager.GetCurrentLoggedInGameCode(), StoredSettings.GetInt("MiaMoonloginreward")));
        var card = Assert.Single(DeviceProfiles.All);
        Assert.Equal("K", stage.Ask(StudentRequests.Fetch(card.UserID, card.ParentID)).Reply.data!.game_profiles![0].grade);

        var log = string.Join('\n', stage.Game.LogEntries.Select(line => line.Text));
        // The service may finish a draft of its copy meanwhile, which then has another name.
        var files = string.Join('\n', Directory.GetFiles(own.Folder, "*", SearchOption.AllDirectories)
            .Where(static file => !file.EndsWith(".draft", StringComparison.Ordinal)).Select(File.ReadAllText));
        foreach (var secret in new[] { "parent-password", "wrong-password", "moon-and-star", key, parent.data.access_token!, card.ParentID })
            Assert.DoesNotContain(secret, log + files);
        foreach (var code in new[] { "ana@example.org", guest.student_id!, card.UserID, "MiaMoon" })
            Assert.DoesNotContain(code, log);
        ParentSession.End();
        Assert.Equal("", ParentSession.ParentId.Value);
    }

    [Fact]
    public async Task Too_many_tries_are_no_wrong_password_and_no_failure_goes_untold()
    {
        await using var own = await AccountStage.Start();
        using var stage = own.Open(Scene);
        var panel = Finder.All<PanelGeneralMessageScript>(hiddenToo: true).First();
        void SignIn() => panel.ShowFailure(stage.Ask(StudentRequests.SignIn("mia", "guess")), FailureMessages.WrongLogin);
        for (var i = 0; i < 5; i++)
        {
            SignIn();
            stage.Told("We can't find that username");
        }
        SignIn();
        stage.Told("Too many tries. Please wait a little.");
        foreach (var (reply, told) in new[] { ("", "You are currently offline."), (Page, "Technical Error") })
        {
            own.Faults = _ => new(reply);
            SignIn();
            stage.Told(told);
        }

        Assert.Null(ParentSession.Begin(new() { data = new() { user = new() { id = "7", role = "teacher" } } }, panel));
        stage.Told("If you're a teacher");
        Assert.False(ParentSession.ParentId.IsSet);
    }

    [Fact]
    public void The_single_grade_headers_name_the_bearer_and_the_profile_or_else_the_game_code()
    {
        using var stage = new PlayStage().Open(Scene);
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        (string, string) Identity()
        {
            var headers = B2C_SeparatedAppsManager.GetApiRequestHeadersWithCurrentAuthorizationAndToken(RequestMethodType.PUT);
            return (headers["Authorization"], headers["X-token"]);
        }
        Assert.Equal(("", "mia"), Identity());
        B2C_SeparatedAppsManager.SaveLoginAccessToken("token");
        B2C_SeparatedAppsManager.SetCurrentSelectedProfile(new() { id = "17" });
        B2C_SeparatedAppsManager.SetCurrentSelectedProfile(null);
        Assert.Equal(("Bearer token", "17"), Identity());
        Assert.DoesNotContain("Authorization", B2C_SeparatedAppsManager.GetApiRequestHeadersWithCurrentToken(RequestMethodType.GET).Keys);
    }
}
