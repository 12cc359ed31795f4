using Tolvik.Games.Grade3.FriendlyMuncher;

namespace Tolvik.Games.Tests.FriendlyMuncher;

public class MealTests
{
    private static ResponseQuestion_P311 Record(string? start, string? first, string? second, string? answer) =>
        new() { question = start, question_object_1 = first, question_object_2 = second, answer = answer };

    [Theory]
    [InlineData("5", "3", "0", "15", "5x?=15", "5x3=15")]
    [InlineData("2", "3", "4", "24", "2x?x?=24", "2x3x4=24")]
    [InlineData("79", "30", "30", "71100", "79x?x?=71100", "79x30x30=71100")]
    public void A_question_tells_how_many_foods_are_to_be_found(
        string start, string first, string second, string answer, string riddle, string solution)
    {
        var meal = Meal.Read(Record(start, first, second, answer));
        Assert.Equal((riddle, solution), (meal.Riddle, meal.Solution));
    }

    [Theory]
    [InlineData("5", "3", "0", "16")]
    [InlineData("5", "3", null, "15")]
    [InlineData("five", "3", "0", "15")]
    [InlineData("0", "3", "0", "0")]
    [InlineData("5", "-3", "0", "-15")]
    [InlineData("100000", "100000", "0", "10000000000")]
    public void A_question_that_no_food_answers_is_refused(string? start, string? first, string? second, string? answer) =>
        Assert.Throws<FormatException>(() => Meal.Read(Record(start, first, second, answer)));

    [Theory]
    [InlineData(1, 2, 9)]
    [InlineData(2, 2, 6)]
    [InlineData(3, 5, 9)]
    [InlineData(4, 2, 6)]
    [InlineData(5, 5, 9)]
    public void Beside_the_right_foods_lie_others_of_the_level(int level, int lowest, int highest)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var one = new Meal(5, 12).Serve(level, new(seed)).ToList();
            Assert.True(one.Remove(12));
            Assert.Equal(3, one.Count(other => other >= lowest && other <= highest));

            var two = new Meal(5, 6, 5).Serve(level, new(seed)).ToList();
            Assert.True(two.Remove(5) && two.Remove(6));
            Assert.Equal(2, two.Count(other => other is not (5 or 6) && other >= lowest && other <= highest));
        }
    }

    [Fact]
    public void Each_level_has_harder_tables_and_then_two_of_them() => MakerCheck.GrowsHarder(new MuncherQuestions(), (meal, _) =>
        (meal.Start is 1 or 2 or 3 or 5 or 10 ? 0 : meal.Start) + meal.Multipliers.Aggregate((first, second) => first * second));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P311>("311", (record, _) => Meal.Read(record));
}
