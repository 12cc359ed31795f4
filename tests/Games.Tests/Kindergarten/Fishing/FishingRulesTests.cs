/*
 * Checks how a record becomes a comparison and how a comparison deals its shoal of numbered fish.
 * Deals are repeated over 200 seeds, which shows both that the rules hold in each shoal and which
 * right answers turn up at all. Records that no fish from 1 to 10 could complete must be refused
 * on reading.
 */
using Tolvik.Games.Kindergarten.Fishing;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Fishing;

public class FishingRulesTests
{
    /// <summary>
    /// For 1 &lt; the deal shrinks from 5 to 2: one fish is right, and 1 is the sole number that
    /// makes the sentence false.
    /// </summary>
    [Theory]
    [InlineData("2", ">", 3, 3, new[] { 1 })]
    [InlineData("4", ">", 4, 4, new[] { 1, 2, 3 })]
    [InlineData("7", "<", 5, 5, new[] { 8, 9 })]
    [InlineData("9", "<", 3, 3, new[] { 10 })]
    [InlineData("6 ", "=", 4, 4, new[] { 6 })]
    [InlineData("1", "<", 5, 2, new[] { 2, 3, 4, 5, 6, 7, 8, 9 })]
    public void One_fish_is_right_and_numbers_grow_with_depth(string number, string sign, int asked, int dealt, int[] rights)
    {
        var comparison = Comparison.Read(new() { question = number, answer = sign });
        var shoals = Enumerable.Range(0, 200).Select(seed => comparison.Deal(asked, new(seed))).ToArray();
        // Over the seeds each listed number has to turn up as the right one, and no other may.
        Assert.Equal(rights, shoals.Select(shoal => shoal.Right).Distinct().Order());
        Assert.All(shoals, shoal =>
        {
            Assert.Equal(dealt, shoal.Numbers.Count);
            Assert.Equal(shoal.Numbers.Distinct().Order(), shoal.Numbers);
            Assert.Equal([shoal.Right], shoal.Numbers.Where(comparison.IsTrueFor));
        });
    }

    [Theory]
    [InlineData("1", ">")]
    [InlineData("10", "<")]
    [InlineData("five", "=")]
    [InlineData("5", "+")]
    public void A_sentence_that_no_fish_completes_is_refused(string number, string sign) =>
        Assert.Throws<FormatException>(() => Comparison.Read(new() { question = number, answer = sign }));

    /// <summary>
    /// A fish weighs 3, and the asked number is added unless the sign is =. Four fish at 7 &lt;
    /// give 12 + 7 = 19, four at 6 = give 12.
    /// </summary>
    [Fact]
    public void Each_level_has_more_fish_or_more_to_compare() => MakerCheck.GrowsHarder(new FishingQuestions(),
        (shoal, _) => shoal.Numbers.Count * 3 + (shoal.Asked.Relation == Relation.Equal ? 0 : shoal.Asked.Number));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P279>("279", (record, _) => Comparison.Read(record));
}
