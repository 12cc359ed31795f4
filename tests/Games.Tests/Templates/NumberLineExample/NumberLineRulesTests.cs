using Tolvik.Games.TemplateGames.NumberLineExample;

namespace Tolvik.Games.Tests.NumberLineExample;

public class NumberLineRulesTests
{
    [Theory]
    [InlineData("7", 10, "1", 7, 1)]
    [InlineData("0", 10, "2", 0, 2)]
    [InlineData("20", 20, "3", 20, 5)]
    [InlineData("13", 20, "9", 13, 10)]
    [InlineData("4", 10, null, 4, 1)]
    public void One_mark_of_the_ruler_is_right(string answer, int total, string? rulerType, int mark, int numberEvery)
    {
        var rescue = Rescue.Read(new() { answer = answer, option_until_total = total, ruler_type = rulerType });
        Assert.Equal([mark], Enumerable.Range(0, total + 1).Where(rescue.IsAt));
        Assert.Equal(numberEvery, rescue.NumberEvery);
    }

    [Theory]
    [InlineData("11", 10)]
    [InlineData("-1", 10)]
    [InlineData("2.5", 10)]
    [InlineData("0", 0)]
    [InlineData("5", 5000)]
    public void A_question_that_no_mark_answers_is_refused(string answer, int total) =>
        Assert.Throws<FormatException>(() => Rescue.Read(new() { answer = answer, option_until_total = total }));

    [Fact]
    public void Each_level_has_a_longer_ruler_or_further_to_count() =>
        MakerCheck.GrowsHarder(new NumberLineQuestions(), (rescue, _) => rescue.Total + rescue.Number % rescue.NumberEvery);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_Example>("902", (record, _) => Rescue.Read(record));
}
