using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.PartsFactory;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.PartsFactory;

public class FactoryGameTests
{
    private const string Five = """
        {"id":"1","question":"What is the total number of parts?","answer":"5",
        "question_param_1":"4","question_param_2":"1","question_param_3":"0"}
        """;

    private const string Fives = $"[{Five},{Five}]";

    /// <summary>Lets the next part go by, with the bin at the other side.</summary>
    private static void Miss(FactoryGame game, IHand hand)
    {
        var (floor, bin, misses) = (game.floor, game.floor.draggableBin.Object, game.floor.partsMissed);
        var part = floor.objectPartsInScene.MinBy(part => (Math.Max(0, part.delayBeforeMoving), part.Object.Y))!;
        hand.Drag(bin.MiddleOnStage, bin.MiddleOnStage with { X = part.spawnPoint.X > 0 ? -500 : 500 })
            .Until(() => floor.partsMissed > misses, "the miss");
        Assert.Equal(floor.draggableBin.restrictPosX, Math.Abs(bin.X));
    }

    [Fact]
    public async Task A_missed_part_comes_again_after_the_others_and_the_chart_counts_them_all()
    {
        await using var open = await OpenGame.Open("P202_AL", Fives);
        var game = open.Ask<FactoryGame>();
        var first = game.floor.objectPartsInScene[0];
        Miss(game, open.Stage);
        while (game.IsCatching)
            FactoryPlayer.CatchNext(game, open.Stage);

        Assert.Same(first, game.floor.objectPartsInContainer[^1]);
        Assert.Equal(["4", "1", "0"], game.floor.chart.labelPartsQuantity.Select(label => label.Text));
        open.Stage.Until(() => game.IsDialling);
        Assert.Equal(Localiser.English(FactoryOrder.AskTotal), game.labelCurrentQuestion.Text);
    }

    [Fact]
    public async Task Two_misses_cost_time_and_lose_the_question_which_posts_no_answer()
    {
        await using var open = await OpenGame.Open("P202_First", Fives, level: 1);
        var game = open.Ask<FactoryGame>();
        Miss(game, open.Stage);
        Miss(game, open.Stage);
        Assert.False(game.IsOpen);
        Assert.Equal(120 - 2 * 2.9f, game.timeBonus, 0.01f);

        new Playthrough(open.Stage).Play();
        Assert.Equal([("5", "1")], game.userAnswerList.Select(answer => (answer.answer, answer.correct)));
    }

    [Fact]
    public async Task In_the_plain_build_a_lost_catch_is_posted_as_an_empty_wrong_answer()
    {
        await using var open = await OpenGame.Open("P202", Fives, level: 1);
        var game = open.Ask<FactoryGame>();
        Miss(game, open.Stage);
        Miss(game, open.Stage);
        open.Stage.Until(() => game.userAnswerList.Count > 0);

        Assert.Equal([("", "0")], game.userAnswerList.Select(answer => (answer.answer, answer.correct)));
        Assert.False(game.machine.spriteQuestionResult.Object.Active);
    }

    /// <summary>In the tutorial the parts come again and again, so nothing else would lead her on.</summary>
    [Fact]
    public async Task The_hand_comes_back_to_a_bin_that_was_left_beside_the_parts()
    {
        await using var open = await OpenGame.Open("P202", Fives, level: 1);
        var game = open.Ask<FactoryGame>(withTutorial: true);
        var place = game.floor.draggableBin.Object.MiddleOnStage;
        open.Stage.Drag(place, place with { X = -500 }).Seconds(0.5f)
            .Until(() => Finder.First<ShowingHand>() is { IsInSight: true }, "the hand");
        Assert.True(game.IsCatching);
    }

    [Fact]
    public async Task The_dial_waits_for_a_slow_pull_but_not_for_a_finger_that_rests_on_the_lever()
    {
        await using var open = await OpenGame.Open("P202_AL", Fives);
        var game = open.Ask<FactoryGame>();
        IHand hand = open.Stage;
        while (game.IsCatching)
            FactoryPlayer.CatchNext(game, hand);
        var (dial, lever) = (game.machine.dial, game.machine.lever);
        hand.Until(() => lever.IsReady).Press(lever.ball);
        var first = dial.Current;
        hand.Until(() => dial.Current != first).Until(() => dial.ShownFor > AnswerDial.SecondsPerAnswer - 0.3f);
        var seen = dial.Current;
        hand.MoveTo(lever.Object.OnStage(new(0, -Lever.Arm)), 1).Release();
        Assert.Equal((false, seen), (game.IsOpen, dial.Current));
    }

    /// <summary>The dial may show a wrong number just then.</summary>
    [Fact]
    public async Task The_hand_pulls_no_lever_for_a_child()
    {
        await using var open = await OpenGame.Open("P202_AL", Fives);
        var game = open.Ask<FactoryGame>();
        while (game.IsCatching)
            FactoryPlayer.CatchNext(game, open.Stage);
        open.Stage.Until(() => game.IsDialling);
        Assert.False(open.HandPressesGo(game.machine.lever.Object));
    }

    [Fact]
    public async Task In_a_pause_parts_stand_still_the_worker_moves_on_and_no_hand_lies_over_the_menu()
    {
        await using var open = await OpenGame.Open("P264_AL", Fives);
        var game = open.Ask<FactoryGame>();
        var (part, worker, hand) = (game.floor.objectPartsInScene[0], game.foreman.figure, game.idleHint!.preMotionHandObject!);
        open.Stage.Until(() => part.Object.Y < 0);
        Assert.True(hand.Active);
        GameClock.Scale = 0;
        var (place, breath) = (part.Object.LocalPosition, worker.NormalizedTime);
        open.Stage.Seconds(2);
        Assert.Equal((place, false), (part.Object.LocalPosition, hand.Active));
        Assert.NotEqual(breath, worker.NormalizedTime);
    }
}
