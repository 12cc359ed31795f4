using Tolvik.Games.Grade1.RocketLaunch;

namespace Tolvik.Games.Tests.Grade1;

public class LaunchRulesTests
{
    [Theory]
    [InlineData("11+1=?", "12", "10+2=?")]
    [InlineData("3+9=?", "12", "2+10=?")]
    [InlineData("11-2=?", "9", "10-1=?")]
    [InlineData("17-9=?", "8", "18-10=?")]
    [InlineData("13-3=?", "10", "10-0=?")]
    [InlineData("19-2=?", "17", null)]
    [InlineData("6+4=?", "10", null)]
    [InlineData("11+11=?", "22", null)]
    [InlineData("8+5=?", "12", null)]
    [InlineData("5-8=?", "-3", null)]
    [InlineData("3x4=?", "12", null)]
    [InlineData(null, "12", null)]
    public void A_sentence_is_brought_to_its_nearest_ten_or_is_no_question(string? question, string answer, string? made)
    {
        var sum = FuelSum.Read(new() { question = question, answer = answer });
        Assert.Equal(made, sum?.Shifted(sum.ShiftToTen!.Value).Sentence);
    }

    [Fact]
    public void The_ten_moves_further_away_and_differences_come_last() =>
        MakerCheck.GrowsHarder(new LaunchQuestions(), (sum, _) => Math.Abs(sum.ShiftToTen!.Value) + (sum.Adds ? 0 : 4));

    [Theory]
    [InlineData(1, 7, 11, 7, 11)]
    [InlineData(2, 7, 11, 7, 11)]
    [InlineData(3, 7, 11, 7, 11)]
    [InlineData(4, 11, 19, 1, 10)]
    [InlineData(5, 11, 19, 1, 10)]
    public void A_level_keeps_to_its_numbers_and_favours_no_result(int level, int leastLeft, int mostLeft, int leastRight, int mostRight)
    {
        var sums = Enumerable.Range(0, 1000).Select(seed => new LaunchQuestions().Make(level, seed)).ToList();
        Assert.All(sums, sum => Assert.InRange(sum.Left, leastLeft, mostLeft));
        Assert.All(sums, sum => Assert.InRange(sum.Right, leastRight, mostRight));
        Assert.InRange(sums.CountBy(sum => sum.Result).Max(result => result.Value), 0, 240);
    }

    [Fact]
    public void Every_packed_question_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P200>("200", (record, _) => FuelSum.Read(record));
}
