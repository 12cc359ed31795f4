using Tolvik.Games.Grade1.PartsFactory;

namespace Tolvik.Games.Tests.PartsFactory;

public class FactoryRulesTests
{
    public static TheoryData<FactoryOrder, string, string, int[]> Orders => new()
    {
        { FactoryOrder.Total(2, 5), "7", "2+5=?", [0, 1] },
        { FactoryOrder.HowMany(3, 7, kind: 1), "7", "?", [1] },
        { FactoryOrder.Least([6, 4, 2]), "C", "?", [2] },
        { FactoryOrder.Difference([3, 2, 9], "Category", 0, 2), "6", "9-3=?", [0, 2] },
        { FactoryOrder.Difference([12, 1, 2], "Parts", 0, 1), "11", "12-1=?", [0, 1] },
    };

    [Theory]
    [MemberData(nameof(Orders), DisableDiscoveryEnumeration = true)]
    public void The_answer_is_worked_out_from_the_rows_it_concerns(FactoryOrder made, string answer, string working, int[] rows)
    {
        var order = FactoryOrder.Read(made.ToRecord());
        Assert.Equal((answer, working), (order.Answer, order.Working));
        Assert.Equal(rows, order.Concerned);
        Assert.Equal(answer == "C" ? 2 : int.Parse(answer), order.Counted.Count());
    }

    [Theory]
    [InlineData("B", "A C")]
    [InlineData("3", "1 2 4 5 6")]
    [InlineData("11", "1 2 3 4 5 6")]
    public void The_dial_offers_the_answer_and_two_different_others(string answer, string others)
    {
        var random = new Random(1);
        var dials = Enumerable.Range(0, 60).Select(_ => new FactoryOrder(1, 2, 3, "", answer).Choices(7, random)).ToArray();
        Assert.All(dials, dial => Assert.Equal(2, dial.Except([answer]).Count()));
        Assert.Equal([0, 1, 2], dials.Select(dial => Array.IndexOf(dial, answer)).Distinct().Order());
        Assert.Equal(others.Split(' '), dials.SelectMany(dial => dial).Except([answer]).Order());
    }

    [Theory]
    [InlineData("13", "3")]
    [InlineData("-1", "3")]
    [InlineData(null, "3")]
    [InlineData("2", "D")]
    public void What_chart_or_dial_cannot_show_is_refused(string? count, string answer) => Assert.Throws<FormatException>(() =>
        FactoryOrder.Read(new() { question_params = [count, "1", "0"], answer = answer }));

    [Fact]
    public void The_longer_bar_grows_with_the_level() =>
        MakerCheck.GrowsHarder(new PartsDifferenceQuestions(), (order, _) => order.Concerned.Max(kind => order.Counts[kind]));

    [Theory]
    [InlineData("202")]
    [InlineData("264")]
    public void All_packed_questions_can_be_read(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_Factory>(planet, (record, _) => FactoryOrder.Read(record));
}
