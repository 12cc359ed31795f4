using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.DiningCar;

namespace Tolvik.Games.Tests.Ungraded;

public class DiningCarTests
{
    private static Task<OpenGame> Open(string portion, int guests, string answer, int level = 1) => OpenGame.Open(
        "P336_AL", OpenGame.Records(7, new { question = portion, questionparameter = $"{guests}", answer }), level: level);

    [Theory]
    [InlineData("3/4", "3", "1/4")]
    [InlineData("3/4", "2", "3/8")]
    [InlineData("2/3", "4", "1/6")]
    [InlineData("2/4", "2", "1/4")]
    [InlineData("4/4", "1", "1/1")]
    public void One_share_is_in_lowest_terms(string portion, string guests, string answer) =>
        Assert.Equal(answer, FoodShare.Read(new() { question = portion, questionparameter = guests, answer = answer }).Answer);

    [Theory]
    [InlineData("3/4", "3", "3/12")]
    [InlineData("3/4", "0", "3/4")]
    [InlineData("3/4", "9", "1/12")]
    [InlineData("5/4", "5", "1/4")]
    [InlineData("0/4", "2", "0/1")]
    [InlineData("1/13", "1", "1/13")]
    [InlineData("1", "2", "1/2")]
    [InlineData("1", null, "1")]
    public void What_the_board_cannot_show_is_refused(string portion, string? guests, string answer) =>
        Assert.Throws<FormatException>(() => FoodShare.Read(new() { question = portion, questionparameter = guests, answer = answer }));

    [Fact]
    public void Made_questions_grow_harder_and_can_be_read()
    {
        const int withoutHelp = 50;
        MakerCheck.GrowsHarder(new FoodQuestions(), (share, level) =>
            share.Portion.Denominator * share.Guests + (level >= GameManager_DedodiduRuzivu.FirstLevelWithButtons ? withoutHelp : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P74_New>("336", (record, _) => FoodShare.Read(record));
    }

    [Fact]
    public async Task Only_a_stroke_down_cuts_however_careful_and_there_is_room_for_eight()
    {
        await using var open = await Open("3/4", 3, "1/4");
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_DedodiduRuzivu>());
        var (area, board) = (game.cuttingArea.Object, game.board);
        foreach (var way in new Vector2[] { new(0, 150), new(160, -150), new(-200, 0), new(0, -CuttingArea.MinimumSwipeDistance + 5) })
            hand.Swipe(area, way);
        hand.Drag(area.MiddleOnStage, area.MiddleOnStage + new Vector2(0, -150), CuttingArea.MaximumSwipeTime + 0.1f);
        hand.Drag(area.MiddleOnStage + new Vector2(0, 300), area.MiddleOnStage, 0.1f);
        Assert.Equal(0, board.Cuts);

        hand.Drag(area.MiddleOnStage, area.MiddleOnStage + new Vector2(0, -150), 2);
        Assert.Equal(1, board.Cuts);
        for (var i = 0; i < FoodBoard.MostCuts; i++)
            hand.Swipe(area, new(20, -150));
        Assert.Equal(FoodBoard.MostCuts, board.Cuts);
        hand.Tap(game.choppingButtonGroup);
        Assert.Equal((0, 0), (board.Cuts, board.lines.Count(line => line.Object.Active)));
    }

    [Theory]
    [InlineData(3, 0, "The portion of food(3/4) is divided by 4.\n", "0")]
    [InlineData(1, 0, "The portion of food(3/4) is divided by 2.\n", "0")]
    [InlineData(2, 1, "The portion of food(3/4) is divided by 3.\nEach person gets 1/4.\n", "1")]
    [InlineData(2, 2, "The portion of food(3/4) is divided by 3.\nEach person gets 2/4.\n", "0")]
    [InlineData(2, 0, "The portion of food(3/4) is divided by 3.\nEach person gets 0/4.\n", "0")]
    public async Task Both_stages_must_be_right(int cuts, int marked, string answer, string correct)
    {
        await using var open = await Open("3/4", 3, "1/4");
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_DedodiduRuzivu>());
        for (var i = 0; i < cuts; i++)
            hand.Swipe(game.cuttingArea.Object, new(0, -150));
        hand.Tap(game.submit.Object);
        if (cuts == 2)
        {
            hand.Until(() => game.IsOpen, "the second stage");
            // Over all pieces and back, at last into the margin before the food or onto the piece that counts.
            var (start, piece) = (game.board.start.MiddleOnStage, game.board.PieceLength);
            hand.Press(start).MoveTo(start + new Vector2(2 * piece, 0));
            Assert.Equal(3, game.board.Marked);
            hand.MoveTo(start + new Vector2(marked == 0 ? -40 : (marked - 1) * piece, 0)).Release().Tap(game.submit.Object);
        }
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_first_tap_on_GO_without_an_answer_costs_nothing_in_either_stage()
    {
        await using var open = await Open("3/4", 2, "3/8");
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_DedodiduRuzivu>());
        var go = game.submit.Object.MiddleOnStage;
        hand.Press(go).Release().Seconds(2);
        hand.Swipe(game.cuttingArea.Object, new(0, -150)).Tap(go).Until(() => game.IsOpen, "the second stage");
        hand.Press(go).Release().Seconds(0.5f);
        Assert.True(game.IsOpen);
    }

    [Fact]
    public async Task A_single_guest_gets_the_portion_uncut()
    {
        await using var open = await Open("3/4", 1, "3/4");
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_DedodiduRuzivu>());
        hand.Seconds(0.1f);
        Assert.Equal(GoState.Ready, game.submit.State);
        hand.Tap(game.submit.Object).Until(() => game.IsOpen, "the second stage");
        hand.Tap(game.board.start).Tap(game.submit.Object);
        Assert.Equal(("The portion of food(3/4) is divided by 1.\nEach person gets 3/4.\n", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task From_level_4_on_the_fraction_is_set_in_lowest_terms()
    {
        await using var open = await Open("1/2", 2, "1/4", level: 4);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_DedodiduRuzivu>());
        hand.Swipe(game.cuttingArea.Object, new(0, -150)).Tap(game.submit.Object).Until(() => game.IsOpen, "the second stage");
        Assert.Equal(("0/0", 1), (game.fraction.Written, game.board.Marked));

        var (numerator, denominator) = (game.fraction.numerator, game.fraction.denominator);
        hand.Step(numerator, 3).Step(denominator, 2);
        Assert.Equal("3/2", game.fraction.Written);
        hand.Tap(denominator.less.Object);
        Assert.Equal("1/1", game.fraction.Written);

        hand.Step(numerator, 2).Step(denominator, 8).Tap(game.submit.Object);
        hand.Until(() => game.servedSum.Text == Sums.Write("2/8=1/4"), "the same share in lowest terms");
        Assert.Equal(("The portion of food(1/2) is divided by 2.\nEach person gets 2/8.\n", "0"), open.OnlyAnswer());
    }
}
