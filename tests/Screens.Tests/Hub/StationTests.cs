/*
 * Plays the station hub through taps, held presses and waits on a started device, then compares
 * the scene with what should have come of them. Each test starts its own device, gets a stage from
 * EnterHub, Enter or by opening a scene, and chains its steps on it. Results are read partly from
 * the stage and partly from static members: bare names such as GetZivoreroObj and isAnimating come
 * from Hub_SceneManager through the static using. Because that state is shared, the order counts:
 * settings, faults and prepared web answers go in before the step that depends on them.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Tests.Hub;

public class StationTests
{
    /// <summary>
    /// Reads the live scene at each access, so keeping the result in a variable gives a snapshot to
    /// compare with later. Both parts are values, and the tuple lets one assertion cover camera and
    /// figure together.
    /// </summary>
    private static (float Camera, Vector3 Feet) Place => (GetCameraObj.X, GetZivoreroObj.LocalPosition);

    /// <summary>
    /// The enum member's own name is used to find the room on the stage, so the two must be spelt
    /// alike. A room counts as the current one when it stands less than 1 from X = 0; a neighbour
    /// scrolled out to the side fails this.
    /// </summary>
    private static bool IsIn(PlayStage stage, HubRoom room) => Math.Abs(stage.PlaceOf(stage.Find($"{room}")).X) < 1;

    [Fact]
    public async Task The_Zivorero_follows_the_finger_as_far_as_the_station_goes()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked();
        // Taken before the tap, to show that one short tap at this spot moves neither camera nor
        // figure.
        var start = Place;
        stage.Tap(new Vector2(60, -700)).Seconds(1);
        Assert.Equal((start, 1f), (Place, GetZivoreroObj.LocalScale.X));

        // Nine seconds of holding is more than the way needs, so the result shows the limits and
        // not the speed. The camera stops at 1380, while the figure walks on to 1780, 400 further.
        stage.Press(new Vector2(530, 700)).Seconds(9).Release().Seconds(1);
        Assert.Equal((1380f, new Vector3(1780, -460, 0)), Place);
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.Contains("first_name", StringComparison.Ordinal));
        Assert.True(zivorero_Animator.IsIn(TolvikMulti_ZivoreroParts.Idle));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task Each_panel_says_its_heading()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked();
        (string Room, string Opens, string Closes)[] panels =
        [
            ("Ship", "mission screen", "close"), ("Noticeboard", "notice screen", "close notice"), ("Noticeboard", "terminal", "close classroom"),
            ("Ship", "daily chests", ""),
        ];
        // One round per panel on the same stage, so the clips pile up in the order of the array. A
        // new entry needs its own pair of words in the expected list below.
        foreach (var (room, opens, closes) in panels)
        {
            stage.TravelTo(Enum.Parse<HubRoom>(room)).Seconds(1).Tap(opens).Unlocked().Seconds(1);
            if (closes != "")
                stage.Tap(closes).Unlocked().Seconds(1);
        }
        // Other sounds are dropped by the filter, and the text after the last underscore is kept,
        // so a clip ending in "us_Game_News" becomes "News".
        var said = stage.Game.Heard.Where(clip => clip.Contains("us_Game_")).Select(clip => clip.Split('_')[^1]);
        // Four rounds give four pairs: "WhereTo" comes before each panel's own word, even before
        // "JoinYourClass", where the room is the same as in the round before.
        Assert.Equal(["WhereTo", "DailyMissions", "WhereTo", "News", "WhereTo", "JoinYourClass", "WhereTo", "DailyReward"], said);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task Doors_and_the_map_lead_to_rooms_and_what_is_locked_stays_shut()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked().WalkTo(HubRoom.Hangar).Tap("door to outside").Seconds(3);
        Assert.True(IsIn(stage, HubRoom.Outside));
        Assert.True(IsIn(stage.Tap("door to inside").Seconds(3), HubRoom.Hangar));

        // Floor "2" is unlocked here so that the map holds both cases: Building2 can be reached
        // while Building1 stays shut. The wait for isApiReady lets the call finish before the map
        // is opened.
        Hub_GetAPI.PostToUnlockFloor("2");
        stage.Until(() => Hub_GetAPI.isApiReady).Tap("map").Unlocked().Tap("to Building1").Seconds(2);
        // A refusal has two signs, and both are checked: the last clip heard ends in "locked", and
        // the Hangar is still the room in view.
        Assert.EndsWith("locked", stage.Game.Heard[^1]);
        Assert.True(IsIn(stage, HubRoom.Hangar));

        // The second tap comes while the first move runs.
        stage.Tap("to Building2").Tap("to Ship").Unlocked();
        // The first tap wins: the tap on the Ship came last, yet the move to Building2 is the one
        // that is carried out.
        Assert.True(IsIn(stage, HubRoom.Building2));
        // The portal opens the map with a delay: 0.3 seconds after the tap its heading must not be
        // there yet, and once the hub is unlocked its buttons can be used.
        stage.WalkTo(HubRoom.Shop).Tap("portal").Seconds(0.3f);
        Assert.False(stage.Shows("Where to?"));
        Assert.True(IsIn(stage.Unlocked().Tap("to Ship").Unlocked(), HubRoom.Ship));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task The_pad_at_the_far_end_takes_only_who_steps_on_it_back_to_the_station()
    {
        await using var device = await OpenMenu.Start();
        // Nine seconds of walking bring the figure to the far end beyond the Shop. The range check
        // that follows shows that arriving there does not yet carry anyone off.
        var stage = device.EnterHub().Unlocked().TravelTo(HubRoom.Shop).Press(new Vector2(400, -660)).Seconds(9).Release().Seconds(1);
        Assert.InRange(Place.Feet.X, 4880, 4980);
        // The pad's place is looked up after the walk, since it shifts on the stage as the camera
        // moves. Only this tap on it leads to Outside.
        Assert.True(IsIn(stage.Tap(stage.PlaceOf(stage.Find("way home"))).Seconds(3), HubRoom.Outside));
    }

    /// <summary>
    /// The sign of x gives the direction: 440 walks right from the Ship to camera 1380, the same
    /// limit as under a held finger, and -440 walks left from the Shop to -4580.
    /// </summary>
    [Theory]
    [InlineData(HubRoom.Ship, 440, 1380), InlineData(HubRoom.Shop, -440, -4580)]
    public async Task Who_walks_by_tapping_comes_to_the_end_and_through_no_door(HubRoom from, float x, float end)
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked().TravelTo(from).Seconds(1);
        // All doors on the way pass under this spot.
        stage.TapQuickly(new Vector2(x, -400), times: 40, apart: 0.4f).Seconds(1);
        // Forty taps 0.4 seconds apart make about 16 seconds of walking. A door opened on the way
        // would have left the camera somewhere other than at the limit, so this one number covers
        // both claims.
        Assert.Equal(end, Place.Camera);
    }

    [Theory]
    [InlineData("", SCENE_OF_PLANET_SELECTION_MENU)]
    [InlineData("hub", "PlanetSelectionMenuV3.2")]
    [InlineData("single-grade", "PlanetSelectionMenuV3.2")]
    public async Task From_the_intro_the_ship_flies_to_the_editions_menu_and_lands_again(string edition, string menu)
    {
        await using var device = await OpenMenu.Start();
        // The settings are copied into a new dictionary so that the others survive and the old
        // options stay unchanged. device.Stage is read only after this step, so the stage belongs
        // to the device with the new edition.
        device.Kill(options => options with { Settings = new Dictionary<string, string>(options.Settings) { ["edition"] = edition } });
        var stage = device.Stage.Open(SappLogin.HubIntro);
        // Two waits in this order: waiting for the hub alone would also pass if the intro had
        // never shown its welcome.
        stage.Until(() => stage.Shows("Welcome to your space station!")).Until(() => stage.SceneName == SCENE_OF_HUB).Unlocked();
        Assert.False(Hub_FastTravel.CameFromPlanets);

        stage.Tap("ship").Until(() => stage.SceneName != SCENE_OF_HUB).Seconds(3);
        Assert.Equal(menu, stage.SceneName);
        stage.Tap("hub").Until(() => stage.SceneName == SCENE_OF_HUB).Seconds(3);
        // The landing is checked before the chain waits for the unlocked hub, because the animator
        // has to be caught in the ShipLands state. The room, the coins and the figure are checked
        // after it.
        Assert.True(Hub_FastTravel._this!.ufo_Animator.IsIn(Hub_FastTravel.ShipLands));
        Assert.True(IsIn(stage.Unlocked(), HubRoom.Ship));
        Assert.True(stage.Shows("500") && GetZivoreroObj.Active);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task Who_taps_on_the_ship_while_it_lands_stays_in_the_station()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked().TravelTo(HubRoom.Ship);
        // The ship's place is kept as a point before the flight, so that the later taps can hit
        // that spot while the ship is still landing.
        var ship = stage.PlaceOf(stage.Find("ship"));
        stage.Tap("ship").Until(() => stage.SceneName != SCENE_OF_HUB, "the menu").Seconds(3);
        stage.Tap("hub").Until(() => stage.SceneName == SCENE_OF_HUB, "the hub");
        // Taps go on through the whole landing until the blocker is gone, with 20 seconds as the
        // limit.
        stage.TapOnAndOn(ship, 0.4f, () => !Hub_FastTravel._this!.animBlocker.Active, "the landing", seconds: 20);
        // Three more taps in the same rhythm must not start a flight, which would bring the
        // blocker back. After a pause of one second a single tap does start it; without that last
        // check a ship that never reacts would pass too.
        Assert.False(stage.TapQuickly(ship, times: 3, apart: 0.4f).Seconds(1).Find<Hub_FastTravel>().animBlocker.Active);
        stage.Tap(ship).Seconds(1);
        Assert.True(Hub_FastTravel._this!.animBlocker.Active);
    }

    [Theory]
    [InlineData(ZivoreroOutfit.Male)]
    [InlineData(ZivoreroOutfit.Female)]
    public async Task The_intros_pilot_wears_the_saved_cut(string cut)
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked();
        // Only the gender differs from the preset, so a difference in the shirt comes from the
        // cut.
        var outfit = ZivoreroOutfit.Presets[1] with { gender = cut };
        Hub_GetAPI.SaveProfile(cut, outfit.arr_CurrentClothes);
        // The save has to be finished before the intro opens, or the pilot could be dressed from
        // the older profile. The expected shirt is looked up in the parts list, so the test holds
        // when parts are renamed.
        var pilot = stage.Until(() => Hub_GetAPI.isApiReady).Open(SCENE_OF_HUB_INTRO).Seconds(1).Find<Hub_Intro>().pilot;
        Assert.Equal(Hub_PartsList.All.PartsOf(outfit).Clothes.shirt!.Name, Avatar.Of(outfit.arr_CurrentClothes, pilot).clothes.parts.shirt.name);
    }

    [Theory]
    [InlineData(SCENE_OF_ANIMATED_LESSON, HubRoom.Cinema)]
    [InlineData(Hub_Multiplayer.Scene, HubRoom.Arena)]
    [InlineData(SCENE_OF_QUIZ_MENU, HubRoom.Ship)]
    public async Task A_child_comes_back_where_the_last_scene_belongs(string scene, HubRoom room)
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked().Open(scene).Seconds(1);
        // The return goes through SceneTransition, as a move within the game, and names only the
        // hub. The room must therefore follow from the scene that was left.
        SceneTransition.Instance.LoadScene(SCENE_OF_HUB);
        Assert.True(IsIn(stage.Until(() => stage.SceneName == SCENE_OF_HUB).Unlocked(), room));
    }

    [Theory]
    [InlineData(SCENE_OF_HUB, "", "")]
    [InlineData(SCENE_OF_HUB, "items/price", """{"status":"failed"}""")]
    [InlineData(SCENE_OF_HUB, "game/spaceship", """{"status":"success","data":{}}""")]
    [InlineData(SCENE_OF_HUB, "guided_tutorial", """{"status":"success","data":[]}""")]
    [InlineData(SCENE_OF_HUB_INTRO, "user-map", "")]
    public async Task A_failed_call_is_told_once_and_the_next_visit_is_whole(string scene, string call, string answer)
    {
        await using var device = await OpenMenu.Start();
        // One function serves both kinds of call and picks them by the end of the path; null means
        // that no fault is set for that path.
        device.MapFault = device.OtherFault = path => path.EndsWith(call, StringComparison.Ordinal) ? new(answer) : null;
        var stage = device.Stage.Open(scene).Seconds(2);
        // Assert.Single demands exactly one message, however many calls went wrong, and hands it
        // over so that its button can be tapped.
        var box = Assert.Single(GameMessageBox.gameMessageBoxList);

        // The faults go before the button is tapped, so the login and the second visit already run
        // with working calls.
        device.MapFault = device.OtherFault = null;
        stage.Tap(box.buttonList[0].Object).Until(() => stage.SceneName == SCENE_OF_PLAYER_LOGIN);
        stage.Open(SCENE_OF_HUB_INTRO).Until(() => stage.SceneName == SCENE_OF_HUB).Unlocked();
        Assert.True(stage.Shows("500"));
    }

    [Theory]
    [InlineData("""{"status":"failed"}""", 0)]
    [InlineData("""{"status":"success","data":{"version":"../../x"}}""", 0)]
    [InlineData("""{"status":"success","data":{"version":"v7"}}""", 2)]
    public async Task The_hub_starts_whatever_becomes_of_the_notice(string answer, int downloads)
    {
        await using var device = await OpenMenu.Start();
        device.OtherFault = path => path.EndsWith("announcement/version", StringComparison.Ordinal) ? new(answer) : null;
        device.Stage.Game.Enter();
        var asked = new List<string>();
        // Set before EnterHub, since entering sends the requests to be counted. Requests for
        // anything but a .jpg get null and are not counted.
        WebRequest.AnswerWith(request =>
        {
            if (!request.Address.EndsWith(".jpg", StringComparison.Ordinal))
                return null;
            asked.Add(request.Address);
            // The pictures are asked for but never arrive, so the hub has to start while both are
            // still pending.
            return new(200, "") { Frames = WebAnswer.Never };
        });
        Assert.True(device.EnterHub().Unlocked().Shows("500"));
        Assert.Equal(downloads, asked.Count);
        // With no downloads there is nothing to look at here, and the count above carries the
        // test. For "v7" both addresses must contain the version and the language folder, while
        // "../../x" must not lead to any request.
        Assert.All(asked, address => Assert.Contains("/hub_announcement/v7/en-us/", address));
    }

    /// <summary>
    /// Coins for missions not yet shown are held back. With 800 coins, one finished mission leaves
    /// 700, so 100 is withheld; two finished and the bonus unshown leave 100, so 700 is withheld.
    /// Once all is shown the label says 800. With 250 coins, less than the 700 to withhold, it
    /// stops at 0 and does not go negative.
    /// </summary>
    [Theory]
    [InlineData(800, 1, "0", 0, "100")]
    [InlineData(800, 0, "0", 0, "700")]
    [InlineData(800, 1, "1", 1, "800")]
    [InlineData(250, 1, "0", 0, "0")]
    public async Task The_labels_hold_back_what_the_missions_have_not_shown(int coins, int secondDone, string shown, int bonusShown, string label)
    {
        await using var device = await OpenMenu.Start();
        device.EnterHub().Unlocked();
        // The profile exists only once the hub has loaded the map, so it is changed after
        // entering. The labels were written by then, which is why SetUpCoinLabels is called by
        // hand below.
        UserMap.currentUserMapResponse!.data!.profile!.daily_missions = [new() { is_completed = 1 }, new() { is_completed = secondDone }];
        StoredSettings.SetText(MissionCoins.ShownKey(1), shown);
        StoredSettings.SetText(MissionCoins.ShownKey(2), shown);
        StoredSettings.SetInt(MissionCoins.BothShownKey, bonusShown);
        Hub_GetAPI.Coins = coins;
        SetUpCoinLabels();
        Assert.All(_this!.list_CoinLabels, each => Assert.Equal(label, each.Text));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task The_coin_button_and_the_switches_are_for_developers(bool isDevelopment)
    {
        await using var device = await OpenMenu.Start(isDevelopment: isDevelopment);
        var stage = device.EnterHub().Unlocked();
        // The switch is turned on in both cases, but it may only work in development: there the
        // ship ends up in the hub again after 8 seconds, otherwise in another scene.
        _this!.loopBackToHub = true;
        Assert.Equal(isDevelopment, _this.button_GetCoins.Active);
        if (isDevelopment)
            Assert.True(stage.Tap("get coins").Unlocked().Shows("100,000"));
        Assert.Equal(isDevelopment, stage.Tap("ship").Seconds(8).SceneName == SCENE_OF_HUB);
    }

    [Fact]
    public async Task The_menus_button_leads_here_and_the_ship_back_to_the_same_planet()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.Enter();
        // Planet "221" is chosen in the menu first, so that the end of the round trip can be told
        // from a menu that merely opens at its usual place.
        stage.GoToPlanet("221");
        stage.Tap("hub").Until(() => stage.SceneName == SCENE_OF_HUB, "the hub").Unlocked();
        stage.Tap("ship").Until(() => stage.SceneName != SCENE_OF_HUB, "the menu").WaitForPlay();
        Assert.Equal((SCENE_OF_PLANET_SELECTION_MENU, "221"), (stage.SceneName, device.Front));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task The_settings_change_the_language_in_place_and_lead_to_the_login()
    {
        await using var device = await OpenMenu.Start();
        var stage = device.EnterHub().Unlocked().Tap("settings").Unlocked();
        foreach (var tab in (string[])["Sound", "Credits", "Change player"])
        {
            Assert.False(stage.Tap(tab).Seconds(0.5f).Shows("Settings"));
            Assert.True(stage.Key(Key.Escape).Seconds(0.5f).Shows("Settings"));
        }

        // Kept to prove with Assert.Same that the change of language redraws the running hub and
        // does not load a new one.
        var hub = _this;
        stage.Tap("Language").Seconds(0.5f).Tap("zh-CN").Until(() => stage.Shows("设置")).Seconds(2);
        Assert.True(stage.Shows("下载成功") && stage.Shows("字体下载完成。"));
        // The message about the finished download is closed first, so that the tap on "Change
        // player" reaches the settings.
        stage.Tap(GameMessageBox.gameMessageBoxList[0].buttonList[0].Object).Seconds(1);
        Assert.Same(hub, _this);
        stage.Tap("Change player").Seconds(0.5f).Tap("Button_2").Until(() => stage.SceneName == SCENE_OF_PLAYER_LOGIN);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_start_in_Chinese_that_passes_the_login_by_still_gets_its_letters()
    {
        await using var device = await OpenMenu.Start();
        device.Stage.Open("Gallery");
        // Chosen before the hub is entered and without a visit to the login, so the hub itself has
        // to see to it that the font is fetched.
        GameUtilTolv.SetSelectedLanguageCode(GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE);
        var fonts = Screens.Startup.FontAssetBundleManager.Instance!;
        // As the splash does without them.
        fonts.WriteWithWhatHasCome(false);
        device.EnterHub().Unlocked().Until(fonts.HasChineseFont, "the letters");
        // The language must still be Chinese once the letters are there; falling back to another
        // one would also give a readable hub.
        Assert.Equal(GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE, Localiser.Language);
        Assert.Empty(device.Stage.Errors);
    }

    [Fact]
    public async Task Random_taps_log_no_error_and_leave_no_lock_held()
    {
        await using var device = await OpenMenu.Start();
        for (var seed = 0; seed < 20; seed++)
        {
            // The seed fixes the taps and, by being even or odd, the starting room. The device is
            // shared by all 20 rounds, so a failing seed may need the rounds before it to show the
            // same failure.
            var (dice, stage) = (new Random(seed), device.EnterHub().Unlocked().TravelTo(seed % 2 == 0 ? HubRoom.Shop : HubRoom.Noticeboard));
            // A tap may lead out of the hub, which ends the round early. Next leaves out its upper
            // bound, so points reach from -540 to 539 and -960 to 959, and a press lasts 1 to 29
            // frames.
            for (var tap = 0; tap < 60 && stage.SceneName == SCENE_OF_HUB; tap++)
                stage.Press(new Vector2(dice.Next(-540, 540), dice.Next(-960, 960))).Frames(dice.Next(1, 30)).Release();
            // A lock still held at the end makes this wait fail, and the message names the seed.
            // Having left the hub counts as a good end too.
            stage.Until(() => stage.SceneName != SCENE_OF_HUB || !isAnimating, $"the lock with seed {seed}");
            Assert.Empty(stage.Errors);
        }
    }
}
