using Tolvik.Engine;
using Tolvik.Games.Grade5.ExplorerDigits;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.ExplorerDigits;

public class ExplorerGameTests
{
    /// <summary>A row of its own for the hundreds of the lower factor: 417 × 3 is 1251.</summary>
    [Fact]
    public async Task The_third_partial_product_counts_too()
    {
        var record = new { question = "417 x 368", answer = "3336/2502" };
        await using var open = await OpenGame.Open("P321_AL", OpenGame.Records(7, record), level: 5);
        var game = open.Ask<GameManager_P321>();
        Assert.True(game.sheet.Cells.Count(cell => !cell.IsRight) > 7); // Of 18
        IHand hand = open.Stage;
        hand.Solve(game.sheet);
        Assert.Equal("1251", game.sheet.Read(4));
        hand.Tap(game.sheet[4, 3].Object).Tap(game.sheet[4, 4].Object);
        Assert.Equal("1521", game.sheet.Read(4));
        hand.Tap(OpenGame.Go);
        Assert.Equal(Sums.Write("417x3!=1521"), game.task.Text);
        open.Ask<GameManager_P321>();
        Assert.Equal("0", game.userAnswerList.Single().correct);
    }

    [Fact]
    public async Task A_held_digit_is_let_go_with_the_answer()
    {
        await using var open = await OpenGame.Open("P321_AL", OpenGame.Records(7, new { question = "20 x 92", answer = "40/180" }));
        var game = open.Ask<GameManager_P321>();
        IHand hand = open.Stage;
        hand.Tap(game.sheet[0, 0].Object);
        Assert.Null(game.sheet.Held);
        hand.Solve(game.sheet).Tap(game.sheet[4, 0].Object);
        Assert.Equal(game.sheet[4, 0], game.sheet.Held);
        hand.Tap(OpenGame.Go);
        Assert.Null(game.sheet.Held);
        open.Ask<GameManager_P321>();
        Assert.Equal("1", game.userAnswerList.Single().correct);
    }

    [Fact]
    public async Task After_a_mistake_the_dials_keep_their_digits_and_the_wrong_ones_are_marked()
    {
        var record = new { difficulty = 4, question_option_1 = 511, question_option_2 = 1, question_option_3 = 5, question_option_4 = 2 };
        await using var open = await OpenGame.Open("P307", OpenGame.Records(7, record), level: 4);
        var game = open.Ask<GameManager_P307>();
        IHand hand = open.Stage;
        hand.Turn(game.dials[0], 5).Turn(game.dials[1], 2).Tap(OpenGame.Go);
        open.Stage.Until(() => game.wrongcross.Object.Active);
        Assert.Equal([(5, false), (2, true), (0, true)], game.dials.Zip(game.crosses, (dial, cross) => (dial.Value, cross.Active)));
        Assert.All(game.sheet.Cells, cell => Assert.True(cell.label.Object.Active));
        open.Ask<GameManager_P307>();
        Assert.Equal(("0", 1), (game.userAnswerList.Single().correct, game.currentQuestionIndex));
        Assert.All(game.dials, dial => Assert.Equal(0, dial.Value));
    }

    [Fact]
    public async Task A_second_try_in_the_tutorial_has_one_hint_and_can_be_won()
    {
        const string explained = "Each symbol", again = "Not quite";
        await using var open = await OpenGame.Open("P307");
        var game = open.Ask<GameManager_P307>(withTutorial: true);
        IHand hand = open.Stage;
        hand.Turn(game.dials[0], 4).Tap(OpenGame.Go);
        open.Stage.Until(() => game.TimesAsked == 2 && game.IsOpen);
        Assert.Equal((false, true), (open.Stage.Shows(explained), open.Stage.Shows(again)));
        hand.Turn(game.dials[0], 3).Tap(OpenGame.Go);
        open.Ask<GameManager_P307>();
        Assert.Equal((false, 0), (game.IsTutorial, game.userAnswerList.Count));
    }
}
