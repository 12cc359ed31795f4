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
    [InlineData(10, 4, 1)]
    [InlineData(4, 10, -1)]
    [InlineData(7, 7, 0)]
    public void The_larger_part_gets_more_of_the_side(int first, int rest, int more) =>
        Assert.Equal(more, Math.Sign(AreaGrid.Share(new(first, rest)) - 0.5f));

    [Fact]
    public void All_questions_can_be_read_and_grow()
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P259>("259", (record, _) => AreaModel.Read(record));
        MakerCheck.GrowsHarder(new AreaQuestions(), (model, _) => model.Total);
    }

    /// <summary>
    /// Tries a habit: two options stay on the tray, and the others go into the cells from the largest to the smallest.
    /// </summary>
    [Fact]
    public void Options_sorted_by_size_are_seldom_the_answer()
    {
        const int draws = 1000;
        for (var level = 1; level <= 5; level++)
        {
            var wins = new Dictionary<(int, int), int>();
            for (var seed = 0; seed < draws; seed++)
            {
                var model = new AreaQuestions().Make(level, seed);
                var options = new AreaGrid(model.A, model.B).Options(new Random(seed));
                var sorted = options.OrderDescending().ToList();
                for (var one = 0; one < sorted.Count; one++)
                    for (var other = one + 1; other < sorted.Count; other++)
                        if (sorted.Where((_, i) => i != one && i != other).SequenceEqual(options.Take(AreaGrid.Cells)))
                            wins[(one, other)] = wins.GetValueOrDefault((one, other)) + 1;
            }
            Assert.True(wins.Values.Max() < 0.4 * draws, $"level {level}: {wins.Values.Max()} of {draws}");
        }
    }
}
