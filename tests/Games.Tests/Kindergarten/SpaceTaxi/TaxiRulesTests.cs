/*
 * Checks the rules of the taxi without opening a scene: when a load is right, which solution is
 * shown, which records are refused, and what the makers deal. AddingRide wants cards that add up
 * to the number, FindingRide wants the number on each tapped card, and both share one record
 * format.
 */
using Tolvik.Games.Kindergarten.SpaceTaxi;

namespace Tolvik.Games.Tests.SpaceTaxi;

public class TaxiRulesTests
{
    /// <summary>
    /// The two rules part at 4 and 4: the sum is 8, so adding fails, but both cards show 4, so
    /// finding succeeds. An empty load is wrong for both.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3 }, "1, 3, ", true, false)]
    [InlineData(new[] { 3, 1 }, "3, 1, ", true, false)]
    [InlineData(new[] { 4 }, "4, ", true, true)]
    [InlineData(new[] { 4, 4 }, "4, 4, ", false, true)]
    [InlineData(new[] { 4, 3 }, "4, 3, ", false, false)]
    [InlineData(new int[0], "0", false, false)]
    public void Four_is_made_by_a_sum_or_found_on_every_tapped_card(int[] tapped, string text, bool addsUp, bool isFound)
    {
        int[] cards = [4, 3, 1, 4];
        Assert.Equal(text, Ride.AnswerText(tapped));
        Assert.Equal((addsUp, isFound), (new AddingRide(4, cards).IsRight(tapped), new FindingRide(4, cards).IsRight(tapped)));
    }

    /// <summary>
    /// Pairs and triples are tried together in the order of the cards: for 3, the cards 1, 1, 1
    /// come before the later pair 1 and 2. A single card is taken only when neither exists, so 5 is
    /// shown as 2 and 3 if they are there.
    /// </summary>
    [Theory]
    [InlineData(7, new[] { 1, 6, 2 }, new[] { 1, 6 })]
    [InlineData(3, new[] { 1, 1, 1, 2, 4 }, new[] { 1, 1, 1 })]
    [InlineData(10, new[] { 2, 4, 4, 3 }, new[] { 2, 4, 4 })]
    [InlineData(5, new[] { 5, 2, 3 }, new[] { 2, 3 })]
    [InlineData(5, new[] { 9, 5, 3 }, new[] { 5 })]
    [InlineData(10, new[] { 1, 2, 3, 4 }, new[] { 1, 2, 3, 4 })]
    public void The_solution_is_the_first_pair_or_triple_or_else_any_that_there_is(int wanted, int[] cards, int[] shown) =>
        Assert.Equal(shown, new AddingRide(wanted, cards).Solution().Select(i => cards[i]));

    /// <summary>
    /// The 21 is refused although 20 and 1 would make it. In the last case no card is 4 and no
    /// cards add up to 4, so neither rule has an answer.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 1, 2, 3 })]
    [InlineData(21, new[] { 20, 1, 3 })]
    [InlineData(4, new[] { 4, 21, 3 })]
    [InlineData(4, new[] { 2, 3, 5 })]
    public void A_question_that_cannot_be_shown_or_answered_is_refused(int wanted, int[] cards)
    {
        var record = new AddingRide(wanted, cards).ToRecord();
        Assert.Throws<FormatException>(() => AddingRide.Read(record));
        Assert.Throws<FormatException>(() => FindingRide.Read(record, level: 2));
    }

    [Fact]
    public void The_level_says_how_many_options_are_dealt_for_finding() =>
        Assert.Equal([4, 3], FindingRide.Read(FindingRide.BuiltIn[4].ToRecord(), level: 1).Cards);

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void No_sum_is_found_by_the_size_of_its_cards(int level)
    {
        var rides = Enumerable.Range(0, 500).Select(seed => new AddingRideQuestions().Make(level, seed)).ToArray();
        // Sorting the cards turns each solution's indexes into ranks of size, so "02" means the
        // smallest and the third smallest.
        var wins = rides.SelectMany(ride => (ride with { Cards = [.. ride.Cards.Order()] }).Solutions())
            .CountBy(way => string.Concat(way)).ToArray();
        Assert.All(rides, ride => Assert.InRange(ride.Wanted, 1, Ride.MostPassengers));
        // With 500 rides, the most frequent combination of ranks may lie at most 50 above the
        // average, or a child could win by always tapping the same ranks.
        Assert.InRange(wins.Max(way => way.Value), 0, wins.Average(way => way.Value) + rides.Length * 0.1);
    }

    [Theory, InlineData(2), InlineData(3), InlineData(4)]
    public void Where_one_card_is_sought_no_others_fill_the_taxi_exactly(int level) =>
        Assert.All(Enumerable.Range(0, 300).Select(seed => new FindingRideQuestions().Make(level, seed)),
            ride => Assert.Single(new AddingRide(ride.Wanted, ride.Cards).Solutions()));

    [Fact]
    public void Each_level_asks_for_more_passengers()
    {
        MakerCheck.GrowsHarder(new AddingRideQuestions(), (ride, _) => ride.Wanted);
        MakerCheck.GrowsHarder(new FindingRideQuestions(), (ride, _) => ride.Wanted);
    }

    [Fact]
    public void All_packed_questions_can_be_read()
    {
        foreach (var planet in new[] { "157", "103" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P157>(planet, (record, _) => AddingRide.Read(record));
        foreach (var planet in new[] { "504", "505" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P157>(planet, FindingRide.Read);
    }
}
