/*
 * Checks the rules of star counting without a scene: how a counter is judged, which questions are
 * refused, and where StarLayout puts the stars. The layout is tested by single known places and by
 * a sweep over all patterns, counts and 40 seeds.
 */
using System.Numerics;
using Tolvik.Games.Kindergarten.StarCounting;

namespace Tolvik.Games.Tests.StarCounting;

public class StarCountingRulesTests
{
    /// <summary>
    /// The record's answer is 1 in each case, yet 9 counted for the question "9" is right: only the
    /// question decides.
    /// </summary>
    [Theory]
    [InlineData("9", 9, Counted.Right)]
    [InlineData("9", 4, Counted.TooFew)]
    [InlineData("9", 12, Counted.TooMany)]
    [InlineData("0", 0, Counted.Right)]
    [InlineData("07", 7, Counted.Right)]
    public void The_counter_is_judged_by_the_question(string question, int counter, Counted counted) =>
        Assert.Equal(counted, Starfall.Read(new() { question = question, answer = "1" }).Judge(counter));

    [Theory]
    [InlineData("21")]
    [InlineData("-1")]
    [InlineData("many")]
    public void A_question_that_the_counter_cannot_reach_is_refused(string question) =>
        Assert.Throws<FormatException>(() => Starfall.Read(new() { question = question }));

    /// <summary>
    /// Star 3 of 12 stands a quarter of the way round the circle of radius 350, at (0, 350).
    /// </summary>
    [Theory]
    [InlineData(Pattern.Line, false, 1, 0, 0, 0)]
    [InlineData(Pattern.Line, false, 3, 0, 420, 0)]
    [InlineData(Pattern.Line, false, 11, 9, -420, 116)]
    [InlineData(Pattern.Line, false, 11, 10, -420, -116)]
    [InlineData(Pattern.Line, true, 10, 9, -300, -116)]
    [InlineData(Pattern.Circle, false, 12, 3, 0, 350)]
    [InlineData(Pattern.Circle, true, 16, 5, -175, 303.1)]
    [InlineData(Pattern.Special, true, 10, 9, 0, -350)]
    [InlineData(Pattern.Special, false, 12, 11, -175, 0)]
    public void A_star_has_its_place_in_the_pattern(Pattern pattern, bool isNewer, int count, int star, float x, float y) =>
        Assert.InRange(Vector2.Distance(new(x, y), new StarLayout(pattern, count, isNewer, new(1)).Places[star]), 0, 0.1f);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_star_is_in_the_sky_clear_of_the_others_and_large_enough_to_tap(bool isNewer) =>
        Assert.All(
            from pattern in Enum.GetValues<Pattern>()
            from count in Enumerable.Range(1, Starfall.MostStars)
            from seed in Enumerable.Range(0, 40)
            select (pattern, count, Layout: new StarLayout(pattern, count, isNewer, new(seed))),
            sky =>
            {
                var (places, size) = (sky.Layout.Places, sky.Layout.Size);
                Assert.Equal(sky.count, places.Count);
                var longestRow = places.CountBy(place => place.Y).Max(row => row.Value);
                // A row spans 840, from -420 to 420. Eight stars leave gaps of 840 / 7 = 120, so
                // only rows that long may have stars smaller than 140.
                Assert.InRange(size, longestRow >= 8 ? 840 / (longestRow - 1) : 140, 200);
                // The extra 0.1 allows for rounding in the float coordinates.
                Assert.All(places, place => Assert.True(MathF.Abs(place.X) <= 420.1f && MathF.Abs(place.Y) <= 350.1f));
                // Each place finds itself at distance 0, so a single match means that no other
                // star is nearer than about one star's size.
                Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < size - 1));
            });

    [Fact]
    public void Each_level_has_more_stars() => MakerCheck.GrowsHarder(new StarCountingQuestions(), (fall, _) => fall.Stars);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P275>("275", (record, _) => Starfall.Read(record));
}
