using Tolvik.Games.Kindergarten.MatchingMachine;

namespace Tolvik.Games.Tests.MatchingMachine;

public class MatterRulesTests
{
    [Theory]
    [InlineData("length", "2,1", true, "Make B as long as A")]
    [InlineData("length", "1+2", false, "Make B as short as A")]
    [InlineData("height", "12,3", false, "Make B as short as A")]
    [InlineData("height", "3,12", true, "Make B as tall as A")]
    [InlineData("weight", "2+1", true, "Make B as heavy as A")]
    [InlineData("volume", "1,2", false, "Make B as little as A")]
    [InlineData("size", "3,3", false, "Make B as small as A")]
    public void The_first_digits_tell_which_is_smaller(string word, string pair, bool isBSmaller, string clue)
    {
        var experiment = Experiment.Read(new() { answer = word, question_param_2 = pair });
        Assert.Equal((word, isBSmaller, clue), (experiment.Measure.Word(), experiment.IsBSmaller, experiment.Clue));
    }

    [Theory]
    [InlineData("Length", "1,2")]
    [InlineData("speed", "1,2")]
    [InlineData("size", "1")]
    [InlineData("size", "1,x")]
    [InlineData("size", null)]
    public void What_cannot_be_shown_or_answered_is_refused(string word, string? pair) =>
        Assert.Throws<FormatException>(() => Experiment.Read(new() { answer = word, question_param_2 = pair }));

    [Theory]
    [InlineData("Can you make B as tall as A?", 2, "Make B as tall as A")]
    [InlineData("Can you make B as tall as A?", 3, Experiment.DifferentBy)]
    [InlineData(Experiment.HowToMatch, 1, "")]
    [InlineData(null, 1, "")]
    public void The_clue_is_spoken_up_to_level_2(string? line, int level, string spoken) =>
        Assert.Equal(spoken, Experiment.Spoken(line, level));

    [Theory]
    [InlineData(1, 2, new[] { 0, 1 })]
    [InlineData(2, 2, new[] { 0, 1 })]
    [InlineData(3, 3, new[] { 0, 1, 2 })]
    [InlineData(4, 4, new[] { 0, 1, 2 })]
    [InlineData(5, 5, new[] { 3 })]
    public void The_row_grows_with_the_level_and_holds_the_right_word(int level, int words, int[] placesOfHeight)
    {
        var rows = Enumerable.Range(0, 100).Select(seed => WordRow.Deal(Measure.Height, level, new(seed))).ToList();
        Assert.All(rows, row => Assert.Equal(words, row.Distinct().Count()));
        Assert.Equal(placesOfHeight, rows.Select(row => Array.IndexOf(row, Measure.Height)).Distinct().Order());
    }

    [Theory]
    [InlineData(Measure.Length, Measure.Size)]
    [InlineData(Measure.Height, Measure.Size)]
    [InlineData(Measure.Volume, Measure.Height)]
    [InlineData(Measure.Size, Measure.Height)]
    public void Up_to_level_4_no_second_word_fits(Measure asked, Measure fitsToo)
    {
        for (var level = 1; level <= 4; level++)
            Assert.All(Enumerable.Range(0, 50), seed => Assert.DoesNotContain(fitsToo, WordRow.Deal(asked, level, new(seed))));
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P290>("290", (record, _) => Experiment.Read(record));
}
