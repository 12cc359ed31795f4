using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.BreakingTens;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class BreakingTensGameTests
{
    private static readonly Vector2 CarPark = new(0, 100);

    /// <summary>A game that asks the same five times.</summary>
    private static Task<OpenGame> Open(string scene, int level, int whole, int taken)
    {
        var record = new { difficulty = level, question_option_1 = whole, question_option_2 = taken, answer = whole - taken };
        return OpenGame.Open(scene, OpenGame.Records(5, record), () =>
        {
            StoredSettings.SetText("playerSelectedDiff", $"{level}");
            // An assigned adaptive game starts at level 1, whatever stars the child has.
            DataManager.isPlayingAssignedGameFromPlaylist = scene.EndsWith("_AL", StringComparison.Ordinal) && level == 1;
        });
    }

    private static PlayStage Tap(PlayStage stage, Component control, int times = 1)
    {
        for (var i = 0; i < times; i++)
            stage.Tap(control.Object).Seconds(0.1f);
        return stage;
    }

    private static (string?, string?) Answer(PlayStage stage, BreakingTensGame game)
    {
        var given = game.userAnswerList.Count;
        stage.Until(() => game.userAnswerList.Count > given, "the answer");
        return (game.userAnswerList[^1].answer, game.userAnswerList[^1].correct);
    }

    /// <summary>Builds the first number, if the game asks for it. GO is tapped while the last lingos are still in the air.</summary>
    private static (string?, string?) HandIn(PlayStage stage, GameManager_P218_2 game, int lingos)
    {
        if (game.Layout.CompleteAt is { } first)
            Tap(stage, game.pipecollider, first / 10 - game.count).Seconds(2.5f);
        foreach (var lingo in game.OnTray.Skip(lingos).ToArray())
            stage.Drag(lingo.Object, game.outputlingocoll.Object);
        return Answer(Tap(Tap(stage, game.pipecollider, lingos - game.count), game.submitcollider), game);
    }

    private static void Park(PlayStage stage, GameManager_P218 game, int cars)
    {
        for (var i = 0; i < cars; i++)
            stage.Drag(stage.PlaceOf(game.Waiting.Last().Object), CarPark).Seconds(0.2f);
    }

    /// <summary>Where the hand next goes down.</summary>
    private static bool IsHandOn(PlayStage stage, BreakingTensGame game, Component control)
    {
        var hand = game.idleHint!.preMotionHandObject!.FindInChildren<ShowingHand>(hiddenToo: true)!;
        if (!hand.Object.ActiveInHierarchy)
            return false;
        stage.Until(() => !hand.IsPressing).Until(() => hand.IsPressing);
        return Vector2.Distance(stage.PlaceOf(hand.fingertip), stage.PlaceOf(control.Object)) < 1;
    }

    [Theory]
    [InlineData(1, 5, 3, "30", "1", 5, 2)]
    [InlineData(2, 5, 12, "90", "0", 5, 2)]
    [InlineData(3, 5, 2, "20", "1", 5, 2)]
    [InlineData(4, 5, 0, "?", "0", 5, 0)]
    [InlineData(5, 2, 5, "50", "1", 5, 2)]
    [InlineData(5, 2, 3, "30", "0", 3, 2)]
    public async Task Cars_of_50_minus_20_are_judged_when_the_bar_runs_out(int level, int parked, int taps, string answer, string correct, int teamA, int teamB)
    {
        await using var open = await Open("P218", level, 50, 20);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218>());
        Park(stage, game, parked - 1);
        Assert.False(game.donedrag);
        Park(stage, game, 1);
        Tap(stage.Seconds(1), game.increasecollider, taps).Seconds(6);
        Assert.Equal((teamA, teamB), (game.TeamACars.Count(car => car.Object.Active), game.TeamBCars.Count(car => car.Object.Active)));
        Assert.True(game.IsOpen);
        Assert.Equal((answer, correct), Answer(stage, game));
        // Also after a mistake the right sum stands there in the end.
        Assert.Equal(["20", "30", "50"], new[] { game.TeamAlabel, game.TeamBlabel, game.answerlabel }.Select(label => label.Text).Order());
    }

    [Fact]
    public async Task A_car_counts_once_and_only_in_the_car_park()
    {
        await using var open = await Open("P218", 1, 20, 10);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218>());
        var car = game.Waiting.First();
        stage.Drag(car.defaultpos, new(-900, 100)).Seconds(0.3f);
        Assert.Equal(car.defaultpos, stage.PlaceOf(car.Object), (a, b) => Vector2.Distance(a, b) < 1);

        stage.Drag(car.defaultpos, CarPark).Seconds(0.3f).Tap(car.Object).Drag(stage.PlaceOf(car.Object), CarPark).Seconds(5.5f);
        Assert.False(game.donedrag);
        Assert.Equal(game.fixedcarpos[0], stage.PlaceOf(car.Object), (a, b) => Vector2.Distance(a, b) < 1);
        Assert.True(IsHandOn(stage, game, game.Waiting.First()));
    }

    [Fact]
    public async Task The_timer_bar_stands_still_in_a_pause()
    {
        await using var open = await Open("P218", 1, 20, 10);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218>());
        Park(stage, game, 2);
        stage.Tap("pause").Seconds(15).Tap("resume").Seconds(8);
        Assert.True(game.IsOpen);
    }

    /// <summary>Or the sum that is marked as wrong would be right.</summary>
    [Fact]
    public async Task A_tap_that_ends_after_the_time_changes_nothing()
    {
        await using var open = await Open("P218", 1, 20, 10);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218>());
        Park(stage, game, 2);
        stage.Seconds(1).Press(game.increasecollider.Object).Until(() => game.equals.Text == "≠");
        var marked = game.answerlabel.Text;
        stage.Release().Seconds(0.2f);
        Assert.Equal((marked, "≠"), (game.answerlabel.Text, game.equals.Text));
    }

    [Fact]
    public async Task In_the_tutorial_the_bar_waits_for_GO()
    {
        await using var open = await OpenGame.Open("P218");
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218>(withTutorial: true));
        Park(stage, game, 3);
        Tap(Tap(stage.Seconds(12), game.increasecollider, 2).Seconds(12), game.finishcollider);
        stage.Until(() => game.GetCurrentGameStatus() == GameManager_Tolvik.GameStatus.GAME_STARTED, "the game");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public async Task After_a_mistake_in_the_tubes_tutorial_there_is_time_to_read(int level)
    {
        await using var open = await OpenGame.Open("P218_First", level: level);
        var (stage, game) = (open.Stage, open.Ask<BreakingTensManager>(withTutorial: true));
        if (level == 1)
            Tap(Tap(Tap(stage, game.Ball1AddTen), game.Submit1), game.Ball2AddTen);
        Tap(stage, game.Submit2).Until(() => stage.Shows("Oh you’re so close!, Try again")).Seconds(5);
        Assert.True(stage.Shows("Oh you’re so close!, Try again"));
    }

    [Theory]
    [InlineData(4, "- 20 = ?", 5, 3)]
    [InlineData(5, "? - 30 = ", 2, 5)]
    public async Task The_rest_of_50_minus_30_appears_when_the_lingos_make_the_first_number(int level, string rest, int first, int right)
    {
        await using var open = await Open("P218_AL", level, 50, 30);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218_2>());
        while (game.CurrentLevel < level)
        {
            HandIn(stage, game, game.Layout.Expected / 10);
            open.Ask<GameManager_P218_2>();
        }
        Tap(stage, game.pipecollider, first - 1).Seconds(2);
        Assert.False(stage.Shows(Sums.Write(rest)));
        // She taps on until she sees it, and has one more tap on the way.
        while (!stage.Shows(Sums.Write(rest)))
            Tap(stage, game.pipecollider).Seconds(0.3f);
        Tap(stage, game.pipecollider).Seconds(2);
        Assert.Equal(first, game.count);
        Assert.Equal(($"{right}0", "1"), HandIn(stage, game, right));
        Assert.True(stage.Shows(Sums.Write(game.Layout.Equation, $"{right}0")));
    }

    /// <summary>Whatever she has tapped before, a tap on GO hands nothing in that the child wasn't asked for.</summary>
    [Fact]
    public async Task While_the_first_number_is_built_GO_takes_nothing_and_then_it_asks_back()
    {
        var record = new { question_option_1 = 50, question_option_2 = 30, answer = 20 };
        await using var open = await OpenGame.Open("P218_AL", OpenGame.Records(5, record), level: 3);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218_2>());
        var go = stage.PlaceOf(game.submitcollider.Object);
        Tap(stage, game.pipecollider, 2).Seconds(2).Tap(go).Seconds(1.5f).Tap(go).Seconds(1.5f);
        Assert.True(game.TakesMoves);
        Tap(stage, game.pipecollider, 3).Seconds(2).Tap(go);
        Assert.True(game.TakesMoves);
        Assert.Equal(("20", "1"), HandIn(stage, game, 2));
    }

    /// <summary>Also to who taps on long after the first number is whole, and where that number is 0.</summary>
    [Theory]
    [InlineData(3, 20, 5)]
    [InlineData(5, 50, 7)]
    public async Task The_pipe_gives_what_the_task_may_need(int level, int taken, int most)
    {
        var record = new { question_option_1 = 50, question_option_2 = taken, answer = 50 - taken };
        await using var open = await OpenGame.Open("P218_AL", OpenGame.Records(5, record), level: level);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218_2>());
        Tap(Tap(stage.Seconds(1), game.pipecollider, 5).Seconds(4), game.pipecollider, 2).Seconds(2);
        Assert.Equal(most, game.count);
    }

    [Fact]
    public async Task Only_the_monster_takes_lingos_and_the_pipe_has_nine()
    {
        await using var open = await Open("P218_AL", 1, 50, 20);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218_2>());
        Assert.Equal("50", game.countlabel.Text);
        stage.Drag(stage.PlaceOf(game.lingos[0].Object), new(-480, 700)).Seconds(5.5f);
        Assert.Equal("50", game.countlabel.Text);
        Assert.True(IsHandOn(stage, game, game.lingos[0]));
        stage.Drag(game.lingos[0].Object, game.outputlingocoll.Object);
        Assert.Equal("40", game.countlabel.Text);
        // Many a child draws the button to the tray.
        stage.Drag(game.pipecollider.Object, game.countlabel.Object).Seconds(1.5f);
        Assert.Equal("50", game.countlabel.Text);

        Tap(stage, game.pipecollider, 8).Seconds(1.5f);
        Assert.Equal("90", game.countlabel.Text);
        Tap(stage, game.submitcollider).Until(() => stage.Shows("Tap to go on"));
        var panel = game.panelAnswerDisplay!.UI.AllInChildren<Label>().Select(label => label.Text);
        Assert.Equal([Sums.Write("50-20=?", "30"), "30", "10", "10", "10"], panel);
    }

    [Theory]
    [InlineData(2, "50-30=?", "20", "30", 3, "Drag tens to the monster to take them away. Then tap GO!")]
    [InlineData(4, "50-20=?", "30", "20", 2, "Tap +10 for more tens. Drag tens to the monster to take them away.")]
    [InlineData(5, "?-30=20", "50", null, 0, "Tap +10 to put back what was taken. Then tap GO!")]
    public async Task Wish_panel_and_hint_fit_the_question_as_it_was_asked(
        int level, string sum, string answer, string? wish, int eaten, string hint)
    {
        await using var open = await Open("P218_AL", level, 50, 30);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P218_2>());
        while (game.CurrentLevel < level)
        {
            HandIn(stage, game, game.Layout.Expected / 10);
            open.Ask<GameManager_P218_2>();
        }
        Assert.Equal(level, game.CurrentLevel);
        stage.Find<AdaptiveLearningGUI>().ClickToShowHint();
        stage.Until(() => stage.Shows(hint), "the hint");
        open.Ask<GameManager_P218_2>();
        Tap(stage, game.pipecollider, 6).Seconds(2);
        Assert.Equal(wish, game.wish.Active ? game.wishlabel.Text : null);
        Tap(stage, game.submitcollider).Until(() => stage.Shows("Tap to go on"));
        Assert.Equal(Sums.Write(sum, answer), game.showcorrectquestion.Text);
        Assert.Equal(eaten, game.showeatenlingo.Count(lingo => lingo.Active));
    }

    [Theory]
    [InlineData(1, 50, 30, 2, "20=50+30", "1")]
    [InlineData(2, 90, 10, 7, "70=90+10", "0")]
    [InlineData(3, 90, 90, 0, "0=90+90", "1")]
    [InlineData(4, 90, 0, 9, "90=90+0", "1")]
    [InlineData(4, 90, 40, 5, "50=90+40", "1")]
    public async Task Open_tubes_leave_the_difference(int level, int whole, int taken, int cells, string answer, string correct)
    {
        await using var open = await Open("P218_First", level, whole, taken);
        var (stage, game) = (open.Stage, open.Ask<BreakingTensManager>());
        Tap(Tap(stage, game.Ball2AddTen, taken / 10), game.Submit2);
        Tap(Tap(stage, game.Ball1AddTen, whole / 10), game.Submit1).Seconds(2.1f);
        if (level <= 2)
            Tap(Tap(stage, game.FinalTensAdd, cells), game.finalsubmit);
        Assert.Equal($"{cells * 10}", game.FinalLabel.Text);
        Assert.Equal((answer, correct), Answer(stage, game));
        Assert.Equal(((whole - taken) / 10, 0), (game.ball1int, game.ball2int));
        Assert.Equal(((whole - taken) / 10, 0), (game.finalbar1.Count(bar => bar.Active), game.finalbar2.Count(bar => bar.Active)));
    }

    [Fact]
    public async Task Ten_ones_make_a_ten_and_a_stray_one_spoils_the_pair()
    {
        await using var open = await Open("P218_First", 1, 20, 10);
        var (stage, game) = (open.Stage, open.Ask<BreakingTensManager>());
        Tap(Tap(stage, game.Ball1AddOne, 10), game.Ball1AddTen, 2).Seconds(1);
        Assert.Equal((3, 0), (game.ball1int, game.Ball1Ones.Count));
        Tap(Tap(stage, game.Ball1.cells[0]), game.Submit1).Seconds(1);
        Tap(stage, game.Ball1.Last!);
        Assert.Equal(2, game.ball1int);

        Tap(Tap(Tap(stage, game.Ball2AddTen), game.Ball2AddOnes), game.Submit2);
        Assert.Equal(("0=20+10", "0"), Answer(stage, game));
    }

    [Fact]
    public async Task At_level_5_a_full_tube_is_emptied_and_the_given_cells_stay()
    {
        await using var open = await Open("P218_First", 5, 50, 30);
        var (stage, game) = (open.Stage, open.Ask<BreakingTensManager>());
        stage.Seconds(11);
        Assert.True(IsHandOn(stage, game, game.Ball2.Last!));
        Tap(Tap(stage, game.answerball.Last!), game.Ball1.Last!);
        Tap(Tap(stage, game.Ball2MinusTen, 6), game.Submit2);
        Assert.Equal(("20=50+30", "1"), Answer(stage, game));
    }

    [Fact]
    public async Task The_bonus_of_the_tubes_runs_before_the_first_question_too()
    {
        await using var open = await Open("P218_First", 1, 20, 10);
        Assert.InRange(open.Stage.Seconds(10).Find<BreakingTensManager>().timeBonus, 229.5f, 230.5f);
    }

    /// <summary>A child who taps and drags all over the stage can still play the game to its end.</summary>
    [Theory]
    [InlineData("P218", 1)]
    [InlineData("P218", 5)]
    [InlineData("P218_AL", 3)]
    [InlineData("P218_First", 2)]
    [InlineData("P218_First", 3)]
    [InlineData("P218_First", 5)]
    public async Task Wild_fingers_break_nothing(string scene, int level)
    {
        await using var open = await Open(scene, level, 30, 10);
        var (stage, game, dice) = (open.Stage, open.Ask<BreakingTensGame>(), new Random(level));
        Vector2 Anywhere() => new(dice.Next(-540, 540), dice.Next(-960, 600));
        for (var i = 0; i < 20_000 && game.userAnswerList.Count < 3; i++)
            _ = i % 3 == 0 ? stage.Drag(Anywhere(), Anywhere(), 0.05f) : stage.Tap(Anywhere());
        Assert.Equal(3, game.userAnswerList.Count);
        var played = new Playthrough(stage.Until(() => !game.IsOpen).Seconds(0.5f)).Play();
        Assert.True(played.IsStored);
        Assert.Matches("^...r+$", played.Answers);
        Assert.Empty(stage.Errors);
    }
}
