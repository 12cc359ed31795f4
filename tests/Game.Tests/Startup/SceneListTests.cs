using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Startup;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Startup;

public class SceneListTests
{
    [Fact]
    public void The_splash_sets_the_game_up_and_opens_the_login_after_its_time()
    {
        using var stage = new PlayStage().Open(SceneLoader.NameOf(0)).Seconds(2.2f);
        Assert.True(stage.Find("logo").Get<Animator>().IsIn("Start"));
        stage.Seconds(0.15f);
        Assert.Equal(("#newloginV2-SignUpEnabled", null), (stage.SceneName, SceneTransition.lastScene));
        Assert.Equal(1, StoredSettings.GetInt("IsFirstTimeToLaunchApp"));
        Assert.Equal(GameSetting.DEV_GAMECODE, StoredSettings.GetText("X-game-code"));
    }

    [Theory]
    [InlineData(0, "1"), InlineData(2, "3"), InlineData(5, "5")]
    public void Play_opens_the_level_whose_star_is_next_by_the_map_that_was_kept(int stars, string level)
    {
        using var stage = new PlayStage().Open("Test.Shore");
        var planet = PlanetCatalog.Find("9902")!;
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        UserProfileManager.SetUserMapToCurrentLoggedInGameCode($$$"""
            {"data":{"profile":{"username":"mia","first_name":"Mia"},
            "system_planet":[{"subsystem":[{"planet":[{"planet_id":"9902","result_progress":{"best_stars":{{{stars}}}}}]}]}]}}
            """);
        stage.Open("Hub").Tap("next").Tap("planet 1").Tap("previous");
        Assert.True(stage.Shows("Mia") && stage.Shows(PlanetCatalog.All[^1].Title));
        for (var place = PlanetCatalog.All.Count - 1; PlanetCatalog.All[place] != planet; place--)
            stage.Tap("previous");
        Assert.Equal(stars, stage.Find<SceneList>().stars.Count(star => star.Active));

        stage.Tap("play").Until(() => stage.SceneName == planet.SceneName);
        Assert.Equal((level, "mia"), (StoredSettings.GetText("playerSelectedDiff"), StoredSettings.GetText("X-game-code")));
        Assert.Equal(GameSetting.SCENE_OF_PLANET_SELECTION_MENU, DataManager.fromSceneInDailyMission);
        Assert.Equal(planet.Title, stage.Open("Hub").Find<SceneList>().title.Text);
    }

    [Theory]
    [InlineData("true"), InlineData("")]
    public void Only_the_development_build_leads_to_all_scenes(string development)
    {
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["development"] = development }).Open("Hub");
        Assert.Equal(development != "", Finder.Named("all scenes") is not null);
        if (development == "")
            return;
        var first = stage.Tap("all scenes").Until(() => stage.SceneName == "AllScenes").Seconds(1).Find("scenes").FindInChildren<Button>()!.Name;
        stage.Tap(first).Until(() => stage.SceneName == first);
    }
}
