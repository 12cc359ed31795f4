using Tolvik.Games.Grade5.VirusGrid;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class DecimalRulesTests
{
    [Theory]
    [InlineData("0.5", "0.5", "0.25", 25, 20, 30, 75)]
    [InlineData("0.5", "0.2", "0.1", 10, 10, 20, 60)]
    [InlineData("0.2", "0.2", "0.04", 4, 0, 10, 36)]
    [InlineData("0.9", "0.9", "0.81", 81, 80, 90, 99)]
    [InlineData("0.1", "0.10", "0.01", 1, 0, 10, 19)]
    public void Two_tenths_make_hundredths(string columns, string rows, string product, int viruses, int lowest, int highest, int cells)
    {
        var asked = TenthsProduct.Read(new() { question_param_1 = columns, question_param_2 = rows });
        Assert.Equal((product, viruses, lowest, highest),
            (asked.Product.ToDecimal(), asked.Viruses, asked.LowestNumerator, asked.HighestNumerator));
        Assert.Equal((cells, viruses), (asked.Cells.Distinct().Count(), asked.Cells.Count(asked.HasVirus)));
    }

    [Theory]
    [InlineData("1.0", "0.5")]
    [InlineData("0.25", "0.5")]
    [InlineData("0.5", "0")]
    [InlineData(null, "0.5")]
    public void What_is_no_tenth_is_refused(string? columns, string rows) =>
        Assert.Throws<FormatException>(() => TenthsProduct.Read(new() { question_param_1 = columns, question_param_2 = rows }));

    /// <summary>The digits that are shown, with the point among them.</summary>
    [Theory]
    [InlineData(15, 0, 0, ".0015", "0.0015")]
    [InlineData(15, 0, 1, "0.015", "0.015")]
    [InlineData(15, 0, 2, "0.15", "0.15")]
    [InlineData(15, 0, 3, "1.5", "1.5")]
    [InlineData(15, 0, 4, "15.", "15")]
    [InlineData(5, 0, 4, "5.", "5")]
    [InlineData(10, 1, 1, "0.100", "0.1")]
    [InlineData(4, 2, 0, ".0400", "0.04")]
    [InlineData(25, 2, 4, "2500.", "2500")]
    [InlineData(0, 0, 3, "000.0", "0")]
    public void The_point_makes_a_number_of_the_digits(int numerator, int arrangement, int point, string shown, string value)
    {
        var row = new DigitRow(numerator, arrangement);
        var digits = row.Digits.Select((digit, i) => row.Shows(i, point) ? $"{digit}" : "").ToList();
        digits.Insert(point, ".");
        Assert.Equal((shown, value), (string.Concat(digits), row.Read(point).ToDecimal()));
    }

    /// <summary>At first the lowest numerator is set, and the point stands before all digits.</summary>
    [Fact]
    public void No_product_is_right_before_it_is_touched()
    {
        foreach (var cell in new Cell(1, 1).Block(9, 9))
        {
            var asked = new TenthsProduct(cell.Column, cell.Row);
            var starts = Enumerable.Range(0, asked.Arrangements).Select(arrangement => new DigitRow(asked.LowestNumerator, arrangement).Read(0));
            Assert.DoesNotContain(asked.Product, starts);
        }
    }

    [Theory]
    [InlineData("0.3", "0.1", 3)]
    [InlineData("1", "0.2", 5)]
    [InlineData("0.75", "0.25", 3)]
    [InlineData("0.99", "0.01", 99)]
    public void A_divisor_fits_a_whole_number_of_times(string dividend, string divisor, int times) =>
        Assert.Equal(times, DecimalQuotient.Read(new() { question_param_1 = dividend, question_param_2 = divisor }).Times);

    [Theory]
    [InlineData("0.3", "0.2")]
    [InlineData("1.2", "0.2")]
    [InlineData("1", "0.01")]
    [InlineData("0.3", "0")]
    [InlineData(null, null)]
    public void What_two_wheels_cannot_answer_is_refused(string? dividend, string? divisor) =>
        Assert.Throws<FormatException>(() => DecimalQuotient.Read(new() { question_param_1 = dividend, question_param_2 = divisor }));

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new ProductQuestions(),
            (product, _) => product.Viruses + (product.Viruses < 10 ? 200 : product.Viruses % 10 == 0 ? 100 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P316>("316", (record, _) => TenthsProduct.Read(record));
        MakerCheck.GrowsHarder(new QuotientQuestions(),
            (quotient, _) => quotient.Divisor % 10 == 0 ? 0 : quotient.Divisor + (quotient.Times > 10 ? 100 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P317>("317", (record, _) => DecimalQuotient.Read(record));
    }
}
