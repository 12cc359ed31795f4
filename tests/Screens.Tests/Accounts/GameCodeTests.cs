using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Accounts;

public sealed class GameCodeTests : IAsyncLifetime
{
    private const string Scene = "ConfirmationCode", Email = "ana@example.org", Password = "secret";

    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-codes-").FullName;
    private readonly Dictionary<string, Fault> faults = [];
    private LocalService service = null!;
    private PlayStage stage = null!;

    private static string Code => UserProfileManager.GetCurrentLoggedInGameCode();

    public async ValueTask InitializeAsync() => service = await LocalService.Start(new()
    {
        DataFolder = folder, Seed = 1, HasDemoPlayers = false,
        Faults = path => faults.Where(fault => path.Contains(fault.Key, StringComparison.Ordinal)).Select(fault => fault.Value).FirstOrDefault(),
    });

    public async ValueTask DisposeAsync()
    {
        stage.Dispose();
        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_child_whose_account_is_deleted_is_told_and_plays_on_as_a_new_guest()
    {
        var lost = Open().Tap("sign up").Seconds(0.5f).Find<SignUp_App>();
        var deleted = Code;
        Enter("1");
        Assert.True(stage.Shows("Answer is Incorrect"));
        Enter(lost.string_VerificationAnswers[lost.questionInt], "Ana", Email, Password, Password);
        Assert.True(stage.Shows("Please Inform An Adult To Sign You Up."));
        stage.Tap("adult").Tap("Submit").Tap("Submit").Until(() => stage.Shows(deleted), "the code").Seconds(0.5f);
        Assert.Equal("1", StoredSettings.GetText("SignUpNote"));
        stage.Tap("Submit").WaitForPlay();

        var parent = Ask(ParentRequests.SignIn(Email, Password)).Reply.data!.user!.id!;
        Assert.True(Ask(StudentRequests.LoginOfGuest(deleted)).WasRefused);
        Assert.True(Ask(ParentRequests.DeleteAccount(parent, Email, Password)).Succeeded);
        stage.Tap("play").Until(() => stage.Shows("Player Profile Lost"), "the box").Seconds(1).Tap("Button_OK");
        stage.Until(() => stage.SceneName == Scene).Seconds(2);
        Assert.NotEqual(deleted, Code);
        Assert.True(stage.Shows("Anonymous"));
        EarnStars();
        Assert.Equal("5", StarsOf(Code));
        Assert.Empty(stage.Errors);
        Assert.DoesNotContain(stage.Game.LogEntries, line => new[] { deleted, Code, Email, Password }.Any(line.Text.Contains));
    }

    [Fact]
    public void The_screen_is_written_in_Chinese_as_soon_as_its_letters_have_come()
    {
        Open().Tap("chinese").Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(0.5f);
        Assert.True(stage.Shows("准备好了吗"));
    }

    [Fact]
    public void A_child_with_a_card_who_is_deleted_during_a_game_is_told_in_the_menu_and_finds_the_guests_stars_after_a_restart()
    {
        stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open(GameSetting.SCENE_OF_PLAYER_LOGIN);
        stage.LogIn().WaitForPlay().Seconds(1).GoToPlanet("215");
        var parent = Ask(ParentRequests.SignUp(new("Ana", Email, Password, "Norway"))).Reply.data!.user!.id!;
        Assert.True(Ask(ParentRequests.Claim(parent, new("Mia", "L", "1", "7"), StoredSettings.GetText("Old-X-game-code"))).Succeeded);
        stage.Tap("play").Until(() => stage.SceneName == PlanetCatalog.Find("215")!.SceneName).Seconds(3);
        Assert.True(Ask(ParentRequests.DeleteAccount(parent, Email, Password)).Succeeded);
        new Playthrough(stage).Play();
        stage.Open(GameUtilTolv.SceneSystemMenu).Until(() => stage.Shows("Player Profile Lost"), "the box").Seconds(1);
        stage.Tap("Button_OK").Until(() => stage.SceneName == Scene).Seconds(2);
        EarnStars();
        var guest = Code;
        Assert.Equal(("Anonymous", "5"), (Profile(guest).first_name, StarsOf(guest)));

        faults["student-id/login"] = new("<html>");
        Restart();
        Assert.Empty(DeviceProfiles.All);
        faults.Clear();
        Restart().Tap("play").WaitForPlay();
        Assert.Equal((Assert.Single(DeviceProfiles.All).UserName, guest), (Code, StudentSession.OldGameCode.Value));
        Assert.Equal(guest, Ask(StudentRequests.SignIn(Code, DeviceProfiles.All[0].Password)).Reply.data!.game_profile![0].student_id);
        Assert.Equal(("5", GameUtilTolv.SceneSystemMenu), (StarsOf(guest), stage.SceneName));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_parent_adds_a_player_to_the_list_and_a_refused_transfer_renames_nobody()
    {
        Open().Tap("players").Seconds(1).Tap("add").Seconds(0.5f).Tap("Sign up").Seconds(1).Key(Key.Escape).Seconds(1);
        stage.Tap("Sign up").Seconds(1).Tap("adult").Key(Key.Tab);
        Enter("Ana", Email, Password, Password);
        stage.Until(() => stage.Shows("New Profile Created")).Seconds(1).Tap("Button_OK").Seconds(1);
        Assert.Equal((2, false), (Finder.All<singleProfileScript>().Count(row => row.gameCode != ""), stage.Shows("Parent login")));

        stage.Find<SignUp_App>().profileTransfer(Code, "unknown");
        stage.Seconds(1);
        Assert.Equal(Code, GameUtilTolv.getPlayerProfile(Code).student_id);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_guests_stars_reach_a_typed_code_and_count_as_moved_only_when_they_are(bool bothHaveStars)
    {
        Open();
        var typed = Code;
        if (bothHaveStars)
            EarnStars();
        ConfirmationCodeGameManager.ResetGameCode();
        stage.Open(Scene).Seconds(1);
        var guest = Code;
        EarnStars();

        faults["profile-transfer"] = new("""{"status":"exception"}""");
        stage.Open(Scene).Seconds(1).Tap("code/input").Type(typed);
        Submit();
        Assert.Equal((true, false, guest), (stage.Shows("That didn't work"), stage.Shows("Congrats"), Code));
        faults.Clear();
        stage.Tap("OK");
        Submit();
        Assert.True(stage.Shows("Congrats ! We've saved your record. ") && stage.Shows(typed));
        stage.Tap("Submit").Until(() => stage.SceneName == (bothHaveStars ? "PlanetSelectionMenuV3" : GameUtilTolv.SceneAvatar)).Seconds(1);
        Assert.Equal((typed, "5"), (Code, StarsOf(typed)));

        void Submit()
        {
            stage.Tap("verify").Seconds(1);
            if (bothHaveStars)
                stage.Tap("bring").Seconds(1);
        }
    }

    [Fact]
    public void Only_the_long_code_opens_a_player()
    {
        Open();
        var (guest, other) = (Code, Ask(StudentRequests.NewGuest(withLogin: true)).Reply.data!);
        string[] wrong = ["", other.username!, "[b]Zoë'); --", "小明", new('x', 10_000)];
        foreach (var text in wrong)
        {
            stage.Find<ConfirmationCodeGameManager>().txtCode.Value = "";
            stage.Tap("code/input");
            Enter(text);
            Assert.True(stage.Shows(AccountRules.UnknownPlayer), text);
            Enter("");
        }
        stage.Tap("players").Seconds(1).Tap("by code");
        foreach (var text in wrong)
        {
            stage.Seconds(0.5f).Tap("panelEnterTolvCode/Sheet/code/input");
            Enter(text);
            Assert.True(stage.Shows(AccountRules.UnknownPlayer), text);
            Enter("");
        }
        Assert.Equal(guest, Assert.Single(Finder.All<singleProfileScript>(), row => row.Object.FindInParents<ScrollView>() is not null).gameCode);

        Assert.True(Ask(StudentRequests.LoginOfGuest(other.username!)).WasRefused);

        stage.Tap("panelEnterTolvCode/Sheet/code/input");
        Enter(other.student_id!, "");
        stage.Seconds(1).Tap(Finder.All<singleProfileScript>().Single(row => row.gameCode == other.student_id).Object).Seconds(0.5f);
        stage.Tap("Submit").Until(() => stage.SceneName == GameUtilTolv.SceneAvatar);
        Assert.Equal(other.student_id, Code);
    }

    [Theory]
    [InlineData("5.0.1", true), InlineData("5.1", true), InlineData("5.0", false), InlineData("v6.0.0", false)]
    public void The_announcement_comes_first_and_only_a_newer_version_holds_a_child_up(string required, bool isHeld)
    {
        faults["announcement"] = new("""{"status":"success","data":{"announcements":[{"message_type":"1","info":[{"title":"News"}]}]}}""");
        faults["game/version"] = new($$$"""{"status":"success","data":{"android":"{{{required}}}"}}""");
        Open().Open(Scene).Seconds(1);
        Assert.Equal((true, false), (stage.Shows("News"), stage.Shows("Update available!")));
        stage.Key(Key.Enter).Seconds(2);
        Assert.Equal((isHeld, !isHeld), (stage.Shows("Update available!"), stage.Find<ConfirmationCodeGameManager>().btnStart.Active));
    }

    [Fact]
    public void A_service_that_never_answers_keeps_nobody_from_playing()
    {
        Open();
        WebRequest.AnswerWith(_ => new(200, "") { Frames = WebAnswer.Never });
        Assert.True(stage.Open(Scene).Seconds(31).Shows("We can't reach the service"));
        stage.Tap("play").Until(() => stage.SceneName == GameUtilTolv.SceneAvatar);
    }

    [Theory]
    [InlineData("", "http://127.0.0.1:1/", "Access Denied !"), InlineData("?", "http://127.0.0.1:1/", "Access Denied !")]
    [InlineData(null, "", GameSetting.RefusedRoot), InlineData(null, "http://127.0.0.1:1/", "Success !")]
    public void The_console_changes_the_address_only_for_its_password(string? typed, string root, string outcome)
    {
        Open(new() { ["development"] = "true" });
        var before = GameSetting._domain;
        for (var taps = 0; taps < 51; taps++)
            stage.Tap("console trigger");
        stage.Seconds(1).Tap("root/input").Type(root).Tap("password/input").Type(typed ?? Installation.ConsolePassword).Tap("apply").Seconds(0.5f);
        Assert.True(stage.Shows(outcome));
        Assert.Equal(outcome == "Success !" ? root : before, GameSetting._domain);
    }

    [Fact]
    public void The_older_sign_up_makes_a_guest_of_that_name()
    {
        var screen = Open().Open("SignUp").Seconds(0.5f).Tap("begin").Seconds(0.5f).Key(Key.Tab).Find<SignUpManager>();
        var before = Code;
        Enter(screen.correctAns + " ");
        Assert.True(stage.Shows("Answer is Incorrect"));
        stage.Tap("OK").Key(Key.Tab);
        Enter(screen.correctAns);
        stage.Tap("Submit").Seconds(1).Tap("OK").Key(Key.Tab);
        Assert.Equal(before, Code);
        Enter("Mia", "Lund", Email);
        stage.Until(() => stage.SceneName == GameUtilTolv.SceneAvatar);
        Assert.Equal("Mia", Profile(Code).first_name);
    }

    private PlayStage Open(Dictionary<string, string>? settings = null) =>
        stage = new PlayStage(dataFolder: folder, settings: service.GameSettings.Concat(settings ?? []).ToDictionary()).Open(Scene).Seconds(1);

    private PlayStage Restart()
    {
        stage.Dispose();
        return stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open(GameSetting.SCENE_OF_PLAYER_LOGIN).Seconds(2);
    }

    private void Enter(params string[] texts)
    {
        foreach (var text in texts)
            stage.Frames(2).Type(text).Key(Key.Enter).Seconds(0.6f);
    }

    /// <summary>From PLAY through the choice of an avatar to the end of one game.</summary>
    private void EarnStars()
    {
        stage.Tap("play").Until(() => stage.SceneName == GameUtilTolv.SceneAvatar);
        foreach (var button in (string[])["next", "next", "next", "YES"])
            stage.Seconds(2).Tap(button);
        stage.WaitForPlay().Seconds(1).GoToPlanet("215");
        stage.Tap("play").Until(() => stage.SceneName == PlanetCatalog.Find("215")!.SceneName);
        Assert.True(new Playthrough(stage).Play().IsStored);
    }

    private string? StarsOf(string code) => Profile(code).total_star;

    private JsonPlayerData Profile(string code) =>
        Ask(new AccountRequest<JsonResponseMultipleProfileCheckGameCode>("game/student-id", new() { ["X-username"] = code }, [])).Reply.data!;

    private Answer<T> Ask<T>(AccountRequest<T> request) where T : WWWProcessor.ServerResponse, new()
    {
        Answer<T>? heard = null;
        stage.Find<Behaviour>().StartRoutine(request.RunPlainly(answer => heard = answer));
        stage.Until(() => heard is not null, request.Path);
        return heard!;
    }
}
