using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class SumsTests
{
    // "_" stands for a space at which no line ends.
    [Theory]
    [InlineData("4+1", "4_+_1")]
    [InlineData("50 -  40=?", "50_−_40_=_[orange]?[-]")]
    [InlineData("- 40", "−_40")]
    [InlineData("+10", "+10")]
    [InlineData("-3--4x(-2)", "−3_−_−4_×_(−2)")]
    [InlineData("|-4|>|3|-2", "|−4|_>_|3|_−_2")]
    [InlineData("(2+2)x2", "(2_+_2)_×_2")]
    [InlineData("2X2 x -1", "2_×_2_×_−1")]
    [InlineData("3x-2=x", "3[i]x[/i]_−_2_=_[i]x[/i]")]
    [InlineData("y=3*x", "[i]y[/i]_=_3_×_[i]x[/i]")]
    [InlineData("x - 1", "[i]x[/i]_−_1")]
    [InlineData("x10^2", "×_10[sup]2[/sup]")]
    [InlineData("x^2-2^-1", "[i]x[/i][sup]2[/sup]_−_2[sup]−1[/sup]")]
    [InlineData("X>=5,X<=-3!=0", "[i]X[/i]_≥_5, [i]X[/i]_≤_−3_≠_0")]
    [InlineData("1 3/4-1/2", "1[frac]3[over]4[/frac]_−_[frac]1[over]2[/frac]")]
    [InlineData("2/3x?/5", "[frac]2[over]3[/frac]_×_[frac][orange]?[-][over]5[/frac]")]
    [InlineData("x/2", "[frac][i]x[/i][over]2[/frac]")]
    [InlineData("(4+2)/3 / 2", "(4_+_2)_÷_3_÷_2")]
    [InlineData("1.5/3+13/25.5", "1.5_÷_3_+_13_÷_25.5")]
    [InlineData("999+1000=1999.0625", "999_+_1,000_=_1,999.0625")]
    [InlineData("1,250.5 m+12 cm^2", "1,250.5_m_+_12 cm[sup]2[/sup]")]
    [InlineData("Add 3 to a box of twenty-one", "Add 3 to a box of twenty-one")]
    [InlineData("Add 6 and 8,\u00A0then 3,4", "Add 6 and 8,_then 3, 4")]
    [InlineData("n=3\nn+2", "[i]n[/i]_=_3\n[i]n[/i]_+_2")]
    [InlineData("5 more than x", "5 more than [i]x[/i]")]
    [InlineData("3:45", "3:45")]
    [InlineData("", "")]
    public void A_plain_sum_is_written_as_a_child_learns_it(string plain, string written) =>
        Assert.Equal(written, Sums.Write(plain).Replace('\u00A0', '_'));

    [Fact]
    public void The_answer_takes_the_place_of_the_unknown() =>
        Assert.Equal("2_−_5_=_[orange]−3[-]", Sums.Write("2-5=?", "-3").Replace('\u00A0', '_'));
}
