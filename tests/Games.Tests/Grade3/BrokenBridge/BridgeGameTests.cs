using Tolvik.Engine;
using Tolvik.Games.Grade3.BrokenBridge;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.BrokenBridge;

public class BridgeGameTests
{
    private const string Adaptive = "P249_AL", Plain = "P249";

    private static string Questions => OpenGame.Records(3, new
    {
        answer = "+3", param_1 = "1", param_2 = "4", param_3 = "7", param_4 = "10", param_5 = "13",
        question_object1 = "1", question_object2 = "4", question_object3 = "7", question_object4 = "10", question_object5 = "13",
    });

    [Theory]
    [InlineData(Adaptive, 1, true)]
    [InlineData(Plain, 2, true)]
    [InlineData(Adaptive, 2, false)]
    [InlineData(Plain, 1, false)]
    public async Task The_dropped_step_mends_each_gap_and_only_the_right_one_bears_the_workers(string scene, int level, bool isRight)
    {
        await using var open = await OpenGame.Open(scene, Questions, level: level);
        var (stage, game) = (open.Stage, open.Ask<BridgeGame>());
        var gaps = game.Gaps.Select(gap => game.bridge.planks[gap]).ToArray();
        Assert.All(gaps, plank => Assert.True(plank.IsMissing));
        var piece = game.options.First(option => option.Value == "+3" == isRight);
        var answer = piece.Value;
        var step = Step.Read(answer);
        stage.Put(piece, game.answerSlot);
        stage.Until(() => gaps.All(plank => !plank.IsMissing));
        Assert.Equal(game.Gaps.Select(gap => $"{step.From(1 + 3 * (gap - 1))}"), gaps.Select(plank => plank.number.Text));
        stage.Until(() => game.worker1.figure.IsIn(isRight ? P09_WorkerScript.Walks : P09_WorkerScript.Falls));
        Assert.Equal(level == 2, game.worker2.Object.Active);
        Assert.Equal(!isRight, game.bridge.crosses.Any(cross => cross.Active));
        stage.Seconds(1);
        Assert.All(gaps, plank => Assert.Equal(!isRight, plank.IsMissing));

        Assert.Equal((answer, isRight ? "1" : "0"), open.OnlyAnswer());
        Assert.All(game.options, option => Assert.True(option.Object.Active && option.Slot is null));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    public async Task In_the_plain_build_each_question_says_how_hard_its_bridge_is(int difficulty, int gaps)
    {
        await using var open = await OpenGame.Open(Plain, OpenGame.Records(3, new
        {
            answer = "x2", difficulty, param_1 = "1", param_2 = "2", param_3 = "4", param_4 = "8", param_5 = "16",
        }), level: 7 - difficulty);
        var game = open.Ask<BridgeGame>();
        Assert.Equal(gaps, game.Gaps.Count);
        Assert.All(game.options, option => Assert.StartsWith("x", option.Value));
    }

    [Fact]
    public async Task A_piece_that_misses_the_slot_goes_home_and_hands_nothing_in()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<BridgeGame>();
        IHand hand = open.Stage;
        hand.Drag(game.options[0].Object, game.bridge.Object).Seconds(1);
        Assert.Equal((true, game.options[0].Home), (game.IsOpen, game.options[0].Object.LocalPosition));
    }

    [Fact]
    public async Task The_tutorial_shows_its_pieces_after_the_first_card_and_keeps_its_bridge_until_it_is_right()
    {
        await using var open = await OpenGame.Open(Plain, Questions, level: 5);
        var (stage, game) = (open.Stage, open.Ask<BridgeGame>(withTutorial: true));
        var gap = Assert.Single(game.Gaps);
        Assert.Equal(("2, 4, 6, 8, 10", 4), (game.Asked.Statement([]), game.options.Count(option => option.Object.Active)));
        stage.Put(game.options.First(option => option.Value != "+2"), game.answerSlot);
        stage.Until(() => game.IsOpen && game.TimesAsked == 2);
        Assert.Equal((true, gap, true), (game.IsTutorial, game.Gaps.Single(), game.bridge.planks[gap].IsMissing));
        stage.Until(() => stage.Shows("Drag the correct pattern to the answer slot."), "the last step");
        stage.Put(game.options.First(option => option.Value == "+2"), game.answerSlot);
        open.Ask<BridgeGame>();
        Assert.Equal((false, 0, 2), (game.IsTutorial, game.userAnswerList.Count, game.Gaps.Count));
    }
}
