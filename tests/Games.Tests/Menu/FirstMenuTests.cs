using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Menu;

/// <summary>The first planet menu, through its signs and planets.</summary>
public class FirstMenuTests
{
    private const string Scene = "PlanetMenu_First";

    [Fact]
    public async Task A_planet_shows_the_stars_that_the_service_knows_and_its_game_gives_the_child_back()
    {
        await using var open = await OpenGame.Open(Scene);
        var stage = open.Stage.Seconds(1);
        Assert.Equal((GameManagerPlanetMenu.ExpoMenu.SYSTEM_AREA51, true), (stage.Find<GameManagerPlanetMenu>().systemStatus, stage.Find<GameManagerPlanetMenu>().feedbackButtonObject.Active));
        stage.Tap("signs/Measurement").Seconds(0.2f);
        var earned = API_UI2.sPlanetResponse!.data!.SelectMany(system => system.planets!).Single(planet => planet.planet_id == "215").star;
        Assert.Equal((2, 2), (earned, StarsOf(stage, "215")));

        stage.Tap("planet 215").Seconds(0.5f);
        Assert.True(stage.Shows(PlanetCatalog.Find("215")!.Skill));
        stage.Tap("card/sheet/play").Until(() => stage.SceneName == PlanetCatalog.Find("215")!.SceneName, "the game");
        new Playthrough(stage).ReachQuestion();
        stage.Tap("pause").Seconds(1).Tap("menu").Until(() => stage.SceneName == Scene, "the menu").Seconds(1);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(Scene, "signs/Time", "planet 145", "card/sheet/play"), InlineData("UI_V2", "topic 101 3", "topic 101 2", "play")]
    [InlineData("UI_Tiers", "topic 101", "group 101 2", "play")]
    public async Task A_game_of_a_left_out_grade_is_fetched_and_a_failed_fetch_can_be_tried_again(string menu, string first, string second, string play)
    {
        await using var open = await OpenMenu.Start(leftOutGrades: "1");
        open.Stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(open.Demo);
        StoredSettings.SetText("bool_Tutorial_ToMenu", "true");
        var stage = open.Stage.Open(menu).Seconds(3).Tap(first).Seconds(3).Tap(second).Seconds(3);
        open.OtherFault = _ => new("", 502);
        stage.Tap(play).Until(GameMessageBox.HasMessageBox, "the box").Seconds(1).Tap("Button_OK").Seconds(1);
        open.OtherFault = null;
        stage.Tap(play).Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "the game");
        Assert.Equal(menu, DataManager.selectedPlanetSceneName);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public async Task Without_a_map_the_stars_are_those_of_the_saved_levels(bool isOffline)
    {
        await using var open = await OpenGame.Open(Scene, faults: _ => new("""{"status":"success"}"""), before: () =>
        {
            Network.Pretend(!isOffline);
            foreach (var (planet, level) in new[] { ("146", "1"), ("145", "3"), ("147", "5") })
                GameSetting.SetPlanetDiff(planet, level);
        });
        var stage = open.Stage.Seconds(1).Tap("signs/Time").Seconds(0.2f);
        Assert.Equal((0, 2, 4), (StarsOf(stage, "146"), StarsOf(stage, "145"), StarsOf(stage, "147")));
        Assert.Equal(!isOffline, stage.Find<GameManagerPlanetMenu>().feedbackButtonObject.Active);
        Assert.Contains(API_UI2.sPlanetResponse!.data!, system => system is { name: "BETA", planets.Count: 6 });
        // A drag beside the planets scrolls them too.
        var planet = stage.Find("planet 146");
        var before = planet.MiddleOnStage.Y;
        stage.Drag(new Vector2(0, 450), new Vector2(0, 800)).Seconds(0.5f);
        Assert.True(planet.MiddleOnStage.Y > before + 100);
    }

    [Fact]
    public void A_map_may_hold_its_numbers_as_texts_and_its_texts_as_numbers()
    {
        var map = GameJson.Read<JsonResponsePlanetMenu00>("""{"status":"success","data":[{"system_id":101,"planets":[{"planet_id":"104","star":"0","enable":1}]}]}""")!;
        var planet = map.data![0].planets![0];
        Assert.Equal(("101", 0, "1", null), (map.data[0].system_id, planet.star, planet.enable, planet.subjects));
    }

    [Fact]
    public void Every_planet_lies_in_a_system_of_its_skill()
    {
        var systems = PlanetCatalog.Planned.ToLookup(FirstMenuTable.SystemOf, planet => planet.Id);
        foreach (var (system, planets) in new[]
        {
            (GameManagerPlanetMenu.ExpoMenu.SYSTEM_ADDSUB, "119 105 214"), (GameManagerPlanetMenu.ExpoMenu.SYSTEM_GEOMETRY, "112 257 252"),
            (GameManagerPlanetMenu.ExpoMenu.SYSTEM_ANGLE, "303 185"), (GameManagerPlanetMenu.ExpoMenu.SYSTEM_FRACTION, "263 222"),
            (GameManagerPlanetMenu.ExpoMenu.SYSTEM_RATIO, "153 212 239"), (GameManagerPlanetMenu.ExpoMenu.SYSTEM_PRESCHOOL, "275 281"),
        })
            Assert.Subset(systems[system].ToHashSet(), planets.Split(' ').ToHashSet());
        Assert.Equal(GameManagerPlanetMenu.Systems - 2, systems.Count);
    }

    private static int StarsOf(PlayStage stage, string planet) =>
        stage.Find($"planet {planet}/stars").Get<PanelStarScript>().starArr.Count(star => star.ActiveInHierarchy);
}
