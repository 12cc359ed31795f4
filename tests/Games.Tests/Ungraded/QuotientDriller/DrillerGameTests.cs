using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.QuotientDriller;

namespace Tolvik.Games.Tests.QuotientDriller;

public class DrillerGameTests
{
    private const string Scene = "P224_First";

    private static readonly string Questions = OpenGame.Records(7, new
    {
        question = 5041, question_divisor = 6, answer = 840, answer_remainder = 1, difficulty = 5,
    });

    /// <summary>5041 ÷ 6 = 840, remainder 1.</summary>
    [Fact]
    public async Task The_drills_bear_what_is_left_to_divide()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var game = open.Ask<DrillerManager>();
        open.Stage.Tap(game.selector.nought.Object);
        Assert.Equal(["5041", "0241", "0001"], new[] { 8, 4, 0 }.Select(digit =>
        {
            open.Stage.Until(() => game.IsOpen);
            var numbers = string.Concat(game.machine.drillLabels.Select(label => label.Text));
            Enter(open.Stage, game, digit);
            return numbers;
        }));
        open.Stage.Until(() => game.IsOpen);
        Assert.Equal((0, "0840"), (game.selector.Value, string.Concat(game.machine.answerLabels.Select(label => label.Text))));
        Enter(open.Stage, game, 1);
        Assert.Equal(("remainder1", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_third_wrong_digit_loses_the_question_and_so_does_the_first_wrong_remainder()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var game = open.Ask<DrillerManager>();
        Enter(open.Stage, game, 1);
        Enter(open.Stage, game, 2);
        Assert.True(game.IsOpen);
        Enter(open.Stage, game, 0);
        open.Stage.Until(() => game.IsOpen);
        Enter(open.Stage, game, 9);
        Assert.Equal("9 × 6 = 54 too big, 8 × 6 = 48 fits into 50, 5,041 ÷ 6 = 840 R 1", Proof());
        open.Ask<DrillerManager>();
        foreach (var digit in new[] { 0, 8, 4, 0, 2 })
        {
            open.Stage.Until(() => game.IsOpen);
            Enter(open.Stage, game, digit);
        }
        Assert.Equal("1 ÷ 6 = 0 R 1, 1 − 0 = 1 not 2, 5,041 ÷ 6 = 840 R 1", Proof());
        open.Ask<DrillerManager>();
        Assert.Equal([("0", "Hundreds answered wrong9"), ("0", "wrong remainder 2")],
            game.userAnswerList.Select(answer => (answer.correct!, answer.answer!)));

        string Proof()
        {
            open.Stage.Until(() => game.missedStep.Object.Active);
            var lines = $"{game.workingSum.Text}, {game.proofSum.Text} {game.proofWord.Text}, {game.missedLabel.Text}";
            return Regex.Replace(Regex.Replace(lines, @"\[.*?\]", ""), @"\s+", " ");
        }
    }

    [Fact]
    public async Task Who_taps_a_wrong_0_on_and_on_has_made_one_mistake()
    {
        await using var open = await OpenGame.Open(Scene, OpenGame.Records(7,
            new { question = 6664, question_divisor = 2, answer = 3332, answer_remainder = 0 }));
        var game = open.Ask<DrillerManager>();
        open.Stage.TapQuickly(open.Stage.PlaceOf(game.selector.nought.Object), times: 4, apart: 0.8f);
        Assert.True(open.Stage.Shows("Be careful! That was the wrong value!"));
        Enter(open.Stage, game, 3);
        open.Stage.Until(() => game.IsOpen);
        Assert.True(game.selector.nought.Enabled);
    }

    /// <summary>It has just been called wrong, so neither a tap on it nor GO takes it before another one was looked for.</summary>
    [Fact]
    public async Task A_wrong_digit_that_still_stands_there_costs_nothing_more()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var game = open.Ask<DrillerManager>();
        Enter(open.Stage, game, 2);
        IHand hand = open.Stage;
        hand.Tap(game.selector.standing.Object).Seconds(1.2f);
        Assert.Equal(GoState.Quiet, game.submit.State);
        for (var taps = 0; taps < 3; taps++)
            hand.Tap(game.submit.Object).Seconds(1.2f);
        Assert.True(open.Stage.Shows("Be careful! That was the wrong value!"));
        hand.Tap(game.selector.less.Object).Seconds(0.1f);
        Assert.Equal((1, GoState.Ready), (game.selector.Value, game.submit.State));
    }

    /// <summary>3 from the thousands is right for the hundreds too.</summary>
    [Fact]
    public async Task A_digit_that_stands_there_already_is_taken_by_a_tap_on_it()
    {
        await using var open = await OpenGame.Open(Scene, OpenGame.Records(7,
            new { question = 6664, question_divisor = 2, answer = 3332, answer_remainder = 0 }));
        var game = open.Ask<DrillerManager>();
        Enter(open.Stage, game, 3);
        IHand hand = open.Stage;
        hand.Until(() => game.IsOpen).Seconds(0.1f);
        Assert.Equal((3, GoState.Quiet, "?"), (game.selector.Value, game.submit.State, game.selector.InputLabel.Text));
        hand.Tap(game.selector.standing.Object).Seconds(0.1f);
        Assert.Equal((3, GoState.Ready, "3"), (game.selector.Value, game.submit.State, game.selector.InputLabel.Text));
        hand.Tap(game.submit.Object).Until(() => game.stage == 2);
    }

    [Fact]
    public async Task The_question_comes_back_when_a_child_goes_on_after_a_mistake()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var game = open.Ask<DrillerManager>();
        var asked = game.workingSum.Text;
        Enter(open.Stage, game, 1);
        IHand hand = open.Stage;
        hand.Seconds(3);
        Assert.StartsWith(Sums.Write("1x6=6"), game.workingSum.Text);
        hand.Tap(game.selector.less.Object).Seconds(0.1f);
        Assert.Equal(asked, game.workingSum.Text);
    }

    [Fact]
    public async Task The_arrows_go_round_and_pass_over_0_on_the_way_up()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var selector = open.Ask<DrillerManager>().selector;
        string Tap(Button arrow, int times) => string.Concat(Enumerable.Range(0, times).Select(_ =>
        {
            open.Stage.Tap(arrow.Object);
            return selector.Value;
        }));
        Assert.Equal("098", Tap(selector.less, 3));
        Assert.Equal("912", Tap(selector.more, 3));
    }

    /// <summary>However often it is lost, it comes again, and then the game begins with its first question.</summary>
    [Fact]
    public async Task The_tutorial_costs_no_question()
    {
        await using var open = await OpenGame.Open(Scene, Questions);
        var game = open.Ask<DrillerManager>(withTutorial: true);
        for (var mistakes = 0; mistakes < 3 * 6; mistakes++)
        {
            Enter(open.Stage, game, 9 - mistakes % 3);
            open.Ask<DrillerManager>(withTutorial: true);
        }
        Assert.True(game.IsTutorial);
        foreach (var digit in new[] { 0, 8, 4, 0, 1 })
        {
            open.Stage.Until(() => game.IsOpen);
            Assert.Equal((true, digit == 0 ? 1 : 0), (game.noughtFrame.Active, game.noughtFrame.Alpha));
            Enter(open.Stage, game, digit);
        }
        open.Ask<DrillerManager>();
        Assert.Equal((false, 0, 0), (game.IsTutorial, game.currentQuestionIndex, game.userAnswerList.Count));
    }

    private static void Enter(IHand hand, DrillerManager game, int digit)
    {
        while (game.selector.Value != digit)
            hand.Tap((game.selector.Value < digit ? game.selector.more : game.selector.less).Object);
        hand.Tap(game.submit.Object).Seconds(0);
    }
}
