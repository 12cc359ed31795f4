using Tolvik.Games.Grade1.MissingNumberDoors;

namespace Tolvik.Games.Tests.Grade1;

public class MissingNumberRulesTests
{
    [Theory]
    [InlineData("2÷1=?,?x1=2", "2", 2, true)]
    [InlineData("7-3=?,?+3=7", "4", 2, true)]
    [InlineData("7-3=?,?+3=7", "5", 2, false)]
    [InlineData("7-3=?,?+3=8", "4", 2, false)]
    [InlineData("7-3=?", "4", 2, false)]
    [InlineData("?+1=3", "2", 1, true)]
    [InlineData("?+1=3", "two", 1, false)]
    [InlineData("2+1=3", "2", 1, false)]
    [InlineData(null, "2", 1, false)]
    public void Every_sentence_must_be_true_with_the_answer(string? sentences, string answer, int count, bool isQuestion) =>
        Assert.Equal(isQuestion, MissingNumberRules.Read(new() { question = sentences, answer = answer }, count) != null);

    [Theory]
    [InlineData(1, 2, 11)]
    [InlineData(7, 1, 17)]
    [InlineData(15, 5, 25)]
    [InlineData(-6, 1, 4)]
    [InlineData(-50, 1, 4)]
    public void Choices_are_the_answer_and_four_numbers_near_it(int answer, int lowest, int highest)
    {
        for (var seed = 0; seed < 300; seed++)
        {
            var choices = MissingNumberRules.Choices(new("", "", answer), new Random(seed)).Select(int.Parse).ToArray();
            Assert.Equal(5, choices.Distinct().Count());
            Assert.Contains(answer, choices);
            Assert.All(choices.Where(choice => choice != answer), choice => Assert.InRange(choice, lowest, highest));
        }
    }

    [Fact]
    public void Each_neighbour_is_offered_as_often_as_any_other()
    {
        // Four of the twelve neighbours of 3: each in a third of the rows.
        var dice = new Random(1);
        var offered = Enumerable.Range(0, 3000).SelectMany(_ => MissingNumberRules.Choices(new("", "", 3), dice));
        Assert.All(offered.Where(choice => choice != "3").CountBy(choice => choice), count => Assert.InRange(count.Value, 900, 1100));
    }

    [Fact]
    public void Questions_made_without_the_service_can_be_played()
    {
        var dice = new Random(1);
        int[] Answers(Func<Random, MissingNumberQuestion> sample, int sentences) =>
            [.. Enumerable.Range(0, 1000).Select(_ => MissingNumberRules.Read(sample(dice).ToRecord(), sentences)!.Answer)
                .Distinct().Order()];
        Assert.Equal(Enumerable.Range(-4, 14), Answers(MissingNumberRules.MachineSample, 2));
        Assert.Equal(Enumerable.Range(5, 6), Answers(MissingNumberRules.MonsterSample, 1));
    }

    [Fact]
    public void Nothing_chosen_is_wrong()
    {
        Assert.False(MissingNumberRules.IsRight(MissingNumberRules.MonsterTutorial, "?"));
        Assert.True(MissingNumberRules.IsRight(MissingNumberRules.MonsterTutorial, "2"));
    }
}
