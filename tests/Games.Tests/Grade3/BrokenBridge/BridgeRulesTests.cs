using Tolvik.Games.Grade3.BrokenBridge;

namespace Tolvik.Games.Tests.BrokenBridge;

public class BridgeRulesTests
{
    private const int Draws = 2000;

    [Theory]
    [InlineData("+3", 3, 4, 10)]
    [InlineData("x3", 3, 3, 21)]
    [InlineData("+10", 1, 11, 11)]
    [InlineData("x1", 2, 1, 4)]
    public void A_piece_goes_on_from_the_right_number_before_the_gap(string piece, int plank, int first, int mended)
    {
        // 1, 4, 7, 10, 13 whatever was laid before.
        var pattern = new Pattern(1, new(IsAddition: true, 3));
        Assert.Equal(first, pattern.Mended(1, Step.Read(piece)));
        Assert.Equal(mended, pattern.Mended(plank, Step.Read(piece)));
    }

    [Theory]
    [InlineData("2,4,6,8,10", "+2", true)]
    [InlineData("1,5,25,125,625", "x5", true)]
    [InlineData("2,4,6,8,11", "+2", false)]
    [InlineData("2,4,8,16,32", "+2", false)]
    [InlineData("2,4,8,16,32", "2", false)]
    [InlineData("2,4,8,16,", "x2", false)]
    public void A_bridge_that_no_step_mends_is_refused(string planks, string answer, bool isSound)
    {
        ResponseQuestion_P249 plain = new() { answer = answer, parameters = planks.Split(',') };
        ResponseQuestion_P249 adaptive = new() { answer = answer, question_objects = planks.Split(',') };
        foreach (var record in new[] { plain, adaptive })
            if (isSound)
                Assert.Equal(planks, string.Join(',', Pattern.Read(record).Planks));
            else
                Assert.Throws<FormatException>(() => Pattern.Read(record));
    }

    [Theory]
    [InlineData(1, "1 2 3")]
    [InlineData(2, "12 13 23")]
    [InlineData(3, "1 2 3")]
    [InlineData(4, "12 13 23")]
    [InlineData(5, "12 13 23")]
    public void The_ends_of_a_bridge_are_never_missing(int level, string gaps)
    {
        var drawn = Enumerable.Range(0, 100).Select(seed => string.Concat(Pattern.DrawGaps(level, new(seed))));
        Assert.Equal(gaps, string.Join(' ', drawn.Distinct().Order()));
    }

    [Theory]
    [InlineData(1, "+2", "+1 +10 +2 +3 +4 +5 +6 +7 +8 +9")]
    [InlineData(3, "x1", "x1 x2 x3 x4 x5")]
    [InlineData(4, "x5", "x1 x2 x3 x4 x5")]
    [InlineData(4, "x7", "x1 x10 x2 x3 x4 x5 x6 x7 x8 x9")]
    public void Three_wrong_steps_of_the_same_sign_lie_beside_the_right_one(int level, string step, string offered)
    {
        var pattern = new Pattern(1, Step.Read(step));
        var deals = Enumerable.Range(0, Draws).Select(seed => pattern.Deal(level, new(seed))).ToArray();
        Assert.All(deals, deal => Assert.Equal((4, 1), (deal.Distinct().Count(), deal.Count(piece => piece == step))));
        Assert.Equal(offered, string.Join(' ', deals.SelectMany(deal => deal).Distinct().Order(StringComparer.Ordinal)));
    }

    /// <summary>A child who doesn't look at the bridge takes the largest number, or the only piece with another sign.</summary>
    [Fact]
    public void Neither_size_nor_the_odd_sign_tells_the_step()
    {
        for (var level = 1; level <= 5; level++)
        {
            var (bySize, bySign) = (0, 0);
            for (var seed = 0; seed < Draws; seed++)
            {
                var pattern = new BridgeQuestions().Make(level, seed);
                var steps = pattern.Deal(level, new(seed)).Select(piece => Step.Read(piece)).ToArray();
                bySize += steps.MaxBy(step => step.Number) == pattern.Step ? 1 : 0;
                var odd = steps.GroupBy(step => step.IsAddition).Where(group => group.Count() == 1).ToArray();
                bySign += odd.Length == 1 && odd[0].Single() == pattern.Step ? 1 : 0;
            }
            Assert.True(bySize < Draws * 0.36 && bySign < Draws * 0.3, $"Level {level}: size wins {bySize}, the odd sign {bySign}");
        }
    }

    [Fact]
    public void Each_level_has_larger_numbers_or_more_gaps() => MakerCheck.GrowsHarder(new BridgeQuestions(),
        (pattern, level) => pattern.Planks.Average() + (pattern.Step.IsAddition ? 0 : 150) + 100 * Pattern.DrawGaps(level, new(1)).Length);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P249>("249", (record, _) => Pattern.Read(record));
}
