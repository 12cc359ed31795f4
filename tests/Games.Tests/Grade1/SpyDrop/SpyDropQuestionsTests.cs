using Tolvik.Games.Grade1.SpyDrop;

namespace Tolvik.Games.Tests.Grade1;

public class SpyDropQuestionsTests
{
    [Fact]
    public void The_drops_grow_longer() => MakerCheck.GrowsHarder(new SpyDropQuestions(), (question, _) => question.Cases);

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P215>("215", (record, _) => SpyDropRules.Read(record));
}
