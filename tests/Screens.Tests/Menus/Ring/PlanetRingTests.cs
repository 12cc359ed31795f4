using System.Numerics;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Menus.Older.Ring;
using Tolvik.Stage;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Menus.Ring;

public class PlanetRingTests
{
    private const string Scene = "UI_V2";

    private static ObjectRecorder Hub => ObjectRecorder.Current;

    private static SmoothTouchRotation Turning => Hub.planetsRing.Get<SmoothTouchRotation>();

    /// <summary>A planet stands still in front, with its card open.</summary>
    private static bool IsSettled => Hub is { front.fill: not null, planetsRing.ActiveInHierarchy: true } && Turning is { allowRot: true, rotate: false, IsSettling: false };

    private static PlayStage Enter(OpenMenu open, string? code = null, bool knowsMenu = true)
    {
        open.Stage.Game.Enter();
        SetCurrentLoggedInGameCode(code ?? open.Demo);
        StoredSettings.SetText("bool_Tutorial_ToMenu", knowsMenu ? "true" : "");
        return Settle(open.Stage.Open(Scene));
    }

    private static PlayStage Settle(PlayStage stage) => stage.Until(() => Finder.Tagged(Tagger.uImanager) is not null && IsSettled, "a planet in front").Seconds(1);

    private static PlayStage Swipe(PlayStage stage, float way, float seconds) =>
        stage.Drag(new Vector2(-way / 2, 200), new(way / 2, 200), seconds);

    private static string Stars() =>
        string.Concat(Hub.playerAvatar.diffBtn.Select(level => !level.pass ? '-' : level.face.Picture == level.star ? '*' : 'o'));

    [Fact]
    public async Task A_child_flings_the_ring_chooses_a_level_plays_and_finds_topic_angle_and_star_again()
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open, await open.NewChild("Mia", "1"));
        stage.Tap("topic 101 2").Seconds(2);
        var first = Hub.planetID_UI2;
        Swipe(stage, 300, 0.15f);
        Assert.True(Turning.rotate);
        Settle(stage);
        if (Hub.planetID_UI2 == first)
            Settle(Swipe(stage, -100, 0.5f));
        var (planet, angle) = (Hub.planetID_UI2, Hub.planetsRing.LocalAngles.Y);
        Assert.NotEqual(first, planet);
        Assert.Equal("o----", Stars());

        stage.Tap("level 3").Tap("level 1");
        Assert.Equal("1", StoredSettings.GetText("playerSelectedDiff"));
        stage.Tap("play").Until(() => Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute, "a game");
        Assert.Equal((planet, GameBuild.Plain), Catalog.Scenes[stage.SceneName].Attribute is PlanetAttribute game ? (game.Id, game.Build) : default);
        new Playthrough(stage).Play();
        stage.LeaveResult();

        Assert.Equal(Scene, stage.SceneName);
        Settle(stage);
        Assert.Equal((planet, "*o---", "topic 101 2"), (Hub.planetID_UI2, Stars(), Hub.t2Btn!.Object.Name));
        Assert.Equal(angle, Hub.planetsRing.LocalAngles.Y, 1f);
        Assert.True(stage.Find("stars/number").Get<Label>().Text == "1" && stage.Seconds(1).Find("new star").Active);
        Assert.Empty(stage.Errors);
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.Contains(GameSetting.GetGameCode()));
    }

    [Theory]
    [InlineData("topic 101 2"), InlineData("topic 101 3"), InlineData("topic 101 4")]
    public async Task Every_swipe_ends_with_a_planet_in_front(string topic)
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open).Tap(topic).Seconds(2);
        var random = new Random(5);
        for (var i = 0; i < 100; i++)
        {
            var (from, way) = (new Vector2(random.Next(-400, 400), random.Next(-150, 600)), new Vector2(random.Next(-500, 500), random.Next(-300, 300)));
            stage.Drag(from, from + way, random.NextSingle() * 0.6f).Seconds(random.NextSingle() * 2);
            if (i % 10 > 0)
                continue;
            stage.Seconds(5);
            Assert.True(IsSettled, $"swipe {i}: {way} from {from}");
            Assert.Equal(0, Hub.front.fill!.Object.MiddleOnStage.X, 2f);
            Assert.Equal(Hub.planetID_UI2, Hub.front.fill.planetID);
            Assert.Equal(60, Turning.speed * (Turning.speed < 60 ? 2 : 1));
        }
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("<html>"), InlineData("""{"status":"failed"}"""), InlineData("""{"status":"success","data":{"profile":{"first_name":"Somebody"}}}"""), InlineData("never"), InlineData(null)]
    public async Task Without_a_sound_map_the_child_stays_who_it_is_and_nothing_is_stored(string? reply)
    {
        await using var open = await OpenMenu.Start();
        var code = await open.NewChild("Mia", "2");
        Enter(open, code);
        GameSetting.SetPlanetDiff("501", "4");
        var kept = Kept();
        Network.Pretend(reply is not null);
        open.MapFault = _ => new(reply ?? "");
        if (reply == "never")
            WebRequest.AnswerWith(request => request.Address.EndsWith("user-map", StringComparison.Ordinal) ? new(200, "") { Frames = WebAnswer.Never } : null);
        var stage = Enter(open, code);
        Assert.Equal(14, UserMapAPI_SM2.sPlanetResponse!.system_planet!.Count);
        Assert.Equal("Mia", stage.Find("player/name").Get<Label>().Text);
        stage.Tap("find").Seconds(0.5f).Tap("grade K").Seconds(1).Tap("topic 701 6").Seconds(3);
        Settle(Swipe(stage, -150, 0.5f));
        Assert.Equal(kept, Kept());
        Assert.Empty(stage.Errors);

        string Kept() => string.Join(';', PlanetTable.Rows.Select(row => GameSetting.GetPlanetDiff(row.Id))) + GameJson.Write(GameUtilTolv.getPlayerProfile(code))
            + StoredSettings.GetText("AvatarID") + StoredSettings.GetText("Grade");
    }

    [Fact]
    public async Task A_level_counts_for_its_planet_alone_and_so_does_the_fifth_star()
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open).Tap("topic 101 2").Seconds(2);
        var planet = Hub.planetID_UI2;
        GameSetting.SetPlanetDiff(planet, "5");
        GameSetting.SetIsPlayDiff5Once(open.Demo, planet);
        var other = UserMapAPI_SM2.PlanetInfo("101", "2").Chunk(4).Select(info => info[2]).First(id => id != planet);
        GameSetting.SetPlanetDiff(other, "5");
        for (var turns = 0; turns < 6; turns++)
        {
            Settle(Swipe(stage, -150, 0.5f));
            Assert.Equal((Hub.planetID_UI2 == planet ? "*****" : Hub.planetID_UI2 == other ? "****o" : Stars(), "NULL"), (Stars(), StoredSettings.GetText("playerSelectedDiff")));
            stage.Tap("level 1");
            Assert.Equal("1", StoredSettings.GetText("playerSelectedDiff"));
        }
    }

    [Theory]
    [InlineData("level 1"), InlineData("play")]
    public async Task A_ring_that_one_finger_holds_turns_again_once_another_finger_has_changed_the_topic(string held)
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open).Tap("topic 101 2").Seconds(2);
        var hand = new InputState { Fingers = { [1] = stage.PlaceOf(stage.Find(held)) } };
        stage.Game.Frame(hand);
        Assert.False(Turning.Enabled);
        hand.Fingers[2] = stage.PlaceOf(stage.Find("topic 101 3"));
        stage.Game.Frame(hand);
        hand.Fingers.Remove(2);
        stage.Game.Frame(hand);
        hand.Fingers.Clear();
        stage.Game.Frame(hand);
        Settle(stage);
        var planet = Hub.planetID_UI2;
        Settle(Swipe(stage, -150, 0.5f));
        Assert.NotEqual(planet, Hub.planetID_UI2);
    }

    [Fact]
    public async Task A_planet_without_a_game_cannot_be_played()
    {
        await using var open = await OpenMenu.Start();
        var map = JsonNode.Parse(await open.RealMap())!;
        var planets = map["data"]!["system_planet"]![0]!["subsystem"]![1]!["planet"]!.AsArray();
        planets[1]!["planet_id"] = "999";
        open.MapFault = _ => new(map.ToJsonString());
        var stage = Enter(open);
        stage.Tap("find").Seconds(0.5f).Tap("grade K").Seconds(3);
        for (var turns = 0; turns < 4 && Hub.planetID_UI2 != "999"; turns++)
            Settle(Swipe(stage, -150, 0.5f));
        Assert.Equal(("999", false), (Hub.planetID_UI2, Hub.playButton.Enabled));
        Assert.Equal(Scene, stage.Tap("play").Seconds(3).SceneName);
        Settle(Swipe(stage, -150, 0.5f));
        Assert.True(Hub.playButton.Enabled);
    }

    [Fact]
    public async Task PLAY_opens_the_planet_in_front_whatever_else_is_tapped_at_once()
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open);
        var scene = Hub.sceneToLoadStr;
        stage.Tap("play").Tap("topic 101 3").Until(() => stage.SceneName != Scene && stage.SceneName != "TransitionScene", "the game");
        Assert.Equal(scene, stage.SceneName);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task The_tutorial_explains_three_things_once()
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open, knowsMenu: false);
        foreach (var words in (string[])["Pick a topic", "Swipe to turn the planets", "Press PLAY"])
        {
            stage.Tap("highlight").Seconds(0.5f);
            Assert.True(stage.Shows(words));
            // A tap beside it all leads on too.
            stage.Tap(new Vector2(-400, -900)).Seconds(0.5f);
        }
        Assert.False(Finder.Named("tutorial") is not null);
        Settle(stage.Open(Scene));
        Assert.Null(Finder.Named("tutorial"));
    }

    [Fact]
    public async Task Only_a_player_without_an_account_is_asked_to_sign_up_and_is_thanked_once()
    {
        await using var open = await OpenMenu.Start();
        var stage = Enter(open);
        Assert.Null(Finder.Named("sign up"));
        var code = await open.NewChild("Leo", "1");
        open.Enter(code).WaitForPlay();
        Enter(open, code);
        Assert.Equal([], stage.LayoutFaults());
        stage.Tap("sign up").Seconds(1).Tap("Cancel").Seconds(1);
        Assert.True(IsSettled);

        stage.Tap("sign up").Seconds(1);
        foreach (var (field, text) in new[] { ("name", "Ada"), ("email", "ada@example.org"), ("password", "secret-1"), ("confirmation", "secret-1") })
            stage.Tap($"{field}").Seconds(0.4f).Type(text).Seconds(0.4f);
        stage.Tap("adult").Tap("Submit").Until(() => stage.Shows("Thank you!"), "thanks").Seconds(1);
        Assert.True(stage.Shows("Leo"));
        Settle(stage.Tap("go on"));
        Settle(stage.Open(Scene));
        Assert.Equal((false, null), (stage.Shows("Thank you!"), Finder.Named("sign up")));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void The_loading_page_opens_what_was_named_and_else_leads_back_to_the_ring()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        StoredSettings.SetText("SceneToLoad", "Gallery");
        stage.Open("LoadingPageUI2").Seconds(0.9f);
        Assert.Equal("LoadingPageUI2", stage.SceneName);
        Assert.Equal("Gallery", stage.Seconds(0.3f).SceneName);
        StoredSettings.SetText("SceneToLoad", "No such game");
        Assert.Equal(Scene, stage.Open("LoadingPageUI2").Seconds(1.5f).SceneName);
    }
}
