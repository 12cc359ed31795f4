using Tolvik.Engine;
using Tolvik.Games.Grade5.UnitConverter;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class UnitConverterTests
{
    private static ResponseQuestion_P230 Record(string unit, string first, string second = "") =>
        new() { question_unit = unit, answer_1 = first, answer_2 = second };

    private static string Set(string unit, string first, string second = "0") =>
        OpenGame.Records(7, new { question = "0", question_unit = unit, answer_1 = first, answer_2 = second });

    [Theory]
    [InlineData("ft", "24", "0", "2 ft", 24, "24 in")]
    [InlineData("ft", "30", "", "2.5 ft", 30, "30 in")]
    [InlineData("in", "2", "6", "30 in", 206, "2 ft, 6 in")]
    [InlineData("in", "12", "11", "155 in", 1211, "12 ft, 11 in")]
    [InlineData("in", "3", "", "36 in", 300, "3 ft")]
    [InlineData("m", "700", "0", "7 m", 700, "700 cm")]
    [InlineData("cm", "3.45", "0", "345 cm", 345, "3.45 m")]
    [InlineData("cm", "1.30", "0", "130 cm", 130, "1.3 m")]
    [InlineData("cm", "99.99", "0", "9999 cm", 9999, "99.99 m")]
    public void A_length_is_shown_in_one_unit_and_dialled_in_the_other(
        string unit, string first, string second, string shown, int dialled, string recorded)
    {
        var conversion = Conversion.Read(Record(unit, first, second));
        Assert.Equal((shown, dialled, recorded), ($"{conversion.Given}", conversion.Answer, conversion.Write(conversion.Answer)));
        Assert.Equal(conversion, Conversion.Read(conversion.ToRecord()));
    }

    [Theory]
    [InlineData("in", "20", "0")]
    [InlineData("ft", "10000", "0")]
    [InlineData("ft", "0", "0")]
    [InlineData("ft", "-12", "0")]
    [InlineData("cm", "3.455", "0")]
    [InlineData("cm", "many", "0")]
    [InlineData("yd", "3", "0")]
    public void A_length_that_the_windows_cannot_show_is_refused(string unit, string first, string second) =>
        Assert.Throws<FormatException>(() => Conversion.Read(Record(unit, first, second)));

    [Fact]
    public void Every_made_and_packed_question_can_be_dialled()
    {
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 1000; seed++)
            {
                var made = new ConverterQuestions().Make(level, seed);
                Assert.Equal(made, Conversion.Read(made.ToRecord()));
            }
        MakerCheck.AllCanBeRead<ResponseQuestion_P230>("230", (record, _) => Conversion.Read(record));
    }

    [Fact]
    public async Task Tens_of_feet_and_inches_go_to_one_and_every_digit_goes_round()
    {
        await using var open = await OpenGame.Open("P230_AL", Set("in", "2", "6"));
        var (stage, game) = (open.Stage, open.Ask<ConverterGame>());
        Assert.Equal("30 in", game.labelCurrentQuestion.Text);
        stage.Tap(game.machine.lever.Object).Seconds(0.5f);
        Assert.True(game.IsOpen);
        IHand hand = stage;
        hand.Turn(game.listAnswerKnob[0], -1).Turn(game.listAnswerKnob[1], -1).Turn(game.listAnswerKnob[2], 2).Turn(game.listAnswerKnob[3], 11);
        Assert.Equal([1, 9, 0, 1], game.Digits);
    }

    [Fact]
    public async Task After_a_miss_the_windows_of_the_oldest_build_spell_the_answer_in_red()
    {
        await using var open = await OpenGame.Open("P230_First", Set("cm", "1.30"));
        var (stage, game) = (open.Stage, open.Ask<ConverterGame>());
        ((IHand)stage).Turn(game.listAnswerKnob[2], 3).Pull(game.machine.lever);
        stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal(("0.3 m", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Equal("0130", string.Concat(game.labelCurrentValue.Select(label => label.Text)));
        Assert.Equal("130 cm = 1.30 m", game.labelTask.Text);
        Assert.All(game.labelCurrentValue, label => Assert.NotEqual(Color.White, label.Color));
        open.Ask<ConverterGame>();
        Assert.Equal(("0", Color.White), (game.labelCurrentValue[1].Text, game.labelCurrentValue[1].Color));
    }
}
