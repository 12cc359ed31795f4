using Tolvik.Games.Grade4.BatteryTenths;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class TenthsTaskTests
{
    [Theory]
    [InlineData("3/10", "4/100", "34/100")]
    [InlineData("1/10", "2/10", "30/100")]
    [InlineData("28/100", "34/100", "62/100")]
    [InlineData("9/100", "9/10", "99/100")]
    public void Tenths_and_hundredths_add_up_in_hundredths(string first, string second, string sum) =>
        Assert.Equal(sum, $"{TenthsTask.ReadSum(new() { question_param_1 = first, question_param_2 = second }, isAdded: true).Sum}");

    [Theory]
    [InlineData("3/10", "0.3", "0.30")]
    [InlineData("30/100", "0.3", "0.30")]
    [InlineData("25/100", "0.25", "0.25")]
    [InlineData("7/100", "0.07", "0.07")]
    [InlineData("10/10", "1.0", "1.00")]
    public void A_decimal_never_loses_its_hundredths(string fraction, string one, string two)
    {
        var task = TenthsTask.ReadDistance(new() { question = fraction });
        Assert.Equal((one, two), (task.Decimal(hasTwoPlaces: false), task.Decimal(hasTwoPlaces: true)));
    }

    [Theory]
    [InlineData("1/2", "1/10")]
    [InlineData("0/10", "1/10")]
    [InlineData("11/10", "1/10")]
    [InlineData("6/10", "40/100")] // The wheel stops at 99.
    [InlineData("6/10", null)]
    [InlineData("", "")]
    public void What_no_battery_or_wheel_can_show_is_refused(string first, string? second) => Assert.Throws<FormatException>(() =>
        TenthsTask.ReadSum(new() { question_param_1 = first, question_param_2 = second }, isAdded: true));

    [Theory]
    [InlineData(1, 10, 2, 10)]
    [InlineData(10, 10, 1, 10)]
    [InlineData(95, 100, 85, 100)]
    [InlineData(40, 100, 30, 50)]
    public void Three_different_batteries_lie_near_the_right_one(int count, int parts, int lowest, int highest)
    {
        var task = new TenthsTask(new(count, parts));
        var dice = new Random(1);
        for (var i = 0; i < 200; i++)
        {
            var options = task.Options(dice);
            Assert.Equal(3, options.Select(option => option.Numerator).Distinct().Count());
            Assert.Contains(task.First, options);
            Assert.All(options, option => Assert.Equal(parts, option.Denominator));
            Assert.All(options.Where(option => option != task.First), option => Assert.InRange(option.Numerator, lowest, highest));
        }
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        // More digits that count, and another tenth that they make.
        MakerCheck.GrowsHarder(new SumQuestions(), (task, _) => task.Second is { } second
            ? Digits(task.First) + Digits(second) + (Ones(task.First) + Ones(second) > 9 ? 1 : 0)
            : 0);
        MakerCheck.AllCanBeRead<ResponseQuestion_P301>("301", (record, level) => TenthsTask.ReadSum(record, level > 1));
        MakerCheck.AllCanBeRead<ResponseQuestion_P301>("305", (record, _) => TenthsTask.ReadDistance(record));

        static int Ones(Fraction fraction) => fraction.Over(100).Numerator % 10;

        static int Digits(Fraction fraction) => fraction.Denominator == 10 ? 1 : fraction.Numerator < 10 ? 2 : 3;
    }
}
