using Tolvik.Games.Grade1.BreakingTens;

namespace Tolvik.Games.Tests.Grade1;

public class BreakingTensQuestionsTests
{
    [Fact]
    public void The_numbers_grow_and_the_missing_one_moves() => MakerCheck.GrowsHarder(new BreakingTensQuestions(), (question, level) =>
        question.Whole + BreakingTensRules.Cars(question, level) switch { { TeamBParks: true } => 100, { SetsAnswer: true } => 0, _ => 50 });

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P201>("218", (record, _) => BreakingTensRules.Read(record));
}
