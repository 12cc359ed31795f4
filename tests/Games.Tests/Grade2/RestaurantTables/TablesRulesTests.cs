using Tolvik.Games.Grade2.RestaurantTables;

namespace Tolvik.Games.Tests.RestaurantTables;

public class TablesRulesTests
{
    [Theory]
    [InlineData(1, "7", "4", "Null", 7)]
    [InlineData(2, "3", "4", "Add", 7)]
    [InlineData(2, "9", "4", "Subtract", 5)]
    [InlineData(3, "2, 3", "4,1", "Add", 10)]
    [InlineData(3, " 3 ,10", "4, 5 ", "Subtract", 10)]
    [InlineData(4, "2, 3", "4, 1", "Null", 6)]
    public void Each_box_counts_for_what_its_screen_says(int level, string first, string second, string type, int total)
    {
        var order = Order.Read(new() { used_object_1 = first, used_object_2 = second, question_type = type }, level);
        Assert.Equal(total, order.Total);
        Assert.Equal(order, Order.Read(order.ToRecord(level), level));
    }

    [Theory]
    [InlineData(1, "10", "4", "Null")]
    [InlineData(1, "2, 3", "4", "Null")]
    [InlineData(3, "2", "4, 1", "Add")]
    [InlineData(3, "5, 2", "4, 1", "Add")]
    [InlineData(2, "3", "4", "Subtract")]
    [InlineData(5, "4, 20", "4, 10", "Add")]
    [InlineData(2, "3", "4", "Times")]
    [InlineData(2, null, "4", "Add")]
    public void What_cannot_be_laid_or_dialled_is_refused(int level, string? first, string second, string type)
    {
        var record = new ResponseQuestion_P309 { used_object_1 = first, used_object_2 = second, question_type = type };
        Assert.Throws<FormatException>(() => Order.Read(record, level));
    }

    [Theory]
    [InlineData(2, 1, 1, 1)]
    [InlineData(4, 2, 2, 5)]
    [InlineData(5, 2, 6, 10)]
    public void The_other_tables_look_like_those_that_are_asked_for(int level, int tables, int fewest, int most)
    {
        var others = Enumerable.Range(0, 200).Select(seed => Order.Others(level, new(seed))).ToArray();
        Assert.All(others, each => Assert.Equal(tables, each.Length));
        var counts = others.SelectMany(each => each).Select(serving => serving.Each).ToArray();
        Assert.Equal((fewest, most), (counts.Min(), counts.Max()));
    }

    [Fact]
    public void Every_question_can_be_laid_and_dialled() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P309>("309", Order.Read);

    [Fact]
    public void There_is_more_to_count_and_then_each_box_holds_more() => MakerCheck.GrowsHarder(new TablesQuestions(),
        (question, _) => question.Order.First.Total + (question.Order.Wanted == Wanted.First ? 0 : question.Order.Second.Total));

    [Fact]
    public void The_fullest_table_or_the_number_of_boxes_is_a_poor_guess()
    {
        for (var level = 1; level <= 5; level++)
        {
            var orders = Enumerable.Range(0, 1000).Select(seed => new TablesQuestions().Make(level, seed).Order).ToArray();
            Assert.InRange(orders.Count(order => order.Total == Math.Max(order.First.Total, order.Second.Total)), 0, 600);
            if (level > 1)
                Assert.InRange(orders.Count(order => order.Total == order.First.Plates + order.Second.Plates), 0, 600);
        }
    }
}
