using Tolvik.Games.Kindergarten.RailFixer;

namespace Tolvik.Games.Tests.RailFixer;

public class RailRulesTests
{
    [Theory]
    [InlineData("6,2+4,3+3,1+5", 2, 6, "2+4")]
    [InlineData("6,2+4,3+3,1+5", 3, 6, "2+4 3+3")]
    [InlineData("7,2+5,3+4,1+6,", 5, 7, "2+5 3+4 1+6")]
    [InlineData("10,1+9,2+8,3+7", 5, 10, "1+9 2+8 3+7")]
    [InlineData("10,1+9,2+8,3+7,4+6,5+5", 5, 10, "1+9 2+8 3+7")]
    public void The_level_says_how_many_pairs_are_laid_out(string text, int level, int total, string pairs)
    {
        var crossing = Crossing.Read(text, level, new(1));
        Assert.Equal((total, pairs), (crossing.Total, crossing.WritePairs("+", " ")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("6,2")]
    [InlineData("6,2+5")]
    [InlineData("6,0+6")]
    [InlineData("six,2+4")]
    public void A_bridge_that_cannot_be_mended_is_refused(string text) =>
        Assert.Throws<FormatException>(() => Crossing.Read(text, 1, new(1)));

    // Given are 1 on top, then 5 and 4 below.
    [Theory]
    [InlineData(6, 2, 3, true)]
    [InlineData(6, 3, 2, false)]
    [InlineData(6, 2, 0, false)]
    [InlineData(5, 1, 2, false)]
    public void Every_pair_has_to_make_the_total_and_not_just_be_as_long_as_the_others(int first, int second, int third, bool holds) =>
        Assert.Equal(holds, Crossing.Read("7,1+6,2+5,3+4", 5, new(1)).FilledWith([first, second, third]).Holds);

    [Theory]
    [InlineData("8,1+7,2+6,4+4", new[] { 7, 2, 4 }, 6)]
    [InlineData("6,5+1,1+5,2+4", new[] { 1, 1, 2 }, 5)]
    public void The_tray_has_a_piece_for_every_gap_and_no_other_twice(string text, int[] missing, int different)
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var tray = Crossing.Read(text, 5, new(seed)).DealTray(new(seed));
            Assert.Equal((6, different), (tray.Length, tray.Distinct().Count()));
            Assert.Equal(missing.Order(), tray.Where(missing.Contains).Order());
        }
    }

    [Fact]
    public void Each_level_has_more_pairs_or_larger_totals() =>
        MakerCheck.GrowsHarder(new RailQuestions(), (crossing, _) => crossing.Total * crossing.Pairs.Count);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P285>("285", (record, level) => Crossing.Read(record.question, level, new(1)));
}
