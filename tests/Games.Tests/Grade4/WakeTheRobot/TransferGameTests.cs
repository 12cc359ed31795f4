using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade4.WakeTheRobot;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class TransferGameTests
{
    private static Task<OpenGame> Open(string question = "0+3/4+0+2/4", string answer = "5/4") =>
        OpenGame.Open("P298_AL", OpenGame.Records(5, new { question, answer }));

    private static IHand OpenBox(IHand stage, TransferGame game) =>
        Await(stage.Press(game.box.holding.bolt).Seconds(0.6f).Release(), game, ChargeStep.FeedNumbers);

    private static IHand Await(IHand stage, TransferGame game, ChargeStep step) =>
        stage.Until(() => game.IsOpen && game.Step == step, $"{step}");

    private static void Feed(IHand stage, TransferGame game)
    {
        while (game.Step == ChargeStep.FeedNumbers)
            stage.Put(game.machine.cards.Pieces.First(), game.machine.cards.Slots.Single()).Until(() => game.IsOpen, "the next card");
    }

    private static int[] Charges(TransferGame game) =>
        [.. game.batteries.Where(battery => battery.Object.Active).Select(battery => battery.Charge)];

    [Fact]
    public async Task The_box_opens_after_one_long_press()
    {
        await using var open = await Open();
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        for (var i = 0; i < 3; i++)
            stage.Press(game.box.holding.bolt).Seconds(0.3f).Release().Seconds(0.1f);
        Assert.Equal((true, ChargeStep.OpenBox), (game.IsOpen, game.Step));
        OpenBox(stage, game);
    }

    [Fact]
    public async Task Cards_raise_their_batteries_in_any_order_and_go_home_from_anywhere_else()
    {
        await using var open = await Open("1+1/4+0+6/4", "11/4");
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        OpenBox(stage, game);
        var (cards, slot) = (game.machine.cards, game.machine.cards.Slots.Single());
        Assert.Equal(["1", "1/4", "6/4"], cards.Pieces.Select(piece => piece.Value));
        var last = cards.Pieces.Last();
        stage.Swipe(last.Object, new(0, 60)).Seconds(0.5f);
        Assert.Empty(Charges(game));
        stage.Put(last, slot).Seconds(0.1f);
        Assert.True(game.IsOpen, "The next card needn't wait for the batteries.");
        Assert.Equal([4, 2], Charges(game));
        Feed(stage, game);
        Assert.Equal([4, 4, 1, 2], Charges(game));
    }

    [Fact]
    public async Task A_battery_can_be_drawn_onto_another_one_and_keeps_its_size()
    {
        await using var open = await Open("3+2/4+0+3/4", "17/4");
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        Feed(OpenBox(stage, game), game);
        var (whole, first, second) = (game.batteries[0], game.batteries[4], game.batteries[5]);
        stage.Drag(first.Object, whole.Object).Seconds(0.5f);
        Assert.Equal(whole.Object.LocalScale, first.Object.LocalScale);
        Await(stage.Drag(first.Object, second.Object), game, ChargeStep.EnterSum);
        Assert.Equal([4, 4, 4, 1, 4], Charges(game));
    }

    [Fact]
    public async Task Charge_flows_until_one_is_full_or_the_other_empty()
    {
        await using var open = await Open("1+3/4+0+2/4", "9/4");
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        Feed(OpenBox(stage, game), game);
        var (whole, first, second) = (game.batteries[0], game.batteries[4], game.batteries[5]);

        // A full one takes nothing, and both are free again.
        stage.Tap(first.Object).Tap(whole.Object).Seconds(0.5f);
        Assert.Equal([4, 3, 2], Charges(game));

        // An emptied battery is used up. The charge that is left can still be moved.
        stage.Tap(whole.Object).Tap(second.Object);
        Await(stage, game, ChargeStep.MoveCharge);
        Assert.Equal([2, 3, 4], Charges(game));
        stage.Tap(whole.Object).Tap(first.Object);
        Await(stage, game, ChargeStep.EnterSum);
        Assert.Equal([1, 4, 4], Charges(game));

        // The parts are to be counted, not copied.
        Assert.Contains("?", whole.battery.label!.Text);
    }

    [Fact]
    public async Task The_parts_run_over_into_the_whole_and_back()
    {
        await using var open = await Open("0+2/3+0+2/3", "4/3");
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        Feed(OpenBox(stage, game), game);
        stage.Tap(game.batteries[4].Object).Tap(game.batteries[5].Object);
        Await(stage, game, ChargeStep.EnterSum);
        var parts = game.entry.numerator;
        List<string> seen = [game.entry.Written];
        foreach (var button in new[] { parts.less, parts.more, parts.more, parts.more, parts.less, parts.more })
        {
            stage.Tap(button.Object);
            seen.Add(game.entry.Written);
        }
        Assert.Equal(["0 1/3", "0 1/3", "0 2/3", "1 1/3", "1 2/3", "1 1/3", "1 2/3"], seen);
        stage.Tap(parts.less.Object).Tap(game.submit.Object);
        Assert.Equal(("1+1+3", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_plain_build_writes_the_score_as_the_robot_wakes_up()
    {
        await using var open = await OpenGame.Open("P298", OpenGame.Records(5, new { question = "0+1/3+0+1/3", answer = "2/3" }));
        var (stage, game) = ((IHand)open.Stage, open.Ask<TransferGame>());
        Feed(OpenBox(stage, game), game);
        stage.Tap(game.batteries[4].Object).Tap(game.batteries[5].Object);
        Await(stage, game, ChargeStep.EnterSum);
        stage.Tap(game.entry.numerator.more.Object).Tap(game.submit.Object).Seconds(1.5f);
        Assert.Equal((true, "1,000"), (game.robot.light.Active, game.GetUserScoreObject()!.Need<Label>().Text));
        new Playthrough(open.Stage).ReachQuestion();
        Assert.Equal((1, "1,000"), (game.userCorrectCount, game.GetUserScoreObject()!.Need<Label>().Text));
    }
}
