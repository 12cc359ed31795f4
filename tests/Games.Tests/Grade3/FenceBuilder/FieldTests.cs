using Tolvik.Games.Grade3.FenceBuilder;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.FenceBuilder;

public class FieldTests
{
    [Theory]
    [InlineData("- - 3 - -", 1, 4)]
    [InlineData("- - 234 - -", 3, 8)]
    [InlineData("- 23 23 - -", 4, 8)]
    [InlineData("- 23 45 - -", 4, 12)]
    [InlineData("- 234 24 234 -", 8, 12)] // A ring: no fence towards the grass inside
    [InlineData("- 34 24 234 -", 7, 16)] // One corner is missing, so the grass isn't walled in
    [InlineData("- 2345 25 2345 -", 10, 14)]
    [InlineData("013456 013456 023456 023456 0123456", 31, 34)] // A crooked way out, and the same upside down
    [InlineData("0123456 023456 023456 013456 013456", 31, 34)]
    public void The_fence_runs_around_the_plots_but_not_around_grass_that_they_wall_in(string rows, int area, int perimeter)
    {
        var field = Field.Parse(rows);
        Assert.Equal((area, perimeter), (field.Area, field.Perimeter));
    }

    [Fact]
    public void A_field_reaches_over_sides_and_not_over_corners() =>
        Assert.Equal([new(2, 2), new(3, 2)], Field.Parse("- 4 23 - 6").ConnectedTo(new Cell(2, 2)).Plots);

    [Theory]
    [InlineData(1, "6", "- 234 234 - -", "- 234 23 - -")]
    [InlineData(2, "10", "- - 2345 - -", "- - 234 - -")]
    [InlineData(3, ">5", "- 234 234 - -", "- 234 23 - -")]
    [InlineData(4, ">8", "- 234 234 - -", "- 23 23 - -")]
    [InlineData(5, "4,8", "- 23 23 - -", "- - 2345 - -")]
    [InlineData(5, "4, 10", "- - 2345 - -", "- 23 23 - -")]
    public void A_level_says_what_its_numbers_mean(int level, string answer, string right, string wrong)
    {
        var order = FenceOrder.Read(new() { answer = answer }, level);
        Assert.Equal((true, false), (order.IsMetBy(Field.Parse(right)), order.IsMetBy(Field.Parse(wrong))));
    }

    [Theory]
    [InlineData(1, "0")]
    [InlineData(1, "36")]
    [InlineData(1, "six")]
    [InlineData(2, "7")]
    [InlineData(2, "26")]
    [InlineData(3, ">35")]
    [InlineData(4, ">24")]
    [InlineData(5, "4")]
    [InlineData(5, "4,12")]
    [InlineData(5, "9,10")]
    [InlineData(1, null)]
    public void What_nobody_can_build_is_refused(int level, string? answer) =>
        Assert.Throws<FormatException>(() => FenceOrder.Read(new() { answer = answer }, level));

    [Fact]
    public void For_every_order_a_field_is_known_that_meets_it()
    {
        var areas = Enumerable.Range(1, 35).Select(area => new FenceOrder(area, null));
        var perimeters = Enumerable.Range(2, 11).Select(half => new FenceOrder(null, 2 * half));
        var larger = areas.SkipLast(1).Concat(perimeters.SkipLast(1)).Select(order => order with { IsMore = true });
        var both = from columns in Enumerable.Range(1, 7)
                   from rows in Enumerable.Range(1, 5)
                   from area in Enumerable.Range(columns + rows - 1, (columns - 1) * (rows - 1) + 1)
                   select new FenceOrder(area, 2 * (columns + rows));
        Assert.All([.. areas, .. perimeters, .. larger, .. both], order =>
        {
            for (var seed = 0; seed < 20; seed++)
            {
                var field = Solution.For(order, new(seed));
                Assert.True(order.IsMetBy(field.ConnectedTo(field.Plots[0])), $"{order}");
            }
        });
    }

    [Fact]
    public void All_that_is_packed_can_be_played() => MakerCheck.AllCanBeRead<ResponseQuestion>("296", FenceOrder.Read);
}
