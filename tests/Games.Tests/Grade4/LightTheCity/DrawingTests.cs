using Tolvik.Games.Grade4.LightTheCity;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.LightTheCity;

public class DrawingTests
{
    // Dots are numbered in reading order, and so are the arrows around them: "a1" is the upper left one.
    [Theory]
    [InlineData(3, "a4 4 5 6 a5", Figure.Line)]
    [InlineData(3, "6 5 4 a4,a5 6", Figure.Line)]
    [InlineData(3, "a1 1 5 9 a8", Figure.Line)]
    [InlineData(4, "a4 4 7 10 13 a9", Figure.Line)]
    [InlineData(3, "a4 4,5 6 a5", null)] // A gap
    [InlineData(3, "a4 4", Figure.Ray)]
    [InlineData(3, "5 1 a1", Figure.Ray)]
    [InlineData(4, "a2 2 6 10", Figure.Ray)]
    [InlineData(3, "a2 2 3", null)] // Bent
    [InlineData(3, "a4 4,5 6", null)]
    [InlineData(3, "1 2", Figure.LineSegment)]
    [InlineData(4, "13 10 7 4", Figure.LineSegment)]
    [InlineData(4, "1 2,3 4", null)]
    [InlineData(3, "2 5 6", Figure.RightAngle)]
    [InlineData(3, "3 2 1 4 7", Figure.RightAngle)]
    [InlineData(4, "1 6 3", Figure.RightAngle)]
    [InlineData(3, "2 5 1", Figure.AcuteAngle)]
    [InlineData(4, "16 11 6 1 2 3", Figure.AcuteAngle)]
    [InlineData(3, "2 5 7", Figure.ObtuseAngle)]
    [InlineData(3, "1 5,2 4", Figure.Perpendicular)] // They cross between the dots
    [InlineData(4, "1 6 11 16,4 7 10 13", Figure.Perpendicular)]
    [InlineData(3, "4 5 6,2 5 8", Figure.Perpendicular)]
    [InlineData(3, "4 5 6,5 8", Figure.Perpendicular)]
    [InlineData(3, "4 5 6,1 5 9", null)]
    [InlineData(4, "1 2,7 11", null)]
    [InlineData(4, "a5 5 6 7 8 a6,a7 9 10 11 12 a8", Figure.Parallel)]
    [InlineData(4, "a2 2 6 10 14 a10,a11 15 11 7 3 a3", Figure.Parallel)]
    [InlineData(4, "a5 5 6 7 8 a6,a2 2 6 10 14 a10", null)]
    [InlineData(4, "5 6 7 8,9 10 11 12", null)]
    [InlineData(3, "1 2 3 6 9", Figure.RightAngle)]
    [InlineData(3, "1 2 3 6 9 8", null)]
    public void A_drawing_is_one_figure_and_no_other(int size, string strokes, Figure? expected)
    {
        var drawing = Draw(size, strokes);
        Assert.Equal(expected is { } one ? [one] : [], Enum.GetValues<Figure>().Where(drawing.Is));
    }

    [Theory]
    [InlineData("a4 4 5 6 a5", 0, null)]
    [InlineData("a4 4 5", 1, null)]
    [InlineData("1 2", 2, null)]
    [InlineData("3 2 1 4 7", 3, "90 at 0,0")]
    [InlineData("2 5 1", 3, "45 at 1,1")]
    [InlineData("2 5 7", 3, "135 at 1,1")]
    [InlineData("1 5,2 4", 4, "90 at 0.5,0.5")] // They cross between the dots
    [InlineData("1 2,7 8", 4, null)]
    public void A_drawing_tells_its_end_points_and_its_angle(string strokes, int endPoints, string? angle)
    {
        var drawing = Draw(3, strokes);
        Assert.Equal(endPoints, drawing.EndPoints.Count());
        var told = drawing.Angle is var (corner, _, degrees) ? FormattableString.Invariant($"{degrees} at {corner.X},{corner.Y}") : null;
        Assert.Equal(angle, told);
    }

    private static Drawing Draw(int size, string strokes)
    {
        var grid = new PinGrid(size);
        return new(grid, strokes.Split(',').Select(stroke => stroke.Split(' ').Select(Pin).ToArray())
            .SelectMany(stroke => stroke.Zip(stroke.Skip(1))));

        Cell Pin(string name) => grid.Pins[name[0] == 'a' ? size * size + int.Parse(name[1..]) - 1 : int.Parse(name) - 1];
    }

    [Theory]
    [InlineData(3, 8)]
    [InlineData(4, 12)]
    public void A_dot_joins_its_neighbours_and_an_arrow_only_the_dot_that_it_leads_on_from(int size, int arrows)
    {
        var grid = new PinGrid(size);
        Assert.Equal(size * size + arrows, grid.Pins.Count);
        Assert.All(grid.Pins.Where(grid.IsArrow), arrow => Assert.Equal([grid.DotOf(arrow)], grid.Pins.Where(pin => grid.MayJoin(arrow, pin))));
        Assert.Equal(8, grid.Pins.Count(pin => !grid.IsArrow(pin) && grid.MayJoin(new(1, 1), pin)));
    }

    [Fact]
    public void Every_figure_has_a_solution_that_is_right() =>
        Assert.All(
            from figure in Enum.GetValues<Figure>()
            from size in new[] { FigureTask.Small, FigureTask.Large }
            select new FigureTask(figure, size, "") into task
            where task.CanBeDrawn
            select task,
            task =>
            {
                var grid = new PinGrid(task.Size);
                var lines = task.Solution.SelectMany(stroke => stroke.Pins.Zip(stroke.Pins.Skip(1))).ToArray();
                Assert.All(lines, line => Assert.True(grid.MayJoin(line.First, line.Second)));
                Assert.True(new Drawing(grid, lines).Is(task.Figure), $"{task}");
            });

    [Theory]
    [InlineData("Parallel", "4", Figure.Parallel)]
    [InlineData("Parallel line", "4", Figure.Parallel)]
    [InlineData("Obtuse Angle", "3", Figure.ObtuseAngle)]
    [InlineData("Parallel Line", "3", null)]
    [InlineData("obtuse angle", "3", null)]
    [InlineData("Ray", "5", null)]
    [InlineData(null, null, null)]
    public void What_nobody_can_draw_is_refused(string? figure, string? size, Figure? expected)
    {
        var record = new ResponseQuestion_P303 { question = figure, question_param_1 = size };
        if (expected is null)
            Assert.Throws<FormatException>(() => FigureTask.Read(record));
        else
            Assert.Equal(expected, FigureTask.Read(record).Figure);
    }

    [Fact]
    public void Each_level_has_more_figures_or_a_larger_grid() =>
        MakerCheck.GrowsHarder(new FigureQuestions(), (task, _) => (int)task.Figure + task.Size);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P303>("303", (record, _) => FigureTask.Read(record));
}
