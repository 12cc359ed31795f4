using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.NumberBondEngine;

namespace Tolvik.Games.Tests.NumberBondEngine;

public class BondGameTests
{
    private const string Adaptive = "P47_RidideDiduvur_282_Proto", Plain = "P282";

    private const string TwoAndWhat = """
        {"id":"7","question":"3","question_multiplier_1":"2","question_multiplier_2":"0",
         "question_row_1":"4","question_row_2":"1","answer":"5"}
        """;

    private const string Questions = $"[{TwoAndWhat},{TwoAndWhat}]";

    [Theory]
    [InlineData(Adaptive, 2, 4)]
    [InlineData(Plain, 4, 2)]
    public async Task At_level_1_only_the_plain_build_lets_the_given_number_be_swapped(string scene, int inSlot, int onTray)
    {
        await using var open = await OpenGame.Open(scene, Questions, level: 1);
        var game = open.Ask<BondGame>();
        IHand hand = open.Stage;
        hand.Drag(game.cells[0].Object, game.sockets[0].Object).Seconds(0.5f);
        Assert.Equal((inSlot, onTray), (game.sockets[0].cell.Number, game.cells[0].face.Number));
        Assert.Equal(game.cells[0].home, game.cells[0].Object.LocalPosition);
    }

    [Fact]
    public async Task Go_is_used_up_while_a_slot_is_empty_and_the_sum_that_was_built_is_recorded()
    {
        await using var open = await OpenGame.Open(Plain, Questions, level: 1);
        var game = open.Ask<BondGame>();
        IHand hand = open.Stage.Tap("submit");
        hand.Drag(game.cells[1].Object, game.sockets[1].Object).Seconds(1);
        Assert.True(game.IsOpen);
        open.Stage.Tap("submit").Until(() => game.userAnswerList.Count > 0);
        var answer = game.userAnswerList[0];
        Assert.Equal(("7", "2 + 1 = 3", "1"), (answer.question_id, answer.answer, answer.correct));
        Assert.Equal("1000", UiManager_Tolvik.Instance!.GetUserScore());

        // The cell that was used up is back, and the ship with it.
        hand.Until(() => game.IsOpen, "the next ship");
        Assert.Equal((true, 0), (game.cells[1].Object.Active, game.ship.Object.X));
    }

    [Fact]
    public async Task The_hand_starts_no_engine_for_a_child()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 5);
        var game = open.Ask<BondGame>();
        ((IHand)open.Stage).Drag(game.cells[0].Object, game.sockets[1].Object).Seconds(0.5f);
        Assert.False(open.HandPressesGo());
    }

    [Fact]
    public async Task In_the_tutorial_the_hand_starts_the_engine_once_it_is_mended()
    {
        await using var open = await OpenGame.Open(Plain);
        var game = open.Ask<BondGame>(withTutorial: true);
        IHand hand = open.Stage;
        foreach (var isRight in new[] { false, true })
        {
            hand.Drag(game.cells[isRight ? 1 : 0].Object, game.sockets[1].Object).Seconds(0.5f);
            Assert.Equal((isRight, isRight), (game.Bond.IsRight, open.HandPressesGo()));
        }
    }

    [Fact]
    public async Task Time_stands_still_in_a_drag_and_running_out_is_wrong_whatever_stands()
    {
        await using var open = await OpenGame.Open(Plain, Questions, level: 1);
        var game = open.Ask<BondGame>();
        IHand hand = open.Stage;
        hand.Press(game.cells[1].Object).MoveTo(game.sockets[1].Object).Seconds(70).Release().Seconds(58);
        Assert.True(game is { IsOpen: true, Bond.IsRight: true });
        hand.Until(() => game.userAnswerList.Count > 0, "the time to run out");
        Assert.Equal(("Question was not answered on time.", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task A_mistake_shows_what_the_cells_made_and_then_the_pair_that_fills_the_tube()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 1);
        var game = open.Ask<GameManager_RidideDiduvur_Proto>();
        IHand hand = open.Stage;
        hand.Drag(game.cells[0].Object, game.sockets[1].Object).Seconds(1);
        open.Stage.Tap("submit").Until(() => game.ship.tweenSmokeWrong.Active);
        Assert.Equal((3, 6), Count(game.meter));
        hand.Until(() => game.tapToContinueCorrectAnswer!.Active, "the right pair").Seconds(0.5f);
        Assert.Equal(((3, 3), false), (Count(game.solved.meter), game.readout.Active));
        hand.Seconds(3);
        Assert.Equal(["2", "Plus", "1", "EqualsTo", "3"], Spoken(open).TakeLast(5));

        static (int Holes, int Dots) Count(PowerMeter meter) =>
            (meter.holes.Count(hole => hole.Object.Active), meter.dots.Count(dot => dot.Object.Active));
    }

    [Fact]
    public async Task The_first_ship_is_introduced_and_the_question_and_each_lifted_number_are_said()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 1);
        var game = open.Ask<GameManager_RidideDiduvur_Proto>();
        IHand hand = open.Stage;
        hand.Until(() => !game.isPlayingQuestionAudio, "silence");
        open.Stage.Tap("hear").Until(() => !game.isPlayingQuestionAudio);
        hand.Tap(game.cells[2].Object).Seconds(1).Tap(game.sockets[0].Object).Seconds(1);
        Assert.Equal(
            ["ThisEngineHasBrokenDown", "HowDoWeMake", "3", "HowDoWeMake", "3", "5", "2"],
            Spoken(open).TakeLast(7));
    }

    private static IEnumerable<string> Spoken(OpenGame open) =>
        open.Stage.Game.Heard.Where(name => name.Contains("us_")).Select(name => name.Split('_')[^1]);
}
