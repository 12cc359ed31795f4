using Tolvik.Games.Grade1.MissingNumberDoors;

namespace Tolvik.Games.Tests.Grade1;

public class MissingNumberQuestionsTests
{
    [Fact]
    public void The_sentences_grow_harder()
    {
        MakerCheck.GrowsHarder(new MissingNumberMachineQuestions(), Load);
        MakerCheck.GrowsHarder(new MissingNumberMonsterQuestions(), Load);
    }

    [Theory]
    [InlineData("242", 2)]
    [InlineData("245", 1)]
    public void Every_packed_question_can_be_read(string planetId, int sentences) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P242>(planetId, (record, _) => MissingNumberRules.Read(record, sentences));

    /// <summary>Large numbers are harder, and so is a missing number that is not alone behind the "=".</summary>
    private static double Load(MissingNumberQuestion question, int level)
    {
        var sentences = question.First + "=" + question.Second;
        return Math.Max(MakerCheck.Largest(sentences), question.Answer)
            + (sentences.Contains("=?") ? 0 : 1) + (sentences.Contains('-') ? 1 : 0);
    }
}
