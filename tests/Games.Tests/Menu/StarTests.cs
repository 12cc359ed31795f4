using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Menu;

/// <summary>What a child has earned on a planet, in a build that tells by itself whether a star is new.</summary>
public class StarTests
{
    [Theory]
    [InlineData(1, 1, false, false), InlineData(1, 2, false, true), InlineData(1, 1, true, false), InlineData(1, 2, true, true)]
    [InlineData(4, 5, true, true), InlineData(5, 5, true, false), InlineData(5, 5, false, false)]
    public async Task Only_a_new_star_is_praised(int stars, int level, bool isOffline, bool isNew)
    {
        await using var open = await OpenMenu.Start();
        ServiceFile.Ask(open.Folder, $"insert into progress(player, planet, stars) select id, 174, {stars} from player");
        open.Stage.Game.Enter();
        // Earlier versions kept the stars where the next level stands now.
        StoredSettings.SetText($"{open.Demo}_PlayerDiff_174", $"{stars}");
        var stage = open.Enter();
        stage.GoToPlanet("174");
        stage.Tap($"level {level}").Seconds(1);
        Network.Pretend(!isOffline);
        Assert.Equal("P174_First", open.Play());
        Assert.True(new Playthrough(stage).Play().IsPassed);
        stage.Until(() => stage.Find<ResultPageScript_Normal>().okButtonObject.Active, "the result");
        Assert.Equal(isNew, stage.Shows("You got a star!"));

        Network.Pretend(true);
        open.Enter().WaitForPlay();
        Assert.Equal(Math.Max(stars, level), ChosenDifficulty.StarsOn("174"));
    }

    /// <summary>The menu compares with what the child had before the game, whoever opened it.</summary>
    [Fact]
    public async Task The_menu_celebrates_a_star_once_and_on_its_own_planet_alone()
    {
        await using var open = await OpenMenu.Start();
        open.Enter().GoToPlanet("215");
        open.Play();
        Assert.Equal((true, true), ComeBackWith(3, "215"));
        open.Menu.SceneTransferButtonPlayForPlaylist();
        Assert.Equal((false, false), ComeBackWith(3, "215"));
        PlanetMenu.HandOver(1, GameSetting.SCENE_OF_PLANET_SELECTION_MENU);
        Assert.Equal((true, false), ComeBackWith(1, "174"));

        (bool InMenu, bool OnCard) ComeBackWith(int stars, string planet)
        {
            ServiceFile.Ask(open.Folder, $"""
                insert into progress(player, planet, stars) select id, {planet}, {stars} from player where true
                on conflict(player, planet) do update set stars = excluded.stars
                """);
            var (stage, swells) = (open.Enter(), false);
            stage.WaitForPlay();
            for (var frame = 0; frame < 120; frame++, stage.Frames(1))
                swells |= open.Picker.spriteIconStar[open.Picker.selectedPlanetStar - 1].Object.LocalScale.X > 1.1f;
            return (open.Menu.objectAnimationStarObtain[0].Active, swells);
        }
    }

    [Fact]
    public async Task A_quiz_at_the_teachers_level_leaves_the_childs_own()
    {
        await using var open = await OpenGame.Open("P215", level: 4, before: () => DataManager.selectedGameMode = DataManager.GameMode.QUIZ);
        new Playthrough(open.Stage).ReachQuestion();
        Assert.Equal("1", GameSetting.GetPlanetDiff("215"));
    }

    /// <summary>Another service may name one level, and send questions of another.</summary>
    [Theory]
    [InlineData("P201_First", "3"), InlineData("P203_First", "3"), InlineData("P229_First", "3"), InlineData("P215_First", "1")]
    public async Task The_oldest_builds_report_the_level_of_their_first_question_where_it_shapes_the_game(string scene, string reported)
    {
        var planet = scene[1..4];
        await using var open = await OpenGame.Open(scene, QuestionBank.Plain(planet, 3, 1)!.ToJsonString(), level: 1);
        var result = JsonNode.Parse(new Playthrough(open.Stage).Play().Posted)!;
        Assert.Equal(reported, (string?)result["difficulty"]);
    }
}
