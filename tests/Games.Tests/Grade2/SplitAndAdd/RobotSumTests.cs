using Tolvik.Games.Grade2.SplitAndAdd;

namespace Tolvik.Games.Tests.Grade2;

public class RobotSumTests
{
    [Theory]
    [InlineData(1, "35 42", "70+7=?", 77, 2)]
    [InlineData(1, "54 45", "90+9=?", 99, 3)]
    [InlineData(1, "53 45", "90+8=?", 98, 2)]
    [InlineData(2, "22 44 66", "120+12=?", 132, 3)]
    [InlineData(3, "123 24 36 8", "150+41=?", 191, 3)]
    [InlineData(4, "12 24 36 48", "?+20=120", 100, 3)]
    [InlineData(5, "12 24 36 48", "100+?=120", 20, 2)]
    public void A_level_asks_for_the_total_the_tens_or_the_ones(int level, string numbers, string statement, int answer, int wheels)
    {
        var record = ResponseQuestion_P201.Of([.. numbers.Split(' ').Select(int.Parse)]);
        var sum = RobotSum.Read(record, level);
        Assert.Equal((statement, answer, wheels), (sum.Statement, sum.Answer, sum.Wheels));
    }

    [Theory]
    [InlineData(7, 0, 7)]
    [InlineData(40, 40, 0)]
    [InlineData(123, 100, 23)]
    public void A_robot_comes_apart_by_place_value(int number, int body, int onHead) =>
        Assert.Equal((body, onHead), (RobotSum.BodyOf(number), RobotSum.HeadOf(number)));

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new SplitQuestions(),
            (record, level) => RobotSum.Read(record, level) is var sum ? sum.Numbers.Count(number => number > 10) + (int)sum.Missing : 0);
        MakerCheck.AllCanBeRead<ResponseQuestion_P201>("201", RobotSum.Read);
    }

    /// <summary>
    /// Writing tens and ones side by side, or guessing how many tens the ones made, is right a third of the time.
    /// </summary>
    [Fact]
    public void No_answer_can_be_copied()
    {
        const int draws = 2000;
        for (var level = 1; level <= 5; level++)
        {
            var newTens = Enumerable.Range(0, draws)
                .Select(seed => RobotSum.Read(new SplitQuestions().Make(level, seed), level))
                .CountBy(sum => (sum.Total - sum.Tens) / 10).ToList();
            Assert.DoesNotContain(newTens, count => count.Key == 0 && (level > 1 || count.Value > draws * 0.4));
            Assert.True(level < 4 || newTens.Max(count => count.Value) < draws * 0.4, $"Level {level}: {string.Join(", ", newTens)}");
        }
    }
}
