using Tolvik.Engine;
using Tolvik.Games.Grade6.SignalSearch;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade6;

public class SignalSearchTests
{
    [Theory]
    [InlineData("x > 5", "5", "", "", ">5")]
    [InlineData("3x<-6", "-2", "", "", "<-2")]
    [InlineData("3x<-6", "-02", null, null, "<-2")]
    [InlineData("x > 5", "+5", "2x<4", "2", ">5 <2")]
    public void The_sign_stands_at_the_third_place(string question1, string answer1, string? question2, string? answer2, string answers) =>
        Assert.Equal(answers, string.Join(' ', Inequality.Read(new()
        {
            question1 = question1, answer1 = answer1, question2 = question2, answer2 = answer2,
        }).Select(each => each.Answer)));

    [Theory]
    [InlineData(null, null)]
    [InlineData("x", "5")]
    [InlineData("x = 5", "5")]
    [InlineData("x > 5", "")]
    [InlineData("x > 5", "2.5")]
    [InlineData("x > 21", "21")]
    public void What_the_line_cannot_show_is_refused(string? question, string? answer) =>
        Assert.Throws<FormatException>(() => Inequality.Read(new() { question1 = question, answer1 = answer }));

    [Theory]
    [InlineData("x > -5", "-5", "x > -5")]
    [InlineData("3x<-6", "-2", "3x<-6, x<-2")]
    [InlineData("4x>13-21", "-2", "4x>13-21, 4x>-8, x>-2")]
    public void Its_steps_leave_x_alone(string question1, string answer1, string steps) =>
        Assert.Equal(steps, string.Join(", ", Inequality.Read(new() { question1 = question1, answer1 = answer1 })[0].Steps));

    [Fact]
    public void Made_inequalities_grow_harder_and_their_boundary_is_where_both_sides_are_equal()
    {
        MakerCheck.GrowsHarder(new InequalityQuestions(), (asked, _) =>
            asked.Sum(each => 1 + (each.Text.Contains(' ') ? 0 : 3) + each.Text[3..].Count(sign => sign is '+' or '-')));
        MakerCheck.AllCanBeRead<ResponseQuestion_P331>("331", (record, _) =>
        {
            var asked = Inequality.Read(record);
            Assert.All(asked, each =>
            {
                var sides = each.Text.Replace(" ", "").Replace("x", each.Text[0] == 'x' ? $"({each.Boundary})" : $"*({each.Boundary})").Split('<', '>');
                Assert.Equal(Arithmetic.Evaluate(sides[0]), Arithmetic.Evaluate(sides[1]));
            });
            return asked;
        });
    }

    [Theory]
    [InlineData(">-20", "<3", "X>-20, X<3", "1", "")]
    [InlineData(">-20", ">3", "X>-20, X>3", "0", "2 4 1 5 0 6")]
    [InlineData(">-19", "<3", "X>-19, X<3", "0", "−19")]
    public async Task Two_lines_are_right_only_together(string first, string second, string answer, string correct, string red)
    {
        await using var open = await OpenGame.Open("P331_AL", OpenGame.Records(7, new
        {
            question1 = "x > -20", answer1 = "-20", question2 = "2x<6", answer2 = "3",
        }));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P331_AL>());
        IHand hand = stage;
        var ui = game.gameUI;
        Assert.False(ui.HasAnswer);
        foreach (var (scroller, wanted) in ui.Scrollers.Zip([first, second]))
        {
            Assert.Equal(0, scroller.line.Value);
            hand.Turn(scroller.line, int.Parse(wanted[1..]));
            if (scroller.getAnswer != wanted)
                hand.Tap(scroller.arrowToggler.Object).Seconds(0.3f);
            Assert.Equal((wanted, wanted[0] == '>' ? 1 : -1), (scroller.getAnswer, scroller.line.ray.LocalScale.X));
        }
        Assert.True(ui.HasAnswer);
        hand.Tap(ui.submitButton.Object);
        // Shut, the arrow can't be turned any more.
        hand.Tap(ui.Scrollers[0].arrowToggler.Object).Seconds(0.5f);
        Assert.Equal(red, string.Join(' ', ui.Scrollers.SelectMany(scroller => scroller.line.Numbers(_ => true))
            .Where(number => number.Color == Tint.Red.Lower).Select(number => number.Text)));
        Assert.Equal(first, ui.Scrollers[0].getAnswer);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_tap_on_a_number_brings_it_to_the_ring()
    {
        await using var open = await OpenGame.Open("P331_AL", OpenGame.Records(7, new { question1 = "x > 2", answer1 = "2", question2 = "" }));
        var line = open.Ask<GameManager_P331_AL>().gameUI.Scrollers.Single().line;
        IHand hand = open.Stage;
        hand.Tap(line.numbers.First(number => number.Text == "2").Object).Until(() => line.IsAtRest, "the line to rest");
        Assert.Equal(2, line.Value);
    }
}
