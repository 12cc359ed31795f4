using Tolvik.Games.Grade4.RefuelTheRobot;

namespace Tolvik.Games.Tests.Grade4;

public class AreaModelTests
{
    private static AreaModel Read(string question, string first, string second) =>
        AreaModel.Read(new() { question = question, question_param_1 = first, question_param_2 = second });

    [Theory]
    [InlineData("14x14", "10", "10", new[] { 100, 40, 40, 16 }, 196)]
    [InlineData("13x18", "10", "10", new[] { 100, 80, 30, 24 }, 234)]
    [InlineData("25x19", "5", "10", new[] { 50, 45, 200, 180 }, 475)]
    public void The_parts_make_four_products(string question, string first, string second, int[] products, int total)
    {
        var model = Read(question, first, second);
        var grid = new AreaGrid(Across: model.B, Down: model.A);
        Assert.Equal(products, Enumerable.Range(0, AreaGrid.Cells).Select(grid.Product));
        Assert.Equal(total, model.Total);
        Assert.Equal(model, AreaModel.Read(model.ToRecord()));
    }

    [Theory]
    [InlineData("14", "10", "10")]
    [InlineData("14x2.5", "10", "1")]
    [InlineData("14x20", "10", "20")]
    [InlineData("14x20", "10", "")]
    [InlineData("250x80", "200", "50")]
    public void What_has_no_four_cells_or_no_room_is_refused(string question, string first, string second) =>
        Assert.Throws<FormatException>(() => Read(question, first, second));

    [Theory]
    [InlineData(10, 4, 2 / 3f)]
    [InlineData(4, 10, 1 / 3f)]
    [InlineData(7, 7, 0.5f)]
    public void The_larger_part_gets_two_thirds(int first, int rest, float share) => Assert.Equal(share, AreaGrid.Share(new(first, rest)));

    [Fact]
    public void All_questions_can_be_read_and_grow()
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P259>("259", (record, _) => AreaModel.Read(record));
        MakerCheck.GrowsHarder(new AreaQuestions(), (model, _) => model.Total);
    }
}
