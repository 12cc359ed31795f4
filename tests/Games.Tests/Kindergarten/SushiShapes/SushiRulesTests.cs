using Tolvik.Games.Kindergarten.SushiShapes;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SushiShapes;

public class SushiRulesTests
{
    [Theory]
    [InlineData("3334", true)]
    [InlineData("4333", true)]
    [InlineData("334", false)]
    [InlineData("33344", false)]
    [InlineData("33345", false)]
    [InlineData("3444", false)]
    [InlineData("", false)]
    public void The_bowl_holds_just_what_was_ordered(string angles, bool isRight) =>
        Assert.Equal(isRight, AngleOrders.Of([4, 4, 4, 0], [3, 1, 0, 0]).IsMetBy(angles.Select(count => AngleOrders.Shapes[count - '3'])));

    [Fact]
    public void An_order_is_worded_for_one_and_for_several_and_read_from_either_kind_of_record()
    {
        var record = AngleOrders.Write(AngleOrders.Of([4, 0, 4, 4], [0, 0, 1, 3]));
        Assert.Equal("1 Pentagon and 3 Hexagons", record.question);
        Portion[] wanted = [new(FlatShape.Pentagon, 1), new(FlatShape.Hexagon, 3)];
        Assert.Equal(wanted, AngleOrders.Read(new() { questions = record.questions, answers = record.answers }).Wanted);
        (record.questions, record.answers) = (null, null);
        Assert.Equal(wanted, AngleOrders.Read(record).Wanted);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(6, 1)]
    public void An_order_that_the_board_cannot_meet_is_refused(int laid, int wanted) =>
        Assert.Throws<FormatException>(() => AngleOrders.Of([laid, 2, 2, 2], [wanted, 0, 0, 0]));

    [Theory]
    [InlineData("c", 1, FlatShape.Circle, 5, 2)]
    [InlineData("R", 4, FlatShape.Rectangle, 5, 2)]
    [InlineData("R", 5, FlatShape.Rectangle, 3, 3)]
    [InlineData("squares", 3, FlatShape.Square, 5, 2)]
    [InlineData("Triangle", 5, FlatShape.Triangle, 3, 4)]
    public void Every_piece_of_the_named_shape_is_wanted(string question, int level, FlatShape shape, int each, int kinds)
    {
        for (var seed = 0; seed < 20; seed++)
        {
            var order = CollectOrders.Read(question, level, new(seed));
            Assert.Equal([new(shape, each)], order.Wanted);
            Assert.Contains(order.Wanted[0], order.Laid);
            Assert.DoesNotContain(order.Laid, portion => (shape, portion.Shape) is (FlatShape.Rectangle, FlatShape.Square));
            Assert.Equal(Enumerable.Repeat(each, kinds), order.Laid.DistinctBy(portion => portion.Shape).Select(portion => portion.Count));
        }
    }

    [Fact]
    public void Orders_grow() => MakerCheck.GrowsHarder(new SushiAngleQuestions(), (order, _) =>
        order.WantedPieces.Count() + order.Wanted.Count + order.Laid.Count);

    [Fact]
    public void All_that_is_packed_can_be_played()
    {
        foreach (var planet in new[] { "112", "150" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P112>(planet, (record, _) => AngleOrders.Read(record));
        foreach (var planet in new[] { "502", "503" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P112>(planet, (record, level) => CollectOrders.Read(record.question, level, new(1)));
    }
}
