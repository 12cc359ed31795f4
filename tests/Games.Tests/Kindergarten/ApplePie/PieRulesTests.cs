using Tolvik.Games.Kindergarten.ApplePie;

namespace Tolvik.Games.Tests.ApplePie;

public class PieRulesTests
{
    private static Recipe Read(string start, string steps, string answer) =>
        Recipe.Read(new() { question_param_1 = start, question_param_2 = steps, answer = answer });

    [Theory]
    [InlineData("2", "Add 3,Remove 1", "4", "2+3-1=?", 5)]
    [InlineData("1", "Add 2 more", "3", "1+2=?", 3)]
    [InlineData("4", "Remove 4,Add  1 ", "01", "4-4+1=?", 4)]
    [InlineData("1", "Stir,Add 3,Bake 2", "4", "1+3=?", 4)]
    public void A_recipe_is_read_step_by_step(string start, string steps, string answer, string sum, int fullest)
    {
        var recipe = Read(start, steps, answer);
        Assert.Equal((sum, fullest), (recipe.Sum, recipe.Fullest));
    }

    [Theory]
    [InlineData("1", "Add 1,Remove 3,Add 2", "1")]
    [InlineData("29", "Add 2,Remove 5", "26")]
    [InlineData("2", "Add 3", "6")]
    [InlineData("2", "Add 0", "2")]
    [InlineData("2", "Stir", "2")]
    [InlineData("two", "Add 1", "3")]
    public void A_recipe_that_cannot_be_followed_to_its_answer_is_refused(string start, string steps, string answer) =>
        Assert.Throws<FormatException>(() => Read(start, steps, answer));

    [Fact]
    public void Each_level_has_more_to_move_and_to_count() =>
        MakerCheck.GrowsHarder(new PieQuestions(), (recipe, _) => recipe.Fullest + recipe.Steps.Sum(step => step.Apples + 3));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P286>("286", (record, _) => Recipe.Read(record));
}
