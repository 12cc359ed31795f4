using System.Numerics;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using Tolvik.Stage;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Menus;

public class MenuV4Tests
{
    private const string Scene = "PlanetSelectionMenuV4";

    [Fact]
    public async Task It_shows_the_player_and_keeps_one_group_chosen_but_no_locked_one()
    {
        await using var open = await OpenMenu.Start(PlanetCatalog.Planned);
        var stage = open.Enter(scene: Scene).Seconds(2);
        var menu = stage.Find<PlanetSelectionMenuV4>();
        Assert.Equal(("4", "500"), (menu.totalBestStarLabel.Text, menu.userCoinLabel.Text));
        stage.Tap("grade 1/button").Frames(2).Tap("topic 101/Speed").Tap("topic 102/Mission").Tap("topic 103/Speed").Seconds(0.5f);
        Assert.Equal((GameSetup.GameGrade.ONE, 7, 4), (menu.lastSelectedGrade, menu.selectedSystemNumber, menu.selectedSubsystemNumber));
        Assert.Same(stage.Find("topic 102/Mission/selected"), stage.Find("selected"));
        Assert.True(stage.Find("topic 103/Speed/envelope").Get<Sprite>().CanBeSeen);
        foreach (var grade in "K23456")
            Assert.Equal([], [.. stage.Tap($"grade {grade}/button").Seconds(0.5f).LayoutFaults(), .. stage.Errors]);
        stage.Tap("back").Until(() => stage.SceneName == GameSetting.SCENE_OF_PLANET_SELECTION_MENU).WaitForPlay();
    }

    [Fact]
    public async Task Shortcuts_skip_a_disabled_planet()
    {
        var place = PlanetCatalog.Find("215")!.Place;
        await using var open = await OpenMenu.Start([.. new[] { "215", "218", "221" }.Select(id => PlanetCatalog.Find(id)! with { Place = place })]);
        var map = JsonNode.Parse(await open.RealMap())!;
        map["data"]!["system_planet"]![0]!["subsystem"]![4]!["planet"]![1]!["enable"] = 0;
        open.MapFault = _ => new(map.ToJsonString());
        Assert.Equal(["215|0|4|0", "218|0|4|0", "221|0|4|1"], open.Enter(scene: Scene).Seconds(2).Find<PlanetMenu>().listTableOfContentsShortcut);
    }

    [Fact]
    public async Task Without_a_map_one_message_is_shown_and_the_way_back_stays_open()
    {
        await using var open = await OpenMenu.Start();
        open.MapFault = _ => new("<html>");
        var stage = open.Enter(scene: Scene).Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(2);
        Assert.Equal((Scene, "-"), (stage.SceneName, stage.Find<PlanetSelectionMenuV4>().userCoinLabel.Text));
        stage.Tap("back").Until(() => stage.SceneName == GameSetting.SCENE_OF_PLANET_SELECTION_MENU);
    }

    [Fact]
    public async Task Practice_shows_the_kept_map_without_numbers()
    {
        await using var open = await OpenMenu.Start([.. PlanetCatalog.All.Where(planet => planet.Id == "215")]);
        var map = await open.RealMap();
        open.Stage.Game.Enter();
        SetUserMapToGameCode(open.Demo, map);
        currentPlayerLoginMode = PlayerLoginMode.PRACTISE_MODE;
        Network.Pretend(false);
        var stage = open.Enter(scene: Scene).Seconds(2);
        Assert.Equal(("_", true, true), (stage.Find<PlanetSelectionMenuV4>().userCoinLabel.Text, stage.Shows("Practice"), stage.Shows("Measuring and Data")));
        Assert.Equal((1, 0.35f), (stage.Find("grade 1").Alpha, stage.Find("grade 6").Alpha));
        Assert.True(stage.Tap("reconnect").Seconds(0.5f).Shows("Leave Practice Mode"));
        Assert.False(stage.Key(Key.Escape).Seconds(0.5f).Shows("Leave Practice Mode"));
    }

    [Fact]
    public async Task Practice_coins_are_claimed_here_too()
    {
        await using var open = await OpenMenu.Start();
        open.Enter().WaitForPlay();
        AddPracticeModeGameResultForCurrentPlayer("220", new { result_progress = new { is_passed = 1 } });
        AddCoinsInPractiseModeForCurrentPlayer(50);
        var stage = open.Enter(scene: Scene).Seconds(2);
        var menu = stage.Find<PlanetSelectionMenuV4>();
        menu.useOptimisedOfflineCoinClaimingApi = true;
        stage.Tap("claim").Until(() => stage.Shows("collected 50 coins")).Seconds(1).Tap(menu.panelCollectCoinPopUp.okButton.Object).Seconds(4);
        Assert.Equal(("550", false), (menu.userCoinLabel.Text, menu.claimCoinButton.Object.Active));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task It_clears_away_before_the_hub()
    {
        await using var open = await OpenMenu.Start();
        var stage = open.Enter(scene: Scene).Seconds(2);
        stage.Find<PlanetMenu>().LeaveFor(GameSetting.SCENE_OF_HUB);
        Assert.Equal((false, Scene), (stage.Seconds(0.4f).Shows("Equal or Not"), stage.SceneName));
        Assert.Equal((true, 7), (PlanetSelectionMenuV4.boolIsLeavingScene, PlanetSelectionMenuV4.displayGrade));
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_HUB);
    }

    [Fact]
    public void The_ship_flies_towards_the_finger_stays_in_view_and_glides_to_rest()
    {
        using var stage = new PlayStage().Open("Gallery.ShipFlight");
        var ship = stage.Find("ship");
        stage.Press(new Vector2(-300, -400)).Seconds(30);
        var before = ship.LocalPosition;
        stage.Seconds(1);
        Assert.InRange(Vector3.Distance(ship.LocalPosition - before, new(-180, -240, 0)), 0, 1);
        Assert.InRange(stage.PlaceOf(ship).Length(), 0, 40);
        Assert.Contains(stage.Find("space").Children, thing => thing.MiddleOnStage.Length() < 500);

        before = ship.LocalPosition;
        stage.Release().Seconds(3);
        // From 300 a second at 600 a second per second.
        Assert.InRange(Vector3.Distance(ship.LocalPosition, before), 65, 90);
    }
}
