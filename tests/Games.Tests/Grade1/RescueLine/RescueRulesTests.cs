using Tolvik.Games.Grade1.RescueLine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.RescueLine;

public class RescueRulesTests
{
    [Theory]
    [InlineData("7", "7", "10", "1", "7", "?")]
    [InlineData("35", "7", "10", "4", "35", "?")]
    [InlineData("850", "17", "20", "13", "850", "?")]
    [InlineData("5/3", "5", "6", "15", "5/3", "?")]
    [InlineData("1/2", "4", "8", "18", "4/8", "?=4/8")]
    [InlineData("6/8", "3", "8", "16", "3/4", "?=3/4")]
    public void A_mark_is_worth_what_its_ruler_says(string asked, string mark, string units, string type, string value, string solved)
    {
        var rescue = Rescue.Read(new ResponseQuestion_P18_New { question = asked, answer = mark, option_until_total = units, ruler_type = type });
        Assert.Equal((value, solved), ($"{rescue.Value}", rescue.Solved));
    }

    [Theory]
    [InlineData("11", "10", "1")]
    [InlineData("-1", "10", "1")]
    [InlineData("0", "0", "1")]
    [InlineData("3", "ten", "1")]
    [InlineData("3", "10", "0")]
    [InlineData("3", "10", "99")]
    public void A_question_that_no_mark_answers_is_refused(string mark, string units, string type) => Assert.Throws<FormatException>(
        () => Rescue.Read(new ResponseQuestion_P18_New { answer = mark, option_until_total = units, ruler_type = type }));

    [Theory]
    [InlineData("129")]
    [InlineData("138")]
    [InlineData("139")]
    public void In_both_kinds_of_record_the_right_mark_has_the_value_that_is_asked(string planet)
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P18_New>(planet, (record, _) => IfTrue(Rescue.Read(record)));
        MakerCheck.AllCanBeRead<ResponseQuestionsP18>(planet, (record, _) => IfTrue(Rescue.Read(record)));

        static Rescue? IfTrue(Rescue rescue) => Fraction.Parse(rescue.Asked) == rescue.Value ? rescue : null;
    }

    [Fact]
    public void Whole_numbers_come_in_larger_steps_or_more_of_them() =>
        MakerCheck.GrowsHarder(new WholeLineQuestions(), (rescue, _) => rescue.Scale.To.Whole);

    [Fact]
    public void From_level_4_counting_out_the_numerator_never_finds_the_mark() => Assert.All(
        new[] { 4, 5 }.SelectMany(level => new FractionLineQuestions().MakeMany(level, 1, 60)),
        rescue => Assert.NotEqual(Fraction.Parse(rescue.Asked).Numerator, rescue.Mark));

    [Fact]
    public void Every_creature_is_rescued_before_one_comes_again()
    {
        var (pool, dice) = (new FindPool(["a", "b", "c"]), new Random(1));
        Assert.All(Enumerable.Range(0, 30).Select(_ => pool.Next(dice)).Chunk(3), round => Assert.Equal(["a", "b", "c"], round.Order()));
    }
}
