using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade2.SplitAndAdd;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade2;

public class RecompManagerTests
{
    private static Task<OpenGame> Open(int level) => OpenGame.Open("P201_First", OpenGame.Records(5, new
    {
        difficulty = level, question_option_1 = 34, question_option_2 = 52, question_option_3 = 47, question_option_4 = 19,
    }), level: level);

    private static void Sort(IHand hand, RecompManager game)
    {
        var hall = game.hall;
        for (var i = 0; i < game.Asked.Numbers.Count; i++)
            hand.Tap(hall.robots[i].Object).Put(hall.tensParts[i], hall.TensPortal).Put(hall.onesParts[i], hall.OnesPortal);
    }

    [Fact]
    public async Task A_part_fits_only_its_own_portal_and_the_counters_open_after_the_last()
    {
        await using var open = await Open(level: 1);
        var (stage, game) = (open.Stage, open.Ask<RecompManager>());
        var hall = game.hall;
        stage.Tap(hall.robots[0].Object).Put(hall.tensParts[0], hall.OnesPortal);
        Assert.Equal((true, ""), (hall.tensParts[0].Object.Active, hall.AddOnes.Text));
        // Let go under the pause button, it can be taken again.
        stage.Drag(hall.tensParts[0].Object, Finder.All<Button>().First(button => button.Name == "pause").Object);
        stage.Put(hall.tensParts[0], hall.TensPortal).Put(hall.onesParts[0], hall.OnesPortal);
        Assert.Equal(("30", "4", false), (hall.AddTens.Text, hall.AddOnes.Text, hall.Tens.IsReady));
        stage.Tap(hall.robots[1].Object).Put(hall.tensParts[1], hall.TensPortal).Put(hall.onesParts[1], hall.OnesPortal);
        Assert.True(hall.Tens.IsReady && hall.Ones.IsReady);
    }

    [Fact]
    public async Task A_wrong_count_ends_the_question_half_way()
    {
        await using var open = await Open(level: 1);
        var (stage, game) = (open.Stage, open.Ask<RecompManager>());
        Sort(stage, game);
        stage.Step(game.hall.Tens.stepper, 70).Tap(game.hall.Tens.submit.Object);
        stage.Step(game.hall.Ones.stepper, 6).Tap(game.hall.Ones.submit.Object).Seconds(0.5f);
        Assert.Equal((80, 6), (game.hall.Tens.Value, game.hall.Ones.Value));
        new Playthrough(stage).ReachQuestion();
        var record = Assert.Single(game.userAnswerList);
        Assert.Equal(("70+6", "0", false), (record.answer, record.correct, game.IsSecondStage));
    }

    [Theory]
    [InlineData(3, true, true)]
    [InlineData(4, true, false)]
    [InlineData(5, false, false)]
    public async Task High_levels_hide_the_running_sums(int level, bool showsTens, bool showsOnes)
    {
        await using var open = await Open(level);
        var game = open.Ask<RecompManager>();
        Sort(open.Stage, game);
        Assert.Equal((showsTens, showsOnes), (game.hall.AddTens.Text.Length > 0, game.hall.AddOnes.Text.Length > 0));
    }

    [Fact]
    public async Task Both_totals_make_the_sum()
    {
        await using var open = await Open(level: 3);
        var (stage, game) = (open.Stage, open.Ask<RecompManager>());
        var hall = game.hall;
        Sort(stage, game);
        stage.Step(hall.Tens.stepper, 130).Tap(hall.Tens.submit.Object).Step(hall.Ones.stepper, 22).Tap(hall.Ones.submit.Object);
        stage.Until(() => game.IsSecondStage && game.IsOpen).Tap(hall.go.Object).Seconds(0.5f);
        Assert.True(game.IsOpen);
        stage.Put(hall.secondstageones, hall.FinalPortal).Put(hall.secondstagetens, hall.FinalPortal).Turn(hall.wheels, 152);
        stage.Tap(hall.go.Object).Tap(hall.go.Object);
        Assert.Equal(("152", "1"), open.OnlyAnswer());
    }
}
