using Tolvik.Games.Ungraded.QuotientDriller;

namespace Tolvik.Games.Tests.QuotientDriller;

public class DrillerRulesTests
{
    /// <summary>Each column: what is divided, the digit, its product and the rest.</summary>
    [Theory]
    [InlineData(5041, 6, "5:6=0 (0) 5, 50:6=8 (48) 2, 24:6=4 (24) 0, 1:6=0 (0) 1")]
    [InlineData(8642, 2, "8:2=4 (8) 0, 6:2=3 (6) 0, 4:2=2 (4) 0, 2:2=1 (2) 0")]
    [InlineData(9999, 7, "9:7=1 (7) 2, 29:7=4 (28) 1, 19:7=2 (14) 5, 59:7=8 (56) 3")]
    public void It_is_worked_out_column_by_column(int dividend, int divisor, string working)
    {
        var division = new LongDivision(dividend, divisor);
        Assert.Equal(working, string.Join(", ", Enumerable.Range(0, LongDivision.Columns).Select(column =>
            $"{division.Working(column)}:{divisor}={division.Digit(column)} ({division.Product(column)}) {division.Rest(column)}")));
    }

    [Theory]
    [InlineData("5041", "6", "840", "1", true)]
    [InlineData("5041", "6", "840", "2", false)]
    [InlineData("5041", "6", "841", "1", false)]
    [InlineData("504", "6", "84", "0", false)]
    [InlineData("5041", "12", "420", "1", false)]
    [InlineData("5041", "0", "0", "0", false)]
    [InlineData("5041", "6", "840", null, false)]
    public void Only_what_the_drills_can_bear_is_read(string dividend, string divisor, string quotient, string? remainder, bool isRead)
    {
        var record = new ResponseQuestions_StandardAlgorithm
        {
            question = dividend, question_divisor = divisor, answer = quotient, answer_remainder = remainder,
        };
        if (isRead)
            Assert.Equal(new(5041, 6), LongDivision.Read(record));
        else
            Assert.Throws<FormatException>(() => LongDivision.Read(record));
    }

    [Fact]
    public void Each_level_has_more_to_work_with()
    {
        MakerCheck.GrowsHarder(new DrillerQuestions(), (division, _) => division.Divisor
            * (1 + Enumerable.Range(1, LongDivision.Columns - 1).Count(column => division.Rest(column - 1) > 0 || division.Digit(column) == 0)));
        MakerCheck.AllCanBeRead<ResponseQuestions_StandardAlgorithm>("224", (record, _) => LongDivision.Read(record));
    }

    /// <summary>Between the arrows stands a 1, then what was found last, and a 0 for the remainder.</summary>
    [Fact]
    public void Each_digit_has_to_be_found()
    {
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 300; seed++)
            {
                var division = new DrillerQuestions().Make(level, seed);
                var digits = Enumerable.Range(0, LongDivision.Columns).Select(division.Digit).ToArray();
                Assert.All(digits.Zip([1, .. digits]), pair => Assert.NotEqual(pair.Second, pair.First));
                Assert.NotEqual(0, division.Remainder);
            }
    }
}
