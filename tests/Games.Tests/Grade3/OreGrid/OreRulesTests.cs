using Tolvik.Games.Grade3.OreGrid;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.OreGrid;

public class OreRulesTests
{
    [Theory]
    [InlineData("2x1=?,1x2=?", 2, "2x1=? 2, 1x2=? 2", 2, 1)]
    [InlineData("3x7=?, 7x3=?", 21, "3x7=? 21, 7x3=? 21", 3, 7)]
    [InlineData("2x3x4", 24, "2x3=? 6, 2x3x4=? 18", 8, 3)]
    [InlineData("2x3x1", 6, "2x3=? 6, 2x3x1=? 0", 2, 3)]
    [InlineData("4x3x2", 24, "4x3=? 12, 4x3x2=? 12", 4, 6)]
    [InlineData("(2x2)+?=2x3", 2, "(2x2)+?=2x3 2", 2, 3)]
    [InlineData("?+(3x2)=3x4", 6, "?+(3x2)=3x4 6", 3, 4)]
    public void A_question_is_asked_in_steps_and_has_one_array(string text, int answer, string steps, int columns, int rows)
    {
        var order = Read(text, $"{answer}");
        Assert.Equal(steps, string.Join(", ", order.Steps.Select(step => $"{step.Sum} {step.Ores}")));
        Assert.Equal((columns, rows), (order.Solved.Columns, order.Solved.Rows));
    }

    [Fact]
    public void The_known_block_lies_on_the_side_where_the_sum_has_it()
    {
        Assert.Equal([new(0, 0), new(1, 0), new(0, 1), new(1, 1)], Read("(2x2)+?=2x3", "2").Given);
        Assert.Equal([new(8, 0), new(9, 0), new(10, 0), new(8, 1), new(9, 1), new(10, 1)], Read("?+(3x2)=3x4", "6").Given);
        Assert.Empty(Read("2x3x4", "24").Given);
    }

    [Theory]
    [InlineData("2x1=?", "2")]
    [InlineData("2x1=?,1x2=?", "3")]
    [InlineData("2x1=?,1x3=?", "2")]
    [InlineData("9x10=?,10x9=?", "90")]
    [InlineData("2x3", "6")]
    [InlineData("2x3x4", "20")]
    [InlineData("2x3x0", "0")]
    [InlineData("2x0=?,0x2=?", "0")]
    [InlineData("4x5x5", "100")]
    [InlineData("(2x9)+?=3x9", "9")]
    [InlineData("(2x2)+?=2x3", "two")]
    [InlineData("99999999999x2x2", "4")]
    [InlineData(null, null)]
    public void What_no_child_could_build_is_refused(string? text, string? answer) =>
        Assert.Throws<FormatException>(() => Read(text, answer));

    [Fact]
    public void Later_levels_take_more_ores_or_more_thought() => MakerCheck.GrowsHarder(new OreQuestions(), (order, _) =>
        (int)order.Kind * 100 + order.Solved.Total);

    [Fact]
    public void All_that_is_packed_can_be_built() => MakerCheck.AllCanBeRead<ResponseQuestion>("234", (record, _) => OreOrder.Read(record));

    private static OreOrder Read(string? text, string? answer) => OreOrder.Read(new() { question = text, answer = answer });
}
