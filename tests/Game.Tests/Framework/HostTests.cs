using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Tests.Adaptive;
using Tolvik.Stage;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

public sealed class HostTests : IDisposable
{
    private IDisposable? frame;

    private PlayStage Stage { get; set; } = null!;

    private TrialGame Game => Stage.Find<TrialGame>();

    private string Answers => string.Join(' ', Game.userAnswerList.Select(answer => $"{answer.answer}:{answer.correct}"));

    private bool HasEnded => Game.currentGameStatus == GameStatus.GAME_ENDED;

    public void Dispose() => frame?.Dispose();

    private void Play(Action<TrialGame>? set = null, string scene = "Test.Trial", string choice = "no", bool untilOpen = true)
    {
        frame = scene == "Test.Trial.Adaptive" ? new AdaptiveFrame() : new GameFrame();
        Stage = (frame as AdaptiveFrame)?.Stage ?? ((GameFrame)frame).Stage;
        Stage.Open(scene);
        set?.Invoke(Game);
        if (Game.build == GameBuild.Adaptive)
        {
            new Playthrough(Stage).ReachQuestion();
            return;
        }
        Stage.Until(() => Stage.Shows("SHOW ME!"), "the dialog").Seconds(0.5f).Tap(choice);
        if (untilOpen)
            UntilOpen();
    }

    private void UntilOpen() => Stage.Until(() => Game.IsOpen, "a question");

    [Fact]
    public void Hooks_without_a_base_call_keep_music_bonus_and_rounds()
    {
        Play(scene: "Test.Trial.First");
        var bonus = Game.timeBonus;
        Stage.Seconds(2);
        Assert.Equal(bonus - 2, Game.timeBonus, 0.05);
        Assert.True(SoundManager_Tolvik.Instance!.backgroundMusic.IsPlaying);
        Stage.Tap("right");
        UntilOpen();
        Assert.Equal("solved:1", Answers);
    }

    [Fact]
    public void A_game_that_stops_all_its_routines_is_still_held_without_a_connection()
    {
        Play();
        Network.Pretend(false);
        Stage.Seconds(2.5f).Tap("right").Until(() => Finder.First<InGameOfflineMessageBox>() is not null, "the box");
    }

    [Fact]
    public void The_adaptive_engine_asks_again_and_takes_one_answer_for_each_try()
    {
        Play(scene: "Test.Trial.Adaptive");
        var engine = AdaptiveLearningManager.Instance!;
        var missed = Game.Question;
        Stage.Tap("wrong").Until(() => engine.userAnswerDataList.Count == 1, "the record");
        Game.SubmitAnswer();
        new Playthrough(Stage).ReachQuestion();
        Assert.Equal((missed, 1, 1), (Game.Question, Game.Count("again"), Game.Count("outcome")));
    }

    [Fact]
    public void A_question_is_set_up_behind_a_cover_that_has_closed()
    {
        Play(scene: "Test.Trial.Adaptive");
        var cover = Stage.Find<ScreenCover>();
        Stage.Tap("right").Until(() => Game.Count("out") == 1, "the end of the show");
        cover.StartRoutine(cover.ScreenCoverFadeIn());
        Stage.Until(() => Game.Count("in") == 2, "the next question");
        Assert.Equal(1, cover.cover.Alpha);
    }

    [Theory]
    [InlineData("right", 0.5f, "solved:1", 1)]
    [InlineData("right", 2, "solved:1", 1)]
    [InlineData("right", 3.3f, "solved:1", 1)]
    [InlineData("wrong", 7, "unsolved:0", 0)]
    public void An_end_in_the_middle_of_an_answer_keeps_it_once_and_asks_no_more(string tapped, float after, string answers, int right)
    {
        Play(game => game.showsPanel = true);
        Stage.Tap(tapped).Seconds(after);
        Game.EndGame();
        Stage.Until(() => DataManager.lastUserResultData is not null, "the result").Seconds(10);
        Assert.Equal((answers, right, 1, false), (Answers, Game.userCorrectCount, Game.Count("in"), Game.IsOpen));
        Assert.Single(DataManager.lastUserResultData!.GetUserAnswerDataList());
        Assert.False(Game.panelAnswerDisplay!.panel.Active || Game.tapToContinueCorrectAnswer!.Active);
    }

    /// <summary>An adaptive game has none of these points, and its statistics tell how long it has really lasted.</summary>
    [Theory, InlineData("Test.Trial", 20), InlineData("Test.Trial.Adaptive", 0)]
    public void Who_reads_the_right_answer_for_long_loses_no_points_for_time(string scene, float forgiven)
    {
        Play(game => game.showsPanel = true, scene);
        var began = Game.gameStartedTime;
        Stage.Tap("wrong").Until(() => Game.tapToContinueCorrectAnswer!.Active, "the right answer").Seconds(20);
        new Playthrough(Stage).ReachQuestion();
        Assert.InRange(Game.gameStartedTime - began, forgiven, forgiven * 1.5f);
    }

    [Fact]
    public void A_question_that_is_coming_in_at_the_end_never_opens()
    {
        Play();
        Stage.Tap("right").Until(() => Game.Count("in") == 2, "the next question");
        Game.EndGameAfterAnswer();
        Assert.True(HasEnded);
        Stage.Seconds(2);
        Assert.False(Game.IsOpen);
    }

    [Theory]
    [InlineData(TimeUp.Judge, "solved:1", 1, "in outcome out in")]
    [InlineData(TimeUp.Wrong, "late:0", 1, "in time up out in")]
    [InlineData(TimeUp.WrongAndAgain, "late:0", 0, "in time up out again")]
    [InlineData(TimeUp.End, "", 0, "in")]
    public void When_time_is_up_the_game_has_its_way(TimeUp way, string answers, int question, string steps)
    {
        Play(game => (game.timeUp, game.seconds, game.isSolved) = (way, 4, true));
        Stage.Seconds(3.9f);
        Assert.True(Game.IsOpen);
        Stage.Seconds(0.2f);
        Assert.False(Game.IsOpen);
        Stage.Until(() => Game.IsOpen || DataManager.lastUserResultData is not null, "what follows");
        Assert.Equal((answers, question, steps), (Answers, Game.currentQuestionIndex, string.Join(' ', Game.notes.Where(note => note != "gesture"))));
        Assert.Equal((way == TimeUp.End, false), (HasEnded, Game.IsTimeUp));
        Assert.Equal(way == TimeUp.End ? 0 : 4, Game.timer!.remainingTime, 0.05);
        Stage.Seconds(1.1f);
        Assert.Equal(way != TimeUp.End, Game.timer.thisAudioSource!.IsPlaying);
    }

    [Fact]
    public void One_time_for_the_whole_game_lets_a_given_answer_finish()
    {
        Play(game => (game.timeUp, game.seconds, game.hasOneTime, game.timerNeverRests) = (TimeUp.End, 6, true, true));
        Stage.Tap("right");
        UntilOpen();
        Stage.Tap("right").Until(() => Game.timer!.remainingTime <= 0, "the time to run out").Seconds(0.2f);
        Assert.False(HasEnded);
        Stage.Until(() => HasEnded, "the end");
        Assert.Equal(("solved:1 solved:1", 2, 2), (Answers, Game.Count("out"), Game.Count("in")));
    }

    [Fact]
    public void A_question_does_not_come_again_when_the_time_of_the_whole_game_is_gone()
    {
        Play(game => (game.timeUp, game.seconds, game.hasOneTime) = (TimeUp.WrongAndAgain, 2, true));
        Stage.Until(() => HasEnded, "the end");
        Assert.Equal((0, Game.totalQuestions), (Game.Count("again"), Game.userAnswerList.Count));
    }

    [Fact]
    public void A_pause_silences_the_timer_that_rings()
    {
        Play(game => game.seconds = 1);
        Stage.Until(() => Game.IsTimeUp, "the time to run out").Frames(1);
        Assert.True(Game.timer!.thisAudioSource!.IsPlaying);
        Stage.Tap("pause").Seconds(3);
        Assert.False(Game.timer.thisAudioSource.IsPlaying);
    }

    [Theory]
    [InlineData(false, "late:0")]
    [InlineData(true, "")]
    public void The_last_move_of_a_lock_submits_nothing_once_the_time_or_the_game_has_ended(bool ends, string answers)
    {
        Play(game => (game.timeUp, game.seconds, game.timerNeverRests, game.isSolved) = (TimeUp.Wrong, 2, true, true));
        var wasCalled = false;
        Game.Lock(Game.Step("last step"), then: () => wasCalled = true);
        if (ends)
            Game.EndGameAfterAnswer();
        Stage.Seconds(5.5f);
        Assert.Equal((false, answers), (wasCalled, Answers));
    }

    [Fact]
    public void The_timer_rests_in_the_tutorial_in_a_pause_and_behind_a_hint()
    {
        Play(game => game.seconds = 4, choice: "yes");
        AssertTimerRests();
        Game.StartGame();
        UntilOpen();
        Stage.Seconds(1);
        GameClock.Scale = 0;
        AssertTimerRests();
        GameClock.Scale = 1;
        Stage.Find<GameHintAnimation>().OpenHint();
        AssertTimerRests();
        var pause = Stage.Find("pause").Get<Button>();
        Assert.False(pause.Enabled);
        Stage.Tap("close").Until(() => Game.IsTimeUp, "the time to run out");
        Assert.True(pause.Enabled);
    }

    [Fact]
    public void In_an_adaptive_game_the_timer_rests_behind_the_instruction_and_never_ends_the_game()
    {
        Play(game => (game.timeUp, game.seconds) = (TimeUp.End, 4), "Test.Trial.Adaptive");
        var hints = AdaptiveLearningManager.Instance!.hintController;
        hints.OpenInstruction(isLoop: true);
        AssertTimerRests();
        hints.CloseHint();
        Stage.Seconds(6);
        Assert.True(Game is { IsOpen: true, timer.remainingTime: <= 0 });
    }

    [Theory]
    [InlineData("Test.Trial", false)]
    [InlineData("Test.Trial.Adaptive", true)]
    public void Nothing_moves_behind_an_open_instruction(string scene, bool handOutlastsTouch)
    {
        Play(game => game.idleHint!.handOutlastsTouch = handOutlastsTouch, scene);
        var hand = Game.idleHint!.preMotionHandObject!;
        Stage.Until(() => hand.Active, "the hand");
        if (Game.build == GameBuild.Adaptive)
            AdaptiveLearningManager.Instance!.hintController.OpenInstruction(isLoop: true);
        else
            Stage.Find<GameHintAnimation>().OpenHint();
        for (var second = 0; second < 12; second++)
            Assert.False(Stage.Seconds(1) is not null && hand.Active);
        Stage.Tap("close").Seconds(3);
        Assert.False(hand.Active);
        Stage.Until(() => hand.Active, "the hand");
    }

    private void AssertTimerRests()
    {
        Stage.Frames(1);
        var left = Game.timer!.remainingTime;
        Stage.Seconds(3);
        Assert.Equal((left, false, true), (Game.timer.remainingTime, Game.timer.thisAudioSource!.IsPlaying, Game.IsOpen));
    }

    [Fact]
    public void A_lock_holds_controls_timer_and_hands_and_then_gives_them_back()
    {
        Play();
        Stage.Seconds(6);
        var idle = Game.idleHint!.preMotionHandObject!;
        Assert.True(idle.Active);
        Game.Lock(Game.Step("long step", 12));
        var left = Game.timer!.remainingTime;
        Stage.Tap("step").Tap("right").Seconds(11);
        Assert.Equal((0, 0, false), (Game.Count("step"), Game.Count("outcome"), idle.Active));
        Assert.Equal(left, Game.timer.remainingTime, 0.02);
        UntilOpen();
        Stage.Seconds(6);
        Assert.True(idle.Active);
        Game.Lock(Game.Step("last step"), then: Game.TrySubmit);
        Stage.Seconds(TrialGame.StepSeconds + 0.1f);
        Assert.Equal(1, Game.Count("outcome"));
    }

    [Fact]
    public void A_tutorial_that_is_skipped_from_the_middle_leaves_no_card_behind()
    {
        Play(choice: "yes");
        Stage.Tap("wrong").Until(() => Game.retryCard!.Object.Active, "the card");
        Game.SkipTutorial();
        UntilOpen();
        Assert.Equal((false, false, ""), (Game.IsTutorial, Game.retryCard!.Object.Active, Answers));
        Stage.Tap("right").Until(() => Answers == "solved:1", "the record");
    }

    [Fact]
    public void The_tutorial_waits_for_its_cards_and_a_playthrough_taps_them()
    {
        Play(choice: "yes");
        Stage.Tap("wrong").Seconds(20);
        Assert.True(Stage.Shows("Once more.") && !Game.IsOpen);
        Stage.Tap(Game.retryCard!.button.Object);
        UntilOpen();
        Stage.Tap("right").Seconds(20).Tap(Game.closingCards[0].button.Object).Seconds(20);
        Assert.True(Stage.Shows("Mind the clock.") && Game.IsTutorial);
        new Playthrough(Stage) { WithTutorial = true }.Play();
        Assert.Equal((5, 5), (Game.userCorrectCount, Game.userAnswerList.Count));
    }

    [Fact]
    public void Who_asks_to_be_shown_how_to_play_sees_the_hand_at_once_and_soon_after_a_mistake()
    {
        Play(game => (game.closingCards, game.retryCard, game.playerCurrentDifficulty) = ([], null, "3"), choice: "yes");
        var hand = Game.idleHint!.preMotionHandObject!;
        Assert.True(hand.Active);
        Stage.Tap("wrong").Until(() => Game is { IsOpen: true, TimesAsked: 2 }, "the second try");
        Assert.False(hand.Active);
        Stage.Seconds(5.5f);
        Assert.True(hand.Active);
        Stage.Tap("right").Until(() => Game is { IsOpen: true, IsTutorial: false }, "the first question");
        Assert.False(hand.Active);
    }

    [Fact]
    public void The_tutorials_question_opens_after_its_opening_cards_and_no_other_waits_for_them()
    {
        Play(game => (game.openingCards, game.closingCards) = (game.closingCards, []), choice: "yes", untilOpen: false);
        foreach (var card in Game.openingCards)
        {
            Assert.False(Stage.Seconds(5).Find<TrialGame>().IsOpen);
            Stage.Tap(card.button.Object);
        }
        UntilOpen();
        Stage.Tap("right").Until(() => Game is { IsOpen: true, IsTutorial: false }, "the first question");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_developers_switches_count_in_the_development_build_only(bool isDevelopment)
    {
        using var web = new TestWeb(_ => new("", 500));
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["service_root"] = web.Root, ["development"] = isDevelopment ? "true" : "false" });
        stage.Open("Test.Trial.Level4").Until(() => stage.Shows("SHOW ME!"), "the dialog");
        Assert.Equal(isDevelopment ? 4 : 1, stage.Find<TrialGame>().CurrentLevel);
        Assert.Equal(isDevelopment, stage.Open("Test.Trial.Dummy").Frames(2).Find<TrialGame>().useDummyData);
    }

    [Fact]
    public void Q_skips_an_open_question_but_no_answer_that_is_being_shown()
    {
        Play(game => game.Object.Need<DebugMode>());
        Stage.Key(Key.Q);
        Assert.Equal(1, Game.currentQuestionIndex);
        UntilOpen();
        Stage.Tap("right").Key(Key.Q);
        UntilOpen();
        Assert.Equal((2, "solved:1"), (Game.currentQuestionIndex, Answers));
    }

    [Fact]
    public void A_game_may_begin_at_the_second_record()
    {
        Play(game => game.firstRecord = 1);
        var sent = GameJson.Read<JsonResponse<ResponseData<ResponseQuestion>>>(Game.currentGetQuestionJsonString!)!.data!.questions!;
        new Playthrough(Stage).Play();
        Assert.Equal(sent.Skip(1).Take(5).Select(record => record.id), Game.userAnswerList.Select(answer => answer.question_id));
    }

    [Theory]
    [InlineData(true, "solved:1")]
    [InlineData(false, "")]
    public void Progress_and_score_may_come_with_the_feedback(bool first, string duringFeedback)
    {
        Play(game => game.progressFirst = first);
        Stage.Tap("right").Seconds(1.2f);
        Assert.Equal((duringFeedback, first), (Answers, UiManager_Tolvik.Instance!.GetUserScore() == "1000"));
        UntilOpen();
        Assert.Equal("solved:1", Answers);
    }

    [Fact]
    public void The_panel_plays_its_step_before_the_tap()
    {
        Play(game => game.showsPanel = true);
        var tap = Game.tapToContinueCorrectAnswer!;
        Stage.Tap("wrong").Until(() => Game.Count("panel") == 1, "the panel").Seconds(TrialGame.PanelSeconds - 0.1f);
        Assert.False(tap.Active);
        Stage.Seconds(0.2f).Tap(tap).Until(() => Game.Count("in") == 2, "the next question");
    }

    [Theory]
    [InlineData("Test.Trial")]
    [InlineData("Test.Trial.Adaptive")]
    public void A_pause_stops_the_games_tweens_and_its_veil_meets_nothing(string scene)
    {
        Play(scene: scene);
        var (ball, heard) = (Game.ball, Game.ball.Add<ContactLog>());
        var (held, free) = (ball.MoveTo(100, 200, 1), ball.TurnTo(90, 1));
        free.FollowsGameTime = false;
        Stage.Key(Key.Escape).Seconds(2);
        Assert.Equal((0, true, false), (GameClock.Scale, held.Running, free.Running));
        // Another layer would lie in front of the menu.
        Assert.Equal(Stage.Find("pause").Layer, Game.idleHint!.preMotionHandObject!.Layer);
        Assert.NotEqual(ball, Pointer.At(ball.MiddleOnStage)!.Object);
        Assert.Equal(ball, Assert.Single(Physics.At(ball.Position)).Object);
        Assert.Null(Physics.Ray(ball.Position + new System.Numerics.Vector3(0, 0.1f, 0), new(0, 1, 0), 5));
        // The veil is still there when the clock starts again, and the cover is closed between questions.
        GameClock.Scale = 1;
        Stage.Find<ScreenCover>().cover.Object.Show();
        Stage.Seconds(1.1f);
        Assert.Equal((false, 0), (held.Running, heard.Count));
    }

    private sealed class ContactLog : Behaviour, IContacted
    {
        public int Count { get; private set; }

        public void OnContactBegin(Collider own, Collider other) => Count++;

        public void OnContactEnd(Collider own, Collider other) { }
    }
}
