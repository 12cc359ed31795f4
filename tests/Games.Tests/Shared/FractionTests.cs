using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class FractionTests
{
    [Theory]
    [InlineData("3", "3", "3", "3", "3")]
    [InlineData(" 6/8 ", "6/8", "3/4", "6/8", "0.75")]
    [InlineData("1 2/4", "6/4", "3/2", "1 2/4", "1.5")]
    [InlineData("8/4", "8/4", "2", "2", "2")]
    [InlineData("0/5", "0/5", "0", "0", "0")]
    [InlineData("−1 1/2", "-3/2", "-3/2", "-1 1/2", "-1.5")]
    [InlineData("-0.05", "-5/100", "-1/20", "-5/100", "-0.05")]
    [InlineData("2/3", "2/3", "2/3", "2/3", "0.666666667")]
    public void It_is_read_and_written(string text, string terms, string reduced, string mixed, string decimals)
    {
        var fraction = Fraction.Parse(text);
        Assert.Equal((terms, reduced, mixed, decimals), ($"{fraction}", $"{fraction.Reduced}", fraction.ToMixed(), fraction.ToDecimal()));
        Assert.Equal(terms == reduced, fraction.IsReduced);
    }

    [Fact]
    public void What_is_no_number_is_refused() => Assert.All(
        [null, "", "/", "3/", "1/0", "1/2/3", "1 2", "1.5/2", "half", "1/-2", "99999999999", "999999999 1/9"],
        (string? text) => Assert.False(Fraction.TryParse(text, out _)));

    [Theory]
    [InlineData("1/4", "1/4", "2/4", "0/4", "1/16", "4/4")]
    [InlineData("1/6", "3/4", "11/12", "-7/12", "3/24", "4/18")]
    [InlineData("0.1", "0.2", "3/10", "-1/10", "2/100", "10/20")]
    [InlineData("2", "-1/3", "5/3", "7/3", "-2/3", "-6")]
    public void It_reckons_exactly_and_leaves_the_reducing(string left, string right, params string[] results)
    {
        var (a, b) = (Fraction.Parse(left), Fraction.Parse(right));
        Assert.Equal(results, new[] { a + b, a - b, a * b, a / b }.Select(result => $"{result}"));
    }

    [Fact]
    public void Equality_and_order_go_by_value()
    {
        Fraction[] mixed = [new(2, 4), 1, new(1, 2), default, new(1, -3), new(999_999_998, 999_999_999), new(3, 3), new(0, 7)];
        Assert.Equal(["-1/3", "0", "2/4", "999999998/999999999", "1"], mixed.Distinct().Order().Select(fraction => $"{fraction}"));
        Assert.False(mixed[0].HasTermsOf(mixed[2]));
    }

    [Fact]
    public void No_wrong_number_comes_out()
    {
        Assert.Throws<DivideByZeroException>(() => new Fraction(1, 2) / 0);
        Assert.Throws<OverflowException>(() => new Fraction(1, 100_000) * new Fraction(1, 100_000));
        Assert.Throws<ArgumentException>(() => new Fraction(1, 3).Over(4));
    }

    [Theory]
    [InlineData("114", "10", "110")]
    [InlineData("115", "10", "120")]
    [InlineData("49950", "100", "50000")]
    [InlineData("215.3201", "10", "220")]
    [InlineData("215.3201", "0.1", "215.3")]
    [InlineData("0.0005", "0.001", "0.001")]
    [InlineData("999.9995", "0.001", "1000")]
    [InlineData("-15", "10", "-10")]
    [InlineData("-16", "10", "-20")]
    [InlineData("-20", "10", "-20")]
    [InlineData("4", "10", "0")]
    public void It_is_rounded_as_in_school(string number, string step, string rounded) =>
        Assert.Equal(Fraction.Parse(rounded), Fraction.Parse(number).RoundedTo(Fraction.Parse(step)));
}
