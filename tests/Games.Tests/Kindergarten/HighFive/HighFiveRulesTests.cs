using Tolvik.Games.Kindergarten.HighFive;

namespace Tolvik.Games.Tests.HighFive;

public class HighFiveRulesTests
{
    [Theory]
    [InlineData("281", "High five the taller zivorero", "0", 0, true, false)]
    [InlineData("281", "High five the shorter zivorero", "0", 1, true, false)]
    [InlineData("291", "High five the bigger alien", "1", 1, false, true)]
    [InlineData("292", "High five the shorter animal", "1", 0, false, true)]
    [InlineData("293", "High five the zivorero who has the heavier bag", "1", 1, false, true)]
    [InlineData("294", "High five the zivorero who has more juice", "0", 0, true, false)]
    [InlineData("294", "Anything else", "0", 1, true, false)]
    [InlineData("281", "High five the shorter zivorero", "2", 0, false, false)]
    public void The_one_whom_the_answer_names_is_as_asked(string planet, string text, string answer, int greater, bool first, bool second)
    {
        var question = new ResponseQuestion_HighFive { question = text, answer = answer };
        Assert.Equal(
            (greater, first, second), (Measure.Of(planet).Greater(question), Measure.IsRight(question, 0), Measure.IsRight(question, 1)));
    }

    [Fact]
    public void Heights_and_juices_come_closer_with_each_level_but_can_always_be_told_apart()
    {
        foreach (var draw in (Func<int, int, Random, Lineup>[])[Lineup.Heights, Lineup.Juices])
        {
            var closest = Enumerable.Range(1, 5).Select(level => Many(draw, level).Max(two => two.Less.Amount / two.More.Amount)).ToArray();
            Assert.Equal(closest.Order().Distinct(), closest);
            Assert.InRange(closest[0], 0, 0.61f);
            Assert.InRange(closest[^1], 0.8f, 0.91f);
        }
    }

    [Fact]
    public void At_level_5_no_tank_overflows_and_the_higher_juice_may_be_less()
    {
        var levels = Many(Lineup.Juices, 5).Select(two => (More: two.More.Amount / two.More.Guise, Less: two.Less.Amount / two.Less.Guise));
        Assert.All(levels, level => Assert.InRange(Math.Max(level.More, level.Less), 0, 1.001f));
        Assert.Contains(levels, level => level.Less > level.More);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_size_of_a_bag_tells_nothing_of_its_weight(int level) =>
        Assert.InRange(Many(Lineup.Weights, level).Average(two => two.More.Guise > two.Less.Guise ? 1 : 0), 0.42, 0.58);

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(5, 0.42, 0.58)]
    public void The_short_body_is_half_the_long_one_and_at_last_its_nose_is_in_front_half_the_time(int level, double fewest, double most)
    {
        var pairs = Many((greater, _, random) => Lineup.Lengths(greater, level, random, longest: 799), level);
        Assert.All(pairs, two => Assert.InRange(two.More.Amount, 600, 799));
        Assert.All(pairs, two => Assert.Equal((int)two.More.Amount / 2, two.Less.Amount));
        Assert.InRange(pairs.Average(two => two.Less.Guise + two.Less.Amount > two.More.Guise + two.More.Amount ? 1 : 0), fewest, most);
    }

    [Fact]
    public void Sides_are_dealt_evenly_and_the_same_word_again_does_not_give_the_side_away()
    {
        var cards = new HeightQuestions().MakeMany(level: 1, seed: 7, count: 600).ToArray();
        Assert.All(cards.Chunk(12), deck => Assert.InRange(deck.Count(card => card.Side == 0), 5, 7));
        var again = cards.Zip(cards.Skip(1)).Where(two => two.First.ForMore == two.Second.ForMore);
        Assert.InRange(again.Average(two => two.First.Side != two.Second.Side ? 1 : 0), 0.4, 0.7);
    }

    private static Lineup[] Many(Func<int, int, Random, Lineup> draw, int level)
    {
        var random = new Random(level);
        return [.. Enumerable.Range(0, 500).Select(i => draw(i % 2, level, random))];
    }
}
