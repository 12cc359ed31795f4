using Tolvik.Games.Grade5.MineralRefinery;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class MineralProductTests
{
    private static MineralProduct Read(string? rows, string? columns) =>
        MineralProduct.Read(new() { question_param_1 = rows, question_param_2 = columns });

    [Theory]
    [InlineData("11/4", "3/4", "2 3/4x3/4", "33/16")]
    [InlineData("4/3", "1/3", "1 1/3x1/3", "4/9")]
    [InlineData("3/4", "2/2", "3/4x2/2", "6/8")]
    [InlineData("8/4", "1/2", "2 0/4x1/2", "8/8")]
    [InlineData("12/4", "4/4", "3 0/4x4/4", "48/16")]
    public void The_first_fraction_is_asked_as_a_mixed_number(string rows, string columns, string question, string product)
    {
        var asked = Read(rows, columns);
        Assert.Equal((question, product), (asked.Question, $"{asked.Product}"));
    }

    [Theory]
    [InlineData("1", "1/2")]
    [InlineData("13/4", "1/2")]
    [InlineData("1/5", "1/2")]
    [InlineData("0/4", "1/2")]
    [InlineData("1/4", "3/2")]
    [InlineData("1/4", null)]
    public void What_the_board_has_no_room_for_is_refused(string rows, string? columns) =>
        Assert.Throws<FormatException>(() => Read(rows, columns));

    [Theory]
    [InlineData(0, 4, 9, "4/9")]
    [InlineData(2, 1, 16, "33/16")]
    [InlineData(1, 6, 4, "5/2")]
    [InlineData(1, 0, 0, "1")]
    [InlineData(0, 4, 0, null)]
    [InlineData(1, 4, 0, null)]
    public void An_entry_without_a_denominator_is_a_number_only_as_a_whole(int whole, int numerator, int denominator, string? value) =>
        Assert.Equal(value is null ? null : Fraction.Parse(value), new MineralEntry(whole, numerator, denominator).Value);

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new MineralQuestions(), (question, _) => question.Cubes + 2 * question.Rows.Whole);
        MakerCheck.AllCanBeRead<MineralRecord>("314", (record, _) => MineralProduct.Read(record));
    }
}
