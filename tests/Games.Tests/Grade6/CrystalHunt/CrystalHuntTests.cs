using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Games.Grade6.CrystalHunt;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade6;

public class CrystalHuntTests
{
    private static ResponseQuestion_P326 Record(string asks, string expression, string answer, params string[] options) => new()
    {
        question = asks, qVar = expression, answer = answer, options = options,
    };

    [Theory]
    [InlineData("4x+3(y-9)", "4x | 3(y-9)")]
    [InlineData("x+5y-6(x+2)+3", "x | 5y | -6(x+2) | 3")]
    [InlineData("(x+8)(y-3)", "(x+8)(y-3)")]
    [InlineData("-2x-7", "-2x | -7")]
    [InlineData("2{x+1}-5", "2{x+1} | -5")]
    public void Terms_are_split_outside_brackets_only(string expression, string terms) =>
        Assert.Equal(terms, string.Join(" | ", PartQuestion.SplitTerms(expression)));

    [Theory]
    [InlineData(PartQuestion.CoefficientOfX, "12x+2+3y", "2", "12x+?+3y")]
    [InlineData(PartQuestion.Exponent, "4x^3+2", "3", "4x^?+2")]
    [InlineData(PartQuestion.Terms, "4x+2", "2", "4x+2")]
    [InlineData(PartQuestion.Constant, "3x+3", "3", "3x+3")]
    [InlineData(PartQuestion.Whole, "3x+3", "sum", "3x+3")]
    public void The_panel_marks_a_number_that_cannot_be_mistaken(string asks, string expression, string answer, string marked) =>
        Assert.Equal(marked, new PartQuestion(asks, expression, answer, []).Marked);

    [Theory]
    [InlineData(PartQuestion.Whole, "8(a+7)-h", PartQuestion.Difference, "8([i]a[/i] + 7)|[i]h[/i]")]
    [InlineData(PartQuestion.Whole, "5(h+2-k)", PartQuestion.Product, "5|([i]h[/i] + 2 − [i]k[/i])")]
    [InlineData(PartQuestion.Whole, "(n+3)(k-2)", PartQuestion.Product, "([i]n[/i] + 3)|([i]k[/i] − 2)")]
    [InlineData(PartQuestion.Whole, "9 / (4n+2)", PartQuestion.Quotient, "9|(4[i]n[/i] + 2)")]
    [InlineData(PartQuestion.Brackets, "4-(8 / k)", PartQuestion.Quotient, "8|[i]k[/i]")]
    [InlineData(PartQuestion.Brackets, "(6c)+7", PartQuestion.Product, "6|[i]c[/i]")]
    public void The_two_that_an_operation_joins_have_the_colours_of_its_reason(string asks, string expression, string answer, string operands)
    {
        var question = new PartQuestion(asks, expression, answer, []);
        Assert.Equal(operands.Split('|'), Coloured(question.Solved));
        Assert.Equal(operands.Split('|'), Coloured(question.Reason));

        static string[] Coloured(string text) =>
            [.. new[] { "orange", "blue" }.Select(colour => text.Split($"[{colour}]")[1].Split("[-]")[0].Replace('\u00A0', ' '))];
    }

    [Theory]
    [InlineData(PartQuestion.CoefficientOfX, "5x^3+2x+4", "2", "2x=2*x")]
    [InlineData(PartQuestion.Exponent, "3y+2y^3", "3", "y^3=y*y*y")]
    [InlineData(PartQuestion.Exponent, "3y+2", "3", "")]
    public void The_reason_tells_what_the_number_does(string asks, string expression, string answer, string reason) =>
        Assert.Equal(Sums.Write(reason), Plain(new PartQuestion(asks, expression, answer, []).Reason));

    [Theory]
    [InlineData(PartQuestion.CoefficientOfX, "4y+11+7x", "4", "4y=4*y")]
    [InlineData(PartQuestion.CoefficientOfX, "5x^3+2x+4", "5", "5x^3=5*x^3")]
    [InlineData(PartQuestion.Constant, "5x^3+2x+4", "3", "x^3=x*x*x")]
    public void A_wrong_number_is_told_by_the_place_where_it_stands(string asks, string expression, string choice, string meaning) =>
        Assert.Equal(Sums.Write(meaning), Plain(new PartQuestion(asks, expression, "7", []).AnsweredBy(choice).Reason));

    private static string Plain(string text) => text.Replace("[orange]", "").Replace("[-]", "");

    [Fact]
    public void An_empty_fourth_option_leaves_three_asteroids_and_an_answer_that_none_carries_is_refused()
    {
        var read = PartQuestion.Read(Record(PartQuestion.Constant, "2[x+1]-5", "-5", "5", "-5", "2", ""));
        Assert.Equal(("2{x+1}-5", "5 -5 2"), (read.Expression, string.Join(' ', read.Choices)));
        Assert.Throws<FormatException>(() => PartQuestion.Read(Record(PartQuestion.Whole, "x+1", "Sum", "sum", "product", "quotient")));
    }

    [Fact]
    public void Made_questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new PartQuestions(), (question, _) => question.Expression.Count(sign => sign is not ' '));
        MakerCheck.AllCanBeRead<ResponseQuestion_P326>("326", (record, _) =>
        {
            var question = PartQuestion.Read(record);
            if (question.Asks == PartQuestion.Terms)
                Assert.Equal(question.Answer, $"{PartQuestion.SplitTerms(question.Expression).Count}");
            // Of 5x^3+2x+4 it is 2.
            if (question.Asks is PartQuestion.CoefficientOfX or PartQuestion.CoefficientOfY)
                Assert.Contains(question.Answer + (question.Asks == PartQuestion.CoefficientOfX ? "x" : "y"), PartQuestion.SplitTerms(question.Expression));
            return question;
        });
    }

    [Fact]
    public async Task The_turret_stops_at_its_end_a_miss_gives_it_back_and_a_hit_is_recorded()
    {
        await using var open = await OpenGame.Open("P326_AL", OpenGame.Records(7, new
        {
            question = PartQuestion.Constant, qVar = "3x+7", answer = "7", option1 = "7", option2 = "-3", option3 = "product", option4 = "",
        }));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P326_AL>());
        IHand hand = stage;
        var ui = game.gameUI;
        var (left, fire) = (ui.rotateButtons[0], ui.shootButton.Object);
        Assert.Equal(3, ui.currentAsteroids.Length);
        Assert.All(ui.asteroids4, asteroid => Assert.False(asteroid.Object.Active));

        hand.Press(left).Seconds(3).Release();
        Assert.Equal(P326_Ui.Limit, ui.Aim);

        // Nothing lies straight ahead.
        hand.Press(ui.rotateButtons[1]).Until(() => ui.Aim <= 0, "the gap").Release().Tap(fire);
        Assert.False(game.IsOpen);
        hand.Press(left).Seconds(0.5f).Release().Until(() => game.IsOpen, "the turret");
        Assert.Empty(game.userAnswerList);

        hand.Press(ui.rotateButtons[1]).Until(() => ui.Aimed == ui.currentAsteroids[1], "the middle one").Seconds(0.15f).Release().Tap(fire);
        var middle = ui.currentAsteroids[1].answerId;
        hand.Until(() => !game.IsOpen && ui.bullet.Hit is not null, "the hit");
        Assert.Equal((middle, middle == "7" ? "1" : "0"), open.OnlyAnswer());
    }

    [Theory]
    [InlineData(PartQuestion.Whole, "6+r", "sum", "quotient", "Quotient 6÷r", "Sum:6+r")]
    [InlineData(PartQuestion.Brackets, "(6c)+7", "product", "difference", "Difference 6−c", "Product:6×c")]
    [InlineData(PartQuestion.CoefficientOfX, "4y+11+7x", "7", "11", "Constant 11", "Aconstanthasnoletter")]
    [InlineData(PartQuestion.Constant, "5x^3+2x+4", "4", "3", "Exponent 3", "x3=x×x×x")]
    [InlineData(PartQuestion.Terms, "2(x+3)", "1", "3", " 3terms", "2×(…)isoneterm")]
    [InlineData(PartQuestion.Terms, "x+5y-3", "3", "2", " 2terms", "3terms")]
    [InlineData(PartQuestion.Constant, "3x+7", "7", "-3", "−3 ", "Theconstantis…")]
    public async Task A_wrong_choice_is_explained_where_it_was_hit(
        string asks, string expression, string answer, string wrong, string told, string above)
    {
        await using var open = await OpenGame.Open("P326_AL", OpenGame.Records(7, new
        {
            question = asks, qVar = expression, answer, option1 = wrong, option2 = wrong, option3 = answer, option4 = "",
        }));
        var (stage, ui) = (open.Stage, open.Ask<GameManager_P326_AL>().gameUI);
        IHand hand = stage;
        bool IsWrong() => ui.Aimed?.answerId == wrong;
        hand.Press(ui.rotateButtons[ui.currentAsteroids[0].answerId == wrong ? 0 : 1]).Until(IsWrong, "a wrong moon").Seconds(0.1f).Release()
            .Tap(ui.shootButton.Object).Until(() => ui.bullet.Hit is not null, "the hit").Seconds(1);
        var sign = ui.bullet.Hit!.sign;
        Assert.Equal((told, above), ($"{sign.label.Text} {Written(sign.meaning)}", Written(ui.questionLabel)));
    }

    /// <summary>The one in brackets is a single term.</summary>
    [Fact]
    public async Task The_terms_are_counted_where_the_expression_stood()
    {
        await using var open = await OpenGame.Open("P326_AL", OpenGame.Records(7, new
        {
            question = PartQuestion.Terms, qVar = "x-5(x+2)+6", answer = "3", option1 = "3", option2 = "4", option3 = "2", option4 = "",
        }));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P326_AL>());
        IHand hand = stage;
        var (ui, framed) = (game.gameUI, game.gameUI.termRow);
        Assert.False(framed.Object.Active);
        hand.Press(ui.rotateButtons[0]).Until(() => ui.HasAnswer, "an aim").Seconds(0.1f).Release().Tap(ui.shootButton.Object)
            .Until(() => framed.Object.Active, "the terms").Seconds(1.5f);
        Assert.False(ui.expressionLabel.Object.Active);
        var terms = framed.terms.Where(term => term.frame.Object.ActiveInHierarchy);
        Assert.Equal(["x", "5(x+2)", "6"], terms.Select(term => Written(term.text)));
        Assert.Equal(["", "−", "+"], terms.Select(term => term.sign.Text));
    }

    private static string Written(Label label) => Regex.Replace(label.Text, @"\[.*?\]|\s", "");
}
