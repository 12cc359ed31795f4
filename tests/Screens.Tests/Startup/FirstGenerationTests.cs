/*
 * Tries out the first generation of startup components one at a time. A test hangs a component on
 * a fresh object under the UI Root of Test.Shore, fills in its fields by hand, then presses or
 * lets time pass and checks the scene, the texts or the fields. The test framework creates the
 * class anew for each test case, so each has its own stage, which Dispose closes.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;
using Tolvik.Screens.Startup.Older.FirstGeneration;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Startup;

public sealed class FirstGenerationTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Shore");

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Looks the root up at each call, because a test may have opened another scene in the
    /// meantime.
    /// </summary>
    private SceneObject Thing(string name = "thing") => new(name, stage.Find("UI Root"));

    /// <summary>
    /// A scene that exists is opened, while the unknown "Test.Atlantis" ends in the planet
    /// selection menu.
    /// </summary>
    [Theory]
    [InlineData("Test.Island", "Test.Island"), InlineData("", "Test.Shore"), InlineData("Test.Atlantis", GameSetting.SCENE_OF_PLANET_SELECTION_MENU)]
    public void A_button_leads_through_the_loading_scene_and_never_ends_there(string asked, string opened)
    {
        stage.Find("go").Add<LoadingTheLevelOnClick>().lvlToLoad = asked;
        Assert.Equal(opened, stage.Tap("go").Seconds(1).SceneName);
    }

    [Fact]
    public void The_tutorial_opens_only_the_first_time()
    {
        foreach (var opened in new[] { "Test.Island", "Test.Shore", "Test.Shore" })
        {
            // Clearing the static field imitates a new start of the program, so only the stored
            // setting can tell that the tutorial has been seen. It goes up by one in each round
            // and ends at 3.
            LoadTut.firstRun = 0;
            var loader = Thing().Add(new LoadTut { tutLevelName = "Test.Island", levelName = "Test.Shore" });
            stage.Frames(1);
            loader.LoadTheTutorial();
            Assert.Equal(opened, stage.Frames(1).SceneName);
        }
        Assert.Equal(3, StoredSettings.GetInt("savedFirstRun"));
    }

    [Fact]
    public void Three_presses_turn_the_pages_and_the_fourth_opens_the_level()
    {
        // The circles differ in size, so each page has a picture of its own. Only the first arrow
        // starts visible, which makes page 0 the starting point.
        var menu = Thing().Add(new TutMenu
        {
            levelName = "Test.Island", Tutpage = Thing().Add<Sprite>().Object,
            tutSprites = [.. Enumerable.Range(1, 4).Select(size => Look.Circle(size))], Arrows = [Thing(), Thing().Hidden(), Thing().Hidden(), Thing().Hidden()],
        });
        for (var page = 1; page <= 3; page++)
        {
            menu.NextOne();
            Assert.Same(menu.tutSprites[page], menu.Tutpage.Get<Sprite>().Picture);
            // Single throws unless exactly one arrow is active, so this also proves that the arrow
            // before was hidden.
            Assert.Same(menu.Arrows[page], menu.Arrows.Single(arrow => arrow.Active));
        }
        menu.NextOne();
        Assert.Equal("Test.Island", stage.Frames(1).SceneName);
    }

    [Fact]
    public void The_first_transition_is_kept_once_and_starts_the_clock_again()
    {
        var first = Make();
        Assert.Same(first, TransitionManager.Instance);
        var second = Make();
        stage.Frames(2);
        first.TransitionOut("Test.Island");
        Assert.Equal(0, GameClock.Scale);
        // The clock's scale is 0 here, yet the transition has to finish: its clip calls
        // TriggerLoadScene at 0.3, and the new scene sets the clock going again.
        stage.Seconds(1);
        // The first manager outlives the change of scene, and the second is gone.
        Assert.Equal(("Test.Island", 1, true, false), (stage.SceneName, GameClock.Scale, first.Exists(), second.Exists()));

        TransitionManager Make()
        {
            var manager = Thing().Add<TransitionManager>();
            manager.animator = manager.Animated().State("TransitionIn", 0.3f).State("TransitionOut", clip => clip.At(0.3f, manager.TriggerLoadScene));
            return manager;
        }
    }

    [Fact]
    public void The_ship_takes_off_at_zero_or_when_it_is_rushed()
    {
        // The timer is never handed this ship, only its label, so the object's name matters.
        var ship = Thing("SpaceShip").Animated();
        // The name is spelled out because plain Timer would clash with System.Threading.Timer.
        var timer = Thing().Add(new Screens.Startup.Older.FirstGeneration.Timer { timerLabel = Thing().Add<Label>() });
        Assert.True(stage.Frames(1).Shows("14"));
        stage.Until(() => ship.IsSet("takeOff"));
        Assert.Equal(("00", 15), (timer.timerLabel.Text, MathF.Round(GameClock.Time)));

        // Lowered by hand, so that the next take-off can only come from rushing the time.
        ship.Set("takeOff", false);
        stage.Seconds(4.5f);
        timer.RushtheTime();
        stage.Frames(1);
        Assert.Equal((true, 10, 15, false), (ship.IsSet("takeOff"), timer.extraTime, timer.myTimer, timer.rush));
    }

    [Fact]
    public void The_info_panel_fades_in_and_stays_when_it_is_asked_for_twice()
    {
        var (info, menu) = (Thing().Add<Panel>().Hidden(), Thing().Add<Panel>());
        var button = Thing().Add(new MenuPanelInfoBtn { onTarget = info.Object, offTarget = menu.Object });
        button.PanelInfoBtn();
        stage.Seconds(0.5f);
        // The second press falls in the middle of the fade. The alpha must stay near one half,
        // neither starting over at 0 nor jumping to 1.
        button.PanelInfoBtn();
        Assert.InRange(info.Alpha, 0.4f, 0.6f);
        stage.Seconds(1);
        // The menu has faded out completely, but its object stays active.
        Assert.Equal((1, 0, true), (info.Alpha, menu.Alpha, menu.Object.Active));
    }

    [Fact]
    public void The_grade_6_build_plays_in_English_as_its_own_player_and_logs_no_code()
    {
        // Another player and another language are set first, so the checks show that Grade6_Init
        // replaces both.
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        GameUtilTolv.SetSelectedLanguageCode("zh-CN");
        Thing().Add<Grade6_Init>();
        stage.Frames(1);
        var code = Installation.Secrets.Grade6GameCode;
        Assert.Equal(("en-us", code), (Localiser.Language, GameSetting.GetGameCode()));
        Assert.DoesNotContain(stage.Game.LogEntries, entry => entry.Text.Contains(code));
    }
}
