using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.SuitcaseBelt;

namespace Tolvik.Games.Tests.SuitcaseBelt;

public class SuitcaseBeltTests
{
    private static readonly LuggageQuestions Maker = new();

    private static readonly string Questions = OpenGame.Records(7, new
    {
        question_number1 = 34, question_operator = "+", question_number2 = 20, answer = 54, difficulty = 1,
    });

    [Theory]
    [InlineData("34", "+", "20", "54", true)]
    [InlineData("34", "-", "20", "14", true)]
    [InlineData("34", "-", "20", "54", false)]
    [InlineData("34", "x", "2", "68", false)]
    [InlineData("34", "+", "", "34", false)]
    [InlineData("34", "+", "20", "054", false)]
    public void Only_what_is_worked_out_rightly_is_asked(string first, string sign, string second, string answer, bool isAsked)
    {
        var record = new ResponseQuestion_P262
        {
            question_number1 = first, question_operator = sign, question_number2 = second, answer = answer,
        };
        if (isAsked)
            Assert.Equal(answer, $"{LuggageSum.Read(record).Result}");
        else
            Assert.Throws<FormatException>(() => LuggageSum.Read(record));
    }

    [Theory]
    [InlineData(20, 10, true)]
    [InlineData(90, 9, true)]
    [InlineData(2, 1, false)]
    [InlineData(50, 50, true)]
    [InlineData(37, 28, false)]
    [InlineData(98, 45, true)]
    [InlineData(60, 60, true)]
    public void One_suitcase_carries_the_result_and_three_carry_others(int first, int second, bool isPlus)
    {
        var sum = new LuggageSum(first, second, isPlus);
        for (var seed = 0; seed < 200; seed++)
        {
            var pieces = sum.DealPieces(new(seed));
            Assert.Equal(LuggageSum.Pieces, pieces.Distinct().Count());
            Assert.Single(pieces, $"{sum.Result}");
            Assert.All(pieces, piece => Assert.True(piece == $"{sum.Result}" || int.Parse(piece) >= 1 && int.Parse(piece) <= Math.Max(99, sum.Result + 10)));
        }
    }

    /// <summary>Else a child could pick the number that looks most like the others.</summary>
    [Theory]
    [InlineData(30, 7, true)]
    [InlineData(45, 5, false)]
    [InlineData(12, 9, false)]
    [InlineData(58, 36, true)]
    public void Each_digit_stands_on_two_suitcases(int first, int second, bool isPlus)
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var numbers = Array.ConvertAll(new LuggageSum(first, second, isPlus).DealPieces(new(seed)), int.Parse);
            Assert.All(numbers.CountBy(number => number / 10).Concat(numbers.CountBy(number => number % 10)), digit => Assert.Equal(2, digit.Value));
        }
    }

    [Fact]
    public void Each_level_asks_for_more()
    {
        MakerCheck.GrowsHarder(Maker, (sum, level) => sum.First % 10 + sum.Second % 10 + (level > 1 ? 10 : 0) + (sum.CrossesTen ? 9 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P262>("262", (record, _) => LuggageSum.Read(record));
    }

    [Fact]
    public async Task A_suitcase_let_go_beside_the_belt_goes_back_and_one_on_it_is_the_answer()
    {
        await using var open = await OpenGame.Open("P262", Questions);
        var game = open.Ask<GameManager_VovevezAveruze>();
        var piece = game.pieces.First(piece => piece.Value == "54");
        var home = piece.Object.MiddleOnStage;
        IHand hand = open.Stage;
        hand.Drag(home, new(0, -100)).Seconds(0.5f);
        Assert.Equal((true, home), (game.IsOpen, piece.Object.MiddleOnStage));
        hand.Put(piece, game.slot).Until(() => game.labelMachineDisplay.Text == "34 + 20 = 54", "the machine to spell the sum");
        Assert.Equal(("54", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_wrong_suitcase_never_stands_behind_an_equals_sign()
    {
        await using var open = await OpenGame.Open("P262", Questions);
        var game = open.Ask<GameManager_VovevezAveruze>();
        var piece = game.pieces.First(piece => piece.Value != "54");
        ((IHand)open.Stage).Put(piece, game.slot)
            .Until(() => game.labelMachineDisplay.Text.EndsWith($" {piece.Value}"), "the machine to spell the sum");
        Assert.Equal($"34 + 20 ≠ {piece.Value}", game.labelMachineDisplay.Text);
        open.Stage.Until(() => game.labelMachineDisplay.Text == Sums.Write("34+20=?", "54"), "the right answer");
    }

    [Fact]
    public async Task The_example_takes_away_where_the_question_does_also_ahead_of_the_first_one()
    {
        await using var open = await OpenGame.Open("P262_AL", OpenGame.Records(7, new
        {
            question_number1 = 34, question_operator = "-", question_number2 = 20, answer = 14, difficulty = 1,
        }), level: 1);
        open.Stage.Until(() => Finder.Named("right") is not null, "the first card");
        Assert.Equal("20", Finder.Named("right")!.FindInChildren<Label>()!.Text);
        open.Ask<GameManager_VovevezAveruze>();
        open.Stage.Tap(Finder.Named("instruction")!).Seconds(1);
        Assert.Equal("20", Finder.Named("right")!.FindInChildren<Label>()!.Text);
    }

    /// <summary>It is always 20 + 10, and comes again until it is solved.</summary>
    [Fact]
    public async Task The_tutorial_costs_no_question()
    {
        await using var open = await OpenGame.Open("P262", Questions);
        var game = open.Ask<GameManager_VovevezAveruze>(withTutorial: true);
        foreach (var value in new[] { game.pieces.First(piece => piece.Value != "30").Value, "30" })
        {
            Assert.Equal((true, "30"), (game.IsTutorial, game.Question.answer));
            ((IHand)open.Stage).Put(game.pieces.First(piece => piece.Value == value), game.slot);
            open.Ask<GameManager_VovevezAveruze>(withTutorial: true);
        }
        Assert.Equal((false, 0, 0), (game.IsTutorial, game.currentQuestionIndex, game.userAnswerList.Count));
    }
}
