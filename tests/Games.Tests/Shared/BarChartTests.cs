using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class BarChartTests() : PieceTests("BarChart")
{
    private static string Numbers(BarChart chart) =>
        string.Join(' ', chart.Object.Children.Where(mark => mark.Active && mark.Name == "number").Select(mark => mark.Get<Label>().Text));

    /// <summary>Where a bar ends, in units of the scale.</summary>
    private static float Read(BarChart chart, int bar, int end) => chart.Bars[bar].Height / chart.height * end;

    [Theory]
    [InlineData("7,2,5", 0, "0 2 4 6 8")]
    [InlineData("3,1", 0, "0 1 2 3")]
    [InlineData("0,0", 0, "0 1")]
    [InlineData("25,40,10", 60, "0 20 40 60")]
    [InlineData("12,95", 0, "0 20 40 60 80 100")]
    public void Each_bar_ends_at_its_value_on_a_scale_that_can_be_read(string values, int highest, string numbers)
    {
        var chart = The<BarChart>("letters chart");
        int[] shown = [.. values.Split(',').Select(int.Parse)];
        chart.Show(shown, highest: highest);
        Stage.Seconds(1);
        Assert.Equal(numbers, Numbers(chart));
        var end = int.Parse(numbers.Split(' ')[^1]);
        Assert.All(shown.Index(), bar => Assert.Equal(bar.Item, Read(chart, bar.Index, end), end * 0.005f));
    }
}

public class FractionAreaTests
{
    [Fact]
    public void The_product_has_a_cell_for_each_of_its_parts()
    {
        var places = FractionArea.Places(new(2, 4), new(1, 2), 800, 400).ToList();
        Assert.Equal([new(-300, 100), new(-100, 100)], places);
    }
}
