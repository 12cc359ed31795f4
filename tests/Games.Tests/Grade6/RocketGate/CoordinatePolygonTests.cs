using Tolvik.Games.Grade6.RocketGate;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.RocketGate;

public class CoordinatePolygonTests
{
    [Theory]
    [InlineData("Square", "(-1,1);(1,1);(-1,-1);(1,-1)", 2, 2)]
    [InlineData("Rectangle", "(-4,3);(2,3);(-4,-1);(2,-1)", 6, 4)]
    [InlineData("RightAngle", "(1,3);(1,-1);(4,-1)", 3, 4)]
    [InlineData("Triangle", "(0,5);(-2,-3);(2,-3)", 4, 8)]
    [InlineData("PentagonUp", "(0,3);(-2,1);(2,1);(-2,-3);(2,-3)", 4, 6)]
    [InlineData("PentagonDown", "(0,-4);(-1,1);(1,1);(-1,-1);(1,-1)", 2, 5)]
    [InlineData("PentagonLeft", "(-5,0);(-2,2);(2,2);(-2,-2);(2,-2)", 7, 4)]
    [InlineData("PentagonRight", "(4,1);(-1,2);(1,2);(-1,0);(1,0)", 5, 2)]
    public void Width_and_height_are_those_of_the_whole_polygon(string kind, string corners, int width, int height)
    {
        var polygon = CoordinatePolygon.Read(corners, kind);
        Assert.Equal((width, height, corners), (polygon.Width, polygon.Height, polygon.Write()));
    }

    [Theory]
    [InlineData("Triangle", "(-1,1);(1,1);(-1,-1);(1,-1)")]
    [InlineData("Square", "(1,1);(1,1);(-1,-1);(1,-1)")]
    [InlineData("Triangle", "(0,6);(-2,-3);(2,-3)")]
    [InlineData("Triangle", "(0,2.5);(-2,-3);(2,-3)")]
    [InlineData("Triangle", "(0,x);(-2,-3);(2,-3)")]
    [InlineData("Hexagon", "(0,3);(-2,1);(2,1);(-2,-3);(2,-3)")]
    [InlineData("Square", null)]
    public void What_the_points_cant_be_laid_on_is_refused(string kind, string? corners) =>
        Assert.Throws<FormatException>(() => CoordinatePolygon.Read(corners, kind));

    [Fact]
    public void The_outline_runs_clockwise_from_below_whatever_the_order_of_the_points()
    {
        Assert.Equal([new(-1, -1), new(0, 1), new(1, -1)], CoordinatePolygon.Around([new(0, 1), new(1, -1), new(-1, -1)]));
        Assert.Equal([new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)],
            CoordinatePolygon.Around([new(-1, 1), new(1, 1), new(-1, -1), new(1, -1)]));
    }

    /// <summary>Two polygons of which a child is told the same would make one right answer wrong.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void What_is_told_leaves_one_polygon(int level) => Assert.All(
        Enumerable.Range(0, 20000).Select(seed => new PolygonRocketQuestions().Make(level, seed)).GroupBy(polygon =>
        (
            polygon.Kind, string.Join(' ', polygon.Corners.Take(polygon.TellsCorners(level))),
            CoordinatePolygon.TellsWidth(level) ? polygon.Width : 0, CoordinatePolygon.TellsHeight(level) ? polygon.Height : 0)),
        alike => Assert.Single(alike.Select(polygon => polygon.Write()).Distinct()));

    [Fact]
    public void Each_level_leaves_more_to_find_out() => MakerCheck.GrowsHarder(new PolygonRocketQuestions(), (polygon, level) =>
        polygon.Corners.Count - polygon.TellsCorners(level) + (CoordinatePolygon.TellsHeight(level) ? 1 : 0));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<PolygonRecord>("320", (record, _) => CoordinatePolygon.Read(record.question, record.question_modifier));
}
