using System.Numerics;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Stage;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>The menu with a broken service, odd maps and wild fingers.</summary>
public class BadDayTests
{
    [Fact]
    public async Task With_the_main_root_broken_the_backup_builds_the_menu()
    {
        await using var open = await OpenMenu.Start();
        var asked = new List<string>();
        open.MapFault = path =>
        {
            asked.Add(path);
            return asked.Count == 1 ? new("", 500) : null;
        };
        open.Enter().WaitForPlay();
        Assert.Equal([GameSetting.DOMAIN_NAME, GameSetting.BACKUP_DOMAIN_NAME], asked.Select(path => new Uri(new(GameSetting.DOMAIN_NAME), path[..^13]).ToString()));
        Assert.False(GameMessageBox.HasMessageBox());
    }

    [Theory]
    [InlineData("<html>", "Something went wrong.")]
    [InlineData("", "The game gets no answer")]
    [InlineData("""{"status":"failed","message":"[b]No[/b] such child"}""", "[b]No[/b] such child")]
    [InlineData("""{"status":"success","data":{"system_planet":[]}}""", "Something went wrong.")]
    [InlineData("""{"status":"success","data":{"profile":7}}""", "Something went wrong.")]
    public async Task With_both_broken_one_message_leads_to_the_login_and_nothing_is_lost(string reply, string message)
    {
        await using var open = await OpenMenu.Start();
        open.Enter().GoToPlanet("221");
        open.Play();
        var (held, kept) = (UserMap.currentUserMapResponse, StoredSettings.GetText("UserMap_" + open.Demo));

        open.MapFault = _ => new(reply);
        var stage = open.Enter().Until(GameMessageBox.HasMessageBox).Seconds(2);
        Assert.False(Assert.Single(Finder.All<Label>(), label => label.Text.Contains(message)).Style.Markup);
        Assert.Equal((held, kept), (UserMap.currentUserMapResponse, StoredSettings.GetText("UserMap_" + open.Demo)));
        stage.Tap("Button_OK").Until(() => stage.SceneName == GameSetting.SCENE_OF_PLAYER_LOGIN).Seconds(3);
        Assert.Equal((GameSetting.SCENE_OF_PLAYER_LOGIN, false), (stage.SceneName, GameMessageBox.HasMessageBox()));

        open.MapFault = null;
        open.Enter().WaitForPlay();
        Assert.Equal("221", open.Front);
    }

    [Fact]
    public async Task Once_a_lost_connection_is_back_the_message_leads_to_the_map()
    {
        await using var open = await OpenMenu.Start();
        open.Stage.Game.Enter();
        Network.Pretend(false);
        var stage = open.Enter().Until(GameMessageBox.HasMessageBox).Seconds(6);
        Network.Pretend(true);
        stage.Until(() => Finder.First<InGameOfflineMessageBox>() is null, "the connection").Tap("Button_OK").Seconds(5).WaitForPlay();
        Assert.False(GameMessageBox.HasMessageBox());
    }

    [Theory]
    [InlineData("empty tree"), InlineData("holes"), InlineData("planet x"), InlineData("long names"), InlineData("odd numbers")]
    public async Task An_odd_map_ends_in_a_menu_that_can_be_read(string oddity)
    {
        await using var open = await OpenMenu.Start();
        var map = JsonNode.Parse(await open.RealMap())!;
        var (profile, systems) = (map["data"]!["profile"]!, map["data"]!["system_planet"]!.AsArray());
        var groups = systems[0]!["subsystem"]!.AsArray();
        var first = groups.SelectMany(group => group!["planet"]!.AsArray()).First()!;
        var name = "[b]A|" + string.Concat(Enumerable.Repeat("Wilhelmina", 20));
        switch (oddity)
        {
            case "empty tree":
                systems.Clear();
                break;
            case "holes":
                (groups[4], groups[3]!["planet"], systems[1]!["subsystem"]) = (null, new JsonArray([null]), new JsonArray());
                systems.Add(null);
                break;
            case "planet x":
                first["planet_id"] = "x";
                break;
            case "long names":
                (profile["first_name"], systems[0]!["name"], first["name"], first["description"]) = (name, name, name, name);
                profile["grade"] = "K";
                break;
            default:
                (profile["coin"], profile["grade"], systems[1]!["system_id"], first["result_progress"]!["best_stars"]) = ("many", "-2147483648", "x", 99);
                break;
        }
        open.MapFault = _ => new(map.ToJsonString());
        var stage = open.Enter().Seconds(3);
        Assert.Equal((false, oddity != "empty tree"), (open.Menu.loadingPage.Active, open.Picker.IsReady));
        Assert.Equal(oddity == "empty tree", stage.Shows("no games"));
        Assert.InRange(open.Picker.currentStar, 0, 5);
        Assert.Equal([], [.. stage.LayoutFaults(), .. stage.Errors]);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task Practice_shows_the_kept_map_or_for_one_cut_off_the_built_in_one(bool isWhole)
    {
        await using var open = await OpenMenu.Start();
        var map = await open.RealMap();
        open.Stage.Game.Enter();
        SetUserMapToGameCode(open.Demo, isWhole ? map : map[..300]);
        currentPlayerLoginMode = PlayerLoginMode.PRACTISE_MODE;
        Network.Pretend(false);
        open.Enter().GoToPlanet("215");
        Assert.Equal((isWhole ? 2 : 0, true), (open.Picker.selectedPlanetStar, open.Stage.Shows("Practice")));
        Assert.Empty(open.Stage.Errors);
    }

    [Fact]
    public async Task A_game_that_cannot_be_downloaded_ends_in_a_word_and_play_can_be_pressed_again()
    {
        await using var open = await OpenMenu.Start(leftOutGrades: "1");
        var stage = open.Enter();
        stage.WaitForPlay().Seconds(1);
        GameMessageBox.DestroyLastMessageBox();
        Network.Pretend(false);
        for (var press = 1; press <= 2; press++)
        {
            stage.Seconds(1).Tap("play").Until(GameMessageBox.HasMessageBox, "a word").Seconds(1).Tap("Button_OK").Seconds(1).WaitForPlay();
            Assert.Equal((press, false), (PlanetMenu.gamesPlayedConsecutively, GameMessageBox.HasMessageBox()));
        }
    }

    [Fact]
    public async Task Where_no_build_plays_an_earlier_level_a_tap_on_its_star_says_how_to_go_on()
    {
        await using var open = await OpenMenu.Start([PlanetCatalog.Find("215")! with { Id = "9999" }]);
        var map = (await open.RealMap()).Replace("\"best_stars\":0", "\"best_stars\":2");
        open.MapFault = _ => new(map);
        open.Enter().WaitForPlay();
        open.Stage.Tap("level 1").Seconds(0.5f);
        Assert.Equal((3, true), (open.Picker.currentStar, open.Stage.Shows("You have this star already.")));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task Without_a_login_mode_a_stored_code_counts_and_else_the_login_opens(bool hasCode)
    {
        await using var open = await OpenMenu.Start();
        open.Stage.Game.Enter();
        currentPlayerLoginMode = PlayerLoginMode.NONE;
        var stage = open.Enter(hasCode ? open.Demo : "").Seconds(3);
        Assert.Equal(hasCode ? GameSetting.SCENE_OF_PLANET_SELECTION_MENU : GameSetting.SCENE_OF_PLAYER_LOGIN, stage.SceneName);
        Assert.True(!hasCode || open.Picker.IsReady);
    }

    [Fact]
    public async Task A_map_is_kept_under_the_code_that_its_command_gives_and_leaves_a_parents_key_alone()
    {
        await using var open = await OpenMenu.Start();
        var map = (await open.RealMap())[..^1] + ""","cmd":{"name":"replace_student_id","param":{"student_id_from":"old","student_id_to":"new"}}}""";
        open.MapFault = _ => new(map);
        open.Stage.Game.Enter();
        ParentSession.ParentId.Set("key");
        open.Enter("old").WaitForPlay();
        Assert.Equal(("", map, "key"), (StoredSettings.GetText("UserMap_old"), StoredSettings.GetText("UserMap_new"), ParentSession.ParentId.Value));

        var shortcuts = open.Menu.listTableOfContentsShortcut.ToArray();
        open.Menu.GetUserMap();
        open.Stage.Seconds(1).WaitForPlay();
        Assert.Equal(shortcuts, open.Menu.listTableOfContentsShortcut);
    }

    [Fact]
    public async Task Two_thousand_random_taps_and_drags_break_nothing_and_open_no_locked_level()
    {
        // Crowded groups, so that the ring has something to turn.
        await using var open = await OpenMenu.Start([.. PlanetCatalog.All.Select((planet, i) => planet with { Place = PlanetTable.Rows[i / 3 * 9 % 200].Place })]);
        var (dice, stage, launches) = (new Random(1), open.Enter(), 0);
        Vector2 Anywhere() => new(dice.Next(-540, 540), dice.Next(-960, 960));
        for (var move = 0; move < 2000; move++)
        {
            (dice.Next(3) == 0 ? stage.Drag(Anywhere(), Anywhere(), 0.1f) : stage.Tap(Anywhere())).Frames(dice.Next(40));
            if (PlanetMenu.gamesPlayedConsecutively > launches)
            {
                launches = PlanetMenu.gamesPlayedConsecutively;
                var planet = UserMap.currentUserMapResponse!.data!.Planets().Single(each => each.planet_id == $"{PlanetDisplayAndSelect.planetTouchedID}");
                Assert.InRange(PlanetMenu.lastDifficulty, 1, planet.Stars() + 1);
                stage.Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute).Seconds(1);
                Assert.Equal(planet.planet_id, ((PlanetAttribute)Catalog.Scenes[stage.SceneName].Attribute).Id);
            }
            // Pages that cover the menu would swallow most of the moves.
            if (move % 40 == 0 || Finder.First<UserInformationWindow>() is null)
                stage = open.Enter();
        }
        Assert.True(launches > 0);
        Assert.Empty(stage.Errors);
    }
}
