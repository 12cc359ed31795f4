using Tolvik.Engine;
using Tolvik.Games.Grade6.IceBlocks;

namespace Tolvik.Games.Tests.Grade6;

public class IceBlocksTests
{
    private static string[] Row(string text) => text.Split(' ');

    [Theory]
    [InlineData("3 + 4 x 2 - 1", 2, 3, "x", "3 + 8 - 1")]
    [InlineData("3 + 4 x 2 - 1", 0, 3, "any", "7 x 2 - 1")]
    [InlineData("2 ( 3 x 4 ) + 5 - 1", 2, 3, "()x", "2 ( 12 ) + 5 - 1")]
    [InlineData("2 ( 3 x 4 ) + 5 - 1", 1, 5, "()x", "2 ( 12 ) + 5 - 1")]
    [InlineData("2 ( 12 ) + 5 - 1", 0, 3, "()xi", "24 + 5 - 1")]
    [InlineData("2 ( 12 ) + 5 - 1", 0, 4, "()xi", "24 + 5 - 1")]
    [InlineData("( 7 ) 2", 1, 3, "()xi", "14")]
    [InlineData("( 7 ) 2", 0, 4, "()xi", "14")]
    [InlineData("( 3 + 4 ) x 2", 1, 3, "()any", "7 x 2")]
    [InlineData("( 3 + 4 ) x 2", 0, 4, "()any", "7 x 2")]
    [InlineData("( 3 + 4 ) x 2", 1, 4, "()any", "7 x 2")]
    [InlineData("( 3 + 4 ) x 2", 0, 5, "()any", "7 x 2")]
    [InlineData("5 x ( 7 - 4 )", 3, 3, "()any", "5 x 3")]
    [InlineData("( 3 + 4 ) 2", 1, 3, "()any", "( 7 ) 2")]
    [InlineData("( 2 + 3 x 4 ) - 5", 3, 4, "()x", "( 2 + 12 ) - 5")]
    [InlineData("4 - 6", 0, 3, "any", "-2")]
    public void An_operation_gives_way_to_its_value(string row, int first, int count, string kind, string next)
    {
        var move = IceMoves.TryEval(Row(row), first, count);
        Assert.Equal((kind, next), (move?.Kind, string.Join(' ', IceMoves.Play(Row(row), move!))));
    }

    [Theory]
    [InlineData("3 + 4 x 2 - 1", 0, 2)]
    [InlineData("3 + 4 x 2 - 1", 1, 3)]
    [InlineData("3 + 4 x 2 - 1", 0, 5)]
    [InlineData("5 x ( 7 - 4 )", 1, 3)]
    [InlineData("5 x ( 7 - 4 )", 0, 4)]
    [InlineData("2 ( 3 + 4 ) - 1", 0, 3)]
    [InlineData("2 ( 3 + 4 ) - 1", 4, 3)]
    public void What_is_no_operation_has_no_value(string row, int first, int count) =>
        Assert.Null(IceMoves.TryEval(Row(row), first, count));

    [Theory]
    [InlineData("10 + 7 x 12 / 7", 1, 4)]
    [InlineData("10 + 7 x 12 / 7", 1, 5)]
    [InlineData("5 + 7 x 12", 1, 4)]
    [InlineData("5 - ( 7 x 12 )", 1, 6)]
    [InlineData("10 + 7 x 12 / 7", 2, 2)]
    [InlineData("10 + 7 x 12 / 7", 3, 2)]
    public void A_stroke_may_be_a_sign_too_long_or_a_number_too_short(string row, int first, int count) =>
        Assert.Equal(84, IceMoves.Meant(Row(row), first, count)?.Result);

    [Theory]
    [InlineData("24 + 5 - 1", "any", 0, true)]
    [InlineData("24 + 5 - 1", "any", 2, false)]
    [InlineData("3 + 4 x 2 - 1", "x", 0, false)]
    [InlineData("8 - 6 / 2", "any", 2, true)]
    [InlineData("8 - 6 / 2", "any", 0, false)]
    [InlineData("12 / 6 / 2", "any", 2, false)]
    [InlineData("( 9 - 4 + 2 ) x 3", "()any", 1, true)]
    [InlineData("( 9 - 4 + 2 ) x 3", "()any", 3, false)]
    [InlineData("( 5 + 4 ) x ( 3 - 1 )", "()any", 7, true)]
    public void An_operation_waits_for_those_that_come_before_it(string row, string kind, int first, bool isNext) =>
        Assert.Equal(isNext, IceMoves.IsNext(Row(row), IceMoves.TryEval(Row(row), first, 3)!, kind));

    [Theory]
    [InlineData("29 - 1", "any", 0, 3, "29 - 1 = 28")]
    [InlineData("3 + 4 x 2 - 1", "x", 2, 3, "4 x 2 = 8")]
    [InlineData("1 + 2 ( 12 ) + 5", "()xi", 2, 4, "2 (12) = 24")]
    [InlineData("( 7 ) 2 + 5", "()xi", 0, 4, "(7) 2 = 14")]
    [InlineData("2 ( 3 + 4 ) - 1", "()any", 2, 3, "3 + 4 = 7")]
    public void The_move_that_was_right_is_written_out(string row, string kind, int start, int count, string written) =>
        Assert.Equal(new(start, count, written), IceMoves.GetCorrectMove(Row(row), kind));

    [Theory]
    [InlineData("10 + 7 x 12 / 7", 2, "× and ÷ first, from left to right")]
    [InlineData("2 ( 12 ) + 5 - 1", 0, "× and ÷ before + and −")]
    [InlineData("8 + 3 ( 7 - 4 ) x 7", 4, "Brackets first")]
    [InlineData("10 + ( 12 + 8 x 2 )", 5, "× and ÷ before + and −")]
    [InlineData("5 x ( 12 - 3 + 2 )", 3, "From left to right")]
    [InlineData("24 + 5 - 1", 0, "From left to right")]
    [InlineData("29 - 1", 0, "")]
    public void The_rule_that_decides_is_told(string row, int start, string rule) =>
        Assert.Equal(rule, IceMoves.Rule(row.Split(' '), start));

    [Theory]
    [InlineData(3, "+", 4, "1 2 7 12")]
    [InlineData(10, "x", 4, "6 14 16 40")]
    [InlineData(12, "/", 4, "3 8 16 48")]
    [InlineData(2, "x", 2, "0 2 4 5")]
    public void Four_different_values_hold_the_right_one(int left, string sign, int right, string values) =>
        Assert.Equal(values, string.Join(' ', IceMoves.Choices(new(0, 3, left, sign, right, "any"), new(337)).Order()));

    [Theory]
    [InlineData(null, 1)]
    [InlineData("7", 1)]
    [InlineData("3 + 4 - 1", 1)]
    [InlineData("3 + 4 x 2 - 1", 2)]
    [InlineData("3 + 4 x 2 - 1 + 5 + 6", 1)]
    public void What_its_level_cannot_solve_is_refused(string? question, int level) =>
        Assert.Throws<FormatException>(() => IceMoves.Read(question, level));

    [Fact]
    public void Made_expressions_grow_harder_can_be_solved_and_fit_the_ice()
    {
        MakerCheck.GrowsHarder(new IceQuestions(), (question, level) => question.Text.Split(' ').Length + (level > 3 ? 4 : 0)
            + 2 * question.Text.Count(sign => sign is '/' or '(') + IceMoves.AnswerMoves[level - 1].Distinct().Count());
        MakerCheck.AllCanBeRead<ResponseQuestion_P337>("337", (record, level) =>
        {
            var row = IceMoves.Read(record.question, level);
            Assert.All(IceMoves.Solve(row, level).SelectMany(each => each), symbol => Assert.InRange(symbol.Length, 1, 2));
            // In 9 x 2 ( 3 ) the first product would come next, and 2 ( 3 ) is expected.
            Assert.DoesNotMatch(@"[x/] \d+ \(", record.question);
            return row;
        });
    }

    [Fact]
    public async Task A_stroke_may_begin_on_the_ice_beside_the_expression()
    {
        await using var open = await OpenGame.Open("P337_AL", OpenGame.Records(7, new { question = "4 x 2 + 3 - 1" }), level: 1);
        var ui = open.Ask<GameManager_P337_AL>().gameUI;
        open.Stage.Drag(ui.Row.iceBlockList[0].Object, ui.Row.BlockOf(2).Object);
        Assert.True(ui.IsChoosing);
    }

    [Fact]
    public async Task The_rows_are_recorded_and_a_mistake_in_each_is_forgiven()
    {
        await using var open = await OpenGame.Open("P337_AL", OpenGame.Records(7, new { question = "2 ( 3 x 4 ) + 5 - 1" }), level: 2);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P337_AL>());
        IHand hand = stage;
        var ui = game.gameUI;
        Draw(3, 1);
        Assert.False(ui.Row.BlockOf(0).IsCracked);
        // The last row has no other operation.
        foreach (var (wrong, first, count, value) in new[] { (0, 2, 3, "12"), (5, 0, 4, "24"), (2, 0, 3, "29"), (-1, 0, 3, "28") })
        {
            if (wrong >= 0)
                Draw(wrong, 3);
            Assert.Equal(wrong >= 0, ui.Row.BlockOf(0).IsCracked);
            Draw(first, count);
            hand.Seconds(0.3f).Tap(ui.solutionChoice.solutionButtons.First(button => button.character == value).Object);
            hand.Until(() => !game.IsBetweenMoves, "the next row");
        }
        stage.Until(() => game.userAnswerList.Count == 1, "the record").Until(() => game.IsOpen, "the next question");
        Assert.Equal(("2(3x4)+5-1 , 2(12)+5-1 , 24+5-1 , 29-1 , 28", "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));

        // A right operation with a wrong value is a mistake too, and has to be drawn once more.
        Draw(1, 5);
        hand.Seconds(0.3f).Tap(ui.solutionChoice.solutionButtons.First(button => button.character == "12").Object);
        hand.Until(() => !game.IsBetweenMoves, "the second row");
        for (var mistakes = 0; mistakes < 2; mistakes++)
        {
            Assert.False(ui.IsChoosing);
            Draw(0, 4);
            hand.Seconds(0.8f).Tap(ui.solutionChoice.solutionButtons.First(button => button.character != "24").Object).Seconds(0.8f);
        }
        stage.Until(() => game.answerRow.ActiveInHierarchy, "the panel");
        Assert.Equal("2 (12) = 24", game.answerEquationLabel.Text.Replace('\u00A0', ' '));

        void Draw(int first, int count) =>
            hand.Press(ui.Row.BlockOf(first).Object).MoveTo(ui.Row.BlockOf(first + count - 1).Object).Release();
    }
}
