using System.Numerics;
using Tolvik.Games.Grade2.AlienFeeder;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.AlienFeeder;

public class FeederRulesTests
{
    [Theory]
    [InlineData(1, "7", true)]
    [InlineData(2, "7", false)]
    [InlineData(3, "8", false)]
    [InlineData(4, "20", true)]
    [InlineData(5, "3+4", false)]
    [InlineData(5, "3+5", true)]
    [InlineData(5, "10+10", true)]
    public void Levels_1_and_3_want_odd_numbers_and_the_others_even_ones(int level, string food, bool isRight) =>
        Assert.Equal(isRight, new ParityAppetite(level).Accepts(food));

    [Fact]
    public void Twenty_foods_ride_by_and_about_half_of_them_are_right()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            for (var level = 1; level <= 4; level++)
                Assert.Equal(Enumerable.Range(1, 20), new ParityAppetite(level).Foods(new(seed)).Select(int.Parse).Order());
            var sums = new ParityAppetite(5);
            var foods = sums.Foods(new(seed));
            Assert.Equal((20, 12), (foods.Distinct().Count(), foods.Count(sums.Accepts)));
            Assert.Equal(10, foods.Count(food => food.Split('+') is [var first, var second] && first == second));
        }
    }

    [Theory]
    [InlineData("3+3", 2, 3)]
    [InlineData("10+10+10+10+10", 5, 10)]
    [InlineData("4", 1, 4)]
    public void Foods_are_as_many_groups_of_other_sizes(string answer, int groups, int size)
    {
        var asked = GroupAppetite.Read(new() { question = "", answer = answer }, level: 1);
        Assert.Equal((groups, size), (asked.Groups, asked.Size));
        for (var seed = 0; seed < 50; seed++)
        {
            var foods = asked.Foods(new(seed));
            Assert.Equal([answer], foods.Where(asked.Accepts));
            Assert.Equal(5, foods.Distinct().Count());
            Assert.All(foods, food => Assert.True(food.Split('+') is var parts && parts.Length == groups && parts.Distinct().Count() == 1));
        }
    }

    [Theory]
    [InlineData(null)]
    [InlineData("3+4")]
    [InlineData("0+0")]
    [InlineData("11+11")]
    [InlineData("03+03")]
    [InlineData("1+1+1+1+1+1")]
    public void A_question_that_no_food_answers_is_refused(string? answer) =>
        Assert.Throws<FormatException>(() => GroupAppetite.Read(new() { question = "2x3", answer = answer }, level: 1));

    [Fact]
    public void Three_times_four_is_three_groups_of_four()
    {
        for (var level = 1; level <= 5; level++)
            foreach (var question in new GroupQuestions().MakeMany(level, seed: 1, count: 20))
                Assert.Equal(question.Product, $"{question.Answer.Split('+').Length}x{question.Size}");
    }

    [Fact]
    public void Popcorn_never_covers_popcorn()
    {
        foreach (var isScattered in new[] { false, true })
            for (var number = 1; number <= ParityAppetite.MostPieces; number++)
            {
                var places = Helping.Popcorn(number, isScattered).Pieces;
                Assert.Equal(number, places.Count);
                Assert.All(places.Index(), place => Assert.All(places.Skip(place.Index + 1), other =>
                    Assert.InRange(Vector2.Distance(place.Item, other), 55, 1000)));
            }
    }

    [Fact]
    public void More_than_five_pieces_take_a_second_stick()
    {
        var (one, two) = (Helping.Skewers(groups: 3, size: 5), Helping.Skewers(groups: 3, size: 7));
        Assert.Equal((15, 3, 2), (one.Pieces.Count, one.Sticks.Count, one.PlusSigns.Count));
        Assert.Equal((21, 6, 2), (two.Pieces.Count, two.Sticks.Count, two.PlusSigns.Count));
        Assert.Equal([5, 2, 5, 2, 5, 2], two.Sticks.Select(stick => two.Pieces.Count(piece => piece.X == stick.X)));
    }

    [Theory]
    [InlineData(0, -300, 0)]
    [InlineData(0.5f, -450, 425)]
    [InlineData(1, -600, 250)]
    public void A_food_flies_in_an_arc_to_the_middle_of_the_stage(float part, float x, float y)
    {
        var place = new FoodFlight(new(-300, 0), new(600, 0), Target: 250).At(part);
        Assert.Equal((x, y), (MathF.Round(place.X), MathF.Round(place.Y)));
    }

    [Fact]
    public void Groups_grow_and_are_written_at_last() => MakerCheck.GrowsHarder(new GroupQuestions(), (question, level) =>
        question.Groups * question.Size + (question.IsWritten ? 10 : 0));

    [Fact]
    public void All_that_is_packed_can_be_played()
    {
        foreach (var planet in new[] { "204", "244" })
            MakerCheck.AllCanBeRead<ResponseQuestion>(planet, (record, level) => Appetite.Read(planet, record, level));
    }
}
