using Tolvik.Game.Framework;

namespace Tolvik.Game.Tests.Framework;

public class ArithmeticTests
{
    [Theory]
    [InlineData("3x4", 12)]
    [InlineData("3X4", 12)]
    [InlineData("8÷2", 4)]
    [InlineData("10/4", 2.5)]
    [InlineData("7%3", 1)]
    [InlineData("-7%3", -1)]
    [InlineData("7%-3", 1)]
    [InlineData("2+3x4", 14)]
    [InlineData("(2+2)x2", 8)]
    [InlineData("10-4-3", 3)]
    [InlineData("5--2", 7)]
    [InlineData("2*-3", -6)]
    [InlineData("-5+2", -3)]
    [InlineData(".5 + 3.", 3.5)]
    [InlineData("1/0", double.PositiveInfinity)]
    [InlineData("0/0", double.NaN)]
    [InlineData("", double.NaN)]
    [InlineData("abc", double.NaN)]
    [InlineData("3+4=7", 1)]
    [InlineData("3+4=8", 0)]
    public void Works_out_what_children_write(string expression, double value) => Assert.Equal(value, Arithmetic.Evaluate(expression));

    [Theory]
    [InlineData("+3")]
    [InlineData("1e3")]
    [InlineData("3 4")]
    [InlineData("2(3)")]
    [InlineData("1,000")]
    [InlineData("3×4")]
    [InlineData("2x?")]
    public void What_is_no_expression_counts_as_0_or_throws(string expression)
    {
        Assert.False(Arithmetic.TryEvaluate(expression, out _));
        Assert.Equal(0, Arithmetic.EvaluateOrZero(expression));
        Assert.Throws<FormatException>(() => Arithmetic.Evaluate(expression));
    }

    [Fact]
    public void Written_signs_can_be_left_alone() => Assert.False(Arithmetic.TryEvaluate("3x4", out _, writtenSigns: false));

    [Theory]
    [InlineData("2x(1+1)", "4")]
    [InlineData("(1+1)x2", "4")]
    [InlineData("[2(1+3)]", "8")]
    [InlineData("{[2(1+3)]+2}", "10")]
    [InlineData("(3)2", "6")]
    [InlineData("2(3)4", "24")]
    [InlineData("(1+2)(3+4)", "21")]
    [InlineData("2(3)+(3)", "9")]
    [InlineData("3-(1-3)", "5")]
    [InlineData("8÷2", "4")]
    [InlineData("5÷2", "2.5")]
    [InlineData("0x(1-3)", "0")]
    [InlineData("1÷3", "0.333333333333333")]
    [InlineData("()", null)]
    [InlineData(")1+1(", null)]
    [InlineData("2x(1+1", null)]
    [InlineData("(1+)", null)]
    [InlineData("((1+1)x2)", null)]
    [InlineData("1÷0", null)]
    public void Brackets_go_from_the_inner_kind_to_the_outer(string submission, string? value) => Assert.Equal(value, Arithmetic.Calculate(submission));
}
