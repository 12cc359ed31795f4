using Tolvik.Games.Grade1.SpyHeights;

namespace Tolvik.Games.Tests.Grade1;

public class SpyHeightsRulesTests
{
    [Theory]
    [InlineData("012", Direction.Ascend, "Lands Lands Lands")]
    [InlineData("102", Direction.Ascend, "Bumps")]
    [InlineData("021", Direction.Ascend, "Lands Bumps")]
    [InlineData("210", Direction.Ascend, "Bumps")]
    [InlineData("210", Direction.Descend, "Lands Lands Lands")]
    [InlineData("201", Direction.Descend, "Lands Overshoots")]
    [InlineData("120", Direction.Descend, "Overshoots")]
    public void The_run_ends_at_the_first_object_out_of_place(string row, Direction direction, string jumps) =>
        Assert.Equal(jumps, string.Join(' ', SpyHeightsRules.Run(row.Select(digit => digit - '0'), direction)));

    [Theory]
    [InlineData(1, "3", "1", "2", "1 Descend 222")]
    [InlineData(1, "1", "0", "2", "1 Ascend 222")]
    [InlineData(2, "", "0", "1", "0 Descend 111")]
    [InlineData(3, "3", "1", "3,0,1", "1 Ascend 333")]
    [InlineData(4, "1", "?", "3, 0,1", "1 Descend 301")]
    [InlineData(5, "1, 3", "1", "0", "2 Ascend 000")]
    [InlineData(5, "1", "1", "0,0,0", "1 Ascend 000")]
    [InlineData(1, "4", "", "0", null)]
    [InlineData(3, "", "1", "0", null)]
    [InlineData(2, "", "1", "4", null)]
    public void The_level_says_how_a_record_is_read(int level, string heights, string order, string shapes, string? expected)
    {
        var record = new ResponseQuestion_P213 { answer_option_1 = heights, answer_option_2 = order, question_shapes = shapes };
        var read = SpyHeightsRules.Read(record, level, before: Direction.Descend);
        Assert.Equal(expected, read is null ? null : $"{read.PicksNeeded} {read.Direction} {string.Concat(read.Shapes)}");
    }

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P213>("213", (record, level) => SpyHeightsRules.Read(record, level));
}
