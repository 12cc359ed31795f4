using Tolvik.Games.Grade5.ExplorerDigits;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.ExplorerDigits;

public class ExplorerRulesTests
{
    private static readonly HiddenDigitsQuestions Symbols = new();
    private static readonly JumbleQuestions Jumbles = new();

    [Theory]
    [InlineData("20 x 92", "40/180", "20 92 40 180 1840")]
    [InlineData("20x92", "40/180", "20 92 40 180 1840")]
    [InlineData("20 x 90", "0/180", "20 90 0 180 1800")]
    [InlineData("1234 x 56", "7404/6170", "1234 56 7404 6170 69104")]
    [InlineData("417 x 368", "3336/2502", "417 368 3336 2502 1251 153456")]
    public void A_jumbled_sum_is_worked_out_row_by_row(string question, string answer, string rows)
    {
        var sum = LongProduct.Read(new() { question = question, answer = answer });
        Assert.Equal(rows, string.Join(' ', sum.Rows.Select(row => row.Digits)));
        Assert.Equal(answer, sum.ToRecord().answer);
    }

    [Theory]
    [InlineData("6", null)]
    [InlineData("20 x 92", null)]
    [InlineData("20 x 92", "40/181")]
    [InlineData("20 x 9", "180")]
    [InlineData("20 + 92", "40/180")]
    public void What_is_not_worked_out_rightly_is_refused(string question, string? answer) =>
        Assert.Throws<FormatException>(() => LongProduct.Read(new() { question = question, answer = answer }));

    /// <summary>Below 38 x 254, 152 + 760 tens + 19 hundreds is as right as 152 + 190 tens + 76 hundreds.</summary>
    [Theory]
    [InlineData(27, "34", true)]
    [InlineData(45, "13", true)] // 450 could come first, but 135 doesn't end in 0
    [InlineData(45, "16", false)]
    [InlineData(12, "13", false)]
    [InlineData(202, "53", false)]
    [InlineData(38, "254", false)]
    [InlineData(417, "368", true)]
    public void The_same_digits_can_make_another_right_working(int upper, string lower, bool hasOneWay) =>
        Assert.Equal(hasOneWay, WrittenSum.HasOneWay(new LongProduct(upper, lower).Rows));

    [Fact]
    public void A_sum_with_two_right_workings_is_never_dealt() =>
        Assert.All(Enumerable.Range(0, 1000), seed => Assert.True(WrittenSum.HasOneWay(Jumbles.Make(1 + seed % 5, seed).Rows)));

    /// <summary>Each row from the left, with a letter for each symbol.</summary>
    [Theory]
    [InlineData("1", "412", "3", null, null, "412 aa 1236 1236 13596")]
    [InlineData("2", "250", "1", "7", null, "250 ba 1750 250 4250")]
    [InlineData("4", "511", "1", "5", "2", "511 ba caaa abb 7665")]
    [InlineData("5", "1108", "3", "4", "2", "1108 ba aabc bbca 37672")]
    public void Each_symbol_hides_one_digit(string level, string upper, string tens, string? ones, string? third, string shown)
    {
        var read = Read(level, upper, tens, ones, third);
        var hidden = read with { Sum = new(int.Parse(upper), read.Sum.Lower) };
        var covered = hidden.Cells.ToDictionary(cell => (cell.Row, cell.Place), cell => "abc"[cell.Symbol]);
        Assert.Equal(shown, string.Join(' ', hidden.Sum.Rows.Select((row, i) => string.Concat(row.Digits.Select((digit, at) =>
            covered.GetValueOrDefault((i, row.Digits.Length - 1 - at + row.Place), digit))))));
    }

    [Theory]
    [InlineData("6", "511", "1", "5", "2")]
    [InlineData("1", null, "12", null, null)]
    [InlineData("2", null, "1", null, null)]
    [InlineData("4", "1108", "3", "4", "2")]
    [InlineData("5", "511", "1", "5", "2")]
    [InlineData("4", "511", "1", "5", "9")]
    public void A_symbol_that_hides_nothing_is_refused(string level, string? upper, string tens, string? ones, string? third) =>
        Assert.Throws<FormatException>(() => Read(level, upper, tens, ones, third));

    [Fact]
    public void Each_level_jumbles_more_digits() =>
        MakerCheck.GrowsHarder(Jumbles, (sum, _) => sum.Rows.Skip(2).Sum(row => row.Digits.Length));

    [Fact]
    public void Each_level_hides_more_or_has_longer_rows() =>
        MakerCheck.GrowsHarder(Symbols, (hidden, _) => hidden.Digits.Count * 10 + hidden.Sum.Rows.Sum(row => row.Digits.Length));

    [Fact]
    public void All_packed_questions_can_be_read()
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P307>("307", (record, _) => HiddenDigits.Read(record, new(1)));
        MakerCheck.AllCanBeRead<ResponseQuestion_P307>("321", (record, _) => LongProduct.Read(record));
    }

    private static HiddenDigits Read(string level, string? upper, string tens, string? ones, string? third) => HiddenDigits.Read(new()
    {
        difficulty = level, question_option_1 = upper, question_option_2 = tens, question_option_3 = ones, question_option_4 = third,
    }, new(1));
}
