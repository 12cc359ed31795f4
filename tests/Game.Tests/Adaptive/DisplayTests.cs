using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Tests.Adaptive;

public class DisplayTests
{
    [Fact]
    public void A_paused_game_stands_still_and_goes_on()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var menu = frame.Engine.guiController.pauseMenuPanel;
        stage.Tap("pause").Seconds(0.5f);
        var time = GameClock.Time;
        stage.Seconds(2);
        Assert.Equal((time, true), (GameClock.Time, BackButtonScript.isEnablePauseMenu));
        // Closed and at once opened again, the menu must not vanish over a stopped game.
        stage.Key(Key.Escape).Key(Key.Escape).Seconds(1);
        Assert.True(GameClock.Scale == 0 && menu.pauseMenuPanelObject.ActiveInHierarchy);
        // A finger that misses GO ON by its own width ends nothing.
        var goOn = stage.Find("go on");
        foreach (var x in (float[])[-250, 0, 250])
            stage.Tap(goOn.MiddleOnStage + new System.Numerics.Vector2(x, -230)).Seconds(0.2f);
        Assert.True(GameClock.Scale == 0 && menu.pauseMenuPanelObject.ActiveInHierarchy);
        stage.Tap("go on").Seconds(0.5f);
        Assert.True(GameClock.Scale == 1 && !menu.blockerObjectOne.Active && !BackButtonScript.isEnablePauseMenu);
        frame.Answer("r").UntilAsked();

        DataManager.isPlayingAssignedGameFromPlaylist = true;
        stage.Tap("pause").Seconds(0.5f).Tap("menu").Frames(2);
        Assert.True(GameClock.Scale == 1 && DataManager.needToOpenPlaylist);
    }

    [Theory, InlineData("question"), InlineData("verdict"), InlineData("instruction"), InlineData("right answer")]
    public void A_lost_connection_holds_the_game_until_it_is_back_and_the_child_goes_on(string moment)
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        if (moment == "instruction")
            stage.Tap(frame.Engine.guiController.hintButton);
        if (moment == "right answer")
            frame.Answer("w").Stage.Until(() => stage.Shows("Tap to go on"), "the right answer");
        Network.Pretend(false);
        stage.Seconds(2.9f);
        if (moment == "verdict")
            frame.Answer("w");
        // What covers the game is read first.
        if (moment is "instruction" or "right answer")
            stage.Seconds(20).Tap(moment == "instruction" ? "close" : "TapToContinue");
        stage.Until(() => Finder.First<InGameOfflineMessageBox>() is not null, "the box");
        var time = GameClock.Time;
        stage.Seconds(0.5f).Key(Key.Escape).Seconds(20);
        Assert.Equal((time, true), (GameClock.Time, BackButtonScript.isEnablePauseMenu));

        Network.Pretend(true);
        stage.Until(() => Finder.First<InGameOfflineMessageBox>() is null, "the connection").Tap("go on").Seconds(0.5f);
        Assert.Equal((1, false), (GameClock.Scale, stage.Shows("Pause")));
        frame.Answer("r").UntilAsked();
        Assert.True(frame.Engine.currentProgress > 0);
        Assert.Equal(moment is "question" or "instruction" ? 5 : 4, frame.Engine.numberOfLives);
    }

    [Fact]
    public void A_result_is_read_without_a_connection()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().AnswerAll().Stage;
        Network.Pretend(false);
        stage.Seconds(20);
        Assert.Equal((1, null), (GameClock.Scale, Finder.First<InGameOfflineMessageBox>()));
    }

    [Theory, InlineData("menu", 1, "Your new star will be gone."), InlineData("again", 2, "Your new stars will be gone.")]
    public void Who_leaves_with_new_stars_is_asked_first(string wayOut, int stars, string loss)
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        while (frame.Engine.currentNumberOfStars < stars)
            frame.Answer("r").UntilAsked();
        var game = frame.Game;
        // A second tap on the same place stays.
        foreach (var stay in (Action[])[() => stage.Tap("no"), () => stage.Key(Key.Escape), () => stage.Tap(stage.Find(wayOut).MiddleOnStage)])
        {
            stage.Tap("pause").Seconds(0.5f).Tap(wayOut).Seconds(0.5f);
            Assert.True(GameClock.Scale == 0 && stage.Shows(loss));
            Assert.Contains(RunningGame.Current.Heard, clip => clip.EndsWith(stars == 1 ? "StarWillBeGone" : "StarsWillBeGone", StringComparison.Ordinal));
            stay();
            stage.Seconds(0.5f);
            Assert.True(GameClock.Scale == 1 && !stage.Shows(loss) && game.IsOpen);
        }
        stage.Tap("pause").Seconds(0.5f).Tap(wayOut).Seconds(0.5f).Tap("yes").Seconds(0.5f);
        Assert.True(GameClock.Scale == 1 && game.Destroyed);
    }

    [Fact]
    public void The_pause_menu_leads_to_the_feedback_form_which_names_the_question()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var form = frame.Engine.feedbackFormRef;
        stage.Tap("pause").Seconds(0.5f).Tap(frame.Engine.guiController.pauseMenuPanel.feedbackButtonObject).Seconds(1);
        Assert.True(GameClock.Scale == 0 && !stage.Shows("Pause"));
        (form.inputHeader.Value, form.inputBody.Value) = ("Too hard", "For a first level");
        stage.Tap("Send").Until(() => stage.Shows("Thank you"), "thanks").Seconds(1).Tap("Button_OK").Seconds(1);
        var sent = Assert.Single(frame.Web.Calls, call => call.Path.EndsWith("game/feedback", StringComparison.Ordinal));
        Assert.Contains($"\"question_id\":\"{frame.Game.Question.id}\"", sent.Form["question_status_list"]);
        Assert.True(frame.Answer("r").UntilAsked().Engine.currentProgress > 0);
    }

    [Theory, InlineData("Close"), InlineData("Cancel"), InlineData(null)]
    public void The_feedback_form_is_left_by_its_cross_or_the_back_key_and_keeps_what_was_written(string? button)
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var form = frame.Engine.feedbackFormRef;
        stage.Tap("pause").Seconds(0.5f).Tap(frame.Engine.guiController.pauseMenuPanel.feedbackButtonObject).Seconds(1);
        form.inputHeader.Value = "Too hard";
        // A notice goes first, and alone.
        stage.Tap("Send").Seconds(0.5f).Key(Key.Escape).Seconds(1);
        Assert.True(GameClock.Scale == 0 && form.feedbackPageObject.Active && !stage.Shows("Attention!"));
        (button is null ? stage.Key(Key.Escape) : stage.Tap(button)).Seconds(1);
        Assert.Equal((1, false, false, "Too hard"), (GameClock.Scale, form.IsShowing, stage.Shows("Pause"), form.inputHeader.Value));
    }

    [Fact]
    public void The_back_key_does_not_stop_the_game_that_comes_behind_the_curtain()
    {
        using var frame = new AdaptiveFrame();
        var (stage, left) = (frame.Open().Stage, frame.Game);
        stage.Tap("pause").Seconds(0.5f).Tap("again").Key(Key.Escape).Key(Key.Escape);
        Assert.Equal(1, GameClock.Scale);
        stage.Until(() => Finder.First<AddingGame>() is { } next && next != left, "the next game");
        frame.UntilAsked().Stage.Key(Key.Escape).Seconds(0.5f).Tap("go on");
        Assert.Equal(1, GameClock.Scale);
    }

    /// <summary>It opens in game time.</summary>
    [Fact]
    public void The_back_key_does_not_stop_the_circle_behind_which_a_game_begins()
    {
        using var frame = new AdaptiveFrame();
        frame.Stage.Open("Test.Empty");
        SceneTransitionV4.SceneLoad("P9902_AL", SceneTransitionV4.CircleType);
        for (frame.Stage.Frames(3); SceneTransitionV4.IsCovering; frame.Stage.Key(Key.Escape))
            Assert.Equal(1, GameClock.Scale);
        frame.UntilAsked();
    }

    /// <summary>It lies over both, so nobody could close them.</summary>
    [Theory, InlineData(1, false), InlineData(6, true)]
    public void The_right_answer_waits_for_a_menu_or_form_that_was_opened_a_moment_before(int framesBefore, bool opensForm)
    {
        var frames = 0;
        using (var watched = new AdaptiveFrame())
            for (watched.Open().Answer("w"); !watched.Game.panelAnswerDisplay!.panel.Active; frames++)
                watched.Stage.Frames(1);

        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Answer("w").Stage.Frames(frames - framesBefore).Key(Key.Escape).Seconds(0.5f);
        if (opensForm)
            stage.Tap("sheet/feedback").Seconds(1);
        Assert.Equal(0, GameClock.Scale);
        stage.Tap(opensForm ? "Cancel" : "go on").Seconds(1);
        Assert.Equal((1, true), (GameClock.Scale, frame.Game.panelAnswerDisplay!.panel.Active));
        frame.UntilAsked();
    }

    [Theory, InlineData(0.05f), InlineData(0.3f), InlineData(1)]
    public void A_tap_too_many_on_the_way_through_the_sounds_does_nothing(float between)
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var menu = frame.Engine.guiController.pauseMenuPanel;
        stage.Tap("pause").Seconds(0.5f);
        TapTwice("sounds", 60);
        Assert.True(menu.audioSettingPanelObject.Active && AudioSettingManager.IsSoundEffectOn() && AudioSettingManager.IsBackgroundMusicOn());
        TapTwice("save", 0);
        Assert.True(GameClock.Scale == 0 && menu.pauseMenuPanelObject.Active);
        Assert.False(menu.audioSettingPanelObject.Active || frame.Engine.feedbackFormRef.IsShowing);

        void TapTwice(string button, float x)
        {
            var place = stage.Find(button).MiddleOnStage + new System.Numerics.Vector2(x, 60);
            stage.Tap(place).Seconds(between).Tap(place).Seconds(1);
        }
    }

    [Fact]
    public void Nothing_opens_over_an_answer_that_is_being_shown()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var help = frame.Engine.guiController.hintButton.MiddleOnStage;
        frame.Answer("r");
        var asked = frame.Game.TimesAsked;
        while (frame.Game.TimesAsked == asked)
            Assert.False(stage.Tap(help).Shows("How to play"));
        frame.Answer("w").Stage.Until(() => stage.Shows("Tap to go on"), "the right answer").Key(Key.Escape).Seconds(0.5f);
        Assert.Equal(1, GameClock.Scale);
        frame.UntilAsked().Stage.Frames(1).Tap(help).Seconds(0.5f);
        Assert.True(stage.Shows("How to play"));
    }

    [Fact]
    public void The_hearts_are_in_and_the_instruction_begins_within_a_second_and_a_half()
    {
        using var frame = new AdaptiveFrame();
        frame.Stage.Open("P9902_AL").Until(() => !frame.Engine.guiController.loadingScreen.Active, "the questions").Seconds(1.5f);
        Assert.True(frame.Stage.Shows("How to play"));
        Assert.Equal(5, frame.Engine.guiController.healthAnimatorArray.Count(heart => heart.Object.ActiveInHierarchy));
    }

    [Fact]
    public void A_task_without_a_text_is_no_empty_card()
    {
        using var frame = new AdaptiveFrame();
        var card = frame.Open().Stage.Find("task").Get<Sprite>();
        foreach (var (text, alpha) in new[] { ("", 0), ("Count!", 1) })
        {
            card.Object.Find("text")!.Get<Label>().Text = text;
            frame.Stage.Frames(1);
            Assert.Equal(alpha, card.Alpha);
        }
    }

    [Fact]
    public void Pause_is_in_the_same_place_in_every_build()
    {
        System.Numerics.Vector2 place;
        using (var adaptive = new AdaptiveFrame())
            place = adaptive.Open().Stage.Find("pause").MiddleOnStage;
        using var plain = new Framework.GameFrame();
        plain.Open().Play().Stage.Tap(place).Seconds(0.5f);
        Assert.Equal(0, GameClock.Scale);
    }

    [Fact]
    public void A_hint_that_is_only_offered_waits_behind_its_button_until_the_next_question()
    {
        using var frame = new AdaptiveFrame();
        var (stage, display, hints) = (frame.Open().Stage, frame.Engine.guiController, frame.Engine.hintController);
        frame.Engine.isHintAnimationHidden = true;
        var opened = false;
        stage.BeforeFrame = () => opened |= hints.isPlayingHintAnimation;
        frame.Answer("w").UntilAsked();
        Assert.False(opened);
        stage.Tap(display.hintButtonTwo).Seconds(1);
        Assert.True(stage.Shows("Look again!"));
        stage.Until(() => !hints.isPlayingHintAnimation, "the hint to end by itself");
        frame.Answer("r").UntilAsked();
        Assert.False(display.hintButtonTwo.Active);
    }

    /// <summary>Games put their task card right below.</summary>
    [Fact]
    public void The_bar_keeps_to_the_top_and_its_controls_take_a_small_childs_finger()
    {
        using var frame = new AdaptiveFrame();
        var display = frame.Open().Engine.guiController;
        var bar = display.pauseButton.Parent!;
        Assert.All(bar.AllInChildren<Sprite>(), part => Assert.InRange(part.Object.MiddleOnStage.Y, 760 + part.Height / 2, 960 - part.Height / 2));
        Assert.All(frame.Engine.Object.AllInChildren<Button>(hiddenToo: true),
            button => Assert.True(button.Object.Get<BoxCollider>().Size is { X: >= 140, Y: >= 140 }, button.Name));
    }

    [Fact]
    public void The_instruction_repeats_until_it_is_closed()
    {
        using var frame = new AdaptiveFrame();
        var stage = frame.Open().Stage;
        var hints = frame.Engine.hintController;
        stage.Tap("instruction").Seconds(20);
        Assert.True(hints.isPlayingHintAnimation && stage.Shows("How to play"));
        stage.Tap("close").Seconds(0.5f);
        Assert.False(hints.isPlayingHintAnimation || hints.blockerObject!.Active);
    }

    [Fact]
    public void Behind_a_card_the_bar_is_grey_and_then_pause_works_at_once()
    {
        using var frame = new AdaptiveFrame();
        var (stage, display, hints) = (frame.Open().Stage, frame.Engine.guiController, frame.Engine.hintController);
        Assert.Equal((ButtonState.Normal, ButtonState.Normal), Bar());
        stage.Tap("instruction").Seconds(0.5f);
        Assert.Equal((ButtonState.Disabled, ButtonState.Disabled), Bar());
        stage.Tap("close").Until(() => !hints.isPlayingHintAnimation, "the card to close").Tap("pause").Seconds(0.5f);
        Assert.Equal(0, GameClock.Scale);
        stage.Tap("go on").Seconds(0.5f);
        // The panel with the right answer would lie over the menu, from its first moment.
        frame.Answer("w").Stage.Until(() => frame.Game.panelAnswerDisplay!.panel.Active, "the panel").Tap("pause").Frames(1);
        Assert.Equal((1, ButtonState.Disabled), (GameClock.Scale, Bar().Pause));

        (ButtonState Pause, ButtonState Help) Bar() => (display.pauseButton.Get<Button>().State, display.hintButton.Get<Button>().State);
    }

    [Fact]
    public void Decorations_come_and_go_with_their_levels()
    {
        using var frame = new AdaptiveFrame();
        frame.Open();
        var backgrounds = frame.Engine.backgroundController;
        var (three, four) = (backgrounds.backgroundObjectsForLevelThree, backgrounds.backgroundObjectsForLevelFour);
        var shared = three.Intersect(four).Single()!;
        backgrounds.ShowLevelThree();
        frame.Stage.Seconds(2);
        shared.Get<Animator>().Play("Disappear", 0);
        frame.Stage.Seconds(0.5f);
        backgrounds.ShowLevelFour();
        frame.Stage.Seconds(0.2f);
        // What belongs to both levels isn't brought in anew.
        Assert.Equal("Disappear", shared.Get<Animator>().Current.Name);
        Assert.Equal("Disappear", three[0]!.Get<Animator>().Current.Name);
        Assert.Equal("Appear", four[0]!.Get<Animator>().Current.Name);
        Assert.False(backgrounds.backgroundObjectsForLevelFive[0]!.Active);
    }
}
