using Tolvik.Games.Grade1.LakeBridge;

namespace Tolvik.Games.Tests.Grade1;

public class BridgeRulesTests
{
    [Theory]
    [InlineData(1, "15 25 35", null)]
    [InlineData(2, "35 25 15", null)]
    [InlineData(2, "35 25 20", 0)]
    [InlineData(2, "15 25 30", 2)]
    [InlineData(3, "15 25 35 45 55", null)]
    [InlineData(4, "55 25 35 45 15", 0)]
    [InlineData(5, "15 25 55 45 35", 2)]
    [InlineData(5, "15 25 35 45 50", 4)]
    public void The_guide_falls_at_the_first_wrong_step(int level, string laid, int? step) =>
        Assert.Equal(step, Bridge.Pattern(ResponseQuestion_P203.Pattern(15, 10), level).FirstWrongStep(laid.Split(' ')));

    [Theory]
    [InlineData(2, 2, 2, 5)]
    [InlineData(30, -10, 11, 30)]
    [InlineData(0, 1, 0, 4)]
    [InlineData(7, 1, 4, 11)]
    public void Only_one_pair_of_boards_makes_a_pattern(int first, int stride, int lowest, int highest)
    {
        var bridge = Bridge.Pattern(ResponseQuestion_P203.Pattern(first, stride), level: 1);
        for (var seed = 0; seed < 200; seed++)
        {
            var boards = bridge.Deal(new(seed));
            Assert.Equal(4, boards.Distinct().Count());
            Assert.All(boards.Except(bridge.Missing), number => Assert.InRange(number, lowest, highest));
            var pairs = boards.SelectMany(left => boards.Where(right => left < right && left + right == 2 * (first + stride)));
            Assert.Equal(Math.Max(first, first + 2 * stride), Assert.Single(pairs));
        }
    }

    [Fact]
    public void A_sum_gets_boards_that_may_be_right_by_their_size_or_last_digit()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var boards = Bridge.Addition(ResponseQuestion_P203.Addition(14, 10)).Deal(new(seed));
            Assert.All(boards, number => Assert.InRange(number, 14, 34));
            Assert.Single(boards, 24);
            Assert.Contains(boards, number => number != 24 && number % 10 == 4);
        }
    }

    [Fact]
    public void No_order_of_size_mends_a_third_of_the_bridges()
    {
        const int draws = 2000;
        for (var level = 1; level <= 5; level++)
        {
            var best = Enumerable.Range(0, draws).Select(seed =>
            {
                var bridge = Bridge.Pattern(new BridgePatternQuestions().Make(level, seed), level);
                var bySize = bridge.Deal(new(seed)).Order().ToList();
                return string.Concat(bridge.Missing.Select(number => bySize.IndexOf(number)));
            }).CountBy(ranks => ranks).MaxBy(way => way.Value);
            Assert.True(best.Value < draws / 3, $"Level {level}: the boards {best.Key} by size win {best.Value} of {draws}");
        }
    }

    [Fact]
    public void Patterns_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new BridgePatternQuestions(),
            (record, level) => 50 * Bridge.StepsAt(level) + MakerCheck.Largest(record.answer!));
        MakerCheck.AllCanBeRead<ResponseQuestion_P203>("203", Bridge.Pattern);
        MakerCheck.AllCanBeRead<ResponseQuestion_P203>("206", (record, _) => Bridge.Addition(record));
    }
}
