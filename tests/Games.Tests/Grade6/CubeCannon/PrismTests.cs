using Tolvik.Games.Grade6.CubeCannon;

namespace Tolvik.Games.Tests.Grade6;

public class PrismTests
{
    [Theory]
    [InlineData("1/2,2/2,3/2", "1 2 3", "1/2 1 1 1/2")]
    [InlineData("6/4,5/4,4/4", "6 5 4", "1 2/4 1 1/4 1")]
    [InlineData("02/3,6/3,1/5", "2 6 1", "2/3 2 1/3")]
    public void Edges_are_counted_in_cubes_and_written_as_mixed_numbers(string text, string cubes, string written)
    {
        var question = PrismQuestion.Read(text);
        Assert.Equal((cubes, written), (
            string.Join(' ', question.Prism.Edges), string.Join(' ', question.Prism.Edges.Select(question.Written))));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("1/2,2/2")]
    [InlineData("1/2,2/2,7/2")]
    [InlineData("1/2,0/2,3/2")]
    [InlineData("1/0,2/0,3/0")]
    [InlineData("1/2,x/2,3/2")]
    [InlineData("1,2,3")]
    public void A_prism_that_the_sliders_cannot_set_is_refused(string? text) =>
        Assert.Throws<FormatException>(() => PrismQuestion.Read(text));

    /// <summary>Habits that look at the written numbers without asking how long a cube is.</summary>
    [Fact]
    public void The_written_numbers_alone_do_not_tell_the_cubes()
    {
        Func<PrismQuestion, int, int>[] habits =
        [
            (question, edge) => edge % question.Parts is > 0 and var numerator ? numerator : edge / question.Parts,
            (question, edge) => edge % question.Parts + edge / question.Parts,
            (question, edge) => Math.Max(1, edge / question.Parts),
        ];
        for (var level = 1; level <= 5; level++)
            foreach (var question in new PrismQuestions().MakeMany(level, seed: 5, count: 300))
                Assert.All(habits, habit => Assert.Contains(question.Prism.Edges, edge => habit(question, edge) != edge));
    }
}
