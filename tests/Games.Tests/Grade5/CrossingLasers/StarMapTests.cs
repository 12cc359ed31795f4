using Tolvik.Games.Grade5.CrossingLasers;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.CrossingLasers;

public class StarMapTests
{
    [Theory]
    [InlineData(1, 4, 0, true, false, 4, 0)]
    [InlineData(3, 0, 6, false, true, 0, 6)]
    [InlineData(1, 4, 6, false, false, 0, 0)] // With both given, none is fixed
    [InlineData(2, 4, 0, false, false, 0, 0)]
    [InlineData(5, 0, 6, false, false, 0, 0)]
    public void A_laser_is_fixed_on_the_first_and_the_third_level(int level, int x, int y, bool fixesX, bool fixesY, int startX, int startY)
    {
        var map = StarMap.Read(new() { answer_x = 4, answer_y = 6, initial_x = x, initial_y = y }, level);
        Assert.Equal((fixesX, fixesY, new Cell(startX, startY)), (map.IsXFixed, map.IsYFixed, map.Start));
    }

    [Theory]
    [InlineData(11, 3, 0, 0)]
    [InlineData(2, -1, 0, 0)]
    [InlineData(2, 3, 5, 0)]
    public void A_point_that_the_lasers_cant_reach_is_refused(int x, int y, int fixedX, int fixedY) => Assert.Throws<FormatException>(() =>
        StarMap.Read(new() { answer_x = x, answer_y = y, initial_x = fixedX, initial_y = fixedY }, level: 1));

    [Fact]
    public void Only_planets_with_a_name_and_a_place_are_known()
    {
        ResponseQuestion_P225 record = new() { answer_x = 1, planet_1 = "(2, 5)", planet_2_x = 3, planet_2_y = 3 };
        Assert.Empty(StarMap.Read(record, 5).Planets);
        (record.planet_1_x, record.planet_2) = (1, "");
        Assert.Equal([new("(2, 5)", new(1, 0)), new("", new(3, 3))], StarMap.Read(record, 5).Planets);
    }

    [Theory]
    [InlineData(0, 2, 0, 5, "(14, 20)")]
    [InlineData(2, 1, 3, 1, "(9, 7)")]
    public void A_point_is_written_as_the_axes_count(int x, int xStep, int y, int yStep, string written) =>
        Assert.Equal(written, new StarMap(new(7, 4), new(x, xStep), new(y, yStep), false, false, []).Asked);

    [Fact]
    public void Each_level_leaves_more_to_find_out() => MakerCheck.GrowsHarder(new LaserQuestions(), (map, _) =>
        (map.IsXFixed || map.IsYFixed ? 1 : 2) + (map.Planets.Count > 0 ? 1.5 : 0) + (map.X.Step > 1 ? 1 : 0));

    /// <summary>Two mistakes miss the star: counting from 0 in ones, and taking the second number first.</summary>
    [Fact]
    public void The_axes_have_to_be_read() => Assert.All(Enumerable.Range(0, 2000), seed =>
    {
        var map = new LaserQuestions().Make(3 + seed % 3, seed);
        Assert.NotEqual($"{map.Target}", map.Asked);
        Assert.NotEqual(map.Target, new(map.Target.Row, map.Target.Column));
        Assert.Equal(2, map.Planets.Count);
        Assert.All(map.Planets, planet => Assert.True(planet.Place.Column != map.Target.Column && planet.Place.Row != map.Target.Row));
    });

    [Fact]
    public void All_packed_questions_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P225>("225", StarMap.Read);
}
