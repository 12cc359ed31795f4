using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

/// <summary>From the first picture to a game and back, as the program is put together: nothing is set up by hand.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-road-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Seven_presses_and_no_key_lead_from_a_fresh_folder_into_a_game()
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder, Seed = 1, HasDemoPlayers = false });
        using var stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open(SceneLoader.NameOf(0));
        foreach (var button in (string[])["en-us", "play", "next", "next", "next", "YES", "play"])
            stage.Seconds(4).Tap(button);
        stage.Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "a game");
        new Playthrough(stage).ReachQuestion();
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task A_child_whose_shared_service_is_out_of_reach_plays_on_in_practice_mode(bool isAnother)
    {
        await using var service = await LocalService.Start(new() { DataFolder = Path.Join(folder, "service"), SharedAs = ThisMachine.Address ?? "127.0.0.1" });
        await using var other = await LocalService.Start(new() { DataFolder = Path.Join(folder, "other"), SharedAs = ThisMachine.Address ?? "127.0.0.1" });
        var joined = service.Joining;
        using (var stage = Start())
            stage.LogIn().WaitForPlay();

        joined = isAnother ? joined with { Certificate = other.Joining.Certificate } : joined with { JoinKey = other.Joining.JoinKey };
        using var late = Start();
        late.Seconds(4).Tap("play").Until(() => late.Shows("Would you like to play in practice mode?")).Seconds(1).Tap("practice/Sheet/Button_2");
        late.WaitForPlay().Seconds(1).Key(Key.Escape).Seconds(1).GoToPlanet("215").Tap(late.Find("play")).Until(() => Catalog.Scenes[late.SceneName].Attribute is PlanetAttribute, "a game");
        new Playthrough(late).ReachQuestion();

        PlayStage Start() => new PlayStage(dataFolder: folder, settings: joined.Addresses, options: options => options with { Joined = joined.Service })
            .Open(SceneLoader.NameOf(0));
    }

    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public async Task A_child_plays_a_planet_and_finds_its_new_stars_in_the_menu(bool isLeftOut, bool isResultLost)
    {
        var (planet, isLosing) = (PlanetCatalog.Find("215")!, isResultLost);
        await using var service = await LocalService.Start(new()
        {
            DataFolder = folder, Seed = 1, HasDemoPlayers = false,
            Faults = path => isLosing && path.EndsWith("result", StringComparison.Ordinal) ? new("", 500) : null,
        });
        var settings = new Dictionary<string, string>(service.GameSettings) { ["left_out_grades"] = isLeftOut ? planet.Grade : "" };
        var stage = new PlayStage(dataFolder: folder, settings: settings).Open(SceneLoader.NameOf(0));
        stage.LogIn().WaitForPlay().Seconds(1);
        // A grade that is left out offers its games at once.
        for (var boxes = 0; boxes < 2 && isLeftOut; boxes++)
            stage.Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(1);
        stage.GoToPlanet(planet.Id);
        var coins = int.Parse(Menu().labelUserInfo4.Text, NumberStyles.AllowThousands);
        Assert.Equal((0, 1), Stars());
        stage.Tap("play").Until(() => stage.SceneName == planet.SceneName);
        var played = new Playthrough(stage).Play();
        Assert.Equal(!isResultLost, played.IsStored);
        isLosing = false;
        stage.LeaveResult();

        Assert.Equal(GameSetting.SCENE_OF_PLANET_SELECTION_MENU, stage.SceneName);
        AssertEarned(isCelebrated: true);

        stage.Dispose();
        using var again = stage = new PlayStage(dataFolder: folder, settings: service.GameSettings).Open(SceneLoader.NameOf(0));
        stage.LogIn();
        AssertEarned(isCelebrated: false);

        void AssertEarned(bool isCelebrated)
        {
            stage.WaitForPlay();
            Assert.Equal(((5, 5), isCelebrated), (Stars(), Menu().objectAnimationStarObtain[0].Active));
            Assert.True(stage.Shows(Localiser.Translate(planet.Term)) && int.Parse(Menu().labelUserInfo4.Text, NumberStyles.AllowThousands) > coins);
        }

        UserInformationWindow Menu() => stage.Find<UserInformationWindow>();
        (int Earned, int Chosen) Stars() => (Finder.All<Sprite>().Count(star => star is { Name: "gold", CanBeSeen: true }), Menu().planetManager.currentStar);
    }
}
