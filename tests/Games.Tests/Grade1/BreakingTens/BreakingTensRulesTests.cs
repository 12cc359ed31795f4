using Tolvik.Games.Grade1.BreakingTens;

namespace Tolvik.Games.Tests.Grade1;

public class BreakingTensRulesTests
{
    private static readonly TensQuestion Fifty = new(50, 30);

    [Fact]
    public void Cars_show_the_question_with_the_levels_number_missing()
    {
        Assert.Equal(new("50", "30", "0", TeamBParks: false, 5, SetsAnswer: true, 20), BreakingTensRules.Cars(Fifty, 1));
        Assert.Equal(new("50", "?", "20", TeamBParks: false, 5, SetsAnswer: false, 30), BreakingTensRules.Cars(Fifty, 3));
        Assert.Equal(new("30", "?", "20", TeamBParks: true, 3, SetsAnswer: false, 50), BreakingTensRules.Cars(Fifty, 5));
    }

    [Fact]
    public void Lingos_show_the_question_with_the_levels_number_missing()
    {
        Assert.Equal(new("50", "- 30 = ?", 5, null, 20), BreakingTensRules.Lingos(Fifty, 2));
        Assert.Equal(new("50", "- 30 = ?", 0, 50, 20), BreakingTensRules.Lingos(Fifty, 3));
        Assert.Equal(new("50", "- 20 = ?", 0, 50, 30), BreakingTensRules.Lingos(Fifty, 4));
        Assert.Equal(new("20", "? - 30 = ", 0, 20, 50, IsWholeMissing: true), BreakingTensRules.Lingos(Fifty, 5));
    }

    [Fact]
    public void Tubes_show_the_question_with_the_levels_number_missing()
    {
        Assert.Equal(new("50 - 30 = ?", "50", "30", AnswerGiven: false), BreakingTensRules.Tubes(Fifty, 2));
        Assert.Equal(new("? - 30 = 20", "?", "30", AnswerGiven: true), BreakingTensRules.Tubes(Fifty, 3));
        Assert.Equal(new("50 - ? = 20", "50", "?", AnswerGiven: true, StartsFull: true), BreakingTensRules.Tubes(Fifty, 5));
    }

    [Theory]
    [InlineData("?", 10, "10")]
    [InlineData("?", -10, "0")]
    [InlineData("0", -10, "0")]
    [InlineData("90", 10, "90")]
    [InlineData("30", 10, "40")]
    public void Taps_change_a_label_by_ten_within_0_and_90(string label, int change, string changed) =>
        Assert.Equal(changed, BreakingTensRules.Change(label, change));

    [Theory]
    [InlineData("50", "20", "30", true)]
    [InlineData("50", "20", "40", false)]
    [InlineData("55", "20", "35", false)]
    [InlineData("100", "20", "80", false)]
    [InlineData("20", "50", "-30", false)]
    [InlineData(null, "20", "30", false)]
    public void Only_whole_tens_with_their_difference_are_a_question(string? whole, string taken, string left, bool isQuestion) =>
        Assert.Equal(isQuestion, BreakingTensRules.Read(new() { question_options = [whole, taken], answer = left }) != null);
}
