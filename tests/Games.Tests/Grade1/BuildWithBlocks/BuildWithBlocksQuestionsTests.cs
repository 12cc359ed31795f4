using Tolvik.Games.Grade1.BuildWithBlocks;

namespace Tolvik.Games.Tests.Grade1;

public class BuildWithBlocksQuestionsTests
{
    [Fact]
    public void Each_level_has_more_solids() => MakerCheck.GrowsHarder(new BuildWithBlocksQuestions(), (question, _) => question.Solids.Count);

    [Fact]
    public void Every_packed_question_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P315>("315", BuildWithBlocksRules.Read);
}
