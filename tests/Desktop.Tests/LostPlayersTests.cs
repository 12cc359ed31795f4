using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>A family has played. Then the players are lost, or only the settings that lead to the service which has them.</summary>
public class LostPlayersTests
{
    private const string Cards = "", Hub = "hub", Kindergarten = "kindergarten", SingleGrade = "single-grade";

    /// <param name="wayIn">What the child sees after PLAY.</param>
    [Theory]
    [InlineData(Cards, "deleted", "What grade are you in?"), InlineData(Cards, "spoilt", "What grade are you in?")]
    [InlineData(Hub, "deleted", "Welcome to your space station!"), InlineData(SingleGrade, "deleted", "Create an account")]
    public void Lost_players_are_told_of_and_PLAY_leads_in_as_on_a_new_device(string edition, string loss, string wayIn) => Play(edition, (window, _) =>
    {
        Read(window, StartNotice.LostData);
        ((IHand)window).Tap(window.Find("play")).Until(() => window.Shows(wayIn), "the way in");
    }, folder =>
    {
        foreach (var file in Directory.GetFiles(folder.Path, "service.db*"))
            if (loss == "deleted")
                File.Delete(file);
            else
                File.WriteAllText(file, "This is no database any more.");
    });

    [Fact]
    public void In_the_kindergarten_edition_the_child_then_plays_on_with_all_that_the_device_keeps() => Play(Kindergarten, (window, was) =>
    {
        Read(window, StartNotice.LostFile);
        Assert.True(window.Shows("Mia"));
        ((IHand)window).Tap(window.Find("start")).Until(static () => SystemMenuV4.mManager is { allowPlayerControl: true }, "the flight");
        Assert.Equal((was, 3), (StudentSession.LastUsername.Value, SystemMenuV4.playerShipType));
    }, static folder => Array.ForEach(Directory.GetFiles(folder.Path, "service.db*"), File.Delete));

    [Theory]
    [InlineData(Cards, """{ "edition": "" }"""), InlineData(Cards, null), InlineData(Cards, "{ a slip", StartNotice.UnreadableSettings)]
    [InlineData(Hub, """{ "edition": "hub" }""")]
    public void Players_of_another_service_are_not_lost_when_its_address_is(string edition, string? settings, params string[] told) => Play(edition, (window, was) =>
    {
        Read(window, told);
        Assert.Equal((was, edition == Cards ? 1 : 0), (StudentSession.LastUsername.Value, DeviceProfiles.All.Count));
    }, folder =>
    {
        File.Delete(folder.File("installation.json"));
        if (settings is not null)
            File.WriteAllText(folder.File("installation.json"), settings);
    }, isOwnService: false);

    [Fact]
    public void Where_a_first_start_was_cut_off_nobody_is_lost() => RealWindow.Play(null, static window => Read(window), static folder =>
    {
        File.Create(folder.File("service.db")).Dispose();
        File.Create(folder.File("service.lock")).Dispose();
    }, pace: 4);

    /// <param name="test">Gets the login name of the device, too.</param>
    private static void Play(string edition, Action<RealWindow, string> test, Action<TemporaryFolder> lose, bool isOwnService = true)
    {
        var was = "";
        RealWindow.Play(null, window => test(window, was), folder =>
        {
            using var other = new TemporaryFolder();
            was = PlayBefore(edition, folder.Path, isOwnService ? folder.Path : other.Path).GetAwaiter().GetResult();
            File.WriteAllText(folder.File("installation.json"), $$"""{ "edition": "{{edition}}" }""");
            lose(folder);
        }, pace: 4);
    }

    private static async Task<string> PlayBefore(string edition, string device, string players)
    {
        await using var service = await LocalService.Start(new() { DataFolder = players, HasDemoPlayers = false });
        using var stage = new PlayStage(dataFolder: device, settings: new Dictionary<string, string>(service.GameSettings) { ["edition"] = edition });
        stage.Open(GameSetting.SCENE_OF_PLAYER_LOGIN).Seconds(1);
        if (edition == SingleGrade)
            stage.SignUp("ada@example.org", "open sesame").Told("Your account is ready!");
        else
            stage.Tap("en-us").Until(static () => StudentSession.LastUsername.Value != "", "the first player").Seconds(1);
        if (edition == Kindergarten)
        {
            StoredSettings.SetText("title_username", "Mia");
            (GameSystemDataManagement_Data.data.playerGender, GameSystemDataManagement_Data.data.playerShipType) = (2, 3);
            GameSystemDataManagement.Save();
        }
        StoredSettings.Commit();
        return StudentSession.LastUsername.Value;
    }

    /// <summary>The login is open, and nothing else was told.</summary>
    private static void Read(RealWindow window, params string[] told)
    {
        IHand hand = window;
        hand.Until(static () => GameSetting.isOnline && SceneLoader.ActiveName is GameSetting.SCENE_OF_PLAYER_LOGIN or GameSetting.SCENE_OF_KINDERGARTEN_TITLE, "the login").Seconds(2);
        foreach (var notice in told)
        {
            Assert.True(window.Shows(notice));
            hand.Tap(Finder.First<StartNotice>()!.Object.FindInChildren<Button>()!.Object).Seconds(1);
        }
        Assert.Null(Finder.First<StartNotice>());
    }
}
